using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.City;

/// <summary>
/// Lets buildings pay. Each runs through one cycle after another; when it is over the coins wait, without limit, and one
/// collection takes those of the whole city.
/// </summary>
public sealed class IncomeControler(Type definitionTypes, Type storageVoType, float updateTime) : AControler(definitionTypes, storageVoType, updateTime)
{
    private const long MostSprites = 70;

    private bool m_ViewMode;

    /// <summary>None before there is a city.</summary>
    public static IncomeControler? Instance => BuildingDefinitionManazer.Instance.GetControler<IncomeControler>();

    /// <summary>What a payment becomes for a player with a bonus. Set by whoever knows of one.</summary>
    public Func<long, long> AddBonus { get; set; } = coins => coins;

    /// <summary>Time to look which buildings are ready: <see cref="CityHelper.IsRewardReady"/> answers for each.</summary>
    public Signal Updated { get; } = new();

    private static List<IncomeBuildingVO> Records => BuildingFactory.GetStorage()._IncomeBuildingVOs;

    /// <summary>Flying coins for each payment, shared out so that about 70 fly in all.</summary>
    public static long[] LimitSprites(IReadOnlyList<long> counts)
    {
        var total = counts.Sum();
        return [.. counts.Select(count => total > MostSprites ? (long)((double)MostSprites / total * count) : count)];
    }

    public override void Create(string uniqId)
    {
        if (m_ViewMode || BuildingFactory.GetVO<BuildingVO>(uniqId) is not { IsDestoroyed: false } building)
            return;
        var cycle = BuildingFactory.GetDefinition<InComeBuildingDefinition>(building.BuildingDefinitionId)!;
        var record = new IncomeBuildingVO
        {
            UniqId = uniqId,
            TimerUniqId = InComeBuildingDefinition.PREFIX_TIME_ID + uniqId,
            BuildingDefinitionId = building.BuildingDefinitionId,
            CurrentIncome = CityHelper.GetIncomeInShop(BuildingFactory.GetDefinition<BuildingDefinition>(building.BuildingDefinitionId)!, daily: true),
        };
        TimeManager.Instance.CreateTimer(record.TimerUniqId, cycle._Time);
        if (cycle._ReadyOnBuild)
            TimeManager.Instance.SetExpiredIfRunning(record.TimerUniqId);
        Records.Add(record);
        BuildingFactory.GetStorage().MarkChanged();
    }

    public override void Remove(string uniqId)
    {
        if (m_ViewMode || BuildingFactory.GetVO<IncomeBuildingVO>(uniqId) is not { } record)
            return;
        TryToGetReward(uniqId);
        TimeManager.Instance.RemoveTimer(record.TimerUniqId);
        Records.Remove(record);
        BuildingFactory.GetStorage().MarkChanged();
    }

    /// <summary>Collects, then adds what the level that was just paid for brings. A running cycle keeps its end.</summary>
    public override void Upgrade(string uniqId)
    {
        if (m_ViewMode)
            return;
        TryToGetReward(uniqId);
        if (BuildingFactory.GetVO<BuildingVO>(uniqId) is not { IsDestoroyed: false } building
            || BuildingFactory.GetVO<IncomeBuildingVO>(uniqId) is not { } record)
            return;
        record.CurrentIncome += CityHelper.GetIncerementIncomeBuilding(building, recomendPointer: true, IncomeLevel.PREV, daily: true);
        BuildingFactory.GetStorage().MarkChanged();
    }

    public override void Update()
    {
        if (!m_ViewMode)
            Updated.Dispatch();
    }

    public override void ViewMode(bool viewMode) => m_ViewMode = viewMode;

    /// <summary>A tap on a building's coins takes those of all; a ruin has none. True when something was paid.</summary>
    public bool TryToGetReward(string uniqId) =>
        BuildingFactory.GetVO<BuildingVO>(uniqId) is { IsDestoroyed: false } && CollectAllRewardInScene();

    public bool CollectAllRewardInScene()
    {
        if (m_ViewMode)
            return false;
        List<RewardCache>? paid = null;
        foreach (var record in Records)
        {
            if (BuildingFactory.GetDefinition<InComeBuildingDefinition>(record.BuildingDefinitionId) is not { } cycle || !TimeManager.Instance.IsExpired(record.TimerUniqId))
                continue;
            TimeManager.Instance.CreateTimer(record.TimerUniqId, cycle._Time);
            var reward = CityHelper.GetIncomeBuilding(record.UniqId, daily: false).Income;
            if (reward > 0 && BuildingFactory.GetVO<BuildingVO>(record.UniqId) is { IsDestoroyed: false })
                (paid ??= []).Add(new(record.UniqId, reward, AddBonus(reward)));
        }

        if (paid is null)
            return false;
        ProfileHelper.AddSoftCurrency(paid.Sum(share => share.Paid), CurrencyDispatcher.CITY, onlyRealCurrency: true); // written with what called for it
        CityEvents.Collected.Dispatch(paid);
        BuildingDefinitionManazer.Instance.SIGNAL_TIME_INFLUENCE.Dispatch();
        return true;
    }

    /// <summary>One building's share of a collection: its coins, and what was paid with the player's bonus.</summary>
    public readonly record struct RewardCache(string UniqId, long Reward, long Paid);
}
