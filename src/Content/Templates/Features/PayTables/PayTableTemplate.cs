using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>Lays a machine's pays out as cards.</summary>
public static class PayTableTemplate
{
    private const float Width = 500;
    private const float Gap = 8;
    private const float Top = 160;
    private const float CardWidth = (Width - 32 - Gap) / 2;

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

    public static SceneObject Build(string name, PayTableLook look)
    {
        var root = new SceneObject(name);
        root.AddRect().SetSize(Screen.Width, Screen.Height);
        var sheet = root.AddBox("Sheet", Canvas.At(270, 506), new(Width, 856));
        sheet.FillWith("ui/panel").StopsPointer = true;
        sheet.AddScales(new(Width - 34, 822));
        root.AddSprite(look.Theme.Picture("name"), Canvas.At(270, 90), 0.82f);

        var y = Top;
        var texts = new Dictionary<string, PayTableWinText[]>();
        var column = 0;
        foreach (var card in look.Cards)
        {
            var place = Canvas.At(card.IsWide ? 270 : 270 + (column - 0.5f) * (CardWidth + Gap), y + look.CardHeight / 2);
            texts.Add(card.Group, AddCard(root, look, card, place));
            column = card.IsWide ? 0 : 1 - column;
            if (column == 0)
                y += look.CardHeight + Gap;
        }

        var last = root.AddBox("Extra", Canvas.At(270 + (CardWidth + Gap) / 2, y + look.CardHeight / 2), new(CardWidth, look.CardHeight));
        var table = look.MakeTable(last);
        if (last.Children.Length > 0)
        {
            last.AddCover("Plate").FillWith("ui/panel-small").Object.ToBack();
            y += look.CardHeight + Gap;
        }

        foreach (var group in table.Groups)
            table.WinTexts.AddRange(texts[group.Name]);
        root.Add(table);
        AddRules(root, look, y + 4);
        return root;
    }

    private static PayTableWinText[] AddCard(SceneObject root, PayTableLook look, PayCard card, Vector2 at)
    {
        var box = root.AddBox(card.Group, at, new(card.IsWide ? Width - 32 : CardWidth, look.CardHeight));
        box.FillWith("ui/panel-small");
        var left = card.IsWide ? -Width / 2 + 76 : -CardWidth / 2 + 54;
        AddSymbols(box, look, card, new(left, 0));
        if (card.IsWide)
            box.AddParagraph(card.Note, 18, new(112, 0), new(222, look.CardHeight - 16), anchor: TextAnchor.MiddleLeft);

        // The most symbols stand on top.
        var texts = new PayTableWinText[card.Counts.Length];
        var rows = card.Counts.Select((count, index) => (Count: count, Index: index)).OrderByDescending(row => row.Count).ToList();
        var step = MathF.Min(32, (look.CardHeight - 16) / rows.Count);
        for (var i = 0; i < rows.Count; i++)
        {
            var y = ((rows.Count - 1) / 2f - i) * step;
            box.AddText($"{rows[i].Count}", TextStyles.Cyan, 20, new(left + 53, y));
            var amount = box.AddText("", TextStyles.Cream, 22, new(left + 112, y), new(96, step), TextAnchor.MiddleLeft);
            texts[rows[i].Index] = amount.Object.Add(new PayTableWinText { CoinsText = amount });
        }

        box.Add(new EvenTexts { Labels = [.. texts.Select(text => text.CoinsText)] });
        return texts;
    }

    private static void AddSymbols(SceneObject box, PayTableLook look, PayCard card, Vector2 at)
    {
        var size = card.Symbols.Length switch { 1 => 100f, 2 => 62, _ => 52 };
        for (var i = 0; i < card.Symbols.Length; i++)
        {
            var place = card.Symbols.Length switch
            {
                1 => Vector2.Zero,
                2 => new(i == 0 ? -20 : 11, i == 0 ? 18 : -18),
                _ => new((i - 1) * 22 - 5, i == 1 ? -20 : 17),
            };
            box.AddImage(look.Theme.Picture($"s{card.Symbols[i]}{(card.IsLit ? "-win" : "")}"), at + place, new(size));
        }
    }

    private static void AddRules(SceneObject root, PayTableLook look, float y)
    {
        const float Bottom = 916;
        if (look.Lines != ELinesDefinitions.None)
            y += 8 + root.AddPayLines(look.Lines, look.Rows, Canvas.At(270, y + 6), Width - 50);
        var middle = (y + Bottom) / 2;
        var icon = look.RulesSymbol > 0 ? 84 : 0;
        if (icon > 0)
            root.AddImage(look.Theme.Picture($"s{look.RulesSymbol}"), Canvas.At(76, middle), new(94));
        root.AddParagraph(look.Rules, 18, Canvas.At(270 + icon / 2, middle), new(Width - 60 - icon, Bottom - y));
    }
}
