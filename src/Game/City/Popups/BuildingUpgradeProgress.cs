/*
 * Drives the bar towards a building's next look. InitProgressBar stores the goal and sets both
 * arrows at rest; AnimateUpgrade then fills the main arrow up to that goal, flashes the flare and
 * dispatches COMPLETED.
 */
namespace Velmarin.Game.City;

/// <summary>The way to a building's next look.</summary>
public sealed class BuildingUpgradeProgress : Component
{
    private float m_NextValue;

    public required ImageGraphic Arrow { get; init; }

    /// <summary>Runs ahead, and shows at rest what the next level brings.</summary>
    public required ImageGraphic ArrowLite { get; init; }
    public required SceneObject Flare { get; init; }

    public Signal COMPLETED { get; } = new();

    public void InitProgressBar(float current, float next)
    {
        m_NextValue = next;
        Tweens.Kill(Arrow);
        Tweens.Kill(ArrowLite);
        Arrow.FillAmount = current;
        ArrowLite.FillAmount = next;
        Flare.Active = false;
    }

    public void AnimateUpgrade()
    {
        Tweens.Kill(Arrow);
        Tweens.Kill(Flare, finish: true);
        Flare.Active = true;
        Flare.LocalScale = Vector3.Zero;
        Flare.ScaleTo(2, 0.4f).Loops(2, backAndForth: true);
        // The fill waits 0.5 seconds and runs for 0.3, so COMPLETED comes about 0.8 seconds after
        // the call.
        Arrow.FillTo(m_NextValue, 0.3f).Delay(0.5f).OnEnd(COMPLETED.Dispatch);
    }
}
