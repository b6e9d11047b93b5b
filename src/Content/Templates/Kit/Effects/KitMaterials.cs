namespace Velmarin.Content;

/// <summary>Materials that many pictures share: one of each in a run.</summary>
public sealed class KitMaterials
{
    private readonly Material light = new("Sprites/Default");

    public KitMaterials()
    {
        light.Set("MySrcMode", 5);
        light.Set("MyDstMode", 1);
    }

    /// <summary>Adds its light to what lies behind: glows, rays, sparkles.</summary>
    public static Material Light => World.Current.Get<KitMaterials>().light;
}
