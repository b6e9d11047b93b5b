/*
 * Gives the machine's feature game one step of the spin cycle, from Enter until CanContinue is
 * true at an update. Without a feature game the first update finishes the state.
 */
namespace Velmarin.Game.SlotEngine;

/// <summary>The spin's own wins are shown: gives the machine's feature game its turn.</summary>
public sealed class FeatureGameState(MasterEngine engine, FeatureGame? featureGame) : SlotState(engine)
{
    protected override void OnEnter()
    {
        base.OnEnter();
        featureGame?.Enter();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        IsFinished = featureGame is null or { CanContinue: true };
    }

    protected override void OnExit()
    {
        base.OnExit();
        featureGame?.Exit();
    }

    protected override void OnSpinPressed()
    {
        if (CheckDisableAutospin())
            return;
        // A press that has just ended auto-spin does not get here.
        featureGame?.SpinPressed();
        base.OnSpinPressed();
    }
}
