namespace Velmarin.Game.SlotEngine;

/// <summary>One step of the spin cycle. The engine enters and leaves each of them once in every cycle.</summary>
public abstract class SlotState(MasterEngine engine)
{
    protected MasterEngine engine { get; } = engine;

    /// <summary>The engine goes on with the next state in the next frame.</summary>
    public bool IsFinished { get; protected set; }

    public void Init() => OnInit();

    public void Enter()
    {
        IsFinished = false;
        OnEnter();
    }

    public void Update()
    {
        if (!IsFinished)
            OnUpdate();
    }

    public void Exit() => OnExit();
    public void SpinPressed() => OnSpinPressed();
    public void Deinit() => OnDeinit();

    /// <summary>A press during auto-spin only ends it; true when it did.</summary>
    public bool CheckDisableAutospin()
    {
        if (!engine.IsAutoSpin)
            return false;
        engine.StopAutoSpin();
        return true;
    }

    /// <summary>Runs the state's work and finishes it then, also when the work fails: that is reported, and the machine plays on.</summary>
    protected void FinishAfter(IEnumerator<Wait> work)
    {
        engine.Coroutines.Run(Finish());

        IEnumerator<Wait> Finish()
        {
            yield return Wait.For(engine.Coroutines.Run(work));
            IsFinished = true;
        }
    }

    protected virtual void OnInit()
    {
    }

    protected virtual void OnEnter()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    protected virtual void OnExit()
    {
    }

    protected virtual void OnSpinPressed()
    {
    }

    protected virtual void OnDeinit()
    {
    }
}
