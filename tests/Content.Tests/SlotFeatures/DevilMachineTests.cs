/*
 * Plays the duel feature of one slot machine through its windows and checks the coins, the record
 * of the duel and the way back to play. Open starts the feature and waits for the Play button,
 * Fight goes on until the Ok button of the result, and each test then closes the window or leaves
 * it. The duel's state lives in the player's record, so a second game on the same folder can take
 * up a duel that the first one left. AssertFree closes each test's show by checking that no input
 * lock stays behind.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotFeatures;

/// <summary>Duels from the lobby: won, lost, left, and the one for the jackpot.</summary>
public sealed class DevilMachineTests : IDisposable
{
    private const string Tile = "SlotDefDevilNew";

    private readonly TestFolder folder = new();

    private static DevilFeatureGameVo Record => PlayerProfile.Current.DevilFeatureGames.Find(record => record.SlotId == Tile)!;

    public void Dispose() => folder.Dispose();

    [Fact]
    public void The_last_duel_brings_the_jackpot_and_the_lobby()
    {
        // With one point of health left, a won duel is the last one. Afterwards the health is back
        // at 9.
        using var game = OpenMachine();
        (Record.HPCurrent, Record.Jackpot) = (1, 7_000_000);
        // Open starts a feature spin that costs its bet, so the bet is taken off beforehand.
        var coins = MachineGame.Coins - game.Engine.Bet;
        Fight(game);
        // The result is on screen, but the jackpot is paid only with the tap on Ok.
        Assert.Equal(coins, MachineGame.Coins);
        // Exactly enough experience for the next level, given just before Ok, so that a level
        // window competes with the jackpot show.
        ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(ProfileHelper.GetPlayerLevel()), Tile);
        game.Driver.Tap("DevilDuel/Ok").Run();
        // One frame after the tap the coins and the record are settled, long before the show has
        // ended.
        Assert.Equal((coins + 7_000_000, 9, false), (MachineGame.Coins, Record.HPCurrent, Record.BankrotMiniGame));
        game.Driver.RunSeconds(3);
        Assert.Empty(ScreenHolder.Instance.openedPopups); // the new level's window doesn't hide the show
        game.Driver.RunUntil(() => ScreenHolder.Instance.currentScreenItem!.IsScreen<MainMenuScreenView>(), atMost: 40);
        AssertFree();
        Assert.Equal(coins + 7_000_000, MachineGame.Coins);
    }

    [Fact]
    public void A_lost_duel_takes_coins_and_the_machine_plays_on()
    {
        using var game = OpenMachine();
        (Record.PlayerTotalWins, Record.TotalBetCoins) = (2, 0);
        // The lost duel takes a further bet later: with 50,000 coins and a bet of 1,000, this is
        // 49,000 and the end is 48,000.
        var coins = MachineGame.Coins - game.Engine.Bet;
        Open(game);
        game.Driver.Tap("DevilDuel/Play").RunSeconds(1);
        ScreenHolder.Instance.NavigationBackClicked(); // the back key doesn't end what nobody has seen
        Assert.Equal(coins, MachineGame.Coins);
        game.Driver.RunUntil(() => game.Driver.Find("DevilDuel/Ok") is not null, atMost: 40).RunSeconds(1);
        Assert.Contains("HE TAKES " + StringHelper.FormatCurrency(game.Engine.Bet, prefix: true), game.Driver.Texts());
        // With the result told, the same key that did nothing before now works like Ok.
        ScreenHolder.Instance.NavigationBackClicked();
        game.Driver.Run();
        Assert.Equal((coins - game.Engine.Bet, false), (MachineGame.Coins, Record.BankrotMiniGame)); // nothing was bet yet: one bet
        // The mouse stays locked while the loss is shown, so the locks can be checked only after
        // that.
        game.Driver.RunUntil(() => !CanvasScalerCustom.Instance!.IsDisableMouseEvents, atMost: 20);
        AssertFree();
        game.RunTo(SpinState.Start);
    }

    /// <summary>A level throw can't be closed, a decided one needs no patience.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_duel_that_was_left_goes_on_with_its_throw(bool isKilled)
    {
        // Kept outside both games, to compare the throw before the end with the one after it.
        int player, devil;
        using (var game = OpenMachine())
        {
            Open(game);
            game.Driver.Tap("DevilDuel/Play").RunSeconds(1);
            (player, devil) = (Record.MiniGamePlayerNumber, Record.MiniGameDevilNumber);
            // A killed game gets no chance to close anything. The other way leaves through the
            // lobby, which has to remove the window as well.
            if (!isKilled)
            {
                ScreenHolder.Instance.CloseAllPopups();
                ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
                game.Driver.RunSeconds(2);
                Assert.Null(game.Driver.Find("DevilDuel"));
            }
        }

        using (var game = new MachineGame(Tile, folder.Folders))
        {
            // The duel comes up by itself after the opening, and Play must repeat the stored
            // numbers instead of throwing again.
            game.Driver.RunUntil(() => game.Driver.Find("DevilDuel/Play") is not null).RunSeconds(1).Tap("DevilDuel/Play").RunSeconds(0.5);
            Assert.Equal((player, devil), (Record.MiniGamePlayerNumber, Record.MiniGameDevilNumber));
            game.Driver.Tap("DevilDuel/Close").RunSeconds(0.5);
            // Closing settles the duel as won: one point of health is gone and no duel is pending.
            Assert.Equal((8, false), (Record.HPCurrent, Record.BankrotMiniGame));
            game.Driver.RunSeconds(5);
            AssertFree();
        }
    }

    /// <summary>
    /// The shared folder lets a second game in the same test find what this one stored.
    /// </summary>
    private MachineGame OpenMachine()
    {
        var game = new MachineGame(Tile, folder.Folders);
        ProfileHelper.AddSoftCurrency(50_000_000);
        return game;
    }

    /// <summary>
    /// The extra second lets the window settle, since finding the button doesn't yet mean that it
    /// takes a tap.
    /// </summary>
    private static void Open(MachineGame game)
    {
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        game.Driver.RunUntil(() => game.Driver.Find("DevilDuel/Play") is not null, atMost: 20).RunSeconds(1);
    }

    /// <summary>
    /// Stops before Ok is tapped, so that a caller can check the coins before the payment.
    /// </summary>
    private static void Fight(MachineGame game)
    {
        Open(game);
        game.Driver.Tap("DevilDuel/Play").RunUntil(() => game.Driver.Find("DevilDuel/Ok") is not null, atMost: 40).RunSeconds(1);
    }

    /// <summary>
    /// A lock left on by a show would leave the player with a machine or lobby that doesn't answer.
    /// </summary>
    private static void AssertFree() =>
        Assert.Equal((false, false), (CanvasScalerCustom.Instance!.IsDisableMouseEvents, ScreenHolder.Instance.m_DisableBackButton));
}
