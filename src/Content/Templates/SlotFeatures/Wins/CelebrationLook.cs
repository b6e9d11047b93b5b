namespace Velmarin.Content;

/// <summary>What makes one celebration greater than another.</summary>
public sealed record CelebrationLook
{
    public required string Name { get; init; }

    /// <summary>Until the whole amount stands there.</summary>
    public required float Seconds { get; init; }

    /// <summary>How far the view lets the amount swell.</summary>
    public required float AmountScale { get; init; }
    public required string Rays { get; init; }
    public required string Heap { get; init; }

    /// <summary>Puts the words on the title.</summary>
    public required Action<SceneObject> AddTitle { get; init; }

    /// <summary>Coins a second behind the title.</summary>
    public required float Coins { get; init; }

    // From the upper edge.
    public float AmountY { get; init; } = 541;
    public float CollectY { get; init; } = 676;

    /// <summary>On the button. The machine pays a spin's win after the celebration.</summary>
    public string Collect { get; init; } = "CONTINUE";
    public bool HasFireworks { get; init; }
    public bool HasConfetti { get; init; }
}
