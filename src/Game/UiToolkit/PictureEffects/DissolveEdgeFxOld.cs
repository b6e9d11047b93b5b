namespace Velmarin.Game.UiToolkit;

/// <summary>Burns a picture away with a glowing edge: whole at a progress of 1, gone at 0.</summary>
public sealed class DissolveEdgeFxOld() : PictureEffect(Shader)
{
    public const string Shader = "vq/anim/DissolveEdge";
    public const string EdgeColor = "EDGE_COLOR";
    public const string FadeToRedKey = "FADE_TO_RED";

    private static readonly ShaderValue ProgressValue = "_Progress";
    private static readonly ShaderValue EdgeValue = "_Edge";
    private static readonly ShaderValue GlowValue = "_EdgeAroundHDR";
    private static readonly ShaderValue AroundValue = "_EdgeAround";
    private static readonly ShaderValue PowerValue = "_EdgeAroundPower";
    private static readonly ShaderValue DistortionValue = "_EdgeDistortion";

    private float m_From;
    private float m_To;
    private float m_Time;
    private float m_TimeTotal;
    private float m_Delay;
    private bool m_ProgressAnimateCompleted = true;

    public bool AddBlendMode { get; set; }

    /// <summary>What is about to burn turns red.</summary>
    public bool FadeToRed { get; init; } = true;

    /// <summary>Where the effect begins.</summary>
    public float _Progress { get; init; } = 1;

    /// <summary>The width of the burning part.</summary>
    public float _Edge { get; init; } = 0.2f;
    public bool _EdgeColor { get; init; } = true;

    /// <summary>How much of the burning part glows, and how fast the glow fades.</summary>
    public float _EdgeColorAround { get; init; } = 0.2f;
    public float _EdgeColorPower { get; init; } = 1;

    /// <summary>How far the heat bends the picture.</summary>
    public float _EdgeDistortion { get; init; } = 0.2f;

    /// <summary>The light of the edge.</summary>
    public float _EdgeHDR { get; init; } = 1.5f;

    public override void Refresh()
    {
        Material.Set(ProgressValue, _Progress);
        Material.Set(EdgeValue, _Edge);
        Material.Set(GlowValue, _EdgeHDR);
        Material.Set(AroundValue, _EdgeColorAround);
        Material.Set(PowerValue, _EdgeColorPower);
        Material.Set(DistortionValue, _EdgeDistortion);
        Material.Keyword(EdgeColor, _EdgeColor);
        Material.Keyword(FadeToRedKey, FadeToRed);
        SetBlend(AddBlendMode);
    }

    public void SetProgress(float i) => Material.Set(ProgressValue, i);

    public void SetAddBlendMode(bool addBlendMode)
    {
        AddBlendMode = addBlendMode;
        SetBlend(addBlendMode);
    }

    public void AnimateProgress(float from, float to, float time, float delay)
    {
        (m_From, m_To, m_TimeTotal, m_Delay) = (from, to, time, delay);
        (m_Time, m_ProgressAnimateCompleted) = (0, false);
    }

    protected override void UpdateInternal()
    {
        if (m_ProgressAnimateCompleted)
            return;
        m_Delay -= GetDeltaTime();
        if (m_Delay > 0)
            return;
        m_Time += GetDeltaTime();
        var part = m_TimeTotal > 0 ? MathF.Min(m_Time / m_TimeTotal, 1) : 1;
        SetProgress(m_From + (m_To - m_From) * part);
        m_ProgressAnimateCompleted = part >= 1;
    }
}
