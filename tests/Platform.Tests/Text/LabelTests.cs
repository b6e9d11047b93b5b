/*
 * Checks how a label measures and lays out its text: what tags and characters add to the width,
 * where lines break, which size fits and whether counting numbers allocates. Make puts a label
 * into the driver's scene with the style Plain, whose font has no file, so the expected widths are
 * plain multiples of Letter. The theories give letters and lines, and the tests turn them into
 * lengths by the size.
 */
namespace Velmarin.Platform.Tests;

/// <summary>Without a font file every character is 0.55 of the size wide and a line 1.2 high: sums are easy to check.</summary>
public sealed class LabelTests : IDisposable
{
    private const float Letter = 0.55f;
    private static readonly TextStyle Plain = new() { Font = "Fonts/None", Fill = [(0, Rgba.White)] };
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// In the crosswise row a and d count 1 each and b and c 2 each, 6 in all: closing the colour
    /// leaves the size open. A closing tag too many is ignored. A colour that can't be read is
    /// shown as text, 11 characters and the a. Of several lines the widest counts.
    /// </summary>
    [Theory]
    [InlineData("four", 4)]
    [InlineData("<color=#FF0000>four</color>", 4)]
    [InlineData("<#FF0000AA>four", 4)]
    [InlineData("<color=#FF0000>a<size=20>b</color>c</size>d", 6)] // crosswise; b and c are twice as large
    [InlineData("<size=20>a</size></size>b", 3)]
    [InlineData("a<b>c", 5)] // no tag of ours
    [InlineData("1<2", 3)]
    [InlineData("<color=#12>a", 12)]
    [InlineData("two\nlines", 5)]
    [InlineData("1\u061C0", 2)] // a mark that is never seen
    [InlineData("😀", 1)]
    public void Width_counts_what_is_seen(string text, float letters)
    {
        var label = Make(text, size: 10);
        Assert.Equal(letters * Letter * 10, label.TextWidth, 0.01f);
    }

    [Fact]
    public void Tags_can_be_off() => Assert.Equal(8 * Letter * 10, Make("<size=1>", size: 10, tags: false).TextWidth, 0.01f);

    [Theory]
    [InlineData(0.2f, 3 * Letter)]
    [InlineData(0.8f, 2 * Letter + 0.8f)]
    public void A_space_can_be_widened(float least, float width)
    {
        var label = Make("a b", size: 10);
        // MinSpace is a share of the size. At 0.2 the font's own 0.55 is wider and stays, giving
        // 16.5; at 0.8 the width is 2 * 5.5 + 8 = 19.
        label.Style = Plain with { MinSpace = least };
        Assert.Equal(width * 10, label.TextWidth, 0.01f);
    }

    /// <summary>
    /// At size 10 a letter is 5.5 wide, so "aaa bbb" needs 38.5 and breaks at 30 but not at 40.
    /// Commas and narrow no-break spaces are no place to break, and an empty line counts.
    /// </summary>
    [Theory]
    [InlineData("aaa bbb", 100, 1)]
    [InlineData("aaa bbb", 30, 2)]
    [InlineData("aaa bbb ccc", 40, 2)] // 7 letters = 38.5
    [InlineData("12,485,300", 30, 1)] // sticks out rather than break
    [InlineData("12\u202F485\u202F300", 30, 1)]
    [InlineData("a\n\nb", 100, 3)]
    public void Lines_break_at_spaces(string text, float width, int lines)
    {
        var label = Make(text, size: 10, width: width, height: 100);
        Assert.Equal(lines * 12, label.TextHeight, 0.01f);
        label.Wrap = false;
        // Without wrapping just the line breaks in the text itself count.
        Assert.Equal((text.Count(c => c == '\n') + 1) * 12, label.TextHeight, 0.01f);
    }

    /// <summary>
    /// 66 has room for 12 letters. Filling each line would put three words, 11 letters, above a
    /// lone "ddd"; evened out, both lines have 7 letters.
    /// </summary>
    [Theory]
    [InlineData("aaa bbb ccc ddd", 66, 7, 2)] // two and two words, not three and one
    [InlineData("aaa bbb\nccc ddd eee", 66, 11, 2)] // a line that was broken by hand stays whole
    [InlineData("aaa bbb", 66, 7, 1)]
    [InlineData("aaaaaaaaaaaaaaa bb cc", 66, 15, 2)] // a long word sticks out as before
    public void Even_lines_leave_no_word_alone(string text, float width, float letters, int lines)
    {
        var label = Make(text, size: 10, width: width, height: 100);
        label.EvenLines = true;
        Assert.Equal((letters * Letter * 10, lines * 12f), (label.TextWidth, label.TextHeight), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.01f);
    }

    /// <summary>
    /// Ten letters in 110 give 110 / 5.5 = 20. In the last row one line would allow about 17, but
    /// two lines of three letters allow 66 / 1.65 = 40, and their height of 96 still fits 100.
    /// </summary>
    [Theory]
    [InlineData("1234567890", 110, 50, 20)] // exactly
    [InlineData("1234567890", 400, 50, 40)] // never above the greatest
    [InlineData("1234567890", 20, 50, 8)] // never below the least
    [InlineData("aaa bbb", 66, 100, 40)] // two lines of three letters
    public void The_largest_fitting_size_is_taken(string text, float width, float height, float size)
    {
        var label = Make(text, size: 10, width, height);
        (label.MinSize, label.MaxSize) = (8, 40);
        Assert.Equal(size, label.Size, 0.01f);

        // The size must follow a change of the rectangle, not stay as first worked out.
        label.Object.Rect!.SetSize(5000, 5000);
        Assert.Equal(40, label.Size, 0.01f);
    }

    [Fact]
    public void Counting_allocates_nothing()
    {
        var label = Make("0", size: 10, width: 100, height: 20);
        (label.MinSize, label.MaxSize) = (8, 40);
        var from = 1_000_000;
        // A first round outside the measurement lets buffers grow. The measured one starts 1,000
        // higher, so its texts are new ones.
        Count(label, from);
        Assert.Equal(0, Allocations.In(() => Count(label, from += 1_000)));
        Assert.Equal($"{from + 99:N0}", label.Text);

        static void Count(Label label, long from)
        {
            Span<char> text = stackalloc char[32];
            for (var i = 0; i < 100; i++)
            {
                (from + i).TryFormat(text, out var length, "N0");
                // The digits go in as a span; making a string of them would allocate at each
                // count.
                label.SetText(text[..length]);
                _ = label.TextWidth;
            }
        }
    }

    [Fact]
    public void Equal_styles_are_one()
    {
        // Has the same content in a collection of its own, so equality and hash code must go by
        // the content and not by the reference.
        var same = Plain with { Fill = [(0, Rgba.White)] };
        Assert.Equal(Plain, same);
        Assert.Equal(Plain.GetHashCode(), same.GetHashCode());
        Assert.NotEqual(Plain, Plain with { Fill = [(0, Rgba.Black)] });
    }

    /// <summary>
    /// A width of 0 breaks no lines, which suits the tests that just measure the width.
    /// </summary>
    private Label Make(string text, float size, float width = 0, float height = 0, bool tags = true)
    {
        var thing = driver.World.Scene.Create("Label");
        thing.AddRect().SetSize(width, height);
        return thing.Add(new Label { Style = Plain, Text = text, Size = size, Tags = tags });
    }
}
