/*
 * Scripts that bring the Aphrodite machine into a chosen state and hold it there for a shot. Each
 * script is an iterator of waits that first runs an earlier one to its end and then goes further:
 * Open leads to Start, Pick, Play and Win, while Spin and Collect branch off from Open, and Enter
 * continues Tile. A change of timing or state in an early step therefore reaches the later shots
 * too. The scripts set game data directly where playing for it would take long or depend on luck.
 */
using Velmarin.Content;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>The Aphrodite machine: its gifts, and the free spins for its jackpot.</summary>
internal static class AphroditeShots
{
    private const string Machine = SlotsFactory.SlotDefAphrodite;
    private const int Bet = 2;

    /// <summary>
    /// The lambdas only describe the steps; nothing runs until a stage asks a shot for its
    /// iterator.
    /// </summary>
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("machine-aphrodite", stage => Open(stage)),
        At("machine-aphrodite-spinning", Spin),
        At("aphrodite-tile", Tile),
        At("aphrodite-entry", Enter),
        At("aphrodite-collecting", stage => Collect(stage, 1.1)),
        At("aphrodite-item", stage => Collect(stage, 6)),
        At("aphrodite-start", Start),
        At("aphrodite-cards", stage => Pick(stage, isPicked: false)),
        At("aphrodite-pick", stage => Pick(stage, isPicked: true)),
        At("aphrodite-jackpot", stage => Play(stage, spinsLeft: 2)),
        At("aphrodite-pearls", stage => Play(stage, spinsLeft: 0)),
        At("aphrodite-won", Win),
    ];

    private static MasterEngine Engine => MasterEngine.Instance!;

    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(60).WithAllMachines();

    private static IEnumerator<Wait> Open(Stage stage, int rose = 7)
    {
        yield return stage.Appears("Lobby");
        // Matched by position with AphroditeMachine.Gifts, so there must be a count for each gift.
        // The third has 0 because it is marked as completed below.
        var counts = new[] { rose, 3, 0, 6 };
        AphroditeItems.Find(Machine).ItemsCollected = [.. AphroditeMachine.Gifts.Select((gift, index) =>
            new AphroditeCollectingVo.Item { ItemType = gift.Symbol, CurrentCount = counts[index], Completed = index == 2 })];
        yield return Wait.For(stage.Run(MachineShots.Open(stage, Machine)));
        ProfileHelper.AddSoftCurrency(50_000_000);
        // The index counts from zero, so this is the third bet of the list. It is set on the
        // engine and not by the buttons, which is why the bar is refreshed afterwards.
        Engine.SelectBet(ProfileHelper.BetInfo.BetListAll[Bet]);
        Engine.ListaBot.RefreshBet();
        yield return Wait.Seconds(3);
    }

    private static IEnumerator<Wait> Spin(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage)));
        yield return stage.Tap("Spin");
        stage.Record(2);
        yield return Wait.Seconds(0.8);
    }

    private static IEnumerator<Wait> Tile(Stage stage)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(1);
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(Machine);
        yield return Wait.Seconds(3);
    }

    private static IEnumerator<Wait> Enter(Stage stage)
    {
        yield return Wait.For(stage.Run(Tile(stage)));
        stage.Record(2);
        // The slot's id also serves as the name of its tile in the scene.
        yield return stage.Tap(Machine);
        yield return Wait.Seconds(3);
    }

    /// <summary>A rose falls, with which its bar is full.</summary>
    private static IEnumerator<Wait> Collect(Stage stage, double seconds)
    {
        // Starts with 9 roses instead of the usual 7, so that the one dropped below completes the
        // bar.
        yield return Wait.For(stage.Run(Open(stage, rose: 9)));
        var data = (Rules.Slots.AphroditeCollectingData)Engine.SlotData.CollectingData;
        // Takes luck out of the next spin: a drop is certain, and with weight 1 for the first gift
        // and 0 for the others it can only be that one. This has to be set before the tap on Spin.
        data.ChanceToDropPerCylinder = 1;
        data.SymbolDropChance.ForEach(symbol => symbol.Chance = symbol.SymbolType == AphroditeMachine.Gifts[0].Symbol ? 1 : 0);
        yield return stage.Tap("Spin");
        // The seconds count from the start of collecting, not from the tap, so the time the reels
        // take doesn't shift the picture: 1.1 shows the collecting, 6 what follows it.
        yield return Wait.Until(() => Engine.State == SpinState.Collecting);
        stage.Record(6);
        yield return Wait.Seconds(seconds);
    }

    private static IEnumerator<Wait> Start(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage)));
        // Puts the free spins in place without collecting for them, so the next tap on Spin brings
        // up the start window. Play counts down from the same 8; change both together.
        AphroditeItems.Find(Machine).OwedSpins = new() { Spins = 8, Wilds = 6 };
        yield return stage.Tap("Spin");
        yield return stage.Appears("AphroditeStart");
        stage.Record(2);
        yield return Wait.Seconds(2);
    }

    private static IEnumerator<Wait> Pick(Stage stage, bool isPicked)
    {
        yield return Wait.For(stage.Run(Start(stage)));
        yield return stage.Tap("AphroditeStart/Claim");
        yield return Wait.Seconds(1.2);
        // Without a pick the script ends here, with the cards still lying there to choose from.
        if (!isPicked)
            yield break;
        yield return stage.Tap("AphroditePick/Cards/Card2");
        stage.Record(2);
        yield return Wait.Seconds(2);
    }

    private static IEnumerator<Wait> Play(Stage stage, int spinsLeft)
    {
        yield return Wait.For(stage.Run(Pick(stage, isPicked: true)));
        yield return stage.Tap("AphroditePick/Continue");
        yield return Wait.Seconds(1);
        // Taps once per turn: with spinsLeft 2 it runs for 8 down to 3, which is six spins, and
        // with 0 all eight.
        for (var left = 8; left > spinsLeft; left--)
        {
            yield return Wait.Until(() => Engine.State == SpinState.Start);
            yield return stage.Tap("Spin");
            // Waits until the state has left Start; otherwise the next turn could still see the
            // Start from before this tap and tap too early.
            yield return Wait.Until(() => Engine.State == SpinState.FeatureGame);
        }

        stage.Record(2);
        var prize = Engine.Object.GetInChildren<AphroditeFeatureGame>()!.AphroditeJackpotPopup;
        // With spins left a fixed time is enough. After the last one the wait is for the jackpot
        // to be set, as a fixed time might end too soon.
        yield return spinsLeft > 0 ? Wait.Seconds(1.1) : Wait.Until(() => prize.jackpot > 0); // all pearls have landed
        yield return Wait.Seconds(0.5);
    }

    private static IEnumerator<Wait> Win(Stage stage)
    {
        yield return Wait.For(stage.Run(Play(stage, spinsLeft: 0)));
        yield return stage.Appears("AphroditePrize");
        stage.Record(2);
        yield return Wait.Seconds(2.5);
    }
}
