namespace Velmarin.Rules.Balance;

/// <summary>The bets that open at a player level, in coins.</summary>
public sealed record BetsConfigVo(long Level, long MinBet, long MaxBet);

/// <summary>The bet table of one machine, or of all that have none.</summary>
public sealed record BetsConfigDefinitionVo(string SlotId, List<BetsConfigVo> BetsConfigList);

/// <summary>The experience that a level needs, in place of the curve.</summary>
public sealed record LevelExpDefinition(long Level, long ExperienceNeeded);
