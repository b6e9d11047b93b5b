namespace Velmarin.Content;

/// <summary>Every look that text can have. Sizes and anchors stand at the labels.</summary>
public static class TextStyles
{
    private const string Lilita = "Fonts/LilitaOne";
    private const float LilitaSpace = 0.28f; // its own lets capitals run together
    private const string Fredoka = "Fonts/Fredoka";
    private const string CinzelDecorative = "Fonts/CinzelDecorative";

    public static readonly TextStyle Gold = Make("#3D1003", "#1E0600", (0, "#FFFDE3"), (.34f, "#FFE976"), (.60f, "#FFBE22"), (1, "#F58300"));

    /// <summary>Balances.</summary>
    public static readonly TextStyle Cream = Make("#3D1003", "#1E0600", (0, "#FFFFFF"), (.6f, "#FFF6D8"), (1, "#FFDD9A"));
    public static readonly TextStyle White = Make("#250A52", "#12042E", (0, "#FFFFFF"), (.55f, "#FBF7FF"), (1, "#CFC0FF"));

    /// <summary>Gems.</summary>
    public static readonly TextStyle Cyan = Make("#062A5C", "#03122E", (0, "#F2FFFF"), (.5f, "#8DF3FF"), (1, "#22B7F2"));
    public static readonly TextStyle Green = Make("#0A3A10", "#031B06", (0, "#FAFFE0"), (.5f, "#C8FF6B"), (1, "#4FD51D"));
    public static readonly TextStyle Fire = Make("#4A0505", "#200000", (0, "#FFFBD0"), (.30f, "#FFE14D"), (.58f, "#FF9A12"), (1, "#F0260B"));
    public static readonly TextStyle Rose = Make("#4A0318", "#22000A", (0, "#FFF3F3"), (.5f, "#FFB0B0"), (1, "#FF4A5A"));

    // Labels of the buttons; violet ones take White.
    public static readonly TextStyle OnGreen = Make("#0B5214", "#063A0C", (0, "#FFFFFF"), (.6f, "#FDFFF0"), (1, "#DDF7B0"));
    public static readonly TextStyle OnGold = Make("#8A3A00", "#5A2200", (0, "#FFFFFF"), (.6f, "#FFFBEA"), (1, "#FFE9B0"));
    public static readonly TextStyle OnBlue = Make("#0A3A92", "#062560", (0, "#FFFFFF"), (.6f, "#F4FAFF"), (1, "#C4E2FF"));
    public static readonly TextStyle OnRed = Make("#7A0A22", "#4A0414", (0, "#FFFFFF"), (.6f, "#FFF4F2"), (1, "#FFD0C8"));
    public static readonly TextStyle OnGrey = Make("#3A3354", "#28223C", (0, "#EDE8F8"), (1, "#BDB4D4"));

    /// <summary>Titles on the ruby ribbon of a panel.</summary>
    public static readonly TextStyle Ribbon = Cream with { Outline = Rgba.Hex("#5A0224"), Lip = Rgba.Hex("#3A0116") };

    /// <summary>Sentences, ids and small print: from size 17, without an outline.</summary>
    public static readonly TextStyle Quiet = Plain(Fredoka, "#DCCBFF", "#A98BF0");

    /// <summary>What the player writes.</summary>
    public static readonly TextStyle Written = Plain(Fredoka, "#FFFFFF", "#F4EEFF");

    /// <summary>Dark, on the light ground of a speech panel.</summary>
    public static readonly TextStyle Spoken = Plain(Fredoka, "#4A1F9A", "#2A0C74");

    /// <summary>Small capitals over fields, in the quiet colour.</summary>
    public static readonly TextStyle Caption = Plain(Lilita, "#DCCBFF", "#A98BF0") with { MinSpace = LilitaSpace };

    /// <summary>Dark, on gold.</summary>
    public static readonly TextStyle OnMetal = Plain(Lilita, "#4A1C00", "#2A0C00") with { MinSpace = LilitaSpace };

    /// <summary>White without an outline: badges and tags.</summary>
    public static readonly TextStyle Badge = Plain(Lilita, "#FFFFFF", "#F4EEFF") with { MinSpace = LilitaSpace };

    // Names of machines, with a bright rim.
    public static readonly TextStyle GoldName = Rimmed(Gold, "#FFFFFF", "#A85A06", 3);
    public static readonly TextStyle FireName = Rimmed(Fire, "#FFE38A", "#A85A06", 3.2f);
    public static readonly TextStyle CyanName = Rimmed(Cyan, "#FFFFFF", "#1560CC", 3);
    public static readonly TextStyle BookName = Rimmed(Gold with { Font = CinzelDecorative }, "#FFE38A", "#8A4604", 2.4f);
    public static readonly TextStyle VampireName = Rose with { Font = CinzelDecorative };

    /// <summary>The great words over a big win, from size 180.</summary>
    public static readonly TextStyle BigWin = Rimmed(
        Make("#5A0638", "#3A0226", (0, "#FFFEE8"), (.26f, "#FFE75E"), (.52f, "#FFBA1A"), (.8f, "#FA8600"), (1, "#E65200")) with
        {
            OutlineWidth = 0.1f,
            LipHeight = 0.065f,
        },
        "#FFFBE6", "#A8106A", 2.1f);

    private static TextStyle Make(string outline, string lip, params (float Stop, string Color)[] fill) => new()
    {
        Font = Lilita,
        Fill = [.. fill.Select(stop => (stop.Stop, Rgba.Hex(stop.Color)))],
        Outline = Rgba.Hex(outline),
        Lip = Rgba.Hex(lip),
        OutlineWidth = 0.13f,
        LipHeight = 0.055f,
        Shadow = 0.55f,
        Shine = true,
        MinSpace = LilitaSpace,
    };

    private static TextStyle Plain(string font, string top, string bottom) => new()
    {
        Font = font,
        Fill = [(0, Rgba.Hex(top)), (1, Rgba.Hex(bottom))],
    };

    private static TextStyle Rimmed(TextStyle style, string rim, string low, float width) =>
        style with { Rim = Rgba.Hex(rim), RimLow = Rgba.Hex(low), RimWidth = width };
}
