/*
 * Shows the closing panel of the wheel's free spins and counts the won sum up in it; the feature
 * game opens it and then waits until it is closed.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Tells what the wheel's free spins have brought.</summary>
public sealed class SizzlingJackpotFGWindowScript : FeatureWindows
{
    private const float CountsAfter = 0.6f;
    private const float Unlocks = 1.6f;

    public required SceneObject PanelEnd { get; init; }
    public required Button CollectButton { get; init; }
    public required TextHelper WinCreditText { get; init; }

    public void ShowFinalWinWindow(long winCredit) => CountUp(Open(PanelEnd, Unlocks), WinCreditText, winCredit, CountsAfter);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        // Set once at creation, so that each count has to bring the number alone.
        WinCreditText.SetPrefix("$");
        Add(PanelEnd, CollectButton, () => { });
    }
}
