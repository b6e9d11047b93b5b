namespace Velmarin.Game.UiToolkit;

/// <summary>
/// The screen as it was, laid over what comes next; it fades and then ends itself. The pointer goes through it, and pictures
/// of the screen show what is behind it.
/// </summary>
public sealed class ScreenCurtain : Component
{
    private const int InFront = 900; // below notices
    private const double LongestStep = 1 / 30.0; // the new screen's first frames take long: its fading isn't to be over by then

    private readonly Sprite picture;
    private readonly ImageGraphic image;
    private double time;

    private ScreenCurtain(ImageGraphic image, Sprite picture) => (this.image, this.picture) = (image, picture);

    /// <summary>None while nothing covers the screen.</summary>
    public static ScreenCurtain? Instance => World.Current.Peek<ScreenCurtain>();

    /// <summary>The frame whose beginning it shows.</summary>
    public long Frame { get; } = World.Current.Clock.FrameNumber;

    public float Seconds { get; set; }

    /// <summary>To which scale it grows while it fades.</summary>
    public float Growth { get; set; } = 1;

    /// <summary>Makes room on the card for the first one, for one that comes while it still fades, and for the picture behind their windows.</summary>
    public static void Prepare()
    {
        using var first = Capture();
        using var second = Capture();
        ScreenshotHelper.TakeScreenshot().Texture.Dispose();
    }

    /// <summary>Takes the place of the one before, which is in the new picture.</summary>
    public static ScreenCurtain Draw(SceneObject canvas)
    {
        var before = Instance;
        var picture = new Sprite(Capture());
        before?.Object.Destroy();
        var cover = canvas.Child("Curtain");
        cover.AddRect().Fill();
        var curtain = cover.Add(new ScreenCurtain(cover.Add(new ImageGraphic { Sprite = picture }), picture));
        World.Current.Set(curtain);
        curtain.HangOver(canvas);
        World.Current.Graphics.KeepPicture();
        return curtain;
    }

    /// <summary>Stays whole for so long, unless it fades already.</summary>
    public void Wait(float seconds)
    {
        if (time <= 0)
            time = -seconds;
    }

    public void HangOver(SceneObject canvas)
    {
        Object.SetParent(canvas);
        Object.ToFront();
        image.Order = InFront;
    }

    /// <summary>What arrives by itself is seen at once, all behind it softly.</summary>
    public void HangBehind(SceneObject arriving)
    {
        Object.SetParent(arriving.Parent);
        Object.SiblingIndex = arriving.SiblingIndex;
        image.Order = 0;
    }

    protected override void Step()
    {
        base.Step();
        time += Math.Min(World.Current.Clock.RealDelta, LongestStep);
        var part = MathF.Max((float)(time / Seconds), 0);
        if (part >= 1)
        {
            Object.Destroy();
            return;
        }

        var gone = Tweens.Evaluate(Ease.OutQuad, part);
        image.Color = Rgba.White.Fade(1 - gone);
        var scale = 1 + (Growth - 1) * gone;
        Object.LocalScale = new(scale, scale, 1);
    }

    private static Texture Capture()
    {
        var screen = World.Current.Screen; // no more pixels than are seen: room for a large picture takes the card a while
        return World.Current.Graphics.Capture(Math.Min(screen.PixelWidth, (int)Screen.Width), Math.Min(screen.PixelHeight, (int)Screen.Height));
    }

    protected override void HandleDestroyed()
    {
        picture.Texture.Dispose();
        base.HandleDestroyed();
    }
}
