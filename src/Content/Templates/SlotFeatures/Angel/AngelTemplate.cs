/*
 * Builds the parts of the angel feature and hands them to the components that run them. Register
 * puts two builders into the catalogue: Build for the jackpot board, beams, small win panel and
 * clouds, and BuildBox for the screen of AngelMysticBoxView. AddCounter stands apart, since it
 * adds the symbol items to a window given by the caller and not under the root of Build.
 * PartingCloud moves the opening clouds by itself once it is enabled.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The angel's counter beside the reels, the beams that fly to it, and the box of light.</summary>
public static class AngelTemplate
{
    private const string Path = "Features/Angel";
    private const string Art = "machines/angel/";
    private const float ItemHeight = 91.5f;
    private const float Side = 214;
    /// <summary>
    /// Faint beams made besides the full one, so the array of beams holds one more than this.
    /// </summary>
    private const int Copies = 3;
    private const int UpperMarks = 3; // the others stand below, between them
    private const float MarkStep = 17;
    /// <summary>
    /// Shared by the rays and the beams of the box screen, so that both take the same time to
    /// appear.
    /// </summary>
    private const float LightSeconds = 0.6f;

    /// <summary>Made with the machine.</summary>
    public static Template Feature { get; } = new(Path, Build);

    public static string[] SoundNames { get; } = ["angel-line", "angel-symbol", "angel-box"];

    /// <summary>
    /// The feature is registered with the same path and builder that the Feature template uses, so
    /// a change to either has to reach both. The box is registered by the type of its view.
    /// </summary>
    public static void Register(Catalogue catalogue)
    {
        catalogue.Template(Path, Build);
        catalogue.Screen<AngelMysticBoxView>(BuildBox);
    }

    /// <summary>Eight places, four on each side of the reels.</summary>
    public static void AddCounter(SceneObject window)
    {
        var counter = window.AddBox("Counter", default, default);
        counter.Add(new SortGroup { Order = WinShade.Order + 1 }); // lit while lines are shown
        foreach (var x in (ReadOnlySpan<float>)[-183, 183])
            counter.AddImage(Art + "divider", new(x, 0));
        var items = new AngelLineCouterItem[AngelLines.Symbols];
        // The first four items go left and the rest right, from top to bottom: rows 0 to 3 stand
        // at 137.25, 45.75, -45.75 and -137.25. Item 5 (i = 4) thus starts the right side at the
        // top. A ninth symbol would fall on the place of the fifth, because the row comes from i %
        // 4.
        for (var i = 0; i < items.Length; i++)
            items[i] = AddItem(counter, i + 1, new(i < 4 ? -Side : Side, ItemHeight * (1.5f - i % 4)));
        var selector = counter.AddImage(Art + "item-select").Object;
        counter.Add(new AngelLineCounter { ItemList = items, SelectorGameObject = selector });
    }

    /// <summary>
    /// Symbols count from 1 here, as in the picture names, while the item for symbol 1 sits at
    /// index 0 of ItemList.
    /// </summary>
    private static AngelLineCouterItem AddItem(SceneObject counter, int symbol, Vector2 at)
    {
        var item = counter.AddBox($"Item{symbol}", at, default);
        item.AddImage(Art + "item");
        var lit = item.AddImage(Art + "item-lit").Object;
        var picture = item.AddImage($"{Art}s{symbol}", new(0, 22), new(46)).Object;
        var lines = new Graphic[AngelLines.Lines];
        for (var i = 0; i < lines.Length; i++)
        {
            // Three marks stand above at x = -17, 0 and 17, and the next two below at -8.5 and
            // 8.5, in the gaps. Other numbers of lines need other offsets to stay centred.
            var place = i < UpperMarks ? new Vector2(MarkStep * (i - 1), -11.2f) : new(MarkStep * (i - UpperMarks - 0.5f), -28.2f);
            // The empty mark stays as the ground. The lit one on the same place goes into
            // LineList, so that the counter item can reach it.
            item.AddImage(Art + "mark-empty", place);
            lines[i] = item.AddImage(Art + "mark-lit", place);
        }

        return item.Add(new AngelLineCouterItem { LineList = lines, ItemImage = picture, Lit = lit });
    }

    private static SceneObject Build()
    {
        var root = new SceneObject("Angel");
        root.Add(new SortGroup { Order = CellTemplate.InFront });
        root.AddRect().SetSize(Screen.Width, Screen.Height);
        var board = root.AddBox("Jackpot", Canvas.At(270, 214), default);
        board.AddImage(Art + "jackpot");
        var jackpot = board.AddText("", TextStyles.Gold, 22, new(0, -6), new(196, 30)).Object.Add<TextHelper>();
        var beams = new CustomLineRenderer[Copies + 1];
        // Runs downwards, so the faintest beam is made first and the full one last: alpha is 0.4 /
        // 3 = 0.13 for beams[3], then 0.2, 0.4 and 1 for beams[0]. The index stays the rank,
        // whatever the order of making.
        for (var i = Copies; i >= 0; i--)
            beams[i] = AddBeam(root, i == 0 ? 1 : 0.4f / i);
        // The values in the braces are worked out before the outer Add runs, so the animator, the
        // win panel and the clouds exist by the time AngelCollecting joins the root.
        root.Add(new AngelCollecting
        {
            AngelLineAnimator = root.Add(new AngelLineAnimator { Beams = beams }),
            MiniWinSymbolPopUp = AddMiniWin(root),
            JackpotText = jackpot,
            IntroCloud = AddClouds(root),
        });
        return root;
    }

    private static CustomLineRenderer AddBeam(SceneObject root, float alpha)
    {
        var place = root.AddBox("Beam", default, default);
        var beam = place.AddImage(Art + "beam", default, new(240, 44));
        (beam.Color, beam.Material) = (Rgba.White.Fade(alpha), KitMaterials.Light);
        // The beam is built hidden and shows once this outer box is made active. The renderer sits
        // on the box and gets the picture inside it as its line.
        place.Active = false;
        return place.Add(new CustomLineRenderer { _Line = beam.Object });
    }

    /// <summary>
    /// The component sits on the outer box, which stays active, and gets the inner panel that
    /// starts switched off. Turning off the outer box instead would turn off the component with it.
    /// </summary>
    private static AngelMiniWinSymbolPopUp AddMiniWin(SceneObject root)
    {
        var place = root.AddBox("MiniWin", Canvas.At(270, 409), default);
        var panel = place.AddBox("Panel", default, default);
        Effects.Rays(panel.AddBox("Rays", new(0, 20), default), "celebrations/rays-gold", 0.9f, 0.7f);
        panel.AddImage(Art + "mini-win");
        var home = panel.AddBox("Middle", new(0, 29), default);
        var container = home.AddBox("Symbol", default, default);
        // The pictures lie on one spot in the container, with symbol n at index n - 1. The spread
        // runs the query once and keeps the objects in an array.
        SceneObject[] symbols = [.. Enumerable.Range(1, AngelLines.Symbols).Select(symbol => container.AddImage($"{Art}s{symbol}", default, new(124)).Object)];
        var coins = panel.AddText("", TextStyles.Gold, 34, new(0, -76), new(196, 44)).Object.Add<TextHelper>();
        coins.Object.Add<LandingNumber>();
        panel.Active = false;
        return place.Add(new AngelMiniWinSymbolPopUp { Symbols = symbols, SymbolContainer = container, MiniWin = panel, ConisText = coins });
    }

    private static SceneObject AddClouds(SceneObject root)
    {
        var clouds = root.AddCover("Clouds");
        // Clouds left of the middle (x below 270) draw off to the left by 460, the others to the
        // right, so the one at 120 goes left and the one at 410 goes right. Each starts by itself
        // through its PartingCloud.
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(120, 300, 1.6f), (430, 340, 1.7f), (150, 500, 1.8f), (410, 560, 1.6f)])
            clouds.AddSprite(Art + "cloud", Canvas.At(x, y), scale).Object.Add(new PartingCloud { Way = x < 270 ? -460 : 460 });
        return clouds;
    }

    /// <summary>
    /// Builds both states of the box, closed and open, on the same place, and gives them to the
    /// view as Closed and Opened. The sum is the one part switched off here.
    /// </summary>
    private static SceneObject BuildBox()
    {
        var popup = Boxes.NewScreen("AngelBox");
        var panel = popup.AddCover("Panel");
        var rays = Effects.Rays(panel.AddBox("Rays", Canvas.At(270, 402), default), "celebrations/rays-gold", 2);
        rays.Object.Add(new Appearing { Picture = rays, Alpha = 0.9f, Seconds = LightSeconds });
        var beams = panel.AddImage(Art + "beams", Canvas.At(270, 320));
        beams.Material = KitMaterials.Light;
        beams.Object.Add(new Appearing { Picture = beams, Seconds = LightSeconds });
        var head = panel.AddBox("Head", Canvas.At(270, 130), default);
        head.AddSprite(Art + "crest", new(0, 38), 1.5f);
        var title = head.AddText("JACKPOT", TextStyles.BookName with { Outline = Rgba.Hex("#0A2A6A"), Lip = Rgba.Hex("#0A2A6A") }, 84, new(0, -36), new(470, 110));
        title.Object.Add(new LightSweep { Every = 3 });
        var place = panel.AddBox("Box", Canvas.At(270, 402), default);
        place.LocalScale = new(1.16f, 1.16f, 1);
        var opened = place.AddBox("Open", default, default);
        Effects.CoinFountain(opened.AddBox("Coins", new(0, 20), default), 420, 6, 60, 26);
        opened.AddImage(Art + "box-open");
        Effects.Twinkles(opened.AddBox("Twinkles", new(0, 20), default), new(220, 90), 5);
        var closed = place.AddBox("Closed", default, default);
        var body = closed.AddImage(Art + "box-closed").Object;
        // The swelling is put on the inner picture and not on the Closed box, which is the object
        // the view receives.
        body.Add<Swelling>();
        Feathers(panel);
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(60, 868, 1.5f), (480, 868, 1.5f), (270, 874, 2.1f)])
            panel.AddSprite(Art + "cloud", Canvas.At(x, y), scale);
        // Covers the whole screen. It is made after the box and the clouds but before the sum and
        // the buttons.
        var flash = panel.AddImage("ui/white", default, new(Screen.Width, Screen.Height));

        var sum = panel.AddBox("Sum", default, default);
        var amount = sum.AddAmountFrame(648);
        var text = amount.AddText("", TextStyles.Gold, 76, default, new(410, 100)).Object.Add<TextHelper>();
        // The celebration is added to the sum first, and its Finish method becomes what the number
        // calls as Landed. The two are tied here and need no help from the view.
        text.Object.Add(new LandingNumber { Landed = sum.Add(new Celebration { BeginsAtOnce = true }).Finish });
        amount.Add(new PoppingIn { Seconds = 0.4f });
        // Open and Collect have the same place and size, so one takes the place of the other. The
        // view gets them as two separate buttons.
        var open = panel.AddButton("Open", "OPEN", ButtonColor.Green, Canvas.At(270, 800), new(330, 84));
        var collect = panel.AddButton("Collect", "COLLECT", ButtonColor.Green, Canvas.At(270, 800), new(330, 84));
        collect.CallEachTime();
        var hand = panel.AddBox("Hand", Canvas.At(330, 470), default);
        var finger = hand.AddSprite("icons/pointing-hand", default, 0.7f);
        finger.Object.Add(new Appearing { Picture = finger });
        hand.Add(new Swelling());
        // This sits on the hand, which the view gets as PointsMove, and points to the finger
        // inside. The finger also fades in through its own Appearing.
        hand.Add(new AppearingLate { Thing = finger.Object, After = 0.7f });
        sum.Active = false; // it celebrates each time it appears
        popup.Add(new AngelMysticBoxView
        {
            Panel = panel,
            Head = head,
            PointsMove = hand,
            OpenBoxButton = open,
            CollectButton = collect,
            _TextHelper = text,
            Closed = closed,
            Opened = opened,
            Flash = flash,
            Amount = sum,
        });
        return popup;
    }

    private static void Feathers(SceneObject panel)
    {
        // The feathers start above the top edge and drift down without end. At 2.2 a second and at
        // most 12 seconds of life, about 26 are in the air at once, which stays below the limit of
        // 40.
        var feathers = panel.AddBox("Feathers", Canvas.At(270, -40), default).Add(new Particles
        {
            Setup = new()
            {
                Sprite = World.Current.Resources.Sprite(Art + "feather-fall"),
                Rate = 2.2f,
                Duration = float.PositiveInfinity,
                Life = (9, 12),
                Speed = (60, 100),
                Direction = (255, 285),
                Size = (36, 58),
                Angle = (0, 360),
                Spin = (-50, 50),
                Most = 40,
            },
        });
        // Spreads the place of birth over the full width of the screen, as the box itself has no
        // size.
        feathers.ShapeSize = new(Screen.Width, 20);
    }
}

/// <summary>A cloud that draws aside when its machine opens.</summary>
public sealed class PartingCloud : Component
{
    private const float Seconds = 1.6f;

    /// <summary>
    /// The distance to move along x: negative goes left, positive goes right.
    /// </summary>
    public required float Way { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        // The goal is counted from where the cloud stands now. It waits 0.5 seconds, moves for 1.6
        // and is switched off after 2.1 in all. Target(this) is what lets Tweens.Kill(this) find
        // the movement.
        Object.LocalXTo(Object.LocalPosition.X + Way, Seconds).Ease(Ease.InQuad).Delay(0.5f).Target(this).OnEnd(() => Object.Active = false);
    }

    protected override void HandleDestroyed()
    {
        // Without this the movement could outlive the cloud and its end would still reach for the
        // object.
        Tweens.Kill(this);
        base.HandleDestroyed();
    }
}
