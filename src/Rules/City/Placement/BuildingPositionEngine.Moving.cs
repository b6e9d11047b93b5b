namespace Velmarin.Rules.City;

// While the player drags a building, its neighbours give way just far enough, and come back when it has passed.
public sealed partial class BuildingPositionEngine
{
    private const float Still = 0.001f;

    private readonly List<BuildingObject> leftSide = [], rightSide = []; // nearest first
    private float m_LeftDimensionX, m_RightBDimensionX;
    private BuildingObject? m_Selected;
    private List<BuildingObject> m_Buildings = [];

    /// <param name="leftX">The layer's left end.</param>
    /// <param name="rightX">The layer's right end.</param>
    /// <param name="selected">The dragged one.</param>
    /// <param name="buildings">All of its layer and band, the dragged one too.</param>
    public void StartSmartMove(float leftX, float rightX, BuildingObject selected, List<BuildingObject> buildings)
    {
        StopSmartMove();
        (m_LeftDimensionX, m_RightBDimensionX, m_Selected, m_Buildings) = (leftX, rightX, selected, buildings);
        foreach (var building in buildings)
        {
            building.MakeDefaultPosition();
            building.SetOnlyLogicPosition(building != selected);
        }
    }

    /// <summary>Who was pushed glides on to the new place and stays there.</summary>
    public void StopSmartMove()
    {
        foreach (var building in m_Buildings)
            building.SetOnlyLogicPosition(false);
        m_Buildings = [];
        m_Selected = null;
    }

    /// <summary>Sends the neighbours back to where they stood.</summary>
    public void SetBuildingsPositionToDefault()
    {
        foreach (var building in m_Buildings)
        {
            if (building == m_Selected)
                continue;
            building.SetPositionToDefault(tweening: true);
            building.SetOnlyLogicPosition(false);
        }
    }

    /// <summary>In each frame, before the buildings' own steps. Allocates nothing.</summary>
    public void Step()
    {
        if (m_Selected is not { } selected)
            return;
        if (selected.PositionX() < m_LeftDimensionX)
            selected.SetPositionX(m_LeftDimensionX, tweening: false);
        if (selected.PositionX() > m_RightBDimensionX)
            selected.SetPositionX(m_RightBDimensionX, tweening: false);

        Divide(selected);
        var spaceLeft = GetEmptySpace(m_LeftDimensionX, selected, leftSide);
        var spaceRight = GetEmptySpace(m_RightBDimensionX, selected, rightSide);
        if (spaceLeft + spaceRight < 0)
            return;

        var moveLeft = leftSide.Count == 0 ? 0 : GetShiftXWithDefaultPosition(selected, leftSide[0], defaultPosition: true);
        var moveRight = rightSide.Count == 0 ? 0 : GetShiftXWithDefaultPosition(selected, rightSide[0], defaultPosition: true);
        if (spaceLeft < 0 || spaceRight < 0)
        {
            var shift = spaceLeft > spaceRight ? spaceRight : -spaceLeft; // the side without room moves into the other
            (moveLeft, moveRight) = (moveLeft + shift, moveRight + shift);
        }

        DoMoveX(moveLeft, leftSide);
        DoMoveX(moveRight, rightSide);
    }

    /// <summary>What is left between a building and the end of its layer when all of that side stand as close as they may.</summary>
    public float GetEmptySpace(float leftX, BuildingObject request, List<BuildingObject> buildings)
    {
        var packed = 0f;
        var last = request;
        foreach (var building in buildings)
        {
            packed += GetSpace(last, building);
            last = building;
        }

        return MathF.Abs(request.PositionX() - leftX) - packed - last.Width() / 2;
    }

    /// <summary>How far a building must move to keep its distance; 0 when it is far enough.</summary>
    public float GetShiftXWithDefaultPosition(BuildingObject request, BuildingObject building, bool defaultPosition)
    {
        var distance = (defaultPosition ? building.PositionXDefault() : building.PositionX()) - request.PositionX();
        return KeepDistance(distance, GetSpace(request, building), toRight: distance >= 0);
    }

    /// <summary>Pushes a side, each building the next one, as far as the push reaches.</summary>
    public void DoMoveX(float moveX, List<BuildingObject> buildingToShift)
    {
        var toRight = moveX >= 0;
        Order(buildingToShift, rising: toRight);
        foreach (var building in buildingToShift)
            building.SetPositionToDefault(tweening: true);

        var shift = moveX;
        for (var i = 0; i < buildingToShift.Count; i++)
        {
            var building = buildingToShift[i];
            var x = building.PositionX() + shift;
            if (i + 1 < buildingToShift.Count)
            {
                var next = buildingToShift[i + 1];
                shift = KeepDistance(next.PositionX() - x, GetSpace(building, next), toRight);
            }

            building.SetPositionX(x, tweening: true);
            if (MathF.Abs(shift) <= Still)
                return;
        }
    }

    private static float KeepDistance(float distance, float least, bool toRight) =>
        toRight ? MathF.Max(0, least - distance) : MathF.Min(0, -least - distance);

    private void Divide(BuildingObject selected)
    {
        leftSide.Clear();
        rightSide.Clear();
        foreach (var building in m_Buildings)
        {
            if (building != selected)
                (building.PositionXDefault() < selected.PositionX() ? leftSide : rightSide).Add(building);
        }

        Order(leftSide, rising: false);
        Order(rightSide, rising: true);
    }

    // PERF: keeps equals in their order and allocates nothing, as neither of the library's sorts does.
    private static void Order(List<BuildingObject> buildings, bool rising)
    {
        for (var i = 1; i < buildings.Count; i++)
        {
            var building = buildings[i];
            var place = i;
            for (; place > 0 && IsBefore(building, buildings[place - 1]); place--)
                buildings[place] = buildings[place - 1];
            buildings[place] = building;
        }

        bool IsBefore(BuildingObject one, BuildingObject other) =>
            rising ? one.PositionXDefault() < other.PositionXDefault() : one.PositionXDefault() > other.PositionXDefault();
    }
}
