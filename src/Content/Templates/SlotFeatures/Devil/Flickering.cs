/*
 * Rescales its object every step from sines of the running time, so the motion depends on elapsed
 * time, not step count.
 */
namespace Velmarin.Content;

/// <summary>Flames that rise and sink unevenly.</summary>
public sealed class Flickering : Component
{
    private double time;

    protected override void Step()
    {
        base.Step();
        time += World.Current.Clock.Delta;
        // Width stays within 0.988 to 1.012, height within 1.02 ± 0.056.
        Object.LocalScale = new(1 + 0.012f * (float)Math.Sin(time * 3.1), 1.02f + 0.035f * (float)(Math.Sin(time * 5.3) + 0.6 * Math.Sin(time * 8.7)), 1);
    }
}
