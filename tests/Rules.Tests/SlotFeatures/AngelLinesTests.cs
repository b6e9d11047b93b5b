/*
 * Covers the collecting feature at two levels. AngelLines is tested alone on a bare record for the
 * share of a bet and the rounding of the jackpot. AngelCollection is then tested with a real
 * profile: a spin completes two symbols and the jackpot, and a second EconomyRun on the same
 * folder shows that all of it was stored and is not paid again.
 */
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.SlotFeatures;

public sealed class AngelLinesTests : IDisposable
{
    private const string Slot = "SlotDefAngelNew";

    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(6, 0)]
    [InlineData(7, 1)]
    [InlineData(25, 2)]
    [InlineData(1_000, 80)]
    [InlineData(31_250, 2_500)]
    public void Each_bet_fills_the_jackpot(long bet, long share)
    {
        var record = new AngelCollectingVo();
        // The share is 8 percent, rounded to the nearest coin: a bet of 6 gives 0.48 and so 0, a
        // bet of 7 gives 0.56 and so 1.
        new AngelLines(record, new()).AddSpin(bet);
        Assert.Equal(share, record.AngelJackpot);
    }

    [Theory]
    [InlineData(2_500, 1_000, 2_000)]
    [InlineData(3_500, 1_000, 4_000)]
    [InlineData(123_456, 1_000, 123_000)]
    [InlineData(0, 1_000, 0)]
    public void The_jackpot_pays_whole_smallest_bets(long jackpot, long minBet, long paid)
    {
        // Seven symbols answer null, which means not yet due; the eighth makes it pay. Halves
        // round to the even number of bets: 2.5 pays 2,000 but 3.5 pays 4,000. An empty jackpot
        // pays 0, not null.
        var record = new AngelCollectingVo { AngelJackpot = jackpot, AngelJackpotCollectedSymbols = [1, 2, 3, 4, 5, 6, 7] };
        var lines = new AngelLines(record, new());
        Assert.Null(lines.TakeJackpot(minBet));
        record.AngelJackpotCollectedSymbols.Add(8);
        Assert.Equal(paid, lines.TakeJackpot(minBet));
        // The jackpot is emptied completely, so what rounding left over is not carried on.
        Assert.Equal((0, 0), (record.AngelJackpot, record.AngelJackpotCollectedSymbols.Count));
    }

    /// <summary>Two symbols fill up in one spin, the second is the eighth: both and the jackpot are paid, and a restart pays nothing again.</summary>
    [Fact]
    public void What_a_spin_completes_is_paid_with_it_once()
    {
        long coins;
        using (var run = new EconomyRun(folder))
        {
            PlayerProfile.AutoSave = false; // a machine is open
            var collection = new AngelCollection(Slot);
            var minBet = ProfileHelper.BetInfo.MinBet;
            (collection.Record.AngelJackpot, collection.Record.AngelJackpotCollectedSymbols) = (minBet * 30, [1, 2, 3, 4, 5, 6, 7]);
            foreach (var line in (ReadOnlySpan<int>)[0, 1, 2, 3])
            {
                collection.Lines.Mark(8, line);
                collection.Lines.Mark(2, line);
            }

            coins = ProfileHelper.GetSoftCurrency();
            // The second win of symbol 2 on the same line must not pay twice, and the wins with
            // line -1 and with symbol 9 must complete nothing.
            WinLineVo[] wins = [Win(2, 4), Win(2, 4), Win(8, 4), Win(8, -1), Win(9, 0)];
            var prizes = collection.Collect(wins, bet: 100);
            Assert.Equal([(8, 12_500), (2, 1_000)], prizes.Full);
            Assert.Equal(8, prizes.Lit.Count); // reports tell them, though the jackpot has put them out
            coins += 13_500 + prizes.Jackpot!.Value;
            Assert.Equal((minBet * 30, coins), (prizes.Jackpot, ProfileHelper.GetSoftCurrency()));
            // Nothing here calls Store, so whatever the next run finds was stored by Collect
            // itself.
            World.Current.Storage.Flush();
        }

        using (var run = new EconomyRun(folder))
        {
            Assert.Equal(coins, ProfileHelper.GetSoftCurrency());
            var prizes = new AngelCollection(Slot).Collect([], bet: 100);
            Assert.Equal((0, null, coins), (prizes.Full.Count, prizes.Jackpot, ProfileHelper.GetSoftCurrency()));
        }
    }

    private static WinLineVo Win(int symbol, int line) => new() { _symbolType = symbol, _lineNumber = line };
}
