/*
 * Builds the screen of the double-or-nothing card game and wires its parts into
 * DoubleWinCardsPopup, which receives the buttons, labels, ladder and cards. Build calls one
 * helper for each group, and the order of these calls is also the order of drawing. Ladder and
 * cards both take their number from GambleLadder.Steps, so the two lists have equal length and run
 * from the first step to the last.
 */
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The card table on which a win is doubled or lost.</summary>
public static class GambleTemplate
{
    /// <summary>
    /// A rung is 52 high, so this leaves a gap of 4 between two rungs.
    /// </summary>
    private const float RungStep = 56;
    private static readonly Vector2 CardSize = new(98, 139);

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("Gamble");
        popup.AddCover("Table").Add(new Appearing { Picture = popup.AddImage("gamble/table") });

        var panel = popup.AddCover("Panel");
        panel.AddRibbon("DOUBLE YOUR WIN", Canvas.At(270, 54), 460);
        AddStars(panel);
        var rungs = AddLadder(panel);
        var cards = AddCards(panel);
        panel.AddText("Guess the colour. A wrong guess loses it all!", TextStyles.Written, 20, Canvas.At(270, 561), new(440, 28));
        // Has to come after ladder and cards, which its veil covers, and before prize and buttons,
        // which stay in front of it.
        var (allWon, burst) = AddAllWon(panel);
        var prize = AddPrize(panel);
        var red = AddChoice(panel, "Red", "choice-red", 102, "RED", TextStyles.OnRed);
        var take = AddChoice(panel, "Take", "choice-gold", 270, "TAKE", TextStyles.OnGold);
        var black = AddChoice(panel, "Black", "choice-black", 438, "BLACK", TextStyles.White);
        panel.AddWell("Balance", Canvas.At(262, 908), new(226, 36));
        panel.AddImage("icons/coin", Canvas.At(152, 908), new(44));
        var credit = panel.AddText("", TextStyles.Cream, 24, Canvas.At(273, 908), new(184, 32));

        // Added last because it takes references to parts that must exist by now. Rungs and cards
        // are passed in step order, index 0 being the first guess.
        popup.Add(new DoubleWinCardsPopup
        {
            Panel = panel,
            RedButton = red,
            BlackButton = black,
            CollectButton = take,
            CollectButtonText = take.Text(),
            CreditText = credit,
            WinCreditText = prize,
            WinItemList = rungs,
            CardsList = cards,
            _DoPlnaAnimacia = allWon,
            _ParticleDoPlna = burst,
            RightSounds = [SoundIds.GambleWon, "gamble-win-2", "gamble-win-3", "gamble-win-4", "gamble-win-5"],
        });
        return popup;
    }

    /// <summary>They sparkle in turn beside the ladder.</summary>
    private static void AddStars(SceneObject panel)
    {
        (float X, float Y, float Size)[] places = [(50, 130, 32), (498, 166, 38), (42, 196, 46), (505, 232, 48), (28, 256, 32), (496, 306, 34)];
        // ToList matters: the query adds an image each time it is run, so going through it once in
        // the loop and again in the component would create the stars twice.
        var stars = places.Select(place => panel.AddImage("icons/star", Canvas.At(place.X, place.Y), new(place.Size))).ToList();
        foreach (var star in stars)
        {
            star.Object.Add<DynamicMaterial>();
            // Starts switched off and is set to a single loop of 0.7 seconds, so a star does not
            // shine merely because it was built.
            star.Object.Add(new ShinyAnimator { Enabled = false, GlobalTimeSettings = new() { Duration = 0.7f, Loops = 1 } });
        }

        panel.Add(new StarAnimationImage { sprites = stars });
    }

    /// <summary>The largest prize stands on top.</summary>
    private static List<GambleItemScript> AddLadder(SceneObject panel)
    {
        var sprites = World.Current.Resources;
        var rungs = new List<GambleItemScript>();
        // Runs from the smallest prize to the largest, so the list index equals the step although
        // the last rung stands highest on the screen.
        for (var i = 0; i < GambleLadder.Steps; i++)
        {
            // Canvas heights grow downwards: the last rung gets 131, the one before it 187, and
            // index 0 the lowest place.
            var rung = panel.AddBox($"Rung{i + 1}", Canvas.At(270, 131 + (GambleLadder.Steps - 1 - i) * RungStep), new(364, 52));
            var background = rung.AddCover("Background");
            var picture = background.FillWith("gamble/rung-normal");
            // The covers are stacked in the order they are added: Background, Next, Before. The
            // texts follow, so they stay readable above all three.
            var next = rung.AddCover("Next");
            var nextPicture = next.FillWith("gamble/rung-next");
            nextPicture.Object.Add(new LightSweep { Every = 1.8f });
            var before = rung.AddCover("Before").FillWith("gamble/rung-normal");
            rung.Add(new RungLight { Background = picture, Next = nextPicture, Before = before });
            // Shifting doubles the factor with each step: i = 0 gives ×2, i = 1 gives ×4, i = 2
            // gives ×8. The top rung says MAX instead.
            rung.AddText(i == GambleLadder.Steps - 1 ? "MAX" : $"×{2 << i}", TextStyles.White, 23, new(-110, 1), new(56, 34));
            // Background and PreviewHighlight are the cover objects whose pictures RungLight also
            // holds, so both components act on the same parts.
            rungs.Add(rung.Add(new GambleItemScript
            {
                Background = background,
                CoinsText = rung.AddText("", TextStyles.Cream, 30, new(24, 1), new(200, 42), TextAnchor.MiddleRight),
                NormalSprite = sprites.Sprite("gamble/rung-normal"),
                ActiveSprite = sprites.Sprite("gamble/rung-reached"),
                PreviewHighlight = next,
            }));
        }

        return rungs;
    }

    private static List<CardItemScript> AddCards(SceneObject panel)
    {
        var cards = new List<CardItemScript>();
        // The empty places get a loop of their own so that they all lie behind every card. CardAt
        // gives both loops the same positions.
        for (var i = 0; i < GambleLadder.Steps; i++)
            panel.AddImage("gamble/card-empty", CardAt(i), CardSize);
        for (var i = 0; i < GambleLadder.Steps; i++)
        {
            var image = panel.AddImage("gamble/card-back", CardAt(i), CardSize);
            // All cards are made from the same picture, so the number is what tells their objects
            // apart.
            image.Object.Name = $"Card{i + 1}";
            cards.Add(image.Object.Add(new CardItemScript
            {
                Image = image,
                CardBackSprite = Card("back"),
                CardRed1Sprite = Card("heart"),
                CardRed2Sprite = Card("diamond"),
                CardBlack1Sprite = Card("spade"),
                CardBlack2Sprite = Card("club"),
                GrayScale = image.Object.Add<DynamicMaterial>(),
            }));
        }

        return cards;

        // Cards are 98 wide and 104 apart, which leaves 6 between them: index 0 is at 62, index 1
        // at 166.
        static Vector2 CardAt(int index) => Canvas.At(62 + index * 104, 474);
        static Sprite Card(string name) => World.Current.Resources.Sprite("gamble/card-" + name);
    }

    /// <summary>
    /// Only the sum is returned, empty until the popup fills it; frame and caption never change.
    /// The frame reaches from 590 to 702, so the caption at 593 sits on its upper edge.
    /// </summary>
    private static Label AddPrize(SceneObject panel)
    {
        panel.AddBox("Prize", Canvas.At(270, 646), new(420, 112)).FillWith("celebrations/amount-frame");
        panel.AddImage("ui/win-tag-joker", Canvas.At(270, 593), new(128, 28));
        panel.AddText("YOUR WIN", TextStyles.White, 19, Canvas.At(270, 593));
        return panel.AddText("", TextStyles.Gold, 64, Canvas.At(270, 647), new(364, 84));
    }

    /// <summary>
    /// The plate and the word belong to the button's face, not to the button itself. The plate goes
    /// in first so that the word is drawn over it.
    /// </summary>
    private static Button AddChoice(SceneObject panel, string name, string picture, float x, string word, TextStyle style)
    {
        var (button, face) = panel.AddPlainButton(name, Canvas.At(x, 810), new(160, 116));
        face.AddCover("Plate").FillWith("gamble/" + picture);
        face.AddText(word, style, 27, new(0, -24), new(130, 36));
        return button;
    }

    /// <summary>Covers ladder and cards; the prize stays in sight.</summary>
    private static (SceneObject Show, Particles Burst) AddAllWon(SceneObject panel)
    {
        var show = panel.AddCover("AllWon");
        var veil = show.AddBox("Veil", default, new(Screen.Width, Screen.Height)).Add(new ImageGraphic { Color = Rgba.Hex("#04140E") });
        veil.Color = veil.Color.Fade(0.8f);
        // Shared by the rays and the lettering, so the rays turn around the words.
        var middle = Canvas.At(270, 340);
        var rays = show.AddBox("Rays", middle, default);
        Effects.Rays(rays, "celebrations/rays-gold", 1.8f, 0.6f);
        Effects.Fireworks(show.AddBox("Fireworks", Canvas.At(270, 240), default), new(460, 300), 6);
        // The fountain is handed back beside the whole show because the popup takes its particles
        // as a separate part.
        var coins = Effects.CoinFountain(show.AddBox("Coins", Canvas.At(270, 1020), default), 940, 5);
        show.AddSprite("gamble/all-won", middle).Object.Add(new PoppingIn());
        return (show, coins);
    }
}
