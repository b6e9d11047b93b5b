namespace Velmarin.Game.UiToolkit;

/// <summary>
/// Tells taps from holds and drags on a click area. A hold doesn't end the press: let go early enough, it clicks too.
/// </summary>
public sealed class SaveMouseDown : Component
{
    private const float DRAG_TIME = 0.7f; // a later release is no click, unless a hold takes longer

    private bool m_MouseDown;
    private bool m_CanDispatchHold;
    private double m_StartTime;
    private Vector2 m_StartPosition;

    /// <summary>Off, it says nothing.</summary>
    public bool interactable { get; set; } = true;

    /// <summary>Seconds until a press becomes a hold.</summary>
    public float HOLD_TIME { get; private set; } = 0.25f;

    /// <summary>How far the pointer may wander, in units.</summary>
    public float DISTANCE { get; set; } = 20;

    public Signal CLICK { get; } = new();
    public Signal DOWN { get; } = new();
    public Signal UP { get; } = new();
    public Signal HOLD { get; } = new();

    /// <summary>How much of its time a press has been held that may still become a hold, from 0 to 1; 0 without one.</summary>
    public float HoldProgress =>
        m_CanDispatchHold && interactable && IsOnSamePosition() ? (float)(World.Current.Clock.RealTime - m_StartTime) / HOLD_TIME : 0;

    public void SetHoldTime(float holdTime) => HOLD_TIME = holdTime;

    public bool IsOnSamePosition() => Vector2.Distance(m_StartPosition, World.Current.Input.Position) <= DISTANCE;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        if (Object.Get<ClickArea>() is not { } area)
            return;
        area.Pressed.Add(OnMouseDown);
        area.Released.Add(OnMouseUp);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        EndPress();
    }

    protected override void Step()
    {
        var input = World.Current.Input;
        if (!interactable)
        {
            if (!input.Down)
                EndPress(); // else a hold could follow without a finger
            return;
        }

        if (m_CanDispatchHold && World.Current.Clock.RealTime >= m_StartTime + HOLD_TIME)
        {
            m_CanDispatchHold = false;
            if (IsOnSamePosition())
                HOLD.Dispatch();
        }

        if (m_MouseDown && input is { Released: true, Down: false }) // else the release was that of the tap before
            EndPress();
    }

    private void OnMouseDown()
    {
        if (!interactable)
            return;
        DOWN.Dispatch();
        m_MouseDown = m_CanDispatchHold = true;
        m_StartTime = World.Current.Clock.RealTime;
        m_StartPosition = World.Current.Input.Position;
    }

    private void OnMouseUp()
    {
        if (!interactable)
            return;
        UP.Dispatch();
        if (!m_MouseDown || World.Current.Clock.RealTime - m_StartTime >= MathF.Max(DRAG_TIME, HOLD_TIME) || !IsOnSamePosition())
            return;
        EndPress();
        CLICK.Dispatch();
    }

    private void EndPress() => m_MouseDown = m_CanDispatchHold = false;
}
