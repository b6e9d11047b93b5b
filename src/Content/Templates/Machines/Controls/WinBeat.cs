namespace Velmarin.Content;

/// <summary>While it is on, the win field hits once; a strong win also lights it.</summary>
public sealed class WinBeat : Component
{
    private const float LightSeconds = 0.25f;

    public required float Scale { get; init; }

    /// <summary>Glows as long as it is on.</summary>
    public Graphic? Lit { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Sequence().Id(this).Append(Object.ScaleTo(Scale, 0.07f)).Append(Object.ScaleTo(1, 0.4f).Ease(Ease.OutBack, 2.5f));
        Lit?.FadeTo(1, LightSeconds).Id(this);
    }

    protected override void HandleDisabled()
    {
        Tweens.Kill(this);
        Lit?.FadeTo(0, LightSeconds).Id(this);
        base.HandleDisabled();
    }
}
