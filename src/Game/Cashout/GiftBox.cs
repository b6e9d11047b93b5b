/*
 * Sends a box that can be tapped across the screen, again and again. CheckGiftFly is the one way
 * back to the start: it hides the box, stops its motion and begins a new wait, whether the flight
 * ended, was tapped or was interrupted. ShowGift then starts the next flight if the screen is
 * free.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;

namespace Velmarin.Game.Cashout;

/// <summary>A winged box crosses the screen now and then, while nothing else is open. Whoever taps it may get something.</summary>
public sealed class GiftBox : Component
{
    private const float Every = 30;
    private const float FlightSeconds = 9;
    private const float Away = 350;

    public required Button Button { get; init; }

    private static bool IsScreenFree => !CashoutController.GetBlockTouch() && ScreenHolder.Instance.openedPopups.Count == 0;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Button.OnClick(this, CollectGift);
        CheckGiftFly();
    }

    // Whatever opens sends it away.
    protected override void Step()
    {
        base.Step();
        if (Button.Object.Active && !IsScreenFree)
            CheckGiftFly();
    }

    private void CheckGiftFly()
    {
        Tweens.Kill(this);
        Button.Object.Active = false;
        // Drops a wait already running, so repeated resets leave one pending flight.
        CancelInvoke(ShowGift);
        Invoke(ShowGift, Every);
    }

    private void ShowGift()
    {
        if (!IsScreenFree)
        {
            CheckGiftFly();
            return;
        }

        var box = Button.Object;
        var side = World.Current.EffectRandom.Int(0, 2) == 0 ? 1 : -1;
        box.LocalPosition = new(-Away * side, 150, 0);
        box.Active = true;
        box.LocalXTo(Away * side, FlightSeconds).Ease(Ease.Linear).Target(this).OnEnd(CheckGiftFly);
        // Loops without end, so only Tweens.Kill(this) stops it; that is why both tweens carry
        // this as target.
        box.LocalYTo(230, FlightSeconds / 6).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Target(this);
    }

    private void CollectGift()
    {
        // Hides the box before the reward is asked for, so one flight can't be tapped twice.
        CheckGiftFly();
        CashoutController.Instance.PaypalReward("FlyPP");
    }
}
