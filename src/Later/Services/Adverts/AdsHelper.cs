/*
 * Keeps named time stamps for the advert frame and answers from them whether a placement is still
 * quiet or a benchmark event is due. It also picks the class for each unit and writes the debug
 * log. Stamps are readings of the real-time clock, set by UseZone and compared by SafeZoneElapsed.
 * The two benchmark tests change state when asked, so call them once per event.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Later.Services;

/// <summary>The advert frame's stamps, tests and testers' switches.</summary>
public sealed class AdsHelper(AdsFrame controller)
{
    private const string BENCHMARK_VIRTUAL_TIMER = "EVENTS_VIRTUAL_BENCHMARK_";
    private const string BENCHMARK_REAL_TIMER = "EVENTS_REAL_BENCHMARK_";
    /// <summary>
    /// Without a stamp, a clock at 10 gives 610 seconds elapsed, well past the longest default
    /// quiet time of 70.
    /// </summary>
    private const double LongPast = -600;

    /// <summary>
    /// Shared by the stamp of the last closed advert and the benchmark stamps; the prefixes above
    /// keep their keys apart.
    /// </summary>
    private readonly Dictionary<string, double> Timers = [];
    private bool RewardedHasBeenReady = true;

    private static double Now => World.Current.Clock.RealTime;

    public void UseZone(string name) => Timers[name] = Now;

    /// <summary>Seconds since the stamp; many when there is none.</summary>
    public double SafeZoneElapsed(string timerName) => Now - Timers.GetValueOrDefault(timerName, LongPast);

    /// <summary>The placement stays quiet for a while after the stamp.</summary>
    public bool IsInSaveZone(string timerName, string? zone) =>
        !string.IsNullOrEmpty(zone) && SafeZoneElapsed(timerName) < controller.Config.SafeZones.GetValueOrDefault(zone);

    public bool VirtualBenchmarkReady(EAdType type)
    {
        if (type == EAdType.Rewarded)
        {
            // True if one is ready now or was at the last check. The flag starts true, so the
            // readings no, no, yes give true, false, true.
            var wasReady = RewardedHasBeenReady;
            RewardedHasBeenReady = AdsFrame.IsReadyAny(type);
            return RewardedHasBeenReady || wasReady;
        }

        if (type != EAdType.Intersticial || SafeZoneElapsed(BENCHMARK_VIRTUAL_TIMER + type) <= controller.Config.AdBenchmarkRate)
            return false;
        UseZone(BENCHMARK_VIRTUAL_TIMER + type);
        return true;
    }

    public bool RealBenchmarkReady(EAdType type, string position)
    {
        // The stamp is shared by all placements, but the quiet time is the placement's own: 20
        // seconds on, one of 15 passes and one of 70 doesn't.
        if (type != EAdType.Intersticial || IsInSaveZone(BENCHMARK_REAL_TIMER + type, position))
            return false;
        UseZone(BENCHMARK_REAL_TIMER + type);
        return true;
    }

    /// <summary>A unit without an id shows placeholders, if the scene has any.</summary>
    public AdUnit CreateUnitFromSettings(AdUnitSettings settings)
    {
        // The setup is checked, and its warning logged, only for units without an id.
        if (settings.Id.Length > 0 || IsInitSetupError())
            return new NetworkUnit(settings);
        DebugMessage($"Using DummyAd for {settings.TypeAd} {settings.NetworkType}");
        return new AdDummy(settings);
    }

    public void DebugMessage(string message)
    {
        if (controller.Config.DebugLog)
            World.Current.Log.Info("ADS: " + message);
    }

    /// <summary>Turns the testers' overlay and the log on, or both off.</summary>
    public void SwitchDebug()
    {
        var config = controller.Config;
        // Only when both are on do they go off; if just one is on, both end up on.
        var isOn = !config.DebugGui || !config.DebugLog;
        World.Current.Log.Info($"ADS: DebugGui: {config.DebugGui} -> {isOn}");
        World.Current.Log.Info($"ADS: DebugLog: {config.DebugLog} -> {isOn}");
        config.DebugGui = config.DebugLog = isOn;
        // Can turn the world's debug switch on but leaves it as it is when the overlay goes off.
        World.Current.Debug.IsOn |= isOn;
    }

    private bool IsInitSetupError()
    {
        var isMissing = controller.Setup.AdCanvas is null || controller.Setup.AdDummyPrefab.Length == 0;
        if (isMissing)
            World.Current.Log.Warning("Invalid AdCanvas setup!");
        return isMissing;
    }
}
