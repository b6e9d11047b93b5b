using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Game.City;

/// <summary>An amount that rises from the city: what it has paid, with the VIP bonus beside it, or a price that wasn't.</summary>
public sealed class CurrencyText : Component
{
    private const float Height = 30;

    public required Label _Value { get; init; }
    public required Label VipValue { get; init; }
    public required ImageGraphic VipTierSmallBadgeIcon { get; init; }
    public required SceneObject _CurrencyCoin { get; init; }
    public required SceneObject _CurrencySpin { get; init; }

    /// <summary>Shown with a bonus only.</summary>
    public required SceneObject VipObjects { get; init; }
    public required AlignFormater _Formater { get; init; }
    public required TextStyle CoinStyle { get; init; }
    public required TextStyle GemStyle { get; init; }

    /// <summary>The badges of the VIP tiers, from the lowest.</summary>
    public required Func<Sprite> TierBadge { get; init; }

    public void SetCurrency(long value, int currencyId, long bonus, bool isGain)
    {
        var isCoins = currencyId == CurrencyID.CURRENCY_COINS;
        (_CurrencyCoin.Active, _CurrencySpin.Active) = (isCoins, !isCoins);
        _Value.Style = isCoins ? CoinStyle : GemStyle;
        _Value.Text = (isGain ? "+" : "") + StringHelper.FormatCurrency(value, prefix: false);
        VipObjects.Active = bonus > 0;
        if (bonus > 0)
        {
            VipValue.Text = "+" + StringHelper.FormatCurrency(bonus, prefix: false);
            VipTierSmallBadgeIcon.Sprite = TierBadge();
        }

        _Formater.RefreshPosition();
    }

    /// <summary>Rises, fades and is gone.</summary>
    public void Rise()
    {
        const float Seconds = 3;
        Object.LocalYTo(Object.LocalPosition.Y + Height, Seconds);
        var graphics = new List<Graphic>();
        Object.GetAll(graphics, inactiveToo: true);
        foreach (var graphic in graphics)
            graphic.FadeTo(0, 2).Delay(2);
        Object.Destroy(after: 4);
    }
}
