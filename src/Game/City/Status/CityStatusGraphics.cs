using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>Lets something look as the city's status asks, from the moment at which it rises.</summary>
public abstract class CityStatusGraphics : Component
{
    private int shown = -1;

    /// <summary>From 0 to 7: three statuses share a look.</summary>
    public static int GetLayoutIndex(int cityStatus) => IntervalHelper.GetBaseValue(cityStatus, AllDefinitions.Economy.GetCityStatusLayoutIndex());

    public void RefreshCityStatus()
    {
        var layout = GetLayoutIndex(ProfileHelper.GetCityStatus()._Status);
        if (layout == shown)
            return;
        shown = layout;
        Show(layout);
    }

    protected abstract void Show(int layout);

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        RefreshCityStatus();
    }
}
