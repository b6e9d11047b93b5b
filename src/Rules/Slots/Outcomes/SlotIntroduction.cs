using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Slots;

/// <summary>Gives new players one scripted win each at a few early levels, half-way through the level. It is stored with the spin that pays it.</summary>
public sealed class SlotIntroduction
{
    private const int BigWin = 15;
    private const int MegaWin = 30;
    private const int FeatureGame = -1;

    /// <summary>Experience within the level from which the win is due, by level.</summary>
    public readonly Dictionary<int, int> BIGWIN_LEVEL_EXPERIENCE_LIST = [];
    public readonly Dictionary<int, int> MEGAWIN_LEVEL_EXPERIENCE_LIST = [];
    public readonly Dictionary<int, int> FEATURE_GAME_LEVEL_EXPERIENCE_LIST = [];

    public static SlotIntroduction Instance => World.Current.Get<SlotIntroduction>();

    public SlotIntroduction() => GenerateTutorialWinExperiences();

    public void GenerateTutorialWinExperiences()
    {
        var rules = AllDefinitions.PlayerRideOld;
        Fill(BIGWIN_LEVEL_EXPERIENCE_LIST, rules.BIGWIN_LEVELS);
        Fill(MEGAWIN_LEVEL_EXPERIENCE_LIST, rules.MEGAWIN_LEVELS);
        Fill(FEATURE_GAME_LEVEL_EXPERIENCE_LIST, rules.FEATURE_GAME_LEVELS);

        static void Fill(Dictionary<int, int> thresholds, List<int> levels)
        {
            foreach (var level in levels)
                thresholds[level] = (int)((float)ProfileHelper.GetExperienceNeedForNextLevel(level) * 0.5f);
        }
    }

    /// <summary>The scripted outcome of this spin; none leaves the spin to the brain. A negative level means the player's own.</summary>
    public WinPrototypeVo? GetPrototype(long bet, string dataId, int level = -1)
    {
        level = level < 0 ? ProfileHelper.GetPlayerLevel() : level;
        return GetOnBoardingWin(BIGWIN_LEVEL_EXPERIENCE_LIST, dataId, bet, BigWin, level)
            ?? GetOnBoardingWin(MEGAWIN_LEVEL_EXPERIENCE_LIST, dataId, bet, MegaWin, level)
            ?? GetOnBoardingWin(FEATURE_GAME_LEVEL_EXPERIENCE_LIST, dataId, bet, FeatureGame, level);
    }

    private static WinPrototypeVo? GetOnBoardingWin(Dictionary<int, int> thresholds, string dataId, long bet, int desiredMultiplier, int playerLevel)
    {
        var profile = PlayerProfile.Current;
        if (!thresholds.TryGetValue(playerLevel, out var threshold) || profile.ScriptedWins.Contains(playerLevel))
            return null;
        var gathered = profile.ExpCurLevel + ProfileHelper.GetRewardExperienceByBet(bet);
        if (gathered < threshold)
            return null;
        profile.ScriptedWins.Add(playerLevel);
        return desiredMultiplier < 0
            ? GetFeatureGamePrototypeByLevelPrefabId(dataId)
            : GetWinPrototypeByLevelPrefabId(dataId, desiredMultiplier);
    }

    /// <summary>An outcome of the machine's wanted multiplier nearest to the desired one; the later of two equally near.</summary>
    private static WinPrototypeVo? GetWinPrototypeByLevelPrefabId(string dataId, float desiredMultiplier)
    {
        var (nearest, best) = (-1f, (float)(1L << 31));
        foreach (var multiplier in WinPrototypes.Instance.GetWantedMultipliers(dataId))
        {
            var distance = MathF.Abs(desiredMultiplier - multiplier);
            if (distance <= best)
                (nearest, best) = (multiplier, distance);
        }

        return WinPrototypes.Instance.GetRandomByWinMultiplier(nearest, dataId);
    }

    private static WinPrototypeVo? GetFeatureGamePrototypeByLevelPrefabId(string dataId) =>
        WinPrototypes.Instance.GetPrototype(WinPrototypes.Instance.SlotsData[dataId].SlotStettings.FirstFeatureWin, dataId);
}
