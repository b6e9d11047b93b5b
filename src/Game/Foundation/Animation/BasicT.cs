/*
 * Drives a repeated progress value for a caller that passes in both the increment and the elapsed
 * time. Update first uses up the initial delay, then closes a loop that has run past 1, signals
 * the start of a new one and adds the increment. EndLoop holds the value at 1 through the pause
 * between loops and counts the loops down. SetSettings or Reset prepares the counters for a new
 * run.
 */
namespace Velmarin.Game.Foundation;

/// <summary>Counts one set of loops with its delays. The progress of a loop runs from 0 until an update finds it above 1.</summary>
public sealed class BasicT
{
    public enum ActionTypes { FirstTimeDelayStart = 0, ProgressStart = 1, ProcessEnd = 2, ProgressCompleted = 3 }

    public Action<ActionTypes>? Action;

    private float m_t;
    private bool m_ProgressCompleted;
    private int m_Loops = -1;
    private float m_DelayTime;
    private float m_FirstTimeDelay;
    private int m_cTimes = -1;
    private float m_cDelayTime;
    private float m_cFirstTimeDelay;
    /// <summary>
    /// Where the current loop began: a random value in the first loop if asked for, otherwise 0.
    /// </summary>
    private float m_DefaultT;
    private bool DispatchLoopCompleted;
    private bool DispatchLoopStart;

    public void SetSettings(int loops, float firstTimeDelay, float delayTime, bool randomFirstTimeDelay, bool randomDelay)
    {
        (m_Loops, m_FirstTimeDelay, m_DelayTime) = (loops, firstTimeDelay, delayTime);
        // Comes first, because it would overwrite the random values set below.
        Reset(resetFirstDelay: true);
        if (randomFirstTimeDelay)
            m_cFirstTimeDelay = (1 - World.Current.EffectRandom.Value()) * firstTimeDelay;
        if (randomDelay)
            m_t = m_DefaultT = World.Current.EffectRandom.Value();
    }

    public void Reset(bool resetFirstDelay)
    {
        (m_cTimes, m_cDelayTime) = (m_Loops, m_DelayTime);
        if (resetFirstDelay)
            m_cFirstTimeDelay = m_FirstTimeDelay;
        m_t = m_DefaultT = 0;
        m_ProgressCompleted = DispatchLoopCompleted = DispatchLoopStart = false;
    }

    /// <summary>Adds to the progress and answers it, at most 1.</summary>
    public float Update(float increment, float deltaTime)
    {
        if (m_ProgressCompleted || m_Loops == 0)
        {
            // Zero loops complete at once, without a signal.
            m_ProgressCompleted = true;
            return GetT();
        }

        // The two are equal only until time is first subtracted, so the signal marks the start of
        // the wait.
        if (m_cFirstTimeDelay != 0 && m_cFirstTimeDelay == m_FirstTimeDelay)
            Action?.Invoke(ActionTypes.FirstTimeDelayStart);
        m_cFirstTimeDelay -= deltaTime;
        if (m_cFirstTimeDelay > 0)
            return GetT();

        // With steps of 0.4 the third update reaches 1.2 and answers 1; the fourth ends the loop
        // and, without a delay, starts again and answers 0.4. The overshoot is dropped.
        if (m_t > 1)
            EndLoop(deltaTime);
        if (!DispatchLoopStart && m_t == m_DefaultT)
        {
            DispatchLoopStart = true;
            Action?.Invoke(ActionTypes.ProgressStart);
        }

        m_t += increment;
        return GetT();
    }

    public float GetT() => MathF.Min(m_t, 1);
    public bool IsProgressing() => DispatchLoopStart && m_t != m_DefaultT;
    public bool IsCompleted() => m_ProgressCompleted;

    private void EndLoop(float deltaTime)
    {
        // Runs on every update of the pause, since the increment lifts the held 1 above 1 again.
        m_cDelayTime -= deltaTime;
        if (!DispatchLoopCompleted)
        {
            DispatchLoopCompleted = true;
            DispatchLoopStart = false;
            m_t = 1;
            Action?.Invoke(ActionTypes.ProcessEnd);
            if (m_cTimes == 1)
            {
                m_ProgressCompleted = true;
                Action?.Invoke(ActionTypes.ProgressCompleted);
            }
        }

        // The cast turns -1 into a huge number, which passes the test; a last loop, at 1, doesn't
        // and stays at its end.
        if (m_cDelayTime <= 0 && (uint)m_cTimes >= 2) // a negative count is endless
        {
            m_t = m_DefaultT = 0;
            m_cTimes--;
            m_cDelayTime = m_DelayTime;
            DispatchLoopCompleted = false;
        }
    }
}
