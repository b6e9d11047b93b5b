using Velmarin.Game.Foundation;

namespace Velmarin.Game.SlotEngine;

/// <summary>Counts a feature's free spins; it slides in from below.</summary>
public sealed class FreeSpinUI : Component
{
    private const float BelowScreen = -800;
    private const float SlideSeconds = 0.5f;
    private const float CountSeconds = 0.4f;

    private bool isShowed;

    public required TextHelper Text { get; init; }

    public void Show()
    {
        Object.Active = true;
        Tweens.Kill(Object);
        Object.LocalPosition = isShowed ? Vector3.Zero : new(0, BelowScreen, 0);
        if (!isShowed)
            Object.LocalYTo(0, SlideSeconds);
        isShowed = true;
    }

    public void Hide()
    {
        Object.Active = false;
        isShowed = false;
    }

    public void SetSpins(int spins) => Text.SetNumberWithAnimation(spins, CountSeconds);
}
