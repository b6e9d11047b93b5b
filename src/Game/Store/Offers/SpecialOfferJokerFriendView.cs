/*
 * Sells the joker friend by what he changes: ShowGoods writes the wheel time he saves, his collect
 * multiplier and how long he stays, and OnBought activates him and closes all popups.
 */
using System.Globalization;
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Store;

/// <summary>Hires the joker friend.</summary>
[ScreenViewPath(ScreenPaths.JokerFriend)]
public sealed class SpecialOfferJokerFriendView : OfferView
{
    public required Label _SpeedInfoText { get; init; }
    public required Label _MultiplierInfoText { get; init; }
    public required Label _DurationInfoText { get; init; }

    protected override GameProductVo? FindProduct() => PurchaseHelper.GetActualOfferJokerFriendProductList().FirstOrDefault();

    protected override void ShowGoods(long coins)
    {
        var joker = AllDefinitions.InAppPurchases.GetJokerFriendDefinition();
        _SpeedInfoText.Text = " - " + DateTimeHelper.FormatSort(AllDefinitions.Economy.GetTimeForLuckyWheelSeconds() - joker._OverrideTimeForLuckyWheelSeconds);
        // The bonus is cut, not rounded, to two decimals and added to 1: 0.259 gives 25 / 100 and
        // reads x1.25. The invariant culture keeps the point as separator.
        _MultiplierInfoText.Text = "x" + (1 + MathF.Truncate((float)joker._CollectMultiplier * 100) / 100).ToString(CultureInfo.InvariantCulture);
        _DurationInfoText.Text = "FOR " + DateTimeHelper.FormatSort(joker._ActiveTime);
    }

    protected override void OnBought()
    {
        // He is activated only if an owed purchase of this product could be taken.
        if (!PurchaseHelper.TakeOwedPurchase(Product!.GameProductId))
            return;
        JokerFriend.Activate();
        ScreenHolder.Instance.CloseAllPopups();
    }
}
