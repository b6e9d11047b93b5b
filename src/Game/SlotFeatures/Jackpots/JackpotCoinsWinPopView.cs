/*
 * Pops its panel in and only then counts up the won coins under a coin rain; the end of the count
 * lets the base class unlock the collect button.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.TopBar;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The wheel has given coins.</summary>
[ScreenViewPath("JackpotCoinsWinPopUp")]
public sealed class JackpotCoinsWinPopView : JackpotPrizeView
{
    private const float CountSeconds = 2;

    private long m_Sum;

    /// <summary>
    /// Hides the protected base method to make it public, and keeps the sum until the panel has
    /// opened.
    /// </summary>
    public new void SetParams(long winCredits)
    {
        base.SetParams(winCredits);
        m_Sum = winCredits;
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.PopIn().OnEnd(FadeInComplete);
    }

    private void FadeInComplete()
    {
        CoinsText.SetNumberWithAnimation(m_Sum, CountSeconds);
        EffectHelper.Instance?.ShowParticlesCoinsFall(Object);
    }
}
