/*
 * Builds the pay table in two pieces: BuildPopup makes the screen with its back button, and Build
 * makes the sheet for one machine's look. Build lays down the patterned sheet, then a scrolling
 * list with pay cards, features and lines, then the frame and the machine's name. One list of win
 * texts links these steps: AddPayCards makes it, the features receive it, and it then goes to the
 * table and to EvenTexts. AddList also sets up the scrolling and has AddFade cover both ends of
 * the list.
 */
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>A machine's pays on a sheet that scrolls.</summary>
public static class PayTableTemplate
{
    private const float Top = 142;
    private const float Bottom = 934;
    private const float Middle = 266;

    private const float PatternAlpha = 0.08f;
    private static readonly Vector2 Pattern = new(504, 840); // ends with the list

    // Colours of the sheet at the ends of the list, which fades into it.
    private static readonly Rgba SheetTop = Rgba.Hex("#42179A");
    private static readonly Rgba SheetLow = Rgba.Hex("#240A66");
    private static readonly Rgba SheetBottom = Rgba.Hex("#1D0757");

    public static SceneObject BuildPopup()
    {
        var popup = Boxes.NewScreen("PayTable");
        var panel = popup.AddCover("Panel");
        popup.Add(new PayTablePopupView
        {
            Panel = panel,
            BackButton = panel.AddRoundButton("Back", "icons/close-glyph", ButtonColor.Red, Canvas.At(506, 84), 58),
        });
        return popup;
    }

    public static SceneObject Build(string name, MachineLook look)
    {
        var root = Boxes.NewPart(name);
        var sheet = root.AddBox("Sheet", Canvas.At(270, 512), new(520, 876));
        sheet.FillWith("ui/panel-fill").StopsPointer = true;
        // Puts the pattern's lower edge on the list's end: its middle lies 512 - 934 + 420 = -2
        // from the sheet's middle, and 420 below that is -422, which is 934 on the canvas.
        sheet.AddBox("Pattern", new(0, 512 - Bottom + Pattern.Y / 2), default).AddScales(Pattern, alpha: PatternAlpha);

        var list = AddList(root);
        var texts = list.AddPayCards(look);
        foreach (var feature in look.PayTable.Features)
            list.AddFeature(feature, look, texts);
        // A look without MakeTable, or one whose MakeTable answers null, gets a plain PayTable
        // with the same texts.
        root.Add(look.PayTable.MakeTable?.Invoke(list, texts) ?? new PayTable { WinTexts = texts });
        list.AddPayLines(look.Rules);
        // Copies the labels at this moment, so it has to follow the steps that are handed the
        // texts.
        root.Add(new EvenTexts { Labels = [.. texts.Select(text => text.CoinsText)] });

        root.AddFrame(12, Canvas.At(270, 512), new(528, 884));
        AddName(root, look);
        return root;
    }

    private static void AddName(SceneObject root, MachineLook look)
    {
        var at = Canvas.At(262, 92);
        var (picture, scale) = look.PayTable.Name;
        root.AddSprite(look.Picture(picture), at, scale);
        if (look.PayTable.InName is { } filling)
            root.AddImage(look.Picture(filling), at, new(112));
    }

    /// <summary>Answers the content, which stacks what is added.</summary>
    private static SceneObject AddList(SceneObject root)
    {
        var window = root.AddBox("List", Canvas.At(Middle, (Top + Bottom) / 2), new(PayCells.Width, Bottom - Top));
        window.Add<ClipRect>();
        var content = window.Child("Content");
        // Stretched to the window's width and hung from its top edge, so the list grows downwards.
        var rect = content.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        content.Add(new Stack { Spacing = 8, Padding = new(0, 14, 0, 32) });
        var view = window.Add(new ScrollView { Content = content, Vertical = true });
        AddFade(root);

        var track = root.AddImage("ui/scroll-track", Canvas.At(513, 538), new(7, 754)).Object;
        var thumb = track.AddImage("ui/scroll-thumb", default, new(7, 60)).Object;
        root.Add(new ScrollThumb { View = view, Track = track, Thumb = thumb });
        return content;
    }

    /// <summary>Covers the ends of the list with the sheet's own colour and pattern.</summary>
    private static void AddFade(SceneObject root)
    {
        const float High = 14;
        const float Low = 56; // two rows of the pattern
        var mesh = new MeshData();
        // Heights count upwards from the top of the list. This band fills -14 to 0; the two below
        // meet at -764 in the same half-clear colour, going from solid at -792 to clear at -736.
        AddBand(-High, High, SheetTop.Fade(0), SheetTop);
        AddBand(Top - Bottom, Low / 2, SheetBottom, SheetLow.Fade(0.5f));
        AddBand(Top - Bottom + Low / 2, Low / 2, SheetLow.Fade(0.5f), SheetLow.Fade(0));
        mesh.Changed();
        root.AddBox("Fade", Canvas.At(270, Top), default).Add(new MeshGraphic { Mesh = mesh });

        var scales = root.AddBox("FadeScales", Canvas.At(270, Bottom - Low / 2), default).AddScales(Pattern with { Y = Low }, corner: 0, PatternAlpha).Mesh;
        // The strip is 56 high about its middle, so the alpha falls from 0.5 + 28 / 56 = 1 at its
        // lower edge to 0.5 - 28 / 56 = 0 at its upper one.
        foreach (var point in scales.Points)
            scales.Colors.Add(Rgba.White.Fade(0.5f - point.Y / Low));
        scales.Changed();

        void AddBand(float y, float height, Rgba below, Rgba above)
        {
            mesh.AddQuad(new(-Pattern.X / 2, y), Pattern with { Y = height });
            mesh.Colors.AddRange([below, below, above, above]);
        }
    }
}
