/*
 * Turns a look into a pay table of two columns. Build lays out the rules first, from the lower end
 * up, because the height they leave decides how high each row of cards is. AddCard then makes a
 * card with empty amount labels, and AddSymbols its pictures. At the end Build hands the labels to
 * the table in the order of the table's own groups, which may differ from that of the cards.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>Lays a machine's pays out as cards.</summary>
public static class PayTableTemplate
{
    private const float Width = 500;
    private const float Gap = 8;
    private const float Top = 160;
    /// <summary>
    /// Comes to 230, so two cards and their gap are 468 wide, just like a wide card (500 - 32).
    /// </summary>
    private const float CardWidth = (Width - 32 - Gap) / 2;

    /// <summary>
    /// Makes only the frame with its way back; the pays come from Build.
    /// </summary>
    public static SceneObject BuildPopup()
    {
        var popup = Boxes.NewScreen("PayTable");
        var panel = popup.AddCover("Panel");
        popup.Add(new PayTablePopupView
        {
            Panel = panel,
            BackButton = panel.AddRoundButton("Back", "icons/close-glyph", ButtonColor.Red, Canvas.At(500, 84), 58),
        });
        return popup;
    }

    /// <summary>
    /// The look needs at least one card, since the height is divided by the number of rows.
    /// </summary>
    public static SceneObject Build(string name, PayTableLook look)
    {
        var root = new SceneObject(name);
        root.AddRect().SetSize(Screen.Width, Screen.Height);
        var sheet = root.AddBox("Sheet", Canvas.At(270, 506), new(Width, 856));
        sheet.FillWith("ui/panel").StopsPointer = true;
        sheet.AddScales(new(Width - 34, 822));
        root.AddSprite(look.Theme.Picture("name"), Canvas.At(270, 90), 0.76f);

        // All rows together fill what the rules leave.
        var rows = (look.Cards.Sum(card => card.IsWide ? 2 : 1) + 1) / 2;
        // When the rules begin at 786, four rows are (786 - 160) / 4 - 8 = 148.5 high each. An odd
        // count of narrow cards is rounded up to a full row.
        var height = (AddRules(root, look) - Top) / rows - Gap;
        var y = Top;
        var texts = new Dictionary<string, PayTableWinText[]>();
        var column = 0;
        foreach (var card in look.Cards)
        {
            // Column 0 puts a narrow card 119 to the left of 270, column 1 as far to the right. A
            // wide card doesn't look at the column, so the narrow cards before it must be even in
            // number, or it would cover the last one.
            var place = Canvas.At(card.IsWide ? 270 : 270 + (column - 0.5f) * (CardWidth + Gap), y + height / 2);
            // A group may have only one card: a second one of the same name makes Add throw.
            texts.Add(card.Group, AddCard(root, look, card, place, height));
            column = card.IsWide ? 0 : 1 - column;
            if (column == 0)
                y += height + Gap;
        }

        // After an odd number of narrow cards y still stands at the last row, so this box takes
        // its free right half. It gets a plate only if the table's maker has put something in it.
        var last = root.AddBox("Extra", Canvas.At(270 + (CardWidth + Gap) / 2, y + height / 2), new(CardWidth, height));
        var table = look.MakeTable(last);
        if (last.Children.Length > 0)
            last.AddCover("Plate").FillWith("ui/panel-small").Object.ToBack();

        // Each group of the table needs a card of the same name, or the lookup throws.
        foreach (var group in table.Groups)
            table.WinTexts.AddRange(texts[group.Name]);
        root.Add(table);
        return root;
    }

    /// <summary>
    /// Answers the amounts in the order of card.Counts, though they are shown sorted. With counts
    /// 3, 4, 5 the row for 5 is on top, yet the first text answered is the one for 3.
    /// </summary>
    private static PayTableWinText[] AddCard(SceneObject root, PayTableLook look, PayCard card, Vector2 at, float height)
    {
        var box = root.AddBox(card.Group, at, new(card.IsWide ? Width - 32 : CardWidth, height));
        box.FillWith("ui/panel-small");
        var left = card.IsWide ? -Width / 2 + 76 : -CardWidth / 2 + 52;
        AddSymbols(box, look, card, new(left, 0));
        if (card.IsWide)
            box.AddParagraph(card.Note, 20, new(114, 0), new(214, height - 24), anchor: TextAnchor.MiddleLeft);

        // The most symbols stand on top.
        var texts = new PayTableWinText[card.Counts.Length];
        var rows = card.Counts.Select((count, index) => (Count: count, Index: index)).OrderByDescending(row => row.Count).ToList();
        // Rows lie 32 apart at most and move closer when the card is low. Three rows in a height
        // of 148.5 keep 32 and stand at 32, 0 and -32.
        var step = MathF.Min(32, (height - 16) / rows.Count);
        for (var i = 0; i < rows.Count; i++)
        {
            var y = ((rows.Count - 1) / 2f - i) * step;
            box.AddText($"{rows[i].Count}", TextStyles.Cyan, 20, new(left + 51, y));
            var amount = box.AddText("", TextStyles.Cream, 22, new(left + 113, y), new(104, step), TextAnchor.MiddleLeft);
            texts[rows[i].Index] = amount.Object.Add(new PayTableWinText { CoinsText = amount });
        }

        box.Add(new EvenTexts { Labels = [.. texts.Select(text => text.CoinsText)] });
        return texts;
    }

    private static void AddSymbols(SceneObject box, PayTableLook look, PayCard card, Vector2 at)
    {
        var size = card.Symbols.Length switch { 1 => 94f, 2 => 62, _ => 52 };
        for (var i = 0; i < card.Symbols.Length; i++)
        {
            // Two symbols overlap along a diagonal. Three form a triangle, at (-27, 17), (-5, -20)
            // and (17, 17), with the middle one lowest.
            var place = card.Symbols.Length switch
            {
                1 => Vector2.Zero,
                2 => new(i == 0 ? -20 : 11, i == 0 ? 18 : -18),
                _ => new((i - 1) * 22 - 5, i == 1 ? -20 : 17),
            };
            box.AddImage(look.Theme.Picture($"s{card.Symbols[i]}{(card.IsLit ? "-win" : "")}"), at + place, new(size));
        }
    }

    /// <summary>At the lower end. Answers the height at which they begin.</summary>
    private static float AddRules(SceneObject root, PayTableLook look)
    {
        const float Bottom = 912;
        var hasLines = look.Lines != ELinesDefinitions.None;
        // Lines need room above the rules, so the text gets smaller and its field shrinks from 126
        // to 84.
        var (letters, height) = hasLines ? (21, 84) : (24, 126);
        var (top, middle) = (Bottom - height, Bottom - height / 2);
        var icon = look.RulesSymbol > 0 ? 84 : 0;
        if (icon > 0)
            root.AddImage(look.Theme.Picture($"s{look.RulesSymbol}"), Canvas.At(84, middle), new(86));
        // The icon narrows the text by 84 and shifts it by 42, so that its right edge stays at 488
        // and only the left one moves, from 52 to 136.
        root.AddParagraph(look.Rules, letters, Canvas.At(270 + icon / 2, middle), new(Width - 64 - icon, height));
        return hasLines ? root.AddPayLines(look.Lines, look.Rows, top, Width - 50) - 8 : top;
    }
}
