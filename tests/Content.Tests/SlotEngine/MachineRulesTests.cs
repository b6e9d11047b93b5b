/*
 * Drives a real machine through taps, direct engine calls and simulated time, and checks the rules
 * for bets, the spin button, auto-spin, free spins and payouts. Each test opens its own
 * MachineGame and mostly plans a fixed grid, so that the win is known beforehand. From there a
 * spin runs through Collecting, WinProcessing and Claim back to Start, and the tests stop it at
 * these states to look at the balance and the buttons. Finish returns as soon as the state is
 * Start, so a test first waits for a later state of the new spin.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotEngine;

public sealed class MachineRulesTests
{
    /// <summary>
    /// Listed reel by reel, three symbols each: the first symbols of the five reels read 1, 1, 1,
    /// 2, 5.
    /// </summary>
    private static readonly List<int> Cherries = [1, 3, 2, 1, 4, 3, 1, 5, 2, 2, 3, 4, 5, 2, 3];

    [Fact]
    public void The_first_spins_of_a_device_win_and_leave_the_stored_outcomes_alone()
    {
        using var game = new MachineGame("sizzling", newDevice: true);
        var stored = game.Engine.SlotData.LosePrototypes[0];
        // A copy, so that a change made inside the stored list itself would show at the end.
        var before = stored.SymbolTypes.ToList();
        LevelEngineBoss.Instance!.WinPrototype = stored;
        // The expected middle row of each spin, index 1 of every three. Null means that the
        // planned stored outcome shows unchanged, so only spins 1, 3 and 5 are replaced.
        int[]?[] rows = [[1, 1, 1, 1, 1], null, [7, 7, 7, 7, 5], null, [2, 2, 2, 2, 2], null, null, null];
        for (var spin = 0; spin < rows.Length; spin++)
        {
            game.Engine.SpinButtonClick();
            game.RunTo(SpinState.Collecting);
            Assert.Equal(rows[spin] ?? before.Where((_, index) => index % 3 == 1), game.Engine.LastPrototype.SymbolTypes.Where((_, index) => index % 3 == 1));
            // The running count stops at 7 and the one in the settings at 6: after the eighth spin
            // they are 7 and 6.
            Assert.Equal(Math.Min(spin + 1, 7), SpinningState.tutorialCount);
            game.Finish();
            Assert.Equal(Math.Min(spin + 1, 6), game.Driver.World.Storage.Settings.Int(FirstSpins.Key));
        }

        Assert.Equal(before, stored.SymbolTypes);
    }

    [Fact]
    public void Bets_step_and_wrap()
    {
        using var game = new MachineGame("sizzling");
        var info = ProfileHelper.BetInfo;
        game.Engine.SelectBet(info.MinBet);
        game.Engine.SetInteractableAllButtonsExceptSpin(true);
        game.Engine.ListaBot.BetMinusButton.Click();
        Assert.Equal(info.MaxSuperBet, game.Engine.Bet);
        // At the highest bet the plus button is not interactable, as the end of this test shows,
        // so its signal is sent directly to reach the wrap.
        game.Engine.ListaBot.BetPlusButton.SIGNAL_CLICK.Dispatch();
        Assert.Equal(info.MinBet, game.Engine.Bet);
        // One tap must lead to exactly the next listed bet, in the engine and in the remembered
        // choice alike.
        foreach (var bet in info.BetListAll.Where(bet => bet > info.MinBet && bet <= info.MaxSuperBet))
        {
            game.Driver.Tap("BetPlus");
            Assert.Equal((bet, bet), (game.Engine.Bet, GameModel.Instance._GameState.CurrentSelectedBet));
        }

        Assert.False(game.Engine.ListaBot.BetPlusButton.IsInteractable);
    }

    [Fact]
    public void Presses_hurry_the_reels_and_cut_the_win_short()
    {
        using var game = new MachineGame("sizzling");
        game.Plan(Cherries);
        game.Driver.Tap("Spin").RunSeconds(0.4).Tap("Spin").RunSeconds(1);
        Assert.Equal(SpinState.WinProcessing, game.Engine.State); // by themselves the last reels run for 2 s

        // While the win is shown, the first press runs the clock five times as fast; the second
        // ends the show and must bring the clock back to 1.
        game.Driver.RunSeconds(0.1).Tap("Spin");
        Assert.Equal(5, World.Current.Clock.Scale);
        game.Driver.Tap("Spin").RunSeconds(0.15);
        Assert.Equal((SpinState.Claim, 1), (game.Engine.State, World.Current.Clock.Scale));
        Assert.Equal(SpinButtonScript.States.Collect, game.Engine.ListaBot.SpinButtonScript.State);
    }

    [Fact]
    public void Holding_starts_auto_spin_only_while_the_machine_waits()
    {
        using var game = new MachineGame("sizzling");
        game.Plan(Cherries);
        game.Driver.Tap("Spin");
        game.RunTo(SpinState.Claim);
        var coins = MachineGame.Coins;
        // Holding in Claim must neither start auto-spin nor collect: state and balance stay as
        // they were.
        Hold();
        Assert.Equal((false, SpinState.Claim, coins), (game.Engine.IsAutoSpin, game.Engine.State, MachineGame.Coins));
        game.Finish();
        Hold();
        Assert.True(game.Engine.IsAutoSpin);
        game.Driver.RunSeconds(12).Tap("Spin");
        Assert.False(game.Engine.IsAutoSpin);

        void Hold()
        {
            var spin = game.Driver.Object("Spin").Position;
            game.Driver.Press(new(spin.X, spin.Y)).RunSeconds(1.4).Release(new(spin.X, spin.Y)).Run();
        }
    }

    [Fact]
    public void Stopped_auto_spin_offers_to_collect_only_once_that_is_possible()
    {
        using var game = new MachineGame("sizzling");
        game.Plan(Cherries);
        game.Engine.StartAutoSpin();
        game.RunTo(SpinState.WinProcessing);
        // This tap ends auto-spin while the win is still being shown, so the button must read Spin
        // until Claim is reached.
        game.Driver.RunSeconds(0.1).Tap("Spin");
        Assert.Equal((true, false, SpinButtonScript.States.Spin), (game.Engine.IsWin, game.Engine.IsAutoSpin, game.Engine.ListaBot.SpinButtonScript.State));
        game.RunTo(SpinState.Claim);
        Assert.Equal(SpinButtonScript.States.Collect, game.Engine.ListaBot.SpinButtonScript.State);
    }

    [Fact]
    public void An_empty_purse_ends_auto_spin_and_costs_nothing()
    {
        using var game = new MachineGame("sizzling");
        game.Plan(1, 2, 3, 4, 5, 6, 7, 1, 2, 3, 4, 5, 6, 1, 2);
        // Sets the balance to exactly two bets. The grid wins nothing, so two spins use it up and
        // a third must not begin.
        ProfileHelper.AddSoftCurrency(game.Engine.Bet * 2 - MachineGame.Coins);
        game.Engine.StartAutoSpin();
        game.Driver.RunSeconds(15);
        Assert.Equal((false, SpinState.Start, 0), (game.Engine.IsAutoSpin, game.Engine.State, MachineGame.Coins));

        // The balance of 0 must not spoil the stored profile.
        Assert.True(double.IsFinite(SavedJson.Read<UserProfileVo>(SavedJson.Write(PlayerProfile.Current))!.PlayerRideVO.BetRelative));
    }

    [Fact]
    public void Owed_free_spins_are_played_at_their_own_bet_and_end_with_their_sum()
    {
        using var game = new MachineGame("sizzling");
        game.Plan(Cherries); // 4 bets
        var own = ProfileHelper.BetInfo.MaxBet;
        // The machine stands at the lowest bet, so the 5,000 in the bet field can only come from
        // the free spins.
        game.Engine.SelectBet(ProfileHelper.BetInfo.MinBet);
        ProfileHelper.FreeSpinsSet("SlotDefSizzling", spinsToSet: 2, bet: 5_000, totalWin: 0);
        game.Engine.SetInteractableAllButtonsExceptSpin(true);
        Assert.Equal("5,000", game.Driver.Text("BetField"));
        Assert.False(game.Engine.ListaBot.BetMinusButton.Interactable);
        // Starting a spin takes one from the count, 2 to 1 to 0, and leaves the balance alone.
        for (var left = 1; left >= 0; left--)
        {
            var coins = MachineGame.Coins;
            game.Driver.Tap("Spin");
            Assert.Equal((coins, left), (MachineGame.Coins, game.Engine.SlotStatsInfo.FreeSpinsData.Count));
            game.RunTo(SpinState.Claim);
            // The change comes before the win is collected, which must still be paid at the free
            // spins' bet: 4 times 5,000 is 20,000.
            game.Engine.SelectBet(own); // as a new level does
            game.Finish();
            Assert.Equal(coins + 20_000, MachineGame.Coins);
        }

        // The bet selected during the free spins takes effect once they are over; their sum is 2
        // times 20,000.
        Assert.Equal((own, 40_000), (game.Engine.Bet, ProfileHelper.FreeSpinsGetTotalWin("SlotDefSizzling")));
        Assert.True(game.Engine.ListaBot.BetMinusButton.Interactable);

        game.Driver.RunSeconds(3);
        Assert.Contains("$40,000", game.Driver.Texts());
        game.Driver.Tap("FreeSpinsReward/Panel/Collect").RunSeconds(1);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
        Assert.Equal((0, SpinState.Start), (ProfileHelper.FreeSpinsGetTotalWin("SlotDefSizzling"), game.Engine.State));
    }

    [Fact]
    public void An_open_reward_layer_shows_its_pictures_and_holds_great_wins_down()
    {
        using var game = new MachineGame("sizzling");
        game.Driver.World.Outside.StandIns!.RewardCash.IsAllowed = true;
        game.Driver.World.Outside.RewardCash.Open(new("", "", null), () => { }, _ => { });
        game.Driver.Run(2);
        game.Driver.World.Outside.StandIns!.RewardCash.Mood = Mood.Refuse; // no popups
        // Goes through the lobby so that the machine is opened anew with the reward layer already
        // open.
        game.Driver.Tap("Back").RunSeconds(2);
        game.Open("sizzling");
        game.Plan(1, 4, 7, 6, 7, 2, 7, 5, 3, 3, 7, 1, 8, 6, 2); // 200 bets
        var cell = game.Engine.Cylinders[0]._valecItems[1];
        var shown = Enumerable.Range(0, 2000).Select(_ =>
        {
            cell.SetType(5);
            return cell.Type;
        }).ToList();
        // Asked for symbol 5 each time, the cell shows 1 in about 600 of 2,000 cases (30 %) and 2
        // in about 420 (21 %); both ranges allow 60 either way.
        Assert.InRange(shown.Count(type => type == 1), 540, 660);
        Assert.InRange(shown.Count(type => type == 2), 360, 480);
        cell.SetType(5, ModuleType.FeatureGame);
        Assert.Equal(5, cell.Type); // what a plug-in sets stays

        var (coins, bet) = (MachineGame.Coins, game.Engine.Bet);
        game.Engine.SpinButtonClick();
        game.RunTo(SpinState.WinProcessing);
        game.Finish();
        // Without the layer the grid would bring 200 bets; here the win must lie between 50,000
        // and 70,000, after the bet is taken off.
        Assert.InRange(MachineGame.Coins, coins - bet + 50_001, coins - bet + 69_999);
    }
}
