using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Slots;

/// <summary>All machines' outcomes. What a look-up answers is the stored record: clone it before changing it.</summary>
public sealed partial class WinPrototypes
{
    public const string WinData = "WinData";
    public const string LoseData = "LoseData";
    public const string WinDataToLoad = "WinDataToLoad";
    public const string LoseDataToLoad = "LoseDataToLoad";
    public const string SlotSettings = "SlotSettings";
    public const string FeatureGame = "FeatureGame";
    public const string Collecting = "Collecting";
    public const string PayTable = "PayTable";
    public const string Brains = "Brains";
    public const string GraphicsData = "GrapicsData";

    public readonly Dictionary<string, SlotData> SlotsData = new(64);
    private readonly HashSet<string> alreadyLoadedDataAsync = [];

    public static WinPrototypes Instance => World.Current.Get<WinPrototypes>();

    /// <summary>Where a machine's file lies: in the folder named by the last part of its data id.</summary>
    public static string GetSaveName(string dataId, string fileName) => $"{dataId[(dataId.LastIndexOf('/') + 1)..]}/{fileName}";

    /// <summary>None when there is no such asset.</summary>
    public static SlotGraphicsSo? GetGraphicsData(string dataId) => LoadData<SlotGraphicsSo>(GetSaveName(dataId, GraphicsData));

    public static T? LoadData<T>(string path)
        where T : class => World.Current.Resources.Load<T>(path);

    /// <summary>Prepares a machine, once a run. Half of its outcomes follow in the background.</summary>
    /// <returns>False when a file is missing or damaged: it was reported, and the machine can't open.</returns>
    public bool InitWinData(string dataId)
    {
        if (SlotsData.ContainsKey(dataId))
            return true;
        try
        {
            SlotsData[dataId] = new SlotData
            {
                WinPrototypes = LoadOutcomes(GetSaveName(dataId, WinData)),
                LosePrototypes = LoadOutcomes(GetSaveName(dataId, LoseData)),
                SlotStettings = LoadNeeded<SlotSettings>(GetSaveName(dataId, SlotSettings)),
                SymbolPayTables = LoadNeeded<List<SymbolPayTable>>(GetSaveName(dataId, PayTable)),
                FeatureGameData = LoadData<FeatureGameData>(GetSaveName(dataId, FeatureGame)) ?? new(),
                CollectingData = LoadData<CollectingData>(GetSaveName(dataId, Collecting)) ?? new(),
                WinExpectations = LoadData<List<WinExpectationVo>>(GetSaveName(dataId, Brains)),
            };
        }
        catch (InvalidDataException error)
        {
            World.Current.Log.Report(error, $"opening the machine {dataId}");
            return false;
        }

        LoadDataAsync(dataId, WinDataToLoad, SlotsData[dataId].WinPrototypes);
        LoadDataAsync(dataId, LoseDataToLoad, SlotsData[dataId].LosePrototypes);
        return true;
    }

    /// <summary>A loser for 0, else <see cref="GetRandomByWinMultiplier"/>.</summary>
    public WinPrototypeVo? GetPrototype(float multiplier, string dataId) =>
        WinMultiplier.Same(multiplier, 0) ? GetRandomLoosePrototype(dataId) : GetRandomByWinMultiplier(multiplier, dataId);

    public WinPrototypeVo GetRandomLoosePrototype(string dataId) => Any(SlotsData[dataId].LosePrototypes);

    /// <summary>None when no outcome pays that. On book machines -1 answers one that starts the feature, its target in parameter 1000.</summary>
    public WinPrototypeVo? GetRandomByWinMultiplier(float multiplier, string dataId)
    {
        var data = SlotsData[dataId];
        var hasStarts = data.FeatureGameData.HasStarts;
        if (hasStarts && WinMultiplier.Same(multiplier, WinMultiplier.FeatureStart))
            return GetFeatureStart(data, dataId);

        var outcomes = data.FindOutcomes(multiplier);
        if (outcomes.Count > 0)
            return Any(outcomes);
        if (!hasStarts)
            Report($"/ error:nemam prototyp s danym nasobicom :{multiplier} levelId: {dataId}");
        return null;
    }

    public List<float> GetWantedMultipliers(string dataId) => SlotsData[dataId].SlotStettings.WantedMulitpliers;

    private static WinPrototypeVo GetFeatureStart(SlotData data, string dataId)
    {
        if (data.FeatureGameData.PickStart(data, Randomizer.Rand, out var target) is { } start)
            return start;
        Report($"/ error: nemam prototyp s kniham.desiredMultiplier={target} - {dataId}");
        return data.WinPrototypes[0];
    }

    private static List<WinPrototypeVo> LoadOutcomes(string path)
    {
        var outcomes = OutcomeFile.Read(path, World.Current.Resources.Catalogue.Bytes(path));
        return outcomes.Count > 0 ? outcomes : throw new InvalidDataException($"{path} is empty.");
    }

    private static T LoadNeeded<T>(string path)
        where T : class => LoadData<T>(path) ?? throw new InvalidDataException($"{path} is missing.");

    /// <summary>Adds a further list once it is decoded; without it the machine plays on with what it has.</summary>
    private void LoadDataAsync(string dataId, string fileName, List<WinPrototypeVo> target)
    {
        var path = GetSaveName(dataId, fileName);
        var world = World.Current;
        if (!alreadyLoadedDataAsync.Add(dataId + fileName) || world.Resources.Catalogue.Bytes(path) is not { } bytes)
            return;
        world.Jobs.Run(_ => OutcomeFile.Read(path, bytes), job =>
        {
            if (job.Result is { } outcomes)
                target.AddRange(outcomes);
            else
                world.Log.Error($"{path} could not be added: {job.Error}");
        });
    }

    private static WinPrototypeVo Any(List<WinPrototypeVo> outcomes) => outcomes[Randomizer.Range(0, outcomes.Count)];

    private static void Report(string text) => Reports.Fail(nameof(WinPrototypes) + nameof(GetRandomByWinMultiplier) + text);
}
