using Velmarin.Game.Services;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotEngine;

// The cycle of states, the spin button and the bet.
public partial class MasterEngine
{
    private const int FastFactor = 3;

    private SlotState[] states = [];
    private SlotState? currentState;
    private int currentStateIndex;
    private long ownBet;

    public SpinState State => (SpinState)currentStateIndex;

    /// <summary>A press of the spin button, or of whatever stands for it.</summary>
    public void SpinButtonClick()
    {
        if (LevelEngineBoss.Instance is { IS_AUTO_TEST_MODE: true } boss)
            SetBetAutoPercent(boss._testPercStavka, onlyIncrease: false);
        RefreshTimeScale(false);
        if (ListaBot.Object.Active && ListaBot.SpinButtonScript.SpinButton.Interactable) // the back key presses too, also under a feature's window
            currentState?.SpinPressed();
    }

    public void StartAutoSpin()
    {
        if (!ActiveAndEnabled)
        {
            AnalyticsWrapper.TrackException($"{nameof(MasterEngine)}/{nameof(StartAutoSpin)}/ spin on inactive object: {SlotsDefinition._LevelPrefabId}");
            return;
        }

        var canPress = ListaBot.SpinButtonScript.SpinButton.Interactable;
        IsAutoSpin = true;
        ListaBot.SpinButtonScript.SetState(SpinButtonScript.STATE_AUTO_SPIN);
        if (canPress)
            SpinButtonClick();
    }

    public void StopAutoSpin()
    {
        if (IsAutoSpin)
        {
            IsAutoSpin = false;
            var canCollect = State == SpinState.Claim && IsWin && !IsFeatureSpin; // before, a feature may still follow
            ListaBot.SpinButtonScript.SetState(canCollect ? SpinButtonScript.STATE_COLLECT : SpinButtonScript.STATE_SPIN);
        }

        RefreshTimeScale(false);
    }

    public void RefreshTimeScale(bool isFastMode) =>
        World.Current.Clock.Scale = (LevelEngineBoss.Instance?._timeScaleMultiplier ?? 1) * (isFastMode ? FastFactor : 1);

    /// <summary>Chooses the level's bet nearest to a part of the coins; of two equally near the larger.</summary>
    public void SetBetAutoPercent(float creditPercent, bool onlyIncrease)
    {
        ListaBot.BetPlusButton.HideNewBetUnlocked();
        var info = ProfileHelper.BetInfo;
        var nearest = BetInfoVo.GetNearest(info.BetListByLevel, ProfileHelper.GetSoftCurrency(), creditPercent);
        if (onlyIncrease && Bet >= nearest)
            return;
        SelectBet(nearest <= info.MinBet ? info.MinBet : Math.Min(nearest, info.MaxBet));
        ListaBot.RefreshBet();
    }

    /// <summary>The player chooses a bet, here and for other machines.</summary>
    public void SelectBet(long bet)
    {
        Bet = ownBet = bet;
        if (featureGame is { KeepsChosenBet: false })
            return;
        (GameModel.Instance._GameState.CurrentSelectedBet, GameModel.Instance._GameState.CanAutoSetbetOnStart) = (bet, false);
        GameModel.Instance.MarkChanged();
    }

    /// <summary>What was won at a bet is played at it, whatever the player has chosen since. His own comes back afterwards.</summary>
    public void PlayAt(long bet)
    {
        if (Bet != bet)
            Bet = bet;
    }

    internal void ReturnToOwnBet() => PlayAt(ownBet);

    public void SetInteractableAllButtonsExceptSpin(bool interactable)
    {
        ListaTopScript.Instace?.SetButtonsInteractable(interactable);
        ListaBot.SetButtonsInteractable(interactable, Bet);
    }

    /// <summary>A new level's reward was taken.</summary>
    public virtual void SetMaxBet() => ListaBot.SetMaxBet();

    /// <summary>An outcome as the machine's tables want it.</summary>
    public WinPrototypeVo? GetPrototypeByBrain() => GetPrototypeByMultiplier(DrawMultiplier());

    /// <summary>The win in bets that the machine's tables want; below 0 a feature game.</summary>
    internal float DrawMultiplier() => BrainScript.Instance.GetMultiplierBeforeSpin(
        Bet, SlotsDefinition._SlotId, SlotsDefinition.SlotDataLevelPrefabId, ProfileHelper.GetSoftCurrency(), ProfileHelper.GetPlayerLevel());

    internal WinPrototypeVo? GetPrototypeByMultiplier(float multiplier) =>
        WinPrototypes.Instance.GetPrototype(multiplier, SlotsDefinition.SlotDataLevelPrefabId);

    protected override void Step()
    {
        base.Step();
        if (currentState is null)
            return;
        if (currentState.IsFinished)
        {
            try
            {
                currentState.Exit();
            }
            finally
            {
                EnterNextState(); // a failing listener is reported, and the machine plays on
            }
        }

        currentState?.Update();
    }

    private void EnterNextState()
    {
        if (states.Length == 0)
            return; // a listener has closed the machine
        currentStateIndex = (currentStateIndex + 1) % states.Length;
        currentState = states[currentStateIndex];
        currentState.Enter();
    }
}
