/*
 * Checks what AllDefinitions.Init does to a profile: it settles the test group, picks the tables
 * that go with it and moves older data into the lists kept for each machine. Tests set the fields
 * of the current profile first, call Init, then read the same object again. Some cases make
 * BalanceTables directly, as they need only a group and no profile.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Tests.Balance;

/// <summary>Which tables a player sees, and what becomes of an older profile.</summary>
public sealed class TestGroupTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly UserProfileVo profile;

    /// <summary>
    /// Field initialisers run before this body, so the driver's world already exists when the
    /// current profile is read.
    /// </summary>
    public TestGroupTests() => profile = PlayerProfile.Current;

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// Groups 14 to 16 stay. A number no longer in use, such as 3, falls back to 0 even in the
    /// first session, and so does a player without a group (-1) who is past it.
    /// </summary>
    [Theory]
    [InlineData(-1, 2, 0)]
    [InlineData(3, 1, 0)]
    [InlineData(14, 9, 14)]
    [InlineData(15, 9, 15)]
    [InlineData(16, 9, 16)]
    public void A_group_stays_unless_it_has_ended(int stored, int session, int expected)
    {
        (profile.TestGroup, profile.SessionCounter) = (stored, session);
        AllDefinitions.Init();
        Assert.Equal(expected, profile.TestGroup);
        // Group 16 joins the two experiments: the economy and products of 15 with the adverts of
        // 14.
        Assert.Equal(expected is 15 or 16, AllDefinitions.Economy is EconomyC);
        Assert.Equal(expected is 15 or 16, AllDefinitions.InAppPurchases is InAppPurchasesC);
        Assert.Equal(expected is 14 or 16, AllDefinitions.Advertisements is AdvertisementsA);
    }

    /// <summary>An offer whose products one table misses never comes to its groups.</summary>
    [Fact]
    public void Every_group_is_sold_the_same_kinds_of_products()
    {
        // Compares only which categories exist, sorted, so the groups may differ in the number and
        // order of products.
        Assert.Equal(Kinds(0), Kinds(15));

        static IEnumerable<string> Kinds(int group) =>
            new BalanceTables(group).InAppPurchases.GetAllGameProducts().Select(product => product.CategoryId).Distinct().Order();
    }

    [Fact]
    public void New_players_are_spread_evenly()
    {
        // A group is drawn only in the first session; later a -1 simply becomes 0.
        profile.SessionCounter = 1;
        var groups = new List<int>();
        for (var i = 0; i < 400; i++)
        {
            // Without this a drawn group such as 14 would stay for the rest of the loop.
            profile.TestGroup = -1;
            AllDefinitions.Init();
            groups.Add(profile.TestGroup);
        }

        Assert.Equal([0, 14, 15, 16], groups.Distinct().Order());
        // 400 draws over four groups make 100 each on average. The spread is about 9, so a range
        // of 40 either way hardly ever fails by chance.
        Assert.All(groups.CountBy(group => group), group => Assert.InRange(group.Value, 60, 140));
    }

    /// <summary>
    /// Group 14 decides by kind and country together: banners are off in DE while rewarded adverts
    /// still run there, and interstitials are off in UK but not in FR.
    /// </summary>
    [Theory]
    [InlineData(0, EAdType.Banner, "DE", true)]
    [InlineData(14, EAdType.Banner, "DE", false)]
    [InlineData(14, EAdType.Intersticial, "UK", false)]
    [InlineData(14, EAdType.Intersticial, "FR", true)]
    [InlineData(14, EAdType.Rewarded, "DE", true)]
    public void Adverts_by_group_and_country(int group, EAdType kind, string country, bool allowed) =>
        Assert.Equal(allowed, new BalanceTables(group).Advertisements.AD_ENABLED[kind].IsAllowed(country));

    [Fact]
    public void A_new_profile_gets_its_machine_records()
    {
        (profile.SessionCounter, profile.Version) = (1, 7);
        AllDefinitions.Init();
        Assert.Equal((MigrationStatus.Migrated, 8), (profile.UserProfileMigration, profile.Version));
        Assert.Equal("SlotDefAngelNew", Assert.Single(profile.AngelCollectings).SlotId);
        Assert.Equal("SlotDefDevilNew", Assert.Single(profile.DevilFeatureGames).SlotId);
        Assert.Equal("SlotDefTigersNew", Assert.Single(profile.TigersCollectings).SlotId);
        // No old jackpot counter was set, so there is nothing to carry over and no record is made.
        Assert.Empty(profile.JackpotCollectings);

        // A second Init must find the profile already at version 8 and not raise it again.
        AllDefinitions.Init();
        Assert.Equal(8, profile.Version);
    }

    [Fact]
    public void An_old_profile_is_carried_over()
    {
        var timer = new TimerInfoVO { _Id = "wheel", _ExpirateDateTime = new(2020, 2, 3) };
        // From here to Init only the older fields are filled, one for each kind of data that has
        // to move.
        profile.SessionCounter = 40;
        profile.TimeManagerState._RunningTimer["wheel"] = timer;
        profile.TimeManagerState._TimeStamp["login"] = 1_580_000_000;
        profile.JackpotMajorCounter = 12.5f;
        profile.AngelCollectedLines.Add(new(4, [1, 2]));
        profile.DevilHPCurrent = 3;
        profile.TigersJackpot = 900;
        // Four cases: an old number that has a new name, one that has none, a name already in the
        // new form, and no name at all.
        profile.SocialHistory.AddRange([new() { TournamentType = "5" }, new() { TournamentType = "7" }, new() { TournamentType = "SlotDefSocialNovice" }, new()]);
        AllDefinitions.Init();

        var running = Assert.Single(profile.TimeManagerState.RunningTimers);
        // The timer object itself is moved, not copied, and its older date field now shows through
        // Expiration.
        Assert.Same(timer, running.TimerInfo);
        Assert.Equal(("wheel", new DateTime(2020, 2, 3)), (running.Id, timer.Expiration.DateTime));
        Assert.Equal(1_580_000_000, Assert.Single(profile.TimeManagerState.TimeStamps).Stamp);
        // The counters stand in the order minor, major, grand; only major had a value.
        Assert.Equal([0, 12.5f, 0], Assert.Single(profile.JackpotCollectings).Jackpots.Select(jackpot => jackpot.Counter));
        Assert.Equal([1, 2], Assert.Single(Assert.Single(profile.AngelCollectings).AngelCollectedLines).CollectedLines);
        Assert.Equal((3, 900), (profile.DevilFeatureGames[0].HPCurrent, profile.TigersCollectings[0].Jackpot));
        // Only "5" is translated; the others keep their value and the list its order.
        Assert.Equal(["SlotDefSocialGrandmaster", "7", "SlotDefSocialNovice", null], profile.SocialHistory.Select(history => history.TournamentType));
    }

    [Fact]
    public void Jackpot_counters_begin_where_single_precision_puts_them()
    {
        // The big machine starts at half the values of the small one, and its spin indexes follow
        // the same rule except for minor: 212 against 100. That 212 is the expected result and
        // must not be rounded to 200.
        var jackpots = new JackpotSlot().Init();
        Assert.Equal(
            (212, 400, 600, 100, 200, 300),
            (jackpots.SIZZLING_JACKPOT_SMALL_MINOR_SPIN_INDEX_START_VALUE, jackpots.SIZZLING_JACKPOT_SMALL_MAJOR_SPIN_INDEX_START_VALUE,
                jackpots.SIZZLING_JACKPOT_SMALL_GRAND_SPIN_INDEX_START_VALUE, jackpots.SIZZLING_JACKPOT_BIG_MINOR_SPIN_INDEX_START_VALUE,
                jackpots.SIZZLING_JACKPOT_BIG_MAJOR_SPIN_INDEX_START_VALUE, jackpots.SIZZLING_JACKPOT_BIG_GRAND_SPIN_INDEX_START_VALUE));
        Assert.Equal(
            (17.5f, 70f, 210f, 8.75f, 35f, 105f),
            (jackpots.SIZZLING_JACKPOT_SMALL_MINOR_START_VALUE, jackpots.SIZZLING_JACKPOT_SMALL_MAJOR_START_VALUE,
                jackpots.SIZZLING_JACKPOT_SMALL_GRAND_START_VALUE, jackpots.SIZZLING_JACKPOT_BIG_MINOR_START_VALUE,
                jackpots.SIZZLING_JACKPOT_BIG_MAJOR_START_VALUE, jackpots.SIZZLING_JACKPOT_BIG_GRAND_START_VALUE));
    }
}
