/*
 * Defines the tables of the game's balance, each with a name, a description, its column headings
 * and a function that gives its rows. Building the list fixes names and headings only; the numbers
 * are read when a table's Rows is called, so they follow the definitions and the player level of
 * that moment. Most tables turn one list of definitions into rows, with At looking up amounts that
 * grow by level, and Values makes the two-column tables of single numbers. Cells are matched to
 * headings by position alone, so a column must be added, moved or removed in both places at once.
 */
using System.Globalization;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Commands;

/// <summary>All tables that can be printed.</summary>
internal static class BalanceTableList
{
    /// <summary>Levels at which something changes, or that show how amounts grow.</summary>
    private static readonly int[] Levels = [.. Enumerable.Range(1, 30), 35, 40, 50, 60, 75, 80, 100, 130, 160, 200, 300, 400, 500, 600, 800, 1000];

    /// <summary>
    /// Built once, when the class is first used. Some rows join several lists by position. In
    /// "wheels" the deal-of-fun list leads and the five lucky wheel lists are read at the same
    /// index; in "jackpot-wheels" the minor list leads, in "opponents" the EASY one. A followed
    /// list that is shorter makes the row fail, and the surplus of a longer one is not shown.
    /// "products" leaves the coins empty where IsOfPlayer holds, since no fixed amount exists
    /// there. "mini-events" replaces line breaks in captions, which would tear a row apart.
    /// </summary>
    public static IReadOnlyList<BalanceTable> All { get; } =
    [
        new(
            "levels",
            "experience, reward, bets and units of coins, level by level",
            ["level", "experience", "reward", "smallest bet", "largest bet", "shop unit", "offer unit", "wheel unit"],
            () => Levels.Select(level => new object?[]
            {
                level,
                ProfileHelper.GetExperienceNeedForNextLevel(level),
                ProfileHelper.GetLevelUpRewardByPlayerLevel(level),
                ProfileHelper.GetMinBetByPlayerLevel(level, "default"),
                ProfileHelper.GetMaxBetByPlayerLevel(level, "default"),
                At(level, Economy.GetShopProgressIntervals()),
                At(level, Economy.GetOfferProgressIntervals()),
                At(level, Economy.GetDealOfFunProgressIntervals()),
            })),
        new(
            "bets",
            "the bets of each machine at the player's level",
            ["machine", "smallest", "largest", "all"],
            () => Economy.BetsDefinitions.Select(machine => new object?[]
            {
                machine.SlotId,
                ProfileHelper.GetMinBetByPlayerLevel(Level, machine.SlotId),
                ProfileHelper.GetMaxBetByPlayerLevel(Level, machine.SlotId),
                string.Join(" ", ProfileHelper.GetAcutalBetListWithoutSuperBet(Level, 0, machine.SlotId).Select(bet => bet.ToString("#,##0", CultureInfo.InvariantCulture))),
            })),
        new(
            "products",
            "everything the game sells",
            ["product", "category", "store product", "price tier", "units", "bonus", "coins", "sale price of"],
            () => Catalogue.GetAllGameProducts().Select(product => new object?[]
            {
                product.GameProductId, product.CategoryId, product.PurchaseProductId, product.PurchaseTier, product.BaseValue, product.PercBonus,
                IsOfPlayer(product) ? null : PurchaseHelper.GetCreditsValueByGameProductId(product), product.SaleProductId,
            })),
        new(
            "offers",
            "the offers that follow what happens in the game",
            ["offer", "popup", "seconds", "conditions"],
            () => Catalogue.GetSpecialOfferDefinitions().Select(offer => new object?[]
            {
                offer._SpecialOfferId, offer.Screen, offer._TimeDuration,
                BalanceTexts.Of(offer._Condition),
            })),
        new(
            "best-deals",
            "the highest balances that bring a best deal",
            ["product", "from coins", "to coins"],
            () => Catalogue.GetBestDealDefinitions().Select(deal => new object?[]
            {
                deal.GameProductId,
                (long)(deal.MultiplierMin * (float)At(Level, Economy.GeBestDealCreditsLimitIntervals())),
                (long)(deal.MultiplierMax * (float)At(Level, Economy.GeBestDealCreditsLimitIntervals())),
            })),
        new(
            "piggy",
            "the levels of the piggy banks, and the share of a bet that goes in",
            ["product", "level", "starts with", "holds", "share at start", "share when full", "hours to next"],
            () => Catalogue.GetPiggyDefinitions().Select(piggy => new object?[]
            {
                piggy.GameProductId, piggy.PiggyLevel,
                piggy.StartCredits * At(Level, Economy.GetPiggyLevelIntervals()), piggy.CapCredits * At(Level, Economy.GetPiggyLevelIntervals()),
                piggy.StartPercent, piggy.CapPercent, piggy.TimeToLevelUpAfterCapSecs / 3600,
            })),
        new(
            "wheels",
            "the segments of the lucky wheel, by spins so far, and of the deal-of-fun wheel",
            ["segment", "times base", "1st spin", "2nd", "3rd", "4th", "later", "deal of fun"],
            () => Catalogue.GetWheelDealOfFunDefinitionList().Select((segment, i) => new object?[]
            {
                segment._Id, segment._BaseCreditsMultiplicator,
                Catalogue.GetLuckyWheelDefinitionList(0)[i]._Probability, Catalogue.GetLuckyWheelDefinitionList(1)[i]._Probability,
                Catalogue.GetLuckyWheelDefinitionList(2)[i]._Probability, Catalogue.GetLuckyWheelDefinitionList(3)[i]._Probability,
                Catalogue.GetLuckyWheelDefinitionList(4)[i]._Probability, segment._Probability,
            })),
        new(
            "jackpot-wheels",
            "the segments of the three jackpot wheels",
            ["segment", "minor", "major", "grand"],
            () => AllDefinitions.JackpotSlot.GetJackpotMinorDefinitionList().Select((segment, i) => new object?[]
            {
                segment._Id,
                BalanceTexts.Of(segment),
                BalanceTexts.Of(AllDefinitions.JackpotSlot.GetJackpotMajorDefinitionList()[i]),
                BalanceTexts.Of(AllDefinitions.JackpotSlot.GetJackpotGrantDefinitionList()[i]),
            })),
        new(
            "vip",
            "the VIP tiers: what a player has spent, and what each part of the game gives then",
            ["tier", "spent", "shop", "buildings", "level-up", "one-time reward in second packs", "wheel"],
            () => VipTierTable.All.Select(tier => new object?[]
            {
                tier.Name, tier.PriceCumulative, tier.GetValue(VipModuleType.Shop), tier.GetValue(VipModuleType.Buildings), tier.GetValue(VipModuleType.LevelUp),
                tier.GetValue(VipModuleType.OneTime), tier.GetValue(VipModuleType.WheelMultiplier),
            })),
        new(
            "city",
            "what each status of the city needs and pays",
            ["status", "gems spent", "coins an hour"],
            () => Economy.GetCityStatusInterval().Select(status => new object?[]
            {
                status.Value, status.Probability, At(status.Value, Economy.GetIncomeHourlyProgressIntervals()),
            })),
        new(
            "buildings",
            "what each level of a building costs, and the coins that it pays every 3 hours if nothing else is bought",
            ["building", "title", "from player level", "level", "gems", "coins"],
            CityTables.Buildings),
        new(
            "city-start",
            "the city of a new player, with the gems of each repair and the coins that it brings every 3 hours",
            ["building", "title", "layer", "place", "gems", "coins"],
            CityTables.Start),
        new(
            "gems",
            "the gems of the gem offer, by level",
            ["from level", "gems"],
            () => Economy.EXTRA_CURRENCY_OFFER_CURRENCY_BY_LEVEL.Select(row => new object?[] { row.Probability, row.Value })),
        new(
            "mini-events",
            "the daily events, in their order",
            ["event", "hours", "booster", "caption"],
            () => new GameEventsConfig().Events.Select(item => new object?[]
            {
                item.EventID, item.Duration, string.Join(", ", item.Modificators.Select(booster => booster.GetType().Name)), item.Description.Replace('\n', ' '),
            })),
        new(
            "live-events",
            "the event machines, in their order",
            ["machine", "hours"],
            () => new LiveOpsConfig().Events.Select(item => new object?[] { item.SlotID, item.Duration })),
        new(
            "adverts",
            "who sees which adverts",
            ["kind", "from level", "from session", "from second", "countries"],
            () => AllDefinitions.Advertisements.AD_ENABLED.Select(pair => new object?[]
            {
                $"{pair.Key}", pair.Value.LevelEnabled, pair.Value.SessionEnabled, pair.Value.TimeFromStartEnabled, string.Join(" ", pair.Value.CountriesAcl),
            })),
        new(
            "tournaments",
            "the kinds of tournaments",
            ["machine", "players from", "players below", "seconds", "place aimed at"],
            () => AllDefinitions.Social.Tournaments().Select(item => new object?[]
            {
                item.TournamentType, item.PlayersMin, item.PlayersMax, item.Duration, item.AvgDifficulty,
            })),
        new(
            "opponents",
            "the chances of the opponents' wins in tournaments",
            ["bets won", .. Opponents.Select(type => $"{type}".ToLowerInvariant())],
            () => Enumerable.Range(0, AllDefinitions.Social.AiBrain()[EAiTypes.EASY].Length).Select(row => (object?[])
            [
                AllDefinitions.Social.AiBrain()[EAiTypes.EASY][row].Value,
                .. Opponents.Select(type => (object)(float)AllDefinitions.Social.AiBrain()[type][row].Probability),
            ])),
        Values("economy", "the single numbers of the economy", () => Economy),
        Values("onboarding", "the single numbers for new players", () => AllDefinitions.Onboarding),
        Values("purchases", "the single numbers around purchases", () => Catalogue),
        Values("advert-rewards", "what a watched advert multiplies", () => AllDefinitions.Advertisements),
        Values("steering", "the single numbers that steer the spins", () => AllDefinitions.PlayerRideOld),
        Values("jackpots", "the single numbers of the machines that collect jackpots", () => AllDefinitions.JackpotSlot),
        Values("angel", "the single numbers of the angel machine", () => AllDefinitions.AngelSlot),
        Values("devil", "the single numbers of the devil machine", () => AllDefinitions.DevilSlot),
        Values("books", "the single numbers of the book machines", () => AllDefinitions.BooksSlot),
        Values("social", "the single numbers of the tournaments", () => AllDefinitions.Social),
    ];

    /// <summary>
    /// Fixes the order of the opponents for both the headings and the cells of "opponents", so the
    /// two can't drift apart: after "bets won" come easy, normal, hard and insane. Another type
    /// added here gets its column by itself, provided AiBrain has a list for it at least as long as
    /// that of EASY. The headings are read while All is being built. This has to stay a property,
    /// or a field placed above All: static fields are set in the order of the text, and one down
    /// here would still be null then.
    /// </summary>
    private static EAiTypes[] Opponents => [EAiTypes.EASY, EAiTypes.NORMAL, EAiTypes.HARD, EAiTypes.INSANE];
    /// <summary>
    /// Looked up anew at each use, like the two below. A field would hold on to the object that was
    /// there when the class was first used, and the tables would go on showing its numbers after
    /// AllDefinitions had changed. The property has the same name as its type, which C# allows:
    /// Economy.GetShopProgressIntervals() in a row goes through this property.
    /// </summary>
    private static Economy Economy => AllDefinitions.Economy;
    /// <summary>
    /// Here Catalogue means the definitions around purchases, not the catalogue of templates and
    /// screens that other classes register with. Besides products, offers, best deals and piggy
    /// banks it also holds the segments of the lucky wheel and the deal-of-fun wheel, so "wheels"
    /// reads from it too.
    /// </summary>
    private static InAppPurchases Catalogue => AllDefinitions.InAppPurchases;
    /// <summary>
    /// The level of the current player, which "bets", "best-deals" and "piggy" depend on: their
    /// rows change with it, while "levels" goes through its own fixed 46 levels. In "best-deals"
    /// the limit for this level becomes a float before it is multiplied, and the product is cut,
    /// not rounded: a limit of 1001 times 1.5 is 1501.5 and prints as 1501. A float holds whole
    /// numbers exactly only up to 16,777,216, so larger limits may be slightly off in the last
    /// digits.
    /// </summary>
    private static int Level => ProfileHelper.GetPlayerLevel();

    /// <summary>Coins that depend on the player's own savings.</summary>
    private static bool IsOfPlayer(GameProductVo product) =>
        product.CategoryId is ProductCategoryIds.CATEGORY_PIGGY or ProductCategoryIds.CATEGORY_OFFER_BEST_DEAL;

    /// <summary>
    /// Makes a table out of a whole object, one row for each value that BalanceTexts.ValuesOf finds
    /// in it; each row must have two cells, to fit the headings. The object comes as a function
    /// that is called inside Rows. For "economy" this means that AllDefinitions.Economy is read
    /// when the rows are asked for. Passing the object itself would read it while All is being
    /// built and keep that one for good.
    /// </summary>
    private static BalanceTable Values(string name, string description, Func<object> table) =>
        new(name, description, ["name", "value"], () => BalanceTexts.ValuesOf(table()));

    /// <summary>The amount of a table at a player level, or at a status of the city.</summary>
    private static long At(int level, List<LevelProgressIntervalVo> table) => LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(level, table);
}
