/*
 * Drives the celebration's timeline. Init calls StartAnimation, which resets the texts and starts
 * the clock; Step then launches fireballs until the end and calls AnimationCompleted once. Skip
 * shares m_StarTime with it, and Close ends the falling coins.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.TopBar;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

// The amount counts up.
public abstract partial class WinCelebrationView
{
    private const float StartScale = 0.7f;

    /// <summary>
    /// Skip sets it to negative infinity, which makes t infinite, so the next Step takes the branch
    /// past End.
    /// </summary>
    private double m_StarTime;
    /// <summary>
    /// True while the amount counts; it keeps AnimationCompleted from running again in each later
    /// Step.
    /// </summary>
    private bool m_Start;
    private SceneObject? fallingCoins;

    /// <summary>Seconds in which the amount reaches its full size.</summary>
    protected abstract float m_TotalTime { get; }

    /// <summary>How large the amount is in the end.</summary>
    protected abstract float EndScale { get; }

    /// <summary>Seconds in which it counts.</summary>
    protected virtual float CountTime => m_TotalTime;

    /// <summary>When the show is over, in parts of <see cref="m_TotalTime"/>.</summary>
    protected virtual float End => 1;
    protected virtual bool HasFallingCoins => true;

    protected override void Step()
    {
        base.Step();
        var t = (float)((World.Current.Clock.Time - m_StarTime) / m_TotalTime);
        if (t <= End)
            LaunchFireball(t);
        else if (m_Start)
            AnimationCompleted();
        // Reads m_Start after a possible completion, so the win light just set to full isn't
        // dimmed in the same step.
        FadeLights(m_Start);
    }

    private void StartAnimation()
    {
        LeftLight.Object.Active = RightLight.Object.Active = true;
        CollectButton.Object.Active = SkipButton.Object.Active = DoubleButton.Object.Active = false;
        CoinsTextFinal.SetPrefix("$");
        CoinsTextFinal.SetNumber(Amount);
        CoinsTextFinal.Object.Active = false;

        CoinsText.SetPrefix("$");
        CoinsText.StopTweeen();
        CoinsText.SetNumber(0);
        CoinsText.SetNumberWithAnimation(Amount, CountTime);
        // A scale tween left from an earlier run would otherwise fight the new start size.
        Tweens.Kill(CoinsText.Object);
        CoinsText.Object.LocalScale = new(StartScale, StartScale, 1);
        CoinsText.Object.ScaleTo(EndScale, m_TotalTime).Ease(Ease.Linear);

        m_StarTime = World.Current.Clock.Time;
        m_Start = true;
        Animations.PlayOnIndex(0, forcePlay: true);
    }

    private void AnimationCompleted()
    {
        m_Start = false;
        // After a skip the count is still running and would overwrite the full amount set next.
        CoinsText.StopTweeen();
        CoinsText.SetNumber(Amount);
        CoinsText.Object.Land(EndScale);

        CollectButton.Object.Active = true;
        SkipButton.Object.Active = false;
        DoubleButton.Object.Active = CanDouble;
        // Double raises the win by the same method, so the button names the sum that is booked.
        DoubleButtonText.Text = StringHelper.FormatCurrency(GetDoubleReward(), false);
        if (HasFallingCoins)
            fallingCoins = EffectHelper.Instance?.ShowParticlesCoinsFall(Object);
        Animations.PlayOnIndex(1, forcePlay: true);
        WinLight.SetAlpha(1);
        BurstFireballs();
        m_CanCloseStep = CloseStep.COLLECT;
    }

    /// <summary>
    /// Copes with coins that were never shown or are already destroyed, and may be called twice.
    /// </summary>
    private void EndFallingCoins()
    {
        if (!fallingCoins.IsNullOrDestroyed())
            fallingCoins.Destroy();
        fallingCoins = null;
    }
}
