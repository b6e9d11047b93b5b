namespace Velmarin.Content;

/// <summary>Lets its object drift slowly to and fro.</summary>
public sealed class Drifting : Component
{
    private float home;
    private double time;

    /// <summary>Units to each side.</summary>
    public float Way { get; init; } = 20;

    /// <summary>There and back.</summary>
    public float Seconds { get; init; } = 8;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        home = Object.LocalPosition.X;
    }

    protected override void Step()
    {
        base.Step();
        time = (time + World.Current.Clock.Delta) % Seconds;
        Object.LocalPosition = Object.LocalPosition with { X = home + Way * MathF.Sin((float)(time / Seconds) * MathF.Tau) };
    }
}
