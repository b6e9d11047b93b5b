/*
 * Builds the city shop's screen and hands its parts to a CityShopPopUpView. Build lays out two
 * balances, a row of tabs and a clipped strip that scrolls sideways, but puts no card into it.
 * Instead it passes MakeItem on as a delegate, and a call of that turns one BuildingDefinition
 * into one finished card under the object it is given. MakeItem relies on AddPicture for the
 * intact and the ruined look, which lie in the same place. Decorations take a taller picture and
 * another place for the level notice. Labels for amounts begin empty and are reached through the
 * components that receive them.
 */
using Velmarin.Game.City;
using Velmarin.Game.Foundation;
using Velmarin.Rules.City;

namespace Velmarin.Content;

/// <summary>The city's shop: a strip of cards below the tabs of their kinds.</summary>
public static class CityShopTemplate
{
    private static readonly Vector2 Card = new(150, 408);
    private static readonly Vector2 Window = new(118, 170);

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("CityShop");
        var panel = popup.AddPanel("CITY SHOP", 627, new(0, -6));
        var coins = AddBalance(panel, "icons/coin", TextStyles.Cream, new(-92, 234), 196);
        var gems = AddBalance(panel, "icons/gem", TextStyles.Cyan, new(120, 234), 148);
        var tabs = panel.AddBox("Tabs", new(0, 168), new(Panels.Inner, 64));
        // A word here does three jobs in AddTab: it names the button, it picks the picture
        // (city/ui/tab-best-of) and, with hyphens turned into spaces, it becomes the caption (BEST
        // OF). Menu receives its buttons in this order.
        string[] kinds = ["western", "amusement", "chinatown", "futuristic", "best-of", "decorations"];

        var window = panel.AddBox("Strip", new(0, -70), new(418, Card.Y + 6));
        window.FillWith("ui/row");
        var view = window.AddBox("Window", default, new(414, Card.Y + 2));
        view.Add<ClipRect>();
        // Anchors and pivot sit at the middle of the left edge, so an anchored position of zero
        // lines up the first card with the strip's left end. MoreCards reads the scrolled distance
        // straight from that position and would be wrong with another pivot.
        var content = view.AddBox("Content", default, new(414, Card.Y));
        (content.Rect!.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new(0, 0.5f), new(0, 0.5f), new(0, 0.5f));
        content.Rect.AnchoredPosition = default;
        var strip = view.Add(new ScrollView { Content = content, Horizontal = true });
        MoreCards.AddTo(strip);
        var hand = panel.AddBox("Hand", default, default);
        TutorialTemplates.AddHand(hand, default);
        hand.Active = false;
        popup.Add(new CityShopPopUpView
        {
            Panel = panel,
            CloseButton = panel.AddCloseButton(),
            SoftCurrencyText = coins,
            ExtraCurrency1Text = gems,
            _ScrollRect = strip,
            Menu = [.. kinds.Select(kind => AddTab(tabs, kind))],
            MakeItem = MakeItem,
            tutorialArrow = hand.Add(new MovingWithObject { OffsetY = 16 }),
        });
        return popup;
    }

    /// <summary>
    /// The icon hangs over the well's left end and the text keeps clear of it. For a width of 196
    /// the icon is centred at 4 - 98 = -94, and the text is 140 wide around 14, from -56 to 84.
    /// </summary>
    private static TextHelper AddBalance(SceneObject panel, string icon, TextStyle style, Vector2 at, float width)
    {
        var well = panel.AddWell("Balance", at, new(width, 36));
        well.AddImage(icon, new(4 - width / 2, 0), new(42));
        var text = well.AddText("", style, 22, new(14, 0), new(width - 56, 30));
        return text.Object.Add(new TextHelper { Text = text });
    }

    private static MenuButton AddTab(SceneObject tabs, string kind)
    {
        var (button, face) = tabs.AddPlainButton(kind, default, new(52, 60));
        (button.Object.Rect!.AnchorMin, button.Object.Rect.AnchorMax) = (new(0, 0.5f), new(0, 0.5f));
        var normal = face.AddBox("Normal", new(0, -3), new(51.5f, 56));
        normal.AddImage("ui/tab-off", default, new(49, 56));
        normal.AddImage("city/ui/tab-" + kind, new(0, 1), new(38));
        // Much wider than the 52 of the button, since the chosen tab also shows its caption. It
        // starts hidden, so a new tab shows its normal face.
        var selected = face.AddBox("Selected", default, new(142, 62));
        selected.FillWith("ui/tab-on");
        selected.AddImage("city/ui/tab-" + kind, new(-42, 0), new(48));
        selected.AddText(kind.Replace('-', ' ').ToUpperInvariant(), TextStyles.White, 18, new(24, 0), new(78, 28));
        selected.Active = false;
        return button.Object.Add(new MenuButton { _Button = button, _Normal = normal, _Selected = selected });
    }

    /// <summary>
    /// The card is put together outside the scene and joined to it as the last step, when
    /// CityShopItem already holds its parts. Keep Join last, so that no half-built card enters the
    /// scene.
    /// </summary>
    private static CityShopItem MakeItem(SceneObject strip, BuildingDefinition definition)
    {
        var card = new SceneObject(definition._BuildingDefinitionId);
        var rect = card.AddRect();
        (rect.AnchorMin, rect.AnchorMax) = (new(0, 0.5f), new(0, 0.5f));
        rect.SetSize(Card.X, Card.Y);
        // Six narrower than the card's own rectangle, which leaves a gap of 6 between the plates
        // of cards standing edge to edge.
        card.AddImage("ui/panel-small", default, Card - new Vector2(6, 4));
        card.AddText(definition._Tittle.Trim().ToUpperInvariant(), TextStyles.White, 18, new(0, 172), new(116, 26));
        var (building, ruin) = AddPicture(card, definition);
        var locked = card.AddImage("ui/lock", new(0, 66), new(56)).Object;
        var badge = card.AddBox("Count", new(44, 145), new(46, 34));
        badge.FillWith("city/ui/count-badge-wide");
        var hammer = card.AddImage("icons/hammer-wrench", new(44, 143), new(46)).Object;

        var income = card.AddBox("Income", new(0, -66), new(122, 70));
        var every = income.AddText("", TextStyles.Caption, 15, new(0, 24), new(110, 22));
        var well = income.AddWell("Coins", new(0, -11), new(120, 36));
        well.AddImage("icons/coin", new(-44, 0), new(30));

        // A decoration's picture reaches down to -123 and covers the place at -66 where other
        // cards have their income, so its level notice moves up onto the picture and turns white.
        var level = card.AddBox("Level", new(0, definition.IsDecoration ? 84 : -66), new(122, 80));
        level.AddText("NEED LEVEL", definition.IsDecoration ? TextStyles.White : TextStyles.Caption, 15, new(0, 20), new(110, 22));
        var sale = card.AddBox("Sale", new(0, -118), new(100, 20));
        var old = sale.AddText("", TextStyles.Badge, 15, default, new(100, 20));
        // The thin red line that strikes out the old price. Being a child of the sale box, it is
        // shown and hidden together with that price.
        sale.AddImage("ui/white", default, new(62, 2)).Color = Rgba.Hex("#FF4F4F");

        var buy = card.AddBuyButton("Buy", "", new(0, -158), new(124, 52), "icons/gem");
        buy.Text().Object.Rect!.SetSize(70, 32); // more than the button gives it: prices have five digits
        // Shares its place and size with the buy button and the YOURS box, and the repair button
        // overlaps them too, so just one of the four should be active at a time.
        var lockedButton = card.AddButton("Locked", "LOCKED", ButtonColor.Grey, new(0, -158), new(124, 52));
        var owned = card.AddBox("Owned", new(0, -158), new(124, 52));
        owned.AddImage("icons/check-glyph", new(-42, 0), new(28));
        owned.AddText("YOURS", TextStyles.Green, 21, new(14, 0), new(84, 30));
        var repair = card.AddBuyButton("Repair", "", new(0, -150), new(130, 66));
        // The button's own label stays empty. The caption, gem and price go into its child Face,
        // which must exist under this name, as the result is used without a null check.
        var face = repair.Object.Find("Face")!;
        face.AddText("REPAIR", TextStyles.OnGreen, 18, new(0, 17), new(116, 26));
        face.AddImage("icons/gem", new(-40, -8), new(28));
        // The two lists are opposites: hammer and count badge share a corner, and ruin and
        // building share the picture. A part added for one state belongs in the matching list, or
        // it will show through in the other.
        var item = card.Add(new CityShopItem
        {
            m_Definition = definition,
            _BuyButton = buy,
            _NeedLevelButton = lockedButton,
            _Locked = locked,
            _TotalText = badge.AddText("", TextStyles.Badge, 15, new(0, 1), new(36, 22)),
            _NeedLevelText = level.AddText("", TextStyles.Gold, 38, new(0, -10), new(100, 48)),
            _InComeScript = income.Add(new InComeScript
            {
                _InComeRewardText = well.AddText("", TextStyles.Gold, 18, new(14, 0), new(80, 26)),
                _InComeTimeText = every,
            }),
            _CurrencyText = buy.Text(),
            _CurrencyBarSale = sale,
            _CurrencyOldPriceText = old,
            Owned = owned,
            RepairButton = repair,
            RepairPrice = face.AddText("", TextStyles.Cyan, 21, new(13, -8), new(74, 28)),
            ShownAsRuin = [repair.Object, hammer, ruin],
            ShownIntact = [badge, building],
            Level = level,
        });
        World.Current.Scene.Join(card, strip);
        return item;
    }

    /// <summary>The building before a piece of evening, and in its place its ruin.</summary>
    private static (SceneObject Building, SceneObject Ruin) AddPicture(SceneObject card, BuildingDefinition definition)
    {
        var more = definition.IsDecoration ? 108 : 0f; // in place of the income
        // Moving the centre down by half the extra height keeps the upper edge at 155: an ordinary
        // frame is 170 high around 70, a decoration's 278 high around 16.
        var frame = card.AddBox("Picture", new(0, 70 - more / 2), Window + new Vector2(0, more));
        var window = frame.AddBox("Inside", default, frame.Rect!.Size - new Vector2(12));
        window.Add<ClipRect>();
        // Lowered by half the extra height, so the ground stays 79 above the window's lower edge
        // in both sizes and the added room is sky.
        var inside = window.AddBox("Scene", new(0, -more / 2), default);
        inside.AddImage("city/scene/sky-5", new(0, 50), new(260, 298));
        inside.AddSprite("city/scene/hills-gold", new(30, -52), 0.55f);
        inside.AddImage("city/scene/ground-under", new(0, -76), new(200, 60));
        var size = GetPicture(isDestroyed: false).Size;
        // Fits the picture into 108 by 132, or 108 by 240 for a decoration, and never enlarges it.
        // A building of 216 by 200 gets min(1, 0.5, 0.66) = 0.5. The ruin takes the same scale, so
        // the two match.
        var scale = MathF.Min(1, MathF.Min(108 / size.X, (132 + more) / size.Y));
        var (building, ruin) = (AddLook("Building", isDestroyed: false), AddLook("Ruin", isDestroyed: true));
        frame.AddImage("ui/frame-t6", default, frame.Rect.Size + new Vector2(4));
        return (building, ruin);

        SceneObject AddLook(string name, bool isDestroyed)
        {
            var look = inside.Child(name);
            (look.LocalPosition, look.LocalScale) = (new(0, -58, 0), new(scale, scale, 1));
            look.Add(new SpriteGraphic { Sprite = GetPicture(isDestroyed) });
            return look;
        }

        Sprite GetPicture(bool isDestroyed)
        {
            // Keeps what follows the last slash. Without a slash LastIndexOf gives -1, the range
            // starts at 0 and the whole path is used.
            var path = definition.GetLook(1, isDestroyed);
            return BuildingTemplates.GetPicture(path[(path.LastIndexOf('/') + 1)..]);
        }
    }
}
