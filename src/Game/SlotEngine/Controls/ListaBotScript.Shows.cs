using Velmarin.Game.TopBar;

namespace Velmarin.Game.SlotEngine;

// Looks and shows of the bar that templates may ask for.
public sealed partial class ListaBotScript
{
    /// <summary>The plate below the controls.</summary>
    public required ImageGraphic Background { get; init; }
    public Rgba ListaBotSkinGold { get; init; } = Rgba.White;
    public Rgba ListaBotSkinRed { get; init; } = Rgba.Hex("#FF7A7A");

    public void SetSkinGold() => SetSkin(ListaBotSkinGold);
    public void SetSkinRed() => SetSkin(ListaBotSkinRed);
    public void SetSkinNone() => Background.Enabled = false;

    public void AnimateFire()
    {
        WinAnimManager.FireLeft.Play();
        WinAnimManager.FireRight.Play();
    }

    public void EnableSpinScreenColliders(bool enabled) => SpinButtonScript.Presses.interactable = enabled;

    /// <summary>The gamble gives way to the bet buttons, which rest.</summary>
    public void ShowWinAnimationMaster()
    {
        RiskButton.CanBlink = false;
        RiskButton.SetActiveRiskButton(false);
        BetPlusButton.SetInteractable(false);
        BetMinusButton.Interactable = BetMax.Interactable = false;
    }

    /// <summary>The same, and the win flies to the player's coins.</summary>
    public void ShowWinAnimation()
    {
        const float Seconds = 0.4f;
        ShowWinAnimationMaster();
        var win = Engine.Book.Pay();
        if (win == 0)
            return;
        var from = WinText.Object.Position;
        EffectHelper.Instance?.FlyToBalance(win, from);
        ShowWin(0, true, Seconds);
    }

    private void SetSkin(Rgba tint) => (Background.Enabled, Background.Color) = (true, tint);
}
