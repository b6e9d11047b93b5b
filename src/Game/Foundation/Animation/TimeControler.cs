namespace Velmarin.Game.Foundation;

/// <summary>Turns frame time into an animation value: loops and delays, then an ease, then a time dimension.</summary>
public sealed partial class TimeControler
{
    public const float MINIMAL_DURATION = 0.0001f;

    private static readonly Curve SmoothStep = new(new CurveKey(0, 0), new CurveKey(1, 1));

    public enum PlayMode { FromBegin = 0, FromBeginOnce = 1, RandomInTime = 2, RandomInTimeOnce = 3 }

    /// <summary>Raised once when the whole timing completes.</summary>
    public Action? TIMING_COMPETED;

    /// <summary>Raised after each reset that enabling makes.</summary>
    public Action? RESET_FROM_ENABLE;

    /// <summary>Seconds of one loop.</summary>
    public float Duration = 1;
    public float FirstDelay;

    /// <summary>Seconds between loops.</summary>
    public float Delay;

    /// <summary>Loops in one set; a negative number is endless.</summary>
    public int Loops = -1;
    public float SequenceLoopDelay;

    /// <summary>Repeats of the set after the first; -1 is endless.</summary>
    public int SequenceLoops;
    public PlayMode _PlayMode;
    public bool CustomEase;
    public Curve EaseCurve = SmoothStep;
    public EaseFunctions EaseFunction = EaseFunctions.QuaterSin;
    public TimeDimension TDimension = new();

    private readonly SequenceT m_SequenceT = new();
    private float m_OverridedTByFunction;
    private float m_OriginalT;
    private bool m_Completed;
    private bool m_StartTimeSet;

    /// <summary>Who hears of the loops' starts and ends.</summary>
    public Action<BasicT.ActionTypes>? Action
    {
        get => m_SequenceT.GetBasicT().Action;
        set => m_SequenceT.GetBasicT().Action = value;
    }

    /// <summary>Moves on by seconds and answers the animation value.</summary>
    public float Update(float delta)
    {
        if (Duration < MINIMAL_DURATION)
            Duration = MINIMAL_DURATION;
        m_OriginalT = m_SequenceT.Update(delta / Duration, delta);
        var done = m_SequenceT.IsCompleted();
        m_OverridedTByFunction = GetT(m_Completed ? 1 : m_OriginalT);
        if (!m_Completed)
        {
            if (done)
                TIMING_COMPETED?.Invoke();
            m_Completed = done;
        }

        return m_OverridedTByFunction;
    }

    /// <summary>Loads the counters; changed loops and delays count from here on.</summary>
    public void Reset(bool randomFirstDelay, bool randomDelay)
    {
        m_StartTimeSet = m_Completed = false;
        m_SequenceT.SetSettings(Loops, Delay, FirstDelay, SequenceLoops, SequenceLoopDelay, randomFirstDelay, randomDelay);
    }

    /// <summary>The owner was enabled: starts anew as the play mode says.</summary>
    public void HandleEnabled()
    {
        if (m_StartTimeSet && _PlayMode is PlayMode.FromBeginOnce or PlayMode.RandomInTimeOnce)
            return;
        var random = _PlayMode is PlayMode.RandomInTime or PlayMode.RandomInTimeOnce;
        Reset(randomFirstDelay: random && FirstDelay != 0, randomDelay: random && FirstDelay == 0);
        m_StartTimeSet = true;
        RESET_FROM_ENABLE?.Invoke();
    }

    public bool IsCompleted() => m_Completed;
    public bool IsLoopingCompleted() => m_SequenceT.IsCompleted();
    public bool IsLoopingProgressing() => m_SequenceT.IsProgressing();
    public float GetTFromFunction() => m_OverridedTByFunction;
    public float GetTOriginal() => m_OriginalT;
}
