/*
 * Measures the memory that a machine takes up during frames in which it should need none. Each
 * test brings a game to a certain moment, with running reels, a shown win or a counting jackpot,
 * and then has Allocations count over some frames. The moment matters: starting or ending a spin
 * may allocate, and those frames are kept out of the count.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;

namespace Velmarin.Content.Tests.SlotEngine;

public sealed class FrameMemoryTests
{
    [Fact]
    public void Running_reels_and_a_shown_win_need_no_memory()
    {
        using var game = new MachineGame("sizzling");
        game.Plan(1, 3, 2, 1, 4, 3, 1, 5, 2, 2, 3, 4, 5, 2, 3);
        var (reels, win) = (long.MaxValue, long.MaxValue);
        // The least of up to ten spins counts, and the loop ends once both values have been zero.
        // They needn't be zero in the same spin. A steady need shows in all of them, while filling
        // a pool passes.
        for (var spin = 0; spin < 10 && (reels, win) != (0, 0); spin++) // the first ones fill pools
        {
            game.Engine.SpinButtonClick();
            game.Driver.RunSeconds(0.2);
            reels = Math.Min(reels, Allocations.InFrames(game.Driver.World, 20, runs: 1));
            // The search for the line and the 40 frames after it lie outside the count, so the win
            // is measured once its display has settled.
            game.Driver.RunUntil(() => game.Driver.Find("Line") is not null).Run(40);
            win = Math.Min(win, Allocations.InFrames(game.Driver.World, 10, runs: 1));
            game.RunTo(SpinState.Claim);
            game.Engine.SpinButtonClick();
            game.RunTo(SpinState.Start);
            // Coins still in flight would otherwise be counted with the reels of the next spin.
            game.Driver.RunSeconds(3); // coins fly for a while
        }

        Assert.Equal((0, 0), (reels, win));
    }

    [Fact]
    public void Growing_jackpots_need_no_memory()
    {
        using var game = new MachineGame(SlotsFactory.SlotDefSizzlingJackpotSmallNew);
        game.Driver.RunSeconds(5);
        Assert.Equal(0, Allocations.InFrames(game.Driver.World, 20)); // between two steps of their growth
    }

    /// <summary>It counts up after each spin, for longer than the next one takes.</summary>
    [Fact]
    public void A_counting_jackpot_needs_no_memory()
    {
        using var game = new MachineGame("running-tiger");
        game.Plan(1, 2, 3, 4, 5, 6, 7, 1, 2, 3, 4, 5, 6, 7, 1, 2, 3, 4, 5, 6);
        game.Engine.SpinButtonClick();
        game.RunTo(SpinState.Collecting);
        // Waiting for Collecting first makes sure that this Start is the one after the win, when
        // the jackpot is still counting.
        game.RunTo(SpinState.Start);
        Assert.Equal(0, Allocations.InFrames(game.Driver.World, 20));
    }
}
