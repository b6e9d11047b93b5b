/*
 * Plays one timed flight each time the component is enabled. HandleEnabled first stops an older
 * run and puts back the parts that the tweens change, as a stopped run can leave them faded, moved
 * or scaled. It then lays all steps on one sequence, at times counted from its start. It does not
 * switch its own object off, so a new flight needs it disabled and enabled again.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>A new eye: the reels darken, a tiger's head pops up and roars, and its eye flies to the counter.</summary>
public sealed class EyeFlight : Component
{
    /// <summary>
    /// Leaves and Arrives are moments, Grows is a length. The eye thus appears at 0.9 - 0.2 = 0.7
    /// and flies for 1.7 - 0.9 = 0.8 seconds.
    /// </summary>
    private const float Leaves = 0.9f;
    private const float Grows = 0.2f;
    private const float Arrives = 1.7f;
    private const float FadeSeconds = 0.2f;

    public required Graphic Dark { get; init; }
    public required SpriteGraphic Rays { get; init; }

    /// <summary>At its place, which shakes with the roar.</summary>
    public required SpriteGraphic Head { get; init; }
    public required Vector2 HeadAt { get; init; }
    public required SceneObject Eye { get; init; }

    /// <summary>Flies with the eye.</summary>
    public required Graphic Trail { get; init; }

    /// <summary>One of the head's eyes.</summary>
    public required Vector2 From { get; init; }
    public required Vector2 To { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        SoundModelNew.Instance?.Play(TigersSounds.Roar);
        var head = Head.Object;
        (Dark.Color, Rays.Color, Head.Color) = (Rgba.Black.Fade(0), Rgba.White.Fade(0), Rgba.White);
        (head.LocalScale, head.LocalPosition) = (Vector3.Zero, new(HeadAt, 0));
        (Eye.Active, Eye.LocalPosition, Eye.LocalScale) = (false, new(From, 0), new(0.4f, 0.4f, 1));
        Trail.Color = Rgba.White.Fade(0);

        var flight = Arrives - Leaves;
        // The head shakes from 0.35 on for 10 x 0.05 = 0.5 seconds, and the even number of passes
        // ends it back at HeadAt. The eye's X and Y ease differently, which bends its path.
        Tweens.Sequence().Target(this).Id(MasterEngine.TweensId)
            .Insert(0, Dark.FadeTo(0.62f, 0.15f))
            .Insert(0.1f, Rays.FadeTo(0.5f, 0.3f))
            .Insert(0, head.ScaleTo(1.7f, 0.35f).Ease(Ease.OutBack))
            .Insert(0.35f, head.LocalXTo(HeadAt.X + 4, 0.05f).Ease(Ease.Linear).Loops(10, backAndForth: true))
            .CallAt(Leaves - Grows, () => Eye.Active = true)
            .Insert(Leaves - Grows, Eye.ScaleTo(1.2f, Grows).Ease(Ease.OutBack))
            .Insert(Leaves + Grows, Trail.FadeTo(1, Grows))
            .Insert(Leaves, Eye.LocalXTo(To.X, flight).Ease(Ease.InQuad))
            .Insert(Leaves, Eye.LocalYTo(To.Y, flight).Ease(Ease.InSine))
            .Insert(Leaves, Eye.ScaleTo(0.38f, flight).Ease(Ease.InQuad))
            .CallAt(Arrives, () => Eye.Active = false)
            .Insert(Arrives, Dark.FadeTo(0, FadeSeconds))
            .Insert(Arrives, Rays.FadeTo(0, FadeSeconds))
            .Insert(Arrives, Head.FadeTo(0, FadeSeconds));
    }
}
