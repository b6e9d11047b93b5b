using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

// Experience and levels.
public static partial class ProfileHelper
{
    /// <summary>The device's first spins bring no experience while the reward layer is open.</summary>
    private const int SpinsWithoutExperience = 5;

    public static int GetPlayerLevel() => Profile.PlayerLevel;
    public static int GetPlayerSession() => Profile.SessionCounter;

    /// <summary>What fills a level: the table's value for the first ones, then a curve. Never 0, also for a level that doesn't exist.</summary>
    public static long GetExperienceNeedForNextLevel(int currentPlayerLevel)
    {
        var economy = AllDefinitions.Economy;
        var level = Math.Clamp(currentPlayerLevel, 1, economy.MAX_PLAYER_LEVEL_DEFINED);
        if (economy.GetLevelExperienceOverrideList().FindLast(row => row.Level == level) is { } row)
            return row.ExperienceNeeded;
        var steepness = Math.Pow(economy.EXP_BASE, Math.Log10((double)level / economy.LEVEL_POINT));
        return (long)(economy.EXP_OFFSET + (economy.EXP_POINT - economy.EXP_OFFSET) * steepness);
    }

    /// <summary>The coins for reaching a level.</summary>
    public static long GetLevelUpRewardByPlayerLevel(int playerLevel) =>
        LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(playerLevel, AllDefinitions.Economy.GetIncomeLevelUpProgressIntervals());

    /// <summary>A spin's experience is its bet, unless a booster is on.</summary>
    public static long GetRewardExperienceByBet(long bet)
    {
        GetBooster<XPBoosterModificator>()?.Calculate(ref bet);
        return bet;
    }

    /// <summary>The filled part of the level, from 0 to 1.</summary>
    public static float GetLevelProgress() => (float)Profile.ExpCurLevel / GetExperienceNeedForNextLevel(Profile.PlayerLevel);

    public static void AddExperience(long experience, string levelId)
    {
        var isRewardLayerOpen = World.Current.Outside.RewardCash.Status == RewardStatus.Open;
        if (isRewardLayerOpen && World.Current.Storage.Settings.Int(FirstSpins.Key) <= SpinsWithoutExperience)
            return;
        Profile.ExpTotal += experience;
        Profile.ExpCurLevel += experience;
        PlayerProfile.MarkChanged();
        RecountLevelUp(experience);
    }

    /// <summary>Turns gathered experience into levels, and tells all of them at once.</summary>
    public static void RecountLevelUp(long lastExperience)
    {
        var need = GetExperienceNeedForNextLevel(Profile.PlayerLevel);
        if (Profile.ExpCurLevel >= need)
        {
            var spins = lastExperience == 0 ? 0 : need / lastExperience;
            var gained = GetExperienceInfo(Profile.PlayerLevel, Profile.ExpCurLevel);
            var first = Profile.PlayerLevel + 1;
            Profile.ExpCurLevel -= gained._UsedExperince;
            Profile.PlayerLevel = gained._MaxLevel;
            Profile.UnpaidLevelUpReward += GetBooster<LevelUpVipModificator>()?.CalculateReturn(gained._RewardFromLevelUps) ?? gained._RewardFromLevelUps;
            LocalStorage.Save(Profile.PlayerLevel, AllDefinitions.FACEBOOK_LOGIN_SKIP_LEVEL_ID);
            Run.LastLevelUp = new LevelUpVo(
                isLevelUp: true,
                [.. Enumerable.Range(first, gained._Levels)],
                first,
                gained._MaxLevel,
                gained._RewardFromLevelUps,
                isQuietLevelUp: spins < AllDefinitions.Economy.LEVEL_UP_QUIET_MIN_SPINS,
                isFirstLevelUpThisSession: LastLevelUpInfo.Levels.Count == 0);
            PlayerProfile.MarkChanged();
            SIGNAL_LEVEL_UP.Dispatch(LastLevelUpInfo);
        }

        SIGNAL_USER_PROFILE_CHANGED.Dispatch();
    }

    /// <summary>What <see cref="TakeLevelUpReward"/> would answer.</summary>
    public static long GetUnpaidLevelUpReward() => Profile.UnpaidLevelUpReward;

    /// <summary>
    /// The rewards of all level-ups that were not paid out yet, with the VIP bonus; the next call answers 0. The caller adds
    /// them to the balance in the same frame. What nobody took is paid at the next start. An advert may have multiplied them.
    /// </summary>
    public static long TakeLevelUpReward(float times = 1)
    {
        var reward = (long)(Profile.UnpaidLevelUpReward * (decimal)times);
        Profile.UnpaidLevelUpReward = 0;
        PlayerProfile.MarkChanged();
        return reward;
    }

    /// <summary>The levels that experience would bring, without touching the profile.</summary>
    public static ExperienceInfo GetExperienceInfo(int playerLevel, long currenctExperience)
    {
        var (level, used, reward) = (playerLevel, 0L, 0L);
        for (var need = GetExperienceNeedForNextLevel(level); currenctExperience - used >= need; need = GetExperienceNeedForNextLevel(level))
        {
            used += need;
            level++;
            reward += GetLevelUpRewardByPlayerLevel(level);
        }

        return new(level - playerLevel, level, reward, used);
    }

    public readonly record struct ExperienceInfo(int _Levels, int _MaxLevel, long _RewardFromLevelUps, long _UsedExperince);
}
