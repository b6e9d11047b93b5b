/*
 * Converts colours to and from hexadecimal text and compares them. The named colours go through
 * HexToColor at each read, and channels run from 0 to 1, so one byte step is 1/255.
 */
using System.Globalization;
using Velmarin.Game.Foundation;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Colours from and to hexadecimal forms.</summary>
public static class LaterColors
{
    extension(ColorHelper)
    {
        public static Rgba COLOR_DISABLED => ColorHelper.HexToColor("80808080");
        public static Rgba COLOR_DISABLED2 => ColorHelper.HexToColor("C8C8C880");
        public static Rgba COLOR_WHITE => ColorHelper.HexToColor("FFFFFFFF");
        public static Rgba COLOR_AG => ColorHelper.HexToColor("ff0000");
        public static Rgba COLOR_SG => ColorHelper.HexToColor("fffc00");
        public static Rgba COLOR_HG => ColorHelper.HexToColor("00ffff");
        public static Rgba COLOR_MG => ColorHelper.HexToColor("00ff00");

        /// <summary>Reads RRGGBB or RRGGBBAA, with "#" or "0x" or neither.</summary>
        public static Rgba HexToColor(string hex)
        {
            hex = hex.Replace("0x", "", StringComparison.Ordinal).Replace("#", "", StringComparison.Ordinal);
            // "80808080" gives 128/255, about 0.502, in all four channels; six digits give alpha
            // 1. Fewer than six digits or a character that is not hexadecimal throws.
            return new(Part(0), Part(2), Part(4), hex.Length == 8 ? Part(6) : 1);

            float Part(int start) => byte.Parse(hex.AsSpan(start, 2), NumberStyles.HexNumber) / 255f;
        }

        /// <summary>RRGGBB, rounded to whole bytes; alpha is left out.</summary>
        public static string ColorToHex(Rgba color)
        {
            return $"{Part(color.R):X2}{Part(color.G):X2}{Part(color.B):X2}";

            // Clamping comes before the cast, so 1.2 becomes FF instead of overflowing the byte.
            // 0.5 gives 127.5, which rounds to 128, or 80.
            static byte Part(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
        }
    }

    public static bool IsEqualTo(this Rgba me, Rgba other)
    {
        // Far below a byte step of about 0.0039, so colours one step apart still count as
        // different.
        const float Tolerance = 0.0001f;
        return MathHelper.EqualsInTolerance(me.R, other.R, Tolerance) && MathHelper.EqualsInTolerance(me.G, other.G, Tolerance)
            && MathHelper.EqualsInTolerance(me.B, other.B, Tolerance) && MathHelper.EqualsInTolerance(me.A, other.A, Tolerance);
    }

    /// <summary>#RRGGBB, cut to whole bytes.</summary>
    public static string ToHexString(this Rgba c) =>
        $"#{MathHelper.ConvertToByte(c.R):X2}{MathHelper.ConvertToByte(c.G):X2}{MathHelper.ConvertToByte(c.B):X2}";
}
