using Velmarin.Game.Definitions;

namespace Velmarin.Game.App;

// Experience and levels.
public static partial class ProfileHelper
{
    private static UserProfileVo Profile => UserModel.Instance.UserProfileVo;

    public static int GetPlayerLevel() => Profile.PlayerLevel;

    /// <summary>What fills a level: the table's value for the first ones, then a curve.</summary>
    public static long GetExperienceNeedForNextLevel(int currentPlayerLevel)
    {
        var economy = AllDefinitions.Economy;
        var level = Math.Min(currentPlayerLevel, economy.MAX_PLAYER_LEVEL_DEFINED);
        if (economy.GetLevelExperienceOverrideList().FindLast(row => row.Level == level) is { } row)
            return row.ExperienceNeeded;
        var steepness = Math.Pow(economy.EXP_BASE, Math.Log10((double)level / economy.LEVEL_POINT));
        return (long)(economy.EXP_OFFSET + (economy.EXP_POINT - economy.EXP_OFFSET) * steepness);
    }

    /// <summary>A spin's experience is its bet.</summary>
    public static long GetRewardExperienceByBet(long bet) => bet;

    /// <summary>The filled part of the level, from 0 to 1.</summary>
    public static float GetLevelProgress() => (float)Profile.ExpCurLevel / GetExperienceNeedForNextLevel(Profile.PlayerLevel);
}
