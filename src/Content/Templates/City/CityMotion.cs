namespace Velmarin.Content;

/// <summary>Moves its object sideways for ever: at the end of its way it comes in again at the other one.</summary>
public sealed class Passing : Component
{
    /// <summary>Units a second.</summary>
    public required float Speed { get; init; }

    /// <summary>To each side of the middle.</summary>
    public required float Way { get; init; }

    /// <summary>The middle is where this layer is seen at present; none = the parent's own.</summary>
    public SceneObject? Follows { get; init; }

    protected override void Step()
    {
        base.Step();
        var middle = Follows is null ? 0 : Follows.ToLocal(default).X;
        var x = Object.LocalPosition.X + Speed * (float)World.Current.Clock.Delta;
        if (x > middle + Way)
            x -= 2 * Way;
        else if (x < middle - Way)
            x += 2 * Way;
        Object.LocalPosition = Object.LocalPosition with { X = x };
    }
}

/// <summary>Shows pictures in turn, there and back: the wings of a gull.</summary>
public sealed class Flapping : Component
{
    private const float Seconds = 0.9f;
    private SpriteGraphic graphic = null!;
    private double time;

    public required Sprite[] Frames { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        graphic = Object.Get<SpriteGraphic>()!;
    }

    protected override void Step()
    {
        base.Step();
        time = (time + World.Current.Clock.Delta) % Seconds;
        var legs = 2 * (Frames.Length - 1);
        var leg = (int)(time / Seconds * legs) % legs;
        graphic.Sprite = Frames[leg < Frames.Length ? leg : legs - leg];
    }
}

/// <summary>Lifts its object a little, again and again; each begins at another time.</summary>
public sealed class Bobbing : Component
{
    private const float Seconds = 1.2f;
    private double time = World.Current.EffectRandom.Float(0, Seconds);

    public float Height { get; init; } = 4;

    protected override void Step()
    {
        base.Step();
        time = (time + World.Current.Clock.Delta) % Seconds;
        Object.LocalPosition = Object.LocalPosition with { Y = Height * MathF.Sin((float)(time / Seconds) * MathF.Tau) };
    }
}
