/*
 * Asks the time manager in each frame and writes the label only when the whole second differs from
 * the shown one.
 */
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Lobby;

/// <summary>Shows how long an event still runs.</summary>
public sealed class EventCountdown : Component
{
    private int shown;

    public required Label Text { get; init; }

    /// <summary>The mini event's, when no other is named.</summary>
    public string Timer { get; init; } = GameEventService.TIMER_TO_END;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // The clamped time can't equal this value, so enabling rewrites the text even at 0.
        shown = int.MinValue;
        Refresh();
    }

    protected override void Step()
    {
        base.Step();
        Refresh();
    }

    private void Refresh()
    {
        // Drops fractions: 59.9 shows as 59, -3 as 0.
        var left = (int)MathF.Max(0, TimeManager.Instance.GetTimerInfoExpireteTimeFormatFloat(Timer));
        if (left != shown)
            Text.Text = DateTimeHelper.FormatSuffix(shown = left);
    }
}
