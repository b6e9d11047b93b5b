/*
 * Turns presses into selection and into dragging buildings between streets. A press on the
 * selected building starts a move through DownBuilding, a long press on another selects it first,
 * and both meet in TryToMove. FollowDrag then runs each frame, placing the building and setting
 * m_Move, which AutoMove eases into a pan; m_Moving is the shared mark that a drag is on. EndDrag
 * closes it, whether by release, a change of selection or the scene being disabled.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.City;

namespace Velmarin.Game.City;

// Presses on buildings and beside them.
public sealed partial class CityBuilderScene
{
    private const float Slack = 6; // a resting finger trembles
    private const float ScrollFrom = 0.55f; // in parts of half the screen
    private const float ScrollSpeed = 10;

    private Building? m_Moving;
    private Vector2 m_MovingOffset;
    private Vector2 m_MovingStartPosition;
    private bool m_HasMoved;
    private float m_Move;
    private float _MoveXAnimation;

    private bool CanReact(Building building) =>
        m_ViewMode == ViewModeType.NORMAL || (m_ViewMode == ViewModeType.PREVIEW_BUILDING && building == CurrentSelected);

    private void ClickToEmptySpace()
    {
        if (m_ViewMode != ViewModeType.PREVIEW_BUILDING)
            UnSelectCurrentBuilding();
    }

    private void ClickOnBuilding(Building building)
    {
        if (!CanReact(building) || building == CurrentSelected)
            return;
        building = FindHouseBehind(building) ?? building;
        SoundModelNew.Instance?.Play(SoundIds.BuildingTapped);
        SelectBuilding(building);
        ShowBeside(building);
    }

    // Who taps a bush before a house means the house. The bush is selected where it stands alone, by a long press, or when the house already is.
    private Building? FindHouseBehind(Building front) => front.Place!._LayerDimenstion != LayerDimension.LayerID.DECORATION ? null : _Building.Find(building =>
        building != CurrentSelected && building.Place!._LayerDimenstion == LayerDimension.LayerID.BUILDING && building.Place.LayerIndex == front.Place.LayerIndex
        && building._SaveMouseDown.Object.Get<ClickArea>()!.Contains(World.Current.Input.Position));

    private void DownBuilding(Building building)
    {
        if (CanReact(building))
            TryToMove(building);
    }

    private void HoldBuilding(Building building)
    {
        if (!CanReact(building) || _ScrollRect.IsDragged || !World.Current.Input.Down)
            return;
        // TryToMove takes only the selected building, so selection comes first.
        if (building != CurrentSelected)
            SelectBuilding(building);
        TryToMove(building);
    }

    private void TryToMove(Building building)
    {
        // A long press follows a press that may have begun the move already; starting again would
        // reset m_HasMoved and the grip.
        if (!m_EnableUserMovingBuilding || building != CurrentSelected || building == m_Moving)
            return;
        var pointer = World.Current.Input.Position;
        m_Moving = building;
        m_HasMoved = false;
        m_MovingOffset = new Vector2(building.Object.Position.X, building.Object.Position.Y) - pointer;
        m_MovingStartPosition = pointer;
        _ScrollRect.StopMovement();
        _ScrollRect.Horizontal = false;
        building.AnimationBuildingStartDrag();
        Layers.SetSmartMoving(building.Place!, setToLastDefaults: false);
        SoundModelNew.Instance?.Play(SoundIds.BuildingLifted);
    }

    private void FollowDrag()
    {
        // Cleared every frame, so each early return below lets the view slow to a stop.
        m_Move = 0;
        if (m_Moving is not { } building)
            return;
        if (!World.Current.Input.Down)
        {
            EndDrag();
            return;
        }

        var edge = new Vector2(Screen.Width, Screen.Height) / 2; // the window may be wider
        var pointer = Vector2.Clamp(World.Current.Input.Position, -edge, edge);
        // Stays true once the slack is passed, even if the finger comes back to its start.
        m_HasMoved |= Vector2.Distance(pointer, m_MovingStartPosition) > Slack;
        if (!m_HasMoved)
            return;
        var target = pointer + m_MovingOffset;
        var layer = GetNearestLayer(target.Y);
        var place = building.Place!;
        var hasChanged = layer != place.LayerIndex;
        // Set before MoveToLayer, which finds the new parent through LayerIndex.
        place.LayerIndex = layer;
        place.SetPositionX(_Layers[layer].Object.ToLocal(new(target, 0)).X, tweening: false);
        if (hasChanged)
        {
            Layers.SetTopOrdering(place);
            MoveToLayer(building);
            Layers.SetSmartMoving(place, setToLastDefaults: true);
        }

        Selection.SetDeployState(Layers.CanDeploy(place) == DeployState.ALLOWED);
        // 0 at 55% of the half width and 1 at the edge: with a half width of 500, a pointer at 400
        // gives (0.8 - 0.55) / 0.45, about 0.56. Dragged straight right at scale 1, that makes
        // m_Move about -5.6, so the content slides left.
        var beyond = (MathF.Abs(pointer.X) / (Screen.Width / 2) - ScrollFrom) / (1 - ScrollFrom);
        var pull = m_MovingStartPosition - pointer; // a building taken at the edge doesn't drive the view off while it is pulled inwards
        if (beyond > 0 && pull.Length() > Slack)
            m_Move = Vector2.Normalize(pull).X * ScrollSpeed * MathF.Min(1, beyond) * GetScale();
    }

    private void UpBuilding(Building building) => EndDrag();

    private void EndDrag()
    {
        // Release, FollowDrag and a change of selection may call this for the same drag; only the
        // first call does anything.
        if (m_Moving is not { } building)
            return;
        m_Moving = null;
        _ScrollRect.Horizontal = m_EnableUserScroll;
        building.AnimationBuildingStopDrag();
        Layers.StopMoving(building.Place!);
        Selection.SetDeployState(canDeploy: true);
        // The building may now be the farthest one, or no longer be, which changes the content's
        // width.
        RefreshReach();
        // A disabled scene gets its state restored above, but no dust, glide or sound.
        if (!Object.ActiveInScene)
            return;
        if (m_HasMoved)
        {
            AnimateBuilding(building);
            ShowBeside(building, room: 0);
        }

        SoundModelNew.Instance?.Play(SoundIds.BuildingDropped);
    }

    /// <summary>The street whose line is nearest in height.</summary>
    private int GetNearestLayer(float y)
    {
        var nearest = 0;
        for (var i = 1; i < _Layers.Length; i++)
        {
            // Strictly less, so a tie keeps the lower index.
            if (MathF.Abs(_Layers[i].Object.Position.Y - y) < MathF.Abs(_Layers[nearest].Object.Position.Y - y))
                nearest = i;
        }

        return nearest;
    }

    // The view follows a building that is dragged to its edge.
    private void AutoMove()
    {
        // A fifth of the remaining way per step: towards -5 it goes -1, -1.8, -2.44. After the
        // drag m_Move is 0 and the pan fades out the same way.
        _MoveXAnimation += (m_Move - _MoveXAnimation) / 5;
        if (MathF.Abs(_MoveXAnimation) < 0.01f)
            return;
        MoveContent(Content.AnchoredPosition.X + _MoveXAnimation);
    }
}
