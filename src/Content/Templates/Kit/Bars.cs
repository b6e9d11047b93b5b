namespace Velmarin.Content;

/// <summary>The bars of lobby and machines and what stands in them. The parent is as large as the screen; places stand fixed.</summary>
public static class Bars
{
    /// <summary>The plate across the top; nothing behind it gets the pointer.</summary>
    public static ImageGraphic AddTopPlate(this SceneObject screen) => AddPlate(screen, "ui/top-bar", top: 0);

    /// <summary>The plate of a machine's controls.</summary>
    public static ImageGraphic AddBottomPlate(this SceneObject screen) => AddPlate(screen, "ui/bottom-bar", top: 696);

    /// <summary>The lobby's foot, with a bay for the wheel between the two reward buttons.</summary>
    public static ImageGraphic AddRewardPlate(this SceneObject screen) => AddPlate(screen, "lobby/foot", top: 828);

    /// <summary>Coins with the button that sells more.</summary>
    public static (Label Amount, SceneObject Icon, Button Buy) AddCoinField(this SceneObject screen, string amount = "0")
    {
        screen.AddWell("CoinField", Canvas.At(190, 28), new(232, 36));
        var text = screen.AddText(amount, TextStyles.Cream, 25, Canvas.At(190, 28.5f), new(156, 34));
        var icon = screen.AddImage("icons/coin", Canvas.At(80, 28), new(46)).Object;
        return (text, icon, screen.AddRoundButton("BuyCoins", "icons/plus-glyph", ButtonColor.Green, Canvas.At(296, 28), 38));
    }

    public static (Label Amount, SceneObject Icon) AddGemField(this SceneObject screen, string amount = "0")
    {
        screen.AddWell("GemField", Canvas.At(410, 28), new(132, 36));
        var text = screen.AddText(amount, TextStyles.Cyan, 21, Canvas.At(418, 28.5f), new(92, 30));
        return (text, screen.AddImage("icons/gem", Canvas.At(350, 29), new(40)).Object);
    }

    /// <summary>The player's level on a star, and how far the next one is.</summary>
    public static (Label Level, ImageGraphic Fill, Label Percent) AddLevelBar(this SceneObject parent, Vector2 star)
    {
        var fill = parent.AddBar("Experience", star + new Vector2(81.5f, -1), new(141, 26));
        var percent = parent.AddText("", TextStyles.White, 14, star + new Vector2(83, -1));
        return (parent.AddLevelStar("1", star), fill, percent);
    }

    /// <summary>The bet with its caption.</summary>
    public static Label AddBetField(this SceneObject screen, string amount = "0")
    {
        screen.AddText("BET", TextStyles.Caption, 16, Canvas.At(92, 766));
        var field = screen.AddBox("BetField", Canvas.At(92, 803), new(162, 56));
        field.FillWith("ui/bet-field");
        return field.AddText(amount, TextStyles.Cream, 30, default, new(126, 42));
    }

    /// <summary>How many free spins are left.</summary>
    public static Label AddFreeSpinsField(this SceneObject parent, Vector2 at, string count = "0")
    {
        var field = parent.AddBox("FreeSpins", at, new(84, 66));
        field.FillWith("ui/free-spins-field");
        field.AddText("FREE SPINS", TextStyles.Caption with { Fill = TextStyles.Cyan.Fill }, 11.5f, new(0, 15));
        return field.AddText(count, TextStyles.Gold, 32, new(0, -9), new(66, 36));
    }

    /// <summary>A reward button: picture, caption, coins to be had. On the reward plate they stand at y 916, x 102 and 438.</summary>
    public static (Button Button, Label Amount) AddRewardButton(
        this SceneObject parent, string name, string icon, string caption, string amount, ButtonColor color, Vector2 at)
    {
        var (button, face) = parent.AddPlainButton(name, at, new(180, 64), OffLook.Dim);
        button.Object.Get<ButtonLook>()!.Plates = [Buttons.AddPlate(face, $"ui/button-{Buttons.Name(color)}-68", "ui/button-grey-68")];
        face.AddImage(icon, new(-57, 7), new(62));
        face.AddText(caption, Buttons.StyleOn(color), 16, new(29, 15), new(108, 24));
        face.AddImage("icons/coin", new(-13, -9), new(23));
        return (button, face.AddText(amount, TextStyles.Cream, 23, new(41, -9), new(84, 30)));
    }

    private static ImageGraphic AddPlate(SceneObject screen, string picture, float top)
    {
        var plate = screen.AddImage(picture);
        plate.StopsPointer = true;
        plate.Object.LocalPosition = new(0, Screen.Height / 2 - top - plate.Object.Rect!.Height / 2, 0);
        return plate;
    }
}
