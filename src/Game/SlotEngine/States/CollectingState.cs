/*
 * Gives the machine's collecting one step of the spin cycle, from Enter to Exit. In between, each
 * update asks whether it can continue; without a collecting the first update finishes the state.
 */
namespace Velmarin.Game.SlotEngine;

/// <summary>The reels are at rest: gives the machine's collecting its turn.</summary>
public sealed class CollectingState(MasterEngine engine, Collecting? collecting) : SlotState(engine)
{
    protected override void OnEnter()
    {
        base.OnEnter();
        collecting?.Enter();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        IsFinished = collecting is null or { CanContinue: true };
    }

    protected override void OnExit()
    {
        base.OnExit();
        collecting?.Exit();
    }

    protected override void OnSpinPressed()
    {
        if (!CheckDisableAutospin())
            base.OnSpinPressed();
    }
}
