/*
 * Plays BasketBoard with 200 seeds for each noted prize. The prize fixes the winning fruit
 * beforehand; the seed may only change the order in which fruits turn up.
 */
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.Tests.SlotFeatures;

public sealed class BasketBoardTests
{
    /// <summary>The prize noted on the outcome, in bets, and the fruit that wins it.</summary>
    [Theory]
    [InlineData(10f, 1)]
    [InlineData(20f, 2)]
    [InlineData(40.7f, 4)]
    [InlineData(50f, 5)]
    [InlineData(60f, 1)]
    [InlineData(25f, 1)]
    [InlineData(null, 1)]
    public void The_noted_prize_is_won_with_the_last_pick_and_no_other_before(float? noted, int winner)
    {
        var start = new WinPrototypeVo();
        if (noted is { } prize)
            start.SetParameter(PrototypeConsts.FeatureMultiplier, prize);
        // Fruit n stands for 10n bets. Decimals are dropped, so 40.7 counts as 40; 60, 25 and a
        // missing note match no fruit and fall back to the first.
        Assert.Equal(winner * 10, BasketBoard.Prize(start));

        var lengths = new HashSet<int>();
        for (var seed = 1ul; seed <= 200; seed++)
        {
            var board = new BasketBoard(start, new RandomSource(seed));
            // Fruits are numbered from 1, so entry 0 stays empty.
            var found = new int[BasketBoard.Kinds + 1];
            while (!board.IsWon)
            {
                Assert.All(found, count => Assert.True(count < 3));
                found[board.Pick()]++;
            }

            Assert.Equal((winner, 3), (Array.FindIndex(found, count => count == 3), found[winner]));
            lengths.Add(board.TryCountCurrent);
            // Revealing the rest must complete the fixed stock of 7, 6, 5, 4 and 3, however the
            // picks went.
            for (var i = board.TryCountCurrent; i < BasketBoard.Fruits; i++)
                found[board.Reveal()]++;
            Assert.Equal([0, 7, 6, 5, 4, 3], found);
        }

        // From 3 to 11 picks: at most two of each of the four other fruits come before the third
        // winning one.
        Assert.Equal(Enumerable.Range(3, 9), lengths.Order());
    }
}
