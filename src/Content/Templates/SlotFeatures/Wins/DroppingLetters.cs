/*
 * Lets the letters of a label fall from 760 units above, each 0.05 seconds after the one before.
 * Enabling makes one lift per letter and hands the array to the label; Step then rewrites the
 * lifts each frame.
 */
namespace Velmarin.Content;

/// <summary>Lets the letters of its text fall into their places one after another, each time it appears.</summary>
public sealed class DroppingLetters : Component
{
    private const float Apart = 0.05f;
    private const float FallSeconds = 0.24f;
    private const float BounceSeconds = 0.3f;
    private const float BounceHeight = 26;
    private const float From = 760;

    private float[] lifts = [];
    private double time;

    public required Label Label { get; init; }

    /// <summary>Seconds before the first letter falls.</summary>
    public float Delay { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Counted only here, so the text has to be set before this is enabled.
        if (lifts.Length != Label.Text.Length)
            lifts = new float[Label.Text.Length];
        Array.Fill(lifts, From);
        Label.Lifts = lifts;
        time = -Delay;
    }

    protected override void Step()
    {
        base.Step();
        time += World.Current.Clock.Delta;
        for (var i = 0; i < lifts.Length; i++)
            lifts[i] = Lift((float)time - i * Apart);
    }

    private static float Lift(float time)
    {
        // Falls ever faster: halfway through, at 0.12 seconds, a letter is still at 760 * 0.75 =
        // 570. Negative times, while it waits, count as 0.
        if (time < FallSeconds)
            return From * (1 - MathF.Pow(Math.Max(0, time) / FallSeconds, 2));
        var bounce = (time - FallSeconds) / BounceSeconds;
        return bounce < 1 ? BounceHeight * MathF.Sin(bounce * MathF.PI) * (1 - bounce) : 0;
    }
}
