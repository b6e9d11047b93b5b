using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Balance;

/// <summary>The way to all balance tables of this run. They are the plain ones until the profile is complete.</summary>
public static partial class AllDefinitions
{
    public const int FACEBOOK_LOGIN_SKIP_LEVEL = 120;

    /// <summary>The save id of the player's level.</summary>
    public const string FACEBOOK_LOGIN_SKIP_LEVEL_ID = "FACEBOOK_LOGIN_SKIP_LEVEL_ID";

    /// <summary>Data ids of all machines. Without effect at present.</summary>
    public static readonly IReadOnlyList<string> SupportedSlots =
    [
        "Sizzling", "Books", "Books6", "Multiplay81", "DevilNew", "TigersNew", "SizzlingJackpotNew", "JokerPlus2New", "GoldRoyalNew",
        "ChipRunnerNew", "MegaJokerNew", "JewelleryNew", "LuckyNew", "DeepSeaNew", "AngelNew", "Social", "Aphrodite", "GoldenPyramid",
        "Vampire", "Lepricon", "AztecJackpot",
    ];

    private static readonly int[] TestGroups = [0, 14, 15, 16];

    public static Economy Economy => Tables.Economy;
    public static Onboarding Onboarding => Tables.Onboarding;
    public static Advertisements Advertisements => Tables.Advertisements;
    public static InAppPurchases InAppPurchases => Tables.InAppPurchases;
    public static PlayerRideOld PlayerRideOld => Tables.PlayerRideOld;
    public static JackpotSlot JackpotSlot => Tables.JackpotSlot;
    public static AngelSlot AngelSlot => Tables.AngelSlot;
    public static DevilSlot DevilSlot => Tables.DevilSlot;
    public static BooksSlot BooksSlot => Tables.BooksSlot;
    public static SocialConfig Social => Tables.Social;

    private static BalanceTables Tables => World.Current.Get<State>().Tables;

    /// <summary>Builds the tables anew for the player's test group, and brings an older profile to the present layout.</summary>
    public static void Init()
    {
        var profile = PlayerProfile.Current;
        SetupGroups(profile);
        MigrateGroups(profile);
        OverrideConfigsForGroup(profile.TestGroup);
        MigrateDataStructure();
    }

    /// <summary>Gives every test group its own tables, from the next reading on.</summary>
    public static void OverrideConfigsForGroup(int group) => World.Current.Get<State>().Tables = new(group);

    /// <summary>New players are spread over the groups; older ones without a group see the plain tables.</summary>
    private static void SetupGroups(UserProfileVo profile)
    {
        if (profile.TestGroup != -1)
            return;
        profile.TestGroup = profile.SessionCounter == 1 ? Randomizer.RandomFromArray(TestGroups) : 0;
        Reports.GroupChosen.Dispatch($"{profile.TestGroup}");
    }

    /// <summary>Groups that have ended see the plain tables.</summary>
    private static void MigrateGroups(UserProfileVo profile)
    {
        if (profile.TestGroup is 14 or 15 or 16)
            return;
        Reports.GroupChosen.Dispatch($"{profile.TestGroup}_to_0");
        profile.TestGroup = 0;
    }

    private sealed class State
    {
        public BalanceTables Tables { get; set; } = new();
    }
}
