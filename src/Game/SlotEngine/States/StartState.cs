using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotEngine;

/// <summary>Waits for the spin button, charges the bet and picks the outcome.</summary>
public sealed partial class StartState : SlotState
{
    private const float ResumesAfter = 0.1f;

    private readonly FeatureGame? featureGame;
    private readonly Collecting? collecting;
    private bool isResuming;
    private bool pressesItself;

    public StartState(MasterEngine engine, FeatureGame? featureGame, Collecting? collecting)
        : base(engine)
    {
        this.featureGame = featureGame;
        this.collecting = collecting;
        engine.ListaBot.BetPlusButton.SIGNAL_CLICK.Add(BetPlusButtonClick);
        engine.ListaBot.BetMinusButton.OnClick(this, BetMinusButtonClick);
    }

    /// <summary>The next larger bet; after the largest the smallest.</summary>
    public void BetPlusButtonClick()
    {
        ButtonClicks.Report(this, nameof(BetPlusButtonClick));
        engine.ListaBot.BetPlusButton.HideNewBetUnlocked();
        var info = ProfileHelper.BetInfo;
        var next = engine.Bet < info.MaxSuperBet ? info.BetListAll.IndexOf(engine.Bet) + 1 : 0;
        ChangeBet(next > 0 && next < info.BetListAll.Count ? info.BetListAll[next] : info.MinBet);
    }

    /// <summary>The next smaller bet; after the smallest the largest that may be used.</summary>
    private void BetMinusButtonClick()
    {
        var info = ProfileHelper.BetInfo;
        if (engine.Bet <= info.MinBet)
            ChangeBet(info.MaxSuperBet);
        else
            ChangeBet(info.BetListAll.IndexOf(engine.Bet) is > 0 and var index ? info.BetListAll[index - 1] : info.MinBet);
    }

    protected override void OnInit()
    {
        base.OnInit();
        isResuming = collecting is { IsOwing: true } || featureGame is { IsOwing: true };
        if (!isResuming)
            return;
        engine.ListaBot.RefreshBet(); // else it stays at 0 until the player may change it
        engine.Coroutines.Run(Resume());
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        if (!engine.IsFeatureSpin)
        {
            if (!isResuming && !ProfileHelper.FreeSpinsHasAny(engine.SlotsDefinition._SlotId))
                engine.ReturnToOwnBet();
            engine.SetInteractableAllButtonsExceptSpin(!isResuming);
        }

        engine.ListaBot.SpinButtonState(engine.IsAutoSpin ? SpinButtonScript.States.AutoSpin : SpinButtonScript.States.Spin);
        pressesItself = engine.IsAutoSpin;
    }

    /// <summary>Auto-spin goes on once nothing is shown any more that the player can't touch.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!pressesItself || CanvasScalerCustom.Instance is { IsDisableMouseEvents: true })
            return;
        pressesItself = false;
        if (engine.IsAutoSpin)
            OnSpinPressed();
    }

    protected override void OnDeinit()
    {
        base.OnDeinit();
        engine.SetInteractableAllButtonsExceptSpin(true);
    }

    protected override void OnSpinPressed()
    {
        base.OnSpinPressed();
        if (isResuming)
            return;
        TimeManager.Instance.Refresh(immediately: true); // the machine's event may have ended while the computer slept
        if (featureGame is { CanSpin: false } || engine is { IsClosing: true, IsFeatureSpin: false })
            engine.StopAutoSpin();
        else if (!IsFinished)
            PlayerProfile.StoreAsOne(TryToSpin);
    }

    // The bet, what it brings and what the outcome collects: no half of a spin is ever written.
    private void TryToSpin()
    {
        var isSpin = false;
        try
        {
            isSpin = ProccessSpin();
        }
        finally
        {
            if (isSpin || engine.Book.IsCharged)
                BeginSpin(); // also when a listener of the bet fails
        }
    }

    private void BeginSpin()
    {
        engine.SetInteractableAllButtonsExceptSpin(false); // at once: nobody leaves a spin that is paid
        PlayerProfile.AutoSave = false; // until the spin is over the profile is written only together with a win that is to come
        var outcome = PickPrototype();
        FirstSpins.Instance.CountSpin();
        engine.LastPrototype = FirstSpins.Instance.Rewrite(outcome, engine.Cylinders.Count, engine.SlotData.SlotStettings.Size.y);
        engine.ExpectWin();
        if (engine.LastPrototype.BetWinMultiplier < 0)
            PrepareFeature();
        BrainScript.Instance.RideControler.DisableRide = false;
        IsFinished = true;
    }

    /// <summary>While the reels turn there is time for what a beginning feature will show.</summary>
    private void PrepareFeature()
    {
        if (featureGame is not null)
            World.Current.Graphics.PrepareHidden(featureGame.Object);
        if (collecting is not null)
            World.Current.Graphics.PrepareHidden(collecting.Object);
    }

    /// <summary>Decides what kind of spin it is and charges it; false when the coins are too few.</summary>
    private bool ProccessSpin()
    {
        var slotId = engine.SlotsDefinition._SlotId;
        if (engine.IsFeatureSpin)
        {
            engine.OnSpinStart.Dispatch(MasterEngine.SpinType.FeaturedSpin);
            return true;
        }

        if (ProfileHelper.FreeSpinsHasAny(slotId))
        {
            BrainScript.Instance.RideControler.DisableRide = true;
            var bet = engine.SlotStatsInfo.FreeSpinsData.Bet;
            engine.PlayAt(bet); // they are played at the bet that they were won with
            engine.Book.UseOwedSpin(slotId);
            engine.OnSpinStart.Dispatch(MasterEngine.SpinType.FreeSpinStart);
            AddProfileStats(slotId, bet, isFreeSpin: true);
            return true;
        }

        if (ProfileHelper.GetSoftCurrency() < engine.Bet)
        {
            engine.StopAutoSpin();
            GameActionListenerManager.Instance?.ActionNoCredits();
            return false;
        }

        engine.OnSpinStart.Dispatch(MasterEngine.SpinType.NormalSpinStart);
        AddProfileStats(slotId, engine.Bet, isFreeSpin: false);
        return true;
    }

    private void AddProfileStats(string slotId, long bet, bool isFreeSpin)
    {
        AnalyticsWrapper.ReportSpinStart(ProfileHelper.GetSoftCurrency(), bet, engine.IsAutoSpin);
        ProfileHelper.ConvertSoftCurrency(bet, engine.SlotsDefinition._CurrencyId);
        ProfileHelper.AddExperience(ProfileHelper.GetRewardExperienceByBet(bet), engine.SlotsDefinition._LevelPrefabId);
        engine.Book.Charge(isFreeSpin ? 0 : bet);
        ProfileHelper.ReportSpin(slotId);
    }

    /// <summary>What was left behind comes before any bet. A greeting goes first.</summary>
    private IEnumerator<Wait> Resume()
    {
        yield return Wait.Seconds(ResumesAfter);
        yield return Wait.While(() => ScreenHolder.Instance.openedPopups.Count > 0);
        if (collecting is { IsOwing: true })
            yield return Wait.For(engine.Coroutines.Run(collecting.Resume()));
        if (featureGame is { IsOwing: true })
            yield return Wait.For(engine.Coroutines.Run(featureGame.Resume()));
        isResuming = false;
        OnEnter();
        if (!engine.IsFeatureSpin)
            yield break;
        engine.SetInteractableAllButtonsExceptSpin(true); // the player may still leave
        engine.ListaBot.SetButtonsInteractable(false, engine.Bet);
    }

    private void ChangeBet(long bet)
    {
        engine.SelectBet(bet);
        engine.OnBetStep.Dispatch();
        engine.ListaBot.SetButtonsInteractable(true, bet);
    }
}
