/*
 * Gives components overridable frame methods in place of the engine's step methods, which are
 * sealed here so that the order stays fixed. UpdateInEditor has a single one, while
 * UpdateInEditorCore has three phases and lets a subclass choose the phase of OnUpdate. The
 * choices are properties read in every step, so they may change while the component lives.
 */
namespace Velmarin.Game.Foundation;

/// <summary>A component with work in every frame of the game's time.</summary>
public abstract class UpdateInEditor : Component
{
    protected virtual void UpdateInternal()
    {
    }

    protected virtual float GetTime() => (float)World.Current.Clock.Time;
    protected virtual float GetDeltaTime() => (float)World.Current.Clock.Delta;

    protected sealed override void Step() => UpdateInternal();
}

/// <summary>A component with work before, among or after that of the others.</summary>
public abstract class UpdateInEditorCore : Component
{
    public enum UpdateExecutionOrder { OnBeforeUpdate = 0, OnUpdate = 1, OnAfterUpdate = 2 }

    /// <summary>
    /// Overriding OnBeforeUpdate or OnAfterUpdate isn't enough: the matching property must answer
    /// true as well, or the method isn't called from the steps.
    /// </summary>
    protected virtual bool RegisterOnBeforeUpdate => false;
    protected virtual bool RegisterOnUpdate => true;
    protected virtual bool RegisterOnAfterUpdate => false;

    /// <summary>Where <see cref="OnUpdate"/> runs.</summary>
    protected virtual UpdateExecutionOrder OnUpdateExecutionOrder => UpdateExecutionOrder.OnUpdate;

    protected virtual void OnBeforeUpdate()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    protected virtual void OnAfterUpdate()
    {
    }

    protected virtual float GetTime() => (float)World.Current.Clock.Time;
    protected virtual float GetDeltaTime() => (float)World.Current.Clock.Delta;

    protected sealed override void StepBefore()
    {
        if (RegisterOnBeforeUpdate)
            OnBeforeUpdate();
        if (RegisterOnUpdate && OnUpdateExecutionOrder == UpdateExecutionOrder.OnBeforeUpdate)
            OnUpdate();
    }

    protected sealed override void Step()
    {
        if (RegisterOnUpdate && OnUpdateExecutionOrder == UpdateExecutionOrder.OnUpdate)
            OnUpdate();
    }

    protected sealed override void StepAfter()
    {
        // Any order other than the first two lands here, so OnUpdate runs in one phase whatever
        // the value. It comes ahead of OnAfterUpdate, which can use its results.
        if (RegisterOnUpdate && OnUpdateExecutionOrder is not (UpdateExecutionOrder.OnBeforeUpdate or UpdateExecutionOrder.OnUpdate))
            OnUpdate();
        if (RegisterOnAfterUpdate)
            OnAfterUpdate();
    }
}
