namespace Velmarin.Content;

/// <summary>Lets its object arrive whenever it is shown: from a place beside its own, or growing out of nothing.</summary>
public sealed class ComesIn : Component
{
    private const float Seconds = 0.45f;

    /// <summary>None: it grows.</summary>
    public Vector2? From { get; init; }
    public float Delay { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (From is { } from)
            Object.LocalTo(new(from, Object.LocalPosition.Z), Seconds).Ease(Ease.OutBack).Delay(Delay).From();
        else
            Object.ScaleTo(0, Seconds).Ease(Ease.OutBack).Delay(Delay).From();
    }
}
