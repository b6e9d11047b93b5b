/*
 * Turns hex text into colours of four floats and does the blending and tinting arithmetic on them,
 * part by part and with no clamping.
 */
using System.Globalization;

namespace Velmarin.Platform;

/// <summary>A straight (not premultiplied) colour; parts may exceed 1.</summary>
public readonly record struct Rgba(float R, float G, float B, float A = 1)
{
    public static readonly Rgba White = new(1, 1, 1);
    public static readonly Rgba Black = new(0, 0, 0);
    public static readonly Rgba Clear = new(0, 0, 0, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA", with or without the sign.</summary>
    public static Rgba Hex(string text) => TryHex(text, out var color) ? color : throw new FormatException($"Not a colour: {text}");

    public static bool TryHex(ReadOnlySpan<char> text, out Rgba color)
    {
        color = default;
        var digits = text.TrimStart('#');
        // The length is checked apart from the parse, which would also take shorter numbers; the
        // hex style refuses inner signs and spaces.
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // Six digits get an opaque alpha as their lowest byte: FF8000 becomes FF8000FF and so (1,
        // 0.502, 0, 1).
        if (digits.Length == 6)
            value = value << 8 | 0xFF;
        color = new((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
        return true;
    }

    public Rgba Fade(float alpha) => this with { A = alpha };

    /// <summary>
    /// t is not limited to 0 to 1: from 0 to 1 with t = 1.5 gives 1.5.
    /// </summary>
    public static Rgba Lerp(Rgba from, Rgba to, float t) => new(
        from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t, from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);

    public static Rgba operator *(Rgba a, Rgba b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Vector4 ToVector() => new(R, G, B, A);
}
