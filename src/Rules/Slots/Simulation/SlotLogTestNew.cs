using Velmarin.Rules.Balance;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Slots;

/// <summary>Simulates players on a machine, several at a time, for tuning the economy.</summary>
public sealed class SlotLogTestNew(SlotTestSettings testSettings, Catalogue catalogue)
{
    public int MaxThreads { get; init; } = 8;
    public ulong Seed { get; init; } = 1;

    /// <summary>One line a spin for one player, or one a player; the same for the same seed.</summary>
    /// <remarks>A spin line: number, level, balance before, bet, win, balance after, lower, upper and extreme limit,
    /// experience so far, level after, reward. A player's: spins, last balance, level, rewards, highest and lowest balance, trend.</remarks>
    public List<string> RunTest(string slotId, string dataId)
    {
        var players = new List<string>[testSettings.MoreIterations ? Math.Max(0, testSettings.Iterations) : 1];
        Parallel.For(0, players.Length, new ParallelOptions { MaxDegreeOfParallelism = MaxThreads }, index =>
            players[index] = new SlotTestIteration(testSettings, slotId, dataId, catalogue, Seed * 1_000_003 + (ulong)index).Run());
        return [.. players.SelectMany(lines => lines)];
    }

    /// <summary>The level's bet nearest to a part of the coins; the larger one of two.</summary>
    public static long GetAutoBetByPercent(float creditPercent, long credit, int level) =>
        BetInfoVo.GetNearest(GetAcutalBetList(level, credit), credit, creditPercent);

    /// <summary>The level's bets, and the super bets that the coins allow.</summary>
    public static List<long> GetAcutalBetList(int playerLevel, long currency)
    {
        const string machine = "default";
        var economy = AllDefinitions.Economy;
        var bets = ProfileHelper.GetAcutalBetListWithoutSuperBet(playerLevel, currency, machine);
        var highest = bets[^1];
        if (playerLevel < economy.SUPERBET_UNLOCK_PLAYER_LEVEL || currency / highest < economy.SUPERBET_UNLOCK_CREDIT_MULTIPLIER)
            return bets;
        bets = [.. bets];
        foreach (var bet in ProfileHelper.GetBetListConfig(machine).Where(bet => bet > highest))
        {
            bets.Add(bet);
            if (currency / bet < economy.SUPERBET_UNLOCK_CREDIT_MULTIPLIER)
                break;
        }

        return bets;
    }
}
