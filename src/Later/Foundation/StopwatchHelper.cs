using System.Diagnostics;

namespace Velmarin.Later.Foundation;

/// <summary>For a developer who wonders what takes so long: each measurement tells its time in the log, and one with a limit also when that has passed.</summary>
public static class StopwatchHelper
{
    private static Measurements Open => World.Current.Get<Measurements>();

    /// <param name="timeLimitMs">Below 1 there is no limit.</param>
    /// <param name="isError">The time is logged as an error.</param>
    public static StopWatchData StartMeasurement(string outputMessage, long timeLimitMs = 0, bool isError = false)
    {
        var data = new StopWatchData(outputMessage, isError, Open, World.Current.Log);
        Open.Add(data);
        if (timeLimitMs > 0)
            data.Watch(timeLimitMs);
        return data;
    }

    /// <summary>Nothing happens when it has ended already.</summary>
    public static void StopMeasurement(StopWatchData data) => data.Stop();

    public static void StopLastMeasurement() => Open.All.LastOrDefault()?.Stop();

    public static void StopAllMeasurements()
    {
        foreach (var data in Open.All)
            data.Stop();
    }

    /// <summary>All open measurements tell this place in place of the one where they began.</summary>
    public static void ForceUpdateCallStacks()
    {
        foreach (var data in Open.All)
            data.CallStack = Environment.StackTrace;
    }

    public static Stopwatch StartMeasurementSimple() => Stopwatch.StartNew();

    public static void StopMeasurementSimple(Stopwatch stopwatch, string message)
    {
        stopwatch.Stop();
        World.Current.Log.Info($"[FINISHED ({stopwatch.ElapsedMilliseconds}ms)] {message}");
    }

    /// <summary>The open ones, for the game's thread and those of the limits.</summary>
    internal sealed class Measurements
    {
        private readonly Lock gate = new();
        private readonly List<StopWatchData> all = [];

        public StopWatchData[] All
        {
            get
            {
                lock (gate)
                    return [.. all];
            }
        }

        public void Add(StopWatchData data)
        {
            lock (gate)
                all.Add(data);
        }

        /// <summary>True for the first who ends it.</summary>
        public bool Remove(StopWatchData data)
        {
            lock (gate)
                return all.Remove(data);
        }
    }
}

/// <summary>A measurement that goes on until it is stopped or its limit has passed.</summary>
public sealed class StopWatchData
{
    private readonly Stopwatch stopWatch = Stopwatch.StartNew();
    private readonly string message;
    private readonly bool isError;
    private readonly StopwatchHelper.Measurements open;
    private readonly Platform.Log log;
    private Timer? limit;

    internal StopWatchData(string message, bool isError, StopwatchHelper.Measurements open, Platform.Log log) =>
        (this.message, this.isError, this.open, this.log) = (message, isError, open, log);

    internal string CallStack { get; set; } = Environment.StackTrace;

    internal void Watch(long milliseconds) => limit = new(_ => End("TIMEOUT", log.Error), null, milliseconds, Timeout.Infinite);

    internal void Stop()
    {
        End("FINISHED", isError ? log.Error : log.Info);
        limit?.Dispose();
    }

    private void End(string how, Action<string> write)
    {
        if (open.Remove(this))
            write($"[{how} ({stopWatch.ElapsedMilliseconds}ms)] {message}\n[CALLSTACK] {CallStack}");
    }
}
