namespace Velmarin.Rules.Foundation;

/// <summary>
/// Calls actions later, in game time. Actions are known by object and method: to cancel one by its action, schedule a
/// method group, never a fresh lambda.
/// </summary>
public sealed class CallBackManager
{
    private readonly TimeoutEngine m_TimeoutEngineUpdate = new();
    private readonly TimeoutEngine m_TimeoutEngineTimeOut = new();
    private readonly Signal m_Update = new();
    private readonly Dictionary<Action, TimeoutElement> m_UniqueActions = [];

    public CallBackManager() => World.Current.EachFrame.Add(Update);

    public static CallBackManager Instance => World.Current.Get<CallBackManager>();

    /// <summary>Calls after a delay, then as many more times at the same interval.</summary>
    public TimeoutElement AddCallBack(float delay, Action callBack, int repeatTimes = 0) =>
        m_TimeoutEngineTimeOut.Add(delay, callBack, repeatTimes);

    public void RemoveCallBack(TimeoutElement timeoutElement) => m_TimeoutEngineTimeOut.Remove(timeoutElement);

    /// <summary>Cancels one pending call of the action, the one due last.</summary>
    public void RemoveCallBack(Action action) => m_TimeoutEngineTimeOut.Remove(action);

    /// <summary>Calls every so many seconds; an action that is registered already stays as it is.</summary>
    public void AddUpdate(Action function, float time)
    {
        if (!m_UniqueActions.ContainsKey(function))
            m_UniqueActions.Add(function, m_TimeoutEngineUpdate.Add(time, function, int.MaxValue));
    }

    /// <summary>Calls in every frame.</summary>
    public void AddUpdate(Action function)
    {
        if (m_UniqueActions.TryAdd(function, default))
            m_Update.Add(function);
    }

    public void RemoveUpdate(Action function)
    {
        if (!m_UniqueActions.Remove(function, out var element))
            return;
        m_TimeoutEngineUpdate.Remove(element);
        m_Update.Remove(function);
    }

    private void Update()
    {
        m_Update.Dispatch();
        m_TimeoutEngineUpdate.Update();
        m_TimeoutEngineTimeOut.Update();
    }
}
