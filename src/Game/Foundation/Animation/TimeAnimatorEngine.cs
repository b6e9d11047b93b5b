namespace Velmarin.Game.Foundation;

/// <summary>An animation that screens can restart.</summary>
public interface IResetTimers
{
    bool isActiveAndEnabled { get; }
    void ResetTimers();
}

/// <summary>Animates one value over time; the class built on it shows the value.</summary>
public abstract class TimeAnimatorEngine : UpdateInEditorCore, IResetTimers
{
    public TimeControler GlobalTimeSettings = new();

    /// <summary>Tells that the effect is off whenever the value stands still.</summary>
    public bool Optimalization = true;

    private float m_ProgressValue;

    public virtual bool isActiveAndEnabled => ActiveAndEnabled;

    /// <summary>Starts from the beginning, without a random start.</summary>
    public void ResetAnimation() => GlobalTimeSettings.Reset(randomFirstDelay: false, randomDelay: false);

    public virtual void ResetTimers()
    {
        if (!isActiveAndEnabled)
            return;
        Restart();
        ResetAnimation();
    }

    /// <summary>Restarts every animation under this object's topmost parent.</summary>
    public void ResetAllTimers()
    {
        foreach (var timers in Object.GetComponentsInHierarchy<IResetTimers>(includeInactive: false))
            timers.ResetTimers();
    }

    /// <summary>Shows the value; turned off, the effect is to be neutral.</summary>
    protected virtual void UpdateProgress(float progressValue, bool turnOff)
    {
    }

    protected override void OnUpdate()
    {
        m_ProgressValue = GlobalTimeSettings.Update(GetDeltaTime());
        var stands = GlobalTimeSettings.IsCompleted() || !GlobalTimeSettings.IsLoopingProgressing();
        UpdateProgress(m_ProgressValue, Optimalization && stands);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Restart();
    }

    protected override void HandleDisabled()
    {
        UpdateProgress(0, turnOff: true);
        base.HandleDisabled();
    }

    private void Restart()
    {
        GlobalTimeSettings.HandleEnabled();
        UpdateProgress(0, turnOff: false);
    }
}
