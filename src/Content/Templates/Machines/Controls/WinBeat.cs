namespace Velmarin.Content;

/// <summary>While it is on, the win field swells once and sinks back; a strong win also lights it.</summary>
public sealed class WinBeat : Component
{
    private const float HalfSeconds = 0.25f;

    public required float Scale { get; init; }

    /// <summary>Glows as long as it is on.</summary>
    public Graphic? Lit { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Object.ScaleTo(Scale, HalfSeconds).Ease(Ease.InOutSine).Loops(2, backAndForth: true).Id(this);
        Lit?.FadeTo(1, HalfSeconds).Id(this);
    }

    protected override void HandleDisabled()
    {
        Tweens.Kill(this);
        Lit?.FadeTo(0, HalfSeconds).Id(this);
        base.HandleDisabled();
    }
}
