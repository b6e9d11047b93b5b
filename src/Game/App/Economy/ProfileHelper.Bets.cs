using Velmarin.Game.Definitions;

namespace Velmarin.Game.App;

// Bets by machine and level.
public static partial class ProfileHelper
{
    private const long FallbackBet = 50;

    /// <summary>All bets of a table's rows, rising.</summary>
    public static List<long> GetBetList(List<BetsConfigVo> list)
    {
        List<long> bets = [.. list.SelectMany(row => new[] { row.MinBet, row.MaxBet }).Distinct().Order()];
        return bets.Count > 0 ? bets : [FallbackBet];
    }

    public static List<long> GetBetListConfig(string slotDefinitionId) => GetBetList(AllDefinitions.Economy.GetBetsConfigList(slotDefinitionId));

    public static long GetMinBetByPlayerLevel(int playerLevel, string slotDefinitionId) => GetBetRow(playerLevel, slotDefinitionId)?.MinBet ?? FallbackBet;

    public static long GetMaxBetByPlayerLevel(int playerLevel, string slotDefinitionId) => GetBetRow(playerLevel, slotDefinitionId)?.MaxBet ?? FallbackBet;

    /// <summary>The last row in the table's order that the level has reached, else the first.</summary>
    private static BetsConfigVo? GetBetRow(int playerLevel, string slotDefinitionId)
    {
        var rows = AllDefinitions.Economy.GetBetsConfigList(slotDefinitionId);
        return rows.FindLast(row => row.Level <= playerLevel) ?? rows.FirstOrDefault();
    }
}
