using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Player;

/// <summary>What a special machine keeps for the player, by the machine's slot id.</summary>
public abstract class SlotIdentifyVo
{
    public string? SlotId;
}

/// <summary>What the machine of an event keeps: a record for each of its last turns, the present one before the others.</summary>
public abstract class TurnVo : SlotIdentifyVo
{
    /// <summary>None before the first turn.</summary>
    public SerializableDateTime TurnEnd;
}

internal static class MachineRecords
{
    private const int KeptTurns = 12;

    /// <summary>The machine's record, made on first use.</summary>
    public static T FindOrAdd<T>(this List<T> records, string slotId)
        where T : SlotIdentifyVo, new()
    {
        var record = records.Find(record => record.SlotId == slotId);
        if (record is null)
            records.Add(record = new() { SlotId = slotId });
        return record;
    }

    /// <summary>
    /// The machine's turn with this end is the present one. True for a new turn: its record is a copy of the last one, to be cleared.
    /// A flight or a wrong clock may only seem to end a turn: who comes back to it finds what he had.
    /// </summary>
    public static bool BeginTurn<T>(this List<T> records, string slotId, DateTime end)
        where T : TurnVo, new()
    {
        var last = records.FindOrAdd(slotId);
        if (last.TurnEnd == default(DateTime))
            last.TurnEnd = new(end);
        if (last.TurnEnd == end)
            return false;

        var turns = records.FindAll(record => record.SlotId == slotId);
        var known = turns.Find(record => record.TurnEnd == end);
        if (known is null && turns.Count == KeptTurns)
            records.Remove(turns[^1]);
        var present = known ?? SavedJson.Read<T>(SavedJson.Write(last))!;
        present.TurnEnd = new(end);
        records.Remove(present);
        records.Insert(0, present);
        return known is null;
    }
}

public sealed class AngelCollectingVo : TurnVo
{
    public long AngelJackpot;
    public List<AngelLineVo> AngelCollectedLines = [];
    public List<int> AngelJackpotCollectedSymbols = [];

    public sealed class AngelLineVo(int symbolType, List<int>? collectedLines)
    {
        public int SymbolType = symbolType;
        public List<int> CollectedLines = collectedLines ?? [];

        public AngelLineVo()
            : this(0, null)
        {
        }
    }
}

public sealed class AphroditeCollectingVo : SlotIdentifyVo
{
    public List<Item> ItemsCollected = [];

    /// <summary>Won with the last item, and not paid yet; none when none are owed.</summary>
    public FreeSpins? OwedSpins;

    public sealed class Item
    {
        public int ItemType;

        /// <summary>Symbols since the item was full.</summary>
        public int CurrentCount;

        /// <summary>It was full since all of them were.</summary>
        public bool Completed;
    }

    public sealed class FreeSpins
    {
        public int Spins;

        /// <summary>That will come in them.</summary>
        public int Wilds;
    }
}

public sealed class AphroditeFeatureGameVo : SlotIdentifyVo
{
    public long CurrentJackpot;
}

public sealed class SizzlingJackpotCollectingVo : SlotIdentifyVo
{
    public long LastBet = -1;
    public int FreeSpins;
    public List<Item> Jackpots = [];

    /// <summary>The jackpot whose wheel hasn't paid yet; none when none is owed.</summary>
    public string? OwedWheel;
    public long OwedWheelBet;

    /// <summary>Where that wheel stops, and the coins it pays there; 0 before it turns.</summary>
    public int OwedWheelField;
    public long OwedWheelCoins;

    public sealed class Item
    {
        public string? JackpotId;
        public float Counter;
        public int TotalCollectedCount;
        public int SpinIndexSiceLastJackpot;

        /// <summary>The bet whose symbol has filled it; 0 until then. It breaks open once that symbol is collected.</summary>
        public long FilledAt;
    }
}

public sealed class TigersCollectingVo : SlotIdentifyVo
{
    public long Jackpot;

    /// <summary>Eyes since the last jackpot.</summary>
    public int JackpotCounter;
    public int EyeNextCounter;
}

public sealed class DevilFeatureGameVo : TurnVo
{
    public long Jackpot;
    public int HPCurrent;
    public long TotalBetCoins;
    public long TotalBankrotCoins;
    public bool BankrotMiniGame;
    public long BankrotBet;
    public int MiniGameDevilNumber;
    public int MiniGamePlayerNumber;

    /// <summary>What the devil asks for; 0 unless he has won the last throw.</summary>
    public long MiniGameLoss;
    public int BalanceWinNumber;
    public int DevilTotalWins;
    public int PlayerTotalWins;
}
