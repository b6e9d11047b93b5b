/*
 * Builds the object tree of a free spins feature and wires it to its game. Build gives the game
 * its windows and its spin counter, then adds a GrownReels that listens to that game. AddWindows
 * makes three windows on one common frame, fills each of them, and puts the view on their parent.
 * The symbol graphic from AddBook goes to both the view and BookShow, so a sprite set on it by one
 * is noticed and animated by the other.
 */
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The book machine's free spins: three windows between columns, and the counter on the control strip.</summary>
public static class BooksFeatureTemplate
{
    private const string Path = "Features/Books";
    private const string Art = "machines/books/";

    /// <summary>Made with the machine.</summary>
    public static Template Template { get; } = new(Path, Build);

    public static void Register(Catalogue catalogue) => catalogue.Template(Path, Build);

    private static SceneObject Build()
    {
        var feature = Boxes.NewPart("BooksFeature");
        var game = feature.Add(new BooksFeatureGame
        {
            _startFatureGameWindow = AddWindows(feature),
            _freeSpinsUI = AddCounter(feature),
            Sounds = new()
            {
                SoundtrackMusic = "books-feature",
                CollectMusic = "win-counting",
                CollectSound = "collect",
                SpinSound = "books-reel-spin-loop",
                BigWinPreAnim = "big-win-pre",
                BookSymbolRoll = "book-page",
                FeatSymbolCink = "symbol-expand",
                FeatureGameStart = "free-spins-won",
            },
        });
        // Needs the finished game, because GrownReels subscribes to its OnReelGrown on creation.
        feature.Add(new GrownReels { Game = game });
        return feature;
    }

    private static BooksFeautureGameWindows AddWindows(SceneObject feature)
    {
        var (windows, background) = feature.AddWindows(Rgba.Hex("#6A5A9A"));
        var book = AddWindow(windows, "Book", "banner-start");
        var symbol = AddBook(book);
        var more = AddWindow(windows, "MoreSpins", "banner-start");
        AddMore(more);
        var final = AddWindow(windows, "FinalWin", "banner-end");
        final.AddSprite(Art + "s8-win", Canvas.At(270, 388)).Object.LocalScale = new(1.5f, 1.5f, 1);
        var amount = final.AddAmount();

        // The view takes the windows, their buttons and the texts that were built above, so it
        // comes after all of them; only the claim buttons are added on the way.
        var view = windows.Add(new BooksFeautureGameWindows
        {
            Background = background,
            KnihyWindow = book,
            MoreSpinsWindows = more,
            FinalWinWindow = final,
            ClaimKnihaButton = book.AddClaim("START"),
            ClaimSpinButton = more.AddClaim("CONTINUE"),
            ClaimWinButton = final.AddCollect(),
            KnihyWindowImage = symbol,
            WinCreditText = amount,
        });
        more.Add<RewardWindow>();
        // This waits for the view, since BookShow subscribes to its OnSymbolChosen on enabling.
        // Find depends on the name "Chosen" that AddBook gives to the glow; under another name,
        // the null would pass unnoticed here and fail only when BookShow uses Burst.
        book.Add(new BookShow { Windows = view, Symbol = symbol, Burst = book.Find("Chosen")! });
        return view;
    }

    /// <summary>
    /// The frame that the three windows share. Both columns stand 226 from the middle at x = 270,
    /// and callers add their contents afterwards, so those lie in front of it.
    /// </summary>
    private static SceneObject AddWindow(SceneObject windows, string name, string banner)
    {
        var window = FeatureWindow.AddWindow(windows, name);
        window.AddSprite(Art + "column", Canvas.At(44, 470)).Object.LocalScale = new(1.25f, 1.25f, 1);
        window.AddSprite(Art + "column", Canvas.At(496, 470)).Object.LocalScale = new(1.25f, 1.25f, 1);
        window.AddSprite(Art + "crest", Canvas.At(270, 108)).Object.LocalScale = new(1.2f, 1.2f, 1);
        window.AddBanner(Art, banner, Canvas.At(270, 196));
        return window;
    }

    /// <summary>The pages run through the symbols; the one that stays is lit.</summary>
    private static ImageGraphic AddBook(SceneObject window)
    {
        var at = Canvas.At(270, 452);
        window.AddSprite(Art + "open-book", at);
        // Holds all that belongs to the moment of choosing. BookShow hides this box when the
        // window is enabled and activates it to celebrate, so anything added to it appears only
        // then.
        var glow = window.AddBox("Chosen", at, default);
        Effects.Glow(glow.Child("Glow"), Rgba.Hex("#FFC93C"), 1.7f, 0.6f, 0.95f);
        Burst(glow, "ankh", 16, 30, 54);
        Burst(glow, "spark", 34, 14, 40);
        // Made after the glow so that the symbol lies in front of it. It has no sprite yet, and
        // BookShow keeps it disabled until one is set.
        var symbol = window.AddBox("Symbol", at + new Vector2(0, 4), new(210)).Add(new ImageGraphic { Material = MachineMaterials.Symbol });
        // The number is plain text and is not read from the rules, so it does not follow a change
        // there; the same holds for the "+10" in AddMore.
        window.AddText("10 FREE SPINS", TextStyles.GoldName, 50, Canvas.At(270, 676), new(350, 70));
        window.AddText("One symbol expands to fill its reels", TextStyles.White, 25, Canvas.At(270, 734), new(316, 34));
        return symbol;
    }

    /// <summary>
    /// Throws all its particles out at time 0; Most equals that count, so the limit cuts none of
    /// them off. Each keeps its full size for 70% of its life and then shrinks to nothing. The
    /// sizes lie between least and most, and the child is named after the picture, which keeps two
    /// bursts on one object apart.
    /// </summary>
    private static void Burst(SceneObject on, string picture, int count, float least, float most) => on.Child(picture).Add(new Particles
    {
        Setup = new()
        {
            Sprite = World.Current.Resources.Sprite(Art + picture),
            Bursts = [new(0, count)],
            Duration = 0.1f,
            Life = (0.9f, 1.6f),
            Speed = (240, 640),
            Size = (least, most),
            Angle = (-40, 40),
            Spin = (-160, 160),
            Gravity = new(0, -420),
            Drag = 1.6f,
            SizeOverLife = new(new CurveKey(0, 1), new CurveKey(0.7f, 1), new CurveKey(1, 0)),
            Most = count,
        },
    });

    private static void AddMore(SceneObject window)
    {
        var at = Canvas.At(270, 452);
        window.AddSprite(Art + "s10-win", at).Object.LocalScale = new(1.9f, 1.9f, 1);
        var burst = window.AddBox("Burst", at, default);
        Burst(burst, "ankh", 18, 30, 54);
        Burst(burst, "spark", 40, 14, 40);
        var text = window.AddText("+10", TextStyles.BigWin, 170, at);
        // The text stays at scale zero for 0.4 seconds, which lets the burst be seen before the
        // number covers it.
        text.Object.Add(new PoppingIn { Delay = 0.4f });
        window.AddText("MORE FREE SPINS", TextStyles.GoldName, 46, Canvas.At(270, 660), new(350, 70));
    }

    private static BooksFeatureFreeSpin AddCounter(SceneObject feature)
    {
        var (panel, _, count) = feature.AddSpinsPanel(Art + "free-spins", new(452, 797), 0.9f, new(30, -10), size: 40);
        // The picture s1 is only what the counter starts with; the component holds the graphic and
        // can show another symbol in it.
        return panel.Add(new BooksFeatureFreeSpin { Image = panel.AddImage(Art + "s1", new(-51, 1), new(60)), Text = count });
    }
}
