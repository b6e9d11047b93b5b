/*
 * Builds one shader that holds a formula for each blend mode and picks among them by keyword.
 * Formula turns a mode into a line of GLSL, mostly calling the helpers in Colors, and Build wraps
 * each line in an #ifdef and puts them all into one main. The picture first passes through the
 * toolkit's ColorOperations, so its hue, contrast and tint change before it is mixed. Formulas may
 * leave the range from 0 to 1, as b + s does, because main clamps afterwards.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Mixes a picture with what lies behind it as the layers of a drawing program do.</summary>
internal static class LayerBlendShader
{
    /// <summary>
    /// Least keeps divisions finite. That matters even for the side a mix does not choose, since
    /// infinity times 0 is not a number. WithLight shifts all channels alike, then pulls them
    /// towards the light if one leaves the range, which keeps the lightness: red (1, 0, 0) at light
    /// 0.8 becomes (1.5, 0.5, 0.5), then about (1, 0.71, 0.71). Both halves of Hard give b at s =
    /// 0.5, so there is no jump; Overlay is Hard with its arguments swapped.
    /// </summary>
    private const string Colors = """
        uniform sampler2D _Behind;
        const float Least = 0.0001;
        float Light(vec3 c) { return dot(c, vec3(0.3, 0.59, 0.11)); }
        float Span(vec3 c) { return max(max(c.r, c.g), c.b) - min(min(c.r, c.g), c.b); }
        vec3 WithLight(vec3 c, float light)
        {
            c += light - Light(c);
            float low = min(min(c.r, c.g), c.b);
            float high = max(max(c.r, c.g), c.b);
            if (low < 0.0)
                c = light + (c - light) * light / max(light - low, Least);
            if (high > 1.0)
                c = light + (c - light) * (1.0 - light) / max(high - light, Least);
            return c;
        }
        vec3 WithSpan(vec3 c, float span) { return (c - min(min(c.r, c.g), c.b)) * span / max(Span(c), Least); }
        vec3 Burn(vec3 b, vec3 s) { return 1.0 - min((1.0 - b) / max(s, Least), 1.0); }
        vec3 Dodge(vec3 b, vec3 s) { return min(b / max(1.0 - s, Least), 1.0); }
        vec3 Hard(vec3 b, vec3 s) { return mix(2.0 * b * s, 1.0 - 2.0 * (1.0 - b) * (1.0 - s), step(0.5, s)); }
        vec3 Soft(vec3 b, vec3 s)
        {
            vec3 curve = mix(((16.0 * b - 12.0) * b + 4.0) * b, sqrt(b), step(0.25, b));
            return mix(b - (1.0 - 2.0 * s) * b * (1.0 - b), b + (2.0 * s - 1.0) * (curve - b), step(0.5, s));
        }

        """;

    // b = behind, s = the picture, both from 0 to 1.
    private static string Formula(BlendModeFast._BlendMode mode) => mode switch
    {
        BlendModeFast._BlendMode.Darken => "min(b, s)",
        BlendModeFast._BlendMode.Multiply => "b * s",
        BlendModeFast._BlendMode.ColorBurn => "Burn(b, s)",
        BlendModeFast._BlendMode.LinearBurn => "b + s - 1.0",
        BlendModeFast._BlendMode.DarkerColor => "Light(s) < Light(b) ? s : b",
        BlendModeFast._BlendMode.Lighten => "max(b, s)",
        BlendModeFast._BlendMode.Screen => "1.0 - (1.0 - b) * (1.0 - s)",
        BlendModeFast._BlendMode.ColorDodge => "Dodge(b, s)",
        BlendModeFast._BlendMode.LinearDodge => "b + s",
        BlendModeFast._BlendMode.LighterColor => "Light(s) > Light(b) ? s : b",
        BlendModeFast._BlendMode.Overlay => "Hard(s, b)",
        BlendModeFast._BlendMode.SoftLight => "Soft(b, s)",
        BlendModeFast._BlendMode.HardLight => "Hard(b, s)",
        BlendModeFast._BlendMode.VividLight => "mix(Burn(b, 2.0 * s), Dodge(b, 2.0 * s - 1.0), step(0.5, s))",
        BlendModeFast._BlendMode.LinearLight => "b + 2.0 * s - 1.0",
        BlendModeFast._BlendMode.PinLight => "mix(min(b, 2.0 * s), max(b, 2.0 * s - 1.0), step(0.5, s))",
        BlendModeFast._BlendMode.HardMix => "step(1.0, b + s)",
        BlendModeFast._BlendMode.Difference => "abs(b - s)",
        BlendModeFast._BlendMode.Exclusion => "b + s - 2.0 * b * s",
        BlendModeFast._BlendMode.Subtract => "b - s",
        BlendModeFast._BlendMode.Divide => "b / max(s, Least)",
        BlendModeFast._BlendMode.Hue => "WithLight(WithSpan(s, Span(b)), Light(b))",
        BlendModeFast._BlendMode.Saturation => "WithLight(WithSpan(b, Span(s)), Light(b))",
        BlendModeFast._BlendMode.Color => "WithLight(s, Light(b))",
        BlendModeFast._BlendMode.Luminosity => "WithLight(b, Light(s))",
        _ => throw new ArgumentOutOfRangeException(nameof(mode)),
    };

    public static Shader Build()
    {
        // Each mode of the enum needs a case in Formula, or Build throws for the whole shader. The
        // blank line at the end keeps the next #ifdef on a line of its own, as GLSL demands.
        var modes = Enum.GetValues<BlendModeFast._BlendMode>().Select(mode => $"""
            #ifdef {LayerStyleBlendMode.ToShaderKeyword(mode)}
                mixed = {Formula(mode)};
            #endif

            """);
        // What lies behind is read at the very pixel being drawn, so _Behind must match the target
        // in size and position. With no keyword set, mixed stays the plain picture; with several,
        // the last block wins. The picture's alpha is passed on unmixed.
        return new(LayerStyleBlendMode.Shader, ToolkitShaders.ColorOperations + Colors + """
            void main()
            {
                vec4 picture = Operate(Straight(_MainTex, uv));
                vec3 s = clamp(picture.rgb, 0.0, 1.0);
                vec3 b = texelFetch(_Behind, ivec2(gl_FragCoord.xy), 0).rgb;
                vec3 mixed = s;

            """ + string.Concat(modes) + """
                result = vec4(clamp(mixed, 0.0, 1.0), picture.a);
            }
            """) { Keywords = LayerStyleBlendMode.Keywords };
    }
}
