namespace Velmarin.Platform;

public enum TextAnchor
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

/// <summary>How glyphs look. Widths and offsets are parts of the font size.</summary>
public sealed record TextStyle
{
    /// <summary>Resource path of the font, as "Fonts/LilitaOne".</summary>
    public required string Font { get; init; }

    /// <summary>Vertical gradient over the capital height, from the top: (stop, colour).</summary>
    public required IReadOnlyList<(float Stop, Rgba Color)> Fill { get; init; }
    public Rgba Outline { get; init; } = Rgba.Clear;
    public Rgba Lip { get; init; } = Rgba.Clear;

    /// <summary>Stroke in all, half of it outside.</summary>
    public float OutlineWidth { get; init; }
    public float LipHeight { get; init; }

    /// <summary>Strength of the soft shadow below, 0 = none.</summary>
    public float Shadow { get; init; }

    /// <summary>A bright line inside the upper edges; from size 64 a rounded bevel.</summary>
    public bool Shine { get; init; }

    /// <summary>Bright rim around the outline, in units at size 100; clear = none.</summary>
    public Rgba Rim { get; init; } = Rgba.Clear;
    public float RimWidth { get; init; }
    public float Spacing { get; init; }
}

/// <summary>Any text of the game.</summary>
public sealed partial class Label : Graphic
{
    public string Text { get; set; } = "";

    /// <summary>Compares first; the same text again costs nothing.</summary>
    public void SetText(ReadOnlySpan<char> text) => throw new NotImplementedException();
    public required TextStyle Style { get; set; }
    public float Size { get; set; } = 24;

    /// <summary>With MaxSize above 0 the largest size that fits is taken, readable as Size.</summary>
    public float MinSize { get; set; }
    public float MaxSize { get; set; }
    public TextAnchor Anchor { get; set; } = TextAnchor.MiddleCenter;
    public bool Tags { get; set; } = true;
    public bool Wrap { get; set; } = true;
    public float TextWidth => throw new NotImplementedException();
    public float TextHeight => throw new NotImplementedException();
    protected internal override void Draw(DrawList list) => throw new NotImplementedException();
}
