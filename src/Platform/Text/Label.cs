namespace Velmarin.Platform;

public enum TextAnchor
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>
/// Any text of the game, placed in its object's rectangle (without one: at its place, never wrapped or shrunk).
/// Capitals stand in the middle of their line, so one line in the middle looks centred.
/// </summary>
public sealed partial class Label : Graphic
{
    private const float SizeStep = 0.5f;
    private readonly TextLayout layout = new();
    private char[] letters = [];
    private int length;
    private string? text = "";
    private float size = 24;
    private float fitted;
    private bool arranged;
    private Vector2 arrangedIn;

    public string Text
    {
        get => text ??= new string(letters, 0, length);
        set
        {
            value ??= "";
            if (SetLetters(value))
                text = value;
        }
    }

    /// <summary>The text without making a string of it.</summary>
    public ReadOnlySpan<char> Letters => letters.AsSpan(0, length);

    public required TextStyle Style
    {
        get;
        set
        {
            if (ReferenceEquals(field, value))
                return;
            field = value;
            glyphs = null;
            arranged = false;
        }
    }

    /// <summary>Height of the font in units; what fits while <see cref="MaxSize"/> is above 0.</summary>
    public float Size
    {
        get
        {
            if (MaxSize <= 0)
                return size;
            Arrange();
            return fitted;
        }
        set => Write(ref size, value);
    }

    /// <summary>With MaxSize above 0 the largest size that fits is taken, readable as Size.</summary>
    public float MinSize { get; set => Write(ref field, value); }
    public float MaxSize { get; set => Write(ref field, value); }
    public TextAnchor Anchor { get; set; } = TextAnchor.MiddleCenter;

    /// <summary>Reads colour and size tags; off for texts that players wrote.</summary>
    public bool Tags { get; set => Write(ref field, value); } = true;

    /// <summary>Breaks lines at spaces; a word or number is never broken.</summary>
    public bool Wrap { get; set => Write(ref field, value); } = true;

    /// <summary>Makes wrapped lines about equally long: no word is left alone in the last one.</summary>
    public bool EvenLines { get; set => Write(ref field, value); }

    /// <summary>Bows the text up by about so many units: 8 to 12 for great names.</summary>
    public float Bend { get; set; }

    /// <summary>Lifts single letters by so many units, in their order: great words drop in letter by letter and still share one outline.</summary>
    public float[] Lifts { get; set; } = [];

    public float TextWidth
    {
        get
        {
            Arrange();
            return layout.Width;
        }
    }

    public float TextHeight
    {
        get
        {
            Arrange();
            return layout.Height;
        }
    }

    /// <summary>Compares first; the same text again costs nothing.</summary>
    public void SetText(ReadOnlySpan<char> text)
    {
        if (SetLetters(text))
            this.text = null; // made again when somebody reads it
    }

    /// <summary>Where the character at an index begins, in the object's units: for carets.</summary>
    internal float XOf(int index)
    {
        Arrange();
        return layout.Lines.IsEmpty ? 0 : LineX(Area, layout.Lines[0]) + layout.XOf(index);
    }

    private RectF Area => Owner?.Rect?.Area ?? default;

    private bool SetLetters(ReadOnlySpan<char> value)
    {
        if (value.SequenceEqual(Letters))
            return false;
        if (value.Length > letters.Length)
            letters = new char[Math.Max(16, value.Length * 3 / 2)];
        value.CopyTo(letters);
        length = value.Length;
        arranged = false;
        return true;
    }

    private void Write<T>(ref T field, T value)
        where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        arranged = false;
    }

    /// <summary>Places the glyphs anew when the text, its settings or the rectangle changed.</summary>
    private void Arrange()
    {
        var area = Area;
        var room = new Vector2(area.Width, area.Height);
        if (arranged && room == arrangedIn)
            return;
        fonts ??= World.Current.Get<Fonts>();
        glyphs ??= fonts.Glyphs(Style);
        if (!arranged)
            layout.Read(letters.AsSpan(0, length), glyphs.Face, Style, Tags);
        fitted = size;
        if (MaxSize > 0)
            fitted = LargestFitting(room);
        layout.Arrange(fitted, Wrap ? room.X : 0);
        if (EvenLines && Wrap && layout.Lines.Length > 1)
            ArrangeEvenly(room.X);
        (arranged, arrangedIn, resolved) = (true, room, false);
    }

    /// <summary>In the narrowest room that needs no more lines.</summary>
    private void ArrangeEvenly(float width)
    {
        const float Precision = 2;
        var lines = layout.Lines.Length;
        var (fails, fits) = (0f, width);
        while (fits - fails > Precision)
        {
            var middle = (fits + fails) / 2;
            layout.Arrange(fitted, middle);
            if (layout.Lines.Length > lines)
                fails = middle;
            else
                fits = middle;
        }

        layout.Arrange(fitted, fits);
    }

    private float LargestFitting(Vector2 room)
    {
        if (room.X <= 0 || Fits(MaxSize, room))
            return MaxSize;
        // Half units: a counting number then stays with few sizes, each of which is baked.
        var (fits, fails) = ((int)MathF.Ceiling(MathF.Max(MinSize, 1) / SizeStep), (int)MathF.Ceiling(MaxSize / SizeStep));
        while (fails - fits > 1)
        {
            var middle = (fits + fails) / 2;
            if (Fits(middle * SizeStep, room))
                fits = middle;
            else
                fails = middle;
        }

        return MathF.Min(fits * SizeStep, MaxSize);
    }

    private bool Fits(float tried, Vector2 room)
    {
        layout.Arrange(tried, Wrap ? room.X : 0);
        // The empty parts of the outer lines' boxes may stick out.
        var air = (glyphs!.Face.LineHeight - 0.9f) * tried;
        return layout.Width <= room.X + 0.01f && (room.Y <= 0 || layout.Height - air <= room.Y + 0.01f);
    }

    private float LineX(in RectF area, in TextLine line) => ((int)Anchor % 3) switch
    {
        0 => area.X,
        1 => area.X + (area.Width - line.Width) / 2,
        _ => area.Right - line.Width,
    };

    private float TextTop(in RectF area) => ((int)Anchor / 3) switch
    {
        0 => area.Top,
        1 => area.Y + (area.Height + layout.Height) / 2,
        _ => area.Y + layout.Height,
    };
}
