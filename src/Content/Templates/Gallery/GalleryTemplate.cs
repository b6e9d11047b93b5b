namespace Velmarin.Content;

/// <summary>Pages of everything that screens are made of. Each page is a template of its own and fills the screen.</summary>
public static class GalleryTemplate
{
    public const string Path = "Gallery";

    private static readonly (string Path, Func<SceneObject> Build)[] Pages =
    [
        (ControlsPage.Path, ControlsPage.Build),
        (BarsPage.Path, BarsPage.Build),
        (TextPage.Path, TextPage.Build),
        (MotionPage.Path, MotionPage.Build),
        (PictureEffectsPage.Path, PictureEffectsPage.Build),
        (BlendingPage.Path, BlendingPage.Build),
        (MoreMotionPage.Path, MoreMotionPage.Build),
        (WheelsPage.Path, WheelsPage.Build),
        (PopupPage.Path, PopupPage.Build),
        (FoundationPage.Path, FoundationPage.Build),
    ];

    public static void Register(Catalogue catalogue)
    {
        foreach (var (path, build) in Pages)
            catalogue.Template(path, build);
        catalogue.Template(Path, Build);
    }

    public static SceneObject Build()
    {
        var gallery = Boxes.NewScreen("Gallery");
        var holder = gallery.AddCover("Page");
        gallery.Add(new PageTurner
        {
            Holder = holder,
            Paths = [.. Pages.Select(page => page.Path)],
            Back = gallery.AddRoundButton("Back", "icons/arrow-left-glyph", ButtonColor.Violet, Canvas.At(32, 34)),
            Next = gallery.AddRoundButton("Next", "icons/arrow-right-glyph", ButtonColor.Violet, Canvas.At(508, 34)),
        });
        return gallery;
    }

    /// <summary>An empty page with its title.</summary>
    internal static SceneObject NewPage(string title)
    {
        var page = Boxes.NewPart(title);
        page.AddLobbyBackground();
        page.AddText(title.ToUpperInvariant(), TextStyles.Gold, 36, Canvas.At(270, 36));
        return page;
    }

    /// <summary>A caption over a line, as between the parts of a page.</summary>
    internal static void AddCaption(this SceneObject page, string text, float y)
    {
        page.AddText(text, TextStyles.Caption, 15, Canvas.At(270, y), new(512, 20), TextAnchor.MiddleLeft);
        page.AddBox("Line", Canvas.At(270, y + 12), new(512, 1)).Add(new ImageGraphic { Color = Rgba.Hex("#C8B4FF40") });
    }

    /// <summary>A named cell of a page, three in a row; whatever is put into it is cut at its edges.</summary>
    internal static SceneObject AddWindow(this SceneObject page, int index, string name)
    {
        var cell = page.AddBox(name, Canvas.At(98 + index % 3 * 172, 176 + index / 3 * 214), new(166, 206));
        cell.FillWith("ui/row");
        cell.AddText(name, TextStyles.Quiet, 14, new(0, -90));
        var window = cell.AddBox("Window", new(0, 12), new(158, 170));
        window.Add<ClipRect>();
        return window;
    }
}
