/*
 * Shrinks a face and darkens its picture while a button is held, driven by the button's DOWN and
 * UP events. It sets the face's scale and the picture's colour outright, with 1 and white as the
 * resting state, so other values given to them are lost.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Lets a tile sink in while it is held, and spring back.</summary>
public sealed class PressLook : Component
{
    private static readonly Rgba Held = new(0.84f, 0.84f, 0.84f, 1);

    public required SaveMouseDown Press { get; init; }
    public required SceneObject Face { get; init; }
    public float Scale { get; init; } = 0.96f;

    /// <summary>Darkens with the press.</summary>
    public Graphic? Picture { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Press.DOWN.Add(Sink);
        Press.UP.Add(Rise);
    }

    protected override void HandleDisabled()
    {
        Press.DOWN.Remove(Sink);
        Press.UP.Remove(Rise);
        // A tile switched off in mid-press may get no UP, so the resting look is restored here by
        // hand.
        Tweens.Kill(Face);
        Face.LocalScale = Vector3.One;
        if (Picture is not null)
            Picture.Color = Rgba.White;
        base.HandleDisabled();
    }

    private void Sink()
    {
        // The running tween has to end first, or a quick tap would leave two of them pulling at
        // the same scale.
        Tweens.Kill(Face);
        Face.ScaleTo(Scale, 0.06f).Unscaled();
        if (Picture is not null)
            Picture.Color = Held;
    }

    private void Rise()
    {
        Tweens.Kill(Face);
        Face.ScaleTo(1, ButtonLook.SpringSeconds).Ease(Ease.OutBack, ButtonLook.SpringStrength).Unscaled();
        if (Picture is not null)
            Picture.Color = Rgba.White;
    }
}
