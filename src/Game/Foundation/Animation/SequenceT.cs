/*
 * Runs a set of loops, held in a BasicT, once and then repeats it after pauses. SetSettings stores
 * the limits and loads the counters, Update moves the set on and counts down the pause, and the
 * getters answer from what the last update left. TimeControler drives it, and has to load the
 * settings before they count.
 */
namespace Velmarin.Game.Foundation;

/// <summary>Repeats a set of loops.</summary>
public sealed class SequenceT
{
    private readonly BasicT m_BasicT = new();
    private int m_repeatAnimationSequence;
    private float m_delayOnAnimationSequence;
    private int m_cRepeatAnimationSequence;
    private float m_cDelayOnAnimationSequence;

    /// <summary>
    /// Tests the setting for -1, not the counter, since an endless run keeps lowering the counter
    /// below zero.
    /// </summary>
    private bool RepeatsRemain => m_cRepeatAnimationSequence > 0 || m_repeatAnimationSequence == -1;

    public void SetSettings(
        int timesAnimate, float delayOnAnimation, float firstTimeDelay, int repeatAnimationSequence, float delayOnAnimationSequence,
        bool randomFirstTimeDelay, bool randomDelay)
    {
        (m_repeatAnimationSequence, m_delayOnAnimationSequence) = (repeatAnimationSequence, delayOnAnimationSequence);
        Reset(resetFirstDelay: true);
        m_BasicT.SetSettings(timesAnimate, firstTimeDelay, delayOnAnimation, randomFirstTimeDelay, randomDelay);
    }

    public void Reset(bool resetFirstDelay)
    {
        m_BasicT.Reset(resetFirstDelay);
        (m_cRepeatAnimationSequence, m_cDelayOnAnimationSequence) = (m_repeatAnimationSequence, m_delayOnAnimationSequence);
    }

    public float Update(float increment, float deltaTime)
    {
        if (!m_BasicT.IsCompleted())
            m_BasicT.Update(increment, deltaTime);
        if (m_BasicT.IsCompleted() && RepeatsRemain)
        {
            m_cDelayOnAnimationSequence -= deltaTime;
            if (m_cDelayOnAnimationSequence <= 0)
            {
                m_cRepeatAnimationSequence--;
                // With 2 repeats the counter goes 2, 1, 0: three runs and two pauses. The last
                // repeat loads 0, because IsCompleted waits until no pause is left.
                m_cDelayOnAnimationSequence = RepeatsRemain ? m_delayOnAnimationSequence : 0;
                m_BasicT.Reset(resetFirstDelay: false);
            }
        }

        return m_BasicT.GetT();
    }

    public float GetT() => m_BasicT.GetT();
    public BasicT GetBasicT() => m_BasicT;
    public bool IsProgressing() => m_BasicT.IsProgressing();
    public bool WaitingForSequenceDalay() => m_cDelayOnAnimationSequence > 0;

    public bool IsCompleted() => m_BasicT.IsCompleted() && !RepeatsRemain && m_cDelayOnAnimationSequence <= 0;
}
