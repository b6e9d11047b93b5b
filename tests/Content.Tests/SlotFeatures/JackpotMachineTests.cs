/*
 * Checks the jackpots of one slot machine: how they fill, the wheel that a full one opens, the
 * free spins or coins it gives, and what survives when the game ends in between. Most tests open
 * the machine several times on one folder, where each using block is one run of the game and its
 * end is the break. The record tells what is still owed: a filled jackpot, then a wheel, then a
 * number of free spins. OpenWheel, TurnWheel and Play carry the game from one of these stages to
 * the next. The other tests compare the displayed amounts and simulate the return.
 */
using System.Globalization;
using System.Numerics;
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

public sealed class JackpotMachineTests : IDisposable
{
    private const string Sizzling = SlotsFactory.SlotDefSizzlingJackpotSmallNew;

    private readonly TestFolder folder = new();

    /// <summary>
    /// Looked up on each read, because a new game on the same folder loads its own profile.
    /// </summary>
    private static SizzlingJackpotCollectingVo Record => JackpotWheelPrizes.Find(Sizzling);

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_full_jackpot_opens_its_wheel_whose_free_spins_outlive_a_restart()
    {
        // Carried from one game to the next: what the first ones settle, the later ones must still
        // honour.
        long bet;
        int won, field;
        using (var game = OpenWheel())
        {
            bet = game.Engine.Bet;
            // The window is open, the counter is empty again and the wheel is owed, so a restart
            // can't lose it or fill it twice.
            Assert.Equal((JackpotManazer.JACKPOT_MINOR, 0), (Record.OwedWheel, Record.Jackpots[0].Counter));
        }

        // Ended before the wheel was turned.
        using (var game = new MachineGame(Sizzling, folder.Folders, seed: 2))
        {
            // Each of these games has another seed, so an equal field can only come from the
            // record and not from equal chance.
            StartWheel(game);
            // The field is settled when the wheel starts, long before it stops.
            field = Record.OwedWheelField;
            game.Driver.RunSeconds(3);
        }

        // Ended while it turned: it stops where it would have stopped.
        using (var game = new MachineGame(Sizzling, folder.Folders, seed: 3))
        {
            won = TurnWheel(game);
            Assert.Equal(field, ((AJackpotPopUpView)ScreenHolder.Instance.openedPopups[0].Screen!)._WheelEngine.SelectedId);
            // Once the win is shown, the debt has changed from a wheel into free spins.
            Assert.Equal((null, won), (Record.OwedWheel, Record.FreeSpins));
            Assert.Contains(won, new[] { 35, 45 }); // the first one is settled
        }

        // Ended before the window of the win was closed.
        long coins, partly;
        using (var game = new MachineGame(Sizzling, folder.Folders))
        {
            var engine = game.Engine;
            // The free spins begin on opening, at the bet of the spin that filled the jackpot.
            Assert.Equal((true, bet, won), (engine.IsFeatureSpin, engine.Bet, Record.FreeSpins));
            Assert.NotNull(game.Driver.Find("SpinsBehind")); // their own light
            coins = MachineGame.Coins;
            // The planned draw wins, so there is surely something to pay after the next break.
            game.Plan(1, 4, 7, 6, 7, 2, 7, 5, 3, 3, 7, 1, 8, 6, 2);
            Play(game, () => Record.FreeSpins == won - 3 && engine.State == SpinState.Start);
            // Wins of free spins gather in the engine's current win and leave the coins alone
            // until the end.
            Assert.Equal(coins, MachineGame.Coins);
            partly = engine.CurrentWin;
            Assert.True(partly > 0);
        }

        // Ended between two free spins: what they have won is paid, the others go on.
        using (var game = new MachineGame(Sizzling, folder.Folders))
        {
            var engine = game.Engine;
            // The wins of the three spins played were paid on opening, so the new sum starts
            // without them.
            coins += partly;
            Assert.Equal((true, coins, won - 3), (engine.IsFeatureSpin, MachineGame.Coins, Record.FreeSpins));
            Play(game, () => game.Driver.Find("JackpotSpinsWin/Claim")?.Get<Button>() is { Interactable: true });
            var win = engine.CurrentWin;
            Assert.True(win > 0);
            // The last spin is over, but its win still waits for the claim below and the tap on
            // Spin.
            Assert.Equal((0, coins), (Record.FreeSpins, MachineGame.Coins));
            game.Driver.RunSeconds(0.5).Tap("JackpotSpinsWin/Claim");
            game.RunTo(SpinState.Claim);
            game.Driver.Tap("Spin");
            game.RunTo(SpinState.Start);
            Assert.Equal((coins + win, false), (MachineGame.Coins, engine.IsFeatureSpin));
            Assert.Null(game.Driver.Find("SpinsBehind"));
        }
    }

    [Fact]
    public void A_kill_before_a_full_jackpot_breaks_leaves_it_to_the_next_opening()
    {
        long bet;
        using (var game = new MachineGame(Sizzling, folder.Folders))
        {
            // Not the lowest bet, so the test shows that the wheel comes back at the bet that
            // filled the jackpot.
            bet = ProfileHelper.BetInfo.BetListAll[1];
            ProfileHelper.AddSoftCurrency(1_000_000_000);
            game.Engine.SelectBet(bet);
            (Record.Jackpots[1].Counter, Record.Jackpots[1].SpinIndexSiceLastJackpot) = (99, 10_000); // the next symbol fills it
            game.Engine.StartAutoSpin();
            // FilledAt holds the bet at which the jackpot filled, and zero while it isn't full.
            game.Driver.RunUntil(() => Record.Jackpots[1].FilledAt > 0, atMost: 1_000);
            game.RunTo(SpinState.Collecting);
            game.Driver.RunSeconds(0.5);
            // The break falls between filling and breaking: the jackpot is full, but no wheel is
            // owed yet.
            Assert.Equal((null, bet), (Record.OwedWheel, Record.Jackpots[1].FilledAt));
        }

        using (var game = new MachineGame(Sizzling, folder.Folders))
        {
            game.Driver.WaitFor("JackpotWheel/Panel/Spin");
            // The opening itself turns the full jackpot into an owed wheel and selects its bet,
            // without a further spin.
            Assert.Equal((JackpotManazer.JACKPOT_MAJOR, bet, bet), (Record.OwedWheel, Record.OwedWheelBet, game.Engine.Bet));
            Assert.Equal((0, 0), (Record.Jackpots[1].Counter, Record.Jackpots[1].FilledAt));
            TurnWheel(game);
        }

        // A third opening, to see that the turned wheel isn't given again.
        using (new MachineGame(Sizzling, folder.Folders))
            Assert.Null(Record.OwedWheel);
    }

    [Fact]
    public void Symbols_of_a_spin_that_wins_nothing_survive_a_kill_while_the_reels_run()
    {
        (long, float, int) whole;
        using (var game = new MachineGame(Sizzling, folder.Folders))
        {
            var engine = game.Engine;
            ProfileHelper.AddSoftCurrency(1_000_000_000);
            engine.StartAutoSpin();
            // Waits for a spin whose reels run, that wins nothing and whose draw holds the symbol
            // 9. Without a win, only the record can show that the spin was stored.
            game.Driver.RunUntil(() => engine is { State: SpinState.Spinning, Book.Unpaid: 0 } && engine.LastPrototype.SymbolTypes.Contains(9), atMost: 1_000);
            // Taken while the reels still run, so the symbols must already be counted here.
            whole = Whole();
        }

        using (new MachineGame(Sizzling, folder.Folders))
            Assert.Equal(whole, Whole());

        static (long, float, int) Whole() => (MachineGame.Coins, Record.Jackpots[0].Counter, Record.Jackpots[0].SpinIndexSiceLastJackpot);
    }

    /// <summary>The back key collects too, and nothing else closes the windows.</summary>
    [Fact]
    public void A_wheel_pays_the_field_under_its_pointer_once()
    {
        using var game = OpenWheel();
        var driver = game.Driver;
        Record.Jackpots[0].TotalCollectedCount = 2;
        var wheel = (AJackpotPopUpView)ScreenHolder.Instance.openedPopups[^1].Screen!;
        // The window was filled before the record changed, so it is given the record again.
        wheel.SetParams(Record);
        // Fields without a jackpot can't be hit now, which leaves the jackpot as the only possible
        // win.
        foreach (var field in wheel._WheelEngine._DefitionList)
            field._Probability = field._JackpotId is null ? 0 : 0.5f;
        // Must be read before the wheel turns, since the jackpot starts again from a low amount
        // once it is paid.
        var worth = (long)JackpotManazer.Instance.GetJackpot(JackpotManazer.JACKPOT_MINOR, Sizzling, game.Engine.Bet);
        var coins = MachineGame.Coins;
        // The back key must not close a wheel that hasn't been turned.
        driver.Back().RunSeconds(1);
        TurnWheel(game);
        Assert.Equal(coins + worth, MachineGame.Coins);
        Assert.InRange(JackpotManazer.GetJackpotVO(JackpotManazer.JACKPOT_MINOR, Sizzling)!.CurrentJackpot, 72, 84);
        // The second press finds the windows closed or closing and must not pay again.
        driver.Back().Back().RunSeconds(1);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
        Assert.Equal(worth, ((NotificationVo.JackpotNotificationVo)Assert.Single(NotificationManager.Instance!.NotificationList)).WinBase);
        game.RunTo(SpinState.Start);
        Assert.Equal(coins + worth, MachineGame.Coins);
    }

    [Fact]
    public void The_first_look_leaves_the_jackpots_their_head_start()
    {
        // Opened without the shared folder, as no second game follows.
        using var game = new MachineGame(Sizzling);
        var start = AllDefinitions.JackpotSlot;
        Assert.Equal(
            [start.SIZZLING_JACKPOT_SMALL_MINOR_SPIN_INDEX_START_VALUE, start.SIZZLING_JACKPOT_SMALL_MAJOR_SPIN_INDEX_START_VALUE],
            Record.Jackpots[..2].Select(jackpot => jackpot.SpinIndexSiceLastJackpot));
    }

    [Fact]
    public void Tile_window_and_machine_show_the_same_jackpot()
    {
        using var game = new MachineGame(Sizzling);
        var driver = game.Driver;
        // The amount would otherwise grow between the three readings and they couldn't be equal.
        JackpotManazer.Instance.Pause();
        var highest = ProfileHelper.BetInfo.BetListAll[^1];
        game.Engine.SelectBet(highest);
        // Gives the counter time to reach the amount of the new bet.
        driver.RunSeconds(4);
        var expected = "$" + ((long)JackpotManazer.Instance.GetJackpot(JackpotManazer.JACKPOT_GRAND, Sizzling, highest)).ToString("#,##0", CultureInfo.CurrentCulture);
        Assert.Equal(expected, Text("Jackpot-grand"));

        driver.Tap("Back").RunSeconds(1);
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(Sizzling);
        driver.RunSeconds(3);
        Assert.Equal(expected, Text(Sizzling));
        driver.Tap(Sizzling).RunSeconds(3);
        Assert.Equal(expected, Text("Classic"));
        // Opening the window from the tile keeps the bet chosen on the machine, which is why the
        // amounts agree.
        Assert.Equal(highest, GameModel.Instance._GameState.CurrentSelectedBet);

        // The player's level is too low for the big one.
        Assert.Null(driver.Find("High roller/Play"));
        Assert.Contains("LEVEL 60", driver.Texts());

        // With this flag on, the machine chooses a bet by itself at the start, here the lowest one
        // instead of the highest.
        GameModel.Instance._GameState.CanAutoSetbetOnStart = true;
        driver.Tap("Classic/Play").RunUntil(() => MasterEngine.Instance is { State: SpinState.Start });
        Assert.Equal(ProfileHelper.BetInfo.MinBet, game.Engine.Bet);

        // Reads the jackpot counter that lies under the named object, so one helper serves the
        // machine, the tile and the window.
        string Text(string under) => driver.Object(under).GetInChildren<JackpotCounterComponent>()!._JackPotText.Text!.Text;
    }

    /// <summary>By the three bets. What the tables give the highest one is more than its spins cost.</summary>
    [Theory]
    [InlineData(WinExpectationVo.WIN_EXPECTATION_BRAIN_JACKPOT_MINOR, 0.94, 0.99)]
    [InlineData(WinExpectationVo.WIN_EXPECTATION_BRAIN_JACKPOT_MAJOR, 0.94, 0.99)]
    [InlineData(WinExpectationVo.WIN_EXPECTATION_BRAIN_JACKPOT_GRAND, 1.02, 1.08)]
    public void Jackpots_belong_to_the_return(int brain, double least, double most)
    {
        var machine = Content.Machines.Find("SizzlingJackpotNew")!;
        var data = Content.Machines.Open(machine);
        // The seed is fixed, so a run gives the same return each time. A return of 1 means that
        // the spins pay back what they cost.
        Assert.InRange(machine.CreateSimulator(data, brain).Run(3_000_000, seed: 1).TotalReturn, least, most);
    }

    /// <summary>A spin whose symbol finds the minor jackpot full.</summary>
    private MachineGame OpenWheel()
    {
        var game = new MachineGame(Sizzling, folder.Folders);
        ProfileHelper.AddSoftCurrency(1_000_000_000);
        // Set so high that the planned symbol finds the jackpot full, without playing up to it.
        Record.Jackpots[0].Counter = 25;
        game.Plan(6, 4, 1, 2, 7, 9, 7, 1, 3, 5, 2, 7, 1, 8, 5);
        game.Driver.Tap("Spin");
        // The plan would hold for later spins too, so it is cleared as soon as this spin has been
        // drawn.
        LevelEngineBoss.Instance!.WinPrototype = null;
        game.Driver.WaitFor("JackpotWheel/Panel/Spin");
        return game;
    }

    /// <summary>Answers the number on the field at which it stops.</summary>
    private static int TurnWheel(MachineGame game)
    {
        StartWheel(game);
        var wheel = (AJackpotPopUpView)ScreenHolder.Instance.openedPopups[^1].Screen!;
        var angle = 0f;
        // The angle is kept at the moment the wheel reports its stop, before the window of the win
        // comes up.
        wheel._WheelEngine._SIGNAL_COMPLETED.Add(_ => angle = wheel._WheelEngine.BodyWheel.LocalAngle);
        game.Driver.WaitFor("JackpotWin");
        // Twenty-four fields of 15 degrees: an angle of -90 becomes 90 and field 6. The remainder
        // brings a rounded 24 back to 0.
        var field = (int)MathF.Round(Angles.To360(-angle) / 15) % 24;
        // The items lie one place behind the fields: field 6 has item 5, and field 0 has item 23.
        var text = wheel._JackpotItemOnWheel[(field + 23) % 24].Text;
        // A field whose text is no number, such as a jackpot, gives 0.
        return int.TryParse(text, NumberStyles.AllowThousands, CultureInfo.CurrentCulture, out var number) ? number : 0;
    }

    private static void StartWheel(MachineGame game)
    {
        // The button exists before it can be pressed, so the wait is for Interactable and then a
        // little longer.
        game.Driver.RunUntil(() => game.Driver.Find("JackpotWheel/Panel/Spin")?.Get<Button>() is { Interactable: true }).RunSeconds(0.6);
        game.Driver.Tap("JackpotWheel/Panel/Spin").Tap(new Vector2(0, -338)); // the second tap finds nothing
    }

    /// <summary>
    /// Starts a spin whenever the machine is ready, until the condition holds. The limit on frames
    /// turns a stuck game into a failure that prints the object tree, instead of a test that never
    /// ends.
    /// </summary>
    private static void Play(MachineGame game, Func<bool> until)
    {
        for (var frames = 0; !until(); frames++)
        {
            Assert.True(frames < 50_000, game.Driver.Tree());
            if (game.Engine.State == SpinState.Start)
                game.Engine.SpinButtonClick();
            game.Driver.Run(1, 0.1);
        }
    }
}
