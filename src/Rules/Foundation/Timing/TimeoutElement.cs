namespace Velmarin.Rules.Foundation;

/// <summary>The handle of one scheduled callback; it stays good while the callback repeats.</summary>
public readonly struct TimeoutElement
{
    public required Action _CallBack { get; init; }

    /// <summary>Seconds between two firings.</summary>
    public required float _Delay { get; init; }

    /// <summary>Firings that follow the next one.</summary>
    public required int _RepeatTimes { get; init; }

    /// <summary>Game time of the next firing.</summary>
    public required double _ExecuteTime { get; init; }

    internal long Id { get; init; }

    public void Remove() => CallBackManager.Instance.RemoveCallBack(this);
}
