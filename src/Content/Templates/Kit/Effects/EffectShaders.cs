namespace Velmarin.Content;

/// <summary>Shaders of the kit's effects.</summary>
public static class EffectShaders
{
    public const string Sweep = "Kit/Sweep";

    public static void Register(Catalogue catalogue) => catalogue.Shader(new Shader(Sweep, """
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
