namespace Velmarin.Rules.City;

/// <summary>
/// The place that a building takes on its layer. Who shows it puts the picture at <see cref="X"/> and calls <see cref="Step"/>
/// in each frame.
/// </summary>
public sealed class BuildingObject(float width, float height, LayerDimension.LayerID band, BuildingVO record)
{
    private const float GlidePart = 6;

    public BuildingVO _BuildingVo { get; } = record;
    public LayerDimension.LayerID _LayerDimenstion { get; } = band;
    public int LayerIndex { get; set; } = record.LayerIndex;
    public float OrderInLayer { get; set; } = record.OrderInLayer;

    /// <summary>Where its middle is seen now.</summary>
    public float X { get; private set; } = record.LocalPositionX;

    /// <summary>Where it will be seen when it has come to rest.</summary>
    public float RestX => m_TweeningEnable ? m_LogicPositionX : X;

    internal bool m_SetOnlyLogicPosition { get; private set; }
    internal float m_PositionXDefault { get; private set; } = record.LocalPositionX;
    internal float m_LogicPositionX { get; private set; } = record.LocalPositionX;
    internal bool m_TweeningEnable { get; private set; }

    public float Width() => width;
    public float Height() => height;

    /// <summary>Where its neighbours take it to be: during a move, the place that it glides to.</summary>
    public float PositionX() => m_SetOnlyLogicPosition ? m_LogicPositionX : X;
    public float LeftX() => PositionX() - width / 2;
    public float RightX() => PositionX() + width / 2;
    public float PositionXDefault() => m_PositionXDefault;

    public void SetOnlyLogicPosition(bool enabled) => m_SetOnlyLogicPosition = enabled;

    /// <summary>Remembers its place as the one to come back to: while it glides, that where it will rest.</summary>
    public void MakeDefaultPosition() => m_PositionXDefault = m_LogicPositionX = RestX;

    public void SetPositionToDefault(bool tweening) => SetPositionX(m_PositionXDefault, tweening);

    public void SetPositionX(float positionX, bool tweening)
    {
        m_TweeningEnable = tweening;
        m_LogicPositionX = positionX;
        if (!tweening)
            X = positionX;
    }

    /// <summary>Glides on; 60 times a second.</summary>
    public void Step()
    {
        if (m_TweeningEnable)
            X += (m_LogicPositionX - X) / GlidePart;
    }
}
