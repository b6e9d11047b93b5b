using Velmarin.Game.App;

namespace Velmarin.Content;

/// <summary>What the player sees while he waits.</summary>
public static class LoadingTemplates
{
    private static readonly Rgba Dim = Rgba.Hex("#0A0328B0");

    /// <summary>Covers everything and takes all taps.</summary>
    public static SceneObject BuildOverlay()
    {
        var root = Boxes.NewScreen("Preloader");
        root.Add(new ImageGraphic { Color = Dim, StopsPointer = true });
        root.AddLoadingRing();
        return root;
    }

    public static SceneObject BuildLoading()
    {
        var root = Boxes.NewScreen("Loading");
        root.AddImage("intro/opening");
        root.AddImage("intro/logo", Canvas.At(270, 230));
        root.AddLoadingRing(Canvas.At(270, 640), 1.3f);
        root.Add<LoadGameLoading>();
        return root;
    }

    public static SceneObject BuildLogin()
    {
        var root = Boxes.NewScreen("Login");
        root.AddImage("intro/opening");
        root.AddImage("intro/logo", Canvas.At(270, 230));
        root.AddText("YOU ARE OFFLINE", TextStyles.White, 30, Canvas.At(270, 480));
        root.Add(new LoadGameLoginScript
        {
            FbLoginButton = root.AddButton("Connect", "CONNECT", ButtonColor.Blue, Canvas.At(270, 700), new(300, 68)),
            GuestButton = root.AddButton("Guest", "PLAY", ButtonColor.Green, Canvas.At(270, 600), new(300, 84)),
        });
        return root;
    }

    /// <summary>The house's sign of waiting: a light runs round the shell.</summary>
    public static SceneObject AddLoadingRing(this SceneObject parent, Vector2 at = default, float scale = 1.2f)
    {
        var ring = parent.AddBox("LoadingRing", at, new(96, 96));
        ring.LocalScale = new(scale, scale, 1);
        ring.AddImage("ui/loading-track");
        ring.AddImage("ui/loading-comet").Object.Add(new Turning { DegreesPerSecond = -270 });
        ring.AddSprite("ui/loading-crest");
        return ring;
    }
}
