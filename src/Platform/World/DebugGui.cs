namespace Velmarin.Platform;

/// <summary>Simple controls over the finished picture: origin top left, y down, units of the screen. They get the pointer before the scene does.</summary>
public sealed class DebugGui
{
    private static readonly Rgba Back = new(0.1f, 0.1f, 0.12f, 0.85f);
    private readonly World world;
    private readonly List<Item> items = [];
    private readonly List<Label> labels = [];
    private Vector2? click; // in screen units, for the next pass
    private TextStyle? style;

    internal DebugGui(World world) => this.world = world;

    /// <summary>The developer switch: off, no component draws here.</summary>
    public bool IsOn { get; set; }

    /// <summary>Resource path of the font for these texts; none = the catalogue's first.</summary>
    public string? Font { get; set; }

    /// <summary>Size of the texts that follow.</summary>
    public float TextSize { get; set; } = 14;

    /// <summary>Colour of the texts that follow.</summary>
    public Rgba TextColor { get; set; } = Rgba.White;

    public void Label(RectF area, string text) => items.Add(new(ToWorld(area), text, TextColor, TextSize, TextAnchor.MiddleLeft, Control: false));

    /// <summary>True in the pass after it was pressed.</summary>
    public bool Button(RectF area, string text) => Button(area, text, Back);

    public bool Button(RectF area, string text, Rgba color)
    {
        items.Add(new(ToWorld(area), null, color, 0, default, Control: true));
        items.Add(new(ToWorld(area), text, TextColor, TextSize, TextAnchor.MiddleCenter, Control: false));
        if (click is not { } at || !area.Contains(at))
            return false;
        click = null;
        return true;
    }

    /// <summary>Answers the new state.</summary>
    public bool Toggle(RectF area, string text, bool on) => Button(area, $"[{(on ? "x" : "  ")}] {text}") != on;

    public void Line(Vector2 from, Vector2 to, Rgba color) => items.Add(new(default, null, color, 0, default, Control: false, ToWorld(from), ToWorld(to)));

    /// <summary>What the last pass has drawn, for tests.</summary>
    public IEnumerable<string> Texts => items.Where(item => item.Text is not null).Select(item => item.Text!);

    /// <summary>A press at this place belongs to a control; it answers in the next pass.</summary>
    internal bool TakePress(Vector2 at)
    {
        foreach (var item in items)
        {
            if (!item.Control || !item.Area.Contains(at))
                continue;
            click = new Vector2(at.X + Screen.Width / 2, Screen.Height / 2 - at.Y);
            return true;
        }

        return false;
    }

    /// <summary>Collects what this frame shows, at its end.</summary>
    internal void Frame()
    {
        items.Clear();
        if (IsOn)
        {
            world.Scene.DrawDebug(this);
            click = null;
        }

        if (world.Log.ErrorCount > 0 && world.Graphics.Order.Update(world.Scene).IsEmpty)
            ShowStartError();
    }

    /// <summary>Adds it to the finished picture.</summary>
    internal void Draw(DrawList list)
    {
        if (items.Count == 0)
            return;
        list.SetClip(0, default);
        var used = 0;
        foreach (var item in items)
        {
            if (item.Text is not null)
                DrawText(list, item, used++);
            else if (item.From != item.To)
                DrawLine(list, item);
            else
                Fill(list, item.Color, new(item.Area.X, item.Area.Y), new(item.Area.Right, item.Area.Y), new(item.Area.Right, item.Area.Top), new(item.Area.X, item.Area.Top));
        }
    }

    // Better than a black picture.
    private void ShowStartError()
    {
        var place = world.Folders is { Logs: var folder } ? $"\n\nThe log is in {folder}" : "";
        var text = $"The game could not start.\n\n{Log.FirstLine(world.Log.Errors[0])}{place}";
        items.Add(new(new RectF(-250, -460, 500, 920), text, Rgba.White, 16, TextAnchor.MiddleLeft, Control: false));
    }

    private void DrawText(DrawList list, in Item item, int index)
    {
        if (index == labels.Count)
        {
            style ??= new TextStyle { Font = Font ?? world.Resources.Catalogue.FirstFile("Fonts") ?? "", Fill = [(0, Rgba.White)] };
            var made = new SceneObject("Debug text").Add(new Label { Style = style, Tags = false });
            made.Object.AddRect();
            labels.Add(made);
        }

        var label = labels[index];
        (label.Text, label.Color, label.Size, label.Anchor) = (item.Text!, item.Color, item.Size, item.Anchor);
        label.Object.Rect!.SetSize(item.Area.Width, item.Area.Height);
        label.Object.LocalPosition = new(item.Area.Center, 0);
        label.Draw(list);
    }

    private static void DrawLine(DrawList list, in Item item)
    {
        var along = Vector2.Normalize(item.To - item.From);
        var side = new Vector2(-along.Y, along.X) * 0.75f;
        Fill(list, item.Color, item.From - side, item.To - side, item.To + side, item.From + side);
    }

    private static void Fill(DrawList list, Rgba color, Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        var quad = list.Quad(null);
        var tint = color.ToVector();
        (quad[0], quad[1], quad[2], quad[3]) = (new(a, default, tint), new(b, default, tint), new(c, default, tint), new(d, default, tint));
    }

    private static Vector2 ToWorld(Vector2 screen) => new(screen.X - Screen.Width / 2, Screen.Height / 2 - screen.Y);

    private static RectF ToWorld(RectF area) => new(area.X - Screen.Width / 2, Screen.Height / 2 - area.Y - area.Height, area.Width, area.Height);

    private readonly record struct Item(RectF Area, string? Text, Rgba Color, float Size, TextAnchor Anchor, bool Control, Vector2 From = default, Vector2 To = default);
}
