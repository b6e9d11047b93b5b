/*
 * Data carriers without behaviour: ExtraCurrencyVO is a class with changeable fields and compares
 * by reference, while the records compare by value.
 */
namespace Velmarin.Later.Player;

// Records that nothing keeps yet.

public sealed class ExtraCurrencyVO
{
    public string? Id;
    public long Value;
}

public sealed record PlayerLevelVO(int LevelID, int NeedXp, int RewardCoins, int UnlockTableId, int MaxBet, bool IsMaxLevel);

public sealed record BetWinStatVO(long Bet, float WinMultiplier, long CreditsWin, long CreditsBallanceChange);

public sealed record ABTestVO(string TestId, string TestVariant);
