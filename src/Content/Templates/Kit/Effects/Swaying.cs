namespace Velmarin.Content;

/// <summary>Turns its object a little to and fro, as light under water or a small boat.</summary>
public sealed class Swaying : Component
{
    private double time;

    public float Degrees { get; init; } = 2.5f;

    /// <summary>There and back.</summary>
    public float Seconds { get; init; } = 18;

    protected override void Step()
    {
        base.Step();
        time = (time + World.Current.Clock.Delta) % Seconds;
        Object.LocalAngle = Degrees * MathF.Sin((float)(time / Seconds) * MathF.Tau);
    }
}
