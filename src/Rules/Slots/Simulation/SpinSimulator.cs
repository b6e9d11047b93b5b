namespace Velmarin.Rules.Slots;

/// <summary>Plays a machine's spins without reels: the brain's draw, the outcome's draw, and what its grid pays.</summary>
/// <remarks>Each stored grid is counted once, beforehand: a spin then allocates nothing.</remarks>
public sealed class SpinSimulator
{
    /// <summary>Spins with a seed of their own: the result is the same on any number of cores.</summary>
    private const int PartSize = 50_000;

    private readonly WinExpectationVo brain;
    private readonly short[] rowBySample; // PERF: several times as fast as walking the rows
    private readonly float[][] paidByRow;
    private readonly float[] paidByLosers;
    private readonly Func<ISimulatedFeature>? createFeature;

    /// <param name="createFeature">Plays the machine's plug-ins; without it a feature game pays nothing.</param>
    public SpinSimulator(WinPrototypes.SlotData data, int brainType, Func<ISimulatedFeature>? createFeature = null)
    {
        brain = data.WinExpectations?.Find(table => table.BrainType == brainType)
            ?? throw new ArgumentException($"The machine has no brain {brainType}.", nameof(brainType));
        this.createFeature = createFeature;
        rowBySample = [.. Enumerable.Range(0, brain.SampleCount).Select(sample => (short)brain.RowOf(sample))];

        paidByRow = [.. brain.MultiplierChanceList.Select(row => row.Multiplier < 0 ? [] : data.CountWins(data.FindOutcomes(row.Multiplier)))];
        paidByLosers = data.CountWins(data.LosePrototypes);
    }

    /// <param name="progress">Gets the number of spins done, from any thread.</param>
    public SimulationResult Run(long spins, ulong seed, int workers = -1, Action<long>? progress = null)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(spins, 1);
        var parts = new SimulationResult[(spins + PartSize - 1) / PartSize];
        var done = 0L;
        Parallel.For(0, parts.Length, new ParallelOptions { MaxDegreeOfParallelism = workers }, () => createFeature?.Invoke(), (part, _, feature) =>
        {
            var count = (int)Math.Min(PartSize, spins - (long)part * PartSize);
            parts[part] = Play(count, new RandomSource(seed * 0x9E37_79B9 + (ulong)part), feature);
            progress?.Invoke(Interlocked.Add(ref done, count));
            return feature;
        }, _ => { });

        var result = new SimulationResult();
        foreach (var part in parts)
            result.Append(part);
        if (createFeature?.Invoke().JackpotShare is > 0 and var share)
            result.JackpotShare = share * (spins + result.Features.Sum(freeSpins => (long)freeSpins)) / spins; // free spins fill it too
        return result;
    }

    private SimulationResult Play(int spins, RandomSource random, ISimulatedFeature? feature)
    {
        var result = new SimulationResult();
        feature?.Start(brain);
        for (var i = 0; i < spins; i++)
        {
            if (feature?.ReplaceSpin(random) is { } win)
            {
                result.AddPluginSpin(win);
                continue;
            }

            var row = rowBySample[random.Int(0, rowBySample.Length)];
            if (row >= 0 && brain.MultiplierChanceList[row].Multiplier < 0)
            {
                result.AddFeature(feature?.Play(random) ?? default);
                continue;
            }

            // Like the engine: a win without an outcome becomes a loser.
            var paid = row >= 0 && paidByRow[row].Length > 0 ? paidByRow[row] : paidByLosers;
            result.AddBrainSpin(paid[random.Int(0, paid.Length)]);
            result.AddBeside(feature?.AddToSpin(random) ?? 0);
        }

        return result;
    }
}
