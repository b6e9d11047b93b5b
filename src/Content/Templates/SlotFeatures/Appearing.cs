namespace Velmarin.Content;

/// <summary>Fades a picture in each time its object appears.</summary>
public sealed class Appearing : Component
{
    public required Graphic Picture { get; init; }
    public float Seconds { get; init; } = 0.25f;
    public float Alpha { get; init; } = 1;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        Picture.Color = Picture.Color.Fade(0);
        Picture.FadeTo(Alpha, Seconds).Target(this);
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

/// <summary>Shows a part of its object a while after the object itself.</summary>
public sealed class AppearingLate : Component
{
    private double time;

    public required SceneObject Thing { get; init; }

    /// <summary>Seconds of real time.</summary>
    public required float After { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        time = 0;
        Thing.Active = false;
    }

    protected override void Step()
    {
        base.Step();
        if (Thing.Active)
            return;
        time += World.Current.Clock.RealDelta;
        Thing.Active = time >= After;
    }
}
