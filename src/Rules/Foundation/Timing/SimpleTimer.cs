/*
 * Stores the real-time reading at which each named stopwatch started, in a state object of the
 * current world, and subtracts it from the clock when asked.
 */
namespace Velmarin.Rules.Foundation;

/// <summary>Stopwatches by name, in real time.</summary>
public static class SimpleTimer
{
    private static Dictionary<string, double> Starts => World.Current.Get<SimpleTimerState>().Starts;

    /// <summary>
    /// An id that is in use already starts again from zero.
    /// </summary>
    public static void CreateTimer(string id) => Starts[id] = World.Current.Clock.RealTime;

    /// <summary>Whole seconds, rounded up; -1 when never started.</summary>
    public static int GetSecondsElapsed(string id) =>
        Starts.TryGetValue(id, out var start) ? (int)Math.Ceiling(World.Current.Clock.RealTime - start) : -1;

    public static void DeleteTimer(string id) => Starts.Remove(id);
}

internal sealed class SimpleTimerState
{
    public Dictionary<string, double> Starts { get; } = [];
}
