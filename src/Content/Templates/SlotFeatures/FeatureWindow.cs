using Velmarin.Game.Foundation;

namespace Velmarin.Content;

/// <summary>What the windows of all feature games are made of, and the counter of free spins on the control strip.</summary>
public static class FeatureWindow
{
    private const int AboveReels = 2000;

    /// <summary>The place of a feature's windows, in front of reels and bars, with the blurred machine behind them.</summary>
    public static (SceneObject Windows, ImageGraphic Background) AddWindows(this SceneObject feature, Rgba tint)
    {
        var windows = feature.AddCover("Windows");
        windows.Add(new SortGroup { Order = AboveReels });
        var background = windows.AddCover("Background").Add(new ImageGraphic { Color = tint, StopsPointer = true });
        background.Object.AddImage("ui/glow", Canvas.At(270, 900), new(900, 520)).Color = Rgba.Black.Fade(0.8f); // over the blurred spin button
        background.Object.Active = false;
        return (windows, background);
    }

    /// <summary>A window with its turning rays; all else comes in front of them.</summary>
    public static SceneObject AddWindow(this SceneObject windows, string name, float raysAt = 440, string rays = "rays-gold")
    {
        var window = windows.AddCover(name);
        Effects.Rays(window.AddBox("Rays", Canvas.At(270, raysAt), default), "celebrations/" + rays, 1.9f, 0.7f);
        return window;
    }

    /// <summary>The same in the machine's own frame, with its crest and a banner.</summary>
    /// <param name="art">Path of the machine's pictures.</param>
    public static SceneObject AddFramedWindow(this SceneObject windows, string name, string art, string banner, string rays = "rays-gold", float crestAt = 214)
    {
        var window = windows.AddWindow(name, rays: rays);
        window.AddSprite(art + "crest", Canvas.At(270, crestAt), 1.35f);
        window.AddImage(art + "window", Canvas.At(270, 476));
        window.AddBanner(art, banner, Canvas.At(270, 294), 1.08f);
        return window;
    }

    /// <summary>The green button, which comes up when it may be pressed.</summary>
    public static Button AddClaim(this SceneObject window, string text, float y = 822)
    {
        var button = window.AddButton("Claim", text, ButtonColor.Green, Canvas.At(270, y), new(330, 84), off: OffLook.Late);
        button.Text().MaxSize = 44;
        button.Object.Add(new LateButton { Button = button });
        return button;
    }

    /// <summary>The button that collects what free spins have won.</summary>
    public static Button AddCollect(this SceneObject window, float y = 822)
    {
        var button = window.AddClaim("COLLECT", y);
        window.Add(new WinOrNothing { Show = hasWon => button.Text().Text = hasWon ? "COLLECT" : "CONTINUE" });
        return button;
    }

    /// <summary>A window's title. The one that tells a total win has kinder words for spins that won nothing.</summary>
    /// <param name="art">Path of the machine's pictures.</param>
    public static void AddBanner(this SceneObject window, string art, string banner, Vector2 at, float scale = 1)
    {
        var title = window.AddSprite(art + banner, at, scale).Object;
        title.Add(new LightSweep { Every = 2.5f });
        if (banner != "banner-end")
            return;
        var words = window.AddSprite(art + "banner", at, scale).Object;
        words.AddText("BETTER LUCK NEXT TIME!", TextStyles.Gold, 30, default, new(290, 44));
        window.Add(new WinOrNothing { Show = hasWon => (title.Active, words.Active) = (hasWon, !hasWon) });
    }

    /// <summary>The gold frame with the sum that counts up, and its sounds. Coins shoot up at both sides.</summary>
    public static TextHelper AddAmount(this SceneObject window, float y = 612) => window.AddSum(window.AddAmountFrame(y), 84, default, new(410, 110));

    /// <summary>That frame alone.</summary>
    public static SceneObject AddAmountFrame(this SceneObject window, float y)
    {
        var frame = window.AddBox("Amount", Canvas.At(270, y), new(480, 140));
        frame.FillWith("celebrations/amount-frame");
        frame.AddImage("celebrations/amount-jewel", new(0, 67));
        return frame;
    }

    /// <summary>The sum alone, on a part of the window. A great one is celebrated: free spins have no other moment for it.</summary>
    public static TextHelper AddSum(this SceneObject window, SceneObject on, float size, Vector2 at, Vector2 room)
    {
        foreach (var x in (ReadOnlySpan<float>)[70, 470])
        {
            var coins = window.AddBox("Coins", Canvas.At(x, 1010), default);
            Effects.CoinFountain(coins, 860, 4, spread: 4, perSecond: 26);
            coins.SiblingIndex = 1; // before the rays, behind all that is read
            window.Add(new WinOrNothing { Show = hasWon => coins.Active = hasWon });
        }

        var amount = on.AddText("", TextStyles.Gold, size, at, room).Object.Add<TextHelper>();
        var reward = window.Add(new RewardWindow { Celebration = window.Add<Celebration>() });
        amount.Object.Add(new LandingNumber { Landed = reward.TellLanding });
        return amount;
    }

    /// <summary>Free spins left, usually in place of the max-bet button, which is of no use meanwhile.</summary>
    /// <param name="numberAt">From the middle of the panel's picture.</param>
    public static (SceneObject Panel, ImageGraphic Picture, TextHelper Count) AddSpinsPanel(
        this SceneObject feature, string picture, Vector2 at, float scale, Vector2 numberAt, float size = 42)
    {
        var panel = feature.AddBox("FreeSpinsCounter", Canvas.At(at.X, at.Y), default);
        panel.LocalScale = new(scale, scale, 1);
        var image = panel.AddImage(picture);
        var count = panel.AddText("", TextStyles.Gold, size, numberAt, new(90, size * 1.15f)).Object.Add<TextHelper>();
        panel.Add(new SpinsBeat { Count = count });
        panel.Active = false;
        return (panel, image, count);
    }
}
