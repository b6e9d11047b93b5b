/*
 * Pays out a win that waits. OnEnter finishes at once without a win or in a feature spin, and
 * collects by itself in auto-spin; otherwise it offers the collect and risk buttons and waits. A
 * press on spin runs CollectCoins, the risk button runs Risk, which collects after the gamble, and
 * FinishAfter ends the state when the routine is through.
 */
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotEngine;

/// <summary>Pays the win into the player's coins: at once in auto-spin, else when the player collects or has gambled.</summary>
public sealed class ClaimWinState(MasterEngine engine) : SlotState(engine)
{
    private const float PauseAfterCoins = 0.3f;
    private const float CountDown = 0.4f;

    /// <summary>
    /// Set by the first step of CollectCoins or Risk and cleared in OnEnter; while it is set, no
    /// press starts another routine.
    /// </summary>
    private bool isProcessing;

    /// <summary>Opens the gamble in place of collecting.</summary>
    public void RiskButtonClick()
    {
        if (isProcessing)
            return;
        SoundModelNew.Instance?.Play(SoundIds.Click);
        FinishAfter(Risk());
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        isProcessing = false;
        if (!engine.IsWin || engine.IsFeatureSpin)
        {
            IsFinished = true;
        }
        else if (engine.IsAutoSpin)
        {
            FinishAfter(CollectCoins());
        }
        else
        {
            engine.ListaBot.SpinButtonState(SpinButtonScript.States.Collect);
            engine.ListaBot.RiskButton.AddListenerOnClick(RiskButtonClick);
            engine.OnWinWaits.Dispatch();
        }
    }

    protected override void OnExit()
    {
        base.OnExit();
        // The listener is added at each win that waits, so without this, clicks would pile up and
        // reach the state after its end.
        engine.ListaBot.RiskButton.RemoveListenerOnClick(RiskButtonClick);
        if (engine.ListaBot.SpinButtonScript.State == SpinButtonScript.States.Collect)
            engine.ListaBot.SpinButtonState(SpinButtonScript.States.Spin); // behind the dialogs that may follow nothing waits any more
    }

    protected override void OnSpinPressed()
    {
        // In auto-spin the check itself ends it and uses up the press; a collect already under way
        // goes on.
        if (IsFinished || CheckDisableAutospin())
            return;
        base.OnSpinPressed();
        if (!isProcessing)
            FinishAfter(CollectCoins());
    }

    private IEnumerator<Wait> CollectCoins()
    {
        isProcessing = true;
        // When nothing is left to pay, as may happen after a gamble, coins, event and pause are
        // skipped, but the shown win still goes to 0.
        if (engine.Book.Pay() is > 0 and var win)
        {
            var from = engine.ListaBot.WinText.Object.Position;
            EffectHelper.Instance?.FlyToBalance(win, from, playSound: false);
            engine.OnCollect.Dispatch();
            yield return Wait.Seconds(PauseAfterCoins);
        }

        engine.ListaBot.ShowWin(0, true, CountDown);
    }

    private IEnumerator<Wait> Risk()
    {
        isProcessing = true;
        yield return PopupWait.Show(engine.Coroutines, ScreenPaths.Gamble);
        // Waits for the gamble to close, so that Pay is called on what it has left.
        yield return Wait.For(engine.Coroutines.Run(CollectCoins()));
    }
}
