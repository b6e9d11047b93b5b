/*
 * Plays the tigers machine with chosen outcomes and checks its free spins and the jackpot that its
 * eyes fill, to the coin where the outcome is known. An outcome is put into
 * LevelEngineBoss.WinPrototype before the spin begins; the test then follows the engine from one
 * SpinState to the next. The jackpot and its counter live in the player's profile, so they are
 * compared across a restart on the same folder as well as within one game.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Content.Tests.SlotFeatures;

public sealed class TigersFeatureTests : IDisposable
{
    private const string Tile = "running-tiger";

    private readonly TestFolder folder = new();

    /// <summary>
    /// Looked up anew at each use, so after a restart it is the record of the profile that the new
    /// game has loaded.
    /// </summary>
    private static TigersCollectingVo Eyes => PlayerProfile.Current.TigersCollectings[0];

    public void Dispose() => folder.Dispose();

    /// <summary>Free spins played; -1: the player has not picked a tiger yet, and gets what the least of them is worth; -2: the reels still run.</summary>
    [Theory]
    [InlineData(-2, true)]
    [InlineData(-1, true)]
    [InlineData(0, true)]
    [InlineData(3, true)]
    [InlineData(5, true)]
    [InlineData(-1, false)]
    [InlineData(3, false)]
    public void Ending_in_the_middle_pays_the_whole_bonus(int spins, bool isKilled)
    {
        var bets = MachineGame.EndInFeature(Tile, folder, isKilled, game =>
        {
            if (spins >= -1)
                game.Driver.WaitFor("Card-black");
            if (spins >= 0)
                game.Driver.RunSeconds(0.5).Tap("Card-black");
            for (var i = 0; i < spins; i++)
            {
                // Each round waits for Start first, so after the last one the spin is still in
                // FeatureGame when the game ends.
                game.RunTo(SpinState.Start);
                game.Driver.Tap("Spin").RunUntil(() => game.Engine.State == SpinState.FeatureGame).RunSeconds(0.5);
            }
        });
        // The same range holds wherever the bonus was cut off, even before a tiger was picked.
        Assert.InRange(bets, 15, 60);
    }

    [Fact]
    public void The_last_window_collects_by_itself_in_auto_spin_which_goes_on()
    {
        using var game = new MachineGame(Tile);
        var engine = game.Engine;
        LevelEngineBoss.Instance!.WinPrototype = engine.SlotData.FindOutcomes(WinMultiplier.FeatureStart)[0];
        engine.SpinButtonClick();
        // Cleared right after the click, so the outcome is set for the starting spin and not for
        // the free spins.
        LevelEngineBoss.Instance.WinPrototype = null;
        game.Driver.WaitFor("Card-black");
        // Read once the starting spin has taken its bet, so the win alone is added later.
        var coins = MachineGame.Coins;
        game.Driver.RunSeconds(0.5).Tap("Card-black");
        game.RunTo(SpinState.Start);
        engine.StartAutoSpin();
        game.Driver.RunUntil(() => game.Driver.Find("TigersWin") is not null, atMost: 200);
        var win = engine.CurrentWin;
        // Nothing is tapped here: the window has to collect by itself.
        game.Driver.RunUntil(() => engine.State == SpinState.End);
        Assert.Equal(coins + win, MachineGame.Coins);
        // The next spin is an ordinary one, with its bet already taken.
        game.RunTo(SpinState.Spinning);
        Assert.Equal((true, false, coins + win - engine.Bet), (engine.IsAutoSpin, engine.IsFeatureSpin, MachineGame.Coins));
    }

    [Fact]
    public void A_spin_that_outlives_a_kill_has_filled_the_jackpot()
    {
        using var folder = new TestFolder();
        long before, coins, bet;
        using (var game = new MachineGame(Tile, folder.Folders))
        {
            (before, bet) = (Eyes.Jackpot, game.Engine.Bet);
            LevelEngineBoss.Instance!.WinPrototype = game.Engine.SlotData.WinPrototypes.First(outcome => outcome.BetWinMultiplier > 1);
            coins = MachineGame.Coins;
            game.Driver.Tap("Spin");
            game.RunTo(SpinState.Spinning);
            // What the balance must be after the restart: the bet is gone, and the win still
            // unpaid at the end of this game is added.
            coins += game.Engine.Book.Unpaid - bet;
        }

        // A tenth of the bet goes to the jackpot, in whole coins: a bet of 1000 adds 100.
        using (new MachineGame(Tile, folder.Folders))
            Assert.Equal((before + bet / 10, coins), (Eyes.Jackpot, MachineGame.Coins));
    }

    [Fact]
    public void The_twentieth_eye_holds_the_machine_until_its_jackpot_is_collected()
    {
        using var game = new MachineGame(Tile);
        var engine = game.Engine;
        (Eyes.Jackpot, Eyes.JackpotCounter) = (7_000_000, 19);
        // The counter stands at 19, so this one eye makes it full.
        LevelEngineBoss.Instance!.WinPrototype = engine.SlotData.FindOutcomes(WinMultiplier.TigerEye)[0];
        var coins = MachineGame.Coins;
        engine.StartAutoSpin();
        game.Driver.WaitFor("TigersJackpot/Claim");
        // Even in auto spin this window waits for a tap, unlike the last window of the free spins.
        game.Driver.RunSeconds(10);
        Assert.Equal((SpinState.Collecting, 20, coins - engine.Bet), (engine.State, Eyes.JackpotCounter, MachineGame.Coins));

        game.Driver.Tap("TigersJackpot/Claim");
        Assert.Equal((0, 0), (Eyes.Jackpot, Eyes.JackpotCounter));
        // The spin that brings the last eye still adds its tenth of the bet before the jackpot is
        // paid.
        Assert.Equal(coins - engine.Bet + 7_000_000 + engine.Bet / 10, MachineGame.Coins);
        game.RunTo(SpinState.Spinning);
    }
}
