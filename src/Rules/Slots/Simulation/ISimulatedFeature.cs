namespace Velmarin.Rules.Slots;

/// <summary>What a machine's plug-ins add to simulated spins. Each worker has one of its own; all chance comes from the argument.</summary>
public interface ISimulatedFeature
{
    /// <summary>A part of each bet that a jackpot keeps and pays out in time.</summary>
    double JackpotShare => 0;

    /// <summary>A spin that a plug-in plays in place of the brain: its win in bets. None leaves the spin to the brain.</summary>
    float? ReplaceSpin(RandomSource random) => null;

    /// <summary>The machine is played anew, by this table.</summary>
    void Start(WinExpectationVo brain)
    {
    }

    /// <summary>What a plug-in pays beside a spin of the brain, in bets.</summary>
    double AddToSpin(RandomSource random) => 0;

    /// <summary>Plays the whole feature game that the brain has started.</summary>
    FeatureRun Play(RandomSource random);
}

/// <summary>A played feature game: its win in bets, that of the starting spin included, and its free spins.</summary>
public readonly record struct FeatureRun(double Win, int FreeSpins);
