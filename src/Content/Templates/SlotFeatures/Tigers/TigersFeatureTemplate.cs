/*
 * Builds the free spins feature and wires its scripts together. Build makes the running tiger
 * first, then the TigersFeatureGame with the windows from AddWindows and the counter from
 * AddCounter, and last the TigerRun, which needs both game and tiger. AddWindows makes a start
 * window, whose cards come from AddCards, and an end window into which a second tiger leaps. The
 * bonus game is known by its place in the order orange, white, black, which cards, counter
 * pictures and tiger colours share.
 */
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The tigers machine's free spins: the choice of a tiger, its run over the reels, the counter and the whole win.</summary>
public static class TigersFeatureTemplate
{
    private const string Path = "Features/Tigers";
    private const string Art = TigersWindows.Art;

    /// <summary>
    /// Keep this order in step with RunningTiger's colours and the pictures in AddCounter. The
    /// cards are 166 wide and stand 174 apart, which leaves gaps of 8.
    /// </summary>
    private static readonly (string Colour, int Symbol, float X)[] Games = [("orange", 11, 96), ("white", 12, 270), ("black", 13, 444)];

    /// <summary>Made with the machine.</summary>
    public static Template Template { get; } = new(Path, Build);

    public static void Register(Catalogue catalogue) => catalogue.Template(Path, Build);

    private static SceneObject Build()
    {
        var feature = Boxes.NewPart("TigersFeature");
        // TigerRun changes only the runner's X, so the height of the run is set here.
        var runner = feature.AddBox("Runner", Canvas.At(270, 470), default);
        // Added before the tiger, so that the lines lie behind it.
        AddSpeedLines(runner, new(-138, 0));
        var tiger = RunningTiger.AddTo(runner, default, 0.8f);
        var game = feature.Add(new TigersFeatureGame
        {
            FeatureGameScript = AddWindows(feature),
            FeatureSpinsScript = AddCounter(feature),
            Sounds = new()
            {
                SoundtrackMusic = "tigers-feature",
                CollectMusic = "win-counting",
                CollectSound = "collect",
                SpinSound = "tigers-reel-spin-loop",
                BigWinPreAnim = "big-win-pre",
            },
        });
        feature.Add(new TigerRun { Game = game, Tiger = tiger, Runner = runner });
        return feature;
    }

    private static void AddSpeedLines(SceneObject parent, Vector2 at) => parent.AddSprite(Art + "speed-lines", at).Material = KitMaterials.Light;

    private static TigersFgWindowsScript AddWindows(SceneObject feature)
    {
        var (windows, background) = TigersWindows.AddTo(feature, "#4E7A62");
        var start = windows.AddWindow("PickTiger");
        start.Add<RewardWindow>();
        var cards = AddCards(start);
        var end = windows.AddWindow("TigersWin", raysAt: 400);
        end.AddBanner(Art, "banner-end", Canvas.At(270, 150));
        // TigerLeap moves this box from the left to zero, so the place of the hero inside it is
        // where the tiger lands.
        var leap = end.AddBox("Leap", default, default);
        var amount = end.AddAmount();
        // The amount was added after the leap; this brings the tiger in front of it. The collect
        // button is added later still and follows both.
        leap.ToFront();
        var hero = leap.AddBox("Hero", Canvas.At(268, 396), default);
        hero.LocalAngle = 4;
        AddSpeedLines(hero, new(-70, 0));
        var tiger = RunningTiger.AddTo(hero, default, 0.9f);

        var view = windows.Add(new TigersFgWindowsScript
        {
            Background = background,
            Grows = true,
            FeatureGameStartWindow = start,
            FeatureGameEndWindow = end,
            ButtonCollectWin = end.AddCollect(),
            FeatureGameEndWindowText = amount,
            GameStartButtonSettings = cards,
        });
        // The label's parent is the frame that gets squashed by the landing, so the amount must
        // sit inside an object of its own. TigerLeap also listens to the view's OnEnd for the game
        // whose colours the tiger takes.
        leap.Add(new TigerLeap { Windows = view, Tiger = tiger, Frame = amount.Object.Parent! });
        return view;
    }

    private static List<TigersFgWindowsScript.GameStartSettingsData> AddCards(SceneObject window)
    {
        window.AddSprite(Art + "crest", Canvas.At(270, 104), 1.25f);
        window.AddSprite(Art + "banner-start", Canvas.At(270, 192)).Object.Add(new LightSweep { Every = 2.5f });
        var (cards, moving) = (new List<TigersFgWindowsScript.GameStartSettingsData>(), new List<SceneObject>());
        foreach (var (colour, symbol, x) in Games)
        {
            // TigerCards sets a card's local position to (0, -40) and lets it rise to 0, so each
            // card needs a parent that holds its X. Without it all three would gather in the
            // middle.
            var place = window.AddBox("Place", Canvas.At(x, 430), default);
            var (button, face) = place.AddPlainButton("Card-" + colour, default, new(166, 294), OffLook.Late);
            face.AddSprite($"{Art}card-{colour}");
            var count = face.AddText("", TextStyles.Gold, 38, new(0, -83), new(110, 46));
            cards.Add(new() { ClaimButton = button, CountInfoTexts = [count] });
            // Finds the button by the name it was given above, so both names must stay the same.
            moving.Add(place.Find("Card-" + colour)!);

            // Belongs to the window and not to the card's place, so it stands still while the card
            // rises and swells.
            var row = window.AddWell("Row", Canvas.At(x, 623), new(164, 76));
            row.AddImage($"{Art}s{symbol}", new(-45, 0), new(68));
            row.AddImage("icons/arrow-right-glyph", new(0, 0), new(24));
            row.AddImage(Art + "s9", new(45, 0), new(74));
        }

        window.AddText("YOUR TIGER TURNS WILD", TextStyles.GoldName, 39, Canvas.At(270, 728), new(480, 60));
        window.AddText("in every free spin", TextStyles.White, 27, Canvas.At(270, 776), new(400, 40));
        // Copies the list, so it has to come after the loop that fills it.
        window.Add(new TigerCards { Cards = [.. moving] });
        return cards;
    }

    private static TigersFeatureSpinsScript AddCounter(SceneObject feature)
    {
        // Starts with the orange picture, the same as ImageSprite1, and hands the picture to the
        // script along with all three sprites.
        var (panel, picture, count) = feature.AddSpinsPanel(Art + "panel-orange", new(457, 798), 0.82f, new(44, -10));
        return panel.Add(new TigersFeatureSpinsScript
        {
            BgImage = picture,
            ImageSprite1 = Picture("orange"),
            ImageSprite2 = Picture("white"),
            ImageSprite3 = Picture("black"),
            Text = count,
        });

        static Sprite Picture(string colour) => World.Current.Resources.Sprite($"{Art}panel-{colour}");
    }
}
