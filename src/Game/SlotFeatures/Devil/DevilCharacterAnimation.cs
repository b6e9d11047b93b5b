/*
 * Shows one of three figures at a time, the waiting face, the hit or the coin grab, through Show.
 * The final flare is not among them and is switched by its own two methods. Tweens have this
 * component as their target, so Tweens.Kill(this) also drops a pending return to the face.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The devil above the reels: he waits, takes a hit, grabs coins and goes up in flames.</summary>
public sealed class DevilCharacterAnimation : Component
{
    private const float HitSeconds = 2.3f;
    private const float FlareSeconds = 1;
    private const float FlareScale = 5;

    public required SceneObject DevilFace { get; init; }
    public required SceneObject HitAnimation { get; init; }
    public required SceneObject DevilGetCoins { get; init; }
    public required SceneObject FinalFlare { get; init; }

    public void ShowDevil() => Show(DevilGetCoins);
    public void HideDevil() => Show(DevilFace);

    public void ShowHitAnimation()
    {
        Show(HitAnimation);
        // Drops the sequence of an earlier hit, whose return to the face would cut this one short.
        Tweens.Kill(this);
        Tweens.Sequence().Target(this)
            .Insert(0, HitAnimation.LocalXTo(HitAnimation.LocalPosition.X + 7, 0.05f).Loops(8, backAndForth: true))
            .CallAt(HitSeconds, () => Show(DevilFace));
    }

    public void HideFace()
    {
        // Without this, a hit begun less than 2.3 seconds ago would bring the face back.
        Tweens.Kill(this);
        Show(null);
    }

    public void ShowFinalAnimation(Action AnimationComepleted)
    {
        FinalFlare.Active = true;
        FinalFlare.LocalScale = Vector3.One;
        FinalFlare.ToFront();
        FinalFlare.ScaleTo(FlareScale, FlareSeconds).Target(this).OnEnd(AnimationComepleted);
    }

    public void HideFinalFlare() => FinalFlare.Deactivate();

    protected override void HandleDestroyed()
    {
        Tweens.Kill(this);
        base.HandleDestroyed();
    }

    /// <summary>
    /// Null matches no figure, so it hides all three.
    /// </summary>
    private void Show(SceneObject? figure)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[DevilFace, HitAnimation, DevilGetCoins])
            other.Active = other == figure;
    }
}
