/*
 * Moves its object along a parabola above the height it had when created, over and over, changing
 * only Y.
 */
namespace Velmarin.Content;

/// <summary>Lets its object hop on the spot, landing softly.</summary>
public sealed class Hopping : Component
{
    private float home;
    private double time;

    public float Height { get; init; } = 22;

    /// <summary>Of one hop.</summary>
    public float Seconds { get; init; } = 0.55f;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        home = Object.LocalPosition.Y;
    }

    protected override void Step()
    {
        base.Step();
        time = (time + World.Current.Clock.Delta) % Seconds;
        var part = (float)(time / Seconds);
        // The factor 4p(1 - p) is 0 at both ends and 1 in the middle: a quarter of the way, 22 *
        // 0.75 gives 16.5.
        Object.LocalPosition = Object.LocalPosition with { Y = home + Height * 4 * part * (1 - part) };
    }
}
