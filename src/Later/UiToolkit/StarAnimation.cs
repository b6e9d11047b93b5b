/*
 * Lights up a row of sprites in turn and lets them pulse, driven by Step. Enabling the component
 * calls Show, which sets the counters back and has Reset turn the stars off and stagger their
 * rests. Once the start delay has run out, a step may enable the next star, then fades the
 * flashes, then moves the twinkling on. Hide stops this until Show is called.
 */
namespace Velmarin.Later.UiToolkit;

/// <summary>Stars that flash up one after another and then twinkle, each in its own time. All is counted in frames.</summary>
public sealed class StarAnimation : Component
{
    private const int Rest = 100;
    private const int FirstRest = 30;
    private const int RestByStar = 10;
    private const int Pulse = 20;
    private const float Flash = 2.5f;

    private DelayTime[] delayTimes = [];
    private int m_currentSpeed;
    private int m_currentIndex;
    private float m_CurrentDelay;
    private bool m_show;

    /// <summary>In the order in which they appear.</summary>
    public required IReadOnlyList<SpriteGraphic> sprites { get; init; }

    /// <summary>Frames between two stars, without that of the star.</summary>
    public int speed { get; init; } = 5;

    /// <summary>Seconds.</summary>
    public float _StartDelay { get; init; }
    public float _DefaultScale { get; init; } = 1;
    public float _OffsetScale { get; init; } = 0.25f;

    /// <summary>
    /// Step enables just the star at m_currentIndex, so without going back to 0 the stars already
    /// passed would stay off.
    /// </summary>
    public void Show()
    {
        (m_show, m_currentSpeed, m_currentIndex, m_CurrentDelay) = (true, 0, 0, _StartDelay);
        Reset();
    }

    public void Hide()
    {
        m_show = false;
        Reset();
    }

    public void Reset()
    {
        delayTimes = delayTimes.Length == sprites.Count ? delayTimes : new DelayTime[sprites.Count];
        for (var i = 0; i < sprites.Count; i++)
        {
            sprites[i].Enabled = false;
            delayTimes[i] = new() { currentDelay = FirstRest + RestByStar * i };
        }
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Show();
    }

    protected override void Step()
    {
        base.Step();
        m_CurrentDelay -= (float)World.Current.Clock.Delta;
        if (!m_show || m_CurrentDelay >= 0)
            return;
        // The count is compared before it grows: with a speed of 5 it runs from 0 to 5, so a star
        // comes every sixth step.
        if (m_currentIndex < sprites.Count && m_currentSpeed++ == speed)
        {
            SetLight(m_currentIndex, Flash);
            sprites[m_currentIndex++].Enabled = true;
            m_currentSpeed = 0;
        }

        // Halves the distance to 1. A new star is already included, so its flash of 2.5 is first
        // seen as 1.75, then as 1.375.
        for (var i = 0; i < m_currentIndex; i++)
            SetLight(i, (sprites[i].Color.A + 1) / 2);
        // Comes after the fading, so that a pulse overrides it. Rests also run down for stars not
        // yet lit.
        for (var i = 0; i < delayTimes.Length; i++)
            Twinkle(i, ref delayTimes[i]);
    }

    private void Twinkle(int index, ref DelayTime star)
    {
        if (star.currentDelay > 0)
        {
            star.currentDelay--;
            return;
        }

        // Taken before the frame is set back, so the last step still ends near 0. Halfway, at
        // frame 10, it is about 1: light 2 and, by default, scale 1.25. Later pulses begin at
        // frame 1, as the increment follows the reset, which makes a round 120 steps.
        var swell = MathF.Sin(3.14f * star.currentTime / Pulse);
        if (star.currentTime == Pulse)
            (star.currentTime, star.currentDelay) = (0, Rest);
        star.currentTime++;
        var scale = _DefaultScale + swell * _OffsetScale;
        sprites[index].Object.LocalScale = new(scale, scale, 1);
        SetLight(index, 1 + swell);
    }

    /// <summary>Above 1 the star's soft edge grows.</summary>
    private void SetLight(int index, float light) => sprites[index].Color = Rgba.White.Fade(light);

    /// <summary>One star's frames of rest, and its frame within the pulse.</summary>
    private struct DelayTime
    {
        public int currentDelay;
        public int currentTime;
    }
}
