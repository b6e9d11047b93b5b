/*
 * Builds six popups for city buildings: upgrade, new look, information, sale, too few gems and a
 * hint about repairs. Each method makes a screen, fills a panel and attaches one view component
 * that holds the parts to be updated or clicked; texts that depend on the building start empty.
 * AddStage, AddRays, AddFill and AddStars make the pieces, and AddStage and AddRays are open to
 * the rest of the assembly. The methods keep no shared state, so each call returns a new tree.
 */
using Velmarin.Game.City;
using Velmarin.Game.TopBar;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Popups about one building.</summary>
public static class BuildingPopups
{
    public static SceneObject BuildUpgrade()
    {
        var popup = Boxes.NewScreen("Upgrade");
        var panel = popup.AddPanel("", 698, new(0, -9));
        // The panel is 698 high, so y 347 puts the ribbon on its upper edge; the panel's own title
        // is left empty for that reason.
        var title = panel.AddRibbon("UPGRADE", new(0, 347));
        // Added before the stages, so the rays lie behind the building; they are centred on the
        // Next stage to favour the upgraded look.
        panel.AddRays(new(114, 130), 0.72f);
        // Now ends at x -37 and Next begins at 19, which leaves the middle for the arrow at -14.
        var now = AddStage(panel, "Now", new(-122, 132), new(170, 224));
        var next = AddStage(panel, "Next", new(114, 132), new(190, 224));
        panel.AddImage("city/ui/arrow", new(-14, 82), new(58, 50));

        var gauge = panel.AddBox("Gauge", new(1, -102), new(290, 90));
        gauge.AddImage("city/ui/upgrade-gauge", default, new(290, 90));
        // The light fill is added first and lies under the main fill. Both cover the gauge
        // exactly, so the light one shows where it is filled further than the other.
        var light = AddFill(gauge, "city/ui/upgrade-gauge-light");
        var fill = AddFill(gauge, "city/ui/upgrade-gauge-fill");
        // The flare starts inactive, and BuildingUpgradeProgress gets its object to switch it on.
        var flare = gauge.AddSprite("city/scene/flare", new(40, 0));
        (flare.Material, flare.Object.Active) = (KitMaterials.Light, false);

        var income = panel.AddBox("Income", new(0, -190), new(Panels.Inner, 68));
        income.FillWith("ui/row");
        income.AddImage("icons/coin", new(-167, 1), new(48));
        income.AddText("EVERY 3H", TextStyles.Caption, 16, new(22, 20));
        income.AddImage("icons/arrow-right-glyph", new(22, -7), new(24));

        var buy = panel.AddBuyButton("Buy", "UPGRADE", new(0, -276), new(Panels.Inner, 84));
        // The word moves left and narrows to 180, ending at x -6, to make room for the price well
        // that starts at 32. Size and MaxSize are set alike so that fitting the text cannot
        // enlarge it.
        var word = buy.Text();
        (word.Object.LocalPosition, word.Size, word.MaxSize) = (new(-96, 4, 0), 34, 34);
        word.Object.Rect!.SetSize(180, 50);
        // Relies on AddBuyButton naming a child "Face"; the price goes there so that it belongs to
        // the same part as the button's word.
        var face = buy.Object.Find("Face")!;
        var price = face.AddWell("Price", new(108, 4), new(152, 42));
        price.AddImage("icons/gem", new(-66, 0), new(44));
        // Number and red strike line share one box, so hiding OldPrice removes both.
        var old = face.AddBox("OldPrice", new(118, 33), new(110, 20));
        var oldText = old.AddText("", TextStyles.Badge, 16, default, new(110, 20));
        old.AddImage("ui/white", default, new(70, 2)).Color = Rgba.Hex("#FF4F4F");

        var gems = popup.AddGemField().Amount; // where the top bar has them, before the blurred city
        // The component sits on the label's own object and refers back to that same label.
        gems.Object.Add(new ExtraCurrencyPanel { _VirtualCurrencyText = gems });
        var hand = panel.AddBox("Hand", new(20, -308), default);
        TutorialTemplates.AddHand(hand, default);
        // Entries run from top to bottom and many of them add children, so reordering them also
        // reorders what is drawn over what. The notification is the badge's parent rather than its
        // label, so the backing goes with the text when it is hidden.
        popup.Add(new UpgradeBuildingPopUpView
        {
            Panel = panel,
            _TittleText = title,
            SubTitleText = panel.AddText("", TextStyles.Cream, 26, new(0, 277), new(Panels.Inner, 38)),
            _CurrentBuildingContainer = now,
            _UpgradedBuildingContainer = next,
            StarBuildingInfoCurrent = AddStars(panel, new(-122, -4)),
            StarBuildingInfoNext = AddStars(panel, new(114, -4)),
            _CurrentCountText = panel.AddText("", TextStyles.White, 20, new(-122, -37), new(150, 30)),
            _UpgradeCountText = panel.AddText("", TextStyles.Gold, 20, new(114, -37), new(150, 30)),
            BuildingUpgradeProgress = gauge.Add(new BuildingUpgradeProgress { Arrow = fill, ArrowLite = light, Flare = flare.Object }),
            _InComeRewardText = income.AddText("", TextStyles.Cream, 30, new(-70, -7), new(136, 40)),
            _AddUpgradeCoins = income.AddText("", TextStyles.Green, 30, new(118, -7), new(140, 40)),
            _UpgradeText = word,
            _ExtraCurrencyPriceText = price.AddText("", TextStyles.Cyan, 26, new(14, 0), new(106, 36)),
            OldPrice = old,
            _ExtraCurrencyOldPriceText = oldText,
            _UpgradeBuilding = buy,
            _CloseButton = panel.AddCloseButton(),
            _UpgradeNotification = panel.AddBadge("!", new(200, 262)).Object.Parent!,
            ArrowTutorial = hand,
        });
        return popup;
    }

    /// <summary>The building stands in rays, under its garland of words.</summary>
    public static SceneObject BuildNewLook()
    {
        var popup = Boxes.NewScreen("NewLook");
        // A cover is used in place of a framed panel, and there is no close button: Continue is
        // the one way out that the view receives.
        var panel = popup.AddCover("Panel");
        var rays = panel.Child("Rays");
        rays.LocalPosition = new(0, 60, 0);
        Effects.Rays(rays, "celebrations/rays-gold", 1.7f);
        var paper = panel.Child("Confetti");
        paper.LocalPosition = new(0, 520, 0);
        Effects.Confetti(paper);
        // The stage comes after the rays and confetti, and before the sparks, twinkles and new
        // look picture, which therefore lie over the building.
        var stage = AddStage(panel, "Building", new(0, 60), new(400, 350));
        Effects.Sparks(panel.Child("Sparks"), 40, 220);
        Effects.Twinkles(panel.AddBox("Twinkles", new(0, 60), default), new(340, 320), 5);
        panel.AddImage("city/ui/new-look", new(0, 335), new(260, 208));
        var title = panel.AddRibbon("NEW LOOK", new(0, -166));
        var income = panel.AddBox("Income", new(0, -246), new(300, 76));
        income.FillWith("ui/row");
        income.AddText("EVERY 3H", TextStyles.Caption, 16, new(26, 22));
        income.AddImage("icons/coin", new(-112, 0), new(52));
        popup.Add(new UpgradeVisualBuildingView
        {
            Panel = panel,
            _TittleText = title,
            _PreviewBuilding = stage,
            InComeText = income.AddText("", TextStyles.Gold, 36, new(26, -9), new(196, 46)),
            ContinueButton = panel.AddButton("Continue", "CONTINUE", ButtonColor.Green, new(0, -348), new(300, 84)),
        });
        return popup;
    }

    public static SceneObject BuildMoreInfo()
    {
        var popup = Boxes.NewScreen("MoreInfo");
        var panel = popup.AddPanel("", 560);
        panel.AddRays(new(0, 70), 0.9f);
        // The view's close button is the green Continue button; this panel has no corner cross.
        popup.Add(new MoreInfoBuildingPopUpView
        {
            Panel = panel,
            _TittleText = panel.AddRibbon("INFORMATION", new(0, 278)),
            Stage = AddStage(panel, "Building", new(0, 82), new(330, 260)),
            _DescriptionText = panel.AddParagraph("", 22, new(0, -112), new(Panels.Inner - 10, 96)),
            _CloseButton = panel.AddButton("Continue", "CONTINUE", ButtonColor.Green, new(0, -210), new(Panels.Inner, 68)),
        });
        return popup;
    }

    public static SceneObject BuildSell()
    {
        var popup = Boxes.NewScreen("Sell");
        var panel = popup.AddPanel("SELL", 540);
        panel.AddImage("city/ui/header-sell", new(0, 116));
        // Gem and amount are both placed at the centre and would overlap as built. The
        // AlignFormater on this box sets them side by side, 10 apart, and is added after both
        // exist.
        var amount = panel.AddBox("Amount", new(0, -92), new(220, 60));
        amount.FillWith("ui/row");
        amount.AddImage("icons/gem", default, new(44));
        popup.Add(new SellBuildingPopUpView
        {
            Panel = panel,
            _DescriptionText = panel.AddParagraph("", 23, new(0, -22), new(Panels.Inner, 62), TextStyles.White),
            _SellText = amount.AddText("", TextStyles.Cyan, 32, default, new(140, 42)),
            _Formater = amount.Add(new AlignFormater { _DynamicText = true, _Space = 10 }),
            _NoButton = panel.AddButton("No", "NO", ButtonColor.Violet, new(-105, -192), new(194, 68)),
            _YesButton = panel.AddButton("Yes", "SELL", ButtonColor.Green, new(105, -192), new(194, 68)),
        });
        return popup;
    }

    public static SceneObject BuildNoGems()
    {
        // The texts are fixed, so the view gets nothing but the panel and its two buttons.
        var popup = Boxes.NewScreen("NoGems");
        var panel = popup.AddPanel("MORE GEMS!", 540);
        panel.AddImage("city/ui/header-no-gems", new(0, 112));
        panel.AddText("Not enough gems", TextStyles.Cyan, 34, new(0, -28), new(Panels.Inner, 44));
        panel.AddParagraph("Every spin earns you more.", 22, new(0, -84), new(Panels.Inner - 20, 60));
        popup.Add(new NoExtraCurrencyView
        {
            Panel = panel,
            _GoToSlotsButton = panel.AddButton("Machines", "GO TO SLOTS", ButtonColor.Green, new(0, -186), new(Panels.Inner, 84)),
            _CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }

    public static SceneObject BuildRepairHint()
    {
        var popup = Boxes.NewScreen("RepairHint");
        var panel = popup.AddPanel("MORE COINS NEEDED", 540);
        panel.AddImage("city/ui/header-repair", new(0, 112));
        // Headline and Advice start empty, so the view must write them before the popup makes
        // sense to a player.
        popup.Add(new RepairBuildingCityPopup
        {
            Panel = panel,
            Headline = panel.AddText("", TextStyles.Gold, 34, new(0, -28), new(Panels.Inner, 44)),
            Advice = panel.AddParagraph("", 22, new(0, -86), new(Panels.Inner - 20, 60)),
            CollectFreeButton = panel.AddButton("City", "GO TO CITY", ButtonColor.Green, new(0, -186), new(Panels.Inner, 84)),
            CloseFreeButton = panel.AddCloseButton(),
        });
        return popup;
    }

    /// <summary>A place for a building, which stands on its lower edge.</summary>
    internal static BuildingStage AddStage(SceneObject parent, string name, Vector2 at, Vector2 size) => parent.AddBox(name, at, size).Add<BuildingStage>();

    /// <summary>Rays that end at the panel's frame.</summary>
    internal static SceneObject AddRays(this SceneObject panel, Vector2 at, float scale)
    {
        const float Frame = 34;
        // Takes 34 off the width and the height, 17 at each side: a panel 698 high gives a clip
        // area 664 high. The panel must already have its size, because it is read once here.
        var inside = panel.AddBox("Light", default, panel.Rect!.Size - new Vector2(Frame));
        // Without the clip the rays would run on over the frame and beyond the panel.
        inside.Add<ClipRect>();
        var rays = inside.Child("Rays");
        rays.LocalPosition = new(at, 0);
        Effects.Rays(rays, "ui/rays-burst", scale, 0.5f);
        return inside;
    }

    /// <summary>
    /// Takes the size from the gauge, so fills line up with its picture; the gauge needs its
    /// rectangle before this is called.
    /// </summary>
    private static ImageGraphic AddFill(SceneObject gauge, string picture)
    {
        var fill = gauge.AddImage(picture, default, gauge.Rect!.Size);
        fill.Mode = ImageMode.Filled;
        return fill;
    }

    private static StarBuildingInfo AddStars(SceneObject parent, Vector2 at)
    {
        const int Most = 4;
        const float Size = 30;
        var row = parent.AddBox("Stars", at, new(Most * Size, Size));
        // The stack lays the places out in a row, which is why they are all added at the default
        // position; four of 30 make up the row's 120.
        row.Add(new Stack { Vertical = false });
        var places = new SceneObject[Most];
        var stars = new SceneObject[Most];
        for (var i = 0; i < Most; i++)
        {
            places[i] = row.AddImage("icons/star-empty", default, new(Size)).Object;
            // A star is a child of its place, so hiding the place hides the star as well, while
            // hiding the star leaves the empty outline. Equal indexes in both arrays belong
            // together.
            stars[i] = places[i].AddImage("icons/star", default, new(Size)).Object;
        }

        return row.Add(new StarBuildingInfo { Stars = stars, Places = places });
    }
}
