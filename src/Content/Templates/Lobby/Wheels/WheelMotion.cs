/*
 * Moves and darkens a wheel popup: DroppingIn works once on each enabling, HeldBreath watches the
 * disc's angle every frame. They write to different properties, the first to its object's height,
 * the second to the scale of Stage and the colour of Veil.
 */
namespace Velmarin.Content;

/// <summary>Lets its object drop in from above each time it appears.</summary>
public sealed class DroppingIn : Component
{
    public float From { get; init; } = 700;
    public float Seconds { get; init; } = 0.5f;

    /// <summary>
    /// The resting height, read only on the first enabling. A later one may find the object still
    /// in mid-drop, and reading again would make it rest too high.
    /// </summary>
    private float? place;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        place ??= Object.LocalPosition.Y;
        Tweens.Kill(this);
        Object.LocalPosition = Object.LocalPosition with { Y = place.Value + From };
        Object.LocalYTo(place.Value, Seconds).Ease(Ease.OutBack, 0.9f).Target(this);
    }
}

/// <summary>While the wheel creeps over its last fields all else goes dark and it comes closer; when it stands, it springs back.</summary>
public sealed class HeldBreath : Component
{
    // Degrees a second: three fields are left.
    private const float Slow = 165;
    private const float Growth = 0.07f;
    private const float Darkness = 0.55f;

    private float last;
    private float lastSpeed;
    private float strength;

    public required SceneObject Disc { get; init; }
    public required SceneObject Stage { get; init; }
    public required Graphic Veil { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(Stage);
        strength = 0;
        // Starting from the present angle keeps the first frame from taking a turn made while
        // disabled for speed.
        last = Disc.LocalAngle;
        Show();
    }

    protected override void StepLate()
    {
        base.StepLate();
        var delta = (float)World.Current.Clock.Delta;
        // Positive while the angle falls: from 90 to 88 degrees in 0.02 seconds is 100 degrees a
        // second. A zero delta must not be divided by.
        var speed = delta > 0 ? (last - Disc.LocalAngle) / delta : 0;
        last = Disc.LocalAngle;
        var slowsDown = speed < lastSpeed;
        lastSpeed = speed;
        // Low speed alone is not enough, since a starting wheel passes through the same range
        // while it gains speed.
        if (speed is > 0 and < Slow && slowsDown)
        {
            strength = MathF.Min(1, strength + delta / 1.6f);
            Show();
        }
        else if (strength > 0 && speed <= 0)
        {
            strength = 0;
            Tweens.Kill(Stage);
            Stage.ScaleTo(1, 0.4f).Ease(Ease.OutBack, 3);
            // Filed under Stage like the scaling, so one Tweens.Kill(Stage) ends both.
            Veil.FadeTo(0, 0.25f).Target(Stage);
        }
    }

    private void Show()
    {
        // Smoothstep softens both ends: a strength of 0.25 gives about 0.16, and 1 gives the full
        // scale of 1.07.
        var eased = strength * strength * (3 - 2 * strength);
        Stage.LocalScale = new(1 + Growth * eased, 1 + Growth * eased, 1);
        Veil.Color = Veil.Color.Fade(Darkness * eased);
    }
}
