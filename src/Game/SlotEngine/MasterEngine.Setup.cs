/*
 * Opens and closes a slot machine. Init takes the chosen machine's data, settles the bet and the
 * lines, creates the plug-ins and then the states that receive them, and enters the first state.
 * HandleCreated has to come earlier, as it loads the statistics that Init reads. When the machine
 * must close, CloseWhenSettled stops auto spin and lets a routine wait for a quiet moment before
 * it shows the popup. Deinit undoes the registrations and empties the cycle.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotEngine;

// How a machine opens and closes.
public partial class MasterEngine
{
    /// <summary>
    /// The limit is inclusive: at a count of 3 the welcome view may still show, at 4 no longer.
    /// </summary>
    private const int GreetedRuns = 3;

    private MasterEngineAudioController? audioController;
    private FeatureGame? featureGame;
    private Collecting? collecting;
    private Routine closing;

    /// <summary>The machine's event is over: no bet is taken any more.</summary>
    internal bool IsClosing => closing.IsRunning;

    /// <summary>Makes the machine ready to spin. Its data is prepared, its bottom bar exists.</summary>
    public void Init(ListaBotScript listaBot)
    {
        ListaBot = listaBot;
        SlotsDefinition = SlotsFactory.ChosenMachine!;
        World.Current.Set<IOpenMachine>(this);
        LiveOpsService.MachineMustClose.Add(CloseWhenSettled);
        var slotId = SlotsDefinition._SlotId;
        ProfileHelper.ReportOpenSlot(slotId);
        // Both start equal. PlayAt later moves Bet alone, and ReturnToOwnBet restores it from
        // ownBet.
        Bet = ownBet = ProfileHelper.GetLastUsedBet(slotId);
        SlotData = WinPrototypes.Instance.SlotsData[SlotsDefinition.SlotDataLevelPrefabId];
        GraphicSo = WinPrototypes.GetGraphicsData(SlotsDefinition.SlotDataLevelPrefabId)!;
        // ProposeBet clears this flag through SelectBet, so a proposal isn't repeated at the next
        // opening unless the flag is set again.
        if (GameModel.Instance._GameState.CanAutoSetbetOnStart && SlotsFactory.OpeningBet is null)
            ProposeBet();
        SetLines();
        ListaTopScript.Instace?.ShowExtraCurrency(slotId);
        ListaTopScript.Instace?.SetSkin(TopBarSkinType);
        WinLinesAnimator = new(this);
        // Exists before the plug-ins and states, so that a routine started while they are set up
        // has a carrier.
        Coroutines = World.Current.Scene.Create(nameof(MasterEngineCoroutines)).Add<MasterEngineCoroutines>();
        CreatePlugins();
        CreateStates();
        if (welcomePopupPrefab is not null && SlotStatsInfo.OpenGameOnceInSession <= GreetedRuns && ProfileHelper.GetSessionOpens(slotId) == 1)
            ScreenHolder.Instance.ShowScreen(welcomePopupPrefab);
        audioController = new(this, featureGame);
    }

    public void Deinit()
    {
        LiveOpsService.MachineMustClose.Remove(CloseWhenSettled);
        World.Current.Set<IOpenMachine>(null);
        currentState?.Exit();
        foreach (var state in states)
            state.Deinit();
        featureGame?.Deinit();
        collecting?.Deinit();
        audioController?.Deinit();
        Book.Close();
        // Ends a waiting Close routine too, so its popup no longer appears.
        Coroutines?.Object.Destroy();
        // A listener may close the machine while Step is leaving a state. The empty array then
        // makes EnterNextState return before its modulo would divide by zero, and the null state
        // stops further updates.
        states = [];
        currentState = null;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        if (SlotsFactory.ChosenMachine is { } definition)
            SlotStatsInfo = ProfileHelper.GetSlotsStats(definition._SlotId);
    }

    // Coins may have come in since: the next start begins with the record's balance.
    protected override void HandleQuit()
    {
        base.HandleQuit();
        if (Book.Unpaid > 0) // else a tournament would forget the win that was just paid
            Book.Record();
    }

    private void CloseWhenSettled(string popup)
    {
        StopAutoSpin();
        // A second call during the wait is ignored, and the first popup is the one shown.
        if (!IsClosing)
            closing = Coroutines.Run(Close());

        IEnumerator<Wait> Close()
        {
            yield return Wait.Frame;
            // All four conditions must be clear at the same check; a feature spin or an open
            // window alone keeps the routine waiting.
            yield return Wait.While(() => Book.IsCharged || IsFeatureSpin || ScreenHolder.Instance.openedPopups.Count > 0 || ScreenHolder.Instance.m_DisableBackButton);
            ScreenHolder.Instance.ShowScreen(popup);
        }
    }

    /// <summary>A bet that suits the coins. Other machines get one of the usual bets: this one may be far dearer.</summary>
    private void ProposeBet()
    {
        var (level, coins) = (ProfileHelper.GetPlayerLevel(), ProfileHelper.GetSoftCurrency());
        // SelectBet also stores its bet for other machines, so it gets one from the usual list.
        // The next line replaces the bet for this machine only, without storing it; in reverse
        // order the usual bet would be played here.
        SelectBet(Propose(ProfileHelper.GetAcutalBetListWithoutSuperBet(level, coins, "default")));
        Bet = ownBet = Propose(ProfileHelper.BetInfo.BetListByLevel);

        long Propose(List<long> bets) => BetInfoVo.GetNearest(bets, coins, AllDefinitions.Economy.BET_PERCENT_ON_START);
    }

    private void SetLines()
    {
        var settings = SlotData.SlotStettings;
        Lines = LineDefinitions.GetLineDefinition(settings.LineDefinition, settings.Size.x);
        var fits = settings.LineDefinition == LinesColors.Definiton;
        if (!fits)
            World.Current.Log.Error("Wrong definition of line colors");
        // Colours go by index, and lines beyond the table turn white: with 20 colours, a line at
        // index 20 is white. If the definitions differ, every line is white and the machine still
        // opens.
        for (var i = 0; i < Lines.Count; i++)
            Lines[i].Color = fits && i < LinesColors.Value.Length ? LinesColors.Value[i] : Rgba.White;
    }

    private void CreatePlugins()
    {
        collecting?.Object.Destroy();
        featureGame?.Object.Destroy();
        collecting = collectingPrefab?.Create<Collecting>(Object);
        collecting?.Init(this);
        featureGame = _featureGamePrefab?.Create<FeatureGame>(Object);
        featureGame?.Init(this);
    }

    private void CreateStates()
    {
        // The order is the cycle itself, and State casts the index to SpinState, so array and enum
        // must change together. After the last entry EnterNextState wraps to the first.
        states =
        [
            new StartState(this, featureGame, collecting),
            new SpinningState(this, featureGame, collecting),
            new CollectingState(this, collecting),
            new ProccessWinState(this),
            new FeatureGameState(this, featureGame),
            new ClaimWinState(this),
            new EndSpinState(this),
        ];
        // Every state is initialised before the first is entered, so Enter never runs beside a
        // state that isn't set up.
        foreach (var state in states)
            state.Init();
        currentStateIndex = 0;
        currentState = states[0];
        currentState.Enter();
    }
}
