using System.Globalization;
using Velmarin.Rules.Foundation;

namespace Velmarin.Content;

/// <summary>Shows a sum that a view writes in full as "$1.458B" where the whole would be too long to read.</summary>
public sealed class ShortSum : Component
{
    /// <summary>What the view writes; not drawn.</summary>
    public required Label Whole { get; init; }
    public required Label Shown { get; init; }

    /// <summary>So many digits are still shown in full.</summary>
    public int Full { get; init; } = 9;

    /// <summary>After the point; the rest is cut off.</summary>
    public int Decimals { get; init; } = 3;

    /// <summary>Gives a label the short form of what is written into the one that returns.</summary>
    public static Label Before(Label shown, int full = 9, int decimals = 3)
    {
        var whole = shown.Object.AddText("", shown.Style, shown.Size);
        whole.Enabled = false;
        shown.Object.Add(new ShortSum { Whole = whole, Shown = shown, Full = full, Decimals = decimals });
        return whole;
    }

    // PERF: sums count in every frame, so no string is made.
    protected override void StepLate()
    {
        base.StepLate();
        var whole = Whole.Letters;
        Span<char> digits = stackalloc char[whole.Length];
        var (count, length) = (0, 0);
        for (var i = 0; i < whole.Length; i++)
        {
            if (!char.IsAsciiDigit(whole[i]))
                continue;
            if (count == 0)
                length = i; // of the "$" before the number
            digits[count++] = whole[i];
        }

        var unit = Math.Min((count - 1) / 3, StringHelper.Units.Length);
        if (count <= Full || unit == 0)
        {
            Shown.SetText(whole);
            return;
        }

        Span<char> text = stackalloc char[whole.Length + 2];
        whole[..length].CopyTo(text);
        var before = count - 3 * unit;
        digits[..before].CopyTo(text[length..]);
        length += before;
        var after = digits.Slice(before, Math.Min(Decimals, 3 * unit));
        if (after.ContainsAnyExcept('0'))
        {
            text[length++] = CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator[0];
            after.CopyTo(text[length..]);
            length += after.Length;
        }

        text[length++] = StringHelper.Units[unit - 1];
        Shown.SetText(text[..length]);
    }
}
