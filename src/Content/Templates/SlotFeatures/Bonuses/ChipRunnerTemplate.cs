/*
 * Builds the object tree of a wheel bonus and wires it to its game components. Build makes a
 * hidden banner over the machine and a window with the wheel, and hands both to one
 * ChipRunnerFeatureGame. AddWheel is public and takes the parent, place and scale, so other
 * templates can build the same wheel; it leaves the texts empty and returns them for its caller to
 * fill. Here they go to the popup as its ItemList.
 */
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The chip runner's bonus: the banner over the machine, and the wheel.</summary>
public static class ChipRunnerTemplate
{
    private const string Path = "Features/ChipRunner";
    private const string Art = "machines/chip-runner/";
    private const int AboveReels = 1900; // below the windows
    /// <summary>
    /// Multipliers from this value up get a gold field and larger text; the smaller ones get only a
    /// white label.
    /// </summary>
    private const int GreatPrize = 30;

    /// <summary>Made with the machine.</summary>
    public static Template Template { get; } = new(Path, Build);

    public static void Register(Catalogue catalogue) => catalogue.Template(Path, Build);

    /// <summary>The wheel with an empty text on each field.</summary>
    public static (WheelParts Parts, Label[] Texts) AddWheel(SceneObject parent, Vector2 at, float scale)
    {
        var wheel = parent.AddWheel("Wheel", at, new(Art + "wheel-disc", Art + "wheel-frame", Art + "wheel-hub")
        {
            Pointer = Art + "wheel-pointer",
            Selector = Art + "wheel-selector",
            Bulbs = (Art + "wheel-bulbs-a", Art + "wheel-bulbs-b"),
            Fields = BonusWheel.Multipliers.Count,
        }, scale);
        // The index of a multiplier is also its field number, so the texts come back in the order
        // of BonusWheel.Multipliers.
        return (wheel, [.. BonusWheel.Multipliers.Select((prize, field) => AddField(wheel, prize, field))]);
    }

    /// <summary>The great prizes stand on gold, and the best of them twinkles.</summary>
    private static Label AddField(WheelParts wheel, int prize, int field)
    {
        if (prize < GreatPrize)
            return wheel.AddLabel(field, "", TextStyles.White, 24, room: 62);
        // The fields share the full turn evenly, beginning at angle 0: with 12 fields, field 3
        // would lie at 360 / 12 * 3 = 90 degrees.
        var angle = 360f / wheel.Fields * field;
        wheel.Disc.AddSprite(Art + "wheel-great").Object.LocalAngle = angle;
        // The same picture again in the light material, at the same angle, so that the gold itself
        // glows as the copy breathes between 0 and 0.3.
        var light = wheel.Disc.AddSprite(Art + "wheel-great");
        (light.Object.LocalAngle, light.Material) = (angle, KitMaterials.Light);
        light.Object.Add(new Breathing { Least = 0, Most = 0.3f, Seconds = 1.6f });
        // This compares values, not positions, so a highest multiplier that stood on two fields
        // would twinkle on both.
        if (prize == BonusWheel.Multipliers.Max())
        {
            // Turning the parent, and not the box, carries the box's offset of 150 round to this
            // field.
            var turned = wheel.Labels.Child("Best");
            turned.LocalAngle = angle;
            Effects.Twinkles(turned.AddBox("Twinkles", new(0, 150), default), new(70, 90), perSecond: 4);
        }

        return wheel.AddLabel(field, "", TextStyles.Gold, 33, room: 74);
    }

    private static SceneObject Build()
    {
        var feature = Boxes.NewPart("WheelBonus");
        feature.Add(new ChipRunnerFeatureGame { LineSelector = AddBanner(feature), ChipRunnerPopup = AddWindow(feature) });
        return feature;
    }

    private static ChipRunnerLineSelector AddBanner(SceneObject feature)
    {
        var banner = feature.AddBox("Banner", Canvas.At(270, 410), default);
        banner.Add(new SortGroup { Order = AboveReels });
        var dark = banner.AddImage("ui/glow", default, new(900, 560));
        dark.Color = Rgba.Black;
        var top = AddStripe(banner, "banner-strip-top", 98);
        var bottom = AddStripe(banner, "banner-strip-bottom", -98);
        var title = banner.AddImage(Art + "banner-title").Object;
        // The banner starts hidden, so it stays out of sight until something activates it.
        banner.Active = false;
        return banner.Add(new ChipRunnerLineSelector
        {
            Title = title,
            InfiniteMoveTop = top.Object.Get<InfiniteMove>()!,
            InfiniteMoveBottom = bottom.Object.Get<InfiniteMove>()!,
            Pictures = [dark, top, bottom],
        });
    }

    private static Graphic AddStripe(SceneObject banner, string picture, float y)
    {
        // The stripe length that counts as a scale of 1: a screen 540 wide, for example, would
        // give 540 / 360 = 1.5.
        const float Length = 360;
        var stripe = banner.AddImage(Art + picture, new(0, y), new(Screen.Width, 46));
        stripe.Object.Add(new InfiniteMove { _ScaleX = Screen.Width / Length });
        return stripe;
    }

    private static ChipRunnerNewFeatureGamePopup AddWindow(SceneObject feature)
    {
        var (windows, background) = feature.AddWindows(Rgba.Hex("#6A4A9A"));
        var window = windows.AddWindow("BonusWheel", raysAt: 432, rays: "rays-magenta");
        window.AddSprite(Art + "banner-title", Canvas.At(270, 92), 0.9f).Object.Add(new LightSweep { Every = 2.5f });
        window.Add<RewardWindow>();
        // Made ahead of the wheel so that the shower lies behind it; the sum below is also made
        // through it.
        var coins = window.AddCover("Shower");
        var (wheel, texts) = AddWheel(window, Canvas.At(270, 432), 0.95f);
        wheel.Selector.Get<SpriteGraphic>()!.Material = KitMaterials.Light; // the field keeps its colour
        wheel.AddWonField(Art + "wheel-selector", Art + "wheel-shade");
        var runner = window.AddSprite(Art + "runner", Canvas.At(58, 672), 0.42f).Object;
        runner.Add<Hopping>();
        var prize = window.AddBox("Prize", Canvas.At(270, 764), default);
        prize.AddImage(Art + "wheel-glow", default, new(540, 190)).Material = KitMaterials.Light;
        // The window gets two claim buttons, so this one is given a name of its own.
        var spin = window.AddClaim("SPIN", 820);
        spin.Object.Name = "SpinWheel";
        // The popup sits on the parent of the wheel's window, so switching that window off leaves
        // the popup itself running. The wheel component sits on the disc alone, which keeps the
        // frame, hub and pointer out of its BodyWheel.
        return windows.Add(new ChipRunnerNewFeatureGamePopup
        {
            Background = background,
            Grows = true,
            PanelWheel = window,
            Wheel = wheel.Disc.Add(new ChipRunnerWheel { BodyWheel = wheel.Disc }),
            Selector = wheel.Selector,
            ItemList = texts,
            SpinButton = spin,
            ClaimButton = window.AddClaim("COLLECT", 864),
            Prize = prize,
            Coins = coins,
            WinText = coins.AddSum(prize, 76, default, new(500, 100)),
        });
    }
}
