/*
 * Turns the table in MakeBuildings into the catalogue that BuildingFactory.Init indexes. Building
 * and Decoration fill in what their rows have in common, and Make adds an income definition for
 * each row that isn't a decoration. The id ties it together: it picks the ruin, the fixed course
 * and the income, and the city's records store it. After a renaming, SetStorage removes the
 * records that still hold the old id, and a fixed course under the old id is skipped without an
 * error. Fixed courses aren't part of the definitions; Init puts them on the shop entries after
 * its recount.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using static Velmarin.Rules.City.BuildingDefinition;

namespace Velmarin.Rules.City;

/// <summary>Everything that can stand in the city, in the shop's order.</summary>
internal static class BuildingCatalogue
{
    /// <summary>
    /// Building adds the id and an ending, so BuildingBank with Upg2 gives
    /// Prefabs/CityBuilder/Buildings/BuildingBankUpg2. Ruins come from the same folder under names
    /// of their own: the bank's is the bare BuildingBank, but the store already uses its bare id as
    /// the look of level 1, so its ruin is BuildingStore0.
    /// </summary>
    private const string Looks = "Prefabs/CityBuilder/Buildings/";
    /// <summary>
    /// Icons of decorations lie directly here, those of buildings in BuildingsIcons below it. The
    /// rows give the icon's name in full, as it needn't follow the id: BuildingEmeraldPyramid has
    /// PyramidIcon, and Castle and Airport share BankIcon with the bank.
    /// </summary>
    private const string Icons = "Prefabs/CityBuilder/atlas/Icons/";
    /// <summary>
    /// The values are placed by index, not by their order in the sentence: the hours are argument 0
    /// although the coins are read first. Filled with 3 and 500, it promises 500 Credits each 3
    /// hours. Swapped arguments would still give a plausible sentence, only a false one.
    /// </summary>
    private const string Description = "This building is generating <color=#ffff00ff>{1}</color> Credits each <color=#ffff00ff>{0} hours</color>.";
    /// <summary>
    /// 3 * 3600 gives 10800 seconds, which become _Time of each income definition. The description
    /// speaks of hours, so there the same cycle has to appear as 10800 / 3600 = 3.
    /// </summary>
    private const float CycleSeconds = 3 * 3600;
    /// <summary>
    /// Divides the income of a day: 1240 coins make 310 for one collection. It isn't derived from
    /// the cycle, of which eight fit into a day. Migrate has the same 4 written out where it rounds
    /// an income, 1234 / 4 to 310 and times 4 to 1240, so that a single collection comes out with
    /// two significant digits. A new value here needs the same change there.
    /// </summary>
    private const float CollectionsADay = 4;

    // The starters' looks as ruins. They have to be repaired before they pay.
    private static readonly Dictionary<string, string> Ruins = new()
    {
        ["BuildingBank"] = "BuildingBank",
        ["BuildingChurch"] = "BuildingChurch",
        ["BuildingSaloon"] = "BuildingSaloon",
        ["BuildingStore"] = "BuildingStore0",
    };

    /// <summary>The coins of daily income that a gem buys, where the shop doesn't follow the player's spending.</summary>
    public static IReadOnlyList<(string Id, long Course)> FixedCourses { get; } =
    [
        ("BuildingSheriff", 20), ("BuildingWildWest", 20), ("BuildingShip", 20), ("BuildingGlitterGirls", 20),
        ("BuildingParisBalloon", 20), ("BuildingChinaRed", 22), ("BuildingRockCafe", 22), ("BuildingStatueOfLiberty", 24),
        ("BuildingLVTower", 24), ("BuildingChinaYellow", 22), ("BuildingHauntedMill", 28), ("BuildingEiffelTower", 24),
        ("BuildingCircusHotel", 30), ("BuildingChinaDevil", 26), ("BuildingBigEye", 40), ("BuildingEmeraldPyramid", 26),
        ("BuildingChinaSand", 30), ("BuildingGlassTower", 30), ("BuildingChinaRoundTemple", 40), ("BuildingLilaDome", 40),
        ("BuildingHotelBelvista", 50), ("BuildingCrystalHouse", 48), ("BuildingYellowGallery", 50), ("BuildingColoseum", 44),
        ("BuildingChinaGoldTemple", 50), ("BuildingGlassHouse", 60), ("BuildingFuturum", 70), ("BuildingImperialHotel", 50),
        ("BuildingChinaLotosTemple", 60), ("BuildingOyaSuperMarket", 70), ("BuildingBigOneMarket", 70), ("BuildingBurjAlArab", 60),
    ];

    /// <summary>Buildings and decorations, then what gives them their behaviour. Every building pays coins; decorations don't.</summary>
    public static List<ABuildingDefinition> Make()
    {
        // Made once and used twice below, so that the income definitions follow the very rows that
        // go into the result, and a new building gets its income without further work. The rows
        // read ECO_MULTIPLIER while they are made; the base prices stay as they were at that
        // moment.
        var buildings = MakeBuildings();
        // The order matters within a class: GetDefinitions keeps it, so the order of the rows is
        // the one in which buildings are listed. Castle and Airport aren't decorations and get an
        // income too. The income definitions differ only by their id: each is ready as soon as it
        // is built, and they share the cycle and the division of the day.
        return
        [
            .. buildings,
            .. buildings.Where(building => !building.IsDecoration).Select(building => new InComeBuildingDefinition(
                building._BuildingDefinitionId, CycleSeconds, readyOnBuild: true, rewardOnlyUserClick: true, CollectionsADay)),
            new FireworksBuildingDefinition("DecorFireworks", FireworksBuildingDefinition.TYPE_A, synchronization: 1, timeInterval: 5),
        ];
    }

    // Id, title, category, player level, highest level, base level, growth of the price, price in units, icon, looks from a level on: endings of the id.
    private static List<BuildingDefinition> MakeBuildings() =>
    [
        Building("BuildingBank", "Bank", Category.BuildingWestern, 1, 15, 1, 1.37, 100, "BankIcon", (1, "Upg1"), (5, "Upg2"), (10, "Upg3"), (15, "Upg4")),
        Building("BuildingChurch", "Church", Category.BuildingWestern, 1, 15, 1, 1.238, 100, "ChurchIcon", (1, "Upg1"), (5, "Upg2"), (15, "Upg3")),
        Building("BuildingSaloon", "Saloon", Category.BuildingWestern, 1, 15, 1, 1.215, 100, "SaloonIcon", (1, "Upg1"), (5, "Upg2"), (15, "Upg3")),
        Building("BuildingStore", "Store", Category.BuildingWestern, 1, 15, 1, 1.181, 100, "StoreIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingSheriff", "Sheriff", Category.BuildingWestern, 15, 15, 2, 1.23, 90, "SheriffIcon", (1, "Upg1"), (5, "Upg2"), (15, "Upg3")),
        Building("BuildingWildWest", "Wild West", Category.BuildingWestern, 15, 15, 3, 1.26, 65, "WildWestIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingGlitterGirls", "Glitter Girls", Category.BuildingWestern, 20, 15, 5, 1.25, 49, "GlitterGirlsIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingShip", "Swinging Ship", Category.BuildingAmusement, 20, 15, 6, 1.19, 36, "ShipIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingParisBalloon", "Paris Balloon", Category.BuildingAmusement, 26, 15, 6, 1.25, 40, "ParisBalloonIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingRockCafe", "Rock Cafe", Category.BuildingAmusement, 32, 15, 7, 1.253, 33, "RockCafeIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingLVTower", "LV Tower", Category.BuildingAmusement, 40, 15, 8, 1.25, 30, "LVTowerIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingHauntedMill", "Haunted Mill", Category.BuildingAmusement, 50, 10, 11, 1.303, 14, "HauntedMillICon", (1, ""), (10, "Upg1")),
        Building("BuildingCircusHotel", "Circus Hotel", Category.BuildingAmusement, 70, 10, 10, 1.3766, 16, "CircusHotelIcon", (1, ""), (10, "Upg1")),
        Building("BuildingBigEye", "Big Eye", Category.BuildingAmusement, 90, 10, 12, 1.304, 16, "BigEyeIcon", (1, ""), (10, "Upg1")),
        Building("BuildingHotelBelvista", "Hotel Belvista", Category.BuildingAmusement, 150, 10, 12, 1.379, 13, "HotelBelvistaIcon", (1, ""), (10, "Upg1")),
        Building("BuildingChinaRed", "Garden House", Category.BuildingChinatown, 26, 15, 8, 1.2, 24, "ChinaRedIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingChinaYellow", "Pagoda Tower", Category.BuildingChinatown, 40, 15, 15, 1.239, 5, "ChinaYellowIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingChinaDevil", "Forbidden Palace", Category.BuildingChinatown, 70, 15, 13, 1.252, 10, "ChinaDevilIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingChinaSand", "Great Wall Fort", Category.BuildingChinatown, 110, 15, 15, 1.239, 10, "ChinaSandIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingChinaRoundTemple", "Temple of Heaven", Category.BuildingChinatown, 130, 10, 15, 1.29, 8, "ChinaRoundTempleIcon", (1, ""), (10, "Upg1")),
        Building("BuildingChinaGoldTemple", "Golden Temple", Category.BuildingChinatown, 190, 10, 15, 1.31, 8, "ChinaGoldTempleIcon", (1, ""), (10, "Upg1")),
        Building("BuildingChinaLotosTemple", "Shaolin Temple", Category.BuildingChinatown, 230, 10, 15, 1.3465, 8, "ChinaLotosTempleIcon", (1, ""), (10, "")),
        Building("BuildingLilaDome", "Lila Dome", Category.BuildingFuturistic, 130, 10, 18, 1.3045, 3, "LilaDomeIcon", (1, ""), (10, "")),
        Building("BuildingCrystalHouse", "Crystal House", Category.BuildingFuturistic, 150, 10, 18, 1.302, 4, "CrystalHouseIcon", (1, ""), (10, "")),
        Building("BuildingYellowGallery", "Yellow Gallery", Category.BuildingFuturistic, 170, 10, 18, 1.3045, 4, "YellowGaleryIcon", (1, ""), (10, "")),
        Building("BuildingGlassHouse", "Glass House", Category.BuildingFuturistic, 190, 10, 18, 1.3045, 5, "GlassHouseIcon", (1, ""), (10, "")),
        Building("BuildingFuturum", "Futurum", Category.BuildingFuturistic, 210, 10, 18, 1.3045, 6, "FuturumIcon", (1, ""), (10, "")),
        Building("BuildingOyaSuperMarket", "Oya Supermarket", Category.BuildingFuturistic, 230, 10, 18, 1.28555, 8, "OyaSuperMarketIcon", (1, ""), (10, "")),
        Building("BuildingBigOneMarket", "Big One Market", Category.BuildingFuturistic, 250, 10, 18, 1.3045, 7, "BigOneMarketIcon", (1, ""), (10, "")),
        Building("BuildingStatueOfLiberty", "Statue of Liberty", Category.BestOf, 32, 15, 10, 1.202, 19, "StatueOfLibertyIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingEiffelTower", "Eiffel Tower", Category.BestOf, 50, 10, 4, 1.36, 89, "EifelTowerIcon", (1, ""), (10, "Upg1")),
        Building("BuildingEmeraldPyramid", "Emerald Pyramid", Category.BestOf, 90, 10, 10, 1.4, 10, "PyramidIcon", (1, ""), (10, "Upg1")),
        Building("BuildingGlassTower", "Glass Tower", Category.BestOf, 110, 10, 11, 1.405, 10, "GlassTowerIcon", (1, ""), (10, "")),
        Building("BuildingColoseum", "Colosseum", Category.BestOf, 170, 10, 12, 1.3879, 10, "ColoseumIcon", (1, ""), (10, "")),
        Building("BuildingImperialHotel", "Imperial Hotel", Category.BestOf, 210, 10, 13, 1.35, 10, "HotelImperialIcon", (1, ""), (10, "")),
        Building("BuildingBurjAlArab", "Burj Al Arab", Category.BestOf, 250, 10, 14, 1.351, 8, "BurjlArabIcon", (1, ""), (10, "")),
        Decoration("DecorBushInBloom", "Bush", 1, "IconBushInBloom", "DecorBushInBloom"),
        Decoration("DecorGreenBush", "Green Bush", 1, "IconGreenBush", "DecorGreenBush"),
        Decoration("DecorThuja", "Thuja", 2, "IconThuja", "DecorThuja"),
        Decoration("DecorLeafyTree2", "Tree", 3, "IconLeafyTree2", "DecorLeafyTree2"),
        Decoration("DecorTauntPoplar", "Taunt Poplar", 5, "IconTauntPoplar", "DecorTauntPoplar"),
        Decoration("DecorLeafyTree1", "Tree", 5, "IconLeafyTree1", "DecorLeafyTree1"),
        Decoration("DecorPalmTree", "Palm Tree", 10, "IconPalmTree", "DecorPalmTree"),
        Decoration("DecorWhiteBench", "White Bench", 1, "IconWhiteBench", "DecorWhiteBench"),
        Decoration("DecorCityBench", "City Bench", 3, "IconCityBench", "DecorCityBench"),
        Decoration("DecorGreenBench", "Green Bench", 3, "IconGreenBench", "DecorGreenBench"),
        Decoration("DecorModernBench", "Modern Bench", 5, "IconModernBench", "DecorModernBench"),
        Decoration("DecorStreetLampFloor", "Floor Lamp", 3, "IconstreetLampFloor", "DecorstreetLampFloor"),
        Decoration("DecorMiniLamp", "Mini Lamp", 5, "IconMiniLamp", "DecorMiniLamp"),
        Decoration("DecorStreetLamp", "Street Lamp", 8, "IconstreetLamp", "DecorstreetLamp"),
        Decoration("DecorSmallFountain", "Fountain", 10, "IconSmallFountain", "DecorSmallFountain"),
        Decoration("DecorClassicalFountain", "Fountain", 20, "IconClassicalFountain", "DecorClassicalFountain"),
        Decoration("DecorMediumFence", "Medium Fence", 5, "IconMediumFence", "DecorMediumFence"),
        Decoration("DecorGlassFence", "Glass Fence", 1, "IconGlassFence", "DecorGlassFence"),
        Decoration("DecorColumn1", "Port Column", 2, "IconColumn1", "DecorColumn1"),
        Decoration("DecorColumn2", "Castle Column", 3, "IconColumn2", "DecorColumn2"),
        Decoration("DecorDumpster1", "Dumpster", 2, "IconDumpster1", "DecorDumpster1"),
        Decoration("DecorBalanceStones", "Equilibrium", 5, "IconBalanceStones", "DecorBalanceStones"),
        Decoration("DecorBigStatue", "Big Statue", 20, "IconBigStatue", "DecorBigStatue"),
        Decoration("DecorBilboard", "Billboard", 10, "IconBilboard", "DecorBilboard"),
        Decoration("DecorHydrant", "Hydrant", 3, "IconHydrant", "DecorHydrant"),
        Decoration("DecorPhoneBooth", "Phone Booth", 8, "IconPhoneBooth", "DecorPhoneBooth"),
        Decoration("DecorDestinationArrows", "Arrows", 5, "IconDestinationArrows", "DecorDestinationArrows"),
        Building("BuildingCastle", "Castle ", Category.NoDisplayedAtShop, 1, 15, 5, 1.3, 66, "BankIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
        Building("BuildingAirport", "Airport", Category.NoDisplayedAtShop, 1, 15, 10, 1.21, 110, "BankIcon", (1, ""), (5, "Upg1"), (15, "Upg2")),
    ];

    /// <summary>
    /// Makes a building that the city may hold once. The price is step 0 of a curve whose steps
    /// grow by growth: the purchase adds up the first baseLevel steps, and the upgrade from level n
    /// takes step n + baseLevel - 1. For Sheriff (90, growth 1.23, base level 2) a multiplier of 1
    /// would give 90 + 111 = 201, rounded to 200, and for the first upgrade 136, rounded to 140. An
    /// id in Ruins gets a ruin, so the recount's purchases skip it. Castle and Airport are hidden
    /// in the shop but still recounted.
    /// </summary>
    private static BuildingDefinition Building(
        string id, string title, Category category, int unlockLevel, int maxLevel, int baseLevel, double growth, long price, string icon, params (int FromLevel, string Ending)[] looks) => new(
        id,
        category,
        LayerDimension.LayerID.BUILDING,
        [.. looks.Select(look => new ProbabilityItem<string>(look.FromLevel, Looks + id + look.Ending))],
        Icons + "BuildingsIcons/" + icon,
        title,
        Description,
        unlockLevel,
        timesBuy: 1,
        maxLevel,
        price * AllDefinitions.Economy.ECO_MULTIPLIER,
        extraCurrency2: 0,
        dynamicPrice: true,
        InfoboxType.CLASSIC,
        showInShop: category != Category.NoDisplayedAtShop,
        canSell: false,
        Ruins.TryGetValue(id, out var ruin) ? new(Looks + ruin, _FreeRepair: false, _CanReplaceIfDestroyed: false) : null,
        canPromo: true,
        growth,
        baseLevel);

    /// <summary>
    /// Makes a decoration, of which a city may hold five. With growth 1 and baseLevel 1 the
    /// purchase is step 0 alone: the row's price times the multiplier, rounded to two digits. As
    /// maxLevel is 1, GetUpgrades passes over one that stands at level 1. The category is what
    /// IsDecoration tests, so it also decides that there is no income and no place among the
    /// recount's purchases. The look is given apart from the id because the two can differ in case,
    /// as DecorStreetLamp and DecorstreetLamp do.
    /// </summary>
    private static BuildingDefinition Decoration(string id, string title, long price, string icon, string look) => new(
        id,
        Category.DecorationDefault,
        LayerDimension.LayerID.DECORATION,
        [new(1, Looks + look)],
        Icons + icon,
        title,
        Description,
        unlockOnPlayerLevel: 15,
        timesBuy: 5,
        maxLevel: 1,
        price * AllDefinitions.Economy.ECO_MULTIPLIER,
        extraCurrency2: 0,
        dynamicPrice: true,
        InfoboxType.CLASSIC,
        showInShop: true,
        canSell: true,
        buildingDestroyed: null,
        canPromo: false,
        multiplicatorCoef: 1,
        baseLevel: 1);
}
