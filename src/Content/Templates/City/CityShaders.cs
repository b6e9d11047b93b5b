/*
 * Defines the two shaders of the city and registers them with a catalogue. CityDaylight makes a
 * Lit material for each light and sets its Haze and Lamps by the hour. CitySceneTemplate makes the
 * green and red Rim materials for a selected building.
 */
namespace Velmarin.Content;

/// <summary>Shaders of the city.</summary>
public static class CityShaders
{
    /// <summary>A picture in the light of its hour: warm bright parts, such as windows and signs, seem lit by themselves.</summary>
    public const string Lit = "City/Lit";

    /// <summary>A picture with a bright rim and a glow around it. Its quad has room for both.</summary>
    public const string Rim = "City/Rim";

    public static void Register(Catalogue catalogue)
    {
        // Lit spares warm, bright, colourful pixels from tint and haze, in proportion to Lamps.
        // With Lamps at 1, the colour (1, 0.8, 0.4) passes every test and stays as drawn, while
        // white has no spread between its channels and is shaded in full.
        catalogue.Shader(new Shader(Lit, """
            uniform vec4 Haze;   // colour and strength
            uniform float Lamps;
            void main()
            {
                vec4 c = Straight(_MainTex, uv);
                float most = max(c.r, max(c.g, c.b));
                float least = min(c.r, min(c.g, c.b));
                float lit = smoothstep(0.62, 0.95, c.r) * smoothstep(0.42, 0.66, c.g) * smoothstep(0.28, 0.5, most - least) * step(c.b, c.g) * Lamps;
                vec3 shaded = mix(c.rgb * color.rgb, Haze.rgb, Haze.a);
                result = vec4(mix(shaded, c.rgb, lit), c.a * color.a);
            }
            """));
        // Sixteen directions of 22.5 degrees make a full turn. The edge takes the strongest alpha
        // 3 units away; the glow averages 48 samples at 5, 8 and 11 units and is full from about
        // 20 opaque ones. At returns 0 outside the picture's part of the atlas, or neighbouring
        // pictures would glow as well.
        catalogue.Shader("City/Rim", () => new Shader(Rim, """
            uniform vec4 Edge = vec4(0.957, 1, 0.847, 1);
            uniform vec4 Glow = vec4(0.722, 1, 0.353, 1);
            uniform float PixelsPerUnit = 2;
            float At(vec2 place)
            {
                vec2 part = (place - _TexcoordAtlas.xy) / _TexcoordAtlas.zw;
                vec2 inside = step(vec2(0), part) * step(part, vec2(1));
                return texture(_MainTex, place).a * inside.x * inside.y;
            }
            void main()
            {
                vec2 unit = PixelsPerUnit / vec2(textureSize(_MainTex, 0));
                vec2 part = (uv - _TexcoordAtlas.xy) / _TexcoordAtlas.zw;
                vec2 inside = step(vec2(0), part) * step(part, vec2(1));
                vec4 picture = Straight(_MainTex, uv) * inside.x * inside.y;
                float edge = picture.a;
                float glow = 0.0;
                for (int i = 0; i < 16; i++)
                {
                    float turn = float(i) * 0.3927;
                    vec2 way = vec2(cos(turn), sin(turn)) * unit;
                    edge = max(edge, At(uv + way * 3.0));
                    glow += At(uv + way * 5.0) + At(uv + way * 8.0) + At(uv + way * 11.0);
                }
                glow = smoothstep(0.0, 0.42, glow / 48.0) * 0.95;
                vec4 around = mix(vec4(Glow.rgb, glow), Edge, edge);
                result = vec4(mix(around.rgb, picture.rgb, picture.a), max(around.a, picture.a)) * color;
            }
            """));
    }
}
