/*
 * Builds the top bar as one scene tree and hands its parts to the components that run it. Build
 * lays the coin and gem fields on the root, then a row for the level and a row for the round
 * buttons, and ends by adding ListaTopScript, which holds references to the parts it has to
 * control. The private helpers make the larger pieces, such as the offer button, the piggy bank
 * and the reward strip. Order of creation matters, because later siblings lie over earlier ones.
 * Several parts start inactive and wait for a component to show them.
 */
using Velmarin.Game.City;
using Velmarin.Game.Foundation;
using Velmarin.Game.Store;
using Velmarin.Game.TopBar;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;

namespace Velmarin.Content;

/// <summary>The bar across the top of the lobby and of the machines.</summary>
public static class TopBarTemplate
{
    public const string Path = "Prefabs/ListaTop";

    /// <summary>Middle of the round buttons below the plate: high enough that their tags touch no machine's name.</summary>
    internal const float ButtonsY = 87;

    /// <summary>The middle of the star with the player's level.</summary>
    internal static readonly Vector2 LevelStar = new(27, 88);

    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("TopBar");
        root.AddTopPlate();
        var coins = root.AddCoinField();
        coins.Icon.Add(new LightSweep { Every = 9 });
        var gems = root.AddGemField();
        // A box without a picture that makes the gem field clickable. It ends up in
        // ListaTopScript.CityButton, while the round city button goes to ToCity, so take care not
        // to swap the two.
        var gemButton = root.AddBox("Gems", Canvas.At(404, 28), new(148, 44)).Add<Button>();
        var gemBadge = AddBooster(root, "icons/gem-booster", Canvas.At(364, 41), boosters => boosters.Get<GemBoosterModificator>());

        var levelRow = root.AddCover("Level");
        var level = levelRow.AddLevelBar(Canvas.At(LevelStar.X, LevelStar.Y));
        var header = levelRow.AddBox("LevelUp", Canvas.At(108.5f, 89), new(141, 26));
        header.AddImage("ui/bar-fill-gold", default, new(135, 20));
        header.AddText("LEVEL UP!", TextStyles.OnGold, 15, new(6, 0));
        // The header lies over the level's bar at nearly the same place, so it has to start
        // hidden.
        header.Active = false;
        var booster = AddBooster(levelRow, "icons/booster-double", Canvas.At(171, 89), boosters => boosters.Get<XPBoosterModificator>());
        var strip = AddRewardStrip(levelRow);
        var star = level.Level.Object.Parent!;
        // Must come after the strip is added: the strip's window runs from x 28 to 190 and the
        // star's middle is at 27, so the strip would otherwise cover the star's right half.
        star.ToFront();

        var lower = root.AddCover("Lower");
        var city = lower.AddRoundButton("City", "icons/city-castle", ButtonColor.Blue, Canvas.At(512, ButtonsY), off: OffLook.Dim);
        // AddBadge returns the label; the badge to switch on and off is the label's parent, which
        // is why the parent is passed as _Notification.
        var cityCount = city.Object.AddBadge("1", new(17, 17));
        var cityTag = city.Object.AddImage("ui/time-tag", new(-5, -17), new(58, 19)).Object;
        city.Object.Add(new CityButton
        {
            _CityButton = city,
            _Notification = cityCount.Object.Parent!,
            _NotificationCounterText = cityCount,
            Word = cityTag.AddText("", TextStyles.Badge, 14, default, new(50, 19)),
        });

        var piggy = lower.AddRoundButton("Piggy", "icons/piggy", ButtonColor.Violet, Canvas.At(461, ButtonsY));
        var note = lower.AddBox("PiggyNote", Canvas.At(414, 148), new(236, 58));
        note.FillWith("ui/tooltip");
        var noteText = note.AddParagraph("", 17, default, new(212, 44));
        note.Active = false;

        // The catalogue is read once, while the bar is built, so the piggy's screen has to be
        // registered before that for its button to start visible.
        piggy.Object.Active = HasScreen(ScreenPaths.PiggyFull);
        // Initializers run from top to bottom, and many of these create objects. The gem bubble
        // and the hint thus become later children of the root than Lower and lie over its round
        // buttons; moving those calls changes what covers what.
        root.Add(new ListaTopScript
        {
            Lower = lower,
            LevelRow = levelRow,
            MenuButton = root.AddRoundButton("Menu", "icons/menu-glyph", ButtonColor.Violet, Canvas.At(511, 28), off: OffLook.Dim),
            BackButton = root.AddRoundButton("Back", "icons/back-glyph", ButtonColor.Violet, Canvas.At(29, 28), off: OffLook.Dim),
            BuyCreditsButton = coins.Buy,
            CityButton = gemButton,
            ToCity = city,
            PigyButton = piggy,
            Coins = root.Add(new CurrencyPanelAnimator
            {
                CurrencyCoin = coins.Icon,
                _VirtualCurrencyText = coins.Amount.Object.Add(new TextHelper { Text = coins.Amount }),
            }),
            _ExtraCurrencyText = gems.Amount.Object.Add(new TextHelper { Text = gems.Amount }),
            _ExtraCurrencyIcon = gems.Icon.Get<ImageGraphic>()!,
            _ExtraCurrency1Sprite = World.Current.Resources.Sprite("icons/gem"),
            _ExtraCurrency2Sprite = World.Current.Resources.Sprite("icons/token"),
            ExtraCurrencyEventIcon = gemBadge,
            extraCurInfoPanel = AddGemBubble(root),
            _PiggyTopListaComponent = AddPiggy(piggy.Object),
            specialOfferComponent = AddOffer(lower),
            _TutorialInfo = AddHint(root),
            piggySpinNote = note,
            piggySpinNoteText = noteText,
            LevelBarScrip = root.Add(new LevelBarScript
            {
                LevelText = level.Level,
                LevelStar = star,
                ExperienceText = level.Percent,
                ProgressBar = level.Fill,
                XPBoostIcon = booster,
            }),
            LevelUpHeader = header,
            LevelUpInfo = strip.Info,
            LevelUpMask = strip.Mask,
            LevelUpCoinReward = strip.Reward,
            LevelUpCoinRewardBonus = strip.Bonus,
            VipSmallBadgeIcon = strip.Vip,
        });
        return root;
    }

    /// <summary>A control appears together with the screen that it opens.</summary>
    internal static bool HasScreen(string path) => World.Current.Resources.Catalogue.TemplatePaths.Contains(path);

    /// <summary>Slides out from under the plate, over the level's bar.</summary>
    private static (SceneObject Info, SceneObject Mask, Label Reward, Label Bonus, ImageGraphic Vip) AddRewardStrip(SceneObject row)
    {
        // Info is the window that clips, and Mask is the strip inside it that gets clipped. The
        // strip is 158 by 44 in a window of 162 by 48, so at rest it shows whole, with 2 to spare
        // on each side.
        var info = row.AddBox("LevelUpReward", Canvas.At(109, 89), new(162, 48));
        info.Add<ClipRect>();
        var mask = info.AddBox("Strip", default, new(158, 44));
        mask.FillWith("ui/price-tag");
        var reward = mask.AddText("", TextStyles.Cream, 19, new(-5, 7), new(100, 24));
        var bonus = mask.AddText("", TextStyles.Caption with { Fill = TextStyles.Green.Fill }, 13, new(-5, -10), new(100, 18));
        var vip = mask.AddImage("vip/tier-1-pearl", new(61, 0), new(32));
        info.Active = false;
        return (info, mask, reward, bonus, vip);
    }

    /// <summary>
    /// The component goes on the given parent and not on the badge, so it does not depend on the
    /// badge's own Active. The find function picks the booster's modificator out of the service,
    /// which lets one component type serve both gems and experience.
    /// </summary>
    private static BoosterBadge AddBooster(SceneObject root, string icon, Vector2 at, Func<ModificatorService, IModificator?> find)
    {
        var badge = root.AddImage(icon, at, new(26)).Object;
        // In 0.9 seconds the half sine goes up and back, so the badge grows from 1 to 1.3 and
        // leans by 14 degrees, then ends as it began. The pause of 4 seconds is the delay.
        AddNod(badge, pause: 4);
        return root.Add(new BoosterBadge { Badge = badge, Find = find });
    }

    /// <summary>A badge swells and leans for a moment when it appears, and again after each pause.</summary>
    private static void AddNod(SceneObject badge, float pause) => badge.Add(new TransformAnimatorUltimate
    {
        GlobalTimeSettings = new() { Duration = 0.9f, Delay = pause, EaseFunction = TimeControler.EaseFunctions.HalfSin },
        Scale = true,
        ScaleSettings = new() { ScaleRange = new(1, 1.3f) },
        Rotation = true,
        RotationSettings = new() { AngleSettings = true, AngleRange = new(0, 14) },
    });

    /// <summary>
    /// Unlike the booster badges, this component sits on the very object that starts inactive, so
    /// whoever holds the reference must activate the bubble to show it.
    /// </summary>
    private static ExtraCurrencyInfoPanel AddGemBubble(SceneObject root)
    {
        var bubble = root.AddBox("GemBubble", Canvas.At(439, 86), new(200, 54)); // hides the buttons there; a machine's name begins below
        bubble.FillWith("ui/tooltip");
        bubble.AddImage("icons/gem", new(-74, 0), new(34));
        bubble.AddText("GEMS FOR YOUR BET", TextStyles.Caption, 15.5f, new(17, 11), new(140, 20));
        var fill = bubble.AddBar("Earned", new(17, -8), new(138, 20));
        bubble.Active = false;
        return bubble.Add(new ExtraCurrencyInfoPanel { EarnExtraCurProgress = fill });
    }

    private static SpecialOfferButtonComponent AddOffer(SceneObject row)
    {
        var button = row.AddRoundButton("Offer", "icons/gift", ButtonColor.Red, Canvas.At(410, ButtonsY));
        // These lookups lean on how AddRoundButton builds its button: a child "Face", the plate as
        // its first child, and an icon object named after the last part of the picture's path.
        // With another icon than "icons/gift", the search for "gift" finds nothing.
        var face = button.Object.Find("Face")!;
        var gift = face.Find("gift")!;
        var plate = face.Children[0];
        var light = face.AddImage("ui/glow", default, new(38)).Object;
        // Index 1 puts the light directly over the plate and under the gift. The wheel and the
        // gems are added later at the same spot as the gift, as the other faces for the offer's
        // types.
        light.SiblingIndex = 1;
        var wheel = face.AddImage("icons/wheel", default, new(34)).Object;
        var gems = face.AddImage("icons/gem-pile", default, new(34)).Object;
        var glow = button.Object.Child("Alert");
        Effects.Glow(glow, Rgba.Hex("#FF4F4F"), 0.5f, 0.4f, 1);
        // The glow is a child of the button and not of the face, so sending it to the back puts it
        // behind the whole face and leaves the order inside the face alone.
        glow.ToBack();
        var time = button.Object.AddTimeTag("", new(0, -17));
        button.Object.Active = false;
        // Added to the row, because the button itself has just been made inactive.
        return row.Add(new SpecialOfferButtonComponent
        {
            offerButton = button,
            timerTextButton = time,
            offerButtonBg = plate.Add<DynamicMaterial>(),
            offerInfiniteMove = light.Add(new InfiniteMove { _BlendModeAdd = true }),
            aletGlow = glow,
            offerType1Default = gift,
            offerType2Wheel = wheel,
            offerType3ExtraCurrency = gems,
        });
    }

    /// <summary>
    /// Angle and scale are set on the outer box, so they also apply to whatever moves inside the
    /// hand. The negative x scale mirrors it.
    /// </summary>
    private static SceneObject AddHint(SceneObject root)
    {
        var hint = root.AddBox("Hint", Canvas.At(410, 92), default);
        (hint.LocalAngle, hint.LocalScale) = (-50, new(-0.55f, 0.55f, 1)); // small and lying to the left: it stays on the screen and above a machine's name
        TutorialTemplates.AddHand(hint, default);
        hint.Active = false;
        return hint;
    }

    /// <summary>
    /// Makes two pigs, each in a container of its own, "Normal" and "Full". The containers can be
    /// switched while each one's AnimationBasic moves the children inside it.
    /// </summary>
    private static PiggyTopListaComponent AddPiggy(SceneObject button)
    {
        var sprites = World.Current.Resources;
        var widget = button.AddBox("Bank", default, new(44));
        var normal = AddPig(widget, "Normal", "icons/piggy-clay");
        var full = AddPig(widget, "Full", "icons/piggy-clay-full");
        // Added after the pig, so it falls in front of it. TakeCoin finds it by the name "coin",
        // which comes from the picture's path, and switches it on only for the fall.
        var coin = normal.Object.Parent!.AddImage("icons/coin", default, new(16));
        coin.Object.Active = false;
        var alert = widget.AddBadge("!", new(17, 17)).Object.Parent!;
        var badge = widget.AddImage("icons/badge-speed", new(-17, -15));
        AddNod(badge.Object, pause: 5);
        // Both sprite lists follow the order of PiggyShow.Pigs, so the same index means the same
        // pig, normal and full. A new pig therefore needs two pictures, "icons/piggy-x" and
        // "icons/piggy-x-full" for a pig called x. Sleeping is the round button's own icon.
        return widget.Add(new PiggyTopListaComponent
        {
            _PigyNormal = normal,
            _PigyNormalContainer = normal.Object.Parent!,
            _PigyFull = full,
            _PigyFullContainer = full.Object.Parent!,
            _PiggyNormalList = [.. PiggyShow.Pigs.Select(pig => sprites.Sprite("icons/piggy-" + pig))],
            _PiggyFullList = [.. PiggyShow.Pigs.Select(pig => sprites.Sprite($"icons/piggy-{pig}-full"))],
            _AnimationPigyAddCoin = normal.Object.Parent!.Add(new AnimationBasic { Animations = [TakeCoin()] }),
            _AnimationPigyFull = full.Object.Parent!.Add(new AnimationBasic { Animations = [BeFull()] }),
            _alert = alert,
            Sleeping = button.Find("Face/piggy")!,
            shake = widget.Add<ObjectShake>(),
            PiggyBadge = badge.Object,
            _PiggyEvent = badge,
            _PiggyFasterFill = sprites.Sprite("icons/badge-speed"),
            _PiggyDoubleCollect = sprites.Sprite("icons/badge-double"),
        });
    }

    /// <summary>Its ears and coins reach over the button's rim.</summary>
    private static ImageGraphic AddPig(SceneObject widget, string name, string picture)
    {
        var pig = widget.AddBox(name, default, default).AddImage(picture, new(0, 7));
        // The clips address the picture as "Pig"; without this name their scale and angle tracks
        // would find no target.
        pig.Object.Name = "Pig";
        return pig;
    }

    /// <summary>
    /// The coin drops from 34 to 8 and vanishes at 0.24, while the pig's squash begins at 0.2, so
    /// the two overlap like a hit. The two scale curves run against each other, 1.12 with 0.86 and
    /// then 0.96 with 1.06, and both are back at 1 by 0.55.
    /// </summary>
    private static Clip TakeCoin() => new()
    {
        Name = "TakeCoin",
        Length = 0.6f,
        Tracks =
        [
            Track.Active("coin", (0, true), (0.24f, false)),
            Track.LocalPosition("coin", y: new(new CurveKey(0, 34), new CurveKey(0.24f, 8, -180))),
            Track.Scale(
                "Pig",
                new(new CurveKey(0.2f, 1), new CurveKey(0.28f, 1.12f), new CurveKey(0.42f, 0.96f), new CurveKey(0.55f, 1)),
                new(new CurveKey(0.2f, 1), new CurveKey(0.28f, 0.86f), new CurveKey(0.42f, 1.06f), new CurveKey(0.55f, 1))),
        ],
    };

    /// <summary>
    /// The pig pops from 0.8 to 1.35 and settles at 1 by 0.5, while the wobble already starts at
    /// 0.3. Scale and angle are both at rest by 0.92, before the clip ends, so it leaves the pig
    /// upright and at full size.
    /// </summary>
    private static Clip BeFull() => new()
    {
        Name = "BeFull",
        Length = 1,
        Tracks =
        [
            Track.Scale("Pig", new(new CurveKey(0, 0.8f), new CurveKey(0.16f, 1.35f), new CurveKey(0.34f, 0.94f), new CurveKey(0.5f, 1))),
            Track.Angle("Pig", new(new CurveKey(0.3f, 0), new CurveKey(0.44f, 9), new CurveKey(0.6f, -8), new CurveKey(0.76f, 5), new CurveKey(0.92f, 0))),
        ],
    };
}
