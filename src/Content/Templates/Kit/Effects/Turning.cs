namespace Velmarin.Content;

/// <summary>Turns its object evenly, as rays behind a hero do.</summary>
public sealed class Turning : Component
{
    public float DegreesPerSecond { get; init; } = 6;

    protected override void Step()
    {
        base.Step();
        Object.LocalAngle = (Object.LocalAngle + DegreesPerSecond * (float)World.Current.Clock.Delta) % 360;
    }
}
