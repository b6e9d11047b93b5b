/*
 * Shows the jackpot amount counting up in a window whose button runs the handler given to Init, so
 * Init has to come before Show.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Tells of the eyes' jackpot and waits until the player collects it.</summary>
public sealed class TigersJackpotWindow : FeatureWindows
{
    private const float CountsAfter = 1;
    private const float CollectUnlocks = 4;

    public required SceneObject TigerEyeJackpotWindow { get; init; }
    public required TextHelper TigerEyeJackpotWindowText { get; init; }
    public required Button ButtonCollectJackpot { get; init; }

    public void Init(Action onCollected)
    {
        TigerEyeJackpotWindowText.SetPrefix("$");
        Add(TigerEyeJackpotWindow, ButtonCollectJackpot, onCollected);
    }

    /// <summary>
    /// Returns without waiting for the player; a caller that must wait polls IsOpen, as
    /// TigersCollecting does.
    /// </summary>
    public void Show(long jackpot) => CountUp(Open(TigerEyeJackpotWindow, CollectUnlocks), TigerEyeJackpotWindowText, jackpot, CountsAfter);
}
