namespace Velmarin.Content;

/// <summary>Colours of buttons by their use: one green one in a view, the others as their meaning asks.</summary>
public enum ButtonColor
{
    /// <summary>Primary: collect, connect, buy.</summary>
    Green,

    /// <summary>Secondary: information, terms.</summary>
    Blue,

    /// <summary>Special: max bet, double the win.</summary>
    Gold,

    /// <summary>Neutral: menu, back, copy.</summary>
    Violet,

    /// <summary>Danger: close, exit, stop.</summary>
    Red,
    Grey,
}

/// <summary>Buttons in all looks. None plays a sound: the game's handlers do.</summary>
public static class Buttons
{
    private static readonly int[] Heights = [40, 58, 68, 84];
    private static readonly int[] Diameters = [32, 44, 58, 70];

    /// <summary>A button with a word and, if given, an icon at its left. Heights: 84 collect, 68 primary, 58 secondary, 40 inline.</summary>
    public static Button AddButton(
        this SceneObject parent, string name, string text, ButtonColor color, Vector2 at, Vector2 size, string? icon = null, OffLook off = OffLook.Grey)
    {
        var (button, face) = Make(parent, name, at, size);
        button.TakesKeys = color == ButtonColor.Green;
        var height = Nearest(Heights, size.Y);
        var plate = AddPlate(face, $"ui/button-{Name(color)}-{height}", $"ui/button-grey-{height}");
        var lip = size.Y * 0.1f;
        var iconRoom = 0f;
        if (icon is not null)
        {
            var high = size.Y * 0.78f;
            iconRoom = high + size.Y * 0.1f;
            face.AddImage(icon, new(-size.X / 2 + size.Y * 0.14f + high / 2, lip / 2), new(high, high));
        }

        var textSize = size.Y * 0.44f;
        face.AddText(text, StyleOn(color), textSize, new(iconRoom / 2, lip / 2), new(size.X - iconRoom - size.Y * 0.4f, textSize * 1.4f));
        button.Object.Add(new ButtonLook { Button = button, Face = face, Plates = [plate], Off = off });
        return button;
    }

    /// <summary>A button that costs money or gems. It wants a click: whoever still presses the key for a spin pays for nothing.</summary>
    public static Button AddBuyButton(
        this SceneObject parent, string name, string text, Vector2 at, Vector2 size, string? icon = null, ButtonColor color = ButtonColor.Green)
    {
        var button = parent.AddButton(name, text, color, at, size, icon);
        button.TakesKeys = false;
        return button;
    }

    /// <summary>A round button with a glyph ("icons/menu-glyph") or a picture ("icons/gift"). Diameters: 44 top bar, 70 bottom bar, 58 close, 32 information.</summary>
    public static Button AddRoundButton(
        this SceneObject parent, string name, string icon, ButtonColor color, Vector2 at, float diameter = 44, OffLook off = OffLook.Grey)
    {
        var (button, face) = Make(parent, name, at, new(diameter));
        var size = Nearest(Diameters, diameter);
        var plate = AddPlate(face, $"ui/round-{Name(color)}-{size}", $"ui/round-grey-{size}");
        var iconSize = diameter * (icon.EndsWith("-glyph", StringComparison.Ordinal) ? 0.56f : 0.74f);
        face.AddImage(icon, default, new(iconSize));
        button.Object.Add(new ButtonLook { Button = button, Face = face, Plates = [plate], Off = off });
        return button;
    }

    /// <summary>The red round that closes a panel, over its upper right corner.</summary>
    public static Button AddCloseButton(this SceneObject panel, string name = "Close")
    {
        var area = panel.Rect!;
        return panel.AddRoundButton(name, "icons/close-glyph", ButtonColor.Red, new(area.Width / 2 - 12, area.Height / 2 - 12), 58);
    }

    /// <summary>
    /// Makes anything a button: what stands below the returned object moves with the press. For tiles, cards and other
    /// controls that bring their own pictures.
    /// </summary>
    public static (Button Button, SceneObject Face) AddPlainButton(this SceneObject parent, string name, Vector2 at, Vector2 size, OffLook off = OffLook.Dim)
    {
        var (button, face) = Make(parent, name, at, size);
        button.Object.Add(new ButtonLook { Button = button, Face = face, Plates = [], Off = off });
        return (button, face);
    }

    /// <summary>Lets the button spring up each time it appears.</summary>
    public static void CallEachTime(this Button button, float below = 0, float delay = 0) =>
        button.Object.Add(new Calling { Face = button.Object.Find("Face")!, Below = below, Delay = delay });

    /// <summary>The word on a button.</summary>
    public static Label Text(this Button button) => button.Object.GetInChildren<Label>(inactiveToo: true)!;

    /// <summary>The style of texts on a button of that colour.</summary>
    public static TextStyle StyleOn(ButtonColor color) => color switch
    {
        ButtonColor.Green => TextStyles.OnGreen,
        ButtonColor.Blue => TextStyles.OnBlue,
        ButtonColor.Gold => TextStyles.OnGold,
        ButtonColor.Red => TextStyles.OnRed,
        ButtonColor.Grey => TextStyles.OnGrey,
        _ => TextStyles.White,
    };

    /// <summary>A picture that follows the button's state: "NAME", "NAME-down" and the one shown while it is off.</summary>
    internal static ButtonPlate AddPlate(SceneObject face, string picture, string off)
    {
        var sprites = World.Current.Resources;
        var plate = face.AddCover("Plate").FillWith(picture);
        return new(plate, plate.Sprite!, sprites.Sprite(picture + "-down"), sprites.Sprite(off));
    }

    private static (Button Button, SceneObject Face) Make(SceneObject parent, string name, Vector2 at, Vector2 size)
    {
        var button = parent.AddBox(name, at, size).Add<Button>();
        return (button, button.Object.AddCover("Face"));
    }

    internal static string Name(ButtonColor color) => color switch
    {
        ButtonColor.Green => "green",
        ButtonColor.Blue => "blue",
        ButtonColor.Gold => "gold",
        ButtonColor.Violet => "violet",
        ButtonColor.Red => "red",
        _ => "grey",
    };

    private static int Nearest(int[] sizes, float size) => sizes.MinBy(known => MathF.Abs(known - size));
}
