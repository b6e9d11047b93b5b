namespace Velmarin.Rules.Player;

/// <summary>What belongs to this installation and not to the player. Stored under these names.</summary>
public sealed class GameStateVO
{
    public bool IsAudioEnabled = true;
    public long CurrentSelectedBet;

    /// <summary>The next machine to open chooses its bet itself.</summary>
    public bool CanAutoSetbetOnStart = true;
    public int LastNotificationDailyBonusId;
    public int LastNotificationLuckySpinBonusId = 300_000;
    public int AdsMetagameIndex;
    public int DoubleUpCounter;
    public int ReadySpinCounter;
    public int FreeDoubleUsed;
    public int FreeQuadUsed;

    /// <summary>Starts of the game on this device; 0 during the first one's beginning.</summary>
    public int SessionCounter;
    public int AngelSlotTutorialHelpCount;

    /// <summary>0 until drawn.</summary>
    public float SpecialOfferAngelBoxCurrentRandomBonusMultiplier;

    /// <summary>0 until drawn.</summary>
    public float SpecialOfferDevilCurrentRandomBonusMultiplier;
    public int LastNotificationCityBonusId;
    public LiveOpsVO LiveOps = new();
}

/// <summary>The player's part in the present live event.</summary>
public sealed class LiveOpsVO
{
    /// <summary>None or empty between events.</summary>
    public string? SlotID;
    public LiveOpsState State;
    public int FinishedCount;
    public float Progress;
}

public enum LiveOpsState
{
    None = 0,
    Seen = 1,
    Played = 2,
}
