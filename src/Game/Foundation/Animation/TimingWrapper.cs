namespace Velmarin.Game.Foundation;

/// <summary>Shapes a progress from 0 to 1.</summary>
public sealed partial class TimingWrapper
{
    public enum ANIMATION_TYPE { SIN = 0, HALF_SIN = 1, QUATER_SIN = 2, COS = 3, DIGITAL = 4, LINEAR = 5, OUT_QUINT = 6 }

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
