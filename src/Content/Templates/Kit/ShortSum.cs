namespace Velmarin.Content;

/// <summary>Shows a sum that a view writes in full as "$1.458B" where the whole would be too long to read.</summary>
public sealed class ShortSum : Component
{
    private const string Units = "KMBT";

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
        var count = 0;
        foreach (var letter in whole)
        {
            if (char.IsAsciiDigit(letter))
                digits[count++] = letter;
        }

        var unit = Math.Min((count - 1) / 3, Units.Length);
        if (count <= Full || unit == 0)
        {
            Shown.SetText(whole);
            return;
        }

        var before = count - 3 * unit;
        var after = digits.Slice(before, Math.Min(Decimals, 3 * unit));
        if (after.TrimEnd('0').IsEmpty)
            after = [];
        var prefix = whole[..whole.IndexOfAnyInRange('0', '9')];
        Span<char> text = stackalloc char[whole.Length + 2];
        text.TryWrite($"{prefix}{digits[..before]}{(after.IsEmpty ? "" : ".")}{after}{Units[unit - 1]}", out var length);
        Shown.SetText(text[..length]);
    }
}
