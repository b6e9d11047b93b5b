using System.Diagnostics;

namespace Velmarin.Game.Tournaments;

/// <summary>Spreads long loops over the frames, so that none of them is felt.</summary>
public sealed class LoopHelper : Component
{
    private readonly Dictionary<string, LoopData> loops = [];

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    /// <summary>Begins a loop, or goes on with the one of that id, for so many milliseconds; the rest follows by itself. True when all is done.</summary>
    public bool TryLoop(string id, Action execFunc, int itterations, float timeLimitMs, Action? onFinished = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(timeLimitMs);
        if (!loops.TryGetValue(id, out var loop))
            loops[id] = loop = new(execFunc, itterations, timeLimitMs, onFinished);

        var start = Stopwatch.GetTimestamp();
        while (loop.CurrProgress < loop.Itterations)
        {
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds >= loop.TimeLimitMs)
            {
                if (!loop.IsWaiting)
                    Run(GoOn(id, loop)); // one portion a frame, whoever else asks for more
                return false;
            }

            loop.LoopFunc();
            loop.CurrProgress++;
        }

        loops.Remove(id);
        loop.OnFinished?.Invoke();
        return true;
    }

    /// <summary>Goes on with a loop now, for one more portion of its time; nothing happens without one of that id.</summary>
    public void FinishLoop(string id)
    {
        if (loops.TryGetValue(id, out var loop))
            TryLoop(id, loop.LoopFunc, loop.Itterations, loop.TimeLimitMs, loop.OnFinished);
    }

    /// <summary>Steps done so far; the smallest number when there is no such loop.</summary>
    public int GetNumerator(string id) => loops.TryGetValue(id, out var loop) ? loop.CurrProgress : int.MinValue;

    private IEnumerator<Wait> GoOn(string id, LoopData loop)
    {
        loop.IsWaiting = true;
        yield return Wait.FixedStep;
        loop.IsWaiting = false;
        if (loops.GetValueOrDefault(id) == loop)
            TryLoop(id, loop.LoopFunc, loop.Itterations, loop.TimeLimitMs, loop.OnFinished);
    }

    private sealed record LoopData(Action LoopFunc, int Itterations, float TimeLimitMs, Action? OnFinished)
    {
        public int CurrProgress { get; set; }

        /// <summary>It goes on by itself at the next step.</summary>
        public bool IsWaiting { get; set; }
    }
}
