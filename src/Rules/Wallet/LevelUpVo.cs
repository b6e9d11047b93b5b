namespace Velmarin.Rules.Wallet;

/// <summary>The levels that one gain of experience brought.</summary>
public sealed class LevelUpVo
{
    public List<int> Levels = [];
    public int FirstLevel;
    public int LastLevel;

    /// <summary>Without the VIP bonus. Whoever pays it out asks <see cref="ProfileHelper.TakeLevelUpReward"/>, which gives it once.</summary>
    public long LevelUpReward;

    /// <summary>It took so few spins that a whole popup would disturb.</summary>
    public bool IsQuietLevelUp;
    public bool IsFirstLevelUpThisSession;

    /// <summary>Not handled yet; the end of the spin clears it.</summary>
    public bool IsLevelUp;

    public LevelUpVo()
    {
    }

    public LevelUpVo(
        bool isLevelUp, List<int> levels, int firstLevel, int lastLevel, long levelUpReward, bool isQuietLevelUp, bool isFirstLevelUpThisSession)
    {
        IsLevelUp = isLevelUp;
        Levels = levels;
        FirstLevel = firstLevel;
        LastLevel = lastLevel;
        LevelUpReward = levelUpReward;
        IsQuietLevelUp = isQuietLevelUp;
        IsFirstLevelUpThisSession = isFirstLevelUpThisSession;
    }
}
