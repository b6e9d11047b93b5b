namespace Velmarin.Desktop.Shots;

/// <summary>Every second frame of a scenario, for one sheet: motion can be judged by it.</summary>
internal sealed class Recording
{
    /// <summary>Of the window while it is recorded: small, so that a sheet can be looked at as a whole.</summary>
    public static readonly (int Width, int Height) Size = (270, 480);

    private const int InRow = 10;
    private const int Gap = 4;
    private const double FrameSeconds = 2 / 60.0;
    private readonly List<Pixels> pictures = [];
    private int frame;
    private int most = Pictures(1.5);
    private bool isWaiting = true;

    /// <summary>True from its start until it is full.</summary>
    public bool IsRunning => !isWaiting && pictures.Count < most;

    /// <summary>Whether the coming frame has to be drawn.</summary>
    public bool Wants => frame % 2 == 0 && (isWaiting || IsRunning);

    /// <summary>Drops what was before. Without a start the last frames before the scenario's end remain.</summary>
    public void Start(double seconds)
    {
        pictures.Clear();
        (frame, most, isWaiting) = (0, Pictures(seconds), false);
    }

    /// <summary>Called after each frame.</summary>
    public void Add(World world)
    {
        if (Wants)
        {
            if (pictures.Count == most)
                pictures.RemoveAt(0);
            Write(world.Debug, $"{frame}");
            pictures.Add(world.Graphics.ReadWindow()!);
        }

        frame++;
    }

    /// <summary>The frames from left to right, row by row.</summary>
    public Pixels ToSheet()
    {
        var (width, height) = (pictures[0].Width, pictures[0].Height);
        var (columns, rows) = (Math.Min(InRow, pictures.Count), (pictures.Count + InRow - 1) / InRow);
        var sheet = new Pixels(columns * (width + Gap) - Gap, rows * (height + Gap) - Gap, new byte[(columns * (width + Gap) - Gap) * (rows * (height + Gap) - Gap) * 4]);
        for (var i = 0; i < pictures.Count; i++)
        {
            var (left, low) = (i % InRow * (width + Gap), (rows - 1 - i / InRow) * (height + Gap)); // the lowest line comes first
            for (var y = 0; y < height; y++)
                pictures[i].Data.AsSpan(y * width * 4, width * 4).CopyTo(sheet.Data.AsSpan(((low + y) * sheet.Width + left) * 4));
        }

        return sheet;
    }

    private static int Pictures(double seconds) => Math.Max(1, (int)Math.Round(seconds / FrameSeconds));

    private static void Write(DebugGui debug, string text)
    {
        debug.TextSize = 40;
        foreach (var (shift, color) in new[] { (3, Rgba.Black), (0, Rgba.White) })
        {
            debug.TextColor = color;
            debug.Label(new RectF(8 + shift, Screen.Height - 48 + shift, 120, 44), text);
        }
    }
}
