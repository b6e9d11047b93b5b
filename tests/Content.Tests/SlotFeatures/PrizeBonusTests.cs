/*
 * Plays the two bonuses and checks that the prize drawn at the start is the one paid, whether the
 * game ends midway or runs on to the claim. PlayUntil is the shared way through a bonus: it
 * presses the button of the open feature window frame by frame until the stage a test wants is
 * there. The folder carries a game over its end, and the test runner makes a new instance, and so
 * a new folder, for each case.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content.Tests.SlotFeatures;

/// <summary>The fruit bonus and the bonus wheel: one prize within the spin that starts them.</summary>
public sealed class PrizeBonusTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>What is there when the game ends.</summary>
    [Theory]
    [InlineData("SlotDefMegaJokerNew", "Reels", true)]
    [InlineData("SlotDefMegaJokerNew", "FruitBonusStart", true)]
    [InlineData("SlotDefMegaJokerNew", "PickBasket", true)]
    [InlineData("SlotDefMegaJokerNew", "PickBasket", false)]
    [InlineData("SlotDefMegaJokerNew", "FruitsWin", true)]
    [InlineData("SlotDefChipRunnerNew", "Reels", true)]
    [InlineData("SlotDefChipRunnerNew", "Banner", true)]
    [InlineData("SlotDefChipRunnerNew", "BonusWheel", false)]
    [InlineData("SlotDefChipRunnerNew", "Prize", true)]
    public void Ending_in_the_middle_pays_the_prize(string tile, string stage, bool isKilled)
    {
        var bets = MachineGame.EndInFeature(tile, folder, isKilled, game =>
        {
            var drawn = game.Engine.Book.Unpaid;
            // Stages are names of objects to wait for, except "Reels", where nothing is pressed
            // and the game ends during the spin.
            if (stage != "Reels")
                PlayUntil(game, () => game.Driver.Find(stage) is not null);
            if (stage == "PickBasket")
                game.Driver.RunSeconds(0.6).Tap("Basket7").RunSeconds(1).Tap("Basket19").RunSeconds(0.3);
            // The prize is settled before the bonus shows, so neither the stages nor the player's
            // picks may change it.
            Assert.Equal(drawn, game.Engine.Book.Unpaid);
        });
        // One range holds for all stages and for both ways of ending.
        Assert.InRange(bets, 5, 50);
    }

    [Theory]
    [InlineData("SlotDefMegaJokerNew")]
    [InlineData("SlotDefChipRunnerNew")]
    public void The_shown_prize_is_paid_once_and_a_second_bonus_begins_anew(string tile)
    {
        using var game = new MachineGame(tile);
        var engine = game.Engine;
        // The second round runs in the same game, so anything left over from the first would show.
        for (var i = 0; i < 2; i++)
        {
            // The bonus spin costs a bet, and its prize reaches the balance only after the claim.
            // With 1000 coins, a bet of 10 and a prize of 200, the balance is 990 at Claim and
            // 1190 at the next Start.
            var coins = MachineGame.Coins - engine.Bet;
            LevelEngineBoss.Instance!.ZadelFeatureHru();
            var won = engine.Book.Unpaid;
            PlayUntil(game, () => engine.State == SpinState.Claim);
            Assert.Equal((won, coins), (engine.CurrentWin, MachineGame.Coins));
            game.Driver.RunSeconds(1).Tap("Spin");
            game.RunTo(SpinState.Start);
            Assert.Equal(coins + won, MachineGame.Coins);
        }
    }

    [Fact]
    public void A_tap_hurries_the_board_after_the_last_pick_only()
    {
        using var game = new MachineGame("SlotDefMegaJokerNew");
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        var popup = game.Engine.Object.GetInChildren<MegaJokerPickBucketPopup>(inactiveToo: true)!;
        PlayUntil(game, () => game.Driver.Find("PickBasket") is not null);
        game.Driver.RunSeconds(0.6).Tap("Basket1");
        // Going back while picks are left must not speed up the clock.
        ScreenHolder.Instance.NavigationBackClicked();
        Assert.Equal(1, game.Driver.World.Clock.Scale);
        // Once no basket can be pressed the last pick is made, and a tap may hurry the rest. The
        // scale has to be 1 again when the end panel shows, or play after it would run too fast.
        PlayUntil(game, () => !popup.BasketList.Exists(basket => basket.Button.Interactable));
        game.Driver.Run().Tap("Basket13");
        Assert.True(game.Driver.World.Clock.Scale > 1);
        PlayUntil(game, () => popup.PanelEnd.Active);
        Assert.Equal(1, game.Driver.World.Clock.Scale);
    }

    /// <summary>Presses whatever the bonus offers.</summary>
    private static void PlayUntil(MachineGame game, Func<bool> isThere) => game.Driver.RunUntil(
        () =>
        {
            // Asked before pressing, so that the stage a test waits for is not pressed away.
            if (isThere())
                return true;
            // With no window open or no button to press, this frame just passes.
            FeatureWindows.FindOpen(game.Engine)?.PickButton()?.Click();
            return false;
        },
        atMost: 60);
}
