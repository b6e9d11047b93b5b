using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>The sunk cells of a pay table: symbols, and what they pay.</summary>
public static class PayCells
{
    /// <summary>Of the whole list.</summary>
    public const float Width = 476;

    private const float Gap = 8;
    private const float Half = (Width - Gap) / 2;

    /// <summary>Adds all cards, narrow ones in pairs, and answers the texts of their pays.</summary>
    public static List<PayTableWinText> AddPayCards(this SceneObject list, MachineLook look)
    {
        var texts = new List<PayTableWinText>();
        var pays = look.Rules.CreatePayTable();
        var cards = look.PayTable.Cards.Select(card => new Filled(card, look, pays.First(table => table.ItemType == card.Symbols[0]))).ToList();
        for (var i = 0; i < cards.Count; i++)
        {
            if (cards[i].Card.IsWide || i + 1 == cards.Count)
            {
                list.AddWide(cards[i], texts);
                continue;
            }

            var (left, right) = (cards[i], cards[++i]);
            var height = MathF.Max(left.NarrowHeight, right.NarrowHeight);
            var row = list.AddBox("Pair", default, new(Width, height));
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

    private static void AddWide(this SceneObject list, Filled filled, List<PayTableWinText> texts)
    {
        const float Step = 32;
        const float SymbolAt = 108 - Width / 2;
        var note = filled.Card.Note;
        var rows = filled.Rows.Count;
        if (rows == 0)
        {
            var only = list.AddCell("Card", new(Width, filled.NarrowHeight));
            only.AddGlow(new(SymbolAt, 0), new(250, 150));
            only.AddSymbols(filled, new(SymbolAt, 0), 116);
            only.AddParagraph(note, 20, new(70, 0), new(Width - 200, filled.NarrowHeight), anchor: TextAnchor.MiddleLeft);
            return;
        }

        var paysHeight = 32 + Step * Math.Max(rows, 3); // the symbol wants as much
        var noteHeight = note.Length > 0 ? 12 + 22 * note.Split('\n').Length : 0;
        var height = paysHeight + noteHeight;
        var cell = list.AddCell("Card", new(Width, height));
        var middle = (height - paysHeight) / 2;
        cell.AddGlow(new(SymbolAt, middle), new(250, 150));
        cell.AddSymbols(filled, new(SymbolAt, middle), filled.Card.Symbols.Length > 2 ? 102 : 122); // clear of the pays
        cell.AddPays(filled, texts, left: -20, right: Width / 2 - 22, top: middle + Step * rows / 2, Step);
        if (noteHeight > 0)
            cell.AddParagraph(note, 19, new(0, (noteHeight - height) / 2 + 8), new(Width - 36, noteHeight));
    }

    private static void AddNarrow(this SceneObject row, Filled filled, Vector2 at, float height, List<PayTableWinText> texts)
    {
        var cell = row.AddCell("Card", new(Half, height), at);
        if (filled.Rows.Count == 0)
        {
            var symbolAt = new Vector2(56 - Half / 2, 0);
            cell.AddGlow(symbolAt, new(150, 130));
            cell.AddSymbols(filled, symbolAt, 96);
            cell.AddParagraph(filled.Card.Note, 18, new(51, 0), new(118, height - 20), anchor: TextAnchor.MiddleLeft);
            return;
        }

        var symbolsAt = new Vector2(0, height / 2 - 62);
        cell.AddGlow(symbolsAt, new(200, 124));
        cell.AddSymbols(filled, symbolsAt, 114);
        var top = height / 2 - 116;
        cell.AddPays(filled, texts, left: 12 - Half / 2, right: Half / 2 - 13, top, Filled.NarrowStep);
        if (filled.Card.AllLines > 0)
            cell.AddAllLines(filled.Card.AllLines, texts, top - Filled.NarrowStep * filled.Rows.Count);
        if (filled.Card.Note.Length > 0)
            cell.AddParagraph(filled.Card.Note, 18, new(0, 20 - height / 2), new(Half - 24, Filled.NarrowNote));
    }

    private static void AddSymbols(this SceneObject cell, Filled filled, Vector2 middle, float size)
    {
        var symbols = filled.Card.Symbols;
        var (scale, step) = symbols.Length switch { 1 => (1f, 0f), 2 => (0.82f, 0.74f * size), _ => (0.68f, 0.61f * size) };
        for (var i = 0; i < symbols.Length; i++)
            cell.AddImage(filled.Look.Picture($"s{symbols[i]}{(filled.Card.IsLit ? "-win" : "")}"), middle + new Vector2((i - (symbols.Length - 1) / 2f) * step, 0), new(size * scale));
    }

    /// <summary>The most symbols stand on top.</summary>
    private static void AddPays(this SceneObject cell, Filled filled, List<PayTableWinText> texts, float left, float right, float top, float step)
    {
        const float Indent = 4;
        var most = filled.Look.Rules.Size.x;
        var hasMore = filled.Rows[0].Count < most && !filled.Multiplies; // wilds alone have nothing to multiply
        var countRoom = hasMore ? 30 : 20;
        var room = new Vector2(right - left - Indent - countRoom, step);
        for (var i = 0; i < filled.Rows.Count; i++)
        {
            var (count, win) = filled.Rows[i];
            var y = top - (i + 0.5f) * step;
            if (i > 0)
                cell.AddImage("ui/white", new((left + right) / 2, y + step / 2), new(right - left, 1.5f)).Color = Rgba.Hex("#8C6CFF").Fade(0.28f);
            cell.AddText(i == 0 && hasMore ? $"{count}+" : $"{count}", TextStyles.Cyan, 23, new(left + Indent + countRoom / 2, y), new(countRoom, step), TextAnchor.MiddleLeft);
            var amount = cell.AddText(filled.Multiplies ? $"WIN x{win}" : "", i == 0 ? TextStyles.Gold : TextStyles.Cream, 25, new(right - room.X / 2, y), room, TextAnchor.MiddleRight);
            if (!filled.Multiplies)
                texts.Add(amount.Object.Add(new PayTableWinText { CoinsText = amount, Multiplier = win }));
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
        public const float NarrowNote = 24;
        private const float AllLinesHeight = 52;

        /// <summary>A wild's factors stand in place of pays.</summary>
        public bool Multiplies { get; } = Pays.WildMulitpliers.Count > 0;

        public List<SymbolPayTable.Occurance> Rows { get; } =
            [.. Pays.ClassicOccurances.Concat(Pays.ScatterOccurances).Concat(Pays.WildMulitpliers).OrderByDescending(row => row.Count)];

        public float NarrowHeight => Rows.Count == 0
            ? 132
            : 128 + NarrowStep * Rows.Count + (Card.AllLines > 0 ? AllLinesHeight : 0) + (Card.Note.Length > 0 ? NarrowNote : 0);
    }
}
