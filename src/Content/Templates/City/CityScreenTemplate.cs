/*
 * Puts together the city screen and connects its parts. Build makes the scene first, because the
 * shop button and the game logic both need it, then the controls for the player's own city and the
 * hidden ones for a friend's. The private helpers each build one group of objects and return the
 * component that runs it. At the end Build hands all of these to CityBuilderGameLogic and
 * CityBuilderScreenView on the root, and returns the root.
 */
using Velmarin.Game.City;
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Foundation;

namespace Velmarin.Content;

/// <summary>The city's screen: its bar, its status, the ways to the machines and to the shop.</summary>
public static class CityScreenTemplate
{
    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("City");
        var scene = CitySceneTemplate.AddCity(root);
        var normal = root.AddCover("Controls");
        // Lies on the root and not in the controls, as it is the flare that moves; AddStatus makes
        // a second, fixed one inside the bar. Both start hidden.
        var flare = root.AddSprite("city/scene/flare", default, 0.8f);
        (flare.Material, flare.Object.Active) = (KitMaterials.Light, false);
        var status = AddStatus(normal, flare.Object);
        normal.AddTopPlate();
        var coins = normal.AddCoinField();
        var gems = normal.AddGemField();
        gems.Amount.Object.Add(new ExtraCurrencyPanel { _VirtualCurrencyText = gems.Amount });
        // The game logic and the screen view below get this same counter, so both drive one coin
        // display.
        var counter = normal.Add(new CurrencyPanelAnimator
        {
            CurrencyCoin = coins.Icon,
            _VirtualCurrencyText = coins.Amount.Object.Add(new TextHelper { Text = coins.Amount }),
        });

        // Without a registered shop screen there is nowhere to buy, so the button is hidden.
        coins.Buy.Object.Active = TopBarTemplate.HasScreen(ScreenPaths.Shop);
        var shop = normal.AddButton("Shop", "SHOP", ButtonColor.Green, Canvas.At(432, 912), new(184, 68), "icons/building-plan");
        var slots = normal.AddButton("Slots", "SLOTS", ButtonColor.Violet, Canvas.At(92, 916), new(150, 58), "machines/sizzling/s7");
        normal.AddWheelButton(Canvas.At(253, 906));
        shop.Object.Add(new CallsWhileFree { Button = shop, Scene = scene });
        root.Add<CityValueInfo>();
        var friends = root.AddCover("Friend");
        var home = friends.AddButton("Home", "MY CITY", ButtonColor.Green, Canvas.At(270, 906), new(220, 68), "icons/city-castle");
        friends.Active = false;
        // The inner expressions run first: game logic, accept buttons and info box are already on
        // the root when the view is added.
        root.Add(new CityBuilderScreenView
        {
            CityBuilderGameLogic = root.Add(new CityBuilderGameLogic
            {
                _CityBuilderScene = scene,
                _AcceptBuilding = AddAccept(root),
                InfoBox = InfoBoxTemplate.AddTo(root),
                Status = status,
                Coins = counter,
            }),
            StartX = CityStart.X,
            _NormalContainer = normal,
            _FriendsContainer = friends,
            _GoHomeFromLeaderboard = home,
            _BackButton = normal.AddRoundButton("Back", "icons/back-glyph", ButtonColor.Violet, Canvas.At(29, 28)),
            MenuButton = normal.AddRoundButton("Menu", "icons/menu-glyph", ButtonColor.Violet, Canvas.At(511, 28)),
            _SlotsButton = slots,
            _ShopButton = shop,
            ShopNews = shop.Object.AddBadge("1", new(84, 28)),
            BuyCreditsButton = coins.Buy,
            BackButtonInfo = AddWayBack(normal),
            _CurrencyPanelAnimator = counter,
        });
        return root;
    }

    /// <summary>The status with its badge. Its notice slides out from behind the top bar.</summary>
    private static CityStatusProgress AddStatus(SceneObject parent, SceneObject movingFlare)
    {
        // Added before the status button at the same place, so the bar covers the notice until it
        // slides out.
        var notice = parent.AddBox("Rising", Canvas.At(270, 102), default).AddBox("Notice", default, new(248, 54));
        notice.AddImage("city/ui/status-notice");
        notice.Active = false;
        var (button, bar) = parent.AddPlainButton("Status", Canvas.At(270, 102), new(252, 60));
        bar.AddImage("city/ui/status-bar");
        // The light fill is added first and so lies beneath the normal one. Both have the same
        // place and the emblem and badge come later, on top of their ends.
        var light = AddFill("status-fill-light");
        var fill = AddFill("status-fill");
        var flare = bar.AddSprite("city/scene/flare", new(7.5f, 0));
        (flare.Material, flare.Object.Active) = (KitMaterials.Light, false);
        bar.AddImage("city/ui/status-emblem", new(-124, 0), new(60, 62));
        var badge = bar.AddImage("city/ui/status-badge-1", new(128, 0), new(84, 74));
        badge.KeepAspect = true;
        return parent.Add(new CityStatusProgress
        {
            Arrow = fill,
            ArrowLight = light,
            Flare = flare.Object,
            MovingFlare = movingFlare,
            CityStatusNotification = notice,
            InfoButton = button,
            ShowBadge = status => badge.Sprite = GetBadge(status),
        });

        ImageGraphic AddFill(string picture)
        {
            var image = bar.AddImage("city/ui/" + picture, new(7.5f, -0.5f));
            image.Mode = ImageMode.Filled;
            return image;
        }
    }

    /// <summary>
    /// A status outside 1 to 25 takes the nearest badge: 0 shows badge 1 and 30 shows badge 25.
    /// </summary>
    internal static Sprite GetBadge(int status)
    {
        const int Last = 25;
        return World.Current.Resources.Sprite($"city/ui/status-badge-{Math.Clamp(status, 1, Last)}");
    }

    /// <summary>
    /// The bubble starts hidden and with empty text; the returned component holds both to fill and
    /// show.
    /// </summary>
    private static BackSlotsButtonInfo AddWayBack(SceneObject parent)
    {
        var bubble = parent.AddBox("WayBack", Canvas.At(101, 838), new(178, 84)); // beside the wheel
        bubble.FillWith("ui/tooltip");
        var text = bubble.AddParagraph("", 18, default, new(154, 72));
        bubble.Active = false;
        return parent.Add(new BackSlotsButtonInfo { Bubble = bubble, Text = text });
    }

    /// <summary>
    /// The buttons stand 58 to each side of the middle and are 88 wide, which leaves a gap of 28.
    /// The component sits on the root, outside the box that starts inactive, and is given that box
    /// to show.
    /// </summary>
    private static AcceptBuilding AddAccept(SceneObject root)
    {
        const float Apart = 58;
        var buttons = root.AddBox("Placing", default, default);
        buttons.Active = false;
        var accept = AddPictureButton(buttons, "Accept", "accept", new(Apart, 0));
        Effects.Twinkles(buttons.AddBox("Twinkles", new(0, 180), default), new(220, 200), 2.5f);
        return root.Add(new AcceptBuilding
        {
            Buttons = buttons,
            _CancelNewBuilding = AddPictureButton(buttons, "Cancel", "cancel", new(-Apart, 0)),
            _AcceptNewBuilding = accept,
        });
    }

    private static Button AddPictureButton(SceneObject parent, string name, string picture, Vector2 at)
    {
        const float Size = 88;
        var (button, face) = parent.AddPlainButton(name, at, new(Size));
        var sprites = World.Current.Resources;
        // Keeps the picture's proportion of 70 to 74, so a width of 88 gives a height of about 93.
        var image = face.AddImage("city/ui/" + picture, default, new(Size, Size * 74 / 70));
        // Replaces the button's plates with a single one on this image; only its second picture is
        // the pressed version, the other two are the normal one.
        button.Object.Get<ButtonLook>()!.Plates = [new(image, image.Sprite!, sprites.Sprite($"city/ui/{picture}-down"), image.Sprite!)];
        return button;
    }

    /// <summary>Green calls the player to the shop; blue while a selected building has the green button.</summary>
    private sealed class CallsWhileFree : Component
    {
        /// <summary>
        /// Null until the first step, so that step always applies a look, whichever it is.
        /// </summary>
        private bool? shown;
        private ButtonPlate green = null!;
        private ButtonPlate blue = null!;

        public required Button Button { get; init; }
        public required CityBuilderScene Scene { get; init; }

        protected override void HandleCreated()
        {
            base.HandleCreated();
            var sprites = World.Current.Resources;
            // The button's first plate serves as the green one, and blue is a copy with other
            // pictures on the same image. Both are kept, so a change of look loads nothing.
            green = Button.Object.Get<ButtonLook>()!.Plates[0];
            blue = green with { Up = sprites.Sprite("ui/button-blue-68"), Down = sprites.Sprite("ui/button-blue-68-down") };
        }

        protected override void Step()
        {
            base.Step();
            var isFree = Scene.CurrentSelected is null;
            // The selection is checked at each step, but the button is touched only when the
            // answer changes.
            if (isFree == shown)
                return;
            shown = isFree;
            Button.TakesKeys = isFree;
            Button.Object.Get<ButtonLook>()!.Plates = [isFree ? green : blue];
            Button.Text().Style = isFree ? TextStyles.OnGreen : TextStyles.OnBlue;
            // Sent last, so that listeners find plates and text style already changed.
            Button.LookChanged.Dispatch();
        }
    }
}
