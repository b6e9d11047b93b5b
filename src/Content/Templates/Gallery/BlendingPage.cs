/*
 * Shows a gem over the same picture once for each value of two blend mode enums. The modes are
 * read from the enums, so a new value gets its cell without a change here, as long as the page has
 * room.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>One picture over another in every way to mix them: those of the graphics card first, then the layered ones.</summary>
public static class BlendingPage
{
    public const string Path = "Gallery/Blending";

    public static SceneObject Build()
    {
        const int Columns = 5;
        var page = GalleryTemplate.NewPage("Blending");
        var index = 0;
        foreach (var mode in Enum.GetValues<BlendModeFast.BlendMode>())
            Add($"{mode}").BlendMode = mode;
        foreach (var mode in Enum.GetValues<BlendModeFast._BlendMode>())
            Add($"{mode}")._BlendMode = mode;
        return page;

        // Each call takes the next cell, five to a row: index 6 lands at (166, 284). The caller
        // sets the mode on the material it gets back.
        DynamicMaterial Add(string name)
        {
            var cell = page.AddBox(name, Canvas.At(62 + index % Columns * 104, 138 + index / Columns * 146), new(98, 140));
            index++;
            cell.FillWith("ui/row");
            cell.AddImage("popups/welcome-bonus", new(0, 12), new(88, 100));
            cell.AddText(name, TextStyles.Quiet, 12, new(0, -56), new(92, 16));
            return cell.AddImage("icons/gem", new(0, 12), new(80)).Object.Add<DynamicMaterial>();
        }
    }
}
