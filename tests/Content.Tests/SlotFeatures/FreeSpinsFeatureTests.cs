/*
 * Starts the free spins of each machine that has them and checks that their whole win is settled
 * at the start and paid once at the end. The book's unpaid sum is read right after the start and
 * serves as the expected win through all later steps. One test breaks off at five points, from the
 * running reels to the second free spin. Another plays to the end, claims the win and returns to
 * normal play, and the last one shows the final window with and without a win.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;

namespace Velmarin.Content.Tests.SlotFeatures;

/// <summary>Free spins that bonus symbols start, on each machine that has them.</summary>
public sealed class FreeSpinsFeatureTests : IDisposable
{
    private readonly TestFolder folder = new();

    /// <summary>
    /// The first tile of each machine stands for it, so further tiles of the same machine aren't
    /// run.
    /// </summary>
    public static TheoryData<string> Tiles =>
        new(Content.Machines.All.OfType<FreeSpinsMachine>().Select(machine => machine.Tiles[0].Name));

    public void Dispose() => folder.Dispose();

    [Theory, MemberData(nameof(Tiles))]
    public void Ending_in_the_middle_pays_all_of_them(string tile)
    {
        // Free spins played; -1: their number is told; -2: the reels still run.
        foreach (var (spins, isKilled) in new[] { (-2, true), (-1, true), (0, true), (2, true), (2, false) })
        {
            MachineGame.EndInFeature(tile, folder, isKilled, game =>
            {
                var drawn = game.Engine.Book.Unpaid;
                // The steps build on each other: -2 skips them all, -1 only waits for the window,
                // 0 also claims it, and 2 then plays two spins.
                if (spins >= -1)
                    game.Driver.WaitFor("FreeSpinsWon/Claim");
                if (spins >= 0)
                    game.Driver.RunSeconds(0.5).Tap("FreeSpinsWon/Claim");
                for (var i = 0; i < spins; i++)
                {
                    game.RunTo(SpinState.Start);
                    // Stops shortly after the reels have landed, while the win of this free spin
                    // is being shown.
                    game.Driver.Tap("Spin").RunUntil(() => game.Engine.State == SpinState.FeatureGame).RunSeconds(0.3);
                }

                // Playing free spins must not change the unpaid sum, which holds all of them from
                // the start.
                Assert.Equal(drawn, game.Engine.Book.Unpaid);
            });
        }
    }

    [Theory, MemberData(nameof(Tiles))]
    public void They_bring_what_was_drawn_and_end_in_one_payment(string tile)
    {
        using var game = new MachineGame(tile);
        var (engine, coins) = (game.Engine, MachineGame.Coins - game.Engine.Bet);
        var feature = engine.Object.GetInChildren<FreeSpinsFeature>()!;
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        // Has to be read before the first free spin, while SpinsLeft is still the full number.
        var (drawn, spins, played) = (engine.Book.Unpaid, feature.SpinsLeft, 0);
        // Counts the spins that really start, to compare with the number promised.
        engine.OnSpinStart.Add(type => played += type == MasterEngine.SpinType.FeaturedSpin ? 1 : 0);
        game.Driver.WaitFor("FreeSpinsWon/Claim");
        game.Driver.RunSeconds(0.5).Tap("FreeSpinsWon/Claim");
        while (!feature.FeaturePopup.IsOpen)
        {
            game.Driver.Run(1, 0.1);
            // Asked again because the frame just run may have opened the final window, and a click
            // would then no longer belong to the spins.
            if (engine.State is SpinState.Start or SpinState.FeatureGame && !feature.FeaturePopup.IsOpen)
                engine.SpinButtonClick(); // the next one, or on with it
        }

        var name = engine.Object.Find("name")!; // gives way to another title
        Assert.Equal((drawn, spins, false), (engine.CurrentWin, played, name.Active));
        game.Driver.WaitFor("FreeSpinsWin/Claim");
        // The window tells the win, but the coins come only after it has been claimed and taken.
        Assert.Equal(coins, MachineGame.Coins);
        // The celebration starts at ten bets: at a bet of 1,000, a win of 9,999 has none and
        // 10,000 has one.
        Assert.Equal(drawn >= 10 * engine.Bet, IsCelebrated());
        game.Driver.RunSeconds(0.5).Tap("FreeSpinsWin/Claim");
        game.RunTo(SpinState.Claim);
        Assert.False(IsCelebrated());
        Assert.All(engine.Cylinders, reel => Assert.DoesNotContain(reel._staticItems, cell => cell.Object.Active));
        // In the Claim state the spin button takes the win instead of starting a spin.
        game.Driver.Tap("Spin");
        game.RunTo(SpinState.Start);
        Assert.Equal((coins + drawn, false, true, true), (MachineGame.Coins, engine.IsFeatureSpin, engine.CanProccessWinState, name.Active));
    }

    [Fact]
    public void Without_a_win_no_coins_rain()
    {
        using var game = new MachineGame(Content.Machines.All.OfType<FreeSpinsMachine>().First().Tiles[0].Name);
        foreach (var win in new[] { 0L, 500 })
        {
            // The window is still inactive, so the search must include inactive objects. No spin
            // is needed, as the win is handed in.
            game.Engine.Object.GetInChildren<FreeSpinsPopup>(inactiveToo: true)!.ShowFinal(win);
            game.Driver.WaitFor("FreeSpinsWin/Claim");
            var text = game.Driver.Object("FreeSpinsWin/Claim").Get<Button>()!.Text().Text;
            Assert.Equal((win > 0, win > 0 ? "COLLECT" : "CONTINUE"), (game.Driver.Find("FreeSpinsWin/Coins") is not null, text));
            game.Driver.RunSeconds(0.5).Tap("FreeSpinsWin/Claim");
        }
    }

    private static bool IsCelebrated() => SoundModelNew.Instance!.MusicAskedFor!.Id == RewardSounds.Celebration;
}
