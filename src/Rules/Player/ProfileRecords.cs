using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Player;

/// <summary>How far a stored profile has been brought to the present layout.</summary>
public enum MigrationStatus
{
    NonDecided = 0,
    CanMigrate = 1,
    CanNotMigrate = 2,
    MigrationInProgress = 3,
    Migrated = 4,
}

/// <summary>A progressive jackpot's state.</summary>
public sealed class JackpotVO
{
    public string? JackpotId;
    public double EndJackpot;
    public double CurrentJackpot;

    /// <summary>Older layout.</summary>
    public DateTime UpdateTimeJackpot;
    public SerializableDateTime UpdateTimeJackpotNew;
}

/// <summary>How often an offer was shown since the last reset.</summary>
public sealed class SpecialOfferVO
{
    public string? _SpecialOfferId;
    public int _Impresions;

    /// <summary>What the player last wanted to buy here. Of several offers that sell it only the last one he chose remembers it.</summary>
    public string? AskedProduct;
}

/// <summary>A player's statistics on one machine, and the free spins it still owes.</summary>
public sealed class SlotsStatsVO
{
    public string? SlotId;
    public long Spins;
    public long OpenGame;

    /// <summary>Runs in which it was opened at least once.</summary>
    public long OpenGameOnceInSession;
    public FreeSpinsVo FreeSpinsData = new();
}

public sealed class FreeSpinsVo
{
    public int Count;
    public long Bet;
    public long TotalWin;
}

/// <summary>Older layout of <see cref="AngelCollectingVo.AngelLineVo"/>.</summary>
public sealed class AngelLineVo(int symbolType, List<int>? collectedLines)
{
    public int SymbolType = symbolType;
    public List<int> CollectedLines = collectedLines ?? [];

    public AngelLineVo()
        : this(0, null)
    {
    }
}
