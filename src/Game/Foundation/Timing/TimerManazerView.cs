/*
 * Copies the expired and the running timers from the time manager into two public fields, once
 * when first active and again whenever the manager signals a change.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Foundation;

/// <summary>Keeps lists of all timers for developers.</summary>
public sealed class TimerManazerView : Component
{
    public List<TimerInfoVO> ExpiredItems = [];
    public List<TimerInfoVO> RunningItems = [];

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        TimeManager.Instance.SignalTimeManagerChanged.Add(Refresh);
        Refresh();
    }

    private void Refresh()
    {
        ExpiredItems = TimeManager.Instance.GetExpiredIds();
        RunningItems = TimeManager.Instance.GetRunningIds();
    }
}
