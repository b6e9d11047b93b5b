/*
 * Paints the area around the game's picture from coordinates alone, without a texture: a golden
 * rim, a shadow next to it and a patterned night that darkens outwards.
 */
namespace Velmarin.Content;

/// <summary>What a wide window shows beside the game: violet night with the house's scales, behind a golden edge.</summary>
internal static class SurroundingsShader
{
    /// <summary>
    /// uv counts in picture units from the middle, so at (300, 0) away is 30. Gold fills the first
    /// 4 units. The night's nearer colour fades by a square: halfway to 420 only a quarter of it is
    /// left. Scales starts two rows on, the furthest row whose circle of radius 28 can reach the
    /// point, and stops at the first that does.
    /// </summary>
    public static Shader Build() => new(Shaders.Surroundings, """
        const vec2 Half = vec2(270, 480); // of the picture
        const vec3 Near = vec3(0.215, 0.075, 0.54);
        const vec3 Far = vec3(0.05, 0.012, 0.17);
        const vec3 Line = vec3(0.05, 0.022, 0.1);

        // The lines of the house's pattern: each scale lies over the two above it.
        float Scales(vec2 place)
        {
            float row = floor(place.y / 14.0) + 2.0;
            float away = 100.0;
            for (int i = 0; i < 3 && away > 28.0; i++, row--)
                away = length(vec2(mod(place.x + 28.0 * mod(row, 2.0), 56.0) - 28.0, place.y - 14.0 * row));
            vec3 lines = abs(away - vec3(27.4, 19.0, 10.0));
            return 1.0 - smoothstep(0.2, 1.1, min(lines.x, min(lines.y, lines.z)));
        }

        void main()
        {
            vec2 beyond = abs(uv) - Half;
            float away = max(beyond.x, beyond.y);
            float dark = clamp(away / 420.0, 0.0, 1.0);
            vec3 night = mix(Far, Near, (1.0 - dark) * (1.0 - dark)) + Line * Scales(vec2(uv.x, -uv.y));
            night *= mix(0.35, 1.0, smoothstep(2.0, 40.0, away)); // the edge's shadow
            float across = away / 4.0;
            vec3 gold = mix(vec3(1.0, 0.86, 0.45), vec3(0.55, 0.27, 0.04), across);
            result = vec4(mix(gold, night, smoothstep(0.9, 1.1, across)), 1.0);
        }
        """);
}
