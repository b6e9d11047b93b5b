using Velmarin.Game.SlotEngine;
using Velmarin.Game.TopBar;

namespace Velmarin.Later.SlotEngine;

/// <summary>Looks and shows of the control strip that no machine takes yet.</summary>
public static class LaterMachineControls
{
    extension(BetPlusButtonScript button)
    {
        public void SetActive(bool active) => button.Object.Active = active;
    }

    extension(ListaBotScript strip)
    {
        public void SetSkinNone() => strip.Background.Enabled = false;

        public void AnimateFire()
        {
            strip.WinAnimManager.FireLeft.Play();
            strip.WinAnimManager.FireRight.Play();
        }

        public void EnableSpinScreenColliders(bool enabled) => strip.SpinButtonScript.Presses.interactable = enabled;

        /// <summary>The gamble gives way to the bet buttons, which rest.</summary>
        public void ShowWinAnimationMaster()
        {
            strip.RiskButton.CanBlink = false;
            strip.RiskButton.SetActiveRiskButton(false);
            strip.BetPlusButton.SetInteractable(false);
            strip.BetMinusButton.Interactable = strip.BetMax.Interactable = false;
        }

        /// <summary>The same, and the win flies to the player's coins.</summary>
        public void ShowWinAnimation()
        {
            const float Seconds = 0.4f;
            strip.ShowWinAnimationMaster();
            var win = strip.Engine.Book.Pay();
            if (win == 0)
                return;
            var from = strip.WinText.Object.Position;
            EffectHelper.Instance?.FlyToBalance(win, from);
            strip.ShowWin(0, true, Seconds);
        }
    }
}
