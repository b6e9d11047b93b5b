/*
 * Plays one planned spin, reports a store purchase a given number of seconds after the tap,
 * collects the purchase reward and then the win, and compares the balance before it starts a
 * second spin.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotEngine;

/// <summary>The store tells of a payment while the reels turn, or while a win is shown.</summary>
public sealed class LatePurchaseTests
{
    [Theory]
    [InlineData(0.05)]
    [InlineData(0.6)]
    [InlineData(1.6)]
    [InlineData(3)]
    public void The_spin_goes_on_and_both_are_paid(double after)
    {
        using var game = new MachineGame("sizzling");
        // The grid is worth 8 bets, so the balance must end 7 bets plus the pack above its start.
        game.Plan(2, 3, 4, 2, 3, 5, 2, 3, 6, 5, 6, 7, 6, 7, 1);
        var (coins, bet) = (MachineGame.Coins, game.Engine.Bet);
        var pack = PurchaseHelper.GetCreditsValueByGameProductId(GameProductIds.SHOP_ITEM_1);
        game.Driver.Tap("Spin").RunSeconds(after);
        game.Driver.World.Outside.Store.Completed!(new(GameProductIds.SHOP_ITEM_1, GameProductIds.SHOP_ITEM_1, "T1", ""));
        game.Driver.WaitFor("PurchaseReward");
        game.Driver.RunSeconds(5).Tap("PurchaseReward/Panel/Collect");
        // The machine may already be back at Start by now; only in Claim does it still need a
        // press.
        game.Driver.RunUntil(() => game.Engine.State is SpinState.Claim or SpinState.Start);
        if (game.Engine.State == SpinState.Claim)
            game.Driver.RunSeconds(1).Tap("Spin");
        game.RunTo(SpinState.Start);
        Assert.Equal(coins - bet + 8 * bet + pack, MachineGame.Coins);

        game.Driver.RunSeconds(1).Tap("Spin"); // nothing is locked
        game.RunTo(SpinState.Collecting);
    }
}
