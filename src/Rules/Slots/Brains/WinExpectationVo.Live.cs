/*
 * Turns written rows into one win table for each brain of a machine. A row holds a win in bets and
 * two counts, Normal and Loose; AllBrains, TwoBrains or a direct call of Tables says which brains
 * exist and which column each reads. BrainScript later draws a number below a table's sample count
 * and takes the win it falls on, so a count is a chance out of that number. The row of -1 starts
 * the feature game, and a table without it can't.
 */
namespace Velmarin.Rules.Slots;

/// <summary>The tables of the machines in the lobby.</summary>
public sealed partial class WinExpectationVo
{
    /// <summary>
    /// A count of 3500 is thus 3.5% of the draws. Another value here shifts the chances of the
    /// tables built with it, as their counts stay.
    /// </summary>
    private const int Samples = 100_000;

    /// <summary>
    /// The Normal counts add up to 17,098 and the Loose ones to 15,200: about 17.1% and 15.2% of
    /// the draws win.
    /// </summary>
    public static List<WinExpectationVo> CreateWinExpectationsSizzling() => AllBrains(
    [
        (1, 3500, 3000), (2, 3500, 3000), (3, 3100, 3000), (4, 3100, 3000), (5, 400, 400), (6, 400, 400),
        (7, 400, 400), (8, 400, 400), (9, 400, 400), (10, 730, 400), (12, 400, 150), (16, 150, 150),
        (20, 80, 80), (24, 70, 70), (28, 60, 60), (32, 80, 80), (40, 60, 60), (44, 50, 50),
        (48, 36, 30), (50, 32, 30), (52, 28, 10), (56, 25, 10), (60, 20, 10), (80, 18, 10),
        (100, 15, 0), (140, 12, 0), (160, 10, 0), (180, 8, 0), (200, 6, 0), (1000, 8, 0),
    ]);

    /// <summary>
    /// MachineBrains gives these rows to GoldenPyramid too.
    /// </summary>
    public static List<WinExpectationVo> CreateWinExpectationsBooks() => AllBrains(
    [
        (0.5f, 4500, 5500), (1, 4500, 4500), (1.5f, 3000, 2500), (2, 3000, 2000), (2.5f, 2000, 1200), (3, 2200, 1200),
        (4, 2700, 800), (5, 1100, 350), (6, 600, 200), (8, 350, 120), (10, 350, 100), (15, 170, 50),
        (20, 90, 20), (40, 40, 10), (75, 15, 0), (100, 10, 0), (-1, 400, 400),
    ]);

    public static List<WinExpectationVo> CreateWinExpectationsMultiplay81() => AllBrains(
    [
        (1, 4000, 5500), (2, 4000, 4500), (3, 3000, 3000), (4, 3000, 3000), (5, 1000, 700), (6, 1200, 800),
        (8, 1900, 600), (9, 400, 200), (10, 400, 200), (12, 400, 200), (16, 300, 150), (18, 120, 40),
        (20, 120, 40), (24, 100, 30), (32, 60, 20), (40, 60, 18), (48, 25, 7), (60, 20, 5),
        (80, 12, 3), (120, 8, 0), (160, 7, 0), (320, 3, 0),
    ]);

    /// <summary>
    /// CreateWinExpectationsLepricon answers these rows too, so a change reaches both machines.
    /// </summary>
    public static List<WinExpectationVo> CreateWinExpectationsTigers() => TwoBrains(
    [
        (0.5f, 2500, 2500), (1, 2500, 2500), (1.5f, 3750, 5000), (2, 3750, 5000), (3, 3750, 3000), (4, 3750, 3000),
        (5, 250, 100), (6, 250, 50), (9, 250, 50), (10, 250, 50), (12, 250, 50), (15, 250, 50),
        (20, 450, 50), (40, 50, 10), (60, 50, 5), (-1, 500, 500),
    ]);

    public static List<WinExpectationVo> CreateWinExpectationsVampire()
    {
        (float Multiplier, int Normal, int Loose)[] rows =
        [
            (0.5f, 6500, 7747), (0.75f, 4500, 7000), (1, 4000, 5000), (1.25f, 2500, 2500), (1.5f, 3500, 3500),
            (2, 2500, 2500), (2.25f, 1500, 1500), (2.5f, 1000, 1000), (2.75f, 700, 700), (3, 4300, 1800),
            (3.5f, 600, 600), (3.75f, 500, 500), (4, 700, 700), (4.5f, 3100, 600), (5, 400, 400),
            (5.25f, 250, 250), (6, 400, 400), (6.5f, 150, 150), (7, 1150, 150), (7.5f, 150, 150),
            (8, 130, 130), (9, 130, 130), (10, 150, 150), (10.5f, 80, 80), (11, 60, 60),
            (12, 80, 80), (13, 50, 50), (13.5f, 40, 40), (15, 60, 60), (15.75f, 30, 30),
            (16, 25, 25), (18, 30, 30), (20, 25, 25), (22.5f, 15, 15), (24, 15, 15),
            (27, 12, 12), (30, 20, 20), (36, 8, 8), (40, 8, 8), (45, 10, 10),
            (60, 6, 6), (90, 4, 4), (120, 2, 2),
        ];
        // Not AllBrains, because BRAIN_B100 reads the Loose column here. That column has 4,747
        // more wins of up to one bet but 6,000 fewer at 3, 4.5 and 7, and so pays about 0.22 bets
        // less a spin.
        return Tables(Samples, rows, (1, false), (2, true), (BRAIN_B100, true), (BRAIN_B50, false), (BRAIN_B200, false), (BRAIN_B400, false));
    }

    private static List<WinExpectationVo> AllBrains((float Multiplier, int Normal, int Loose)[] rows) =>
        Tables(Samples, rows, (1, false), (2, true), (BRAIN_B100, false), (BRAIN_B50, false), (BRAIN_B200, false), (BRAIN_B400, false));

    private static List<WinExpectationVo> TwoBrains((float Multiplier, int Normal, int Loose)[] rows) =>
        Tables(Samples, rows, (1, false), (2, true));

    /// <summary>
    /// Rows are made anew for each brain, so changing one table leaves the others alone.
    /// </summary>
    private static List<WinExpectationVo> Tables(
        int samples, (float Multiplier, int Normal, int Loose)[] rows, params (int Brain, bool Loose)[] brains) =>
        RecountWinExpectationsList([.. brains.Select(brain => new WinExpectationVo(
            brain.Brain, samples, [.. rows.Select(row => new MultiplierChanceVo(row.Multiplier, brain.Loose ? row.Loose : row.Normal, 0))]))]);
}
