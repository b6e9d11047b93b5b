using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>Coins at a lower price, for half an hour.</summary>
[ScreenViewPath(ScreenPaths.SpecialOffer)]
public sealed class SpecialOfferView : OfferView;

/// <summary>Many coins at a much lower price.</summary>
[ScreenViewPath(ScreenPaths.SpecialOfferBig)]
public sealed class SpecialOfferBigView : OfferView
{
    public required Label _OffInfoText { get; init; }

    protected override GameProductVo? FindProduct() => PurchaseHelper.GetActualSpecialOfferBigProducts().FirstOrDefault();

    protected override void ShowGoods(long coins)
    {
        base.ShowGoods(coins);
        var discount = PurchaseHelper.GetDiscount(Product!);
        (_OffInfoText.Text, _OffInfoText.Object.Parent!.Active) = ($"-{discount}%", discount > 0);
    }
}

/// <summary>For players of the Mystic Book.</summary>
[ScreenViewPath(ScreenPaths.Books)]
public class SpecialOfferBooksView : OfferView;

[ScreenViewPath(ScreenPaths.BooksV2)]
public sealed class SpecialOfferBooksV2View : SpecialOfferBooksView;

/// <summary>The devil has drawn a multiplier and shows only between what and what the coins will be.</summary>
[ScreenViewPath(ScreenPaths.Devil)]
public sealed class SpecialOfferDevilView : OfferView
{
    private const int ShownDigits = 4;

    public required Label _CoinInfoMinText { get; init; }
    public required Label _CoinInfoMaxText { get; init; }

    private static GameStateVO State => GameModel.Instance._GameState;

    /// <summary>The least and the most that a price can bring, given the coins at the present multiplier.</summary>
    public static (long Least, long Most) GetRange(long coins, double multiplier)
    {
        var table = AllDefinitions.DevilSlot;
        var least = coins / multiplier * table.DEVIL_OFFER_DEFAULT_MULTIPLIER;
        var most = least * table.DEVIL_OFFER_RANDOM_MULTIPLIER.Max(drawn => drawn.Value);
        return ((long)MathHelper.RoundToSignificantDigits(least, ShownDigits), (long)MathHelper.RoundToSignificantDigits(most, ShownDigits));
    }

    protected override void ShowGoods(long coins)
    {
        var (least, most) = GetRange(coins, State.SpecialOfferDevilCurrentRandomBonusMultiplier);
        _CoinInfoMinText.Text = StringHelper.FormatCurrency(Vip!.CalculateReturn(least), prefix: false);
        _CoinInfoMaxText.Text = StringHelper.FormatCurrency(Vip.CalculateReturn(most), prefix: false);
    }

    protected override void OnBought()
    {
        State.SpecialOfferDevilCurrentRandomBonusMultiplier = 0; // the next look draws anew
        GameModel.Instance.MarkChanged();
    }
}

[ScreenViewPath(ScreenPaths.DevilGold)]
public sealed class SpecialOfferDevilGoldView : OfferView;

/// <summary>For players of the tournaments.</summary>
[ScreenViewPath(ScreenPaths.Social)]
public sealed class SpecialOfferSocialView : OfferView;

/// <summary>Gems for the city.</summary>
[ScreenViewPath(ScreenPaths.Gems)]
public sealed class SpecialOfferGemsView : OfferView
{
    protected override void ShowGoods(long coins) => ShowAmount(Vip!.CalculateReturn(PurchaseHelper.GetGemsOfOffer()));
}
