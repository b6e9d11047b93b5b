/*
 * Adds properties to SharedMSTOld that hand out materials, so that effects asking for the same
 * look draw with the same object. A property names a shader and, where one shader serves several
 * looks, a pair of blend factors. Get looks both up in the Made dictionary of the current world,
 * and on a miss makes, stores and sets up the material. A change to a material therefore shows
 * wherever it is in use.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.UiToolkit;

/// <summary>Materials for effects to share, each made when first asked for.</summary>
public static class LaterSharedMaterials
{
    private static readonly (int Source, int Destination) Opaque = (3, 0), Normal = (5, 10), Add = (5, 1);

    extension(SharedMSTOld shared)
    {
        public Material MATERIAL_DEFAULT_SPRITE => Get("Sprites/Default");
        public Material MATERIAL_DEFAULT_NONE => Get("vq/fast/SpriteNone");
        public Material MATERIAL_DEFAULT_NORMAL => Get("vq/fast/SpriteAlpha");
        public Material MATERIAL_DEFAULT_ADD => Get("vq/fast/SpriteAdd");
        public Material MATERIAL_DEFAULT_COLORIZE_ADD => Get("vq/dynamic/Colorize", Add);
        public Material MATERIAL_DEFAULT_COLORIZE_NONE => Get("vq/dynamic/Colorize", Opaque);
        public Material MATERIAL_DEFAULT_COLORIZE_NORMAL => Get("vq/dynamic/Colorize", Normal);
        public Material MATERIAL_BASIC_MASK_NORMAL => Get("vq/dynamic/BasicMask", Normal);
        public Material MATERIAL_BASIC_MASK_NONE => Get("vq/dynamic/BasicMask", Opaque, "MASK_ADV");
        public Material MATERIAL_BASIC_MASK_ADD => Get("vq/dynamic/BasicMask", Add);
        public Material MATERIAL_NON_RENDER => Get("vq/fast/NonRender");
    }

    private static Material Get(string shader, (int Source, int Destination)? blend = null, string? keyword = null)
    {
        // The key leaves out the keyword, so a shader and blend pair must not be asked for with
        // two different ones.
        var made = World.Current.Get<Made>();
        if (made.TryGetValue((shader, blend), out var known))
            return known;
        var material = made[(shader, blend)] = new(shader);
        // Null fails this pattern, so shaders asked for without a blend keep their own factors.
        if (blend is var (source, destination))
        {
            material.Set(BlendModeFast.MySrcMode, source);
            material.Set(BlendModeFast.MyDstMode, destination);
        }

        if (keyword is not null)
            material.Keyword(keyword, on: true);
        return material;
    }

    /// <summary>Those of a run.</summary>
    private sealed class Made : Dictionary<(string Shader, (int Source, int Destination)? Blend), Material>;
}
