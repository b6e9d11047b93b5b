namespace Velmarin.Rules.Balance;

/// <summary>The main balance table. Table numbers become coins or gems when they are multiplied by <see cref="ECO_MULTIPLIER"/>.</summary>
public partial class Economy
{
    public long ECO_MULTIPLIER = 100;

    // Bets.
    /// <summary>The share of the coins that a machine's first bet takes.</summary>
    public float BET_PERCENT_ON_START = 0.025f;

    /// <summary>A bet below this share of the coins brings the hint that more is open.</summary>
    public float BET_RECOMEDATION = 0.05f;

    /// <summary>Bets above the level's maximum are open while the coins pay for this many of them.</summary>
    public float SUPERBET_UNLOCK_CREDIT_MULTIPLIER = 10;
    public float SUPERBET_UNLOCK_PLAYER_LEVEL = 20;

    // The experience curve.
    /// <summary>A level that takes fewer spins passes quietly.</summary>
    public int LEVEL_UP_QUIET_MIN_SPINS = 6;
    public int MAX_PLAYER_LEVEL_DEFINED = 1000;
    public long EXP_OFFSET;
    public float EXP_BASE = 500;
    public long LEVEL_POINT = 100;

    // City and gems.
    /// <summary>No building's price course falls lower.</summary>
    public long MINIMUM_COURSE = 10;
    public long GEMS_OFFSET;
    public double GEMS_BASE = 4.7;
    public long GEMS_LEVEL_POINT = 1000;
    public long GEMS_MIN = 10;

    // From how many bets on a win is what.
    public int FIRE_WIN_MULTIPLIER_MIN = 5;
    public int BigWinMultiplierMinAnalytics = 10;
    public int MegaWinMultiplierMinAnalytics = 20;
    public int HugeWinMultiplierMinAnalytics = 40;

    public long EXP_POINT => ECO_MULTIPLIER * 20_000_000;
    public long GEMS_POINT => ECO_MULTIPLIER * 1_000;

    public virtual Economy Init() => this;

    /// <summary>Seconds between two free spins of the lucky wheel.</summary>
    public long GetTimeForLuckyWheelSeconds() => 20 * 3600;

    /// <summary>Seconds between two bonuses of the shop.</summary>
    public long GetShopDailyBonusSeconds() => 20 * 3600;

    /// <summary>Seconds that a free joker friend stays.</summary>
    public float GetTimeForJokerFriendFree() => 3 * 24 * 3600;
}
