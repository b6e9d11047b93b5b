using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content.Tests.SlotFeatures;

public sealed class BooksFeatureTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_thousand_features_credit_what_their_last_window_shows()
    {
        const int Players = 4;
        const int Each = 250;
        var wins = new double[Players];
        Parallel.For(0, Players, new ParallelOptions { MaxDegreeOfParallelism = Players }, player =>
        {
            using var play = new BooksPlay((ulong)player + 1);
            for (var i = 0; i < Each; i++)
                wins[player] += play.PlayFeature();
        });

        Assert.InRange(wins.Sum() / (Players * Each), 61, 101); // the tables promise 81 bets
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(5, true)]
    [InlineData(9, true)]
    [InlineData(5, false)]
    public void Ending_in_the_middle_pays_the_whole_feature(int spins, bool isKilled)
    {
        long before, won;
        using (var game = new MachineGame("mystic-book", folder.Folders))
        {
            UserModel.Instance.SaveUserProfile();
            var engine = game.Engine;
            before = MachineGame.Coins - engine.Bet;
            LevelEngineBoss.Instance!.ZadelFeatureHru();
            game.Driver.WaitFor("Book/Claim", atMost: 60);
            game.Driver.RunSeconds(0.5).Tap("Book/Claim"); // it comes up late
            for (var i = 0; i < spins; i++)
            {
                game.RunTo(0);
                game.Driver.RunUntil(() => engine.StateIndex == 0 && engine.ListaBot.Object.Active).Tap("Spin").RunUntil(() => engine.StateIndex == 4);
            }

            won = engine.CurrentWin + engine.PromisedWin;
            Assert.True(won > engine.Bet * 10); // the smallest feature is larger
            if (!isKilled)
            {
                ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
                game.Driver.RunSeconds(2);
                Assert.Equal(before + won, MachineGame.Coins);
            }
        }

        using (new MachineGame("mystic-book", folder.Folders))
            Assert.Equal(before + won, MachineGame.Coins);
    }
}
