/*
 * Tests how a bonus round of the Books machine is planned backwards from the sum it must pay.
 * GetBestSymbol picks a growing symbol that suits the total, and ComputeWinPrototypes then lays
 * out the spins that use the total up with that symbol. Both draw from a seeded random source, so
 * a failure can be repeated.
 */
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content.Tests.Machines;

public sealed class BooksFeatureSequenceTests
{
    private readonly WinPrototypes.SlotData data = Content.Machines.Open(Content.Machines.Find("Books")!);

    [Theory]
    [InlineData(12, new[] { 1, 2, 3, 4, 5, 6, 7, 9 })] // less than any large win: one of those that pay least
    [InlineData(25, new[] { 3, 4, 5 })]
    [InlineData(99, new[] { 1, 2 })]
    [InlineData(100, new[] { 6, 7 })]
    [InlineData(2200, new[] { 8 })]
    public void The_growing_symbol_fits_the_total(float total, int[] symbols)
    {
        // Three hundred draws from one seed must show the whole set: a symbol that is missing
        // fails the test just as a foreign one does.
        var rules = new BooksFeatureSequence(data, new(3));
        Assert.Equal(symbols, Enumerable.Range(0, 300).Select(_ => rules.GetBestSymbol(total)).Distinct().Order());
    }

    [Fact]
    public void Free_spins_use_up_the_total_and_earn_their_length()
    {
        var random = new RandomSource(4);
        var rules = new BooksFeatureSequence(data, random);
        for (var i = 0; i < 500; i++)
        {
            var total = random.Float(10, i % 10 == 0 ? 2200 : 300);
            var symbol = rules.GetBestSymbol(total);
            var sequence = rules.ComputeWinPrototypes(symbol, total);

            Assert.Equal(0, sequence.Count % 10);
            // A spin pays its ordinary win plus the parameter kept under the growing symbol's
            // number, so both must be added before comparing with the total.
            var paid = sequence.Sum(outcome => outcome.BetWinMultiplier + outcome.GetParameter(symbol));
            Assert.InRange(paid, total - 10, total); // the smallest win of any growing symbol fits at last
            var earned = 10;
            for (var spin = 0; spin < sequence.Count; spin++)
            {
                Assert.True(spin < earned, "A spin stands where no free spin is left.");
                // The round starts with 10 spins. A starting outcome at index 9 raises earned to
                // 20 and makes index 10 legal; without it the check 10 < 10 fails.
                earned += rules.IsStarting(sequence[spin]) ? 10 : 0;
            }
        }
    }

    [Fact]
    public void Features_pay_what_the_tables_promise()
    {
        var (feature, random) = (new BooksSimulatedFeature(data), new RandomSource(5));
        Assert.InRange(Enumerable.Range(0, 1_000).Average(_ => feature.Play(random).Win), 61, 101); // 81 bets
    }

    [Fact]
    public void A_total_below_any_win_gives_no_spins() => Assert.Empty(new BooksFeatureSequence(data, new(1)).ComputeWinPrototypes(8, 4));
}
