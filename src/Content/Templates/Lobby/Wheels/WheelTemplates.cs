/*
 * Builds the object trees of the two wheel popups and registers them, with the win popup, in the
 * catalogue. Both take the same path: NewPopup makes the screen and its content, AddStage the
 * place that drops in, then come the pictures behind the wheel and the wheel itself. AddLower adds
 * the engine, table and buttons and returns them as WheelPopupParts, which the view on the popup
 * receives. The order of creation matters, because later siblings lie in front of earlier ones.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.UiToolkit;
using Velmarin.Game.Wheels;

namespace Velmarin.Content;

/// <summary>The popups of the two prize wheels: the wheel above, its ten prizes in two columns below.</summary>
public static class WheelTemplates
{
    /// <summary>
    /// Shared by the wheel and the pictures behind it, so that they keep fitting each other. The
    /// distance of the fires in AddFires is a number of its own.
    /// </summary>
    private const float Scale = 0.8f;
    /// <summary>
    /// Counts the table's rows and the labels on the wheel alike, so the two cannot differ in
    /// number.
    /// </summary>
    private const int Rows = 10;

    private static readonly Vector2 Middle = Canvas.At(270, 358);
    private static readonly Vector2 RowSize = new(250, 40);

    /// <summary>
    /// Passes the build methods themselves; no popup is built during registration.
    /// </summary>
    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<LuckyWheelPopUpView>(BuildLuckyWheel);
        catalogue.Screen<DealOfFunPopUpView>(BuildDealOfFun);
        catalogue.Screen<WheelWinPopUpView>(WheelWinTemplate.Build);
    }

    private static SceneObject BuildLuckyWheel()
    {
        var skins = WheelSkins.Make();
        var (popup, content) = NewPopup("LuckyWheelPopup", "LUCKY WHEEL", "celebrations/rays-magenta");
        var bonus = content.AddWell("Bonus", Canvas.At(421, 98), new(160, 37));
        var badge = bonus.AddImage("vip/tier-1-pearl", new(-62, 0), new(66));
        var bonusText = bonus.AddText("", TextStyles.Green, 20, new(29, 0), new(88, 28));

        var stage = AddStage(content);
        var fires = AddFires(stage);
        var card = AddBehind(stage, "wheel/card-skin1");
        AddBehind(stage, "wheel/backplate");
        var wheel = stage.AddWheel("Wheel", default, new("wheel/disc-skin1", "wheel/frame-skin1", "wheel/hub-skin1"), Scale);
        // The former wheel's pictures lie in the same container as the new wheel, so they cover it
        // exactly while they dissolve.
        var old = wheel.Container.AddBox("OldWheel", default, default);
        ImageGraphic[] oldWheel = [AddBurning(old, "wheel/disc-skin1"), AddBurning(old, "wheel/frame-skin1")];
        old.SiblingIndex = wheel.Selector.SiblingIndex; // the amounts stay readable
        // One effect for each look, in the order of the skins, so the same index fits both. They
        // all start switched off.
        var effects = Enumerable.Range(0, WheelSkins.Count).Select(look => AddEffect(stage, look)).ToArray();

        var status = AddStatus(content);

        var parts = AddLower(content, wheel, fires);
        popup.Add(new LuckyWheelPopUpView
        {
            Panel = parts.Panel,
            Parts = parts,
            Skins = skins,
            _CityStatusProgress = status,
            Card = card,
            _OldWheelImage = old,
            OldWheel = oldWheel,
            BonusText = bonusText,
            BonusBadge = badge,
            EffectsPerWheelLvl = effects,
        });
        return popup;
    }

    /// <summary>The city's status; its notice slides out from behind it.</summary>
    private static CityStatusProgress AddStatus(SceneObject content)
    {
        // The outer box holds the place and the notice sits at its zero point, so the notice can
        // slide by local offsets and return to zero.
        var notice = content.AddBox("NoticePlace", Canvas.At(270, 82), default).AddBox("Notice", default, new(270, 34));
        notice.FillWith("wheel/row-active");
        var words = notice.AddText("", TextStyles.OnGold, 18, default, new(240, 28));
        notice.Active = false;
        // NewPopup made the title before the notice, so it has to be raised above it. The bar is
        // added afterwards and lies above both. The lookup relies on the name that NewPopup gives.
        content.Find("Title")!.ToFront();
        var bar = content.AddBox("Status", Canvas.At(206, 99), default);
        bar.LocalScale = new(0.8f, 0.8f, 1);
        bar.AddImage("city/ui/status-bar");
        // The light one is made first, so the main fill covers it and only the part that reaches
        // further shows.
        var (light, fill) = (AddFill("status-fill-light"), AddFill("status-fill"));
        var text = bar.AddText("", TextStyles.White, 21, new(7.5f, 0), new(190, 28));
        var flare = bar.AddSprite("ui/glow", new(-152, 2)).Object;
        flare.Get<SpriteGraphic>()!.Material = KitMaterials.Light;
        flare.Active = false;
        var badge = bar.AddImage("city/ui/status-badge-1", new(-152, 2), new(84, 74));
        badge.KeepAspect = true;
        return bar.Add(new CityStatusProgress
        {
            Arrow = fill,
            ArrowLight = light,
            Flare = flare,
            CityStatusNotification = notice,
            CityStatusText = words,
            ShowBadge = status =>
            {
                // The closure keeps the badge and the label made above; the label stays empty
                // until the first call.
                badge.Sprite = CityScreenTemplate.GetBadge(status);
                text.Text = $"CITY STATUS {status}";
            },
        });

        ImageGraphic AddFill(string picture)
        {
            var image = bar.AddImage("city/ui/" + picture, new(7.5f, -0.5f));
            image.Mode = ImageMode.Filled;
            return image;
        }
    }

    private static SceneObject BuildDealOfFun()
    {
        var (popup, content) = NewPopup("DealOfFunPopup", "DEAL OF FUN", "celebrations/rays-cyan");
        content.AddText("Every spin wins", TextStyles.White, 24, Canvas.At(270, 96), new(300, 34));
        var stage = AddStage(content);
        var fires = AddFires(stage);
        // Three glows of the same size in the same spot, differing only in colour. They are made
        // before the backplate, so they shine out from behind it.
        var (start, turning, end) = (AddLight(stage, "#FF8AE0"), AddLight(stage, "#5FE0FF"), AddLight(stage, "#FFD24A"));
        AddBehind(stage, "wheel/fun-backplate");
        var wheel = stage.AddWheel("Wheel", default, new("wheel/fun-disc", "wheel/fun-frame", "wheel/fun-hub") { Pointer = "wheel/fun-pointer" }, Scale);
        var parts = AddLower(content, wheel, fires);
        popup.Add(new DealOfFunPopUpView
        {
            Panel = parts.Panel,
            Parts = parts,
            Font = new(TextStyles.Cream, Rgba.White, TextStyles.Caption, Rgba.White),
            _LightOnStart = start,
            _LightInSpinning = turning,
            _LightOnEndSpin = end,
        });
        return popup;
    }

    /// <summary>
    /// The rays hang on the popup itself, ahead of the content, so they stay behind everything in
    /// it. Both objects are returned because the view goes on the popup and the visible parts go
    /// into the content.
    /// </summary>
    private static (SceneObject Popup, SceneObject Content) NewPopup(string name, string title, string rays)
    {
        var popup = Boxes.NewScreen(name);
        var light = popup.Child("Rays");
        light.LocalPosition = new(Middle, 0);
        Effects.Rays(light, rays, 1.9f, 0.8f);
        var content = popup.AddCover("Content");
        var heading = content.AddText(title, TextStyles.GoldName, 56, Canvas.At(270, 44), new(400, 76)).Object;
        heading.Name = "Title";
        heading.Add(new LightSweep { Every = 5 });
        return (popup, content);
    }

    /// <summary>All around the wheel: it drops in.</summary>
    private static SceneObject AddStage(SceneObject content)
    {
        // Whatever surrounds the wheel must be a child of this box, or it would stay in place
        // while the rest drops in.
        var stage = content.AddBox("Stage", Middle, default);
        stage.Add(new DroppingIn());
        return stage;
    }

    private static SpriteGraphic AddBehind(SceneObject stage, string picture) => stage.AddSprite(picture, default, Scale);

    /// <summary>
    /// Builds what both popups share. The wheel must already hang in the stage, since its
    /// container's parent and grandparent are used here, and there must be at least four fires.
    /// </summary>
    private static WheelPopupParts AddLower(SceneObject content, WheelParts wheel, DynamicMaterial[] fires)
    {
        var engine = wheel.Container.Parent!.Add(new LuckyWheel
        {
            BodyWheel = wheel.Disc,
            WheelContainer = wheel.Container,
            _Fire1 = fires[0],
            _Fire2 = fires[1],
            _Fire3 = fires[2],
            _Fire4 = fires[3],
        });
        // The drop takes 0.5 seconds, so the pointer appears only after the wheel has arrived.
        wheel.Pointer.Add(new PoppingIn { Delay = 1.2f, Seconds = 0.35f });
        // Starts fully transparent; HeldBreath raises it to 0.55 at most.
        var veil = content.AddCover("Veil").Add(new ImageGraphic { Color = Rgba.Hex("#0A0328").Fade(0) });
        content.Add(new HeldBreath { Disc = wheel.Disc, Stage = wheel.Container.Parent!.Parent!, Veil = veil });
        // The veil goes to the back first and the table then goes behind it. From the back the
        // order is table, veil, stage, so the veil darkens the table and leaves the wheel bright.
        veil.Object.ToBack();
        var panel = content.AddCover("Table");
        panel.ToBack();
        var rows = Enumerable.Range(0, Rows).Select(i => AddRow(panel, i)).ToArray();
        // One bar serves all rows. It is hidden until a row is to be marked.
        var selector = panel.AddImage("wheel/row-active", default, RowSize).Object;
        selector.Active = false;
        var points = content.AddWell("VipPoints", Canvas.At(66, 899), new(92, 36));
        points.AddImage("icons/vip-crown", new(-36, 0), new(38));
        var spin = content.AddButton("Spin", "SPIN", ButtonColor.Green, Canvas.At(270, 899), new(300, 92));
        var word = spin.Text();
        (word.MaxSize, word.Object.Rect!.AnchoredPosition) = (52, new(0, 5));
        word.Object.Rect.SetSize(260, 84);
        word.Object.LocalScale = new(0.86f, 0.86f, 1); // two lines, when it costs something
        spin.CallEachTime();
        var hand = content.AddBox("Hint", Canvas.At(390, 906), default);
        (hand.LocalAngle, hand.LocalScale) = (48, new(0.8f, 0.8f, 1)); // else it lies below the screen
        TutorialTemplates.AddHand(hand, default);
        // The unnamed arguments go by position, so their order must follow WheelPopupParts. The
        // labels are made for fields 0 to 9, as the rows are, and start empty.
        return new(
            content,
            panel,
            engine,
            wheel.Pictures,
            FieldTexts: [.. Enumerable.Range(0, Rows).Select(field => wheel.AddLabel(field, "", TextStyles.Cream, 32, radius: 148, room: 80))],
            FieldLight: wheel.Selector,
            panel.Add(new WheelTable { _Items = rows, Selector = selector, WonStyle = TextStyles.OnGold }),
            CloseButton: content.AddRoundButton("Close", "icons/close-glyph", ButtonColor.Red, Canvas.At(506, 38), 50),
            spin,
            word,
            hand,
            points,
            points.AddText("", TextStyles.White, 18, new(14, 0), new(54, 26)));
    }

    /// <summary>A row grows and shrinks towards its outer end, so that the won one stays on the screen.</summary>
    private static WheelTableItem AddRow(SceneObject panel, int index)
    {
        var side = index % 2 == 0 ? -1 : 1;
        var at = Canvas.At(270 + side * 131, 661 + index / 2 * 40.4f);
        // The row's origin moves 125 outwards and the face 125 back, so the face stays centred on
        // the place while scaling starts from its outer edge.
        var row = panel.AddBox($"Prize{index + 1}", at + new Vector2(side * RowSize.X / 2, 0), default);
        var face = row.AddBox("Face", new(-side * RowSize.X / 2, 0), RowSize);
        face.FillWith(index == 0 ? "wheel/row-top" : "wheel/row");
        var number = face.AddText($"{index + 1}", TextStyles.Caption, 21, new(-100, 0), new(30, 28));
        var icon = face.AddImage("icons/coin", new(-47, 0), new(29)).Object;
        // Put on before the DynamicMaterialAnimator that the same icon gets below.
        icon.Add<DynamicMaterial>();
        return row.Add(new WheelTableItem
        {
            _height = 40.4f,
            _TextHelper = face.AddText("", TextStyles.White, 25, new(36, 0), new(134, 34)).Object.Add<TextHelper>(),
            _TextNumberLeft = number,
            _IconDynamicMaterialAnimator = icon.Add(new DynamicMaterialAnimator { GlobalTimeSettings = new() { Loops = 1 } }),
        });
    }

    /// <summary>
    /// Makes four glows around the middle, at (-165, 165), (165, 165), (-165, -165) and (165,
    /// -165). AddLower assigns them to _Fire1 to _Fire4 in this order. Their alpha starts at 0, so
    /// they cannot be seen at first.
    /// </summary>
    private static DynamicMaterial[] AddFires(SceneObject stage) => [.. new[] { (-1, 1), (1, 1), (-1, -1), (1, -1) }.Select(side =>
    {
        var fire = stage.AddSprite("ui/glow", new Vector2(side.Item1, side.Item2) * 165, 2.1f);
        (fire.Material, fire.Color) = (KitMaterials.Light, Rgba.Hex("#B8560F").Fade(0));
        return fire.Object.Add<DynamicMaterial>();
    })];

    private static SceneObject AddLight(SceneObject stage, string color)
    {
        var light = stage.AddBox("Light", default, default);
        Effects.Glow(light, Rgba.Hex(color), 3.6f, 0.15f, 0.35f);
        return light;
    }

    /// <summary>The richer the city, the more the wheel sparkles.</summary>
    private static SceneObject AddEffect(SceneObject stage, int look)
    {
        // Looks count from 0 here: the first gets 0.8 and the eighth 4.3.
        var effect = stage.AddBox("Sparkle", default, default);
        Effects.Twinkles(effect, new(380, 380), 0.8f + look * 0.5f);
        effect.Active = false;
        return effect;
    }

    private static ImageGraphic AddBurning(SceneObject old, string picture)
    {
        // Disc and frame each get their own dissolve component, since it works on the picture of
        // its own object.
        var image = old.AddImage(picture);
        image.Object.Add(new DissolveEdgeFxOld());
        return image;
    }
}
