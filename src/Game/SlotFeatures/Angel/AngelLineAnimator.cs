using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Lays a beam of light on a won payline and lets it fly into the counter.</summary>
public sealed class AngelLineAnimator : Component
{
    private const float LiesFor = 2;
    private const float FlightSeconds = 1;
    private const float Behind = 0.07f;
    private const float FadeSeconds = 0.3f;

    /// <summary>The beam, and its pale copies that follow it.</summary>
    public required IReadOnlyList<CustomLineRenderer> Beams { get; init; }

    /// <param name="start">Places on the screen, as all others.</param>
    public void AnimateLine(Vector2 start, Vector2 end, Vector2 toStart, Vector2 toEnd)
    {
        Tweens.Kill(this);
        var flight = Tweens.Sequence().Target(this);
        for (var i = 0; i < Beams.Count; i++)
        {
            var beam = Beams[i];
            beam.SetPositions(start, end, 0);
            beam.Object.Active = i == 0;
            flight.CallAt(LiesFor + i * Behind, () =>
            {
                beam.Object.Active = true;
                beam.SetPositions(toStart, toEnd, FlightSeconds);
            }).CallAt(LiesFor + FlightSeconds + FadeSeconds, () => beam.Object.Active = false);
        }
    }

    protected override void HandleDestroyed()
    {
        Tweens.Kill(this);
        base.HandleDestroyed();
    }
}
