/*
 * Builds the signs of the city: pins to tap, a hint about free coins, a countdown and the amount
 * that shows a currency with its VIP bonus. Register ties a builder to each prefab path. The
 * tappable signs begin with Make, which gives a root and a child called Sign, then fill the sign,
 * and end with Finish, which puts InGameButton and MovingWithObject on the root. BuildAmount
 * stands apart: it has no button and gives its parts to a CurrencyText.
 */
using Velmarin.Game.City;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Store;

namespace Velmarin.Content;

/// <summary>What stands or rises over buildings.</summary>
public static class CitySigns
{
    private const string Folder = "Prefabs/CityBuilder/";
    /// <summary>
    /// Ends of picture names, in the order of the VIP status index that TierBadge uses to pick one.
    /// Reordering them would show the wrong badge.
    /// </summary>
    private static readonly string[] Tiers = ["1-pearl", "2-coral", "3-bronze", "4-silver", "5-gold", "6-sapphire", "7-ruby", "8-diamond"];

    public static void Register(Catalogue catalogue)
    {
        catalogue.Template(Folder + "InGameButtonCoin", () => BuildPin("Collect", "#FFC83A", "collect-coin"));
        // The one pin with a second picture, and so the one for which Finish fills Upgrade and
        // Repair.
        catalogue.Template(Folder + "InGameButtonUpgrade", () => BuildPin("CanUpgrade", "#8CFF5A", "upgrade-arrow", "repair-hammer"));
        catalogue.Template(Folder + "InGameButtonRecomendPointer", () => BuildPin("New", "#FFFFFF", "pointer-hint"));
        catalogue.Template(Folder + "InGameCollectFreeCoins", BuildHint);
        catalogue.Template(Folder + "InGameReminingTimeInfo", BuildCountdown);
        catalogue.Template(Folder + "CurrencyText", BuildAmount);
    }

    private static SceneObject BuildPin(string name, string glow, string picture, string? overRuin = null)
    {
        var size = new Vector2(76, 88);
        var (root, sign) = Make(name);
        var light = sign.AddSprite("ui/glow", new(0, 48), 0.55f);
        (light.Material, light.Color) = (KitMaterials.Light, Rgba.Hex(glow).Fade(0.45f));
        // Bobbing sits on a child that holds the button but not the light, so it moves the pin
        // without moving the glow or the root.
        var moving = sign.Child("Moving");
        moving.Add(new Bobbing());
        // Half the height as the centre puts the pin's lower edge at the sign's origin, so it
        // stands on the point it marks. The countdown does the same with 29 of 58.
        var (button, face) = moving.AddPlainButton("Pin", new(0, size.Y / 2), size);
        var usual = face.AddImage("city/ui/" + picture);
        var ruin = overRuin is null ? null : face.AddImage("city/ui/" + overRuin);
        return Finish(root, sign, button, usual.Object, ruin?.Object);
    }

    private static SceneObject BuildHint()
    {
        var (root, sign) = Make("CollectHint");
        // Its lower edge is at 128 - 42 = 86, about level with the top of a pin, which is 88 high.
        var (button, face) = sign.AddPlainButton("Hint", new(0, 128), new(188, 84));
        face.AddImage("city/ui/free-coins");
        return Finish(root, sign, button);
    }

    private static SceneObject BuildCountdown()
    {
        var (root, sign) = Make("Countdown");
        var (button, face) = sign.AddPlainButton("Time", new(0, 29), new(188, 58));
        face.AddImage("city/ui/time-plate");
        root.Add(new ReminingTimeInfoBuildingNotification { _counterText = face.AddText("", TextStyles.Badge, 15, new(21, 3), new(124, 24)) });
        return Finish(root, sign, button);
    }

    private static (SceneObject Root, SceneObject Sign) Make(string name)
    {
        var root = new SceneObject(name);
        return (root, root.Child("Sign"));
    }

    /// <summary>
    /// The usual picture is passed on as Upgrade only if there is a repair picture to swap it with.
    /// A coin pin therefore leaves both null, though BuildPin hands over its picture.
    /// </summary>
    private static SceneObject Finish(SceneObject root, SceneObject sign, Button button, SceneObject? upgrade = null, SceneObject? repair = null)
    {
        root.Add(new InGameButton
        {
            Sign = sign,
            _Button = button,
            _MovingWithObject = root.Add<MovingWithObject>(),
            Upgrade = repair is null ? null : upgrade,
            Repair = repair,
        });
        return root;
    }

    private static SceneObject BuildAmount()
    {
        var root = new SceneObject("Amount");
        // Coin, gem, value and bonus start at the same point. The AlignFormater added to this line
        // below is there to set them out, with a space of 8.
        var line = root.AddBox("Line", default, default);
        var coin = line.AddImage("icons/coin", default, new(40)).Object;
        var gem = line.AddImage("icons/gem", default, new(40)).Object;
        var value = line.AddText("", TextStyles.Gold, 38, default, new(300, 48));
        var bonus = line.AddBox("Bonus", default, new(150, 40));
        var badge = bonus.AddImage("vip/tier-1-pearl", new(-56, 0), new(40));
        badge.KeepAspect = true;
        var more = bonus.AddText("", TextStyles.Cyan, 24, new(20, 0), new(110, 32));
        // TierBadge is a function, so it reads the VIP status anew at each call. Without a
        // VipService the index is 0 and gives 1-pearl, and an index of 9 is clamped to 7,
        // 8-diamond.
        root.Add(new CurrencyText
        {
            _Value = value,
            VipValue = more,
            VipTierSmallBadgeIcon = badge,
            _CurrencyCoin = coin,
            _CurrencySpin = gem,
            VipObjects = bonus,
            _Formater = line.Add(new AlignFormater { _DynamicText = true, _Space = 8 }),
            CoinStyle = TextStyles.Gold,
            GemStyle = TextStyles.Cyan,
            TierBadge = () => World.Current.Resources.Sprite("vip/tier-" + Tiers[Math.Clamp(VipService.Instance?.GetVipStatusIndex() ?? 0, 0, Tiers.Length - 1)]),
        });
        return root;
    }
}
