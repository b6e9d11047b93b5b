/*
 * Holds the catalogue and the city that is shown, and answers lookups between them: a placed
 * building's UniqId leads to its records, a record's definition id to the catalogue and the shop
 * entry. Init must come first. It indexes the catalogue by class and id, lets SetStorage take the
 * city, then fills the shop entries, has their courses recounted and migrates the profile. Later
 * level-ups start further recounts. What is remembered sits in one State object, fetched through
 * the current World at each use.
 */
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.City;

/// <summary>The catalogue of the city, and the way to the records of the city that is shown.</summary>
public static partial class BuildingFactory
{
    /// <summary>What the player could buy or upgrade next, by price, as the last recount left it.</summary>
    public static List<CanSpendInfo> AllAvaibaleSpending => Run.Spending;

    /// <summary>True from <see cref="Init"/> on.</summary>
    public static bool IsReady => Run.Definitions is not null;

    private static State Run => World.Current.Get<State>();

    /// <summary>Builds the catalogue and takes the player's city. Once: later calls change nothing.</summary>
    public static void Init(CityBuilderStorageVO storageVo)
    {
        if (IsReady)
            return;
        var run = Run;
        run.All = BuildingCatalogue.Make();
        // IsReady turns true here, with the index still empty. The recount further down needs
        // that, or it would return at once.
        run.Definitions = [];
        foreach (var definition in run.All)
        {
            // Entries that share an id don't collide, as each class has its own inner dictionary:
            // BuildingBank is found once as BuildingDefinition and once as
            // InComeBuildingDefinition.
            if (!run.Definitions.TryGetValue(definition.GetType(), out var ofClass))
                run.Definitions[definition.GetType()] = ofClass = [];
            ofClass[definition._BuildingDefinitionId] = definition;
        }

        var controllers = BuildingDefinitionManazer.Instance;
        controllers.Register(new IncomeControler(typeof(InComeBuildingDefinition), typeof(IncomeBuildingVO), 0.9f));
        controllers.Register(new FireworksControler(typeof(FireworksBuildingDefinition), typeof(FireworksBuildingVO), 0.35f));

        // Needs the filled index: IsUnknown asks it, and with an empty one each record would count
        // as unknown and be removed.
        SetStorage(storageVo);
        ProfileHelper.SIGNAL_LEVEL_UP.Add(PlayerLevelLevelUp);
        // The recount reads the shop entry of each purchase without a null check, so the entries
        // must exist before it.
        CreateAnUpdateBuildingDefinitionVo(storageVo);
        RecountCourcesBuilding();
        // Comes after the recount so that these values win over the computed ones.
        // OverrideShopCourse also clears RecountCourse, so later recounts leave them alone.
        foreach (var (id, course) in BuildingCatalogue.FixedCourses)
            OverrideShopCourse(id, course);
        // Takes each building's definition for granted, and so relies on SetStorage having removed
        // the records without one.
        MigrateNewEconomy();
        storageVo.MarkChanged();
    }

    /// <summary>Shows a city. What the catalogue doesn't know, or what can't be, leaves its record.</summary>
    public static void SetStorage(CityBuilderStorageVO storageVo)
    {
        Run.Storage = storageVo;
        storageVo._BuildingVOs.RemoveAll(IsUnknown);
        storageVo._IncomeBuildingVOs.RemoveAll(IsUnknown);
        storageVo._FireworksBuildingVOs.RemoveAll(IsUnknown);
        CityRecord.Mend(storageVo);

        static bool IsUnknown(BuildingIdVO record) => GetDefinition<BuildingDefinition>(record.BuildingDefinitionId) is null;
    }

    public static CityBuilderStorageVO GetStorage() => Run.Storage;

    /// <summary>
    /// The live list, not a copy: removing a BuildingVO inside a foreach over it makes the
    /// enumeration throw.
    /// </summary>
    public static List<BuildingVO> GetBuildingVo() => Run.Storage._BuildingVOs;

    /// <summary>The definition of exactly this class.</summary>
    public static T? GetDefinition<T>(string definition)
        where T : ABuildingDefinition => (T?)Run.Definitions?.GetValueOrDefault(typeof(T))?.GetValueOrDefault(definition);

    /// <summary>All definitions of exactly this class, in the catalogue's order.</summary>
    public static List<T> GetDefinitions<T>()
        where T : ABuildingDefinition => [.. Run.All.Where(definition => definition.GetType() == typeof(T)).Cast<T>()];

    public static T? GetDefinitionByUniqId<T>(string uniqId)
        where T : ABuildingDefinition => GetVO<BuildingVO>(uniqId) is { } building ? GetDefinition<T>(building.BuildingDefinitionId) : null;

    public static bool HasDefinition(string buildingDefinitionId, Type type) =>
        Run.Definitions?.GetValueOrDefault(type)?.ContainsKey(buildingDefinitionId) ?? false;

    /// <summary>The record of this class that belongs to a placed building.</summary>
    public static T? GetVO<T>(string uniqId)
        where T : ABuildingVO => Records(typeof(T)) is List<T> records ? Find(records, uniqId) : null;

    public static bool RemoveVO<T>(string uniqId)
        where T : ABuildingVO => Records(typeof(T)) is List<T> records && Find(records, uniqId) is { } record && records.Remove(record);

    /// <summary>
    /// A Type known only at run time can't stand in for T, so the switch finds the element class. A
    /// new record class needs an arm here, a branch in Records and its own line in SetStorage.
    /// </summary>
    public static bool HasVO(string uniqId, Type type) => Records(type) switch
    {
        List<BuildingVO> buildings => Find(buildings, uniqId) is not null,
        List<IncomeBuildingVO> incomes => Find(incomes, uniqId) is not null,
        List<FireworksBuildingVO> fireworks => Find(fireworks, uniqId) is not null,
        _ => false,
    };

    public static BuildingDefinitionVO? GetBuildingDefinitionVo(string buildingDefinitionId) => Run.Shop.GetValueOrDefault(buildingDefinitionId);

    public static BuildingDefinitionVO? GetBuildingDefinitionVo(BuildingDefinition buildingDefinition) =>
        GetBuildingDefinitionVo(buildingDefinition._BuildingDefinitionId);

    /// <summary>What opens between two player levels, both included.</summary>
    public static List<BuildingDefinition> GetUnlockedBuildings(int startLevelInclusive, int endLevelInclusive, bool filterCanPromo, bool filterShowInShop) =>
        GetDefinitions<BuildingDefinition>().FindAll(definition =>
            startLevelInclusive <= definition._UnlockOnPlayerLevel && definition._UnlockOnPlayerLevel <= endLevelInclusive
            && (definition._CanPromo || !filterCanPromo)
            && (definition._ShowInShop || !filterShowInShop));

    /// <summary>
    /// Each entry takes over the course and the open flag of the first placed building with its id.
    /// With none placed it starts at 0 and open, for the recount or a fixed course to fill in.
    /// </summary>
    private static void CreateAnUpdateBuildingDefinitionVo(CityBuilderStorageVO storageVo)
    {
        Run.Shop.Clear();
        foreach (var definition in GetDefinitions<BuildingDefinition>())
        {
            var id = definition._BuildingDefinitionId;
            var placed = storageVo._BuildingVOs.Find(building => building.BuildingDefinitionId == id);
            Run.Shop[id] = new()
            {
                BuildingDefinitionId = id,
                UnlockCourse = placed?.CurrentCourse ?? 0,
                RecountCourse = placed?.RecountCourse ?? true,
            };
        }
    }

    /// <summary>
    /// Returns object because the three lists share no list type; callers match it back to a list
    /// of their class. Types are compared exactly, so ABuildingVO itself gives null.
    /// </summary>
    private static object? Records(Type type)
    {
        var city = Run.Storage;
        return type == typeof(BuildingVO) ? city._BuildingVOs
            : type == typeof(IncomeBuildingVO) ? city._IncomeBuildingVOs
            : type == typeof(FireworksBuildingVO) ? city._FireworksBuildingVOs
            : null;
    }

    private static T? Find<T>(List<T> records, string uniqId)
        where T : ABuildingVO
    {
        foreach (var record in records)
        {
            if (record.UniqId == uniqId)
                return record;
        }

        return null;
    }

    private sealed class State
    {
        /// <summary>
        /// Kept beside the index for its order, which a Dictionary doesn't promise.
        /// </summary>
        public List<ABuildingDefinition> All { get; set; } = [];
        public Dictionary<Type, Dictionary<string, ABuildingDefinition>>? Definitions { get; set; }
        public CityBuilderStorageVO Storage { get; set; } = new();
        public Dictionary<string, BuildingDefinitionVO> Shop { get; } = [];
        public List<CanSpendInfo> Spending { get; set; } = [];
        /// <summary>
        /// Keyed by id and level, such as BuildingBank_level:3. A value here beats the computed
        /// course in a recount.
        /// </summary>
        public Dictionary<string, long> OverrideCourse { get; } = [];
    }
}
