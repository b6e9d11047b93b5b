namespace Velmarin.Content;

/// <summary>
/// Shows a sum in few digits: up to 999,999,999 in full, from there as $1.458B, cut off. The view writes the whole sum into
/// the label beside this, which nobody sees.
/// </summary>
public sealed class ShortSum : Component
{
    private const int Whole = 9;
    private Label sum = null!;

    public required Label Shown { get; init; }

    /// <summary>Digits after the point.</summary>
    public int Decimals { get; init; } = 3;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        sum = Object.Get<Label>()!;
    }

    protected override void StepLate()
    {
        base.StepLate();
        Refresh();
    }

    // PERF: a counter runs in every frame, so no string is made.
    private void Refresh()
    {
        var text = sum.Letters;
        Span<char> digits = stackalloc char[text.Length];
        var count = 0;
        foreach (var letter in text)
        {
            if (char.IsAsciiDigit(letter))
                digits[count++] = letter;
        }

        if (count <= Whole)
        {
            Shown.SetText(text);
            return;
        }

        var (left, unit) = count > 12 ? (count - 12, 'T') : (count - 9, 'B');
        Span<char> inShort = stackalloc char[text.Length + 2];
        inShort.TryWrite($"{text[..text.IndexOfAnyInRange('0', '9')]}{digits[..left]}.{digits.Slice(left, Decimals)}{unit}", out var length);
        Shown.SetText(inShort[..length]);
    }
}
