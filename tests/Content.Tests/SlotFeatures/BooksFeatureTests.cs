/*
 * Tests the feature of the books machine from three sides: what it credits, which bet it uses and
 * what happens when the game ends inside it. The first two let BooksPlay play whole features,
 * whose own checks compare window and balance. The last uses EndInFeature, with a callback that
 * brings the game to the point where it is ended.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotFeatures;

public sealed class BooksFeatureTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Features_credit_what_their_last_window_shows()
    {
        using var play = new BooksPlay(seed: 1);
        // The checks are inside PlayFeature. One game plays all 30, so something left over from
        // one feature would show in the next.
        for (var i = 0; i < 30; i++)
            play.PlayFeature();
    }

    [Fact]
    public void A_feature_that_the_last_owed_spin_starts_is_played_at_its_bet()
    {
        using var play = new BooksPlay(seed: 1);
        var (machine, own) = (play.Engine.SlotsDefinition._SlotId, play.Engine.Bet);
        ProfileHelper.FreeSpinsSet(machine, spinsToSet: 1, bet: 100, totalWin: 0);
        play.Engine.ListaBot.FreeSpinsRefresh(enableIfPossible: true); // as when the machine opens
        // A set keeps each bet once. Exactly [100] at the end means that no spin ran at the
        // player's own bet.
        var bets = new HashSet<long>();
        play.Engine.OnSpinStart.Add(_ => bets.Add(play.Engine.Bet));
        var before = MachineGame.Coins;
        play.PlayFeature();

        Assert.Equal([100], bets);
        Assert.Equal(own, play.Engine.Bet);
        // The owed spin costs nothing, so the whole growth of the balance must be counted as its
        // win.
        Assert.Equal(MachineGame.Coins - before, ProfileHelper.FreeSpinsGetTotalWin(machine));
        Assert.IsType<FreeSpinsRewardPopupView>(Assert.Single(ScreenHolder.Instance.openedPopups).Screen);
    }

    [Theory]
    [InlineData(-1, true)] // the reels still run
    [InlineData(-1, false)]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(5, true)]
    [InlineData(9, true)]
    [InlineData(5, false)]
    public void Ending_in_the_middle_pays_the_whole_feature(int spins, bool isKilled)
    {
        // With spins at -1 the callback does nothing and the game ends at once. With 0 it ends
        // after the book is claimed, otherwise after that many spins.
        var bets = MachineGame.EndInFeature("mystic-book", folder, isKilled, game =>
        {
            if (spins >= 0)
            {
                game.Driver.WaitFor("Book/Claim", atMost: 60);
                game.Driver.RunSeconds(0.5).Tap("Book/Claim") // it comes up late
                    .RunSeconds(0.3); // SPIN takes no second tap that was meant for it
            }

            for (var i = 0; i < spins; i++)
            {
                // Start alone is not enough: the bar with SPIN must be visible too, or the tap
                // would have no target.
                game.Driver.RunUntil(() => game.Engine.State == SpinState.Start && game.Engine.ListaBot.Object.Active);
                game.Driver.Tap("Spin").RunUntil(() => game.Engine.State == SpinState.FeatureGame);
            }
        });
        Assert.True(bets > 10); // the smallest feature is larger
    }
}
