/*
 * Counts ticks for the whole city and fires each building's fireworks when its turn in the
 * interval comes. Create stores a record and hands over to Load, which puts it into the list that
 * Update walks; Remove takes it out of both. ClearView empties the list alone: the stored records
 * and the tick count stay.
 */
namespace Velmarin.Rules.City;

/// <summary>Lets fireworks go off in step. No building of the catalogue has any at present.</summary>
public sealed class FireworksControler(Type definitionTypes, Type storageVoType, float updateTime) : AControler(definitionTypes, storageVoType, updateTime)
{
    private readonly List<FireworksBuildingVO> m_Fireworks = [];

    public int SynchTick { get; private set; }

    /// <summary>The fireworks of this building go off now.</summary>
    public Signal<string> Fired { get; } = new();

    public override void Load(string uniqId)
    {
        if (BuildingFactory.GetVO<FireworksBuildingVO>(uniqId) is { } record)
            m_Fireworks.Add(record);
    }

    public override void Create(string uniqId)
    {
        var definition = BuildingFactory.GetDefinitionByUniqId<FireworksBuildingDefinition>(uniqId)!;
        BuildingFactory.GetStorage()._FireworksBuildingVOs.Add(new()
        {
            UniqId = uniqId,
            BuildingDefinitionId = definition._BuildingDefinitionId,
            Synchronization = definition._Synchronization,
            TimeInterval = definition._TimeInterval,
        });
        BuildingFactory.GetStorage().MarkChanged();
        // Must follow the Add, as Load looks the record up in the storage.
        Load(uniqId);
    }

    public override void Remove(string uniqId)
    {
        BuildingFactory.RemoveVO<FireworksBuildingVO>(uniqId);
        BuildingFactory.GetStorage().MarkChanged();
        m_Fireworks.RemoveAll(record => record.UniqId == uniqId);
    }

    public override void Update()
    {
        SynchTick++;
        foreach (var record in m_Fireworks)
        {
            // The left side runs from 1 to TimeInterval: with an interval of 4 and a
            // Synchronization of 3, ticks 2, 6 and 10 fire.
            if (SynchTick % record.TimeInterval + 1 == record.Synchronization)
                Fired.Dispatch(record.UniqId);
        }
    }

    public override void ClearView() => m_Fireworks.Clear();
}
