/*
 * Fills the catalogue with the toolkit's shaders and the materials that use them. Most sources are
 * written out here; two come from LayerBlendShader and SurroundingsShader. Materials and shaders
 * are tied together by name only, so a renamed shader needs the same change in its materials.
 * ColorOperations is also built into LayerBlendShader, so a change to it reaches the blend modes
 * as well.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>The toolkit's shared materials and their shaders. The graphic's own colour tints in all of them.</summary>
public static class ToolkitShaders
{
    /// <summary>
    /// Shared by several shaders below that differ in name and Blend alone, so a change here
    /// reaches plain, additive and opaque drawing at once.
    /// </summary>
    private const string Plain = "void main() { result = Straight(_MainTex, uv) * color; }";

    /// <summary>Hue, saturation, contrast and brightness of a picture, and its tint.</summary>
    internal const string ColorOperations = """
        uniform float _Saturation;                  // 1 = grey, below 0 = more colour
        uniform float _Hue;                         // turn in radians
        uniform float _Contrast = 1;
        uniform float _BrightnessAdditive;
        uniform float _BrightnessMultiply = 1;
        vec4 Operate(vec4 picture)
        {
            vec3 c = picture.rgb;
            if (_Hue != 0.0)
            {
                vec3 axis = vec3(0.57735);
                c = c * cos(_Hue) + cross(axis, c) * sin(_Hue) + axis * dot(axis, c) * (1.0 - cos(_Hue));
            }
            c = mix(c, vec3(dot(c, vec3(0.299, 0.587, 0.114))), _Saturation);
            c = (c - 0.5) * _Contrast + 0.5;
            return vec4(c * color.rgb * _BrightnessMultiply + _BrightnessAdditive, picture.a * color.a);
        }

        """;

    /// <summary>
    /// Shaders whose source has #ifdef list the words in Keywords, and a new switch has to be added
    /// in both places. In BasicMask, _MaskPlace first scales uv by xy and then moves it by zw.
    /// </summary>
    public static void Register(Catalogue catalogue)
    {
        catalogue.Shader(new Shader("vq/fast/Tint", Plain));
        catalogue.Shader(new Shader("vq/fast/SpriteAlpha", Plain));
        catalogue.Shader(new Shader("vq/fast/SpriteAdd", Plain) { Blend = (5, 1) });
        catalogue.Shader(new Shader("vq/fast/SpriteNone", Plain) { Blend = (3, 0) });
        // Throws away every pixel, so a graphic with it leaves no trace on the screen.
        catalogue.Shader(new Shader("vq/fast/NonRender", "void main() { discard; }"));

        // Faded parts must leave what lies behind as it is: white for a product, grey for light and shade.
        catalogue.Shader(new Shader("Blend/Multiply", """
            void main()
            {
                vec4 picture = Straight(_MainTex, uv) * color;
                result = vec4(mix(vec3(1), picture.rgb, picture.a), 1);
            }
            """) { Blend = (2, 0) });
        // The fade is worked into the colour, so alpha leaves as 1. Black at half alpha becomes
        // 0.25, halfway from the neutral grey of 0.5.
        catalogue.Shader(new Shader("Blend/Overlay", """
            void main()
            {
                vec4 picture = Straight(_MainTex, uv) * color;
                result = vec4(mix(vec3(0.5), picture.rgb, picture.a), 1);
            }
            """) { Blend = (2, 3) });
        // The names on the right must match shaders registered above to the letter; the compiler
        // does not check them.
        catalogue.Add("Materials/Default/NoAlpha", () => new Material("vq/fast/SpriteNone"));
        catalogue.Add("Materials/Default/Alpha", () => new Material("vq/fast/SpriteAlpha"));
        catalogue.Add("Materials/Default/Additive", () => new Material("vq/fast/SpriteAdd"));
        catalogue.Add("Materials/Default/Multiply", () => new Material("Blend/Multiply"));
        catalogue.Add("Materials/Default/Overlay", () => new Material("Blend/Overlay"));
        // _Distortion falls from 1.18 to 0 while travel rises from 0 to 1. With _ShinyWay (1, 0,
        // 0), way runs from 0 to 1 across the picture, and a _Distortion of 0.5 puts the band at
        // its middle. A positive z sends the band outwards, a negative one inwards. A light
        // texture lies exactly over the picture at half travel, and the steps cut it off outside
        // its edges. SHINY_TEXTURE has no effect without SHINY. MULTIPLY and OVERLAY must come
        // last, as they fold alpha into the colour and set it to 1.
        catalogue.Shader(new Shader(DynamicMaterial.Shader, ColorOperations + """
            uniform float _Distortion;              // the light's place: 1.18 before the picture, 0 beyond it
            uniform float _LightSize = 0.25;
            uniform float _Intensity = 1;
            uniform float _OnlyLight;               // 1 = the picture is seen in the light alone
            uniform float _LightBump = 0.18;        // how far bright parts bend the light
            uniform vec4 _ColorShiny = vec4(1);
            uniform vec4 _ShinyWay;                 // xy: where it runs to, z: outwards from the middle
            uniform sampler2D _MainTex2;            // a light of any shape
            void main()
            {
                vec4 picture = Straight(_MainTex, uv);
                result = Operate(picture);
            #ifdef SHINY
                vec2 place = (uv - _TexcoordAtlas.xy) / _TexcoordAtlas.zw - 0.5;
                float travel = (1.18 - _Distortion) / 1.18;
                float bump = _LightBump * (dot(picture.rgb, vec3(0.299, 0.587, 0.114)) - 0.5);
            #ifdef SHINY_TEXTURE
                vec2 at = place + 0.5 - _ShinyWay.xy * (2.0 * travel - 1.0 + bump);
                vec4 shape = textureLod(_MainTex2, at, 0.0);
                float band = dot(shape.rgb, vec3(0.333333)) * step(abs(at.x - 0.5), 0.5) * step(abs(at.y - 0.5), 0.5);
            #else
                float way = dot(place, _ShinyWay.xy) + length(place) * _ShinyWay.z + 0.5 * (1.0 - sign(_ShinyWay.z)) + bump;
                float band = smoothstep(_LightSize, 0.0, abs(way + 0.45 - 1.65 * travel));
            #endif
                float light = _ColorShiny.a * _Intensity * band * smoothstep(0.6, 1.0, result.a);
                result.rgb = mix(result.rgb + _ColorShiny.rgb * light, _ColorShiny.rgb, _OnlyLight);
                result.a *= mix(1.0, min(light, 1.0), _OnlyLight);
            #endif
            #ifdef MULTIPLY
                result = vec4(mix(vec3(1), result.rgb, result.a), 1);
            #endif
            #ifdef OVERLAY
                result = vec4(mix(vec3(0.5), result.rgb, result.a), 1);
            #endif
            }
            """) { Keywords = [DynamicMaterial.Shiny, DynamicMaterial.ShinyTexture, DynamicMaterial.Multiply, DynamicMaterial.Overlay] });
        // Build is handed over uncalled. It names its shader by the same constant, and the two
        // must stay equal.
        catalogue.Shader(LayerStyleBlendMode.Shader, LayerBlendShader.Build);
        catalogue.Shader(Shaders.Surroundings, SurroundingsShader.Build);

        // Grey takes the colour, so any picture can be dyed.
        catalogue.Shader(new Shader("vq/dynamic/Colorize", """
            void main()
            {
                vec4 picture = Straight(_MainTex, uv);
                result = vec4(vec3(dot(picture.rgb, vec3(0.299, 0.587, 0.114))) * color.rgb, picture.a * color.a);
            }
            """));

        // The mask's alpha cuts the picture; the advanced one also fades by its brightness.
        catalogue.Shader(new Shader("vq/dynamic/BasicMask", """
            uniform sampler2D _Mask;
            uniform vec4 _MaskPlace;
            void main()
            {
                vec4 mask = Straight(_Mask, uv * _MaskPlace.xy + _MaskPlace.zw);
                result = Straight(_MainTex, uv) * color;
            #ifdef MASK_ADV
                result.a *= dot(mask.rgb, vec3(0.333333));
            #endif
                result.a *= mask.a;
            }
            """) { Keywords = ["MASK_ADV"] });
    }
}
