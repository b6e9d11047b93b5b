/*
 * Builds the object tree of a pick-a-basket bonus and hands its parts to a
 * MegaJokerPickBucketPopup. Build makes three stages under one parent: a start window, a cover
 * with baskets and containers, and a window for the win. Containers and fruit sprites are both
 * listed by kind from 1 to BasketBoard.Kinds, so index 0 in either list stands for kind 1, and the
 * two orders must stay the same. A MegaJokerNewFeatureGame on the root holds the finished popup.
 */
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The mega joker's fruit bonus: a market stall with baskets below five containers.</summary>
public static class MegaJokerTemplate
{
    private const string Path = "Features/MegaJoker";
    private const string Art = "machines/mega-joker/";
    private const float CrestAt = 228; // the joker looks over the banner
    /// <summary>
    /// Baskets in a row. The containers start at the same x and use the same Step, so each stands
    /// above a column of baskets.
    /// </summary>
    private const int Across = 5;
    private const float Step = 104;
    private const float FruitSize = 118;
    private const float SlotSize = 50;

    /// <summary>Made with the machine.</summary>
    public static Template Template { get; } = new(Path, Build);

    public static void Register(Catalogue catalogue) => catalogue.Template(Path, Build);

    private static SceneObject Build()
    {
        var feature = Boxes.NewPart("FruitBonus");
        var (windows, background) = feature.AddWindows(Rgba.Hex("#5C7FB4"));
        var start = AddStart(windows);
        // A cover of its own, made before the baskets so that it lies behind them, and hidden
        // until it is activated.
        var ground = windows.AddCover("Ground");
        ground.AddImage(Art + "background");
        ground.Active = false;
        var pick = windows.AddCover("PickBasket");
        pick.AddSprite(Art + "banner-start", Canvas.At(270, 64)).Object.Add(new LightSweep { Every = 2.5f });
        pick.AddImage(Art + "board", Canvas.At(270, 627));
        var baskets = AddBaskets(pick);
        var containers = AddContainers(pick);
        var request = pick.AddText("PICK A BASKET", TextStyles.GoldName, 44, Canvas.At(270, 896), new(480, 64)).Object;
        request.Add<Swelling>();
        var end = windows.AddFramedWindow("FruitsWin", Art, "banner-end", crestAt: CrestAt);
        var winner = end.AddImage(Art + "s1", Canvas.At(270, 444), new(190));

        // The hurry area spans the whole screen and is added after the baskets, so it starts
        // disabled; enabled, it could take the clicks meant for them.
        feature.Add(new MegaJokerNewFeatureGame
        {
            PickBucketPopup = windows.Add(new MegaJokerPickBucketPopup
            {
                Background = background,
                Grows = true,
                PanelStart = start.Window,
                ButtonStart = start.Button,
                PanelPick = pick,
                Ground = ground,
                HurryArea = pick.AddBox("Hurry", default, default).Add(new ClickArea { Size = new(Screen.Width, Screen.Height), Enabled = false }),
                Request = request,
                BasketList = baskets,
                FruitContainers = containers,
                FruitSprites = [.. Enumerable.Range(1, BasketBoard.Kinds).Select(kind => World.Current.Resources.Sprite($"{Art}s{kind}"))],
                PanelEnd = end,
                Winner = winner,
                WinCreditText = end.AddSum(end, 72, Canvas.At(270, 590), new(400, 96)),
                WinClaimButton = end.AddClaim("COLLECT", 738),
            }),
        });
        return feature;
    }

    private static (SceneObject Window, Button Button) AddStart(SceneObject windows)
    {
        var window = windows.AddFramedWindow("FruitBonusStart", Art, "banner-start", crestAt: CrestAt);
        // Kind, x and y of the small fruits, two on each side of the large picture. The sides
        // mirror each other around x = 270: 122 and 418 are both 148 away from it.
        foreach (var (kind, x, y) in (ReadOnlySpan<(int, float, float)>)[(1, 122, 404), (4, 126, 496), (2, 418, 404), (5, 414, 496)])
            window.AddImage($"{Art}s{kind}", Canvas.At(x, y), new(96));
        window.AddImage(Art + "s12", Canvas.At(270, 462), new(210));
        window.AddText("FIND THREE OF A KIND", TextStyles.White, 30, Canvas.At(270, 604), new(390, 44));
        window.Add<RewardWindow>();
        return (window, window.AddClaim("START", 738));
    }

    private static List<MegaJokerPickBucketPopup.Basket> AddBaskets(SceneObject pick)
    {
        const float Scale = 0.86f;
        var baskets = new List<MegaJokerPickBucketPopup.Basket>();
        for (var i = 0; i < BasketBoard.Fruits; i++)
        {
            // Rows fill from the left, then downwards: i = 6 is column 1 of row 1, so x = 62 + 104
            // = 166 and y = 426 + 88 = 514.
            var at = Canvas.At(62 + Step * (i % Across), 426 + 88 * (i / Across));
            var (button, face) = pick.AddPlainButton($"Basket{i + 1}", at, new(100, 86), OffLook.Late);
            // Only the closed basket hangs in the holder, so popping in does not scale the open
            // basket or the fruit, which hang on the face.
            var holder = face.AddBox("Holder", default, default);
            // Each basket starts 0.02 seconds after the one before it: i = 10 waits 0.2 + 0.2 =
            // 0.4 seconds.
            holder.Add(new PoppingIn { Delay = 0.2f + 0.02f * i, Seconds = 0.35f });
            var closed = holder.AddSprite(Art + "basket-closed", default, Scale);
            var open = face.AddSprite(Art + "basket-open", default, Scale);
            // Each basket begins with the fruit of kind 1, as nothing here knows what it will
            // hold; the popup gets the graphic and the sprites of the kinds.
            var fruit = face.AddImage(Art + "s1", new(0, -8), new(64));
            baskets.Add(new(button, closed, open, fruit));
        }

        return baskets;
    }

    private static List<FruitContainerScript> AddContainers(SceneObject pick)
    {
        var containers = new List<FruitContainerScript>();
        // Counts from 1 because the kind is part of the picture names; the position takes the 1
        // off again.
        for (var kind = 1; kind <= BasketBoard.Kinds; kind++)
        {
            var container = pick.AddBox($"Container{kind}", Canvas.At(62 + Step * (kind - 1), 252), new(104, 250));
            var frame = container.AddImage(Art + "container-win").Object;
            container.AddImage($"{Art}container-{kind}");
            // The sparks hang on the winning frame, so they show and hide together with it.
            Effects.Sparks(frame.AddBox("Sparks", default, default), 30, 160);
            var prize = container.AddShortSum(TextStyles.Gold, 20, new(0, -87), new(70, 28), full: 6);
            // The slots are listed from the lowest up, 46 apart. A fruit is built at a size of
            // 118, and SlotScale, 50 / 118 or about 0.42, is the scale at which it fits a slot.
            containers.Add(container.Add(new FruitContainerScript
            {
                FruitImages = [.. ((float[])[-39, 7, 53]).Select(y => AddFruit(container.AddBox("Slot", new(0, y), default), kind))],
                SlotScale = SlotSize / FruitSize,
                WinCreditsText = prize,
                Ramcek = frame,
            }));
        }

        return containers;
    }

    private static SceneObject AddFruit(SceneObject slot, int kind)
    {
        // The picture and its sparks share this box, so moving or scaling the fruit takes both
        // along, and position zero is its place in the slot.
        var fruit = slot.AddBox("Fruit", default, default);
        fruit.AddImage($"{Art}s{kind}", default, new(FruitSize));
        Effects.Sparks(fruit.AddBox("Sparks", default, default), 16, 90);
        return fruit;
    }
}
