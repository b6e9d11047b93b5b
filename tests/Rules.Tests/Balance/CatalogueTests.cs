/*
 * Checks the product catalogue that BalanceTables builds for a test group, and the tables that
 * refer to it by name: piggy banks, best deals, offer filters and store products. Tests that take
 * the Groups data run for both catalogues, while some read a plain InAppPurchases. The last part
 * gathers chance tables from several balance classes in Weights and checks each under its own
 * name, so that a failure tells which table is off.
 */
using System.Reflection;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Balance;

/// <summary>The catalogue fits together, whatever the test group.</summary>
public sealed class CatalogueTests
{
    /// <summary>
    /// TestGroupTests expects InAppPurchasesC for group 15 and not for group 0, so these two
    /// numbers cover both catalogues.
    /// </summary>
    public static TheoryData<int> Groups => [0, 15];

    [Theory]
    [InlineData(0, 103)]
    [InlineData(15, 112)]
    public void Every_product_has_an_id_of_its_own(int group, int count)
    {
        var products = new BalanceTables(group).InAppPurchases.GetAllGameProducts();
        // Reads the public static fields of GameProductIds, constants included, by reflection;
        // null is passed because a static field has no instance. A new product therefore needs a
        // field there as well as a higher count in the data above.
        var known = typeof(GameProductIds).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => field.GetValue(null)).ToHashSet();
        Assert.Equal(count, products.Count);
        Assert.Equal(count, products.Select(product => product.GameProductId).Distinct().Count());
        Assert.All(products, product => Assert.Contains(product.GameProductId, known));
    }

    [Theory, MemberData(nameof(Groups))]
    public void Every_category_sells_something_and_dearer_products_give_more(int group)
    {
        // GroupBy keeps the order of the catalogue inside each group, which is what the order
        // checks below rely on.
        var categories = new BalanceTables(group).InAppPurchases.GetAllGameProducts().GroupBy(product => product.CategoryId).ToList();
        // A category without products makes no group, so this count is what notices an emptied
        // one.
        Assert.Equal(17, categories.Count);
        foreach (var products in categories)
        {
            // Compares the list with its own sorted copy. OrderBy is stable, so products of equal
            // tier pass in whatever order they stand.
            Assert.Equal(products.OrderBy(product => product.PurchaseTier), products);
            // A product gives its base value plus the bonus: SHOP_ITEM_3 gives (1 + 9) * 20 = 200
            // in group 0 and (1 + 0.3) * 20 = 26 in group 15.
            Assert.Equal(products.OrderBy(product => (1 + product.PercBonus) * product.BaseValue), products);
        }
    }

    /// <summary>
    /// The store id may differ from the product id, and one product may be bought under another's:
    /// OFFER_SPECIAL_DEAL1 of group 15 is sold as OFFER_SPECIAL_DEAL2. Bonuses are compared
    /// exactly, so thirds are written out to the last digit of a float.
    /// </summary>
    [Theory]
    [InlineData(0, "SHOP_ITEM_3", "SHOP_ITEM_3", 20, 20, 9f, "")]
    [InlineData(0, "OFFER_DEVIL_GOLD_10", "special_offer10", 200, 200, 12.333333f, "")]
    [InlineData(0, "OFFER_DEVIL_2", "OFFER_SPECIAL_DEAL2", 10, 10, 2.3333333f, "")]
    [InlineData(0, "OFFER_SPECIAL_BIG_6", "special_offer6", 15, 15, 7f, "golden_wheel8")]
    [InlineData(0, "OFFER_SPECIAL_DEAL7", "OFFER_SPECIAL_DEAL7", 100, 1, 1.1f, "")]
    [InlineData(0, "OFFER_BUILDING_1", "special_offer3", 5, 1, 0f, "")]
    [InlineData(15, "SHOP_ITEM_3", "SHOP_ITEM_3", 20, 20, 0.3f, "")]
    [InlineData(15, "OFFER_SOCIAL_5", "golden_wheel7", 30, 30, 1.3333334f, "")]
    [InlineData(15, "OFFER_SPECIAL_BIG_9", "special_offer9", 70, 70, 1f, "SHOP_ITEM_5")]
    [InlineData(15, "OFFER_SPECIAL_DEAL1", "OFFER_SPECIAL_DEAL2", 10, 1, 1f, "")]
    [InlineData(15, "OFFER_DEAL_OF_FUN_11", "special_offer11", 300, 300, 1f, "")]
    [InlineData(15, "OFFER_BUILDING_1", "special_offer3", 2, 1, 0f, "")]
    public void Products_of_the_groups(int group, string id, string storeId, int tier, int baseValue, float bonus, string sale)
    {
        var product = new BalanceTables(group).InAppPurchases.GetAllGameProducts().Single(product => product.GameProductId == id);
        Assert.Equal((storeId, tier, baseValue, bonus, sale), (product.PurchaseProductId, product.PurchaseTier, product.BaseValue, product.PercBonus, product.SaleProductId));
    }

    [Theory, MemberData(nameof(Groups))]
    public void What_other_tables_name_is_for_sale(int group)
    {
        var catalogue = new BalanceTables(group).InAppPurchases;
        var products = catalogue.GetAllGameProducts().ToLookup(product => product.CategoryId, product => product.GameProductId);
        // A piggy bank has one row for each level, hence Distinct; best deals are compared without
        // it, so each product may appear there once. Both lists must follow the order of the
        // catalogue.
        Assert.Equal(products[ProductCategoryIds.CATEGORY_PIGGY], catalogue.GetPiggyDefinitions().Select(piggy => piggy.GameProductId).Distinct());
        Assert.Equal(products[ProductCategoryIds.CATEGORY_OFFER_BEST_DEAL], catalogue.GetBestDealDefinitions().Select(deal => deal.GameProductId));

        var sold = new PurchaseProductFactory();
        Assert.All(catalogue.GetAllGameProducts(), product =>
        {
            Assert.NotNull(sold.GetPurchaseProductById(product.PurchaseProductId));
            // An empty sale id means there is nothing to look up; any other must be known to the
            // factory.
            Assert.True(product.SaleProductId.Length == 0 || sold.GetPurchaseProductById(product.SaleProductId) is not null);
        });

        var all = products.SelectMany(category => category).ToHashSet();
        // Conditions are lists within lists, so they are flattened twice before the product
        // conditions are picked out.
        var filters = catalogue.GetSpecialOfferDefinitions().SelectMany(offer => offer._Condition!).SelectMany(list => list)
            .OfType<ConditionProduct>().Select(condition => condition._Filter).ToList();
        // Keeps the checks below from passing merely because no filter was found.
        Assert.Equal(2, filters.Count);
        Assert.All(filters.OfType<FilterConditionProduct>().SelectMany(filter => filter._GameProductIds), id => Assert.Contains(id, all));
        Assert.All(filters.OfType<FilterConditionCategory>().SelectMany(filter => filter._CategoriesIds), id => Assert.True(products.Contains(id)));
    }

    [Theory, MemberData(nameof(Groups))]
    public void A_piggy_takes_over_where_the_level_before_is_full(int group)
    {
        foreach (var levels in new BalanceTables(group).InAppPurchases.GetPiggyDefinitions().GroupBy(piggy => piggy.GameProductId))
        {
            Assert.Equal([1, 2, 3], levels.Select(level => level.PiggyLevel));
            // 4, 12 and 24 hours in seconds.
            Assert.Equal([14_400, 43_200, 86_400], levels.Select(level => level.TimeToLevelUpAfterCapSecs));
            // Pairs the cap of levels 1 and 2 with the start of levels 2 and 3, so no credits are
            // lost or given between two levels.
            Assert.Equal(levels.SkipLast(1).Select(level => level.CapCredits), levels.Skip(1).Select(level => level.StartCredits));
            Assert.All(levels, level => Assert.True(level.IsDefinedCorrectly() && level.StartPercent > level.CapPercent));
        }
    }

    [Fact]
    public void An_offer_keeps_its_time_group_away()
    {
        // Single demands exactly one list of conditions for an offer and one ConditionBasic in it,
        // and throws otherwise. Grouping by both id and save zone means an offer whose zone
        // differs from its time group's would form a line of its own and fail the test.
        var groups = new InAppPurchases().GetSpecialOfferDefinitions()
            .Select(offer => (offer._SpecialOfferId, Basic: offer._Condition!.Single().OfType<ConditionBasic>().Single()))
            .Where(offer => offer.Basic._TimeSaveZone > 0)
            .GroupBy(offer => (offer.Basic._TimeGroupId, offer.Basic._TimeSaveZone), offer => offer._SpecialOfferId)
            .Select(group => $"{group.Key._TimeGroupId} {group.Key._TimeSaveZone}: {string.Join(" ", group)}");
        // Groups and offers stand in the order in which the catalogue first names them, which is
        // why group 3 comes before group 2. Moving an offer in the catalogue changes this list.
        Assert.Equal(
            ["1 43200: specialOffer specialOfferBig dealOfFun", "3 600: piggyFull", "2 43200: booksOffer booksOfferV2", "4 172800: buildingOffer gemsOffer"],
            groups);
    }

    [Theory]
    [InlineData(0, 3.2f)]
    [InlineData(1, 0.8f)]
    [InlineData(2, 0.98f)]
    [InlineData(3, 1.08f)]
    public void The_first_wheel_spins_are_settled(int spins, float multiplier)
    {
        // Single also proves that the other segments have no chance at all, so the outcome of
        // these spins is certain.
        var wheel = new InAppPurchases().GetLuckyWheelDefinitionList(spins);
        Assert.Equal(multiplier, wheel.Single(segment => segment._Probability > 0)._BaseCreditsMultiplicator);
    }

    /// <summary>
    /// The bet is the row nearest to income / 20. An income of 150,000,000 gives 7,500,000, halfway
    /// between the rows 5,000,000 and 10,000,000, and takes the lower; 151,000,000 gives 7,550,000
    /// and takes the higher.
    /// </summary>
    [Theory]
    [InlineData(0, 5_000)] // the smallest largest bet
    [InlineData(100_000_000, 5_000_000)] // a twentieth
    [InlineData(150_000_000, 5_000_000)] // as near to the next: the earlier row
    [InlineData(151_000_000, 10_000_000)]
    public void Free_spins_follow_the_citys_income(long income, long bet)
    {
        // Not read below, but it keeps a world current while the shared AllDefinitions is asked.
        using var driver = new Driver();
        Assert.Equal(bet, AllDefinitions.InAppPurchases.FreeSpinsActualBet("SlotDefLuckyNew", income));
    }

    /// <summary>
    /// Only the names are handed to the theory; each case builds Weights again and looks up its own
    /// list.
    /// </summary>
    public static TheoryData<string> WeightedLists => new(Weights.Keys);

    /// <summary>
    /// The 2 is the number of decimals compared: a sum of 0.996 rounds to 1.00 and passes, 0.994
    /// does not.
    /// </summary>
    [Theory, MemberData(nameof(WeightedLists))]
    public void Chances_sum_to_one(string name) => Assert.Equal(1, Weights[name].Sum(), 2);

    private static Dictionary<string, IEnumerable<double>> Weights
    {
        get
        {
            var (tables, lists) = (new BalanceTables(), new Dictionary<string, IEnumerable<double>>());
            lists["deal of fun"] = tables.InAppPurchases.GetWheelDealOfFunDefinitionList().Select(segment => (double)segment._Probability);
            // Covers the settled spins 0 to 3, the first one after them, and a count far out on
            // either side.
            foreach (var spins in new[] { -1, 0, 1, 2, 3, 4, 900 })
                lists[$"lucky wheel {spins}"] = tables.InAppPurchases.GetLuckyWheelDefinitionList(spins).Select(segment => (double)segment._Probability);
            Add("minor", tables.JackpotSlot.GetJackpotMinorDefinitionList());
            Add("major", tables.JackpotSlot.GetJackpotMajorDefinitionList());
            Add("grand", tables.JackpotSlot.GetJackpotGrantDefinitionList());
            Add("first minor", tables.JackpotSlot.GetJackpotMinorDefinitionListTutorial());
            Add("first major", tables.JackpotSlot.GetJackpotMajorDefinitionListTutorial());
            Add("first grand", tables.JackpotSlot.GetJackpotGrantDefinitionListTutorial());
            lists["devil"] = Of(tables.DevilSlot.DEVIL_OFFER_RANDOM_MULTIPLIER);
            lists["books"] = Of(tables.BooksSlot.FEATURE_MULTIPLIERS);
            foreach (var (type, chances) in tables.Social.AiBrain())
                lists[$"opponent {type}"] = Of(chances);
            lists["prize pool"] = tables.Social.JackpotTable().Values.Select(share => (double)share);
            return lists;

            // Assigning by key replaces an entry of the same name without a word, so two tables
            // under one name would leave the first unchecked.
            void Add(string wheel, List<JackpotWheelDefinition> segments) => lists[wheel] = segments.Select(segment => (double)segment._Probability);

            static IEnumerable<double> Of(ProbabilityItem<float>[] items) => items.Select(item => item.Probability);
        }
    }
}
