namespace Velmarin.Content;

/// <summary>Materials that many pictures share: one of each in a run.</summary>
public sealed class KitMaterials
{
    private readonly Material light = new("Sprites/Default");
    private readonly Material greyed = new(EffectShaders.Pale);
    private readonly Material dimmed = new(EffectShaders.Pale);

    public KitMaterials()
    {
        light.Set("MySrcMode", 5);
        light.Set("MyDstMode", 1);
        greyed.Set("Saturation", 0.12f);
        greyed.Set("Brightness", 0.85f);
        dimmed.Set("Saturation", 0.85f);
        dimmed.Set("Brightness", 0.7f);
    }

    /// <summary>Adds its light to what lies behind: glows, rays, sparkles.</summary>
    public static Material Light => World.Current.Get<KitMaterials>().light;

    /// <summary>Almost without colour: what stands on a grey button.</summary>
    public static Material Greyed => World.Current.Get<KitMaterials>().greyed;

    /// <summary>Darker in its own colour: controls that rest for a moment.</summary>
    public static Material Dimmed => World.Current.Get<KitMaterials>().dimmed;
}
