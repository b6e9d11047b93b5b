namespace Velmarin.Rules.City;

/// <summary>A behaviour that some buildings have. It serves the buildings with a definition of its class, and keeps a record for each.</summary>
public abstract class AControler(Type definitionTypes, Type storageVoType, float updateTime)
{
    private double m_LastInComeRefresh;

    public Type GetDefinitionTypes() => definitionTypes;
    public Type GetStorageVOType() => storageVoType;

    /// <summary>Updates when the period is over; at once the first time.</summary>
    public void SystemUpdate()
    {
        var now = World.Current.Clock.Time;
        if (now < m_LastInComeRefresh)
            return;
        Update();
        m_LastInComeRefresh = now + updateTime;
    }

    /// <summary>A building is shown that has its record.</summary>
    public virtual void Load(string uniqId)
    {
    }

    public virtual void Create(string uniqId)
    {
    }

    public virtual void Remove(string uniqId)
    {
    }

    /// <summary>The building's record has its new level already.</summary>
    public virtual void Upgrade(string uniqId)
    {
    }

    public virtual void Update()
    {
    }

    public virtual void ViewMode(bool viewMode)
    {
    }

    /// <summary>The city's buildings have left the screen.</summary>
    public virtual void ClearView()
    {
    }
}
