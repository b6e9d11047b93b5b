/*
 * Tests the angel machine with a planned line of symbol 3 in the middle row, which wins 3 bets.
 * One test ends the game during the spin and opens it again on the same folder to see that the win
 * was kept. The other prepares the record so that this line completes the last symbol, then
 * follows the jackpot and the line win, which are paid at different moments.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotFeatures;

/// <summary>The last line of the last symbol, from the lobby to the opened box.</summary>
public sealed class AngelMachineTests
{
    private const string Tile = "SlotDefAngelNew";

    /// <summary>
    /// Looked up at each use, so it reads the profile that is current then. It needs an opened
    /// machine that has its record.
    /// </summary>
    private static AngelCollectingVo Record => PlayerProfile.Current.AngelCollectings.Find(record => record.SlotId == Tile)!;

    // The reels run, the light flies, the win waits.
    [Theory]
    [InlineData(0.5)]
    [InlineData(4)]
    [InlineData(9)]
    public void A_kill_costs_nothing(double seconds)
    {
        using var folder = new TestFolder();
        long before, bet;
        using (var game = new MachineGame(Tile, folder.Folders))
        {
            ProfileHelper.AddSoftCurrency(500_000_000);
            // Stores the added coins before the spin, so that the second game starts from the
            // balance remembered here.
            PlayerProfile.Store();
            (before, bet) = (MachineGame.Coins, game.Engine.Bet);
            game.Plan(1, 3, 2, 4, 3, 5, 6, 3, 7); // doves in the middle row
            game.Driver.Tap("Spin").RunSeconds(seconds);
        }

        // The line wins 3 bets and the stake was 1, so the reopened game must hold 2 bets more
        // than before.
        using (new MachineGame(Tile, folder.Folders))
            Assert.Equal(before + bet * 2, MachineGame.Coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_last_line_pays_its_symbol_and_opens_the_box(bool isLeft)
    {
        using var game = new MachineGame(Tile);
        ProfileHelper.AddSoftCurrency(500_000_000);
        var bet = game.Engine.Bet;
        (Record.AngelJackpot, Record.AngelJackpotCollectedSymbols) = (bet * 100, [1, 2, 4, 5, 6, 7, 8]);
        // Symbol 3 lacks just one line and is the one number from 1 to 8 missing above, so the
        // planned line completes both.
        Record.AngelCollectedLines = [new(3, [1, 2, 3, 4])];
        game.Plan(1, 3, 2, 4, 3, 5, 6, 3, 7); // doves in the middle row
        var coins = MachineGame.Coins - bet;
        game.Driver.Run().Tap("Spin");
        game.RunTo(SpinState.FeatureGame);
        game.Driver.Run();
        var paid = MachineGame.Coins - coins;
        // 15 bets and the jackpot of 100 make 115, with one bet of tolerance to either side.
        Assert.InRange(paid, bet * (15 + 99), bet * (15 + 101));
        Assert.Empty(Record.AngelJackpotCollectedSymbols);
        // Leaving for the lobby with the box unopened must still bring the 3 bets of the line.
        if (isLeft)
        {
            game.Driver.RunSeconds(5);
            ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
            game.Driver.RunSeconds(3);
            Assert.Equal(coins + paid + bet * 3, MachineGame.Coins);
            return;
        }

        // Back is pressed while the box waits and must not close it, or the tap on Open would find
        // nothing.
        game.Driver.RunUntil(() => game.Driver.Find("AngelBox/Panel/Open") is not null, atMost: 60).RunSeconds(1).Back().Tap("AngelBox/Panel/Open")
            .RunUntil(() => game.Driver.Find("AngelBox/Panel/Collect") is not null).RunSeconds(1).Tap("AngelBox/Panel/Collect");
        game.RunTo(SpinState.Claim);
        Assert.Equal((coins + paid, bet * 3), (MachineGame.Coins, game.Engine.CurrentWin));
        game.Driver.RunSeconds(1).Tap("Spin");
        game.RunTo(SpinState.Start);
        Assert.Equal(coins + paid + bet * 3, MachineGame.Coins);
    }
}
