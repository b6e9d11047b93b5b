namespace Velmarin.Platform;

/// <summary>How glyphs look. Widths and offsets are parts of the font size. Equal styles share their baked glyphs.</summary>
public sealed record TextStyle
{
    /// <summary>Resource path of the font, as "Fonts/LilitaOne".</summary>
    public required string Font { get; init; }

    /// <summary>Vertical gradient over the capital height, from the top: (stop, colour).</summary>
    public required IReadOnlyList<(float Stop, Rgba Color)> Fill { get; init => field = value as GradientStops ?? new(value); }
    public Rgba Outline { get; init; } = Rgba.Clear;
    public Rgba Lip { get; init; } = Rgba.Clear;

    /// <summary>Stroke in all, half of it outside.</summary>
    public float OutlineWidth { get; init; }
    public float LipHeight { get; init; }

    /// <summary>Strength of the soft shadow below, 0 = none.</summary>
    public float Shadow { get; init; }

    /// <summary>From size 20 a bright line inside the upper edges; from size 64 a rounded bevel.</summary>
    public bool Shine { get; init; }

    /// <summary>Bright rim around the outline, in units at size 100; clear = none.</summary>
    public Rgba Rim { get; init; } = Rgba.Clear;

    /// <summary>The same rim once more, lower by the lip.</summary>
    public Rgba RimLow { get; init; } = Rgba.Clear;
    public float RimWidth { get; init; }

    /// <summary>Added after each letter.</summary>
    public float Spacing { get; init; }

    /// <summary>Least width of a space: some fonts' own is so narrow that an outline fills it.</summary>
    public float MinSpace { get; init; }

    internal bool HasRim => RimWidth > 0 && Rim.A > 0;

    /// <summary>Stops that compare by value, so that styles do.</summary>
    private sealed class GradientStops(IReadOnlyList<(float Stop, Rgba Color)> stops) : IReadOnlyList<(float Stop, Rgba Color)>
    {
        private readonly (float Stop, Rgba Color)[] stops = [.. stops];

        public (float Stop, Rgba Color) this[int index] => stops[index];
        public int Count => stops.Length;
        public IEnumerator<(float Stop, Rgba Color)> GetEnumerator() => stops.AsEnumerable().GetEnumerator();
        System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => stops.GetEnumerator();
        public override bool Equals(object? other) => other is GradientStops same && stops.AsSpan().SequenceEqual(same.stops);

        public override int GetHashCode()
        {
            var hash = new HashCode();
            foreach (var stop in stops)
                hash.Add(stop);
            return hash.ToHashCode();
        }
    }
}
