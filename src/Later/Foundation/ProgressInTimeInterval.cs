/*
 * Advances a progress value from 0 to 1 in repeated loops, driven by one Update call per step. The
 * first class counts the loops and their delays; the second wraps it and restarts it for further
 * runs, with a delay between runs. Settings are kept apart from the running counters, so Reset can
 * start again from them. Both need SetSettings before their configured delays and counts apply.
 */
namespace Velmarin.Later.Foundation;

/// <summary>Counts loops with a first delay and one after each loop, the last included.</summary>
public sealed class ProgressInTimeInterval
{
    public float intervalPortion;

    /// <summary>Runs when a loop has ended and another begins.</summary>
    public Action? _callBackCurrentTimeCompleted;

    /// <summary>
    /// A negative count loops without end, 0 completes at the first Update.
    /// </summary>
    private int m_times = -1;
    private float m_delayTime;
    private float m_firstTimeDelay;
    private int m_cTimes = -1;
    private float m_cDelayTime;
    private float m_cFirstTimeDelay;
    private bool m_progressCompleted;

    public void SetSettings(int times, float firstTimeDelay, float delayTime)
    {
        (m_times, m_firstTimeDelay, m_delayTime) = (times, firstTimeDelay, delayTime);
        Reset(resetFirstDelay: true);
    }

    /// <summary>
    /// Without the first delay, what is left of it stays; after a finished run it is used up, so
    /// the loops start at once.
    /// </summary>
    public void Reset(bool resetFirstDelay)
    {
        (m_cTimes, m_cDelayTime) = (m_times, m_delayTime);
        if (resetFirstDelay)
            m_cFirstTimeDelay = m_firstTimeDelay;
        SetT(0);
    }

    public float Update(float speed, float deltaTime)
    {
        if (m_progressCompleted || m_times == 0)
        {
            m_progressCompleted = true;
            return GetT();
        }

        m_cFirstTimeDelay -= deltaTime;
        if (m_cFirstTimeDelay > 0)
            return GetT();
        // The delay counts only once the portion is past 1, not at 1. With speed 0.5 and no delays
        // the calls return 0.5, 1, 1 and then 0.5 of the next loop.
        if (intervalPortion > 1)
        {
            m_cDelayTime -= deltaTime;
            if (m_cDelayTime <= 0)
                EndLoop();
        }

        // Speed is added per call and isn't scaled by deltaTime. It is also added after a loop has
        // ended, so the raw portion can exceed 1 and GetT caps it.
        intervalPortion += speed;
        return GetT();
    }

    public float GetT() => MathF.Min(intervalPortion, 1);

    public void SetT(float t) => (intervalPortion, m_progressCompleted) = (t, false);

    /// <summary>
    /// A share of the first delay already served: 0.25 of 4 leaves 3.
    /// </summary>
    public void SetFirstTimeProgress(float time) =>
        (m_cFirstTimeDelay, m_progressCompleted) = ((1 - time) * m_firstTimeDelay, false);

    public bool IsProgressing() => intervalPortion is > 0 and < 1;
    public bool IsCompleted() => m_progressCompleted;

    private void EndLoop()
    {
        // With 3 loops the counter goes 3, 2, 1 and then completes, so the callback runs twice.
        if (m_cTimes is >= 2 or < 0)
        {
            (intervalPortion, m_cDelayTime) = (0, m_delayTime);
            m_cTimes--;
            // Called after the new loop's state is set, so a Reset made by the callback isn't
            // overwritten.
            _callBackCurrentTimeCompleted?.Invoke();
        }
        else
        {
            (intervalPortion, m_progressCompleted) = (1, true);
        }
    }
}

/// <summary>Repeats a run of loops.</summary>
public sealed class ProgressIntervalWithSequence
{
    private readonly ProgressInTimeInterval run = new();
    private int m_repeatAnimationSequence;
    private float m_delayOnAnimationSequence;
    private int m_cRepeatAnimationSequence;
    private float m_cDelayOnAnimationSequence;

    /// <summary>
    /// Counts runs after the first: 2 gives three in all. For -1 the setting decides, as the
    /// counter itself keeps falling.
    /// </summary>
    private bool RunsRemain => m_cRepeatAnimationSequence > 0 || m_repeatAnimationSequence == -1;

    public void SetSettings(int timesAnimate, float delayOnAnimation, float firstTimeDelay, int repeatAnimationSequence, float delayOnAnimationSequence)
    {
        (m_repeatAnimationSequence, m_delayOnAnimationSequence) = (repeatAnimationSequence, delayOnAnimationSequence);
        run.SetSettings(timesAnimate, firstTimeDelay, delayOnAnimation);
        Reset(resetFirstDelay: true);
    }

    public void Reset(bool resetFirstDelay)
    {
        run.Reset(resetFirstDelay);
        m_cRepeatAnimationSequence = m_repeatAnimationSequence;
        m_cDelayOnAnimationSequence = RunsRemain ? m_delayOnAnimationSequence : 0; // a delay before nothing would never end
    }

    public float Update(float speed, float deltaTime)
    {
        if (!run.IsCompleted())
            run.Update(speed, deltaTime);
        if (run.IsCompleted() && RunsRemain)
        {
            m_cDelayOnAnimationSequence -= deltaTime;
            if (m_cDelayOnAnimationSequence <= 0)
            {
                m_cRepeatAnimationSequence--;
                // Must follow the decrement: before the last run no delay is loaded, which lets
                // IsCompleted become true.
                m_cDelayOnAnimationSequence = RunsRemain ? m_delayOnAnimationSequence : 0;
                // The first delay precedes only the first run.
                run.Reset(resetFirstDelay: false);
            }
        }

        return GetT();
    }

    public float GetT() => run.GetT();
    public void SetT(float time) => run.SetT(time);
    public void SetFirstTimeDelay(float progress) => run.SetFirstTimeProgress(progress);
    public bool IsProgressing() => run.IsProgressing();
    public bool WaitingForSequenceDalay() => m_cDelayOnAnimationSequence > 0;
    public bool IsCompleted() => run.IsCompleted() && !RunsRemain && m_cDelayOnAnimationSequence <= 0;
}
