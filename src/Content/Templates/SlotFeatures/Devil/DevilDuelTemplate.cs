/*
 * Builds the screen of a dice duel and hands its parts to a DevilPlayView; DevilTemplate registers
 * Build for that view. Build works from back to front, so the order of its calls decides what
 * covers what: background, light, devil, table with dice, flames, and then the texts and buttons.
 * The three faces of the devil share one place, as do the three results and the three green
 * buttons. None of these is hidden here; the view gets each of them separately.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>The table of the duel: the devil behind it, six dice on it, flames before it.</summary>
internal static class DevilDuelTemplate
{
    private const float TableScale = 0.479f; // of the places that the dice roll to
    private const float Grown = 1.04f; // the devil meets the table's edge
    /// <summary>
    /// Sizes and distances of the dice are in the table's own units: 230 * 0.479 is about 110 on
    /// the screen, and the step of 313 about 150.
    /// </summary>
    private const float DieSize = 230;
    private const float DieStep = 313;

    // How the three of a row lie: degrees up and sideways.
    private static readonly Vector2[] Tilts = [new(20, 18), new(22, -6), new(18, -22)];

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("DevilDuel");
        // The background stops the pointer, so that clicks beside the buttons do not reach what
        // lies behind the popup.
        popup.AddImage(DevilTemplate.Art + "duel-background").StopsPointer = true;
        var light = popup.AddCover("Light");
        // Appearing sits on the light's cover, so the rays fade in to 0.8 each time the cover is
        // activated. The view gets that cover as WinLight.
        light.Add(new Appearing { Picture = Effects.Rays(light.AddBox("Rays", Canvas.At(270, 440), default), "celebrations/rays-gold", 2.1f), Alpha = 0.8f, Seconds = 0.1f });
        Effects.Embers(popup.AddBox("Embers", Canvas.At(270, 400), default), perSecond: 7);
        var devil = popup.AddBox("Figure", Canvas.At(270, 258), default);
        devil.LocalScale = new(Grown, Grown, 1);
        // The faces hang on one scaled parent, so they stay in line with each other and with the
        // table's edge.
        var (idle, hit, mocking) = (devil.AddSprite(DevilTemplate.Art + "devil-idle"), devil.AddSprite(DevilTemplate.Art + "devil-hit"), devil.AddSprite(DevilTemplate.Art + "devil-mocking"));

        var table = popup.AddBox("Table", Canvas.At(270, 654), default);
        table.LocalScale = new(TableScale, TableScale, 1);
        var (panel, playerScore, devilScore) = AddBanner(table);
        var (player, playerDice) = AddDice(table, "PlayerDice", "dice-blue-", "#04103A");
        var (opponent, devilDice) = AddDice(table, "DevilDice", "dice-bone-", "#2A1206");
        AddFlames(popup);
        var stakes = AddStakes(popup);
        var outcome = AddOutcome(popup);

        // Made before the view, which needs both the button and its label; the text starts empty.
        var ok = AddButton(popup, "Ok", "");
        // The lives fit their well: nine hearts at steps of 42.5 span 340 from first to last, and
        // one heart of 42 more makes 382 of the 404.
        popup.Add(new DevilPlayView
        {
            EnableRenderBackground = false,
            CloseButton = popup.AddRoundButton("Close", "icons/close-glyph", ButtonColor.Red, Canvas.At(500, 44), 58),
            PlayButton = AddButton(popup, "Play", "ROLL!"),
            AgainButton = AddButton(popup, "Again", "ROLL AGAIN!"),
            OkButton = ok,
            OkText = ok.Text(),
            _DicesPlayer = playerDice,
            _DicesDevil = devilDice,
            PlayerDices = player,
            DevilDices = opponent,
            FightPanel = panel,
            PlayerWinAnimation = AddResult(popup, "result-win"),
            DevilWinAnimation = AddResult(popup, "result-lost"),
            DrawAnimation = AddResult(popup, "result-draw"),
            PlayerScoreText = playerScore,
            DevilScoreText = devilScore,
            Lives = DevilTemplate.AddLives(popup.AddWell("Lives", Canvas.At(236, 44), new(404, 50)), 42, new(42.5f, 0), sparks: 26, reach: 110),
            Stakes = stakes,
            Outcome = outcome.Well,
            OutcomeText = outcome.Text,
            LostLife = outcome.Life,
            TakenCoins = outcome.Coins,
            DevilFace = idle.Object,
            DevilHit = hit.Object,
            DevilMocking = mocking.Object,
            WinLight = light,
        });
        return popup;
    }

    private static Button AddButton(SceneObject popup, string name, string text)
    {
        var button = popup.AddButton(name, text, ButtonColor.Green, Canvas.At(270, 826), new(300, 84));
        button.CallEachTime();
        return button;
    }

    private static SceneObject AddResult(SceneObject popup, string picture)
    {
        var result = popup.AddBox("Result", Canvas.At(270, 652), default);
        result.AddImage(DevilTemplate.Art + picture);
        return result;
    }

    /// <summary>What the duel is about.</summary>
    private static SceneObject AddStakes(SceneObject popup)
    {
        var stakes = popup.AddCover("Stakes");
        Add(612, DevilTemplate.Art + "life-broken", "YOU WIN", TextStyles.Green, "He loses a life");
        // The limit is read from a DevilSlot, so the sentence follows that value when it changes;
        // the format 0 shows it without decimals.
        Add(690, "icons/coin", "HE WINS", TextStyles.Rose, $"He takes up to {new DevilSlot().DEVIL_MAX_BANKROT_BET_MULTIPLIER:0} bets from you");
        return stakes;

        void Add(float y, string picture, string word, TextStyle style, string sentence)
        {
            var well = stakes.AddWell("Stake", Canvas.At(270, y), new(392, 66));
            well.AddImage(picture, new(-158, 0), new(50));
            well.AddText(word, style, 24, new(26, 12));
            well.AddText(sentence, TextStyles.Written, 19, new(26, -14));
        }
    }

    /// <summary>
    /// The broken life and the coin lie on the same spot left of the text. They are returned
    /// separately so that the view can show the one that fits the outcome.
    /// </summary>
    private static (SceneObject Well, Label Text, SceneObject Life, SceneObject Coins) AddOutcome(SceneObject popup)
    {
        var well = popup.AddWell("Outcome", Canvas.At(270, 744), new(410, 56));
        // Sits on the well itself, so the whole line pops in again each time the well is
        // activated.
        well.Add(new PoppingIn { Seconds = 0.25f });
        return (
            well,
            well.AddText("", TextStyles.Cream, 25, new(20, 0), new(310, 36)),
            well.AddImage(DevilTemplate.Art + "life-broken", new(-168, 0), new(56)).Object,
            well.AddImage("icons/coin", new(-168, 0), new(56)).Object);
    }

    private static (SceneObject Panel, TextHelper Player, TextHelper Devil) AddBanner(SceneObject table)
    {
        var panel = table.AddBox("Fight", default, default);
        var banner = panel.AddBox("Banner", new(0, 125), default);
        // Undoes the table's scale: 1.04 / 0.479 is about 2.17, and the table brings that back to
        // 1.04, the scale of the devil. The banner's offset of 125 is still in table units, about
        // 60 on the screen.
        banner.LocalScale = new(Grown / TableScale, Grown / TableScale, 1);
        banner.AddImage(DevilTemplate.Art + "fight-banner");
        // The player's score stands on the left and the devil's on the right, equally far from the
        // middle.
        return (panel, AddScore(-128), AddScore(128));

        TextHelper AddScore(float x) => banner.AddText("", TextStyles.Cream, 44, new(x, -21), new(90, 56)).Object.Add<TextHelper>();
    }

    private static (SceneObject Group, DiceMicroEngine[] Dice) AddDice(SceneObject table, string name, string picture, string edge)
    {
        var group = table.AddBox(name, default, default);
        // The picture names count from 1 and the array from 0, so the face with number n is at
        // index n - 1. The dice of a row share these sprites.
        Sprite[] faces = [.. Enumerable.Range(1, 6).Select(number => World.Current.Resources.Sprite($"{DevilTemplate.Art}{picture}{number}"))];
        // The number of tilts sets the number of dice.
        var dice = new DiceMicroEngine[Tilts.Length];
        for (var i = 0; i < dice.Length; i++)
        {
            // i - 1 centres a row of exactly three, at x = -313, 0 and 313; with more or fewer
            // tilts the row would stand off centre.
            var place = group.AddBox($"Die{i + 1}", new(DieStep * (i - 1), -170), default);
            // The shadow hangs on the place and not on the cube, so it stays flat while the cube
            // turns, and it is made first to lie beneath it.
            var shadow = place.AddImage("ui/glow", new(0, -DieSize * 0.52f), new(DieSize * 1.7f, DieSize * 0.6f));
            shadow.Color = Rgba.Black.Fade(0.75f);
            var cube = place.Child("Cube").Add(new DieCube { Faces = faces, Size = DieSize, EdgeColor = Rgba.Hex(edge), Edge = 6 });
            dice[i] = place.Add(new DiceMicroEngine { Cube = cube, Shadow = shadow, Tilt = Tilts[i] });
        }

        return (group, dice);
    }

    /// <summary>
    /// Must run after the table and dice are added, as the flames are meant to lie in front of
    /// them.
    /// </summary>
    private static void AddFlames(SceneObject popup)
    {
        var flames = popup.AddBox("Flames", Canvas.At(270, 880), default);
        flames.AddImage(DevilTemplate.Art + "flames");
        flames.Add<Flickering>();
    }
}
