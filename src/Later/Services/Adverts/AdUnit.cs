/*
 * Keeps the state and counters that every advert source shares, and tells the frame when they
 * change. Load applies the checks and calls the subclass's StartLoading, which must end in
 * OnLoaded or OnLoadFailed, at once or later. OnShowed and OnClosed then follow the advert on
 * screen, dispatch the frame's events and steer its priority index and reload timer. The frame
 * must exist before these methods run, since they reach it through Controller.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Later.Services;

/// <summary>One source of adverts.</summary>
public abstract class AdUnit(AdUnitSettings settings)
{
    /// <summary>
    /// The lowest value lets the first Load through at any clock reading.
    /// </summary>
    private double gracePeriod = double.MinValue;

    public AdUnitSettings Settings => settings;

    /// <summary>The placement of the advert that is shown.</summary>
    public string? SafeZone { get; private set; }
    public bool IsLoaded { get; private set; }
    public bool IsVisible { get; private set; }

    // Counted since the start.
    public int Requested { get; private set; }
    public int Loaded { get; private set; }
    public int Showed { get; private set; }
    public int Failed { get; private set; }

    protected static AdsFrame Controller => AdsFrame.Instance!;
    private string Name => $"{settings.Kind} ({settings.Id})";

    /// <summary>
    /// The divisor is at least 1, so the ratio is 0 before any request; 3 loaded of 4 requested
    /// give 0.75.
    /// </summary>
    public float LoadedRatio() => (float)Loaded / Math.Max(1, Requested);

    public float ShownRatio() => (float)Showed / Math.Max(1, Loaded);

    /// <summary>A banner's height, 0 while there is none.</summary>
    public virtual int Size() => 0;

    /// <summary>
    /// Only records the placement; IsVisible waits for OnShowed.
    /// </summary>
    public virtual void Show(string? placement)
    {
        SafeZone = placement;
        Controller.Helpers.DebugMessage($"Show: {Name} UseSafeZone:{placement}");
    }

    public virtual void Hide()
    {
        IsVisible = false;
        Controller.Helpers.DebugMessage($"Hide: {Name}");
    }

    /// <summary>Does nothing too soon after the last time.</summary>
    public void Load()
    {
        var now = World.Current.Clock.RealTime;
        if (IsLoaded)
            return;
        // With a GracePeriod of 8, a load at 100 blocks further ones up to and including 108,
        // whether it succeeded or not.
        if (now <= gracePeriod)
        {
            Controller.Helpers.DebugMessage($"CannotBeLoaded: {Name} | {gracePeriod - now:0.0}s remaining");
            return;
        }

        Controller.Helpers.DebugMessage($"Load: {Name}");
        // The stamp and the count come before StartLoading, which may report failure before it
        // returns.
        gracePeriod = now + Controller.Config.GracePeriod;
        Requested++;
        StartLoading();
    }

    public void OnLoaded()
    {
        IsLoaded = true;
        Loaded++;
        Controller.Helpers.DebugMessage($"OnLoaded: {Name}");
    }

    public void OnLoadFailed(string reason)
    {
        IsLoaded = false;
        Failed++;
        Controller.Helpers.DebugMessage($"OnLoadFailed: {Name} : {reason}");
        // CanShiftIndex must stay on the left: it also moves the priority index, and the other
        // order would skip that when ReloadOnFail is set.
        if (Controller.CanShiftIndex(settings.Kind) || Controller.Config.ReloadOnFail)
            Controller.ResetTimer(Controller.Config.GracePeriod);
    }

    public void OnShowed()
    {
        IsVisible = true;
        Showed++;
        Controller.Helpers.DebugMessage($"OnShowed: {Name}");
        Controller.Events.OnAdShowed.Dispatch(settings.Kind, SafeZone ?? "");
        Controller.ResetIndex(settings.Kind);
    }

    public void OnClosed()
    {
        // An advert is used up by closing, so the next one needs a new load.
        IsLoaded = IsVisible = false;
        Controller.Helpers.DebugMessage($"OnClosed: {Name}");
        Controller.Events.OnAdShown.Dispatch(settings.Kind, SafeZone ?? "");
        // Banners start no quiet period and keep their placement. For the others it is cleared
        // only after the event above has sent it.
        if (settings.Kind != EAdType.Banner)
        {
            Controller.Helpers.UseZone(AdsFrame.SAFE_ZONE_TIMER_ID);
            SafeZone = null;
        }

        if (Controller.Config.ReloadOnClose)
            Controller.ResetTimer(Controller.Config.GracePeriod);
    }

    public void OnRewarded() => Controller.Events.OnAdRewarded.Dispatch(this);

    /// <summary>Ends with <see cref="OnLoaded"/> or <see cref="OnLoadFailed"/>.</summary>
    protected abstract void StartLoading();
}

/// <summary>A network's unit. No network is bound to it yet: it has nothing to show.</summary>
public sealed class NetworkUnit(AdUnitSettings settings) : AdUnit(settings)
{
    /// <summary>
    /// Fails within the Load call itself, which lets the frame move on to the next priority.
    /// </summary>
    protected override void StartLoading() => OnLoadFailed("NO NETWORK");
}
