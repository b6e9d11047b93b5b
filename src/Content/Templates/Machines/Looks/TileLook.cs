namespace Velmarin.Content;

public enum TileSize
{
    /// <summary>Half as wide as the lobby.</summary>
    Small,

    /// <summary>As wide as a small one, and twice as high.</summary>
    Large,

    /// <summary>As wide as the lobby.</summary>
    Wide,
}

/// <summary>A machine's tile in the lobby: a picture and the name on it.</summary>
/// <param name="Name">Of the tile's object.</param>
/// <param name="SlotId">The machine that it opens.</param>
public sealed record TileLook(string Name, string SlotId, TileSize Size)
{
    public required string Picture { get; init; }

    /// <summary>None: only the word stands there.</summary>
    public string? NamePicture { get; init; }
    public Vector2 NameAt { get; init; }
    public float NameScale { get; init; } = 1;

    /// <summary>Below the name, or in place of it.</summary>
    public string Word { get; init; } = "";

    /// <summary>Adds how far the player has come on the machine.</summary>
    public Action<SceneObject>? Progress { get; init; }

    /// <summary>Of an event's machine: path of the popup that tells about the event.</summary>
    public string? StartPopup { get; init; }

    /// <summary>Tells what a jackpot of the machine is worth.</summary>
    public bool HasJackpot { get; init; }

    /// <summary>Its own place in the lobby, from the screen's upper left corner. None: it stands in the list of all machines only.</summary>
    public Vector2? At { get; init; }

    /// <summary>A tile of the lobby's first screen.</summary>
    public static TileLook InLobby(string name, string slotId, TileSize size, Vector2 at, Vector2 nameAt) => new(name, slotId, size)
    {
        Picture = "lobby/tile-" + name,
        NamePicture = "lobby/name-" + name,
        NameAt = nameAt,
        At = at,
    };

    /// <summary>A tile of the list; its pictures lie beside the machine's own.</summary>
    public static TileLook Large(string slotId, string art, float nameAt = -122) => new(slotId, slotId, TileSize.Large)
    {
        Picture = $"machines/{art}/tile-large",
        NamePicture = $"machines/{art}/tile-name",
        NameAt = new(0, nameAt),
    };

    /// <inheritdoc cref="Large"/>
    public static TileLook Small(string slotId, string art, string picture = "tile", float nameAt = -57, string word = "") => new(slotId, slotId, TileSize.Small)
    {
        Picture = $"machines/{art}/{picture}",
        NamePicture = $"machines/{art}/tile-name",
        NameAt = new(0, nameAt),
        NameScale = 0.88f,
        Word = word,
    };
}
