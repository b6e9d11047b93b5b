/*
 * Lays out one feature of a machine as a cell: title, note, and below them its prizes in one or
 * more columns. AddFeature first works out the widths and heights from the prizes and the note,
 * sizes the cell, and then places everything from its middle. It uses AddCell, AddNote and AddPay
 * of PayCells, and adds prizes that pay by the bet to the caller's texts.
 */
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The cells of a pay table that tell how a machine's features come, and what they pay.</summary>
public static class PayFeatures
{
    private const float Gap = 16;
    private const float Margin = 12;
    private const float TitleHeight = 36;
    private const float PictureSize = 52;
    private const float PictureRoom = 50;
    private const float NarrowRoom = 42; // in columns, where pays need the rest: a picture's edge is clear
    private const float LetterWidth = 12;
    private const float ShortPay = 110; // in place of coins: closer to what brings it

    public static void AddFeature(this SceneObject list, PayFeature feature, MachineLook look, List<PayTableWinText> texts)
    {
        var prizes = feature.Prizes;
        // The height is not known until the note has been measured, so the cell starts at 0 and is
        // sized further down.
        var cell = list.AddCell("Feature", new(PayCells.Width, 0));
        var title = cell.AddText(feature.Title, TextStyles.White, 25).Object.Rect!;
        var note = cell.AddNote(feature.Text, PayCells.Width - 36);
        var picture = prizes.Any(prize => prize.Picture is not null) ? feature.Columns > 1 ? NarrowRoom : PictureRoom : 0;
        // DefaultIfEmpty gives 0 for a feature without prizes, where Max alone would throw.
        var longest = prizes.Select(prize => prize.Count.Length).DefaultIfEmpty().Max();
        var count = longest > 0 ? LetterWidth * longest + 6 : 0;
        // Rounded up: 5 prizes in 2 columns need 3 rows, no prizes need 0. Columns must be at
        // least 1.
        var rows = (prizes.Length + feature.Columns - 1) / feature.Columns;
        // From one column's start to the next. For 2 columns it is (476 - 24 + 16) / 2 = 234, a
        // column of 218 and the gap of 16.
        var columnStep = (PayCells.Width - 2 * Margin + Gap) / feature.Columns;
        // Coin amounts take the rest of the column; with words alone the pay stays narrow, and
        // with neither the count stands alone.
        var pays = prizes.Any(prize => prize.Bets > 0) ? columnStep - Gap - picture - count : prizes.Any(prize => prize.Text.Length > 0) ? ShortPay : 0;
        var row = new Vector2(count + pays, picture > 0 ? 50 : 30);
        var height = Margin + TitleHeight + note.Height + Margin + (rows > 0 ? row.Y * rows + Margin : 0);
        cell.Rect!.SetSize(PayCells.Width, height);

        title.AnchoredPosition = new(0, height / 2 - Margin - TitleHeight / 2);
        note.AnchoredPosition = new(0, height / 2 - Margin - TitleHeight - note.Height / 2);
        for (var i = 0; i < prizes.Length; i++)
        {
            var prize = prizes[i];
            // Filled column by column, from the top: of 5 prizes in 3 rows, number 3 opens the
            // second column. The division is never by zero, as the loop has no turns without rows.
            var at = new Vector2((i / rows - (feature.Columns - 1) / 2f) * columnStep, Margin + row.Y * (rows - i % rows - 0.5f) - height / 2);
            if (prize.Picture is not null)
                cell.AddImage(look.Picture(prize.Picture), at - new Vector2(row.X / 2 + 3, 0), new(PictureSize));
            var style = i == 0 && picture == 0 ? TextStyles.Gold : TextStyles.Cream;
            // Moved right by half the picture's room, so that picture and row together are centred
            // in the column.
            var pay = cell.AddPay(prize.Count, prize.Text, style, at + new Vector2(picture / 2, 0), row, count, isFirst: i % rows == 0);
            if (prize.Bets > 0)
                texts.Add(pay.Object.Add(new PayTableWinText { CoinsText = pay, Multiplier = (float)prize.Bets }));
        }
    }
}
