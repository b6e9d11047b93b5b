using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Lets a tile sink in while it is held, and spring back.</summary>
public sealed class PressLook : Component
{
    public required SaveMouseDown Press { get; init; }
    public required SceneObject Face { get; init; }
    public float Scale { get; init; } = 0.96f;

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
        Tweens.Kill(Face);
        Face.LocalScale = Vector3.One;
        base.HandleDisabled();
    }

    private void Sink()
    {
        Tweens.Kill(Face);
        Face.ScaleTo(Scale, 0.06f).Unscaled();
    }

    private void Rise()
    {
        Tweens.Kill(Face);
        Face.ScaleTo(1, 0.18f).Ease(Ease.OutBack).Unscaled();
    }
}
