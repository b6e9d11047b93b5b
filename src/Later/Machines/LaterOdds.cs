using Velmarin.Content;
using Velmarin.Rules.Slots;
using static Velmarin.Content.Odds;
using static Velmarin.Rules.Slots.WinExpectationVo;

namespace Velmarin.Later.Machines;

/// <summary>The odds of the machines to come, by data id. A machine takes its own along into its folder.</summary>
public static class LaterOdds
{
    public static IReadOnlyDictionary<string, Func<List<WinExpectationVo>>> All { get; } = new Dictionary<string, Func<List<WinExpectationVo>>>
    {
        ["Books6"] = Books6,
        ["Lepricon"] = Lepricon,
        ["JokerPlus2New"] = JokerPlus2,
        ["GoldRoyalNew"] = GoldRoyal,
        ["GoldenPyramid"] = new MysticBookMachine().CreateOdds,
    };

    private static List<WinExpectationVo> Books6()
    {
        const double Fall = 0.96; // leaves 0.4 of the bets to the free spins, which pay 80 bets in the other book
        float[] wins =
        [
            0.25f, 0.5f, 0.75f, 1, 1.25f, 1.5f, 2, 2.5f, 3, 4, 5, 6, 7.5f, 8, 10, 12, 15, 20, 25, 37.5f, 50, 75, 100, 200, 250,
        ];
        return ForSixBrains(brain => brain switch
        {
            1 => Spread(brain, 25021, 500, wins, Fall),
            2 => Spread(brain, 21830, 350, wins, Fall),
            _ => Spread(brain, 25011, 500, wins, Fall),
        });
    }

    private static List<WinExpectationVo> Lepricon() => new RunningTigerMachine().CreateOdds();

    private static List<WinExpectationVo> JokerPlus2() => ForSixBrains(brain =>
        Spread(brain, brain is 2 or BRAIN_B100 ? 13200 : 19150, 0, [1, 1.5f, 2, 3, 4, 6, 8, 9, 12, 20, 30, 40, 60], fall: 0.8));

    private static List<WinExpectationVo> GoldRoyal() => ForSixBrains(brain =>
        Spread(brain, brain == 2 ? 18800 : 20180, 0, [1, 1.5f, 2, 3, 4, 6, 8, 9, 12, 20, 30, 40, 60], fall: 0.84));
}
