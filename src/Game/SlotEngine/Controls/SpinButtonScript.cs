/*
 * Turns the pointer signals of SaveMouseDown into calls on the current MasterEngine and shows the
 * look that belongs to the state it is given. A press doesn't change State here; that happens
 * through SetState, which the control strip calls. Without an engine, presses do nothing.
 */
using Velmarin.Game.Cashout;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SlotEngine;

/// <summary>The great button: a tap spins or collects, holding it starts auto-spin, and any touch ends that.</summary>
public sealed class SpinButtonScript : Component
{
    public const int STATE_SPIN = (int)States.Spin;
    public const int STATE_AUTO_SPIN = (int)States.AutoSpin;
    public const int STATE_COLLECT = (int)States.Collect;
    private const float HoldSeconds = 1.25f;

    public required Button SpinButton { get; init; }

    /// <summary>On the same object.</summary>
    public required SaveMouseDown Presses { get; init; }

    // One look for each state, with its caption.
    public required SceneObject _spinButton { get; init; }
    public required SceneObject _stop { get; init; }
    public required SceneObject _collect { get; init; }

    public States State { get; private set; } = States.Spin;

    public void Click()
    {
        if (!CashoutController.GetBlockTouch())
            MasterEngine.Instance?.SpinButtonClick();
    }

    public void Hold()
    {
        if (!CashoutController.GetBlockTouch())
            MasterEngine.Instance?.StartAutoSpin();
    }

    public void SetState(int state)
    {
        // Any number other than 2 or 3 falls back to Spin, 7 for instance, so exactly one of the
        // three looks is switched on.
        State = state is STATE_AUTO_SPIN or STATE_COLLECT ? (States)state : States.Spin;
        _spinButton.Active = State == States.Spin;
        _stop.Active = State == States.AutoSpin;
        _collect.Active = State == States.Collect;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Presses.CLICK.Add(Click);
        Presses.HOLD.Add(Hold);
        Presses.DOWN.Add(StopAutoSpin);
        Presses.SetHoldTime(HoldSeconds);
    }

    /// <summary>
    /// Unlike Click and Hold, it doesn't ask GetBlockTouch, so a touch can still end auto-spin
    /// while taps are being ignored.
    /// </summary>
    private void StopAutoSpin() => MasterEngine.Instance?.StopAutoSpin();

    public enum States
    {
        Spin = 1,
        AutoSpin = 2,
        Collect = 3,
    }
}
