namespace Velmarin.Content;

/// <summary>Lets a coin run along the curve of an ease, again and again.</summary>
public sealed class EaseRun : Component
{
    private const float Seconds = 3.2f;

    public required SceneObject Coin { get; init; }
    public required Ease Ease { get; init; }
    public required Vector2 To { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Coin.LocalXTo(To.X, Seconds).Ease(Ease.Linear).Loops(-1);
        Coin.LocalYTo(To.Y, Seconds).Ease(Ease).Loops(-1);
    }
}

/// <summary>Plays a one-shot effect again whenever it has ended.</summary>
public sealed class Repeating : Component
{
    public required SceneObject Effect { get; init; }
    public required Particles Particles { get; init; }

    protected override void Step()
    {
        base.Step();
        if (Particles.IsAlive)
            return;
        Effect.Active = false;
        Effect.Active = true;
    }
}
