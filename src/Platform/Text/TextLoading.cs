namespace Velmarin.Platform;

/// <summary>Baking letters before they are first drawn.</summary>
public static class TextLoading
{
    /// <summary>
    /// Begins to load the pictures and to bake the letters that a tree shows later, in its hidden parts. Call it after the drawing in
    /// which the tree first shows: that one waits for all it needs.
    /// </summary>
    public static void PrepareHidden(this Graphics graphics, SceneObject tree)
    {
        if (!graphics.HasWindow || tree.IsDestroyed)
            return;
        graphics.PreparePictures(tree);
        var labels = new List<Label>();
        tree.GetAll(labels, inactiveToo: true);
        foreach (var label in labels)
            label.BakeSoon();
    }

    /// <summary>
    /// In a headless world: readies the texts that would be drawn now for the world with a window that shares its catalogue, in the size
    /// that its picture has at present.
    /// </summary>
    public static void BakeTextsAhead(this Graphics graphics, Screen real)
    {
        var screen = World.Current.Screen;
        (screen.PixelWidth, screen.PixelHeight) = (real.PixelWidth, real.PixelHeight);
        World.Current.Get<Fonts>().FollowWindow(rests: true);
        foreach (var graphic in graphics.ListDrawn())
            (graphic as Label)?.BakeAhead();
    }
}
