/*
 * Tests the gifts, free spins and jackpot of this machine, partly through the played game and
 * partly on its rules alone. Nine gifts are put into the record and OnlyRoses makes the next spin
 * bring the tenth, which completes an item and, if the others are complete, starts the free spins.
 * Games opened one after the other in a test share one folder, so each new one continues from what
 * the last one stored. PlaySpins carries the feature through its windows and leaves it in
 * FeatureGame for the caller to finish.
 */
using System.Globalization;
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotFeatures;

/// <summary>
/// The test framework creates a new instance for each case, so each case starts with a folder of
/// its own.
/// </summary>
public sealed class AphroditeTests : IDisposable
{
    private const string Machine = SlotsFactory.SlotDefAphrodite;

    private static readonly int Rose = AphroditeMachine.Gifts[0].Symbol;

    private readonly TestFolder folder = new();

    /// <summary>
    /// Fetched anew at each use, because a game opened later works on a newly loaded record.
    /// </summary>
    private static AphroditeCollectingVo Record => AphroditeItems.Find(Machine);

    public void Dispose() => folder.Dispose();

    /// <summary>Ended while its gift flies, before its window is closed, and after.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(1, false)]
    [InlineData(5, true)]
    [InlineData(5, false)]
    [InlineData(10, true)]
    public void A_full_item_pays_once(double seconds, bool isKilled)
    {
        long expected;
        using (var game = Open())
        {
            Record.ItemsCollected = [new() { ItemType = Rose, CurrentCount = 9 }];
            OnlyRoses(game.Engine);
            // The outcome that carries a gift wins nothing itself, so the spin costs 1 bet and the
            // full item pays 15.
            expected = MachineGame.Coins - game.Engine.Bet + 15 * game.Engine.Bet;
            game.Driver.Tap("Spin");
            game.RunTo(SpinState.Collecting);
            // For the case of 10 seconds this waits 7, claims the prize, and waits 3 more. The
            // shorter cases never touch the window.
            game.Driver.RunSeconds(Math.Min(seconds, 7));
            if (seconds > 7)
                game.Driver.Tap("AphroditePrize/Claim").RunSeconds(3);
            if (!isKilled)
            {
                ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
                game.Driver.RunSeconds(2);
            }

            // Checked before the game ends, even one second into the flight: the credit does not
            // wait for the window.
            Assert.Equal(expected, MachineGame.Coins);
        }

        // The reopened game must neither pay again nor lose the item: its count is back at 0, it
        // stays completed, and one item alone owes no spins.
        using (Open())
        {
            Assert.Equal(expected, MachineGame.Coins);
            Assert.Equal((0, true, null), (Record.ItemsCollected[0].CurrentCount, Record.ItemsCollected[0].Completed, Record.OwedSpins));
        }
    }

    [Fact]
    public void The_last_item_brings_free_spins_that_outlive_a_restart_and_pay_their_share_once()
    {
        var tiers = AphroditeMachine.Tiers;
        int spins, wilds;
        using (var game = Open())
        {
            // The other items are already complete and the rose lacks one gift, so the next spin
            // completes the set.
            Record.ItemsCollected = [.. AphroditeMachine.Gifts.Select(gift => new AphroditeCollectingVo.Item { ItemType = gift.Symbol, CurrentCount = 9, Completed = gift.Symbol != Rose })];
            OnlyRoses(game.Engine);
            game.Driver.Tap("Spin");
            game.Driver.WaitFor("AphroditePrize/Claim");
            game.Driver.RunSeconds(2).Tap("AphroditePrize/Claim");
            game.Driver.WaitFor("AphroditeStart");
            (spins, wilds) = (Record.OwedSpins!.Spins, Record.OwedSpins.Wilds);
            // The set begins anew as soon as the spins are owed, so it can't be completed a second
            // time by a restart.
            Assert.Equal((false, 0), (Record.ItemsCollected.Exists(item => item.Completed), Record.ItemsCollected[0].CurrentCount));
        }

        using (var game = Open())
        {
            Assert.Equal((spins, wilds), (Record.OwedSpins!.Spins, Record.OwedSpins.Wilds));
            PlaySpins(game, spins, stopAfter: 2); // ended in the middle: they come again
        }

        using (var game = Open())
        {
            // Paused so that the share worked out by the test and the one paid come from the same
            // jackpot.
            JackpotManazer.Instance.Pause();
            PlayAndCheck(game, spins, wilds);

            // A second time in one visit.
            Record.OwedSpins = new() { Spins = 10, Wilds = 8 };
            // The owed spins were written straight into the record, and this spin is the one
            // before them that PlaySpins expects.
            game.Driver.Tap("Spin");
            PlayAndCheck(game, 10, 8);
        }

        // Needs a paused jackpot and a game that is about to show the start window. Afterwards the
        // machine is in Start again, ready for another round.
        void PlayAndCheck(MachineGame game, int spins, int wilds)
        {
            var (driver, engine, window) = (game.Driver, game.Engine, Prize(game));
            PlaySpins(game, spins);
            // Share and balance are both read before the payment, so the difference afterwards is
            // the payment alone.
            var share = AphroditePrizes.GetShare(tiers.Find(tier => tier.RequiredWildCount == wilds)!, Machine);
            var coins = MachineGame.Coins;
            driver.RunUntil(() => window.jackpot > 0);
            Assert.Equal(wilds, Pinned(engine));
            // When the window gets its number, the coins are already credited and the debt is
            // gone, so ending the game from here on can't pay twice.
            Assert.Equal((share, coins + share, null), (window.jackpot, MachineGame.Coins, Record.OwedSpins));
            Assert.InRange(JackpotManazer.GetJackpotVO(JackpotManazer.JackpotAphrodite, Machine)!.CurrentJackpot, 72, 82);
            driver.Tap("Spin").RunUntil(() => window.IsOpen);
            Assert.Equal(1, driver.World.Clock.Scale); // a hurried player sees it at its own pace
            driver.RunUntil(() => window is { IsOpen: true, claimButton.Interactable: true }).RunSeconds(0.5).Tap(window.claimButton.Object);
            driver.RunUntil(() => !engine.IsFeatureSpin);
            // The pinned wilds must be gone and ordinary wins allowed again, or the next paid spin
            // would still play by the rules of the feature.
            Assert.Equal((true, 0), (engine.CanProccessWinState, Pinned(engine)));
            driver.RunUntil(() =>
            {
                if (engine.State == SpinState.Claim)
                    engine.SpinButtonClick(); // what the spin has won that came first
                return engine.State == SpinState.Start;
            });
        }
    }

    [Fact]
    public void All_sizes_open_from_one_window_which_tells_the_machine_s_jackpot()
    {
        using var game = Open();
        var driver = game.Driver;
        // The sign is read twice, in the machine and in the lobby, and the sum must not grow in
        // between.
        JackpotManazer.Instance.Pause();
        driver.RunSeconds(4);
        var jackpot = Sum("JackpotSign");
        // The sign promises the share of the last tier, written with group separators, such as
        // 1,234,567 for 1234567 in an English culture.
        Assert.Equal("$" + AphroditePrizes.GetShare(AphroditeMachine.Tiers[^1], Machine).ToString("#,##0", CultureInfo.CurrentCulture), jackpot);

        driver.Tap("Back").RunSeconds(1);
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(Machine);
        driver.Run().Tap(Machine).RunSeconds(3);
        Assert.Equal(jackpot, Sum("Classic"));
        // The two larger sizes are not open at this level, so they must offer no Play.
        Assert.Equal((true, true), (driver.Find("Mega/Play") is null, driver.Find("Huge/Play") is null));
        Assert.Contains("LEVEL 160", driver.Texts());
        driver.Tap("Mega/Locked").RunSeconds(1);
        Assert.Contains("160", driver.Texts()); // a window tells what is missing

        string Sum(string under) => driver.Object(under).GetInChildren<JackpotCounterComponent>()!._JackPotText.Text!.Text;
    }

    /// <summary>Low bets play for the same jackpot, high ones fill more bars.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Each_bet_returns_about_the_same(int bet)
    {
        var data = Content.Machines.Open(new AphroditeMachine());
        // The lambda builds the gift state for the simulator, with the bet of this case. The seed
        // is fixed, so the result repeats from run to run.
        var simulator = new SpinSimulator(data, WinExpectationVo.WIN_EXPECTATION_BRAIN_NORMAL, () => new AphroditeSimulation(data, bet));
        Assert.InRange(simulator.Run(30_000_000, seed: 1).TotalReturn, 0.92, 0.97);
    }

    /// <summary>At the lowest bet the first reel alone brings gifts; a bet that the level doesn't open brings none.</summary>
    [Fact]
    public void The_bet_opens_reels()
    {
        var data = Content.Machines.Open(new AphroditeMachine());
        var (items, random) = (new AphroditeItems(new(), data), new RandomSource(1));
        // The bet index -1 stands for a bet that the level does not open.
        Assert.DoesNotContain(Enumerable.Range(0, 10_000), _ => items.Drops(-1, random));
        for (var bet = 0; bet < 4; bet++)
        {
            // Draw may bring no gift. OfType drops those results, so the checks below see actual
            // drops.
            var drops = Enumerable.Range(0, 2_000).Select(_ => items.Draw(bet, random)).OfType<(WinPrototypeVo Outcome, DropSymbolInfo Drop)>().ToList();
            // The bet index is also the last reel that can bring a gift: bet 0 reaches reel 0, bet
            // 3 reaches reel 3.
            Assert.Equal(bet, drops.Max(entry => entry.Drop.CylinderIndex));
            Assert.All(data.CountWins([.. drops.Select(entry => entry.Outcome)]), win => Assert.Equal(0, win));
            // The flat index is reel times 3 plus row: a gift on reel 2 in row 1 must be symbol 7
            // of the outcome.
            Assert.All(drops, entry => Assert.Equal(entry.Drop.SymbolType, entry.Outcome.SymbolTypes[entry.Drop.CylinderIndex * 3 + entry.Drop.DesiredIndexInCylinder]));
        }
    }

    private MachineGame Open()
    {
        var game = new MachineGame(Machine, folder.Folders);
        // Fills up only a balance below the limit. A later Open in the same test then leaves the
        // stored balance alone, which the comparisons across a restart rely on.
        if (MachineGame.Coins < 1_000_000_000)
            ProfileHelper.AddSoftCurrency(1_000_000_000);
        return game;
    }

    private static AphroditeJackpotPopup Prize(MachineGame game) =>
        game.Engine.Object.GetInChildren<AphroditeFeatureGame>()!.AphroditeJackpotPopup;

    /// <summary>
    /// Counts the fixed cells that are switched on, over all reels.
    /// </summary>
    private static int Pinned(MasterEngine engine) => engine.Cylinders.Sum(reel => reel._staticItems.Count(cell => cell.Object.Active));

    /// <summary>Each spin brings a gift of the first kind.</summary>
    internal static void OnlyRoses(MasterEngine engine)
    {
        var data = (AphroditeCollectingData)engine.SlotData.CollectingData;
        // Changes the data of this engine, so it must be called before the spin and again for each
        // newly opened game.
        data.ChanceToDropPerCylinder = 1;
        data.SymbolDropChance.ForEach(symbol => symbol.Chance = symbol.SymbolType == Rose ? 1 : 0);
    }

    /// <summary>From the spin before them on; the card that is picked holds the number that was won.</summary>
    private static void PlaySpins(MachineGame game, int spins, int stopAfter = int.MaxValue)
    {
        var (driver, engine) = (game.Driver, game.Engine);
        driver.WaitFor("AphroditeStart/Claim");
        driver.RunSeconds(2).Tap("AphroditeStart/Claim");
        driver.WaitFor("AphroditePick/Cards/Card3");
        driver.RunSeconds(1.5).Tap("AphroditePick/Cards/Card3").RunSeconds(2);
        Assert.Contains($"{spins} FREE SPINS", driver.Texts());
        driver.Tap("AphroditePick/Continue");
        // Without stopAfter the limit is int.MaxValue, so Math.Min gives all the spins.
        for (var played = 0; played < Math.Min(spins, stopAfter); played++)
        {
            game.RunTo(SpinState.Start);
            var coins = MachineGame.Coins;
            driver.Tap("Spin");
            Assert.True(engine.IsFeatureSpin);
            game.RunTo(SpinState.FeatureGame);
            // A free spin takes no stake, and what it wins does not reach the balance while the
            // feature runs.
            Assert.Equal(coins, MachineGame.Coins);
        }
    }
}
