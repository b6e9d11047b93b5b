/*
 * Builds the cards of a pay table and the cells, notes and pay rows they are made of. AddPayCards
 * joins each card with the pay table of its first symbol in a Filled record, then lays it out
 * through AddWide or, two to a row, AddNarrow. Both draw symbols with AddSymbols and rows with
 * AddPays, which leaves coin amounts empty and collects a PayTableWinText for each in one shared
 * list. That list is answered to the caller, who can set the amounts. AddCell, AddNote and AddPay
 * also serve PayFeatures.
 */
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>The sunk cells of a pay table: symbols, and what they pay.</summary>
public static class PayCells
{
    /// <summary>Of the whole list.</summary>
    public const float Width = 476;

    private const float Gap = 8;
    /// <summary>
    /// Two halves and the gap fill the width exactly: (476 - 8) / 2 = 234.
    /// </summary>
    private const float Half = (Width - Gap) / 2;

    /// <summary>Adds all cards, narrow ones in pairs, and answers the texts of their pays.</summary>
    public static List<PayTableWinText> AddPayCards(this SceneObject list, MachineLook look)
    {
        var texts = new List<PayTableWinText>();
        var pays = look.Rules.CreatePayTable();
        // Symbols that share a card are taken to pay alike: the first one's table stands for them.
        // First throws if the rules have no table for it, and a card without symbols fails too.
        var cards = look.PayTable.Cards.Select(card => new Filled(card, look, pays.First(table => table.ItemType == card.Symbols[0]))).ToList();
        for (var i = 0; i < cards.Count; i++)
        {
            // A card with a note needs the full width for its sentences, and a last card without a
            // partner is stretched rather than left beside a hole.
            if (cards[i].Card.IsWide || cards[i].Card.Note.Length > 0 || i + 1 == cards.Count)
            {
                list.AddWide(cards[i], texts);
                continue;
            }

            // The ++i takes the partner out of the loop, so it is not added a second time.
            var (left, right) = (cards[i], cards[++i]);
            // Both cells get the height of the taller card, so that the pair ends on one line.
            var height = MathF.Max(left.Height, right.Height);
            var row = list.AddBox("Pair", default, new(Width, height));
            // The centres lie 121 to either side: the cells reach from -238 to -4 and from 4 to
            // 238.
            row.AddNarrow(left, new(-(Half + Gap) / 2, 0), height, texts);
            row.AddNarrow(right, new((Half + Gap) / 2, 0), height, texts);
        }

        return texts;
    }

    public static SceneObject AddCell(this SceneObject parent, string name, Vector2 size, Vector2 at = default)
    {
        var cell = parent.AddBox(name, at, size);
        cell.FillWith("ui/row");
        return cell;
    }

    /// <summary>Violet light behind a symbol.</summary>
    public static void AddGlow(this SceneObject cell, Vector2 at, Vector2 size)
    {
        var glow = cell.AddImage("ui/glow", at, size);
        glow.Material = KitMaterials.Light;
        glow.Color = Rgba.Hex("#8440FF").Fade(0.6f);
    }

    /// <summary>Sentences as high as their lines. Their place is for the caller to give.</summary>
    public static LayoutRect AddNote(this SceneObject cell, string text, float width, TextAnchor anchor = TextAnchor.MiddleCenter)
    {
        // Just room to measure in. The text is laid out at this height first, then the rectangle
        // is cut to the lines it really took, rounded up.
        const float Most = 400;
        var label = cell.AddParagraph(text, 20, default, new(width, Most), anchor: anchor);
        var rect = label.Object.Rect!;
        rect.SetSize(width, MathF.Ceiling(label.TextHeight));
        return rect;
    }

    /// <summary>One row: how many, or a word, and at the right what that brings.</summary>
    public static Label AddPay(this SceneObject cell, string count, string pay, TextStyle style, Vector2 at, Vector2 room, float countRoom, bool isFirst)
    {
        const float Indent = 4;
        if (!isFirst)
            cell.AddImage("ui/white", at + new Vector2(0, room.Y / 2), new(room.X, 1.5f)).Color = Rgba.Hex("#8C6CFF").Fade(0.28f);
        // Boxes are placed by their centres. With a room of 200 and a countRoom of 30 the count
        // sits at -81 and starts at -96, 4 inside the left edge.
        cell.AddText(count, TextStyles.Cyan, 23, at + new Vector2(Indent + (countRoom - room.X) / 2, 0), new(countRoom, room.Y), TextAnchor.MiddleLeft);
        var payRoom = room with { X = room.X - Indent - countRoom };
        // Takes what the count leaves: in the same example 166 wide, centred at 17, so that it
        // begins where the count ends and closes at the right edge, 100.
        return cell.AddText(pay, style, 25, at + new Vector2((room.X - payRoom.X) / 2, 0), payRoom, TextAnchor.MiddleRight);
    }

    private static void AddWide(this SceneObject list, Filled filled, List<PayTableWinText> texts)
    {
        const float Step = 32;
        const float SymbolAt = 108 - Width / 2;
        const float Margin = 14;
        var cell = list.AddCell("Card", new(Width, 132));
        // A symbol that pays nothing by itself gets its note at the right of the picture, in the
        // 132 high cell, and adds nothing to texts.
        if (filled.Rows.Count == 0)
        {
            cell.AddGlow(new(SymbolAt, 0), new(250, 150));
            cell.AddSymbols(filled, new(SymbolAt, 0), 116);
            cell.AddNote(filled.Card.Note, Width - 200, TextAnchor.MiddleLeft).AnchoredPosition = new(80, 0);
            return;
        }

        // One or two rows still get the height of three: 2 rows give 128, 5 rows give 192.
        var paysHeight = 32 + Step * Math.Max(filled.Rows.Count, 3); // the symbol wants as much
        var noteHeight = 0f;
        if (filled.Card.Note.Length > 0)
        {
            var note = cell.AddNote(filled.Card.Note, Width - 36);
            noteHeight = note.Height + Margin;
            // Puts the note's lower edge 14 above the bottom of the cell, whose full height is
            // paysHeight + noteHeight.
            note.AnchoredPosition = new(0, Margin + (note.Height - paysHeight - noteHeight) / 2);
        }

        cell.Rect!.SetSize(Width, paysHeight + noteHeight);
        // The note takes the lower part, so the middle of what is left for symbols and pays moves
        // up by half of it. Without a note it is 0.
        var middle = noteHeight / 2;
        cell.AddGlow(new(SymbolAt, middle), new(250, 150));
        cell.AddSymbols(filled, new(SymbolAt, middle), filled.Card.Symbols.Length > 2 ? 102 : 122); // clear of the pays
        cell.AddPays(filled, texts, left: -20, right: Width / 2 - 22, top: middle + Step * filled.Rows.Count / 2, Step);
    }

    private static void AddNarrow(this SceneObject row, Filled filled, Vector2 at, float height, List<PayTableWinText> texts)
    {
        var cell = row.AddCell("Card", new(Half, height), at);
        var symbolsAt = new Vector2(0, height / 2 - 62);
        cell.AddGlow(symbolsAt, new(200, 124));
        cell.AddSymbols(filled, symbolsAt, 114);
        // Rows hang from the top, not the middle, so that both cells of a pair start theirs at one
        // height even if one has fewer.
        var top = height / 2 - 116;
        cell.AddPays(filled, texts, left: 12 - Half / 2, right: Half / 2 - 13, top, Filled.NarrowStep);
        if (filled.Card.AllLines > 0)
            cell.AddAllLines(filled.Card.AllLines, texts, top - Filled.NarrowStep * filled.Rows.Count);
    }

    private static void AddSymbols(this SceneObject cell, Filled filled, Vector2 middle, float size)
    {
        var symbols = filled.Card.Symbols;
        // More symbols are drawn smaller and closer, with a step below their size so that they
        // overlap a little. Three at size 102 are 69 wide and stand 62 apart, at -62, 0 and 62.
        var (scale, step) = symbols.Length switch { 1 => (1f, 0f), 2 => (0.82f, 0.74f * size), _ => (0.68f, 0.61f * size) };
        for (var i = 0; i < symbols.Length; i++)
            cell.AddImage(filled.Look.Picture($"s{symbols[i]}{(filled.Card.IsLit ? "-win" : "")}"), middle + new Vector2((i - (symbols.Length - 1) / 2f) * step, 0), new(size * scale));
    }

    /// <summary>The most symbols stand on top.</summary>
    private static void AddPays(this SceneObject cell, Filled filled, List<PayTableWinText> texts, float left, float right, float top, float step)
    {
        // One width for the whole card, so that the pays line up: a count such as "3+" in any row
        // widens them all.
        var countRoom = filled.Rows.Exists(row => filled.CountOf(row).Length > 1) ? 30 : 20;
        for (var i = 0; i < filled.Rows.Count; i++)
        {
            var row = filled.Rows[i];
            var at = new Vector2((left + right) / 2, top - (i + 0.5f) * step);
            var pay = filled.Multiplies ? $"WIN x{row.Win}" : "";
            var amount = cell.AddPay(filled.CountOf(row), pay, i == 0 ? TextStyles.Gold : TextStyles.Cream, at, new(right - left, step), countRoom, isFirst: i == 0);
            // Coin amounts stay empty and are listed with their multiplier; a wild's "WIN x" text
            // is final and is kept out of the list.
            if (!filled.Multiplies)
                texts.Add(amount.Object.Add(new PayTableWinText { CoinsText = amount, Multiplier = row.Win }));
        }
    }

    private static void AddAllLines(this SceneObject cell, int win, List<PayTableWinText> texts, float top)
    {
        var room = new Vector2(Half - 25, Filled.NarrowStep);
        cell.AddText("ALL LINES WON", TextStyles.Cyan, 17, new(0, top - 15), room);
        var amount = cell.AddText("", TextStyles.Gold, 25, new(0, top - 40), room);
        texts.Add(amount.Object.Add(new PayTableWinText { CoinsText = amount, Multiplier = win }));
    }

    /// <summary>A card with what the machine pays for its symbols: for the most of them first.</summary>
    private sealed record Filled(PayCard Card, MachineLook Look, SymbolPayTable Pays)
    {
        public const float NarrowStep = 30;
        private const float AllLinesHeight = 52;

        /// <summary>A wild's factors stand in place of pays.</summary>
        public bool Multiplies { get; } = Pays.WildMulitpliers.Count > 0;

        /// <summary>
        /// CountOf relies on this order, the highest count first.
        /// </summary>
        public List<SymbolPayTable.Occurance> Rows { get; } =
            [.. Pays.ClassicOccurances.Concat(Pays.ScatterOccurances).Concat(Pays.WildMulitpliers).OrderByDescending(row => row.Count)];

        /// <summary>In a narrow cell.</summary>
        public float Height => 128 + NarrowStep * Rows.Count + (Card.AllLines > 0 ? AllLinesHeight : 0);

        /// <summary>Which numbers of symbols a row pays for: "3", "3-4" or "3+". Wilds multiply by their exact number.</summary>
        public string CountOf(SymbolPayTable.Occurance row)
        {
            var reels = Look.Rules.Size.x;
            // As counts fall along the list, the last higher one is the nearest above this row. If
            // there is none, the default entry comes back with count 0.
            var next = Rows.FindLast(each => each.Count > row.Count).Count;
            // A row pays until the next higher one takes over. On five reels with rows for 5 and
            // 3, the row of 3 ends at 4 and reads "3-4", while the top row ends at 5 and reads
            // "5". With a row for 3 alone it ends at the last reel and reads "3+".
            var last = Multiplies ? row.Count : next > 0 ? next - 1 : reels;
            return last == row.Count ? $"{last}" : last == reels ? $"{row.Count}+" : $"{row.Count}-{last}";
        }
    }
}
