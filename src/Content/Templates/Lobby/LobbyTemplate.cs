using Velmarin.Game.Lobby;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content;

/// <summary>The lobby around its machines: night, light from above, the house's name and the two ways to free coins.</summary>
public static class LobbyTemplate
{
    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("Lobby");
        var night = root.AddLobbyBackground();
        AddLight(night);
        var name = root.AddSprite("lobby/house-name", Canvas.At(270, 98)).Object;
        var machines = root.AddCover("MachinesPlace");
        root.AddRewardPlate();
        var coins = root.AddRewardButton("FreeCoins", "icons/coins-video", "FREE COINS", Reward, ButtonColor.Green, Canvas.At(102, 916));
        var gift = root.AddRewardButton("FreeGift", "icons/gift", "FREE GIFT", Reward, ButtonColor.Violet, Canvas.At(438, 916));
        AddFilmMark(gift.Amount.Object.Parent!);
        root.AddWheelButton(Canvas.At(270, 913));
        root.AddJokerFriend(Canvas.At(43, 846));
        var (vip, face) = root.AddPlainButton("VipButton", Canvas.At(29, 28), new(58));
        face.AddImage("lobby/vip-frame");
        root.Add(new MainMenuScreenView
        {
            VipButton = vip,
            VipBadge = face.AddImage("vip/tier-1-pearl", new(0, 3), new(46)),
            HouseName = name,
            MachinesPlace = machines,
            _CreditsButton = coins.Button,
            button2 = coins.Amount.Object,
            _AdButton = gift.Button,
            button = gift.Amount.Object,
        });
        root.Add(new PicturesAhead { Find = FindUsual });
        return root;
    }

    /// <summary>One picture of each page that the lucky wheel and the shop show, and the city at any hour.</summary>
    private static Sprite[] FindUsual()
    {
        var (sprites, skins) = (World.Current.Resources, WheelSkins.Make());
        var wheel = skins.GetWheel(skins.GetLayoutIndex(ProfileHelper.GetCityStatus()._Status));
        return
        [
            wheel.spriteBg, wheel.spriteFrame, wheel.spriteSpin, wheel.spriteCard,
            .. new[]
            {
                "wheel/backplate", "wheel/gloss", "wheel/row", "wheel/bulbs-even", "wheel/bulbs-odd", "wheel/selector",
                "celebrations/rays-magenta", "city/ui/status-badge-1", "shop/background", "shop/card", "shop/coins-1",
                "city/scene/ground-under", "city/scene/ground-1", "city/scene/ground-2", "city/scene/ground-3", "city/scene/ground-4",
                "city/scene/trees-1", "city/scene/trees-2", "city/scene/quay", "city/scene/shadow",
            }.Select(sprites.Sprite),
        ];
    }

    /// <summary>Tells that an advert comes first.</summary>
    private static void AddFilmMark(SceneObject face)
    {
        var at = new Vector2(-37, 21);
        face.AddImage("ui/round-red-32", at, new(25));
        face.AddImage("icons/play-glyph", at, new(16));
    }

    /// <summary>Rays that sway around their source above the screen.</summary>
    private static void AddLight(SceneObject night)
    {
        var source = night.Child("Light");
        source.LocalPosition = new(Canvas.At(270, -120), 0);
        var rays = source.AddImage("ui/rays-fan", new(0, -520));
        (rays.Material, rays.Color) = (KitMaterials.Light, Rgba.Hex("#8FEBFF").Fade(0.13f));
        source.LocalScale = new(1.25f); // its sides stay outside
        source.Add(new Swaying { Degrees = 3 });
    }

    private static string Reward => "+" + Rules.Foundation.StringHelper.FormatCurrency(Rules.Gifts.GiftBook.AdvertCoins, prefix: false);
}
