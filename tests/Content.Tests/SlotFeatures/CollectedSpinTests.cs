/*
 * Plays one prepared spin per case on a slot machine and checks what it brings to the player's
 * record, his coins and the screen. A shared table of cases tells how to rig the spin, how to read
 * the record, what it must hold afterwards and what the player sees. One test ends the game at
 * different moments and in different ways, opens the machine again on the same folder and compares
 * with values worked out before the spin. The other reads the screen frame by frame until the
 * reels stop. Both start in Open, which stores the prepared profile before the spin.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotFeatures;

/// <summary>A spin that collects belongs to the player with its draw, but he sees it only once the reels have stopped.</summary>
public sealed class CollectedSpinTests : IDisposable
{
    private const string Devil = SlotsFactory.SlotDefDevil;
    private const string Angel = SlotsFactory.SlotDefAngelNew;
    private const string Aphrodite = SlotsFactory.SlotDefAphrodite;
    private const int Dove = 3;

    /// <summary>
    /// Read from the machine's own gift table, so the prepared item and the one looked up on screen
    /// share one symbol.
    /// </summary>
    private static readonly int Rose = AphroditeMachine.Gifts[0].Symbol;

    /// <summary>
    /// The tests receive only the keys, because the private Case can't stand in a public signature.
    /// Collected and Whole are compared as objects, so both must give the same types: a boxed int 1
    /// doesn't equal a boxed long 1.
    /// </summary>
    private static readonly Dictionary<string, Case> Cases = new()
    {
        ["the twentieth eye"] = new(
            "running-tiger",
            Wins: 0,
            game =>
            {
                (Eyes.Jackpot, Eyes.JackpotCounter) = (7_000_000, 19);
                // The 19 eyes become 20 and the jackpot takes a tenth of the bet: a bet of 1,000
                // makes 7,000,100.
                PlanLoser(game, WinMultiplier.TigerEye);
            },
            () => (Eyes.JackpotCounter, Eyes.Jackpot),
            bet => (20, 7_000_000 + bet / 10),
            engine => engine.Object.GetInChildren<TigerEyeScript>()!.EyeCountText.Text!.Text),
        ["a duel"] = new(
            Devil,
            Wins: 0,
            game => PlanLoser(game, WinMultiplier.FeatureStart),
            () => (Duel.BankrotMiniGame, Duel.BankrotBet),
            bet => (true, bet),
            _ => ScreenHolder.Instance.openedPopups.Count),
        ["a share of the devil's jackpot"] = new(
            Devil,
            Wins: 2,
            game =>
            {
                // From zero, the record must equal exactly one bet after the spin.
                Duel.TotalBetCoins = 0;
                // The forced outcome has to agree with Wins, here 2 bets, or the expected coins
                // are wrong.
                LevelEngineBoss.Instance!.WinPrototype = game.Engine.SlotData.FindOutcomes(2)[0];
            },
            () => Duel.TotalBetCoins,
            bet => bet,
            engine => engine.TotalWin),
        ["the last gift of an item"] = new(
            Aphrodite,
            Wins: 15,
            game =>
            {
                // One short of completion: the spin must bring the count back to 0 and set
                // Completed.
                Gifts.ItemsCollected = [new() { ItemType = Rose, CurrentCount = 9 }];
                AphroditeTests.OnlyRoses(game.Engine);
                // The record was written after the machine had opened, so the bar is refreshed to
                // make the first reading of Shown match it.
                game.Engine.Object.GetInChildren<AphroditeCollecting>()!.RefreshTopBar();
            },
            () => (Gifts.ItemsCollected[0].CurrentCount, Gifts.ItemsCollected[0].Completed),
            _ => (0, true),
            engine => engine.Object.GetInChildren<AphroditeCollecting>()!.CollectableItems.Find(item => item.SymbolType == Rose)!.ProgressImgae.FillAmount),
        ["the first line of a symbol"] = new(
            Angel,
            Wins: 3,
            game =>
            {
                (Lines.AngelJackpot, Lines.AngelCollectedLines) = (0, []);
                // Nine symbols, reel by reel: the 3 in the middle of each triple makes one line,
                // which pays the 3 bets in Wins.
                game.Plan(1, 3, 2, 4, 3, 5, 6, 3, 7); // doves in the middle row
            },
            () => (Lines.AngelCollectedLines.Sum(symbol => symbol.CollectedLines.Count), Lines.AngelJackpot > 0),
            _ => (1, true),
            engine => engine.Object.GetInChildren<AngelLineCounter>()!.ItemList[Dove - 1].LineList[0].Color.A),
        ["the last line of a symbol"] = new(
            Angel,
            Wins: 3 + 15,
            game =>
            {
                // Four lines are there and the planned one is missing. Completing the set empties
                // the list and adds 15 bets to the 3 of the line itself.
                Lines.AngelCollectedLines = [new(Dove, [1, 2, 3, 4])];
                game.Plan(1, 3, 2, 4, 3, 5, 6, 3, 7); // doves in the middle row
            },
            () => (Lines.AngelCollectedLines[0].CollectedLines.Count, Lines.AngelJackpotCollectedSymbols.Contains(Dove)),
            _ => (0, true),
            engine => engine.Object.GetInChildren<AngelLineCounter>()!.ItemList[Dove - 1].LineList[0].Color.A),
    };

    private readonly TestFolder folder = new();

    /// <summary>
    /// These records are looked up on each read, since a reference kept from the first game
    /// wouldn't show what the second one has loaded.
    /// </summary>
    private static TigersCollectingVo Eyes => TigerEyes.Find(SlotsFactory.SlotDefTigers);
    private static DevilFeatureGameVo Duel => DevilDuel.Find(Devil);
    private static AphroditeCollectingVo Gifts => AphroditeItems.Find(Aphrodite);
    private static AngelCollectingVo Lines => AngelCollection.Find(Angel);

    /// <summary>
    /// Six cases, three ways to end and three moments make 54 rows.
    /// </summary>
    public static TheoryData<string, End, double> Ends
    {
        get
        {
            // The reels run, the last one lands, what was collected is shown.
            var rows = new TheoryData<string, End, double>();
            foreach (var name in Cases.Keys)
            {
                foreach (var end in Enum.GetValues<End>())
                {
                    // The cast gives the list a type, without which foreach can't run over it.
                    foreach (var seconds in (ReadOnlySpan<double>)[0.02, 1.5, 5])
                        rows.Add(name, end, seconds);
                }
            }

            return rows;
        }
    }

    public static TheoryData<string> Names => [.. Cases.Keys];

    public enum End
    {
        /// <summary>
        /// Has no branch in the test: the game is simply disposed of in the middle of the spin.
        /// </summary>
        Killed,
        WindowClosed,
        MachineLeft,
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [MemberData(nameof(Ends))]
    public void Whichever_way_the_game_ends_the_whole_spin_counts(string name, End end, double seconds)
    {
        var collects = Cases[name];
        (long, object) whole;
        using (var game = Open(collects))
        {
            var bet = game.Engine.Bet;
            // Worked out before the tap: the bet goes and the wins come. At a bet of 1,000, Wins 0
            // means 1,000 coins less and Wins 18 means 17,000 more.
            whole = (MachineGame.Coins + (collects.Wins - 1) * bet, collects.Whole(bet));
            game.Driver.Tap("Spin").RunSeconds(seconds);
            if (end == End.WindowClosed)
            {
                game.Driver.World.Quit();
                game.Driver.Run();
            }
            else if (end == End.MachineLeft)
            {
                ScreenHolder.Instance.CloseAllPopups();
                ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
                game.Driver.RunSeconds(2);
                // Leaving the machine must settle the spin within the same game, not just at the
                // next opening.
                Assert.Equal(whole, (MachineGame.Coins, collects.Collected()));
            }
        }

        // A new game on the same folder sees only what the last one has stored.
        using (new MachineGame(collects.Tile, folder.Folders))
            Assert.Equal(whole, (MachineGame.Coins, collects.Collected()));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Nothing_shows_before_the_reels_have_stopped(string name)
    {
        var collects = Cases[name];
        using var game = Open(collects);
        // Only the bet may be missing from the coins shown while the reels run, whatever the
        // profile already holds.
        var (shown, coins) = (collects.Shown(game.Engine), MachineGame.Coins - game.Engine.Bet);
        game.Driver.Tap("Spin");
        while (game.Engine.State is SpinState.Start or SpinState.Spinning)
        {
            Assert.Equal(shown, collects.Shown(game.Engine));
            game.Driver.Run();
        }

        Assert.Equal(coins, ListaTopScript.Instace!.Coins._VirtualCurrencyText._currentNumber);
        // Without this the test would also pass if the collected thing never appeared.
        game.Driver.RunUntil(() => !shown.Equals(collects.Shown(game.Engine)), atMost: 20);
    }

    private MachineGame Open(Case collects)
    {
        var game = new MachineGame(collects.Tile, folder.Folders);
        ProfileHelper.AddSoftCurrency(1_000_000_000);
        // Prepare needs the open machine and changes the profile directly, so Store has to come
        // after it.
        collects.Prepare(game);
        PlayerProfile.Store();
        return game;
    }

    /// <summary>
    /// Counts as a win for the engine, but its multiplier names a feature and its symbols come from
    /// a losing outcome, so that the reels themselves show no win.
    /// </summary>
    private static void PlanLoser(MachineGame game, float kind) =>
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, BetWinMultiplier = kind, SymbolTypes = game.Engine.SlotData.LosePrototypes[0].SymbolTypes };

    /// <param name="Wins">In bets, with what it completes.</param>
    /// <param name="Collected">What the player's record tells.</param>
    /// <param name="Whole">The same after the spin, by its bet.</param>
    /// <param name="Shown">What the player sees of it.</param>
    private sealed record Case(
        string Tile, int Wins, Action<MachineGame> Prepare, Func<object> Collected, Func<long, object> Whole, Func<MasterEngine, object> Shown);
}
