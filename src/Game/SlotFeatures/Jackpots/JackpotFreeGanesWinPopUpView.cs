using Velmarin.Game.Screens;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The wheel has given free spins: the machine begins them once the window is closed.</summary>
[ScreenViewPath("JackpotFreeGamesWinPopUp")]
public sealed class JackpotFreeGanesWinPopUpView : JackpotPrizeView
{
    private const float CountsAfter = 1;
    private const float CountSeconds = 2;

    public void SetParams(long winCredits, int freeSpins)
    {
        SetParams(winCredits);
        CoinsText.SetNumberWithAnimation(freeSpins, CountSeconds, CountsAfter);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.SpringIn();
    }
}
