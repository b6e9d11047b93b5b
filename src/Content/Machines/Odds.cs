using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Makes brain tables: how many of so many sample spins pay which win.</summary>
public static class Odds
{
    private const int Samples = 100_000;

    private static readonly int[] SixBrains =
    [
        WinExpectationVo.WIN_EXPECTATION_BRAIN_NORMAL, WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE,
        WinExpectationVo.BRAIN_B100, WinExpectationVo.BRAIN_B50, WinExpectationVo.BRAIN_B200, WinExpectationVo.BRAIN_B400,
    ];

    private static readonly int[] SevenBrains =
    [
        WinExpectationVo.WIN_EXPECTATION_BRAIN_NORMAL, WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE, WinExpectationVo.WIN_EXPECTATION_BRAIN_FEATURE_GAME,
        WinExpectationVo.BRAIN_B100, WinExpectationVo.BRAIN_B50, WinExpectationVo.BRAIN_B200, WinExpectationVo.BRAIN_B400,
    ];

    /// <summary>From a win in bets, its count in the usual table and that in the one for rich players; -1 bets start the feature game.</summary>
    /// <param name="loose">Further brains that play by the table for rich players.</param>
    public static List<WinExpectationVo> ForSixBrains((float Win, int Normal, int Loose)[] rows, params int[] loose) =>
        ForBrains(SixBrains, brain => Table(brain, rows, loose.Contains(brain)));

    /// <summary>The same for a machine with the two tables only.</summary>
    public static List<WinExpectationVo> ForTwoBrains((float Win, int Normal, int Loose)[] rows) =>
        ForBrains([WinExpectationVo.WIN_EXPECTATION_BRAIN_NORMAL, WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE], brain => Table(brain, rows, isLoose: false));

    public static List<WinExpectationVo> ForSixBrains(Func<int, WinExpectationVo> make) => ForBrains(SixBrains, make);

    public static List<WinExpectationVo> ForSevenBrains(Func<int, WinExpectationVo> make) => ForBrains(SevenBrains, make);

    public static List<WinExpectationVo> ForBrains(int[] brains, Func<int, WinExpectationVo> make) =>
        WinExpectationVo.RecountWinExpectationsList([.. brains.Select(make)]);

    public static WinExpectationVo Table(int brain, float[] wins, int[] counts) =>
        new(brain, Samples, [.. wins.Zip(counts, (win, count) => new MultiplierChanceVo(win, count, 0))]);

    /// <summary>Shares a total out over rising wins: at the usual fall twice the win has a third of the count.</summary>
    /// <param name="features">Counts of the row that starts the feature game; they are part of the total.</param>
    public static WinExpectationVo Spread(int brain, int total, int features, float[] wins, double fall = 1.6)
    {
        var weights = wins.Select(win => Math.Pow(win, -fall)).ToArray();
        var share = (total - features) / weights.Sum();
        var counts = weights.Select(weight => (int)(weight * share)).ToArray();
        counts[0] += total - features - counts.Sum();
        var table = Table(brain, wins, counts);
        if (features > 0)
            table.MultiplierChanceList.Add(new(WinMultiplier.FeatureStart, features, 0));
        return table;
    }

    private static WinExpectationVo Table(int brain, (float Win, int Normal, int Loose)[] rows, bool isLoose)
    {
        isLoose |= brain == WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE;
        return new(brain, Samples, [.. rows.Select(row => new MultiplierChanceVo(row.Win, isLoose ? row.Loose : row.Normal, 0))]);
    }
}
