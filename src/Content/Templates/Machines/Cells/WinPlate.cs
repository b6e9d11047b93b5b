/*
 * Replays a short entrance each time the component is enabled: start values are set at once,
 * tweens carry them to rest, and the sheen is started last. Disabling stops the tweens that still
 * run.
 */
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>The plate under a winning symbol: it flashes up, a sheen crosses it, and a star twinkles at its corner.</summary>
public sealed class WinPlate : Component
{
    private const float StarScale = 0.62f;

    public required SpriteGraphic Flash { get; init; }
    public required SceneObject Star { get; init; }
    public required LightSweep Sweep { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Leftover tweens must go before the start values are set, or they would overwrite them;
        // each tween below targets this component so that this call finds it.
        Tweens.Kill(this);
        Object.LocalScale = new(0.86f, 0.86f, 1);
        Object.ScaleTo(1, 0.22f).Ease(Ease.OutBack).Target(this).Id(MasterEngine.TweensId);
        Flash.Color = Rgba.White;
        Flash.FadeTo(0, 0.3f).Delay(0.05f).Target(this).Id(MasterEngine.TweensId);
        Star.LocalScale = Vector3.Zero;
        Star.ScaleTo(StarScale, 0.3f).Delay(0.12f).Ease(Ease.OutBack).Target(this).Id(MasterEngine.TweensId);
        Star.LocalAngle = -30;
        Star.AngleTo(20, 1.2f).Target(this).Id(MasterEngine.TweensId);
        Sweep.Play();
    }

    protected override void HandleDisabled()
    {
        Tweens.Kill(this);
        base.HandleDisabled();
    }
}
