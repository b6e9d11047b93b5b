/*
 * Fills one window with the number of free spins and another with the sum they won; the base class
 * opens them, locks their buttons for a while and closes them on a press.
 */
using System.Globalization;
using Velmarin.Game.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The windows of a machine's free spins: how many were won, and at the end what they have brought.</summary>
public sealed class FreeSpinsPopup : FeatureWindows
{
    private const float Unlocks = 2;

    public required SceneObject PanelStart { get; init; }
    public required SceneObject PanelEnd { get; init; }
    public required TextHelper WinCreditText { get; init; }
    public required Label WinSpinsText { get; init; }
    public required Button ButtonCollectSpin { get; init; }
    public required Button ButtonCollectWin { get; init; }

    public void ShowStart(int spins)
    {
        WinSpinsText.Text = spins.ToString(CultureInfo.CurrentCulture);
        Open(PanelStart, Unlocks);
    }

    /// <summary>
    /// Open runs first, as the argument: it clears the sum flags that CountUp then sets.
    /// </summary>
    public void ShowFinal(long winCredit) => CountUp(Open(PanelEnd, Unlocks), WinCreditText, winCredit);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        WinCreditText.SetPrefix("$");
        // No action is needed: the press has already closed the window, which ends the feature's
        // wait on IsOpen.
        Add(PanelStart, ButtonCollectSpin, () => { });
        Add(PanelEnd, ButtonCollectWin, () => { });
    }
}
