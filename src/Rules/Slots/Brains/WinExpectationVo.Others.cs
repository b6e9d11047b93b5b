/*
 * Builds win tables from a total and a list of wins, which Spread shares out by a power law; only
 * the jackpot machines have their counts written out. ForBrains calls a machine's function once
 * for each brain, so that totals, feature counts and wins can differ between brains, and has the
 * finished list recounted. MachineBrains picks the method by data id, and BrainScript looks up the
 * brain's table in the machine's data and draws from it.
 */
namespace Velmarin.Rules.Slots;

/// <summary>The tables of machines that stand outside the lobby.</summary>
public sealed partial class WinExpectationVo
{
    private static readonly int[] SixBrains = [1, 2, BRAIN_B100, BRAIN_B50, BRAIN_B200, BRAIN_B400];
    /// <summary>
    /// A brain left out of a machine's list has no table: BrainScript then logs a warning and the
    /// spin loses.
    /// </summary>
    private static readonly int[] SevenBrains = [1, 2, WIN_EXPECTATION_BRAIN_FEATURE_GAME, BRAIN_B100, BRAIN_B50, BRAIN_B200, BRAIN_B400];

    public static List<WinExpectationVo> CreateWinExpectationsBooks6()
    {
        float[] wins =
        [
            0.25f, 0.5f, 0.75f, 1, 1.25f, 1.5f, 2, 2.5f, 3, 4, 5, 6, 7.5f, 8, 10, 12, 15, 20, 25, 37.5f, 50, 75, 100, 200, 250,
        ];
        return ForBrains(SixBrains, brain => brain switch
        {
            1 => Spread(brain, 25021, 500, wins),
            2 => Spread(brain, 21830, 350, wins),
            _ => Spread(brain, 25011, 500, wins),
        });
    }

    public static List<WinExpectationVo> CreateWinExpectationsLepricon() => CreateWinExpectationsTigers();

    /// <summary>
    /// There are no brains 1 and 2 here: finding the minor table makes BrainScript choose by bet
    /// alone, minor at MinBet, major at MaxBet and grand at any other. The wins take 15,600 samples
    /// for minor, 15,510 for major and grand, and 20,020 in the feature game.
    /// </summary>
    public static List<WinExpectationVo> CreateWinExpectationsSizzlingJackpot()
    {
        float[] wins = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 15, 20, 25, 30, 40, 50, 60, 100, 200];
        int[] minor = [3500, 3500, 3000, 3000, 400, 200, 200, 200, 200, 220, 300, 300, 200, 160, 80, 80, 30, 20, 10];
        int[] others = [3500, 3500, 3000, 3000, 400, 200, 200, 200, 200, 220, 300, 280, 180, 140, 80, 70, 30, 10, 0];
        int[] feature = [4000, 4000, 4000, 4000, 580, 300, 300, 400, 300, 350, 300, 800, 300, 200, 100, 40, 30, 20, 0];
        return RecountWinExpectationsList(
        [
            new(WIN_EXPECTATION_BRAIN_JACKPOT_MINOR, Samples, Rows(wins, minor)),
            new(WIN_EXPECTATION_BRAIN_JACKPOT_MAJOR, Samples, Rows(wins, others)),
            new(WIN_EXPECTATION_BRAIN_JACKPOT_GRAND, Samples, Rows(wins, others)),
            new(WIN_EXPECTATION_BRAIN_FEATURE_GAME, Samples, Rows(wins, feature)),
        ]);
    }

    public static List<WinExpectationVo> CreateWinExpectationsAztecJackpot() => CreateWinExpectationsSizzlingJackpot();

    public static List<WinExpectationVo> CreateWinExpectationsSocial()
    {
        float[] wins = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 15, 16, 18, 20, 24, 25, 30, 40, 50, 60];
        return ForBrains(SixBrains, brain =>
        {
            if (brain == 2)
                return Spread(brain, 24513, 0, [.. wins, 80]);
            var table = Spread(brain, 20135, 0, wins);
            if (brain != BRAIN_B400)
                return table;

            // Its samples end within the first row: this brain wins one bet on each spin.
            table.SampleCount = 2000;
            // Both right sides are read before either count is written, so the second row gets
            // what the first gives up and the total stays 20,135. The first row must keep at least
            // SampleCount samples; 5500 covers the 2000.
            var rows = table.MultiplierChanceList;
            (rows[0].Count, rows[1].Count) = (5500, rows[1].Count + rows[0].Count - 5500);
            return table;
        });
    }

    public static List<WinExpectationVo> CreateWinExpectationsAngel()
    {
        float[] wins = [1, 2, 3, 4, 5, 6, 8, 10, 12, 13, 16, 20, 25, 33, 37, 50, 75, 125];
        var tables = ForBrains([1, 2], brain => Spread(brain, 1245, 0, wins));
        // The total of 1245 is measured against 10,000, not the 100,000 that Spread sets: 12.45%
        // of the draws win.
        tables.ForEach(table => table.SampleCount = 10_000);
        return tables;
    }

    /// <summary>
    /// Of the 22,000, the wins share 20,000 and the feature game starts on 2,000, which is 2% of
    /// the draws.
    /// </summary>
    public static List<WinExpectationVo> CreateWinExpectationsDevil() => ForBrains([1, 2], brain =>
        Spread(brain, 22000, 2000, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 18, 20, 22, 25, 30, 40, 50]));

    public static List<WinExpectationVo> CreateWinExpectationsJokerPlus2() => ForBrains(SixBrains, brain =>
        Spread(brain, brain is 2 or BRAIN_B100 ? 13200 : 19150, 0, [1, 1.5f, 2, 3, 4, 6, 8, 9, 12, 20, 30, 40, 60]));

    public static List<WinExpectationVo> CreateWinExpectationsGoldRoyal() => ForBrains(SixBrains, brain =>
        Spread(brain, brain == 2 ? 18800 : 20180, 0, [1, 1.5f, 2, 3, 4, 6, 8, 9, 12, 20, 30, 40, 60]));

    public static List<WinExpectationVo> CreateWinExpectationsChipRunner() => ForBrains(SixBrains, brain =>
        Spread(brain, brain == 2 ? 14475 : 13350, 300, [2, 4, 8, 12, 16, 20, 24, 40, 60, 80]));

    public static List<WinExpectationVo> CreateWinExpectationsMegaJoker() => ForBrains(SixBrains, brain =>
        Spread(brain, brain == 2 ? 18855 : 19990, 1000,
            [0.5f, 1, 1.5f, 2, 2.5f, 3, 4, 5, 6, 7, 8, 9, 10, 12, 15, 20, 25, 30, 40, 50]));

    /// <summary>
    /// Brain 2 gets no feature row, so its draws can't start the feature game.
    /// </summary>
    public static List<WinExpectationVo> CreateWinExpectationsJewellery() => ForBrains(SevenBrains, brain =>
        Spread(brain, brain == 2 ? 18390 : 19190, brain == 2 ? 0 : 540,
            [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20, 25, 30, 40, 50, 60]));

    /// <summary>
    /// The high total is mostly small change: over half of the wins pay 0.1 bets, and those below 1
    /// return less than the bet.
    /// </summary>
    public static List<WinExpectationVo> CreateWinExpectationsLucky() => ForBrains(SixBrains, brain =>
        Spread(brain, brain == 2 ? 15200 : 27300, 300,
            [0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.8f, 1, 1.2f, 1.5f, 2, 2.5f, 3, 4, 5, 6, 8, 10, 15, 20, 30]));

    /// <summary>
    /// All seven tables are alike, so the choice of brain doesn't change the odds.
    /// </summary>
    public static List<WinExpectationVo> CreateWinExpectationsDeepSea() => ForBrains(SevenBrains, brain =>
        Spread(brain, 20090, 350,
            [0.5f, 1, 1.5f, 2, 2.5f, 3, 3.5f, 4, 5, 6, 7, 8, 9, 10, 12, 15, 18, 20, 25, 30, 40, 50, 60]));

    public static List<WinExpectationVo> CreateWinExpectationsAphrodite() => ForBrains([1, 2], brain =>
        Spread(brain, 20263, 0, [0.5f, 1, 1.5f, 2, 2.5f, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20, 25, 30, 40]));

    private static List<WinExpectationVo> ForBrains(int[] brains, Func<int, WinExpectationVo> make) =>
        RecountWinExpectationsList([.. brains.Select(make)]);

    /// <summary>
    /// Zip stops at the shorter array without an error, so a win added without its count is
    /// silently dropped.
    /// </summary>
    private static List<MultiplierChanceVo> Rows(float[] wins, int[] counts) =>
        [.. wins.Zip(counts, (win, count) => new MultiplierChanceVo(win, count, 0))];

    /// <summary>Shares a total out over rising wins: twice the win, a third of the count.</summary>
    /// <param name="features">Counts of the row that starts the feature game; they are part of the total.</param>
    private static WinExpectationVo Spread(int brain, int total, int features, float[] wins)
    {
        // Wins must be above 0, as a negative power of 0 is infinite.
        var weights = wins.Select(win => Math.Pow(win, -1.6)).ToArray();
        var share = (total - features) / weights.Sum();
        var counts = weights.Select(weight => (int)(weight * share)).ToArray();
        // Casting cuts the fractions off, and the first row, the most frequent one, takes what is
        // missing. ChipRunner's brain 1 shares 13,050 over ten wins; the cut counts make 13,044,
        // so the win of 2 goes from 8203 to 8209.
        counts[0] += total - features - counts.Sum();
        var rows = Rows(wins, counts);
        // Added last, so the first rows remain the smallest wins.
        if (features > 0)
            rows.Add(new(WinMultiplier.FeatureStart, features, 0));
        return new(brain, Samples, rows);
    }
}
