using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Game.SlotEngine;

/// <summary>Pays the win into the player's coins: at once in auto-spin, else when the player collects or has gambled.</summary>
public sealed class ClaimWinState(MasterEngine engine) : SlotState(engine)
{
    private const float PauseAfterCoins = 0.3f;
    private const float CountDown = 0.4f;

    private bool isProcessing;

    /// <summary>Opens the gamble in place of collecting.</summary>
    public void RiskButtonClick()
    {
        if (isProcessing)
            return;
        SoundModelNew.Instance?.Play(SoundModelNew.Click);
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
        engine.ListaBot.RiskButton.RemoveListenerOnClick(RiskButtonClick);
    }

    protected override void OnSpinPressed()
    {
        if (IsFinished || CheckDisableAutospin())
            return;
        base.OnSpinPressed();
        if (!isProcessing)
            FinishAfter(CollectCoins());
    }

    private IEnumerator<Wait> CollectCoins()
    {
        isProcessing = true;
        if (engine.CurrentWin > 0)
        {
            Credit(engine.CurrentWin);
            engine.OnCollect.Dispatch();
            yield return Wait.Seconds(PauseAfterCoins);
        }

        engine.ListaBot.ShowWin(0, true, CountDown);
    }

    private void Credit(long win)
    {
        var from = engine.ListaBot.WinText.Object.Position;
        var to = ListaTopScript.Instace?.GetCoinPosition() ?? from;
        engine.IsPaid = true; // first: a listener of the balance may fail, and leaving must not pay again
        EffectHelper.Instance!.AddSoftCurrencyAnimated(win, from, to, CurrencyDispatcher.DEFAULT, initScale: 1, overrideCoinsCount: -1, playSound: false);

        // The profile first, then the record that would pay the win at the next start.
        UserModel.Instance.SaveUserProfile();
        CrashProtection.ClearSpin();
    }

    private IEnumerator<Wait> Risk()
    {
        isProcessing = true;
        yield return PopupWait.Show<DoubleWinCardsPopup>(engine.Coroutines);
        yield return Wait.For(engine.Coroutines.Run(CollectCoins()));
    }
}
