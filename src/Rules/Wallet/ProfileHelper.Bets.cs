using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

// Bets by machine and level.
public static partial class ProfileHelper
{
    private const long FallbackBet = 50;

    private static SlotsDefinition? Machine => SlotsFactory.ChosenMachine;

    /// <summary>All bets of a table's rows, rising.</summary>
    public static List<long> GetBetList(List<BetsConfigVo> list)
    {
        List<long> bets = [.. list.SelectMany(row => new[] { row.MinBet, row.MaxBet }).Distinct().Order()];
        return bets.Count > 0 ? bets : [FallbackBet];
    }

    public static List<long> GetBetListConfig(string slotDefinitionId) => GetBetList(AllDefinitions.Economy.GetBetsConfigList(slotDefinitionId));

    public static long GetMinBetByPlayerLevel(int playerLevel, string slotDefinitionId) => GetBetRow(playerLevel, slotDefinitionId)?.MinBet ?? FallbackBet;

    public static long GetMaxBetByPlayerLevel(int playerLevel, string slotDefinitionId) => GetBetRow(playerLevel, slotDefinitionId)?.MaxBet ?? FallbackBet;

    /// <summary>The latest level-up has opened a larger bet at a machine.</summary>
    public static bool HasNewMaxBet(string slotDefinitionId) =>
        GetMaxBetByPlayerLevel(Profile.PlayerLevel, slotDefinitionId) > GetMaxBetByPlayerLevel(LastLevelUpInfo.FirstLevel - 1, slotDefinitionId);

    /// <summary>The bets that the level opens. The coins don't matter.</summary>
    public static List<long> GetAcutalBetListWithoutSuperBet(int playerLevel, long currency, string slotDefinitionId) => Between(
        GetBetListConfig(slotDefinitionId),
        GetMinBetByPlayerLevel(playerLevel, slotDefinitionId),
        GetMaxBetByPlayerLevel(playerLevel, slotDefinitionId));

    /// <summary>Brings <see cref="BetInfo"/> up to date with machine, level and coins.</summary>
    public static void RefreshBetInfo(bool onInit, string currencyDispatcher = CurrencyDispatcher.DEFAULT)
    {
        var slotId = Machine?._SlotId ?? "default";
        if (onInit || BetInfo.SlotDefinitionId != slotId) // the player may have chosen another machine without opening it yet
        {
            BetInfo.SlotDefinitionId = slotId;
            BetInfo.BetListAll = GetBetListConfig(slotId);
        }

        BetInfo.MinBet = GetMinBetByPlayerLevel(Profile.PlayerLevel, slotId);
        BetInfo.MaxBet = GetMaxBetByPlayerLevel(Profile.PlayerLevel, slotId);
        BetInfo.BetListByLevel = Between(BetInfo.BetListAll, BetInfo.MinBet, BetInfo.MaxBet);
        BetInfo.BetListSuperBet = Machine is { _SuperBetEnabled: true } ? GetSuperBets(BetInfo.BetListAll, BetInfo.MaxBet) : [];
        BetInfo.MaxSuperBet = BetInfo.BetListSuperBet.LastOrDefault(BetInfo.MaxBet);
    }

    /// <summary>
    /// The bet to open the current machine with: the player's own, or the next lower one that is possible there. His own stays
    /// what it was: other machines may have it.
    /// </summary>
    public static long GetLastUsedBet(string slotDefinitionId)
    {
        RefreshBetInfo(onInit: true);
        var bet = Math.Min(SlotsFactory.OpeningBet ?? GameModel.Instance._GameState.CurrentSelectedBet, BetInfo.MaxSuperBet);
        return Math.Max(BetInfo.BetListAll.FindLast(possible => possible <= bet), BetInfo.MinBet);
    }

    /// <summary>Bets above the level's largest: all that the coins cover many times, and one more.</summary>
    private static List<long> GetSuperBets(List<long> all, long maxBet)
    {
        var economy = AllDefinitions.Economy;
        var bets = new List<long>();
        if (Profile.PlayerLevel < economy.SUPERBET_UNLOCK_PLAYER_LEVEL || !IsRich(maxBet))
            return bets;
        foreach (var bet in all.Where(bet => bet > maxBet))
        {
            bets.Add(bet);
            if (!IsRich(bet))
                break;
        }

        return bets;

        bool IsRich(long bet) => bet > 0 && Profile.SoftCurrency / bet >= economy.SUPERBET_UNLOCK_CREDIT_MULTIPLIER;
    }

    private static List<long> Between(List<long> bets, long min, long max) => bets.FindAll(bet => min <= bet && bet <= max);

    /// <summary>The last row in the table's order that the level has reached, else the first.</summary>
    private static BetsConfigVo? GetBetRow(int playerLevel, string slotDefinitionId)
    {
        var rows = AllDefinitions.Economy.GetBetsConfigList(slotDefinitionId);
        return rows.FindLast(row => row.Level <= playerLevel) ?? rows.FirstOrDefault();
    }
}
