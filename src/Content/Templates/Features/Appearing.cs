namespace Velmarin.Content;

/// <summary>Fades a picture in each time its object appears.</summary>
public sealed class Appearing : Component
{
    public required Graphic Picture { get; init; }
    public float Seconds { get; init; } = 0.25f;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        Picture.Color = Picture.Color.Fade(0);
        Picture.FadeTo(1, Seconds).Target(this);
    }
}

/// <summary>Lets its object grow out of nothing each time it appears.</summary>
public sealed class PoppingIn : Component
{
    public float Seconds { get; init; } = 0.5f;
    public float Delay { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        Object.LocalScale = Vector3.Zero;
        Object.ScaleTo(1, Seconds).Ease(Ease.OutBack, 2.2f).Delay(Delay).Target(this);
    }
}
