namespace Velmarin.Game.City;

// Pan and zoom.
public sealed partial class CityBuilderScene
{
    // What glides takes a part of its way in each step.
    private const double StepsPerSecond = 60;
    private const double MostSteps = 4;
    private const float WheelPart = 0.5f;
    private const float ShowSeconds = 2;
    private const float BesideSeconds = 0.8f;
    private const float FarSigns = 0.75f;

    private bool m_EnableUserScroll = true;
    private bool m_EnableUserMovingBuilding = true;
    private double m_OwedSteps;
    private float m_AnimationPositionCurrentTime, m_AnimationPositionTotalTime;
    private Vector2 m_AnimationCurrent, m_AnimationGoal; // content x and zoom

    /// <summary>As wide as the content can grow.</summary>
    public required float ContentWidth { get; init; }

    /// <summary>0 = far, 1 = near.</summary>
    public float _GlobalZoom { get; private set; } = 1;

    /// <summary>The view's scale: a unit of the content on the screen.</summary>
    public float GetScale() => Object.LocalScale.X;

    private LayoutRect Content => _ScrollRect.Content.Rect!;
    private float MostX => MathF.Max(0, (Content.Width - Object.Rect!.Width) / 2);

    /// <summary>Brings a building to the middle of the view, and near.</summary>
    public Building ShowBuilding(Building building)
    {
        AnimateTo(GetContentX(building, at: 0), CameraZoom.MAX_GLOBAL_ZOOM, ShowSeconds);
        return building;
    }

    /// <summary>Moves the view just so far that the building is seen whole and its box, or what else needs room, fits beside it.</summary>
    public void ShowBeside(Building building, float room = AInfoBoxBuilding.Room)
    {
        const float Edge = 10;
        var (now, half) = (building.Object.Position.X, building.Size.X / 2 * building.Object.WorldScale.X);
        var farthest = MathF.Max(0, Screen.Width / 2 - half - Edge);
        var nearest = MathF.Min(farthest, half + room - Screen.Width / 2);
        var at = MathF.CopySign(Math.Clamp(MathF.Abs(now), MathF.Max(0, nearest), farthest), now);
        if (MathF.Abs(at - now) > 1)
            AnimateTo(GetContentX(building, at), _GlobalZoom, BesideSeconds);
    }

    /// <summary>Whether it stands in the left half; while the view glides, at the end of that.</summary>
    public bool IsLeft(Building building)
    {
        if (m_AnimationPositionCurrentTime >= m_AnimationPositionTotalTime)
            return building.Object.Position.X <= 0;
        return m_AnimationGoal.X <= GetContentX(building, at: 0);
    }

    /// <summary>Puts a place of the content into the middle at once.</summary>
    public void SetViewPort(float x)
    {
        RefreshReach();
        m_AnimationPositionCurrentTime = m_AnimationPositionTotalTime;
        _ScrollRect.StopMovement();
        MoveContent(x);
        RefreshParalax();
    }

    public void SetZoom(float zoom)
    {
        _GlobalZoom = Math.Clamp(zoom, 0, 1);
        RefreshGlobalZoom();
    }

    /// <summary>What the player's hand may do: pan and zoom the view, and move buildings.</summary>
    public void EnableRights(bool enableUserScroller, bool enableMovingBuilding)
    {
        EndDrag();
        (m_EnableUserScroll, m_EnableUserMovingBuilding) = (enableUserScroller, enableMovingBuilding);
        _ScrollRect.StopMovement();
        _ScrollRect.Horizontal = enableUserScroller;
    }

    internal void AnimateTo(float x, float zoom, float seconds)
    {
        RefreshReach();
        (m_AnimationCurrent, m_AnimationGoal) = (new(Content.AnchoredPosition.X, _GlobalZoom), new(x, zoom));
        (m_AnimationPositionCurrentTime, m_AnimationPositionTotalTime) = (0, seconds);
        _ScrollRect.StopMovement();
    }

    // Where the content must be for a building to stand at a place of the screen.
    private float GetContentX(Building building, float at)
    {
        var layer = _Layers[building.Place!.LayerIndex];
        return (at / GetScale() - layer.StartScale * building.Place.RestX) / layer._MoveSpeed;
    }

    private void FollowWheel()
    {
        if (m_EnableUserScroll && World.Current.Input.Wheel is var wheel && wheel != 0 && m_Moving is null && Math.Clamp(_GlobalZoom + wheel * WheelPart, 0, 1) is var zoom && zoom != _GlobalZoom)
            SetZoom(zoom);
    }

    // Two fingers zoom and do nothing else: what the first one had begun ends.
    private void FollowFingers()
    {
        if (!m_EnableUserScroll || !_CameraZoom._IsZoomingInProgress)
            return;
        EndDrag();
        World.Current.Input.CancelPress();
        _ScrollRect.StopMovement();
        m_AnimationPositionCurrentTime = m_AnimationPositionTotalTime;
        if (_CameraZoom._ZoomDiff != 0)
            SetZoom(_GlobalZoom + _CameraZoom._ZoomDiff);
    }

    private void FollowAnimation()
    {
        if (m_AnimationPositionCurrentTime >= m_AnimationPositionTotalTime)
            return;
        if (World.Current.Input.Pressed && m_AnimationPositionCurrentTime > 0)
        {
            m_AnimationPositionCurrentTime = m_AnimationPositionTotalTime; // the player takes over
            return;
        }

        m_AnimationPositionCurrentTime += (float)World.Current.Clock.Delta;
        var part = MathF.Min(1, m_AnimationPositionCurrentTime / m_AnimationPositionTotalTime);
        var now = Vector2.Lerp(m_AnimationCurrent, m_AnimationGoal, 1 - MathF.Pow(1 - part, 5));
        _GlobalZoom = Math.Clamp(now.Y, 0, 1);
        MoveContent(now.X);
        RefreshGlobalZoom();
    }

    /// <summary>The player sees as far as his city reaches, and some free land beyond: the world grows with it.</summary>
    private void RefreshReach()
    {
        const float Beyond = 220;
        var farthest = 0f;
        foreach (var building in _Building)
        {
            var layer = _Layers[building.Place!.LayerIndex];
            farthest = MathF.Max(farthest, MathF.Abs(layer.StartScale * building.Place.RestX / layer._MoveSpeed));
        }

        Content.SetSize(MathF.Min(ContentWidth, 2 * (farthest + Beyond) + Screen.Width), Screen.Height);
    }

    private void MoveContent(float x) => Content.AnchoredPosition = new(Math.Clamp(x, -MostX, MostX), Content.AnchoredPosition.Y);

    private void ScrollChanged(Vector2 part) => RefreshParalax();

    private void RefreshGlobalZoom()
    {
        var scale = float.Lerp(CameraZoom.MIN_GLOBAL_ZOOM, CameraZoom.MAX_GLOBAL_ZOOM, _GlobalZoom);
        Object.LocalScale = new(scale, scale, 1);
        Object.Rect!.SetSize(Screen.Width / scale, Screen.Height / scale);
        var signs = float.Lerp(FarSigns, 1, _GlobalZoom) / scale;
        _GuiLayer.LocalScale = new(signs, signs, 1);
        foreach (var layer in _Layers)
            layer.Zoom(_GlobalZoom, scale);
        foreach (var layer in _ParallaxLayers)
            layer.Zoom(_GlobalZoom, scale);
        MoveContent(Content.AnchoredPosition.X);
        RefreshParalax();
    }

    private void RefreshParalax()
    {
        var x = Content.AnchoredPosition.X;
        foreach (var layer in _Layers)
            layer.Move(x);
        foreach (var layer in _ParallaxLayers)
            layer.Move(x);
    }
}
