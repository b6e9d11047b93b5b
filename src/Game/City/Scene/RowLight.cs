namespace Velmarin.Game.City;

/// <summary>The light on everything that stands at one distance, at this time of day.</summary>
public sealed class RowLight
{
    /// <summary>Full daylight, as on a picture in a popup.</summary>
    public static readonly RowLight Plain = new() { Material = null };

    /// <summary>On the lower end of each picture.</summary>
    public Rgba Foot { get; set; } = Rgba.White;

    /// <summary>On its upper end.</summary>
    public Rgba Top { get; set; } = Rgba.White;

    /// <summary>0 = the lamps are off, 1 = they shine.</summary>
    public float Lamps { get; set; }
    public required Material? Material { get; init; }
}
