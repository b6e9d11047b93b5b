/*
 * Lays out samples of text from top to bottom at fixed heights: each style in a grid, machine
 * names, big win letters, then wrapping, tags, shrinking and anchors. Everything is built once and
 * nothing changes afterwards, so a part that grows needs the places below it moved by hand.
 */
namespace Velmarin.Content;

/// <summary>All styles of text, and what labels can do.</summary>
public static class TextPage
{
    public const string Path = "Gallery/Text";

    /// <summary>
    /// Shown in this order, four in a row. The fourth row has its names at y 311, close above the
    /// caption at 342, so a fifth row would run into it.
    /// </summary>
    private static readonly (string Name, TextStyle Style)[] Styles =
    [
        ("Gold", TextStyles.Gold), ("Cream", TextStyles.Cream), ("White", TextStyles.White), ("Cyan", TextStyles.Cyan),
        ("Green", TextStyles.Green), ("Fire", TextStyles.Fire), ("Rose", TextStyles.Rose), ("Ribbon", TextStyles.Ribbon),
        ("On green", TextStyles.OnGreen), ("On gold", TextStyles.OnGold), ("On blue", TextStyles.OnBlue), ("On red", TextStyles.OnRed),
        ("On grey", TextStyles.OnGrey), ("Badge", TextStyles.Badge), ("Caption", TextStyles.Caption), ("Written", TextStyles.Written),
    ];

    public static SceneObject Build()
    {
        var page = GalleryTemplate.NewPage("Text");
        page.AddCaption("STYLES", 76);
        for (var i = 0; i < Styles.Length; i++)
        {
            // i = 6 is column 2, row 1, at (335, 170), with the style's name 25 below.
            var (x, y) = (75 + i % 4 * 130, 112 + i / 4 * 58);
            page.AddText("1,234", Styles[i].Style, 34, Canvas.At(x, y));
            page.AddText(Styles[i].Name, TextStyles.Quiet, 13, Canvas.At(x, y + 25));
        }

        page.AddCaption("NAMES OF MACHINES", 342);
        page.AddText("SIZZLING", TextStyles.FireName, 58, Canvas.At(140, 390)).Bend = 8;
        page.AddText("JOKER", TextStyles.CyanName, 58, Canvas.At(405, 390));
        page.AddText("MYSTIC BOOK", TextStyles.BookName, 32, Canvas.At(150, 462)).Bend = 8;
        page.AddText("VAMPIRE", TextStyles.VampireName, 40, Canvas.At(410, 462));

        page.AddCaption("BIG WIN", 504);
        page.AddText("BIG", TextStyles.BigWin, 104, Canvas.At(142, 580)).Bend = 10;
        page.AddText("WIN", TextStyles.BigWin, 104, Canvas.At(392, 580)).Bend = 10;

        page.AddCaption("SENTENCES, TAGS, SHRUNK TO FIT, ANCHORS", 664);
        page.AddParagraph(
            "Sentences break into lines at spaces. They have the quiet colour, a size of 17 or more, and no outline.", 17, Canvas.At(138, 728), new(244, 96), anchor: TextAnchor.MiddleLeft);
        page.AddParagraph("Win <color=#FFD84F>5,000</color> coins\n<size=30>and <#5FE12B>more</color>!</size>", 24, Canvas.At(400, 728), new(250, 96), TextStyles.White);
        float[] rooms = [240, 150, 90];
        for (var i = 0; i < rooms.Length; i++)
        {
            // Half the width is added to 18, so wells of different widths share their left edge:
            // 240 is centred at 138, 90 at 63.
            var field = page.AddWell("Field", Canvas.At(18 + rooms[i] / 2, 806 + i * 50), new(rooms[i], 40));
            // The room is 12 narrower on each side than the well. The same number shrinks from 30
            // as the room narrows, but not below 10, a third of its size.
            field.AddText("12,485,300", TextStyles.Cream, 30, default, new(rooms[i] - 24, 36));
        }

        var box = page.AddWell("Anchors", Canvas.At(400, 856), new(250, 142));
        // The labels share one room and differ only in anchor. AddText set a largest size because
        // there is a room; 0, as for text without one, takes that back.
        foreach (var anchor in Enum.GetValues<TextAnchor>())
            box.AddText($"{anchor}", TextStyles.Quiet, 12, default, new(226, 118), anchor).MaxSize = 0;
        return page;
    }
}
