namespace Velmarin.Later.Foundation;

/// <summary>Drives a progress through loops, delays and repeated runs of loops, and shapes it.</summary>
public sealed class TimingWrapper
{
    public const float MINIMAL_DURATION = 0.0001f;

    public enum ANIMATION_TYPE { SIN = 0, HALF_SIN = 1, QUATER_SIN = 2, COS = 3, DIGITAL = 4, LINEAR = 5, OUT_QUINT = 6 }
    public enum START_TIME { START = 0, START_ONCE = 1, RANDOM = 2, RANDOM_ONCE = 3 }

    public ANIMATION_TYPE _AnimationType;

    /// <summary>Takes the place of the shape.</summary>
    public Curve? _CustomCurve;
    public START_TIME _StartType;

    /// <summary>Seconds of one loop.</summary>
    public float _Duration = 1;

    /// <summary>Loops of one run; -1 is endless.</summary>
    public int _Repeats = -1;
    public float _FirstDelay;
    public float _Delay;

    /// <summary>Runs after the first; -1 is endless.</summary>
    public int _RepeatSequence;
    public float _TimesSequenceDelay;

    private readonly ProgressIntervalWithSequence m_ProgressTWithSequence = new();
    private bool m_Completed;
    private bool m_StartTimeSet;

    public Signal COMPLETED_ANIMATION { get; } = new();

    /// <summary>The owner was enabled: starts anew as the start type says.</summary>
    public void HandleEnabled()
    {
        if (m_StartTimeSet && _StartType is START_TIME.START_ONCE or START_TIME.RANDOM_ONCE)
            return;
        Reset();
        if (_StartType is START_TIME.RANDOM or START_TIME.RANDOM_ONCE)
        {
            var start = World.Current.EffectRandom.Value();
            if (_FirstDelay != 0)
                m_ProgressTWithSequence.SetFirstTimeDelay(start);
            else
                m_ProgressTWithSequence.SetT(start);
        }

        m_StartTimeSet = true;
    }

    public void Reset()
    {
        m_Completed = m_StartTimeSet = false;
        m_ProgressTWithSequence.SetSettings(_Repeats, _Delay, _FirstDelay, _RepeatSequence, _TimesSequenceDelay);
    }

    /// <summary>Moves on by seconds and answers the shaped value; 1 once all is over.</summary>
    public float Update(float delta)
    {
        var progress = m_ProgressTWithSequence.Update(delta / MathF.Max(_Duration, MINIMAL_DURATION), delta);
        if (m_Completed)
            return 1;
        m_Completed = m_ProgressTWithSequence.IsCompleted();
        if (m_Completed)
            COMPLETED_ANIMATION.Dispatch();
        return _CustomCurve?.Evaluate(progress) ?? GetOverrideTime(progress, _AnimationType);
    }

    /// <summary>The constants are cut off on purpose: motions were tuned with them.</summary>
    public static float GetOverrideTime(float t, ANIMATION_TYPE animationType) => animationType switch
    {
        ANIMATION_TYPE.SIN => (MathF.Sin(6.283f * t) + 1) * 0.5f,
        ANIMATION_TYPE.HALF_SIN => MathF.Sin(3.1415f * t),
        ANIMATION_TYPE.QUATER_SIN => MathF.Sin(1.57079f * t),
        ANIMATION_TYPE.COS => (MathF.Cos(6.283f * t) + 1) * 0.5f,
        ANIMATION_TYPE.LINEAR => t,
        ANIMATION_TYPE.OUT_QUINT => MathF.Pow(t - 1, 5) + 1,
        _ => t > 0.5f ? 0 : 1,
    };
}
