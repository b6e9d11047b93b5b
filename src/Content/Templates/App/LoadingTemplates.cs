using Velmarin.Game.App;

namespace Velmarin.Content;

/// <summary>What the player sees while he waits.</summary>
public static class LoadingTemplates
{
    /// <summary>Seconds after which a player wants to know that something happens.</summary>
    public const float LongWait = 0.5f;

    private static readonly Rgba Dim = Rgba.Hex("#0A0328B0");

    /// <summary>Takes all taps at once; what it shows comes only when the wait is a long one.</summary>
    public static SceneObject BuildOverlay()
    {
        var root = Boxes.NewScreen("Preloader");
        root.Add(new ImageGraphic { Color = Rgba.Clear, StopsPointer = true });
        var sign = root.AddCover("Sign");
        sign.Add(new ImageGraphic { Color = Dim });
        sign.AddLoadingRing();
        root.Add(new AppearingLate { Thing = sign, After = LongWait });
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
}
