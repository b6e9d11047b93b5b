/*
 * Runs an endless staggered pulse over a row of pictures, counted in calls of Step, not in
 * seconds. Enabling calls Show, which sets the flag and lets Reset give each star its own wait;
 * Step then counts that wait down, plays the pulse and starts the star's light as the pulse ends.
 * Hide clears the flag, so Step leaves the stars alone.
 */
namespace Velmarin.Game.UiToolkit;

/// <summary>Stars that swell one after another, each with a light that runs over it.</summary>
public sealed class StarAnimationImage : Component
{
    private const int Rest = 100; // all in frames
    private const int FirstRest = 30;
    private const int RestByStar = 10;
    private const int Pulse = 30;
    private const float Growth = 0.1f;
    private const float Light = 1.5f; // above 1 the soft edge grows

    private DelayTime2[] delayTimes = [];
    private bool m_show;

    /// <summary>Each with a <see cref="ShinyAnimator"/> on its object.</summary>
    public required IReadOnlyList<ImageGraphic> sprites { get; init; }

    public void Show()
    {
        m_show = true;
        Reset();
    }

    public void Hide()
    {
        m_show = false;
        Reset();
    }

    public void Reset()
    {
        delayTimes = delayTimes.Length == sprites.Count ? delayTimes : new DelayTime2[sprites.Count];
        for (var i = 0; i < sprites.Count; i++)
        {
            var shiny = sprites[i].Object.Get<ShinyAnimator>();
            if (shiny is not null)
                shiny.Enabled = false;
            // Star 0 waits 30 frames, star 2 waits 50; as all repeat at the same pace, these gaps
            // last.
            delayTimes[i] = new() { currentDelay = FirstRest + RestByStar * i, Shiny = shiny };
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
        for (var i = 0; m_show && i < delayTimes.Length; i++)
        {
            // By reference, since the counters live in a struct: a copy would lose each change.
            ref var star = ref delayTimes[i];
            if (star.currentDelay-- > 0)
                continue;
            star.currentDelay = 0;
            var swell = MathF.Sin(MathF.PI * star.currentTime / Pulse);
            sprites[i].Object.LocalScale = new(1 + Growth * swell, 1 + Growth * swell, 1);
            // Mid-pulse the swell is 1, which gives a scale of 1.1 and an alpha of 2.5.
            sprites[i].Color = sprites[i].Color.Fade(1 + Light * swell);
            // Frames 0 to 30 are drawn, and the last has a swell of about 0, so the star rests at
            // its normal size.
            if (star.currentTime++ < Pulse)
                continue;
            (star.currentTime, star.currentDelay) = (0, Rest);
            if (star.Shiny is not { } shiny)
                continue;
            shiny.Enabled = true;
            shiny.ResetAnimation();
        }
    }

    /// <summary>One star's frames of rest, and its frame within the pulse.</summary>
    private struct DelayTime2
    {
        public int currentDelay;
        public int currentTime;
        public ShinyAnimator? Shiny;
    }
}
