/*
 * Registers a devil feature and builds its parts: the figure and jackpot over the machine, the
 * rules screen, and the lives, while the duel screen comes from DevilDuelTemplate. Build makes the
 * poses, the dark cover and the show for a beaten devil, all hidden at first. One
 * DevilCharacterAnimation is shared by the feature game and the jackpot script, so both act on the
 * same figure. The lives are built by one method for two places: a column beside the reels and a
 * row in the duel.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The devil above his jackpot, his lives beside the reels, and the rules of the duel.</summary>
public static class DevilTemplate
{
    internal const string Art = "machines/devil/";
    internal const string DiceInAir = "devil-dice";
    internal const string DieLands = "dice-stop";
    private const string Path = "Features/Devil";
    /// <summary>
    /// Sets the length of LivesList as well as the number of pictures. The hearts are centred for
    /// any count, but the steps and the boxes around them are chosen for nine.
    /// </summary>
    private const int Lives = 9;
    private const float FigureScale = 0.56f;
    private const float LifeStep = 38.4f; // the first and the last are clear of the housing's claws

    private static readonly Vector2 FigureAt = Canvas.At(270, 146);

    /// <summary>Made with the machine.</summary>
    public static Template Feature { get; } = new(Path, Build);

    /// <summary>
    /// These names are repeated in MakeSounds, so renaming a sound means changing both. The music
    /// and the two dice sounds are not in this list.
    /// </summary>
    public static string[] SoundNames { get; } =
        ["devil-hit", "devil-kill", "devil-count", "devil-draw", "devil-wins", "devil-beaten", "devil-laugh", "devil-duel"];

    public static void Register(Catalogue catalogue)
    {
        catalogue.Template(Path, Build);
        catalogue.Screen<DevilPlayView>(DevilDuelTemplate.Build);
        catalogue.Screen<EnterToDevilView>(BuildRules);
    }

    /// <summary>Nine hearts at the right edge of the reels' window; the lowest is the last.</summary>
    public static void AddLives(SceneObject window)
    {
        var column = window.AddBox("Lives", new(225, 0), default);
        column.AddImage(Art + "life-column");
        column.AddImage(Art + "divider", new(-20, 0));
        // The step points upwards, so index 0 lies lowest. Eight steps of 38.4 span 307.2, from
        // -153.6 to 153.6.
        AddLives(column, 36, new(0, LifeStep), sparks: 18, reach: 70);
    }

    /// <summary>Nine hearts around the middle of an object, from the last one on.</summary>
    internal static LifeComponentScript AddLives(SceneObject on, float size, Vector2 step, int sparks, float reach)
    {
        var lives = new Graphic[Lives];
        for (var i = 0; i < Lives; i++)
        {
            // Going back (9 - 1) / 2 = 4 steps centres the hearts: with a step of 42.5, i = 0 lies
            // at -170, i = 4 at 0 and i = 8 at 170.
            var at = step * (i - (Lives - 1) / 2f);
            // The lost heart lies beneath the living one on the same spot, so hiding the upper
            // picture uncovers it.
            on.AddImage(Art + "life-lost", at, new(size));
            lives[i] = on.AddImage(Art + "life", at, new(size));
        }

        // One box of sparks serves all the hearts; it starts hidden in their middle.
        var burning = on.AddBox("Burning", default, default);
        Effects.Sparks(burning, sparks, reach);
        burning.Active = false;
        return on.Add(new LifeComponentScript { LivesList = lives, Burning = burning });
    }

    private static SceneObject Build()
    {
        var root = Boxes.NewPart("Devil");
        // Made before the figures, so that it darkens the machine behind them and not the devil
        // himself.
        var dark = root.AddCover("Counting");
        dark.AddImage("ui/white", default, new(Screen.Width, Screen.Height)).Color = Rgba.Hex("#1A0206").Fade(0.72f);
        Effects.Rays(dark.AddBox("Rays", Canvas.At(270, 206), default), "celebrations/rays-gold", 1.9f, 0.8f);

        var figure = new DevilCharacterAnimation
        {
            DevilFace = AddFigure(root, "devil-idle"),
            HitAnimation = AddFigure(root, "devil-hit"),
            DevilGetCoins = AddFigure(root, "devil-mocking"),
            FinalFlare = root.AddSprite(Art + "flare", Canvas.At(270, 400)).Object,
        };
        // This call also hides the dark cover, which is still active up to here.
        var beaten = AddBeaten(root, dark);
        var (button, board) = root.AddPlainButton("Jackpot", Canvas.At(270, 202), new(250, 70));
        board.AddImage(Art + "jackpot");
        var jackpot = board.AddText("", TextStyles.Gold, 22, new(0, -6), new(196, 30)).Object.Add<TextHelper>();
        figure.FinalFlare.Get<SpriteGraphic>()!.Material = KitMaterials.Light;
        // The flare was made before the beaten show and the jackpot board, so it has to be raised
        // to lie over them.
        figure.FinalFlare.ToFront();
        root.Add(figure);
        // Balance and Hoard are empty boxes that only mark two places for the jackpot script: one
        // near the top left corner, the other on the jackpot board.
        root.Add(new DevilFeatureGame
        {
            DevilCharacterAnimation = figure,
            DevilButton = button,
            Sounds = MakeSounds(),
            DevilJackpotComponent = root.Add(new DevilJackpotComponentScript
            {
                PointA = root.AddBox("Balance", Canvas.At(60, 28), default),
                PointB = root.AddBox("Hoard", Canvas.At(270, 206), default),
                Text = jackpot,
                _DevilCharacterAnimation = figure,
                Beaten = beaten.Show,
                BeatenSum = beaten.Sum,
                BeatenSeconds = 2.4f,
                BackgroundDuringJackpotCounting = dark,
            }),
        });
        return root;
    }

    private static SceneObject AddFigure(SceneObject root, string picture)
    {
        var figure = root.AddSprite(Art + picture, FigureAt, FigureScale).Object;
        // The poses lie on the same spot, so each starts hidden and the animation component gets
        // them one by one.
        figure.Active = false;
        return figure;
    }

    private static (SceneObject Show, TextHelper Sum) AddBeaten(SceneObject root, SceneObject dark)
    {
        var beaten = root.AddCover("Beaten");
        Effects.CoinFountain(beaten.AddBox("Coins", Canvas.At(270, 1000), default), 900, 9, 20, 30);
        var devil = beaten.AddBox("Figure", Canvas.At(270, 440), default);
        devil.AddSprite(Art + "devil-defeated", default, 1.2f);
        // PoppingIn always grows its object to a scale of 1. It therefore sits on the box, and the
        // picture within keeps its own scale of 1.2. The delays, 0.2 seconds here and 0.6 for the
        // title, bring the devil in first.
        devil.Add(new PoppingIn { Delay = 0.2f });
        var title = beaten.AddBox("Title", Canvas.At(270, 660), default);
        title.AddSprite("celebrations/jackpot").Object.Add(new LightSweep { Every = 2.5f });
        title.Add(new PoppingIn { Delay = 0.6f });
        var amount = beaten.AddAmountFrame(808);
        var sum = amount.AddText("", TextStyles.Gold, 76, default, new(410, 100)).Object.Add(new TextHelper { _prefix = "$", _clearZero = true });
        // The number ends the celebration: LandingNumber gets its Finish as the action for
        // landing, so the celebration has to be created first, on the cover that is shown and
        // hidden as a whole.
        sum.Object.Add(new LandingNumber { Landed = beaten.Add(new Celebration { BeginsAtOnce = true }).Finish });
        beaten.Active = dark.Active = false;
        return (beaten, sum);
    }

    /// <summary>
    /// Won and lost are meant from the player's side: DiceLoose takes "devil-wins" and DiceWin
    /// takes "devil-beaten".
    /// </summary>
    private static DevilFeatureAudioData MakeSounds() => new()
    {
        SoundtrackMusic = "devil",
        DevilHit = "devil-hit",
        DevilKill = "devil-kill",
        DiceAnimation = DiceInAir,
        DiceLanding = DieLands,
        DiceCount = "devil-count",
        DiceDraw = "devil-draw",
        DiceLoose = "devil-wins",
        DiceWin = "devil-beaten",
        Hohoho = "devil-laugh",
        FeatureGame = "devil-duel",
    };

    private static SceneObject BuildRules()
    {
        var popup = Boxes.NewScreen("DevilRules");
        // All that is visible hangs on this cover, which the view gets as its Panel, so the board
        // can be moved or scaled apart from the popup that carries the view.
        var holder = popup.AddCover("Holder");
        var panel = holder.AddPanel("DEVIL'S DUEL", 672, Canvas.At(270, 506));
        Effects.Glow(panel.AddBox("Glow", new(0, 186), default), Rgba.Hex("#FF6A1E"), 1.6f, 0.3f, 0.5f);
        panel.AddSprite(Art + "devil-mocking", new(0, 176), 0.66f);
        // The rows go down in steps of 64, from 36 to -156; each is 58 high, which leaves a gap of
        // 6 between them.
        AddRule(36, Art + "s9", new(50), "Three devils challenge you\nto a dice duel.");
        AddRule(-28, Art + "life-broken", new(50), "Each duel you win\ncosts him a life.");
        AddRule(-92, "icons/coin", new(50), "Each duel you lose\ncosts you coins.");
        AddRule(-156, Art + "crest", new(72, 40), "Take his last life\nto win his jackpot!");

        popup.Add(new EnterToDevilView
        {
            Panel = holder,
            OkeyButton = panel.AddButton("Ok", "LET'S PLAY!", ButtonColor.Green, new(46, -266), new(300, 84)),
            InfoButton = panel.AddRoundButton("Pays", "icons/info-glyph", ButtonColor.Blue, new(-156, -264), 70),
        });
        return popup;

        void AddRule(float y, string picture, Vector2 size, string sentence)
        {
            var row = panel.AddBox("Rule", new(0, y), new(Panels.Inner, 58));
            row.FillWith("ui/row");
            row.AddImage(picture, new(-162, 0), size);
            // The sentences bring their own line breaks, because the box has a height of 50,
            // enough for two lines of size 20.
            row.AddParagraph(sentence, 20, new(40, 0), new(300, 50), TextStyles.Written);
        }
    }
}
