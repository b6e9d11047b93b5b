using Velmarin.Game.Cashout;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Store;
using Velmarin.Game.SystemPopups;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotEngine;

/// <summary>Shows at most one dialog after a spin, then reports the spin and stores the profile.</summary>
public sealed class EndSpinState(MasterEngine engine) : SlotState(engine)
{
    private const float Pause = 1;

    /// <summary>Whether a new level deserves its window now. A quiet one has a strip on the top bar instead.</summary>
    public bool CanOpenLevelUp()
    {
        if (CashoutController.IsOpen && SpinningState.tutorialCount <= 5)
            return false;
        var info = ProfileHelper.LastLevelUpInfo;
        if (!info.IsLevelUp)
            return false;
        var isQuiet = info is { IsQuietLevelUp: true, IsFirstLevelUpThisSession: false };
        if (isQuiet)
            ListaTopScript.Instace?.AnimateLevelUpReward();
        info.IsLevelUp = false;
        return !isQuiet;
    }

    /// <summary>Opens the offer of a full piggy bank when one waits; refused, or after a win, it waits on.</summary>
    public bool TryOpenPiggy()
    {
        if (!PiggyBankHelper._isWaitingToShowOffer || AreCoinsFlying() || !GameActionListenerManager.Instance.ActionPigyFull())
            return false;
        PiggyBankHelper._isWaitingToShowOffer = false;
        return true;
    }

    public bool CanOpenRateUs() => engine.CurrentWin > 0 && RateUsMediator.Instance?.CanRateUse() == true;

    protected override void OnDeinit()
    {
        base.OnDeinit();
        PlayerProfile.AutoSave = true;
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        if (engine.IsFeatureSpin)
        {
            IsFinished = true;
            return;
        }

        PlayerProfile.AutoSave = true; // what comes from now on is no part of the spin
        FinishAfter(TryShowDialog());
    }

    protected override void OnSpinPressed()
    {
        if (!CheckDisableAutospin())
            base.OnSpinPressed();
    }

    protected override void OnExit()
    {
        base.OnExit();
        try
        {
            engine.OnWin.Dispatch(new(engine.CurrentWin, engine.TotalWinMultiplier, engine.IsFeatureSpin ? WinInfo.Type.Feature : WinInfo.Type.Normal));
            var paid = engine.IsFeatureSpin ? 0 : engine.CurrentWin; // a feature game's win comes with its last spin
            AnalyticsWrapper.ReportSpinEnd(ProfileHelper.GetSoftCurrency() - paid, engine.CurrentWin, engine.TotalWinMultiplier, engine.IsFeatureSpin);
        }
        finally
        {
            // Whatever a listener does, the spin is over.
            EndSpin();
        }
    }

    private void EndSpin()
    {
        if (!engine.IsFeatureSpin)
        {
            LevelEngineBoss.Instance?.AddSpinLog(engine.Bet, engine.CurrentWin);
            engine.Book.Close();
        }

        engine.OnSpinEnd.Dispatch();
        PlayerProfile.Store();
    }

    /// <summary>They would cross the window.</summary>
    private static bool AreCoinsFlying() => EffectHelper.Instance is { IsFlying: true };

    private static void CloseInTest()
    {
        CallBackManager.Instance.AddCallBack(2, () => ScreenHolder.Instance.CloseLastPopup());
        CallBackManager.Instance.AddCallBack(2.1f, () => MasterEngine.Instance?.StartAutoSpin());
    }

    private IEnumerator<Wait> TryShowDialog()
    {
        if (ScreenHolder.Instance.m_DisableBackButton)
            yield break; // a feature still shows what it brought; the dialogs come after a later spin
        if (CanOpenLevelUp())
        {
            yield return Wait.Seconds(Pause);
            yield return Wait.While(AreCoinsFlying);
            yield return PopupWait.Show(engine.Coroutines, ScreenPaths.LevelUp);
        }
        else if (TryOpenPiggy())
        {
            if (LevelEngineBoss.Instance is { IS_AUTO_TEST_MODE: true })
                CloseInTest();
            yield return PopupWait.OpenedAndClosed(engine.Coroutines);
        }
        else if (CanOpenRateUs())
        {
            yield return Wait.Seconds(Pause);
            yield return Wait.While(AreCoinsFlying);
            CashoutController.Instance.PushRating();
            yield return PopupWait.OpenedAndClosed(engine.Coroutines);
        }
    }
}
