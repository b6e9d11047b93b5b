using Velmarin.Game.Services;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;

namespace Velmarin.Later.Services;

/// <summary>
/// Several networks side by side: of each kind the unit with the lowest priority is loaded first, the next one when that
/// fails. It takes the place of the game's own controller; testers see it at work.
/// </summary>
public sealed class AdsFrame : AdsController
{
    public const string SAFE_ZONE_TIMER_ID = "SAFE_ZONE";

    private readonly List<EAdType> ActiveTypes = [];
    private readonly Dictionary<EAdType, int> CurrPriority = [];
    private double NextUpdate;
    private int BannerHeight;

    public AdsFrame()
    {
        Helpers = new(this);
        Tester = new(this);
        ResetTimer(Config.GracePeriod);
    }

    /// <summary>None before it is made.</summary>
    public static new AdsFrame? Instance => AdsController.Instance as AdsFrame;

    /// <summary>The placeholders.</summary>
    public AdsSetupVo Setup { get; init; } = new();
    public AdsConfig Config { get; } = new();
    public AdsEvents Events { get; } = new();
    public AdsHelper Helpers { get; }
    public AdsTester Tester { get; }

    /// <summary>What the rules let this player have, by priority.</summary>
    public List<AdUnit> ActiveUnits { get; } = [];
    public bool IsInitialized { get; private set; }

    /// <summary>A banner is wanted: it shows itself once it is loaded.</summary>
    public bool BannerUsed { get; private set; }

    /// <summary>Seconds between two rounds of loading.</summary>
    public float ReloadInterval { get; private set; }

    public int CurrentIndex(EAdType type) => CurrPriority.GetValueOrDefault(type);

    /// <summary>Whether the outside service has one.</summary>
    public static bool IsReadyAny(EAdType type) => type switch
    {
        EAdType.Rewarded => World.Current.Outside.Adverts.IsReady(AdvertKind.Rewarded),
        EAdType.Intersticial => World.Current.Outside.Adverts.IsReady(AdvertKind.Interstitial),
        _ => false,
    };

    public bool IsVisibleAny(EAdType type) => ActiveUnits.Exists(unit => unit.Settings.Kind == type && unit.IsVisible);

    /// <summary>Shows an advert if gate and placement allow it and one is loaded.</summary>
    public void Show(EAdType type, string position)
    {
        if (Events.OnAdBenchmarkVirtual.Count > 0 && Helpers.VirtualBenchmarkReady(type))
            Events.OnAdBenchmarkVirtual.Dispatch(type, position);
        Events.OnAdShow.Dispatch(type, position);
        if (Helpers.IsInSaveZone(SAFE_ZONE_TIMER_ID, position))
        {
            Helpers.DebugMessage($"IsInSafeZone: {Helpers.SafeZoneElapsed(SAFE_ZONE_TIMER_ID)}");
            return;
        }

        if (!Config.Extension.CanShowAd(type))
        {
            Helpers.DebugMessage($"Config.Extension.CanShowAd({type}) = false");
            return;
        }

        if (type == EAdType.Banner)
        {
            if (!BannerUsed && TimerRemaining() > Config.GracePeriod)
                ResetTimer(Config.GracePeriod);
            BannerUsed = true;
            return;
        }

        if (Events.OnAdBenchmarkReal.Count > 0 && Helpers.RealBenchmarkReady(type, position))
            Events.OnAdBenchmarkReal.Dispatch(type, position);
        if (ActiveUnits.Find(unit => unit.Settings.Kind == type && unit.IsLoaded) is not { } ready)
        {
            if (Config.ReloadOnShowFail)
                ResetTimer(Config.GracePeriod);
        }
        else if (!ready.IsVisible)
        {
            ready.Show(position);
        }
    }

    public void SwitchBanner()
    {
        if (BannerUsed)
            HideBanner();
        else
            Show(EAdType.Banner, ZONE_DEFAULT);
    }

    public void HideBanner()
    {
        if (!BannerUsed)
            return;
        World.Current.Outside.Adverts.RemoveBanner();
        BannerUsed = !Hide(EAdType.Banner);
    }

    /// <summary>False when there is no such unit.</summary>
    public bool Hide(EAdType type)
    {
        var units = ActiveUnits.FindAll(unit => unit.Settings.Kind == type); // any of them may be the one that is shown
        units.ForEach(unit => unit.Hide());
        return units.Count > 0;
    }

    /// <summary>The largest height seen so far.</summary>
    public int BannerSize()
    {
        const int LeastHeight = 50;
        foreach (var unit in ActiveUnits)
        {
            if (unit.Settings.Kind == EAdType.Banner && unit.IsVisible)
                BannerHeight = Math.Max(BannerHeight, unit.Size() > 1 ? unit.Size() : LeastHeight);
        }

        return BannerHeight;
    }

    /// <summary>Gives the banner its room at the bottom, or takes it away.</summary>
    public void RefreshBanner()
    {
        if (!Config.Extension.CanShowAd(EAdType.Banner))
            HideBanner();
        else if (CanvasScalerCustom.Instance is { } scaler)
            scaler._ShiftYBottom = BannerSize();
    }

    /// <summary>The next round comes after this time; without one, after the present interval.</summary>
    public void ResetTimer(float timerOverride = 0) => NextUpdate = World.Current.Clock.RealTime + (timerOverride > 0 ? timerOverride : ReloadInterval);

    public double TimerRemaining() => Math.Max(0, NextUpdate - World.Current.Clock.RealTime);

    /// <summary>After a failed load: goes on to the next priority, or back to the first. True while there is a next one.</summary>
    public bool CanShiftIndex(EAdType type)
    {
        if (IsReadyAny(type) || IsVisibleAny(type))
            return false;
        var (min, max) = Priorities(type);
        var hasNext = CurrentIndex(type) < max;
        CurrPriority[type] = hasNext ? CurrentIndex(type) + 1 : min;
        Helpers.DebugMessage($"Shifting ad index for {type} (current prio: {CurrPriority[type]})");
        return hasNext;
    }

    public void ResetIndex(EAdType type) => CurrPriority[type] = Priorities(type).Min;

    /// <summary>One round: finds the next interval, then loads what is missing.</summary>
    public void UpdateInterval()
    {
        RenewReloadInterval();
        ResetTimer();
        if (!TrySetupUnits())
            ResetTimer(Config.LazyLoadInterval);
        foreach (var type in ActiveTypes)
        {
            RenewPriorityFromActive(type);
            if ((type == EAdType.Banner && !BannerUsed) || IsVisibleAny(type))
                continue;
            foreach (var unit in ActiveUnits)
            {
                if (unit.Settings.Kind == type && unit.Settings.Priority == CurrentIndex(type) && !unit.IsLoaded)
                    unit.Load();
            }
        }
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Events.OnAdRewarded.Add(_ => DispatchRewards());
        Events.OnAdBenchmarkReal.Add(AnalyticsWrapper.TrackAdBenchmarkReal);
        Events.OnAdBenchmarkVirtual.Add(AnalyticsWrapper.TrackAdBenchmarkVirtual);
    }

    protected override void Step()
    {
        base.Step();
        if (Config.DebugGui && TimerRemaining() <= 0)
            UpdateInterval();
    }

    protected override void DrawDebug(DebugGui gui)
    {
        if (Config.DebugGui)
            Tester.Draw(gui);
    }

    private void RenewReloadInterval()
    {
        var isAllReady = ActiveTypes.Count > 0 && ActiveTypes.TrueForAll(type => IsReadyAny(type) || (type == EAdType.Banner && !BannerUsed));
        var next = ReloadInterval + (isAllReady ? -Config.IntervalPerSuccess : Config.IntervalPerFail);
        ReloadInterval = Math.Clamp(next, Config.ReloadIntervalMin, Config.ReloadIntervalMax);
    }

    // One network is set up in each attempt; the units follow when all are there.
    private bool TrySetupUnits()
    {
        if (IsInitialized)
            return true;
        foreach (var settings in Config.Units.OrderBy(settings => settings.Priority))
        {
            if (Config.Networks.Find(network => network.NetworkType == settings.NetworkType) is not { } network)
                return false;
            if (!network.Initialized)
            {
                network.Initialized = true;
                Helpers.DebugMessage($"Init: {network.NetworkType} ({network.Id})");
                return false;
            }

            if (!ActiveUnits.Exists(unit => ReferenceEquals(unit.Settings, settings)))
                Activate(settings);
        }

        return IsInitialized = true;
    }

    private void Activate(AdUnitSettings settings)
    {
        if (!Config.Extension.IsAdEnabled(settings.Kind))
        {
            Helpers.DebugMessage($"Config.Extension.IsAdEnabled({settings.Kind}) = false -> skipping {settings.Id}");
            return;
        }

        ActiveUnits.Add(Helpers.CreateUnitFromSettings(settings));
        if (ActiveTypes.Contains(settings.Kind))
            return;
        ActiveTypes.Add(settings.Kind);
        CurrPriority[settings.Kind] = settings.Priority;
    }

    // Orvane counts only beside another network's loaded advert.
    private void RenewPriorityFromActive(EAdType type)
    {
        var hasOther = ActiveUnits.Exists(unit => unit.Settings.Kind == type && unit.Settings.NetworkType != ENetworkType.Orvane && unit.IsLoaded);
        if (ActiveUnits.Find(unit => unit.Settings.Kind == type && (unit.IsLoaded || unit.IsVisible)
            && (hasOther || unit.Settings.NetworkType != ENetworkType.Orvane)) is { } active)
            CurrPriority[type] = active.Settings.Priority;
    }

    private (int Min, int Max) Priorities(EAdType type)
    {
        var (min, max) = (int.MaxValue, int.MinValue);
        foreach (var unit in ActiveUnits)
        {
            if (unit.Settings.Kind == type)
                (min, max) = (Math.Min(min, unit.Settings.Priority), Math.Max(max, unit.Settings.Priority));
        }

        return (min, max);
    }
}
