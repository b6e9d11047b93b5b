namespace Velmarin.Game.App;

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
}
