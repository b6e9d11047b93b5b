namespace Velmarin.Rules.Balance;

/// <summary>Where the lobby shows a machine.</summary>
public enum ESlotCategory
{
    DontShow = 0,
    Classic = 1,
    LiveOps = 2,

    /// <summary>Opens from the tile of a smaller machine with the same jackpots.</summary>
    Jackpot = 3,
    JackpotNew = 4,
    Social = 5,
    MiniEvents = 6,
}

/// <summary>One machine of the catalogue.</summary>
public class SlotsDefinition(
    string slotId,
    string levelPrefabId,
    string payTablePrefabId,
    string spriteIconUrl,
    string spriteUnlockedIconUrl,
    string tittle,
    int levelNeed,
    string size,
    int currencyId,
    ESlotCategory category,
    bool canPromo,
    JackpotDisplayDef[]? jackpotDisplayDef = null)
{
    public const string SIZE_2x2 = "Size2x2";
    public const string SIZE_2x4 = "Size2x4";
    public const string SIZE_3x4 = "Size3x4";
    public const string GAME_EVENT_2x4 = "GameEvent2x4";

    /// <summary>The machine's name in every table and saved record.</summary>
    public string _SlotId = slotId;

    /// <summary>Names the machine's outcomes and settings.</summary>
    public string SlotDataLevelPrefabId = levelPrefabId;

    /// <summary>The template of the open machine.</summary>
    public string _LevelPrefabId = levelPrefabId;
    public string _PayTablePrefabId = payTablePrefabId;
    public string _SpriteIconURL = spriteIconUrl;
    public string _SpriteUnlockedIconUrl = spriteUnlockedIconUrl;
    public string _Tittle = tittle;
    public int _LevelNeed = levelNeed;

    /// <summary>Of the lobby tile.</summary>
    public string _Size = size;

    /// <summary>A part of every bet is paid in this currency.</summary>
    public int _CurrencyId = currencyId;
    public bool _CanPromo = canPromo;
    public Sound? _Soundtrack;
    public ESlotCategory _Category = category;

    /// <summary>Rich players may bet more than their level allows.</summary>
    public bool _SuperBetEnabled = true;

    /// <summary>Its tile may be marked as the newest machine that was never played.</summary>
    public bool _CanBeNew = true;

    /// <summary>Jackpots shown on the tile, by rising level.</summary>
    public JackpotDisplayDef[]? _JackpotDisplayDef = jackpotDisplayDef;

    /// <summary>Makes the player's record of the machine when there is none.</summary>
    public virtual void Init()
    {
    }

    public SlotsDefinition SuperBet(bool enable)
    {
        _SuperBetEnabled = enable;
        return this;
    }

    public SlotsDefinition SetSlotDataLevelPrefabId(string slotDataId)
    {
        SlotDataLevelPrefabId = slotDataId;
        return this;
    }
}

/// <summary>A jackpot that a tile shows to players from a level on.</summary>
public sealed record JackpotDisplayDef(string SlotID, string JackpotID, int LevelNeeded);
