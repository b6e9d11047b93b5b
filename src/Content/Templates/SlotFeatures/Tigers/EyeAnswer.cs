using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>The counter takes a new eye each time it is switched on: its own eye jumps, flashes and throws sparks.</summary>
public sealed class EyeAnswer : Component
{
    public required SceneObject Eye { get; init; }

    /// <summary>Lies over the eye.</summary>
    public required Graphic Flash { get; init; }
    public required Particles Sparks { get; init; }
    public required SceneObject Count { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        Jump(Eye, 1.35f, 0.45f);
        Jump(Count, 1.25f, 0.35f);
        Flash.Color = Rgba.White;
        Flash.FadeTo(0, 0.4f).Target(this).Id(MasterEngine.TweensId);
        Sparks.Play();
    }

    private void Jump(SceneObject thing, float scale, float seconds)
    {
        thing.LocalScale = new(scale, scale, 1);
        thing.ScaleTo(1, seconds).Ease(Ease.OutBack).Target(this).Id(MasterEngine.TweensId);
    }
}
