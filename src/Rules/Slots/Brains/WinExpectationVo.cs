namespace Velmarin.Rules.Slots;

/// <summary>One brain of a machine: how many of its sample spins pay which multiplier. The rest loses.</summary>
public sealed class WinExpectationVo(int brainType, int sampleCount, List<MultiplierChanceVo> multiplierChanceList)
{
    public const int WIN_EXPECTATION_BRAIN_NORMAL = 1;
    public const int WIN_EXPECTATION_BRAIN_LOOSE = 2;
    public const int WIN_EXPECTATION_BRAIN_JACKPOT_MINOR = 4;
    public const int WIN_EXPECTATION_BRAIN_JACKPOT_MAJOR = 5;
    public const int WIN_EXPECTATION_BRAIN_JACKPOT_GRAND = 6;
    public const int WIN_EXPECTATION_BRAIN_FEATURE_GAME = 7;
    public const int BRAIN_B50 = 50;
    public const int BRAIN_B100 = 100;
    public const int BRAIN_B200 = 200;
    public const int BRAIN_B400 = 400;

    public int BrainType = brainType;
    public int SampleCount = sampleCount;
    public List<MultiplierChanceVo> MultiplierChanceList = multiplierChanceList;

    /// <summary>The mean win of a spin in bets, without feature games.</summary>
    public double ExpectedReturn =>
        MultiplierChanceList.Where(row => row.Multiplier > 0).Sum(row => (double)row.Multiplier * row.Count) / SampleCount;

    /// <summary>How far single wins stray from the mean (standard deviation); that of many spins' mean is less by the root of their number.</summary>
    public double ReturnSpread => Math.Sqrt(
        MultiplierChanceList.Where(row => row.Multiplier > 0).Sum(row => (double)row.Multiplier * row.Multiplier * row.Count) / SampleCount
        - ExpectedReturn * ExpectedReturn);

    /// <summary>The row of a sample spin from 0 up to but without <see cref="SampleCount"/>; -1 loses.</summary>
    public int RowOf(int sample)
    {
        for (var i = MultiplierChanceList.Count - 1; i >= 0; i--)
        {
            if (sample < MultiplierChanceList[i].SumCount && (i == 0 || MultiplierChanceList[i - 1].SumCount <= sample))
                return i;
        }

        return -1;
    }

    /// <summary>The multiplier of a sample spin; 0 loses, -1 starts the feature game.</summary>
    public float MultiplierOf(int sample) => RowOf(sample) is >= 0 and var row ? MultiplierChanceList[row].Multiplier : 0;

    /// <summary>Fills the running sums and answers the same list.</summary>
    public static List<WinExpectationVo> RecountWinExpectationsList(List<WinExpectationVo> tables)
    {
        foreach (var table in tables)
        {
            var sum = 0;
            foreach (var row in table.MultiplierChanceList)
                row.SumCount = sum += row.Count;
        }

        return tables;
    }
}

public sealed class MultiplierChanceVo(float multiplier, int count, int sumCount)
{
    public float Multiplier = multiplier;
    public int Count = count;

    /// <summary>The counts up to and with this row.</summary>
    public int SumCount = sumCount;
}
