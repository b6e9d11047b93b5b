/*
 * Lays out rows as text columns two spaces apart, formatting each cell first and then measuring
 * the widest.
 */
using System.Globalization;

namespace Velmarin.Desktop.Commands;

/// <summary>Writes rows under their headings, numbers to the right.</summary>
internal static class TextTable
{
    public static void Write(TextWriter output, string[] columns, IEnumerable<object?[]> rows)
    {
        // Reads the sequence once, because the cells are needed several times and a lazy source
        // would compute them again.
        var cells = rows.ToList();
        var texts = cells.ConvertAll(row => Array.ConvertAll(row, Text));
        // Without rows the heading alone sets the width. Each row needs exactly one cell for each
        // column.
        var widths = columns.Select((column, i) => Math.Max(column.Length, texts.Select(row => row[i].Length).DefaultIfEmpty().Max())).ToArray();
        // One cell that is neither null nor a string aligns the whole column to the right.
        var isNumber = columns.Select((_, i) => cells.Exists(row => row[i] is not null and not string)).ToArray();

        Line(columns);
        foreach (var row in texts)
            Line(row);

        void Line(string[] row) => output.WriteLine(string
            .Join("  ", row.Select((text, i) => isNumber[i] ? text.PadLeft(widths[i]) : text.PadRight(widths[i])))
            .TrimEnd());
    }

    /// <summary>
    /// The invariant culture gives 1234567 as 1,234,567 everywhere.
    /// </summary>
    private static string Text(object? value) => value switch
    {
        null => "",
        int or long => string.Format(CultureInfo.InvariantCulture, "{0:#,##0}", value),
        float or double => string.Format(CultureInfo.InvariantCulture, "{0:#,##0.#######}", value),
        _ => string.Create(CultureInfo.InvariantCulture, $"{value}"),
    };
}
