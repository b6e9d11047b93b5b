/*
 * Registers two picture shaders in a catalogue under the constants that name them. Both tint the
 * picture first and then change only its rgb, so the alpha stays as it was.
 */
namespace Velmarin.Content;

/// <summary>Shaders of the kit's effects.</summary>
public static class EffectShaders
{
    public const string Sweep = "Kit/Sweep";

    /// <summary>Takes colour and light away.</summary>
    public const string Pale = "Kit/Pale";

    public static void Register(Catalogue catalogue)
    {
        // The grey weights add up to 1, so neutral tones keep their brightness; pure red at
        // Saturation 0 becomes 0.3 in each channel.
        catalogue.Shader(new Shader(Pale, """
            uniform float Saturation = 1;
            uniform float Brightness = 1;
            void main()
            {
                result = Straight(_MainTex, uv) * color;
                float grey = dot(result.rgb, vec3(0.3, 0.59, 0.11));
                result.rgb = mix(vec3(grey), result.rgb, Saturation) * Brightness;
            }
            """));
        // Dividing by the atlas rectangle makes At run across the sprite, not the whole sheet. At
        // 0.5 the slanted main stripe is centred on 0.5 at mid height, with a fainter one 0.19
        // behind it.
        catalogue.Shader(new Shader(Sweep, """
            uniform float At;                       // 0 = before the picture's left edge, 1 = beyond the right one
            uniform vec4 Shine = vec4(1, 1, 1, 0.7);
            void main()
            {
                result = Straight(_MainTex, uv) * color;
                vec2 place = (uv - _TexcoordAtlas.xy) / _TexcoordAtlas.zw;
                float from = place.x + (place.y - 0.5) * 0.3 - mix(-0.35, 1.35, At);
                float band = smoothstep(0.12, 0.0, abs(from)) + 0.5 * smoothstep(0.04, 0.0, abs(from + 0.19));
                result.rgb += Shine.rgb * (Shine.a * band * smoothstep(0.6, 1.0, result.a)); // soft shadows stay dark
            }
            """));
    }
}
