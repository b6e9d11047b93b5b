/*
 * Ends a game at chosen moments of a spin and starts another on the same folder, to see which
 * balance comes back. Disposing a MachineGame without quitting plays the kill; World.Quit followed
 * by a frame is the orderly way. The tests plan the symbols, note the coins and the bet before the
 * spin, and compare them with what the next game loads. A win must be paid once whenever the end
 * comes, and other coins must neither be lost nor paid twice. The tests share no data, since xUnit
 * creates the class, and with it the folder, anew for each case.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotEngine;

/// <summary>The game ends in the middle of a spin, and starts again.</summary>
public sealed class KilledSpinTests : IDisposable
{
    private static readonly List<int> Cherries = [1, 3, 2, 1, 4, 3, 1, 5, 2, 2, 3, 4, 5, 2, 3]; // 4 bets on the lowest row

    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    // Seconds after the tap: charged, reels run, win is shown, waits to be collected, is collected, is over.
    [Theory]
    [InlineData(0.02)]
    [InlineData(0.5)]
    [InlineData(2.4)]
    [InlineData(2.9)]
    [InlineData(8)]
    [InlineData(10.05)]
    [InlineData(10.2)]
    [InlineData(14)]
    public void A_kill_costs_nothing(double seconds)
    {
        long before, bet;
        (double, long, long) gained;
        using (var game = new MachineGame("sizzling", folder.Folders))
        {
            ProfileHelper.AddSoftCurrency(3_000_000);
            // The added coins are stored before the spin, so that a difference after the restart
            // can come from the spin alone.
            PlayerProfile.Store();
            game.Plan(Cherries);
            (before, bet) = (MachineGame.Coins, game.Engine.Bet);
            // The win waits until it is tapped. Times beyond 10 are therefore split: 10.2 means 10
            // seconds, the tap that collects, and 0.2 seconds more.
            game.Driver.Tap("Spin").RunSeconds(Math.Min(seconds, 10));
            if (seconds > 10)
                game.Driver.Tap("Spin").RunSeconds(seconds - 10);
            // Read before the kill, as the next game has to load the same gems, experience and
            // piggy bank, even 0.02 seconds after the tap.
            gained = Gained(); // with what the bet has brought
        }

        using (new MachineGame("sizzling", folder.Folders))
            Assert.Equal((before + 3 * bet, gained), (MachineGame.Coins, Gained()));

        static (double Gems, long Experience, long Piggy) Gained()
        {
            var profile = PlayerProfile.Current;
            return (profile.ExtraCurrency1, profile.ExpTotal, profile.CreditsInPiggyBank);
        }
    }

    [Theory]
    [InlineData(0.5, true)]
    [InlineData(6, false)]
    public void A_loser_is_given_back_or_over(double seconds, bool isGivenBack)
    {
        long before, bet;
        using (var game = new MachineGame("sizzling", folder.Folders))
        {
            PlayerProfile.Store();
            game.Plan(1, 2, 3, 4, 5, 6, 7, 1, 2, 3, 4, 5, 6, 1, 2);
            (before, bet) = (MachineGame.Coins, game.Engine.Bet);
            // After half a second the result isn't settled and the bet comes back; after six the
            // spin is over and the bet stays spent.
            game.Driver.Tap("Spin").RunSeconds(seconds);
        }

        using (new MachineGame("sizzling", folder.Folders))
            Assert.Equal(isGivenBack ? before : before - bet, MachineGame.Coins);
    }

    [Fact]
    public void A_first_spin_that_wins_for_sure_is_paid_once()
    {
        long before;
        using (var game = new MachineGame("sizzling", folder.Folders, newDevice: true))
        {
            PlayerProfile.Store();
            before = MachineGame.Coins;
            game.Driver.Tap("Spin").RunSeconds(0.5);
        }

        using (var game = new MachineGame("sizzling", folder.Folders, level: null))
        {
            Assert.True(MachineGame.Coins > before);
            game.Driver.Tap("Spin").RunSeconds(0.5);
            // The count includes the spin that was killed; starting again at one would give the
            // player a second sure win.
            Assert.Equal(2, SpinningState.tutorialCount); // the second one has no sure win
        }
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Coins_that_come_between_spins_are_stored(bool afterSpin, bool left)
    {
        long coins;
        using (var game = new MachineGame("sizzling", folder.Folders))
        {
            if (afterSpin)
            {
                game.Plan(1, 2, 3, 4, 5, 6, 7, 1, 2, 3, 4, 5, 6, 1, 2);
                // The second lets the spin begin, so that RunTo finds the Start after it and not
                // the one before.
                game.Driver.Tap("Spin").RunSeconds(1);
                game.RunTo(SpinState.Start);
            }

            if (left)
                game.Driver.Tap("Back").RunUntil(() => MasterEngine.Instance is null);
            ProfileHelper.AddSoftCurrency(1_000);
            coins = MachineGame.Coins;
            // Nothing stores the coins here on purpose: the game itself has to do so within 1.1
            // seconds, in the machine as well as after leaving it.
            game.Driver.RunSeconds(1.1);
        }

        using (new MachineGame("sizzling", folder.Folders))
            Assert.Equal(coins, MachineGame.Coins);
    }

    [Fact]
    public void Quitting_while_reels_run_keeps_the_win()
    {
        long before, bet;
        using (var game = new MachineGame("sizzling", folder.Folders))
        {
            game.Plan(Cherries);
            (before, bet) = (MachineGame.Coins, game.Engine.Bet);
            game.Driver.Tap("Spin").RunSeconds(0.5);
            game.Driver.World.Quit();
            // Quitting takes effect in the next frame, and the win is kept although the reels
            // haven't stopped.
            game.Driver.Run();
        }

        using (new MachineGame("sizzling", folder.Folders))
            Assert.Equal(before + 3 * bet, MachineGame.Coins);
    }

    [Fact]
    public void Coins_that_come_while_a_win_waits_survive_quitting()
    {
        long before, bet;
        using (var game = new MachineGame("sizzling", folder.Folders))
        {
            game.Plan(Cherries);
            (before, bet) = (MachineGame.Coins, game.Engine.Bet);
            // After nine seconds the win is shown but not collected. The coins that come now must
            // be added to it: neither may replace the other in what is stored.
            game.Driver.Tap("Spin").RunSeconds(9);
            ProfileHelper.AddSoftCurrency(1_000);
            game.Driver.World.Quit();
            game.Driver.Run();
        }

        using (new MachineGame("sizzling", folder.Folders))
            Assert.Equal(before + 3 * bet + 1_000, MachineGame.Coins);
    }

    [Fact]
    public void A_level_up_that_is_paid_during_the_next_spin_is_paid_once()
    {
        long before, bet;
        using (var game = new MachineGame("sizzling", folder.Folders))
        {
            ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(44), "Sizzling");
            PlayerProfile.Store(); // as at the end of its spin
            // The reward is known but not yet in the balance, so it is added here by hand.
            before = MachineGame.Coins + ProfileHelper.LastLevelUpInfo.LevelUpReward;
            game.Plan(Cherries);
            ListaTopScript.Instace!.AnimateLevelUpReward();
            game.Driver.Tap("Spin").RunSeconds(1);
            bet = game.Engine.Bet;
            // One second into the spin the reward has been paid and the bet taken. What the
            // restart restores must hold that reward once, next to the win of the spin.
            Assert.Equal(before - bet, MachineGame.Coins);
        }

        using (new MachineGame("sizzling", folder.Folders))
            Assert.Equal(before + 3 * bet, MachineGame.Coins);
    }
}
