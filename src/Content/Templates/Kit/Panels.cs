namespace Velmarin.Content;

/// <summary>Panels of popups and cards, and the rows within them.</summary>
public static class Panels
{
    /// <summary>Width of popups.</summary>
    public const float Width = 464;

    /// <summary>Width for what stands in a popup.</summary>
    public const float Inner = Width - 60;

    /// <summary>A popup's panel, 260 high or more, with its title on a ribbon below the crest.</summary>
    public static SceneObject AddPanel(this SceneObject parent, string title, float height, Vector2 at = default, bool crest = true)
    {
        var panel = parent.AddBox("Panel", at, new(Width, height));
        panel.FillWith("ui/panel").StopsPointer = true;
        panel.AddScales(new(Width - 34, height - 34));
        panel.AddImage("ui/panel-light", new(0, height / 2 - 104)).Material = KitMaterials.Light;
        if (crest)
            panel.AddSprite("ui/crest", new(0, height / 2 + 30));
        if (title.Length > 0)
            panel.AddRibbon(title, RibbonAt(height));
        return panel;
    }

    /// <summary>A small panel for cards and questions, 100 high or more; the ruby one is the best offer.</summary>
    public static SceneObject AddCard(this SceneObject parent, string name, Vector2 at, Vector2 size, bool ruby = false)
    {
        var card = parent.AddBox(name, at, size);
        card.FillWith(ruby ? "ui/panel-ruby" : "ui/panel-small").StopsPointer = true;
        return card;
    }

    /// <summary>Where the title of a panel lies.</summary>
    public static Vector2 RibbonAt(float height) => new(0, height / 2 - 2);

    /// <summary>The red ribbon of a title, as wide as its text asks.</summary>
    public static Label AddRibbon(this SceneObject parent, string title, Vector2 at, float widest = Width - 150)
    {
        const float Size = 38;
        var ribbon = parent.AddBox("Ribbon", at, new(widest, 62));
        var left = ribbon.AddSprite("ui/ribbon-tail-left").Object;
        var right = ribbon.AddSprite("ui/ribbon-tail-right").Object;
        ribbon.AddCover("Band").FillWith("ui/ribbon");
        var text = ribbon.AddText(title, TextStyles.Ribbon, Size, default, new(widest - 40, Size * 1.4f));
        var width = MathF.Min(widest, text.TextWidth + 110);
        ribbon.Rect!.SetSize(width, 62);
        left.LocalPosition = new(-width / 2, 0, 0);
        right.LocalPosition = new(width / 2, 0, 0);
        return text;
    }

    /// <summary>A row of 68 with an icon and a label; controls go to its right end.</summary>
    public static SceneObject AddRow(this SceneObject parent, string name, string icon, string label, Vector2 at, float width = Inner)
    {
        var row = parent.AddBox(name, at, new(width, 68));
        row.FillWith("ui/row");
        row.AddImage(icon, new(40 - width / 2, 1), new(46));
        row.AddText(label, TextStyles.White, 25, new(76 - width / 2 + 105, 0), new(210, 40), TextAnchor.MiddleLeft);
        return row;
    }

    /// <summary>A sunk field: 26 bars, 36 balances, 50 bets, 56 in panels.</summary>
    public static SceneObject AddWell(this SceneObject parent, string name, Vector2 at, Vector2 size)
    {
        var well = parent.AddBox(name, at, size);
        well.FillWith(size.Y switch { < 31 => "ui/well-26", < 43 => "ui/well-36", < 53 => "ui/well-50", _ => "ui/well-56" });
        return well;
    }

    /// <summary>A gold frame around an area; thickness 4, 5, 6, 7, 8 or 12.</summary>
    public static ImageGraphic AddFrame(this SceneObject parent, int thickness, Vector2 at, Vector2 size) =>
        parent.AddImage($"ui/frame-t{thickness}", at, size);
}
