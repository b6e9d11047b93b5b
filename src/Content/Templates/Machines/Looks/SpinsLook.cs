namespace Velmarin.Content;

/// <summary>How a machine is lit in its free spins. Light is added; its alpha is its strength.</summary>
public sealed record SpinsLook
{
    // They colour the machine's own pictures.
    public required Rgba Background { get; init; }
    public required Rgba Strips { get; init; }

    /// <summary>They turn behind the title.</summary>
    public required (string Picture, float Alpha) Rays { get; init; }
    public required Rgba BelowReels { get; init; }
    public required Rgba WithinReels { get; init; }
    public required Rgba AroundReels { get; init; }

    /// <summary>Takes the place of the machine's name.</summary>
    public string Title { get; init; } = "banner-start";

    /// <summary>Writes on a title without words.</summary>
    public Action<SceneObject>? FillTitle { get; init; }

    /// <summary>What falls or rises behind the reels.</summary>
    public Action<SceneObject>? Scenery { get; init; }
}
