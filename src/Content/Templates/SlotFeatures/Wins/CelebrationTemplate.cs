/*
 * Builds the windows for big, mega and huge wins and for a tournament prize, all from one Build
 * method that a CelebrationLook steers. Build lays rays, lights, coins, finale and heap into the
 * popup, then the panel with title, amounts and buttons, and at last adds the WinShow and the view
 * that drive them. Two clips carry the time line: Counting reveals the skip button, and Collecting
 * calls WinShow.Finish. The fireball is a template of its own, which each window loads by its path
 * while it is built.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Tournaments;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Builds the windows that celebrate great wins.</summary>
public static class CelebrationTemplate
{
    /// <summary>
    /// Register stores the fireball here and Build loads it from here, so it has to be registered
    /// before a window is built.
    /// </summary>
    private const string FireballPath = "Features/Fireball";
    private const float AmountSize = 84;
    private const float SkipAfter = 0.9f;
    private const float RisingWay = 40;
    private const int InFront = 5; // of the panel

    private static readonly CelebrationLook Big = new()
    {
        Name = "BigWin",
        Seconds = 4,
        AmountScale = 1.3f,
        Rays = "rays-gold",
        Heap = "coin-heap-low",
        AddTitle = CelebrationTitles.Big,
        Coins = 12,
    };

    private static readonly CelebrationLook Mega = new()
    {
        Name = "MegaWin",
        Seconds = 6,
        AmountScale = 1,
        Rays = "rays-magenta",
        Heap = "coin-heap-middle",
        AddTitle = CelebrationTitles.Mega,
        Coins = 20,
        HasFireworks = true,
    };

    private static readonly CelebrationLook Huge = new()
    {
        Name = "HugeWin",
        Seconds = 7.2f,
        AmountScale = 1.7f,
        Rays = "rays-cyan",
        Heap = "coin-heap-high",
        AddTitle = CelebrationTitles.Huge,
        Coins = 30,
        HasFireworks = true,
        HasConfetti = true,
    };

    private static readonly CelebrationLook Prize = new()
    {
        Name = "TournamentPrize",
        Seconds = 4,
        AmountScale = 1.4f,
        Rays = "rays-magenta",
        Heap = "coin-heap-low",
        AddTitle = CelebrationTitles.Prize,
        Coins = 14,
        HasFireworks = true,
        HasConfetti = true,
        AmountY = 622,
        CollectY = 798,
        Collect = "COLLECT",
    };

    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<BigWinPopupView>(() => Build<BigWinPopupView>(Big));
        catalogue.Screen<MegaWinPopupView>(() => Build<MegaWinPopupView>(Mega));
        catalogue.Screen<HugeWinPopupView>(() => Build<HugeWinPopupView>(Huge));
        catalogue.Template(FireballPath, BuildFireball);
    }

    /// <summary>The prize of a tournament, whose emblem stands on the frame.</summary>
    public static SceneObject BuildPrize()
    {
        var popup = Build<SocialPrizePopupView>(Prize);
        var view = popup.Get<SocialPrizePopupView>()!;
        // The emblem hangs on the panel after the common parts, 72 units above the middle of the
        // amount: 622 - 72 = 550 from the upper edge. The picture for "junior" is only the first
        // one; the view gets the others in Emblems.
        view.Emblem = view.Panel.AddImage(Ranks.Emblem("junior"), Canvas.At(270, Prize.AmountY - 72), new(84));
        view.Emblems = Ranks.Emblems();
        return popup;
    }

    /// <summary>
    /// T decides only which view drives the window; everything seen comes from the look. The clips
    /// find the view by its base type WinCelebrationView, hence the constraint.
    /// </summary>
    private static SceneObject Build<T>(CelebrationLook look)
        where T : WinCelebrationView, new()
    {
        var popup = Boxes.NewScreen(look.Name);
        var amountAt = Canvas.At(270, look.AmountY);
        AddRays(look, popup);
        var (left, right) = (AddSideLight(popup, -1), AddSideLight(popup, 1));
        var shower = AddShower(look, popup);
        var finale = AddFinale(look, popup);
        var heap = popup.AddSprite("celebrations/" + look.Heap, Canvas.At(270, 960));

        var panel = popup.AddCover("Panel");
        // As large as the screen, so a tap anywhere counts as a skip. The Counting clip switches
        // it on after 0.9 seconds, which keeps an early tap from ending the show at once.
        var skip = panel.AddBox("Skip", default, new(Screen.Width, Screen.Height)).Add<Button>();
        skip.TakesKeys = true;
        // The hint stands 109 units below the amount, at 541 + 109 = 650 from the upper edge for a
        // big win, where the collect button at 676 comes later.
        skip.Object.AddText("TAP TO SKIP", TextStyles.White, 20, amountAt - new Vector2(0, 109)).Object.Add(new Breathing { Least = 0.4f, Most = 1, Seconds = 1.4f });
        var winLight = AddLight(panel.AddImage("ui/glow", amountAt, new(760, 420)), "#FFB238");
        var title = panel.AddCover("Title");
        look.AddTitle(title);
        Effects.Twinkles(panel.AddBox("Stars", Canvas.At(270, 290), default), new(440, 300), perSecond: 4);

        panel.AddImage("celebrations/amount-frame", amountAt, new(470, 132));
        panel.AddImage("celebrations/amount-jewel", amountAt + new Vector2(0, 64));
        // Two labels in the same place: one counts, the other shows the final sum. WinShow gives
        // the counting one the size of the final one, so both must be built alike.
        var amount = AddAmount(look, panel, amountAt);
        var final = AddAmount(look, panel, amountAt);
        var collect = panel.AddButton("Collect", look.Collect, ButtonColor.Green, Canvas.At(270, look.CollectY), new(424, 86));
        collect.Text().MaxSize = 48;
        collect.CallEachTime(RisingWay);
        var (twice, twiceText) = AddDouble(panel);
        // An inactive parent, so whatever is kept in it stays unseen.
        var pool = popup.Child("Pool");
        pool.Active = false;

        var show = popup.Add(new WinShow
        {
            Amount = amount,
            FinalAmount = final,
            Heap = heap.Object,
            HeapHeight = heap.Sprite!.Size.Y,
            Seconds = look.Seconds,
            Shower = shower,
            Finale = finale,
            Sounds = popup.Add<Celebration>(),
            Title = title,
        });
        // Takes the parts made above, so it comes after them. The order of the clips matters:
        // Counting is the first, and WinShow.Finish belongs to the second.
        var view = popup.Add(new T
        {
            Panel = panel,
            CoinsText = amount.Object.Add<TextHelper>(),
            CoinsTextFinal = final.Object.Add<TextHelper>(),
            Animations = popup.Add(new AnimationBasic { Animations = [Counting(), Collecting()] }),
            SkipButton = skip,
            CollectButton = collect,
            DoubleButton = twice,
            DoubleButtonText = twiceText,
            FireballTemplates = [World.Current.Resources.Load<Template>(FireballPath)!],
            Pool = pool,
            positonEndEffect = panel.AddBox("Goal", amountAt, default),
            LeftLight = left,
            RightLight = right,
            WinLight = winLight,
        });
        // WinShow begins only if Prepare was called since it was last enabled. Tied to this
        // signal, the show starts anew for each initialised window, but neither while it is being
        // built here nor when the popup is merely hidden and shown again.
        view.SignalInitComplete.Add(show.Prepare);
        return popup;
    }

    private static void AddRays(CelebrationLook look, SceneObject popup)
    {
        var middle = Canvas.At(270, 300);
        var glow = popup.Child("Glow");
        glow.LocalPosition = new(middle, 0);
        Effects.Glow(glow, Rgba.Hex("#FF5AE0"), 3.6f, 0.4f, 0.65f);
        var rays = popup.Child("Rays");
        rays.LocalPosition = new(middle, 0);
        Effects.Rays(rays, "celebrations/" + look.Rays, 1.9f, 0.85f);
    }

    /// <summary>
    /// One picture serves both edges: side is -1 for the left and 1 for the right, and the negative
    /// sign in the scale mirrors it, giving 1.5 on the left and -1.5 on the right.
    /// </summary>
    private static DynamicMaterial AddSideLight(SceneObject popup, int side)
    {
        var light = popup.AddSprite("celebrations/side-light", new(side * Screen.Width / 2, 0));
        light.Object.LocalScale = new(-side * 1.5f, 1.2f, 1);
        return AddLight(light, "#FFFFFF");
    }

    private static DynamicMaterial AddLight(Graphic picture, string color)
    {
        (picture.Material, picture.Color) = (KitMaterials.Light, Rgba.Hex(color));
        return picture.Object.Add<DynamicMaterial>();
    }

    /// <summary>Large at the scale to which the view lets it swell.</summary>
    private static Label AddAmount(CelebrationLook look, SceneObject panel, Vector2 at)
    {
        // Size and box are divided by the scale that the view applies later, so every look ends at
        // the same size. For a big win 84 / 1.3 is about 64.6, which grows back to 84; the width
        // of 404 shrinks to about 311 and returns likewise.
        var amount = panel.AddText("", TextStyles.Gold, AmountSize / look.AmountScale, at, new Vector2(404, AmountSize * 1.3f) / look.AmountScale);
        amount.Order = 1; // fireballs pass behind it
        return amount;
    }

    /// <summary>Coins in three depths: dim ones far behind, sharp ones, and some close to the eye.</summary>
    private static SceneObject AddShower(CelebrationLook look, SceneObject popup)
    {
        // The look's Coins is the rate of the near layer, and the far one gets half as many again:
        // 12 and 18 a second for a big win. The close coins keep 0.4 a second on each side
        // whatever the look.
        var shower = popup.Child("Shower");
        Add("Far", look.Coins * 1.5f, (20, 34), (150, 260), 0, Rgba.Hex("#B08090"));
        Add("Near", look.Coins, (42, 72), (280, 460), 0, Rgba.White);
        foreach (var side in new[] { -1, 1 })
        {
            var close = Add("Close", 0.4f, (150, 200), (520, 700), InFront + 1, Rgba.White);
            // Frame rate 0 with a random frame gives each coin one of the three blurred pictures,
            // which it keeps instead of spinning.
            close.Setup = close.Setup with
            {
                Frames = [.. Enumerable.Range(1, 3).Select(number => World.Current.Resources.Sprite($"celebrations/coin-blurred-{number}"))],
                FrameRate = 0,
                RandomFrame = true,
            };
            // A strip only 40 wide whose middle lies 24 beyond the screen's edge, so of coins 150
            // to 200 in size just a part reaches into the picture.
            close.ShapeSize = new(40, 0);
            close.Object.LocalPosition += new Vector3(side * (Screen.Width / 2 + 24), 0, 0); // the amount stays free
        }

        return shower;

        Particles Add(string name, float rate, (float, float) size, (float, float) speed, int order, Rgba color)
        {
            var on = shower.Child(name);
            // Starts 130 above the upper edge: even a coin of 200, which reaches 100 from its
            // middle, comes into being out of sight.
            on.LocalPosition = new(0, Screen.Height / 2 + 130, 0);
            var coins = Effects.CoinRain(on, float.PositiveInfinity);
            // Without gravity a coin keeps the speed drawn for it. Its life must last for the
            // whole fall: in 7 seconds the slowest, at 150, covers 1050 units.
            coins.Setup = coins.Setup with { Rate = rate, Size = size, Speed = speed, Gravity = default, Life = (7, 7), Most = 200 };
            (coins.Order, coins.Color) = (order, color);
            return coins;
        }
    }

    private static (Button Button, Label Amount) AddDouble(SceneObject panel)
    {
        var button = panel.AddButton("Double", "DOUBLE", ButtonColor.Gold, Canvas.At(270, 770), new(424, 78), "icons/coins-video");
        // The word moves 40 to the left to make room for the amount at 112 on the right. The
        // amount is put on the button's Face, so it moves along with it.
        button.Text().Object.Rect!.AnchoredPosition = new(-40, 4);
        button.CallEachTime(RisingWay, delay: 0.1f);
        return (button, button.Object.Find("Face")!.AddText("", TextStyles.OnGold, 30, new(112, 4), new(170, 44)));
    }

    private static SceneObject AddFinale(CelebrationLook look, SceneObject popup)
    {
        // Stays inactive until WinShow.Finish switches it on, so none of its effects is spent
        // while the amount still counts. The fountains stand 40 below the lower edge and get half
        // the look's Seconds, 2 for a big win and 3.6 for a huge one.
        var finale = popup.Child("Finale");
        foreach (var side in new[] { -1, 1 })
        {
            var on = finale.Child("Fountain");
            on.LocalPosition = new(side * 190, -Screen.Height / 2 - 40, 0);
            Effects.CoinFountain(on, 820, look.Seconds / 2);
        }

        if (look.HasFireworks)
            Effects.Fireworks(finale.AddBox("Fireworks", Canvas.At(270, 250), default), new(480, 330), 6);
        if (look.HasConfetti)
            Effects.Confetti(finale.AddBox("Confetti", Canvas.At(270, -60), default), 6);
        finale.Active = false;
        return finale;
    }

    /// <summary>
    /// Its one event falls on the very end of the clip, as both use SkipAfter; changing one alone
    /// could put the event past the end.
    /// </summary>
    private static Clip Counting() => new()
    {
        Name = "Counting",
        Length = SkipAfter,
        Events =
        [
            new(SkipAfter, popup => popup.Get<WinCelebrationView>()!.SkipButton.Object.Active = true),
        ],
    };

    /// <summary>
    /// The event at 0 starts the finale in the moment the clip begins, not after its second has
    /// passed.
    /// </summary>
    private static Clip Collecting() => new()
    {
        Name = "Collecting",
        Length = 1,
        Events = [new(0, popup => popup.Get<WinShow>()!.Finish())],
    };

    // Its tail points away from where it flies to.
    private static SceneObject BuildFireball()
    {
        var fireball = new SceneObject("Fireball");
        var trail = fireball.AddSprite("celebrations/fireball-trail", scale: 0.7f);
        var ball = fireball.AddSprite("celebrations/fireball", scale: 0.62f);
        trail.Material = KitMaterials.Light;
        trail.Object.LocalAngle = ball.Object.LocalAngle = 180;
        return fireball;
    }
}
