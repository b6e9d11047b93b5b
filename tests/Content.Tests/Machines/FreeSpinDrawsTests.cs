/*
 * Checks what is settled before free spins begin and what must hold while they run.
 * MultipliedSpins gives a start outcome together with its list of spins, while StayingWilds and
 * AphroditeSpins are run objects that are advanced with Next. The tests repeat each draw a hundred
 * times from one seeded source, so rare grids are met and failures can be repeated.
 */
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content.Tests.Machines;

/// <summary>What machines with free spins draw before the first one.</summary>
public sealed class FreeSpinDrawsTests
{
    private readonly RandomSource random = new(1);

    [Theory]
    [InlineData("DeepSeaNew", 300)]
    [InlineData("JewelleryNew", 150)]
    public void Bonus_symbols_tell_the_number_of_spins(string id, long worthOfOneAndAHalf)
    {
        var data = Open(id);
        var game = (MultipliedSpinsGameData)data.FeatureGameData;
        for (var i = 0; i < 100; i++)
        {
            var start = MultipliedSpins.Start(data, WinMultiplier.FeatureStart, random, out var spins)!;
            var bonuses = start.SymbolTypes.Count(symbol => symbol == game.BonusSymbolType);
            // Single also demands that the table has exactly one option for this count of bonus
            // symbols.
            Assert.Equal(game.BonusSpins.Single(option => option.BonusCount == bonuses).FreeSpins, spins.Count);
        }

        // 1.5 bets at a bet of 100 are 150 coins; the expected 300 means a win factor of 2, and
        // 150 a factor of 1.
        Assert.Equal(worthOfOneAndAHalf, MultipliedSpins.Worth([new() { BetWinMultiplier = 1.5f }], game.WinFactor, bet: 100));
        // With no winning outcomes left to draw from, Start must answer null and an empty list
        // instead of throwing.
        data.WinPrototypes.Clear();
        Assert.Null(MultipliedSpins.Start(data, WinMultiplier.FeatureStart, random, out var none));
        Assert.Empty(none);
    }

    [Fact]
    public void Wilds_stay_and_the_last_spin_brings_the_rest()
    {
        var data = Open("LuckyNew");
        var game = (LuckyFeatureGameData)data.FeatureGameData;
        // Copies taken before the runs, so the last assertion can show that no run has written its
        // wilds into the machine's shared losing outcomes.
        var stored = data.LosePrototypes.ConvertAll(outcome => outcome.Clone());
        for (var i = 0; i < 100; i++)
        {
            var run = StayingWilds.Start(data, WinMultiplier.FeatureStart, random, out _)!;
            var (final, before) = (run.FinalWin, new List<int>());
            while (run.Spins > 0)
            {
                // The tuple is evaluated from left to right: the win is read before Next advances
                // the run. Swapped, the later comparison would set the new win against itself.
                var (win, grid) = (run.Win, run.Next(random).SymbolTypes);
                var wilds = Enumerable.Range(0, grid.Count).Where(cell => grid[cell] == game.WildSymbolType).ToList();
                // Nothing may be left when the present wilds are taken from the earlier ones, so a
                // wild never leaves its cell.
                Assert.Empty(before.Except(wilds));
                Assert.Equal(run.Cells.Order(), wilds);
                Assert.DoesNotContain(game.BonusSymbolType, grid);
                Assert.True(run.Win >= win);
                Assert.Equal(final, run.FinalWin);
                before = wilds;
            }

            Assert.Equal(final, run.Win);
        }

        Assert.Equivalent(stored, data.LosePrototypes);
    }

    /// <summary>Lines pay nothing in these spins.</summary>
    [Fact]
    public void A_spin_that_pays_only_for_its_wilds_does_not_look_like_a_win()
    {
        var data = Open("Aphrodite");
        var pearl = data.SymbolPayTables!.Single(table => table.IsType(ESymbolType.Wild)).ItemType;
        for (var i = 0; i < 100; i++)
        {
            var run = new AphroditeSpins(data, pearl, new() { Spins = 8, Wilds = 3 });
            // The loop ends as soon as a second cell is held, and the outcome that brought it is
            // not checked. Until then the line count must be zero even though a wild stands there.
            for (var outcome = run.Next(random); run.Cells.Count < 2; outcome = run.Next(random))
                Assert.Equal([0], data.CountWins([outcome]));
        }
    }

    private static WinPrototypes.SlotData Open(string id) => Content.Machines.Open(Content.Machines.Find(id)!);
}
