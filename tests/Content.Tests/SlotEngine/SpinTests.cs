/*
 * Plays real spins on an opened machine through the test driver and compares states, balance and
 * shown numbers with what the engine reports. A spin goes from Start over Spinning, Collecting and
 * WinProcessing to Claim when there is a win, and back to Start. The stake leaves the balance with
 * the tap, while a win is added only when it is collected in Claim. Where a test needs a known
 * result, it hands the symbols to Plan before the tap.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotEngine;

/// <summary>Single spins, tapped by hand.</summary>
public sealed class SpinTests
{
    [Theory, MemberData(nameof(MachineGame.Tiles), MemberType = typeof(MachineGame))]
    public void Reels_show_the_outcome_and_its_win_is_paid_once(string tile)
    {
        using var game = new MachineGame(tile);
        var engine = game.Engine;
        // Ten stakes cover the eight spins even if none of them wins.
        ProfileHelper.AddSoftCurrency(engine.Bet * 10);
        for (var spin = 0; spin < 8; spin++)
        {
            var (coins, bet) = (MachineGame.Coins, engine.Bet);
            game.Driver.Tap("Spin");
            // No frame is awaited here: the tap itself must take the stake.
            Assert.Equal(coins - bet, MachineGame.Coins);
            game.RunTo(SpinState.Collecting);
            var rows = engine.SlotData.SlotStettings.Size.y;
            // The outcome is a flat list, reel after reel. With three rows, index 7 is reel 7 / 3
            // = 2 and row 7 % 3 = 1.
            for (var i = 0; i < engine.LastPrototype.SymbolTypes.Count; i++)
                Assert.Equal(engine.LastPrototype.SymbolTypes[i], engine.GetValecItemScript(new(i / rows, i % rows)).Type);

            var wins = new List<WinLineVo>();
            engine.CountWins(wins);
            Assert.All(wins, win => Assert.InRange(engine.GetValecItemScript(win._winningPositions[0]).GetAnimationDuration(win), 0.3f, 3.4f));
            var won = engine.SumWins(wins).Coins;
            // The condition is asked again and again, so it also closes windows that would block
            // the way. It ends in Claim after a win that waits, or in Start.
            game.Driver.RunUntil(() =>
            {
                if (ScreenHolder.Instance.openedPopups.Count > 0)
                    ScreenHolder.Instance.NavigationBackClicked(); // a great win
                return engine.State is SpinState.Claim or SpinState.Start;
            });
            // The win has been shown by now but not yet collected, so just the stake may be
            // missing.
            Assert.Equal(coins - bet, MachineGame.Coins);
            if (won > 0)
                game.Driver.Tap("Spin").Tap("Spin"); // the second tap must not collect again
            game.RunTo(SpinState.Start);
            Assert.Equal(coins - bet + won, MachineGame.Coins);
        }
    }

    /// <summary>Symbols that pass by, fireballs and coins have a generator of their own.</summary>
    [Theory, MemberData(nameof(MachineGame.Tiles), MemberType = typeof(MachineGame))]
    public void What_is_only_seen_changes_no_later_spin(string tile)
    {
        const ulong Seed = 7;
        using var game = new MachineGame(tile);
        var engine = game.Engine;
        ProfileHelper.AddSoftCurrency(engine.Bet * 10);
        // Forces the highest paying outcome among those without parameters, so that the show of a
        // big win runs as well.
        LevelEngineBoss.Instance!.WinPrototype = engine.SlotData.WinPrototypes.Where(outcome => outcome.Parameters is null).MaxBy(outcome => outcome.BetWinMultiplier);
        engine.SpinButtonClick();
        // Reseeded after the click, so that draws made by the click itself don't count. From here
        // to the end of the spin neither generator may be used.
        RandomSource[] deciding = [World.Current.Random, Randomizer.Rand];
        foreach (var random in deciding)
            random.Reseed(Seed);
        game.RunTo(SpinState.Spinning);
        game.Finish();
        // A fresh generator with the same seed gives the number that must come next. A single draw
        // during the show would shift the sequence and fail here.
        Assert.All(deciding, random => Assert.Equal(new RandomSource(Seed).Next(), random.Next()));
    }

    [Fact]
    public void Skipping_a_win_ends_all_of_its_lines()
    {
        using var game = new MachineGame("sizzling");
        // Three symbols for each reel, top to bottom: 2 fills the top row and 3 the middle row of
        // the first three reels. The two lines together pay the 8 bets checked below.
        game.Plan(2, 3, 4, 2, 3, 5, 2, 3, 6, 5, 6, 7, 6, 7, 1); // lemons and oranges
        game.Driver.Tap("Spin");
        game.RunTo(SpinState.WinProcessing);
        game.Driver.RunSeconds(0.3).Tap("Spin").Tap("Spin");
        game.RunTo(SpinState.Claim);
        var (win, shown) = (game.Engine.CurrentWin, game.Engine.ListaBot.WinText);
        Assert.Equal(8 * game.Engine.Bet, win);
        // Checked again after each run, because a line that was not ended would bring back its
        // highlight or change the number later.
        for (var i = 0; i < 180; i++)
        {
            game.Driver.Run();
            Assert.Equal((win, false), (shown._currentNumber, game.Engine.HighlightLine.Object.Children.Length > 0));
        }

        game.Driver.Tap("Spin");
        // Checked before the driver runs, so the moment right after the tap counts too. The mark
        // must be on exactly when the number is 0.
        for (var i = 0; i < 180; i++)
        {
            Assert.Equal(shown._currentNumber == 0, game.Engine.ListaBot._imaBoardWinMark.Enabled); // never behind a number
            game.Driver.Run();
        }

        Assert.Equal(0, shown._currentNumber);
    }

    [Fact]
    public void Space_and_Enter_press_the_spin_button()
    {
        using var game = new MachineGame("sizzling");
        game.Plan(1, 2, 3, 4, 5, 6, 7, 1, 2, 3, 4, 5, 6, 1, 2); // no win
        var (driver, engine, before) = (game.Driver, game.Engine, MachineGame.Coins);
        driver.Tap("Info").RunSeconds(1).Type(Key.Space);
        Assert.Equal(before, MachineGame.Coins); // the window in front has no green button
        driver.Back().RunSeconds(1).Type(Key.Space);
        Assert.Equal(before - engine.Bet, MachineGame.Coins);
        game.RunTo(SpinState.Start);

        // Down and up are fed apart to hold the key for 1.5 seconds, which turns on auto spin
        // instead of a single spin.
        driver.Feed(new(InputKind.KeyDown, Key: Key.Enter)).RunSeconds(1.5).Feed(new(InputKind.KeyUp, Key: Key.Enter)).Run();
        Assert.True(engine.IsAutoSpin);
        driver.Type(Key.Space);
        Assert.False(engine.IsAutoSpin);
    }

    [Fact]
    public void Back_in_the_frame_of_the_tap_does_not_leave_a_paid_spin()
    {
        using var game = new MachineGame("sizzling");
        var (driver, spin) = (game.Driver, game.Driver.Object("Spin").Middle);
        // Nothing runs between the release and the Back key, so both arrive in the same frame.
        driver.Press(spin).Run().Release(spin).Feed(new(InputKind.KeyDown, Key: Key.Back)).Feed(new(InputKind.KeyUp, Key: Key.Back)).RunSeconds(0.5);
        // If Back had left the machine and no engine remained, the left side would be null and the
        // check would fail as well.
        Assert.Equal(SpinState.Spinning, MasterEngine.Instance?.State);
    }

    [Fact]
    public void A_win_is_priced_as_the_pay_table_says()
    {
        using var game = new MachineGame("sizzling");
        game.Engine.SelectBet(100);
        // 0.7f is about 0.69999999, so 100 times it is about 69.999999. Cutting that to a whole
        // number would pay 69 instead of 70.
        Assert.Equal(70, game.Engine.SumWins([new() { _betWinMultiplier = 0.7f }]).Coins); // the float lies below 0.7
    }

    [Fact]
    public void A_failing_listener_does_not_stop_the_machine()
    {
        using var game = new MachineGame("sizzling");
        game.Engine.OnWin.Add(_ => throw new InvalidOperationException("broken listener"));
        game.Driver.Expect("broken listener");
        // Several spins, since the machine must not only survive the first error but also be ready
        // for the next tap.
        for (var spin = 0; spin < 3; spin++)
        {
            game.Driver.Tap("Spin").RunUntil(() => game.Engine.State is SpinState.Claim or SpinState.Start);
            if (game.Engine.CurrentWin > 0)
                game.Driver.Tap("Spin");
            game.RunTo(SpinState.Start);
            Assert.Equal(0, game.Engine.CurrentWin);
        }
    }

    [Fact]
    public void A_failing_listener_of_the_bet_does_not_cost_the_spin()
    {
        using var game = new MachineGame("sizzling");
        // Symbol 1 lies in the top row of the first three reels. The win is 4 bets, which leaves 3
        // after the stake.
        game.Plan(1, 3, 2, 1, 4, 3, 1, 5, 2, 2, 3, 4, 5, 2, 3);
        var (before, bet) = (MachineGame.Coins, game.Engine.Bet);
        // AddOnce makes it fail at the first change of the balance, which is the taking of the
        // stake, and not again at the payment.
        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.AddOnce((_, _, _, _) => throw new InvalidOperationException("broken listener"));
        game.Driver.Expect("broken listener").Tap("Spin");
        game.RunTo(SpinState.Claim);
        game.Driver.Tap("Spin");
        game.RunTo(SpinState.Start);
        Assert.Equal(before + 3 * bet, MachineGame.Coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_failing_listener_of_the_payment_does_not_stop_the_machine(bool isBalanceWatched)
    {
        using var game = new MachineGame("sizzling");
        game.Plan(1, 3, 2, 1, 4, 3, 1, 5, 2, 2, 3, 4, 5, 2, 3);
        var (before, bet) = (MachineGame.Coins, game.Engine.Bet);
        game.Driver.Tap("Spin");
        game.RunTo(SpinState.Claim);
        // The listener is added only once the win waits in Claim, so the stake is already taken
        // and the payment is what meets the error. The flag chooses whether the balance signal or
        // the machine's own OnCollect fails.
        if (isBalanceWatched)
            ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add((_, _, _, _) => throw new InvalidOperationException("broken listener"));
        else
            game.Engine.OnCollect.Add(() => throw new InvalidOperationException("broken listener"));
        game.Driver.Expect("broken listener").Tap("Spin");
        game.RunTo(SpinState.Start);
        Assert.Equal(before + 3 * bet, MachineGame.Coins);
    }
}
