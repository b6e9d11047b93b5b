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

    /// <summary>The status asks for another look than the one that is seen.</summary>
    public bool IsOld => shown != Wanted;

    private static int Wanted => GetLayoutIndex(ProfileHelper.GetCityStatus()._Status);

    public void RefreshCityStatus()
    {
        if (IsOld)
            Show(shown = Wanted);
    }

    protected abstract void Show(int layout);

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        RefreshCityStatus();
    }
}
