/*
 * Shows or hides the spin counter by switching its object on and off; the enable and disable
 * handlers then swap the max-bet button out and back in.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Game.SlotEngine;

/// <summary>Counts a feature's free spins, in the place of the max-bet button; it slides in from below.</summary>
public class FreeSpinUI : Component
{
    private const float BelowScreen = -800;
    private const float SlideSeconds = 0.5f;
    private const float CountSeconds = 0.4f;

    private bool isShowed;
    private Vector3? place;

    private static SceneObject? MaxBet => MasterEngine.Instance?.ListaBot?.BetMax.Object;

    public required TextHelper Text { get; init; }

    public void Show()
    {
        Object.Active = true;
        Tweens.Kill(Object);
        // Remembered once, so that a later call during a slide can't take a halfway position for
        // the resting place.
        var rest = place ??= Object.LocalPosition; // before the first slide
        // Only the first call after hiding starts below the screen; a repeated one puts the
        // counter straight at rest.
        Object.LocalPosition = isShowed ? rest : rest with { Y = BelowScreen };
        if (!isShowed)
            Object.LocalYTo(rest.Y, SlideSeconds);
        isShowed = true;
    }

    public void Hide()
    {
        Object.Active = false;
        isShowed = false;
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        MaxBet?.Active = false;
    }

    protected override void HandleDisabled()
    {
        MaxBet?.Active = true;
        base.HandleDisabled();
    }

    public void SetSpins(int spins) => Text.SetNumberWithAnimation(spins, CountSeconds);
}
