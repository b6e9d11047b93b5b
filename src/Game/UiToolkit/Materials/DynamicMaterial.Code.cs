/*
 * Turns a look into one line of nine fields parted by bars, and back. SetColorCode parses the
 * fields into a scratch array and takes them over only once all the checks have passed, so a bad
 * code leaves the look untouched. GetColorCode writes the same order, so a change to one needs the
 * other.
 */
using System.Globalization;
using Velmarin.Game.Foundation;

namespace Velmarin.Game.UiToolkit;

// A whole look as one line of text: "On|Alpha|-1|0D485CFF|0.123|-0.017|0.75|0|Off".
public partial class DynamicMaterial
{
    private const int Fields = 9;

    /// <summary>A code that cannot be read changes nothing and is reported.</summary>
    public void SetColorCode(string? code)
    {
        var fields = (code ?? "").Split('|');
        var numbers = new float[Effects];
        // The count comes first, as the later checks index into the fields. The length is tested
        // because TryParse also takes shorter hex numbers.
        if (fields.Length != Fields || !ReadBlend(fields, out var blend, out var layer)
            || !Read(fields[2], Effect.Saturation) || !Read(fields[4], Effect.Hue) || !Read(fields[5], Effect.BrightnessAdditive)
            || !Read(fields[6], Effect.BrightnessMultiply) || !Read(fields[7], Effect.Contrast)
            || !uint.TryParse(fields[3], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out _) || fields[3].Length != 8)
        {
            World.Current.Log.Warning($"DYNAMIC MATERIAL INVALID COLOR CODE: {code}");
            return;
        }

        numbers.CopyTo(values, 0);
        if (layer is { } known)
            _BlendMode = known;
        else
            BlendMode = blend;
        SetColor(Rgba.Hex("#" + fields[3]));

        bool Read(string text, Effect effect) =>
            float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[(int)effect]);
    }

    // The first field tells which modes the second one names.
    private static bool ReadBlend(string[] fields, out BlendModeFast.BlendMode? blend, out BlendModeFast._BlendMode? layer)
    {
        (blend, layer) = (null, null);
        // Both enums have some names in common: "On|Multiply" gives the fast mode, "Off|Multiply"
        // the layered one.
        if (fields[0] == "On" && Enum.TryParse<BlendModeFast.BlendMode>(fields[1], ignoreCase: true, out var fast))
            blend = fast;
        else if (fields[0] != "On" && Enum.TryParse<BlendModeFast._BlendMode>(fields[1], ignoreCase: true, out var layered))
            layer = layered;
        return blend is not null || layer is not null;
    }

    /// <summary>The look without its offsets.</summary>
    public string GetColorCode()
    {
        var blend = FastBlendModes ? $"On|{BlendMode ?? BlendModeFast.BlendMode.Alpha}" : $"Off|{_BlendMode}";
        // Clamped so that X2 gives exactly two digits: 0.5 becomes 128, written 80.
        var alpha = (int)MathF.Round(Math.Clamp(Color.A, 0, 1) * 255);
        // The closing Off is fixed; reading only counts it.
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{blend}|{Saturation:G7}|{ColorHelper.ColorToHex(Color)}{alpha:X2}|{Hue:G7}|{BrightnessAddictive:G7}|{BrightnessMultiply:G7}|{Contrast:G7}|Off");
    }
}
