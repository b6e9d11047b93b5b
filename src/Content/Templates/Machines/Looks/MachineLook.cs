namespace Velmarin.Content;

/// <summary>
/// What makes a machine look and sound its own. Housing, reel strips, plates and win field are pictures in its folder of art;
/// bars, buttons and gold are the same everywhere.
/// </summary>
public sealed record MachineLook(IMachine Rules, string Art)
{
    // Places on the screen, from its upper left corner.
    public Vector2 NameAt { get; init; } = new(270, 160);
    public float NameScale { get; init; } = 1;
    public Vector2 NameGlowAt { get; init; } = new(270, 160);

    /// <summary>None: the machine has no crest.</summary>
    public Vector2? CrestAt { get; init; } = new(270, 94);

    /// <summary>Machines whose head shows something else have no name there.</summary>
    public bool HasName { get; init; } = true;

    /// <summary>The middle of the reels, where they don't stand as usual.</summary>
    public Vector2? ReelsAt { get; init; }
    public float ReelsScale { get; init; } = 1;

    /// <summary>Colours what is drawn in greys: background, reel strips, plates, and the band.</summary>
    public Rgba Tint { get; init; } = Rgba.White;

    /// <summary>Within the housing's gold.</summary>
    public bool HasBand { get; init; }

    public int CellWidth { get; init; } = 98;
    public int CellHeight { get; init; } = 122;

    /// <summary>How far the reels stand right of the window's middle.</summary>
    public float ReelsX { get; init; }

    /// <summary>Fills what narrow reels leave free of the window, behind its glass. None: pillars.</summary>
    public Action<SceneObject>? Beside { get; init; }

    /// <summary>Of the symbol's picture, its clear edge included.</summary>
    public float SymbolSize { get; init; } = 99;

    /// <summary>Every cell has a plate, also at rest.</summary>
    public bool HasRestPlates { get; init; }

    /// <summary>Symbols with another picture in a win.</summary>
    public int[] WinFaces { get; init; } = [];

    /// <summary>How long its lines are shown, the greatest wins first.</summary>
    public IReadOnlyList<WinPace> WinPaces { get; init; } = WinPace.Usual;

    /// <summary>Three of them are worth waiting for; none: nobody waits.</summary>
    public int RareSymbol { get; init; }

    /// <summary>Rows of small lamps that take turns.</summary>
    public bool HasBulbs { get; init; } = true;
    public bool HasNameGlow { get; init; } = true;

    /// <summary>The win field glows in a strong win.</summary>
    public bool HasLitField { get => field || HasBulbs; init; }

    /// <summary>What lives behind the reels. With all else at most three things that move on a resting screen.</summary>
    public Action<SceneObject>? Scenery { get; init; }

    /// <summary>What lives in front of them.</summary>
    public Action<SceneObject>? Foreground { get; init; }

    /// <summary>With a <see cref="Game.SlotEngine.FeatureGame"/>.</summary>
    public Template? FeatureGame { get; init; }

    /// <summary>The light of its free spins; none: as always.</summary>
    public SpinsLook? FreeSpins { get; init; }

    /// <summary>With a <see cref="Game.SlotEngine.Collecting"/>.</summary>
    public Template? Collecting { get; init; }

    /// <summary>Symbols that stand in a frame when they are to be collected.</summary>
    public int[] CollectMark { get; init; } = [];

    /// <summary>The plate of a symbol that the feature game has changed.</summary>
    public GrownLook Grown { get; init; } = new(Rgba.Hex("#D08C70")); // below the brightness of a win

    /// <summary>Fills the place behind such a symbol; none: with that plate.</summary>
    public Action<SceneObject>? FillGrown { get; init; }

    /// <summary>Names the machine's own sounds: "sizzling-spin-start".</summary>
    public string Sounds { get; init; } = Art;

    /// <summary>Begins the names of what its reels sound like; empty for those of the house.</summary>
    public string ReelSounds { get => field ?? Sounds + "-"; init; }

    /// <summary>Wins sound higher where they would rub against the music's key.</summary>
    public float WinPitch { get; init; } = 1;

    /// <summary>The feature game has music of its own: "books-feature".</summary>
    public bool HasFeatureMusic { get; init; }

    public required PayTableLook PayTable { get; init; }

    /// <summary>None: no advert shows the machine.</summary>
    public AdvertPicture? Advert { get; init; }

    /// <summary>Of all its pictures.</summary>
    public string Folder => "machines/" + Art;

    /// <summary>Path of one of the machine's pictures: "housing", "s1", "win-field".</summary>
    public string Picture(string name) => $"{Folder}/{name}";
}
