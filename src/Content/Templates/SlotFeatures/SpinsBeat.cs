/*
 * Polls the number in each step and, when it differs from the last one seen, blows it up to 1.2
 * and lets it spring back to its size.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Content;

/// <summary>Lets the number of free spins jump with each change.</summary>
public sealed class SpinsBeat : Component
{
    private long shown;

    public required TextHelper Count { get; init; }

    protected override void Step()
    {
        base.Step();
        if (shown == Count._currentNumber)
            return;
        shown = Count._currentNumber;
        var number = Count.Object;
        // Ends a jump that is still running, so a quick second change starts afresh.
        Tweens.Kill(number);
        number.LocalScale = new(1.2f, 1.2f, 1);
        number.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
    }
}
