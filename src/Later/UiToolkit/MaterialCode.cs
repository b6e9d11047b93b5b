/*
 * Turns the look of a DynamicMaterial into a line of nine fields and back. GetColorCode writes
 * them and SetColorCode reads them by position, so a change of order or count must be made in
 * both. After the switch and the blend mode come saturation, colour with alpha, hue, added
 * brightness, multiplied brightness and contrast. Numbers use the invariant culture, so a code
 * reads the same on a machine with decimal commas.
 */
using System.Globalization;
using Velmarin.Game.Foundation;
using Velmarin.Game.UiToolkit;
using Velmarin.Later.Foundation;

namespace Velmarin.Later.UiToolkit;

/// <summary>A whole look as one line of text: "On|Alpha|-1|0D485CFF|0.123|-0.017|0.75|0|Off".</summary>
public static class MaterialCode
{
    private const int Fields = 9;

    extension(DynamicMaterial material)
    {
        /// <summary>A code that cannot be read changes nothing and is reported.</summary>
        public void SetColorCode(string? code)
        {
            var fields = (code ?? "").Split('|');
            // All values are read before the first setter runs, so a bad field near the end can't
            // leave the material half changed. Null becomes a single empty field and fails the
            // count.
            if (fields.Length != Fields || !ReadBlend(fields, out var blend, out var layer)
                || !Read(fields[2], out var saturation) || !Read(fields[4], out var hue) || !Read(fields[5], out var brightnessAdditive)
                || !Read(fields[6], out var brightnessMultiply) || !Read(fields[7], out var contrast)
                || !uint.TryParse(fields[3], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out _) || fields[3].Length != 8)
            {
                World.Current.Log.Warning($"DYNAMIC MATERIAL INVALID COLOR CODE: {code}");
                return;
            }

            material.SetSaturation(saturation, offset: false);
            material.SetHue(hue, offset: false);
            material.SetBrightnessAddictive(brightnessAdditive, offset: false);
            material.SetBrightnessMultiply(brightnessMultiply, offset: false);
            material.SetContrast(contrast, offset: false);
            // ReadBlend has filled exactly one of the two, and that decides which property is set.
            if (layer is { } known)
                material._BlendMode = known;
            else
                material.BlendMode = blend;
            material.SetColor(Rgba.Hex("#" + fields[3]));

            static bool Read(string text, out float number) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
        }

        /// <summary>The look without its offsets.</summary>
        public string GetColorCode()
        {
            var blend = material.FastBlendModes ? $"On|{material.BlendMode ?? BlendModeFast.BlendMode.Alpha}" : $"Off|{material._BlendMode}";
            // Without the clamp an alpha of 2 would give 510, the three digits 1FE, and the reader
            // takes just eight in all. An alpha of 0.5 gives 127.5, rounded to 128 and written as
            // 80.
            var alpha = (int)MathF.Round(Math.Clamp(material.Color.A, 0, 1) * 255);
            return string.Create(
                CultureInfo.InvariantCulture,
                $"{blend}|{material.Saturation:G7}|{ColorHelper.ColorToHex(material.Color)}{alpha:X2}|{material.Hue:G7}|{material.BrightnessAddictive:G7}|{material.BrightnessMultiply:G7}|{material.Contrast:G7}|Off");
        }
    }

    // The first field tells which modes the second one names.
    private static bool ReadBlend(string[] fields, out BlendModeFast.BlendMode? blend, out BlendModeFast._BlendMode? layer)
    {
        (blend, layer) = (null, null);
        // "On" must match exactly, and anything else picks the layered modes; the mode's own name
        // may be in any case.
        if (fields[0] == "On" && Enum.TryParse<BlendModeFast.BlendMode>(fields[1], ignoreCase: true, out var fast))
            blend = fast;
        else if (fields[0] != "On" && Enum.TryParse<BlendModeFast._BlendMode>(fields[1], ignoreCase: true, out var layered))
            layer = layered;
        return blend is not null || layer is not null;
    }
}
