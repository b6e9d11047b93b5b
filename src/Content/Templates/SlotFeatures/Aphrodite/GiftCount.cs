using Velmarin.Game.Foundation;

namespace Velmarin.Content;

/// <summary>Tells how many gifts a bar holds. A new one counts as soon as the bar begins to fill.</summary>
public sealed class GiftCount : Component
{
    private const float Close = 0.01f;
    private int shown = -1;

    public required ImageGraphic Fill { get; init; }
    public required TextHelper Count { get; init; }

    /// <summary>In a full bar.</summary>
    public required int Most { get; init; }

    protected override void StepLate()
    {
        base.StepLate();
        var count = (int)MathF.Ceiling(Fill.FillAmount * Most - Close);
        if (count == shown)
            return;
        shown = count;
        Count.SetNumber(count);
    }
}
