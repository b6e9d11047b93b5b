namespace Velmarin.Content;

/// <summary>Small signs that carry a number or a word. Each returns its label.</summary>
public static class Tags
{
    /// <summary>A count at the upper right of its owner.</summary>
    public static Label AddBadge(this SceneObject parent, string text, Vector2 at)
    {
        var badge = parent.AddBox("Badge", at, new(text.Length > 1 ? 34 : 22, 22));
        badge.FillWith(text.Length > 1 ? "ui/badge-wide" : "ui/badge");
        return badge.AddText(text, TextStyles.Badge, 14, new(0, 0.5f), new(badge.Rect!.Width - 8, 18));
    }

    /// <summary>An amount in a gold pill with its currency over the left end.</summary>
    public static Label AddPriceTag(this SceneObject parent, string name, string icon, string amount, Vector2 at, float width = 124)
    {
        var tag = parent.AddBox(name, at, new(width, 38));
        tag.AddImage("ui/price-tag", default, new(width + 4, 42));
        tag.AddImage(icon, new(8 - width / 2, 0), new(36));
        return tag.AddText(amount, TextStyles.Cream, 21, new(8, 0), new(width - 40, 30));
    }

    /// <summary>A sum in few digits; the label returned takes the whole one.</summary>
    /// <param name="full">So many digits are still shown in full.</param>
    public static Label AddShortSum(this SceneObject parent, TextStyle style, float size, Vector2 at, Vector2 room, int full = 9) =>
        ShortSum.Before(parent.AddText("", style, size, at, room), full);

    /// <summary>How much cheaper it is, over the corner of a price tag.</summary>
    public static Label AddSaleStar(this SceneObject parent, string text, Vector2 at)
    {
        var star = parent.AddSprite("ui/sale-star", at).Object;
        return star.AddText(text, TextStyles.OnRed, 20, default, new(54, 26));
    }

    /// <summary>Marks a new machine, in the upper left corner of its tile.</summary>
    public static Label AddNewRibbon(this SceneObject parent, Vector2 at)
    {
        var ribbon = parent.AddSprite("ui/new-ribbon", at).Object;
        var word = ribbon.AddText("NEW", TextStyles.OnRed, 19);
        word.Object.LocalAngle = 12; // as the ribbon is drawn
        return word;
    }

    /// <summary>The level at which something opens; the place is the middle of its right end.</summary>
    public static Label AddLevelPlaque(this SceneObject parent, int level, Vector2 at)
    {
        var plaque = parent.AddSprite("ui/level-plaque", at).Object;
        return plaque.AddText($"LEVEL {level}", TextStyles.Gold, 16.5f, new(-48, 0), new(80, 24));
    }

    /// <summary>The player's level on its star.</summary>
    public static Label AddLevelStar(this SceneObject parent, string level, Vector2 at, float size = 54, string picture = "icons/level-star")
    {
        var star = parent.AddImage(picture, at, new(size)).Object;
        return star.AddText(level, TextStyles.White, size * 0.37f, new(0, -size * 0.055f), new(size * 0.6f, size * 0.6f));
    }

    /// <summary>Time left, below a round button.</summary>
    public static Label AddTimeTag(this SceneObject parent, string time, Vector2 at)
    {
        var tag = parent.AddImage("ui/time-tag", at, new(52, 17)).Object;
        return tag.AddText(time, TextStyles.Badge, 13, default, new(46, 17));
    }
}
