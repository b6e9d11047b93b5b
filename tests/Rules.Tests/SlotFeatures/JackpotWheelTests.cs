/*
 * Follows jackpot symbols from their drop to the prize of the wheel they open. The first test runs
 * a spin through SpinBook and JackpotWheelPrizes, ends the game after each step and checks in two
 * further runs that the bet, the owed wheel and the prize fit together. The others test
 * JackpotSymbols without a profile, on the pair that Make builds: breaking a full jackpot, the
 * share a spin brings, where symbols may drop and what a change of bet does to the counted spins.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.SlotFeatures;

/// <summary>Jackpot symbols, and what a full jackpot's wheel pays.</summary>
public sealed class JackpotWheelTests : IDisposable
{
    private const string Slot = SlotsFactory.SlotDefSizzlingJackpotSmallNew;
    private const long Bet = 10_000_000; // the middle one

    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>A losing spin whose symbol fills the minor jackpot, ended after each step. Its wheel stops at coins, free spins or the jackpot.</summary>
    [Theory]
    [InlineData(20, 0, null)]
    [InlineData(0, 25, null)]
    [InlineData(0, 0, JackpotManazer.JACKPOT_MINOR)]
    public void A_kill_after_any_step_loses_no_prize_and_pays_none_twice(int bets, int freeSpins, string? jackpot)
    {
        const long Start = 1_000_000_000;
        // The number is the index of the last step carried out, so 0 ends right after the charge
        // and 6 after all seven.
        for (var last = 0; last < 7; last++)
        {
            long prize = 0;
            using (var run = new EconomyRun(folder))
            {
                ProfileHelper.AddSoftCurrency(Start - ProfileHelper.GetSoftCurrency());
                // All passes share one folder, so the record of the previous pass has to go before
                // a fresh one with full counters is added.
                PlayerProfile.Current.JackpotCollectings.RemoveAll(known => known.SlotId == Slot);
                var record = new SizzlingJackpotCollectingVo { SlotId = Slot, Jackpots = [.. JackpotSymbols.Ids.Select(id => new SizzlingJackpotCollectingVo.Item { JackpotId = id, Counter = 100 })] };
                PlayerProfile.Current.JackpotCollectings.Add(record);
                _ = JackpotManazer.Instance;
                JackpotManazer.GetJackpotVO(JackpotManazer.JACKPOT_MINOR, Slot)!.CurrentJackpot = 99; // none begins so high
                // Taken before the wheel pays, since paying the jackpot resets its record. The
                // cast drops fractions of a coin.
                var before = (long)JackpotManazer.Instance.GetJackpot(JackpotManazer.JACKPOT_MINOR, Slot, Bet);
                prize = jackpot is null ? bets * Bet : before;
                PlayerProfile.Store();
                PlayerProfile.AutoSave = false; // a machine is open
                var (book, paid) = (new SpinBook(), default(JackpotPrize));
                // Only the last step stores the profile by hand; everything found after an earlier
                // end was stored by opening or paying. The second payment must answer an empty
                // prize, as the first has settled the wheel.
                Action[] steps =
                [
                    () => book.Charge(Bet),
                    () => JackpotWheelPrizes.Open(record, JackpotManazer.TYPE_MINOR, Bet),
                    () => run.Driver.RunSeconds(3),
                    () => paid = JackpotWheelPrizes.Pay(record, new(1, 1, bets, freeSpins, jackpot)),
                    () => Assert.Equal(default, JackpotWheelPrizes.Pay(record, new(1, 1, bets, freeSpins, jackpot))),
                    book.Close,
                    PlayerProfile.Store,
                ];
                // While paused the jackpot does not grow, so the prize worked out above stays
                // exact through the three seconds of waiting.
                JackpotManazer.Instance.Pause(); // as the wheel does
                foreach (var step in steps[..(last + 1)])
                {
                    step();
                    run.Driver.Run();
                }

                if (last >= 3)
                    Assert.Equal(new(prize, freeSpins, jackpot), paid);
            }

            // The second start shows that the first one neither paid nor changed anything.
            for (var start = 0; start < 2; start++)
            {
                using (new EconomyRun(folder))
                {
                    var record = JackpotWheelPrizes.Find(Slot);
                    var isPaid = last >= 3;
                    // After the charge alone nothing has been stored, so the bet is still there.
                    // Opening the wheel stores the charge together with the emptied counter, and
                    // from step 3 on the prize is included. The step number is in the tuple only
                    // to name the failing pass.
                    Assert.Equal((last, Start - (last == 0 ? 0 : Bet) + (isPaid ? prize : 0)), (last, ProfileHelper.GetSoftCurrency()));
                    Assert.Equal((last == 0 ? 100 : 0, isPaid ? freeSpins : 0), (record.Jackpots[0].Counter, record.FreeSpins));
                    // The wheel is owed between opening and paying, with the bet it was won at, so
                    // a later payment does not depend on the bet chosen then.
                    Assert.Equal(last is 1 or 2 ? (JackpotManazer.JACKPOT_MINOR, Bet) : (null, 0), (record.OwedWheel, record.OwedWheelBet)); // the next spin opens it
                    if (jackpot is not null && isPaid)
                        Assert.InRange(JackpotManazer.GetJackpotVO(jackpot, Slot)!.CurrentJackpot, 72, 84);
                }
            }
        }
    }

    [Theory]
    [InlineData(0, 0, 25, 0)]
    [InlineData(0, 2, 320, 0)]
    [InlineData(1, 1, 105, 0)]
    [InlineData(2, 2, 305, 5)]
    [InlineData(2, 2, 312, 10)] // no more than a symbol brings
    public void A_broken_jackpot_begins_anew(int jackpot, int tier, float counter, float left)
    {
        var (symbols, items) = Make();
        items[jackpot].Counter = counter;
        items[jackpot].SpinIndexSiceLastJackpot = 90;
        Assert.True(symbols.IsFull(jackpot, tier));
        symbols.Break(jackpot, tier);
        // What was collected beyond the need is kept, up to a limit: 305 leaves 5, but 312 leaves
        // 10 and not 12. Breaking also counts the jackpot as collected once and starts its spins
        // at 0.
        Assert.Equal((left, 1, 0), (items[jackpot].Counter, items[jackpot].TotalCollectedCount, items[jackpot].SpinIndexSiceLastJackpot));
    }

    /// <summary>Filled and played parts of a jackpot, and the part that a spin brings against the usual one.</summary>
    [Theory]
    [InlineData(0, 0, 1.5)]
    [InlineData(50, 50, 1)]
    [InlineData(50, 30, 0)] // far ahead
    [InlineData(0, 200, 7.5)] // far behind: five times as much
    [InlineData(100, 100, 0.501)]
    public void A_jackpot_follows_its_spins(float filled, float played, double expected) =>
        Assert.Equal(expected, Make().Symbols.FGR2(0.01f, 1.5f, filled, 100, played) / 0.01, 0.002);

    [Fact]
    public void Only_open_jackpots_drop_symbols_and_only_on_free_cells()
    {
        var random = new RandomSource(1);
        for (var tier = 0; tier < JackpotSymbols.Count; tier++)
        {
            var seen = new HashSet<int>();
            for (var i = 0; i < 3_000; i++)
            {
                var (symbols, items) = Make();
                // So many spins without a symbol put the jackpots far behind, the case in which
                // FGR2 raises the share, so symbols turn up often enough to be seen.
                items.ForEach(item => item.SpinIndexSiceLastJackpot = 10_000);
                var outcome = new WinPrototypeVo { SymbolTypes = [.. Enumerable.Repeat(1, 15)] };
                symbols.Drop(outcome, [3, 4, 9], tier, [9, 10, 11], random);
                // Cells 3, 4 and 9 are the ones handed over as free; all others must keep their
                // symbol 1.
                Assert.All(outcome.SymbolTypes.Index(), cell => Assert.True(cell.Item == 1 || cell.Index is 3 or 4 or 9));
                seen.UnionWith(outcome.SymbolTypes);
                // A symbol on the reels and a raised counter must come together: neither may
                // happen without the other.
                Assert.Equal(outcome.SymbolTypes.Any(symbol => symbol > 1), items.Exists(item => item.Counter > 0));
            }

            // Each tier opens one more jackpot: the lowest may drop only symbol 9, the highest 9,
            // 10 and 11.
            Assert.Equal([1, .. Enumerable.Range(9, tier + 1)], seen.Order());
        }

        Make().Symbols.Drop(new(), [], tier: 2, [9, 10, 11], random); // a spin that wins everywhere
    }

    [Fact]
    public void Another_bet_counts_the_spins_anew()
    {
        var (symbols, items) = Make();
        (items[0].Counter, items[1].Counter, items[2].SpinIndexSiceLastJackpot) = (50, 50, 7);
        symbols.ChangeTier(before: 0, tier: 1);
        // Spins are converted only for jackpots that were open before the change. The second opens
        // just now and keeps its 0; the next change converts it to 83, while the third, opening
        // then, keeps its 7. An unchanged tier converts nothing.
        Assert.Equal([167, 0, 7], items.Select(item => item.SpinIndexSiceLastJackpot));
        symbols.ChangeTier(before: 1, tier: 2);
        Assert.Equal([62, 83, 7], items.Select(item => item.SpinIndexSiceLastJackpot));
        symbols.ChangeTier(before: 2, tier: 2);
        Assert.Equal([62, 83, 7], items.Select(item => item.SpinIndexSiceLastJackpot));
    }

    private static (JackpotSymbols Symbols, List<SizzlingJackpotCollectingVo.Item> Items) Make()
    {
        List<SizzlingJackpotCollectingVo.Item> items = [.. JackpotSymbols.Ids.Select(id => new SizzlingJackpotCollectingVo.Item { JackpotId = id })];
        // The symbols work on the same item objects that are returned, so a test can set counters
        // afterwards and read the results from them.
        return (new(items, new JackpotSlot().Init()), items);
    }
}
