namespace Velmarin.Rules.City;

/// <summary>Tells each behaviour of the buildings that it concerns.</summary>
public sealed class BuildingDefinitionManazer
{
    private readonly List<AControler> m_CustomControlers = [];

    public static BuildingDefinitionManazer Instance => World.Current.Get<BuildingDefinitionManazer>();

    /// <summary>The time at which the whole city is ready has changed.</summary>
    public Signal SIGNAL_TIME_INFLUENCE { get; } = new();

    public void Register(AControler controler) => m_CustomControlers.Add(controler);

    /// <summary>The first of exactly this class.</summary>
    public T? GetControler<T>()
        where T : AControler => (T?)m_CustomControlers.Find(controler => controler.GetType() == typeof(T));

    /// <summary>For each building of a city that comes on the screen.</summary>
    public void Load(string uniqId) => LoadOrUpgrade(uniqId, isLoad: true);

    /// <summary>After an upgrade or a repair.</summary>
    public void Upgrade(string uniqId) => LoadOrUpgrade(uniqId, isLoad: false);

    /// <summary>After a purchase.</summary>
    public void Create(string uniqId)
    {
        foreach (var controler in m_CustomControlers)
        {
            if (Serves(controler, uniqId))
                controler.Create(uniqId);
        }
    }

    /// <summary>Before a building goes.</summary>
    public void Remove(string uniqId)
    {
        foreach (var controler in m_CustomControlers)
        {
            if (Holds(controler, uniqId))
                controler.Remove(uniqId);
        }
    }

    /// <summary>In every frame of the city's screen.</summary>
    public void Update()
    {
        foreach (var controler in m_CustomControlers)
            controler.SystemUpdate();
    }

    /// <summary>True while another player's city is shown or a purchase isn't decided.</summary>
    public void ViewMode(bool viewMode)
    {
        foreach (var controler in m_CustomControlers)
            controler.ViewMode(viewMode);
    }

    public void ClearView()
    {
        foreach (var controler in m_CustomControlers)
            controler.ClearView();
    }

    private void LoadOrUpgrade(string uniqId, bool isLoad)
    {
        foreach (var controler in m_CustomControlers)
        {
            switch (Holds(controler, uniqId), Serves(controler, uniqId))
            {
                case (false, true):
                    controler.Create(uniqId);
                    break;
                case (true, false):
                    controler.Remove(uniqId);
                    break;
                case (true, true) when isLoad:
                    controler.Load(uniqId);
                    break;
                case (true, true):
                    controler.Upgrade(uniqId);
                    break;
            }
        }
    }

    private static bool Holds(AControler controler, string uniqId) => BuildingFactory.HasVO(uniqId, controler.GetStorageVOType());

    private static bool Serves(AControler controler, string uniqId) =>
        BuildingFactory.GetVO<BuildingVO>(uniqId) is { } building && BuildingFactory.HasDefinition(building.BuildingDefinitionId, controler.GetDefinitionTypes());
}
