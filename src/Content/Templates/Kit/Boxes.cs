namespace Velmarin.Content;

/// <summary>Places measured on the 540 x 960 screen from its upper left corner, as places in a full-screen parent.</summary>
public static class Canvas
{
    public static Vector2 At(float x, float y) => new(x - Screen.Width / 2, Screen.Height / 2 - y);
}

/// <summary>
/// What every template is made of. Places lead from the middle of the parent to the middle of the part, y upwards;
/// whatever is added later stands in front.
/// </summary>
public static class Boxes
{
    /// <summary>The root of a screen: as large as the screen, and one piece among other screens.</summary>
    public static SceneObject NewScreen(string name)
    {
        var root = new SceneObject(name);
        root.AddRect().Fill();
        root.Add<SortGroup>();
        return root;
    }

    /// <summary>The root of what a screen or a machine takes in: as large as the screen.</summary>
    public static SceneObject NewPart(string name)
    {
        var root = new SceneObject(name);
        root.AddRect().SetSize(Screen.Width, Screen.Height);
        return root;
    }

    public static SceneObject AddBox(this SceneObject parent, string name, Vector2 at, Vector2 size)
    {
        var box = parent.Child(name);
        var rect = box.AddRect();
        rect.AnchoredPosition = at;
        rect.SetSize(size.X, size.Y);
        return box;
    }

    /// <summary>A child as large as its parent.</summary>
    public static SceneObject AddCover(this SceneObject parent, string name)
    {
        var cover = parent.Child(name);
        cover.AddRect().Fill();
        return cover;
    }

    /// <summary>A picture in its own size or, with a size, stretched: frames and plates keep their corners.</summary>
    public static ImageGraphic AddImage(this SceneObject parent, string picture, Vector2 at = default, Vector2 size = default)
    {
        var image = parent.AddBox(NameOf(picture), at, size).FillWith(picture);
        if (size == default)
            image.UseNativeSize();
        return image;
    }

    /// <summary>Draws the picture into the object's own rectangle.</summary>
    public static ImageGraphic FillWith(this SceneObject on, string picture)
    {
        var sprite = World.Current.Resources.Sprite(picture);
        return on.Add(new ImageGraphic { Sprite = sprite, Mode = sprite.Slice == Vector4.Zero ? ImageMode.Simple : ImageMode.Sliced });
    }

    /// <summary>A picture whose pivot stands on the place.</summary>
    public static SpriteGraphic AddSprite(this SceneObject parent, string picture, Vector2 at = default, float scale = 1)
    {
        var sprite = parent.Child(NameOf(picture));
        sprite.LocalPosition = new(at, 0);
        sprite.LocalScale = new(scale, scale, 1);
        return sprite.Add(new SpriteGraphic { Sprite = World.Current.Resources.Sprite(picture) });
    }

    /// <summary>One line of text. With a room it shrinks to fit into it.</summary>
    public static Label AddText(
        this SceneObject parent, string text, TextStyle style, float size, Vector2 at = default, Vector2 room = default, TextAnchor anchor = TextAnchor.MiddleCenter) =>
        parent.AddBox("Text", at, room).Add(new Label
        {
            Style = style,
            Text = text,
            Size = size,
            MinSize = room.X > 0 ? size / 3 : 0,
            MaxSize = room.X > 0 ? size : 0,
            Anchor = anchor,
            Wrap = false,
        });

    /// <summary>Sentences that break into lines within their room.</summary>
    public static Label AddParagraph(
        this SceneObject parent, string text, float size, Vector2 at, Vector2 room, TextStyle? style = null, TextAnchor anchor = TextAnchor.MiddleCenter)
    {
        var label = parent.AddText(text, style ?? TextStyles.Quiet, size, at, room, anchor);
        label.Wrap = label.EvenLines = true;
        return label;
    }

    private static string NameOf(string picture) => picture[(picture.LastIndexOf('/') + 1)..];
}
