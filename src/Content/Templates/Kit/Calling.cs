namespace Velmarin.Content;

/// <summary>Lets what can be had now spring up each time it appears.</summary>
public sealed class Calling : Component
{
    private const float Seconds = 0.35f;
    private const float FromScale = 0.8f;

    /// <summary>A button's: the button's own look puts it right when that goes.</summary>
    public required SceneObject Face { get; init; }

    /// <summary>How far below its place it begins.</summary>
    public float Below { get; init; }
    public float Delay { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(Face);
        Face.LocalScale = new(FromScale, FromScale, 1);
        Face.ScaleTo(1, Seconds).Ease(Ease.OutBack, 3).Delay(Delay);
        if (Below == 0)
            return;
        Face.LocalPosition = new(0, -Below, 0);
        Face.LocalYTo(0, Seconds).Ease(Ease.OutBack).Delay(Delay);
    }
}
