/*
 * Plays whole stretches of a city's life through its rules: repairing, collecting, buying,
 * selling, saving and crashing. A test that needs a restart opens several CityRun objects one
 * after the other on the same folder, and what was not saved before a run is disposed must be gone
 * in the next. Profile, storage and timers are reached through static members, so one run is
 * disposed before the next begins. The long test at the end draws random moves and checks after
 * each that gems, incomes and timers still agree.
 */
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;
using static Velmarin.Rules.Tests.City.CityRun;

namespace Velmarin.Rules.Tests.City;

/// <summary>A player and his city, over days and restarts.</summary>
public sealed class CityLifeTests : IDisposable
{
    private const string Key = "CityBuilderStorageVO";

    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_repaired_building_pays_at_once_and_every_three_hours()
    {
        using var run = new CityRun();
        Assert.Equal((40_000, 1_200, 10_800), (Profile.ExtraCurrency1, Profile.ExtraCurrency1Spent, CityHelper.GetCityReadyForRewardTime()));
        var bank = Building("BuildingBank");
        // Uses up a turn that may be waiting, so that the one found below can come only from the
        // new status.
        LuckySpin.Take();
        Assert.True(CityRules.TryToUpgradeBuilding(bank.UniqId));
        Assert.True(LuckySpin.IsReady()); // a new status brings a turn of the wheel
        // The repair costs 10,000: 40,000 falls to 30,000, and the 1,200 spent before grow to
        // 11,200.
        Assert.Equal((30_000, 11_200, false, 1), (Profile.ExtraCurrency1, Profile.ExtraCurrency1Spent, bank.IsDestoroyed, bank.CurrentBuildingLevel));
        Assert.Equal(2, ProfileHelper.GetCityStatus()._Status);

        var income = IncomeControler.Instance!;
        // The tuple is filled from left to right: the first call takes the income, the second
        // finds a new cycle just begun.
        Assert.Equal((50_000, 0), (Collect(), Collect()));
        run.Driver.Skip(TimeSpan.FromHours(2));
        Assert.Equal(3_600, CityHelper.GetCityReadyForRewardTime(), 1.0);
        // One hour of the three is left, and the upgrade must neither finish nor restart it, so
        // nothing can be collected yet.
        Assert.True(CityRules.TryToUpgradeBuilding(bank.UniqId)); // its cycle goes on
        Assert.Equal(0, Collect());
        run.Driver.Skip(TimeSpan.FromHours(9)).RunSeconds(1);
        income.AddBonus = coins => coins * 2;
        // AddBonus is applied to the income before it is paid: 90,000 * 2.
        Assert.Equal(180_000, Collect());

        long Collect()
        {
            var before = Profile.SoftCurrency;
            income.TryToGetReward(bank.UniqId);
            return Profile.SoftCurrency - before;
        }
    }

    [Fact]
    public void Bought_and_sold_again_a_decoration_raises_no_status()
    {
        using var run = new CityRun();
        // A negative amount is spent: 1,200 + 8,700 = 9,900, and the decoration for 100 then
        // reaches 10,000.
        ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, -8_700); // 100 are missing for the next status
        var first = Buy("DecorThuja");
        var reached = ProfileHelper.GetCityStatus();
        Assert.Equal(2, reached._Status);
        CityRules.SellBuilding(first);
        // A sale takes its 100 back out of the gems spent; if it did not, 200 rounds would add
        // 20,000 and raise the status.
        for (var i = 0; i < 200; i++)
            CityRules.SellBuilding(Buy("DecorThuja"));
        Assert.Equal((31_300, 9_900), (Profile.ExtraCurrency1, Profile.ExtraCurrency1Spent));
        // The status once reached stays at 2 although 9,900 is below the 10,000 that brought it;
        // the progress falls to 0.
        Assert.Equal((2, 0, 40_000), (ProfileHelper.GetCityStatus()._Status, ProfileHelper.GetCityStatus()._Progress, reached._RequiredCurrencyForNextCityStatus));
        Buy("DecorThuja");
        Assert.Equal(reached, ProfileHelper.GetCityStatus());
    }

    [Fact]
    public void A_failing_listener_costs_no_coin_and_pays_no_gem_twice()
    {
        string sold;
        using (var run = new CityRun(folder))
        {
            ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, 1_000_000);
            string[] ruins = [Building("BuildingBank").UniqId, Building("BuildingStore").UniqId];
            Assert.All(ruins, ruin => Assert.True(CityRules.TryToUpgradeBuilding(ruin)));
            // Empties both buildings first, so that after four hours, more than one cycle of
            // three, it is the sum in `due` that waits.
            IncomeControler.Instance!.CollectAllRewardInScene();
            run.Driver.Skip(TimeSpan.FromHours(4)).RunSeconds(1);
            var (coins, due) = (Profile.SoftCurrency, ruins.Sum(id => CityHelper.GetIncomeBuilding(id, daily: false).Income));
            ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add((_, _, _, _) => throw new InvalidOperationException());
            Assert.Throws<InvalidOperationException>(() => IncomeControler.Instance!.CollectAllRewardInScene());
            Assert.Equal(coins + due, Profile.SoftCurrency);

            sold = Buy("DecorThuja");
            // Saved with the decoration still there, so its absence in the next run shows that the
            // failed sale was stored too.
            run.Save();
            ProfileHelper.SIGNAL_EXTRA_CURRENCY_CHANGE.Add((_, _, _) => throw new InvalidOperationException());
            Assert.Throws<InvalidOperationException>(() => CityRules.SellBuilding(sold));
            Assert.Throws<InvalidOperationException>(() => CityRules.TryToUpgradeBuilding(ruins[0]));
            run.Save();
        }

        using var next = new CityRun(folder);
        // Repaired to level 1 and raised to 2, although the second call ended in an exception.
        Assert.Equal(2, Building("BuildingBank").CurrentBuildingLevel);
        Assert.Equal(0, CityRules.SellBuilding(sold));
    }

    [Fact]
    public void What_isnt_accepted_is_neither_paid_nor_stored()
    {
        using (var run = new CityRun(folder))
        {
            // Bought but not accepted: the building is only a preview, and the next purchase takes
            // its place.
            var first = CityRules.BuyBuilding("DecorThuja");
            var second = CityRules.BuyBuilding("BuildingSheriff");
            Assert.DoesNotContain(first, MyCity._BuildingVOs);
            MyCity.MarkChanged();
            run.Save();
            Assert.Equal(second, MyCity._BuildingVOs[^1]);
            Assert.Equal(40_000, Profile.ExtraCurrency1);
        }

        using var next = new CityRun(folder);
        Assert.Equal(9, MyCity._BuildingVOs.Count);
        // The preview did not outlive the run, so nothing is left to accept or to pay for.
        Assert.False(CityRules.BuildingAccepted());
        var id = Buy("BuildingSheriff");
        Assert.Equal((20_000, 100_000), (Profile.ExtraCurrency1, CityHelper.GetIncomeBuilding(id, daily: false).Income));
        Assert.False(CityRules.BuildingAccepted()); // paid once
        // The sale gives back the full 20,000 and takes the building, its income and its timer
        // away.
        Assert.Equal(20_000, CityRules.SellBuilding(id));
        Assert.Equal((40_000, 9, 0), (Profile.ExtraCurrency1, MyCity._BuildingVOs.Count, MyCity._IncomeBuildingVOs.Count));
        Assert.Empty(TimeManager.Instance.GetRunningIds());
    }

    [Theory]
    [InlineData("{\"_BuildingVOs\":[{\"Uniq", true)]
    [InlineData("{\"_BuildingVOs\":[{\"UniqId\":\"a\",\"BuildingDefinitionId\":\"DecorColumn3\"}]}", false)]
    [InlineData("{\"_BuildingVOs\":[{\"UniqId\":\"a\",\"BuildingDefinitionId\":\"BuildingBank\",\"CurrentBuildingLevel\":99,\"LocalPositionX\":1e99}],\"_IncomeBuildingVOs\":[{\"UniqId\":\"a\",\"CurrentIncome\":9223372036854775807}]}", false)]
    public void A_damaged_city_never_stops_the_game(string text, bool isUnreadable)
    {
        using (var run = new CityRun(folder))
        {
            // Saved before the text is damaged: the stored session counter makes the next run the
            // second, without the setup of a new player.
            run.Save();
            run.Driver.World.Storage.Settings.Set(Key, text);
            run.Driver.Run();
        }

        using var next = new CityRun(folder);
        Assert.Equal(isUnreadable ? text : null, next.Driver.World.Storage.Settings.Text(Key + ".damaged"));
        // Unreadable text brings the nine buildings of a new city. Readable text keeps what it
        // can: the bank with its wild numbers corrected, but not the column.
        Assert.Equal(isUnreadable ? 9 : text.Contains("Bank", StringComparison.Ordinal) ? 1 : 0, MyCity._BuildingVOs.Count);
        Assert.All(MyCity._BuildingVOs, building => Assert.True(building.CurrentBuildingLevel <= 15 && float.IsFinite(building.LocalPositionX)));
        Assert.True(CityHelper.GetCityInfo().DailySoftCurrencyIncomeTotal < long.MaxValue / 100); // whatever is added to it
        next.Save();
    }

    [Fact]
    public void A_new_player_begins_a_new_city_and_an_old_one_keeps_his_gems_spent()
    {
        using (var run = new CityRun(folder))
        {
            CityRules.TryToUpgradeBuilding(Building("BuildingBank").UniqId);
            run.Save();
            // Only the profile goes; the old city's text stays, and must not come back with the
            // new player.
            run.Driver.World.Storage.Settings.Delete("UserProfileVo");
            run.Driver.Run();
        }

        using (var run = new CityRun(folder))
        {
            Assert.True(Building("BuildingBank").IsDestoroyed);
            (Profile.CBMigration, Profile.ExtraCurrency1Spent) = (false, 70_000); // as before there was a city
            MyCity.MarkChanged();
            run.Save();
        }

        using var last = new CityRun(folder);
        // The last run is this player's second, so FirstTimeSetup is not called and the 70,000
        // must survive the start.
        Assert.Equal(70_000, Profile.ExtraCurrency1Spent);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Sixty_days_of_play_and_crashes_leave_a_coherent_city(int seed)
    {
        var random = new Random(seed);
        var now = new DateTime(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);
        // The player's belongings at the last save and the gems given until then. After a crash
        // both are the point from which counting goes on.
        var (saved, savedGiven) = ("", 0L);
        // Days are counted in the inner loop, across runs, so a crash does not repeat them.
        for (var day = 0; day < 60;)
        {
            using var run = new CityRun(folder, now);
            if (saved.Length > 0)
                Assert.Equal(saved, Owned()); // the last save, whole
            var given = savedGiven;
            for (var crash = false; !crash && day < 60; day++)
            {
                run.Driver.Skip(TimeSpan.FromHours(24)).RunSeconds(1);
                Profile.PlayerLevel += 2;
                BuildingFactory.RecountCourcesBuilding();
                var gems = random.Next(10_000, 60_000) * (day + 1);
                ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, gems);
                given += gems;
                for (var i = 0; i < 12; i++)
                {
                    Play(random);
                    CheckCity(given);
                    if (random.Next(3) == 0)
                    {
                        run.Save();
                        (saved, savedGiven) = (Owned(), given);
                    }
                }

                crash = saved.Length > 0 && random.Next(3) == 0;
            }

            now = run.Driver.Now;
        }

        using var end = new CityRun(folder, now);
        var city = CityHelper.GetCityInfo();
        Assert.True(city is { Buildings: > 15, Upgrades: > 40 }, $"{city}");
        Assert.True(Profile.SoftCurrency > 10_000_000, $"{Profile.SoftCurrency} coins");
    }

    private static void Play(Random random)
    {
        var buildings = MyCity._BuildingVOs;
        var any = buildings[random.Next(buildings.Count)];
        // 0 collects, 1 sells a decoration, 2 to 4 buy, 5 to 7 upgrade. With 1 and a building that
        // is no decoration the guard fails and the next case buys.
        switch (random.Next(8))
        {
            case 0:
                IncomeControler.Instance!.CollectAllRewardInScene();
                break;
            case 1 when any.BuildingDefinitionId.StartsWith("Decor", StringComparison.Ordinal):
                CityRules.SellBuilding(any.UniqId);
                break;
            case < 5:
                var shop = BuildingFactory.GetUnlockedBuildings(0, Profile.PlayerLevel, filterCanPromo: false, filterShowInShop: true)
                    .FindAll(definition => CityHelper.GetCount(definition._BuildingDefinitionId) < definition._TimesBuy && CityRules.CanBuy(definition._BuildingDefinitionId));
                if (shop.Count == 0)
                    break;
                CityRules.BuyBuilding(shop[random.Next(shop.Count)]._BuildingDefinitionId);
                if (random.Next(4) > 0)
                    CityRules.BuildingAccepted();
                else
                    CityRules.CancelPreview();
                break;
            default:
                CityRules.TryToUpgradeBuilding(any.UniqId);
                break;
        }
    }

    private static void CheckCity(long given)
    {
        // All gems are either in the purse or in a building. The starting city is worth 41,200.
        Assert.Equal(40_000 + 41_200 + given, Profile.ExtraCurrency1 + MyCity._BuildingVOs.Sum(building => building.SpentExtraCurrency));
        // Ruins and decorations earn nothing. The two sorted lists must be equal, so a missing, a
        // surplus and a doubled income all fail.
        var earning = MyCity._BuildingVOs.Where(building => !building.IsDestoroyed && building.BuildingDefinitionId.StartsWith("Building", StringComparison.Ordinal));
        Assert.Equal(earning.Select(building => building.UniqId).Order(), MyCity._IncomeBuildingVOs.Select(income => income.UniqId).Order());
        Assert.All(MyCity._IncomeBuildingVOs, income => Assert.True(income.CurrentIncome > 0 && TimeManager.Instance.IsExist(income.TimerUniqId)));
        Assert.Distinct(MyCity._BuildingVOs.Select(building => building.UniqId));
    }

    /// <summary>
    /// City, gems and coins as one text, so that a single comparison finds a half-stored save.
    /// </summary>
    private static string Owned() => SavedJson.Write(MyCity) + Profile.ExtraCurrency1 + " " + Profile.SoftCurrency;
}
