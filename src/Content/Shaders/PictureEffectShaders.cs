/*
 * Registers shaders that move, turn, burn, mask or light up a sprite. Each is put together from
 * shared pieces of GLSL and a main of its own. Sprite turns texture coordinates into a place from
 * 0 to 1 and back, so that effects stay within the sprite's part of an atlas. Noise gives the
 * irregular patterns of water, fire and burning, and its repeat after 200 cells lets movement
 * start over without a jump.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>What the toolkit's picture effects are drawn by. All work on a sprite's own part of its texture.</summary>
public static class PictureEffectShaders
{
    // `Place` is 0 to 1 over the sprite; `Picture` samples it there without a seam where the place starts anew.
    private const string Sprite = """
        vec2 Place() { return (uv - _TexcoordAtlas.xy) / _TexcoordAtlas.zw; }
        vec4 Picture(vec2 place)
        {
            vec4 c = textureLod(_MainTex, _TexcoordAtlas.xy + fract(place) * _TexcoordAtlas.zw, 0.0);
            c.rgb /= max(c.a, 0.001);
            return c;
        }

        """;

    // Soft noise from 0 to 1 that repeats after 200 cells.
    private const string Noise = """
        float Dot(vec2 cell)
        {
            cell = mod(cell, 200.0);
            return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453);
        }
        float Noise(vec2 at)
        {
            vec2 cell = floor(at);
            vec2 part = smoothstep(0.0, 1.0, fract(at));
            return mix(
                mix(Dot(cell), Dot(cell + vec2(1, 0)), part.x),
                mix(Dot(cell + vec2(0, 1)), Dot(cell + vec2(1, 1)), part.x), part.y);
        }

        """;

    /// <summary>
    /// Goes after Sprite, whose functions it calls. It turns the place that is looked up around the
    /// middle: at a quarter turn the point (1, 0.5) shows what lies at (0.5, 1). Picture repeats
    /// beyond the edges, so the steps clear the alpha there; otherwise copies would show in the
    /// corners.
    /// </summary>
    private const string Turning = """
        vec4 Turned(float angle)
        {
            vec2 from = Place() - 0.5;
            vec2 place = vec2(cos(angle) * from.x - sin(angle) * from.y, sin(angle) * from.x + cos(angle) * from.y) + 0.5;
            vec4 c = Picture(place);
            c.a *= step(0.0, place.x) * step(place.x, 1.0) * step(0.0, place.y) * step(place.y, 1.0);
            return c;
        }

        """;

    /// <summary>
    /// Uniforms without a value in the source start at 0, so offsets, angles and wind are off until
    /// they are set.
    /// </summary>
    public static void Register(Catalogue catalogue)
    {
        // The second noise is read 37 cells away so that the two directions of the wave differ.
        // Taking off 0.5 makes it swing both ways, by at most 0.04 of the sprite at a _Distort of
        // 1. The light is added after _BrightnessM and is not scaled by it.
        catalogue.Shader(WaterFxOld.Shader, () => new Shader(WaterFxOld.Shader, Sprite + Noise + """
            uniform vec2 _MainOffset;
            uniform vec2 _DistortOffset;
            uniform vec2 _Distort = vec2(1, 1);
            uniform float _BrightnessM = 1;
            void main()
            {
                vec2 at = Place() * 6.0 + _DistortOffset;
                vec2 wave = vec2(Noise(at), Noise(at + 37.0)) - 0.5;
                result = Picture(Place() + _MainOffset + wave * _Distort * 0.08) * color;
                float light = smoothstep(0.55, 0.95, Noise(at * 2.0 + wave * 3.0));
                result.rgb = result.rgb * _BrightnessM + light * 0.3;
            }
            """));
        // The threshold runs from -_Edge when whole to 1 when gone. It starts below 0 so that an
        // untouched picture has no glowing edge. At _Progress 0.5 and _Edge 0.2 it is 0.4: a
        // pattern of 0.5 leaves 0.1, which is seen with heat 0.5, while 0.3 leaves -0.1 and is
        // gone. _Edge must be above 0 for smoothstep to be defined. The bent position is clamped
        // so that neighbours in the atlas do not show.
        catalogue.Shader(DissolveEdgeFxOld.Shader, () => new Shader(DissolveEdgeFxOld.Shader, Sprite + Noise + """
            uniform float _Progress = 1;            // 1 = whole, 0 = gone
            uniform float _Edge = 0.2;
            uniform float _EdgeAround = 0.2;        // the glow's share of the edge
            uniform float _EdgeAroundPower = 1;
            uniform float _EdgeAroundHDR = 1.5;
            uniform float _EdgeDistortion = 0.2;    // how far the heat bends the picture
            void main()
            {
                vec2 place = Place();
                float pattern = 0.65 * Noise(place * 7.0) + 0.35 * Noise(place * 23.0);
                float left = pattern - mix(1.0, -_Edge, _Progress); // below 0 it has burnt
                float heat = (1.0 - smoothstep(0.0, _Edge, left)) * step(0.001, 1.0 - _Progress);
                vec2 bent = uv + (pattern - 0.5) * heat * _EdgeDistortion * 0.1 * _TexcoordAtlas.zw;
                result = Straight(_MainTex, clamp(bent, _TexcoordAtlas.xy, _TexcoordAtlas.xy + _TexcoordAtlas.zw)) * color;
            #ifdef FADE_TO_RED
                result.rgb = mix(result.rgb, vec3(0.7, 0.1, 0.02), heat * 0.6);
            #endif
            #ifdef EDGE_COLOR
                result.rgb += vec3(1.0, 0.55, 0.12) * (pow(heat, 0.4 * _EdgeAroundPower / max(_EdgeAround, 0.01)) * _EdgeAroundHDR);
            #endif
                result.a *= smoothstep(0.0, 0.02, left);
            }
            """) { Keywords = [DissolveEdgeFxOld.EdgeColor, DissolveEdgeFxOld.FadeToRedKey] });
        catalogue.Shader(ShaderRotationOld.Shader, () => new Shader(ShaderRotationOld.Shader, Sprite + Turning + """
            uniform float _rZ;
            void main() { result = Turned(_rZ) * color; }
            """));
        // The cut uses the unturned place, so its line stands still while the picture turns. A
        // _ClipY of 0.5 keeps the half with y from 0.5 up.
        catalogue.Shader(ClipRotation.Shader, () => new Shader(ClipRotation.Shader, Sprite + Turning + """
            uniform float _Rotation;
            uniform float _ClipY;
            void main()
            {
                result = Turned(_Rotation) * color;
                result.a *= step(_ClipY, Place().y);
            }
            """));
        // At the default speed the noise moves two cells for each unit of _TimeS. The wrap at 200
        // matches the noise's repeat, also for the finer layer at double speed. Heat falls with
        // height: tongues of 0.5 give 1.05, clamped to 1, at the bottom and 0.05 at the top, where
        // the picture shows again. Alpha comes from the picture, so flames keep to its shape.
        catalogue.Shader(FireSpriteSheet.Shader, () => new Shader(FireSpriteSheet.Shader, Sprite + Noise + """
            uniform float _Alpha;                   // 0 = fully seen
            uniform float _Value1 = 64;             // speed
            uniform float _Value2 = 1;              // strength
            uniform float _Value3 = 1;              // height
            uniform float _Value4;                  // wind
            void main()
            {
                vec2 place = Place();
                float rise = mod(_TimeS * _Value1 / 32.0, 200.0);
                vec2 at = vec2(place.x - place.y * _Value4, place.y);
                float tongues = 0.6 * Noise(at * vec2(9, 4) - vec2(0, rise)) + 0.4 * Noise(at * vec2(21, 10) - vec2(0, 2.0 * rise));
                float heat = clamp((1.7 * tongues + 0.2 - place.y / max(_Value3, 0.01)) * _Value2, 0.0, 1.0);
                vec4 picture = Straight(_MainTex, uv) * color;
                vec3 flame = mix(vec3(0.85, 0.12, 0.02), vec3(1.0, 0.9, 0.45), heat * heat);
                result = vec4(mix(picture.rgb, flame, smoothstep(0.1, 0.7, heat)), picture.a * (1.0 - _Alpha));
            }
            """));
        // Whole steps of _Offset look the same: 1.25 shows what 0.25 does.
        catalogue.Shader(ScrollingUVs.Shader, () => new Shader(ScrollingUVs.Shader, Sprite + """
            uniform vec2 _Offset;
            void main() { result = Picture(Place() + _Offset) * color; }
            """));
        // The scale comes before the offset, so an _Offset of 1 is one whole picture at any scale.
        // The mask is read at the plain place and stands still while the picture runs through it.
        catalogue.Shader(InfiniteMove.Shader, () => new Shader(InfiniteMove.Shader, Sprite + """
            uniform sampler2D _MainTex2;
            uniform vec4 _MaskPart = vec4(0, 0, 1, 1);
            uniform vec2 _Offset;
            uniform vec2 _Scale = vec2(1, 1);
            uniform float _Brightness = 1;
            void main()
            {
                result = Picture(Place() * _Scale + _Offset) * color;
                result.rgb *= _Brightness;
            #ifdef ALPHA_MASK
                result.a *= textureLod(_MainTex2, _MaskPart.xy + Place() * _MaskPart.zw, 0.0).a;
            #endif
            }
            """) { Keywords = ["ALPHA_MASK"] });
        // Here the picture stands still and the mask moves. fract wraps the mask inside _MaskPart,
        // its share of a texture.
        catalogue.Shader(AlphaMaskBasic.Shader, () => new Shader(AlphaMaskBasic.Shader, Sprite + """
            uniform sampler2D _MainTex2;
            uniform vec4 _MaskPart = vec4(0, 0, 1, 1);
            uniform vec2 _Offset;
            void main()
            {
                result = Straight(_MainTex, uv) * color;
                result.a *= textureLod(_MainTex2, _MaskPart.xy + fract(Place() + _Offset) * _MaskPart.zw, 0.0).a;
            }
            """));
    }
}
