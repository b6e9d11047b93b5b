namespace Velmarin.Rules.Slots;

/// <summary>What came of a number of simulated spins. Wins are in bets.</summary>
public sealed class SimulationResult
{
    /// <summary>Lower bounds of the classes by which wins are counted; a win belongs to the last one that it exceeds.</summary>
    public static readonly float[] WinClasses = [0, 1, 2, 5, 10, 20, 50, 100, 500];

    public long Spins { get; private set; }

    /// <summary>Spins that the brain decided: all but those of a plug-in.</summary>
    public long BrainSpins { get; private set; }

    /// <summary>Winning spins of the brain, without feature games.</summary>
    public long Hits { get; private set; }
    public double BaseWin { get; private set; }
    public double PluginWin { get; private set; }
    public double FeatureWin { get; private set; }

    /// <summary>Free spins of each feature game.</summary>
    public List<int> Features { get; } = [];

    /// <summary>Winning spins of the brain by <see cref="WinClasses"/>.</summary>
    public long[] Distribution { get; } = new long[WinClasses.Length];

    /// <summary>The most spins in a row that paid nothing.</summary>
    public long LongestDrought { get; private set; }
    public double JackpotShare { get; internal set; }

    /// <summary>Lost spins since the last win, and before the first: droughts go on over the seams of the parts.</summary>
    private long lostAtEnd;
    private long lostAtStart;
    private bool hasWon;

    public double HitRate => (double)Hits / BrainSpins;
    public double BaseReturn => BaseWin / BrainSpins;
    public double TotalReturn => (BaseWin + PluginWin + FeatureWin) / Spins + JackpotShare;

    public static int ClassOf(float win)
    {
        var index = WinClasses.Length - 1;
        while (index > 0 && win <= WinClasses[index])
            index--;
        return index;
    }

    internal void AddBrainSpin(float win)
    {
        BrainSpins++;
        BaseWin += win;
        if (win > 0)
        {
            Hits++;
            Distribution[ClassOf(win)]++;
        }

        AddSpin(win > 0);
    }

    internal void AddPluginSpin(float win)
    {
        PluginWin += win;
        AddSpin(win > 0);
    }

    /// <summary>Belongs to the spin before.</summary>
    internal void AddBeside(double win) => PluginWin += win;

    internal void AddFeature(FeatureRun run)
    {
        BrainSpins++;
        FeatureWin += run.Win;
        Features.Add(run.FreeSpins);
        AddSpin(run.Win > 0);
    }

    /// <summary>Joins the spins that follow on these.</summary>
    internal void Append(SimulationResult next)
    {
        Spins += next.Spins;
        BrainSpins += next.BrainSpins;
        Hits += next.Hits;
        BaseWin += next.BaseWin;
        PluginWin += next.PluginWin;
        FeatureWin += next.FeatureWin;
        Features.AddRange(next.Features);
        for (var i = 0; i < Distribution.Length; i++)
            Distribution[i] += next.Distribution[i];

        LongestDrought = Math.Max(Math.Max(LongestDrought, next.LongestDrought), lostAtEnd + next.lostAtStart);
        if (!hasWon)
            lostAtStart += next.lostAtStart;
        lostAtEnd = next.hasWon ? next.lostAtEnd : lostAtEnd + next.lostAtEnd;
        hasWon |= next.hasWon;
    }

    private void AddSpin(bool won)
    {
        Spins++;
        if (won)
        {
            hasWon = true;
            lostAtEnd = 0;
            return;
        }

        lostAtEnd++;
        if (!hasWon)
            lostAtStart++;
        LongestDrought = Math.Max(LongestDrought, lostAtEnd);
    }
}
