namespace Velmarin.Rules.Wallet;

/// <summary>The bets open to the player on the current machine.</summary>
public sealed class BetInfoVo
{
    /// <summary>The machine that the bets belong to.</summary>
    public string? SlotDefinitionId;
    public long MinBet;
    public long MaxBet;

    /// <summary>The highest bet usable now.</summary>
    public long MaxSuperBet;

    /// <summary>Every bet of the machine at any level, rising.</summary>
    public List<long> BetListAll = [];

    /// <summary>From the level's smallest to its largest.</summary>
    public List<long> BetListByLevel = [];

    /// <summary>Above the level's largest, for rich players.</summary>
    public List<long> BetListSuperBet = [];

    /// <summary>The bet nearest to a part of the coins; of two equally near the larger. The bets rise.</summary>
    public static long GetNearest(List<long> bets, long coins, float part)
    {
        var target = (long)(coins * part);
        var nearest = bets[0];
        foreach (var bet in bets)
        {
            if (Math.Abs(bet - target) <= Math.Abs(nearest - target))
                nearest = bet;
        }

        return nearest;
    }
}
