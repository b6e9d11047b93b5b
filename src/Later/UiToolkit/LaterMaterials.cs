/*
 * Sets a material's blending from a mode, as a pair of source and destination factors, and fetches
 * shared materials by mode through GetFast.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.UiToolkit;

/// <summary>Materials that no picture wears yet.</summary>
public static class LaterMaterials
{
    extension(BlendModeFast)
    {
        // Looks up both factors before touching the material: Additive, for example, writes 5 to
        // MySrcMode and 1 to MyDstMode.
        public static void SetBlendMode(Material material, BlendModeFast.BlendMode mode)
        {
            (int Source, int Destination)? factors = mode switch
            {
                BlendModeFast.BlendMode.NoAlpha => (3, 0),
                BlendModeFast.BlendMode.Alpha => (5, 10),
                BlendModeFast.BlendMode.Additive => (5, 1),
                BlendModeFast.BlendMode.Multiply => (2, 0),
                _ => null,
            };
            // A mode without a pair is logged, and the material keeps the factors it had.
            if (factors is not { } found)
            {
                World.Current.Log.Error("BLEND MODE NIEJE DEFINOVANY");
                return;
            }

            material.Set(BlendModeFast.MySrcMode, found.Source);
            material.Set(BlendModeFast.MyDstMode, found.Destination);
        }
    }

    extension(SharedMaterial materials)
    {
        public Material GetTint(BlendModeFast.BlendMode mode) => materials.GetFast(mode);
        // Makes the same GetFast call as GetTint, so the mode alone decides here too.
        public Material GetMaskTint(BlendModeFast.BlendMode mode) => materials.GetFast(mode);
    }
}
