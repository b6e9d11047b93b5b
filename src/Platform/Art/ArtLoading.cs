namespace Velmarin.Platform;

/// <summary>Baked pictures: entering them in the catalogue, and loading them before they are first drawn.</summary>
public static class ArtLoading
{
    /// <summary>Enters every picture of the packs below a folder of the disk, by pack and name: "ui/panel", "machines/books/s1".</summary>
    public static void AddArt(this Catalogue catalogue, string folder) => ArtPack.AddAll(catalogue, folder);

    /// <summary>Begins to unpack pictures of a folder on workers while there is no world yet, for a quick first picture.</summary>
    public static void UnpackAhead(this Catalogue catalogue, string folder, params IEnumerable<string> names) =>
        ArtPack.UnpackAhead(catalogue, folder, names);

    /// <summary>A baked picture that must exist: "ui/panel".</summary>
    public static Sprite Sprite(this Resources resources, string path) => resources.Load<Sprite>(path) ?? throw new KeyNotFoundException($"No picture at {path}");

    /// <summary>
    /// Loads the pages of all pictures below a folder ("ui", "machines/books"). Waiting, they are there when the call
    /// returns: for what the very next frame shows. Otherwise they come with one of the next frames.
    /// </summary>
    public static void Preload(this Resources resources, string folder, bool wait = false)
    {
        if (!World.Current.Graphics.HasWindow)
            return;

        var textures = resources.LoadAll<Sprite>(folder).Select(sprite => sprite.Texture).Distinct().ToList();
        if (wait)
            Texture.LoadNow(textures);
        foreach (var texture in textures)
        {
            if (wait)
                texture.Use(wait); // hands it to the card
            else
                texture.Preload();
        }
    }
}
