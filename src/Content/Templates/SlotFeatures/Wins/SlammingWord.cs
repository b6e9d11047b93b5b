using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Lets a great picture slam down onto the screen, each time it appears: it shrinks into place, sparks fly, and others give way.</summary>
public sealed class SlammingWord : Component
{
    private const float FallSeconds = 0.2f;
    private const float FromScale = 2.6f;

    public required Graphic Picture { get; init; }

    /// <summary>Hidden until it lands.</summary>
    public required SceneObject Sparks { get; init; }

    /// <summary>Trembles under the weight.</summary>
    public required SceneObject Ground { get; init; }
    public float Delay { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        Sparks.Active = false;
        Picture.Color = Picture.Color.Fade(0);
        Object.LocalScale = new(FromScale, FromScale, 1);
        Object.ScaleTo(1, FallSeconds).Ease(Ease.InCubic).Delay(Delay).Target(this).OnEnd(Land);
        Picture.FadeTo(1, FallSeconds / 2).Delay(Delay).Target(this);
    }

    protected override void HandleDisabled()
    {
        Tweens.Kill(this);
        base.HandleDisabled();
    }

    private void Land()
    {
        Sparks.Active = true;
        SoundModelNew.Instance?.Play("fireball-hit");
        Object.LocalScale = new(1.06f, 0.92f, 1);
        Object.ScaleTo(1, 0.4f).Ease(Ease.OutBack, 3).Target(this);
        Ground.LocalPosition = new(0, -12, 0);
        Ground.LocalYTo(0, 0.35f).Ease(Ease.OutElastic).Target(this);
    }
}
