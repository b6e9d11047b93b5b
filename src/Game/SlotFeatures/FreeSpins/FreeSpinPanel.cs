using Velmarin.Game.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Tells how many free spins of a feature are left.</summary>
public class FreeSpinPanel : Component
{
    private const float BelowScreen = -800;
    private const float RiseSeconds = 0.5f;
    private const float CountSeconds = 0.4f;

    public required TextHelper Text { get; init; }

    public void SetSpins(int spins) => Text.SetNumberWithAnimation(spins, CountSeconds);

    /// <summary>It rises to its place from below the screen.</summary>
    public virtual void Show()
    {
        Object.Active = true;
        Object.MoveYTo(BelowScreen, RiseSeconds).From();
    }

    public virtual void Hide() => Object.Active = false;
}
