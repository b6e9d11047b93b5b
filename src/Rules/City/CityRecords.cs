using Velmarin.Rules.Player;

namespace Velmarin.Rules.City;

/// <summary>
/// The player's whole city. It is changed in place; whoever changes it calls <see cref="MarkChanged"/>, and it is stored together
/// with the profile that paid for it.
/// </summary>
public sealed class CityBuilderStorageVO
{
    /// <summary>Ends the unique ids of new buildings.</summary>
    public int UniqIdCounter;
    public List<BuildingVO> _BuildingVOs = [];
    public List<IncomeBuildingVO> _IncomeBuildingVOs = [];
    public List<FireworksBuildingVO> _FireworksBuildingVOs = [];

    /// <summary>Definitions marked as new in the shop.</summary>
    public List<string> _NewPointerShiftDefinition = [];

    /// <summary>Placed buildings that point to their upgrade.</summary>
    public List<string> _NewPointerShiftBuildingOnScene = [];

    /// <summary>The look that the lucky wheel showed last.</summary>
    public int LastWheelLvl;

    /// <summary>The status of the city that the lucky wheel showed last.</summary>
    public int LastCityLvl = 1;

    /// <summary>Not stored yet.</summary>
    internal bool IsChanged { get; set; }

    /// <summary>Marks the city as changed, and the profile with it: the next write stores both.</summary>
    public void MarkChanged()
    {
        IsChanged = true;
        PlayerProfile.MarkChanged();
    }
}

public abstract class BuildingIdVO
{
    public string BuildingDefinitionId = "";
}

/// <summary>A record of one placed building. Records of several classes share its unique id.</summary>
public abstract class ABuildingVO : BuildingIdVO
{
    public string UniqId = "";
}

/// <summary>A placed building or decoration.</summary>
public sealed class BuildingVO : ABuildingVO
{
    public int CurrentBuildingLevel;
    public int CurrentPointerOffset;
    public int RecomendPointerOffset;

    /// <summary>A ruin, which pays nothing before it is repaired.</summary>
    public bool IsDestoroyed;

    /// <summary>The coins of daily income that a gem of the next upgrade buys.</summary>
    public long CurrentCourse;

    /// <summary>All gems paid for it, which its sale gives back.</summary>
    public long SpentExtraCurrency;
    public int LayerIndex;
    public float LocalPositionX;

    /// <summary>Its depth there; smaller is nearer.</summary>
    public float OrderInLayer;

    /// <summary>The course isn't set yet.</summary>
    public bool RecountCourse;
}

/// <summary>What a building pays.</summary>
public sealed class IncomeBuildingVO : ABuildingVO
{
    public string TimerUniqId = "";

    /// <summary>Coins a day.</summary>
    public long CurrentIncome;
}

public sealed class FireworksBuildingVO : ABuildingVO
{
    public int Synchronization;
    public int TimeInterval;
}

/// <summary>What the shop knows of a definition; made anew at each start.</summary>
public sealed class BuildingDefinitionVO : BuildingIdVO
{
    public int PointerOffset;

    /// <summary>The coins of daily income that a gem of its price buys.</summary>
    public long UnlockCourse;

    /// <summary>The course isn't set yet.</summary>
    public bool RecountCourse;
}
