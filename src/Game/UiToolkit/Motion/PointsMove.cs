using Velmarin.Game.Foundation;

namespace Velmarin.Game.UiToolkit;

/// <summary>Takes its object from point to point.</summary>
public sealed class PointsMove : UpdateInEditorCore
{
    private const float Near = 1;

    private readonly List<Vector3> m_positions = [];
    private Vector3 m_TargetPoint;
    private int m_Index;
    private bool m_Finished = true;

    /// <summary>After the last point comes the first one again.</summary>
    public bool _Loop { get; init; }

    /// <summary>Begins at the start point; else wherever the object stands, with the first point.</summary>
    public bool _FistPositionSet { get; init; }

    /// <summary>Units a second.</summary>
    public float _Speed { get; set; }
    public IReadOnlyList<SceneObject> _Positions { get; init; } = [];
    public int _IndexStart { get; init; }

    /// <summary>The object turns to the next point: the way there from the one before.</summary>
    public Signal<PointsMove, Vector3> DIRECTION_CHANGE { get; } = new();

    public void AddPosition(Vector3 point) => m_positions.Add(point);

    /// <summary>Reads the places of the points as they are now.</summary>
    public void FillPositions()
    {
        m_positions.Clear();
        foreach (var point in _Positions)
            m_positions.Add(point.Position);
    }

    /// <summary>Begins anew.</summary>
    public void Refresh()
    {
        if (_IndexStart >= m_positions.Count)
            return;
        (m_Index, m_TargetPoint, m_Finished) = (_IndexStart, m_positions[0], false);
        if (!_FistPositionSet || m_positions.Count < 2)
            return;
        Object.Position = m_positions[_IndexStart];
        m_Index = _IndexStart + 1;
        if (m_Index == m_positions.Count)
            (m_Index, m_Finished) = (0, !_Loop);
        m_TargetPoint = m_positions[m_Index];
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        FillPositions();
        Refresh();
    }

    protected override void OnUpdate()
    {
        if (m_Finished)
            return;
        var way = m_TargetPoint - Object.Position;
        var (left, step) = (way.Length(), _Speed * GetDeltaTime());
        Object.Position = left <= step ? m_TargetPoint : Object.Position + way * (step / left);
        if (left - step >= Near)
            return;
        if (m_Index >= m_positions.Count)
        {
            m_Finished = !_Loop;
            if (m_Finished)
                return;
            m_Index = 0;
        }

        var before = m_TargetPoint;
        m_TargetPoint = m_positions[m_Index++];
        DIRECTION_CHANGE.Dispatch(this, m_TargetPoint - before);
    }
}
