/*
 * Registers the two shader programs that machines draw with: one for symbols, at rest or blurred,
 * and one for paylines. Register puts each into the catalogue under its constant, and materials
 * are made from that same name, as ReelBlur does with Symbol.
 */
namespace Velmarin.Content;

/// <summary>Shaders of the machines.</summary>
public static class MachineShaders
{
    /// <summary>A symbol with its shadow, drawn out along its way while the reel runs.</summary>
    public const string Symbol = "Machines/Symbol";

    /// <summary>A lit payline: a white core in a colour and its halo, with a glint that runs along.</summary>
    public const string Line = "Machines/Line";

    public static void Register(Catalogue catalogue)
    {
        // The picture's part of the atlas is first mapped to 0..1, and At gives nothing outside
        // it, so neighbours in the atlas don't bleed in. Stretch works around the middle: at 1.5
        // the quad's edges lie at -0.25 and 1.25, and the symbol keeps its size with empty room
        // for the blur. The shadow is left out while blurred. The lower limit of 0.001 keeps empty
        // pixels from dividing by zero.
        catalogue.Shader(new Shader(Symbol, """
            uniform float Blur;        // the way during one frame, in heights of the picture
            uniform float Stretch = 1; // height of the quad, in heights of the picture
            vec4 At(vec2 place, float soft)
            {
                vec2 inside = step(vec2(0), place) * step(place, vec2(1));
                return texture(_MainTex, _TexcoordAtlas.xy + clamp(place, 0.002, 0.998) * _TexcoordAtlas.zw, soft) * inside.x * inside.y;
            }
            void main()
            {
                vec2 place = (uv - _TexcoordAtlas.xy) / _TexcoordAtlas.zw;
                place.y = (place.y - 0.5) * Stretch + 0.5;
                vec4 c = vec4(0);
                float shade = 0.0;
                if (Blur > 0.0)
                {
                    // Smaller levels of the picture fill the gaps between few samples.
                    for (int i = 0; i < 11; i++)
                        c += At(place + vec2(0, (float(i) / 10.0 - 0.5) * Blur), 1.6);
                    c /= 11.0;
                }
                else
                {
                    c = At(place, 0.0);
                    vec2 light = place + vec2(0, 0.03);
                    shade = 0.5 * At(light, 0.0).a + 0.25 * (At(light + vec2(0.012, 0.012), 0.0).a + At(light + vec2(-0.012, 0.012), 0.0).a);
                }
                float a = c.a + (1.0 - c.a) * shade * 0.42;
                result = vec4(c.rgb / max(a, 0.001), a) * color;
            }
            """));
        // Here away is 0 on the middle line and 1 at both long edges, where the halo has faded to
        // 0, so the quad shows no border. The glint lifts the alpha by up to 1.35 times, hence the
        // clamp.
        catalogue.Shader(new Shader(Line, """
            void main()
            {
                float away = abs(uv.y - 0.5) * 2.0;
                float core = smoothstep(0.17, 0.10, away);
                float body = smoothstep(0.38, 0.22, away);
                float halo = pow(1.0 - away, 2.0) * 0.55;
                float glint = exp(-pow((fract(uv.x - _TimeS * 1.1) - 0.5) * 9.0, 2.0));
                vec3 tint = mix(color.rgb, vec3(1), core);
                result = vec4(tint, clamp(max(body, halo) * (0.85 + 0.5 * glint), 0.0, 1.0) * color.a);
            }
            """) { Blend = (5, 1) });
    }
}
