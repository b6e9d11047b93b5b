namespace Velmarin.Rules.Slots;

/// <summary>How simulated players play.</summary>
public sealed record SlotTestSettings
{
    /// <summary>Many players with a summary line each, in place of one with a line for each spin.</summary>
    public bool MoreIterations { get; init; }
    public int Iterations { get; init; } = 300;
    public List<FeatureGameSettings> FeatureGameSettings { get; init; } = [];
    public long StartCredit { get; init; } = 10_000_000;

    /// <summary>Bets a part of the first balance, or with <see cref="AutoBet"/> of the current one.</summary>
    public bool PercentBet { get; init; }
    public bool AutoBet { get; init; }
    public float PercentBetValue { get; init; } = 0.04f;
    public long Bet { get; init; } = 1000;
    public long MaxSpins { get; init; } = 10_000;
    public int StartLevel { get; init; } = 100;
    public int EndLevel { get; init; } = 1000;

    /// <summary>Times the rewards of new levels.</summary>
    public float VideoRewardMutiplier { get; init; } = 1;

    /// <summary>The return that every game session aims at; none leaves it to the player's history.</summary>
    public double? TestRTP { get; init; }
}

public enum EStatisticFeatureType
{
    /// <summary>Fires by chance and pays a fixed win.</summary>
    Absolute = 0,

    /// <summary>Grows by a part of each bet and pays after so many spins.</summary>
    Relative = 1,
}

/// <summary>A feature game or jackpot that is added to the machine's own wins. Wins are in bets.</summary>
public sealed record FeatureGameSettings
{
    public EStatisticFeatureType FeatureType { get; init; }
    public float FeatureMultiplier { get; init; }
    public float FeatureSpinPercent { get; init; }
    public float InitJackpotMultiplier { get; init; }
    public float FeatureBetPercantage { get; init; }
    public int FeatureNumberOfSpins { get; init; } = 1;
}
