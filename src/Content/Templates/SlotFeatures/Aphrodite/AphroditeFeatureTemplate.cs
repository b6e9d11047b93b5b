/*
 * Builds the jackpot part of the machine: the sign, the panel of free spins, the list of shares
 * and three windows for the start, the pick and the prize. Build makes the pieces through the
 * private helpers and gives them to one AphroditeFeatureGame. AphroditeStage is added beside it
 * and clears the machine when the free spins start. AddPrize also serves
 * AphroditeCollectingTemplate, which puts a prize window of its own under its root.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The jackpot of an Aphrodite machine: its sign, the windows before and after the free spins, and the shares to be won.</summary>
public static class AphroditeFeatureTemplate
{
    public const string Art = "machines/aphrodite/";

    /// <summary>To pick from.</summary>
    public const int Cards = 3;

    /// <summary>
    /// One colour for the background behind the start, pick and prize windows, so they look alike.
    /// </summary>
    private const string Tint = "#8A4A8E";
    private const string Rays = "rays-magenta";

    /// <summary>The window of a full item and of the jackpot.</summary>
    internal static AphroditeJackpotPopup AddPrize(SceneObject root)
    {
        // Runs once for the collecting part and once for the jackpot part, so each has its own
        // window and its own component with the same look.
        var (windows, background) = root.AddWindows(Rgba.Hex(Tint));
        var window = windows.AddWindow("AphroditePrize", raysAt: 300, Rays);
        window.AddImage(Art + "window-prize", Canvas.At(270, 500));
        Effects.Twinkles(window.AddBox("Twinkles", Canvas.At(270, 330), default), new(400, 200), 3);
        return windows.Add(new AphroditeJackpotPopup
        {
            Background = background,
            Grows = true,
            Panel = window,
            jackpotTextHelper = window.AddSum(window, 62, Canvas.At(270, 589), new(360, 84)),
            claimButton = window.AddClaim("COLLECT", 680),
        });
    }

    /// <param name="tiers">The shares of the jackpot, from the smallest.</param>
    public static SceneObject Build(List<AphroditeFeatureGameData.JackpotBetInfo> tiers)
    {
        // The sign, the spins and the tiers are placed by canvas coordinates, where y grows
        // downwards, so 92 is near the top and 665 is far below.
        var feature = Boxes.NewPart("AphroditeJackpot");
        var sign = feature.AddBox("JackpotSign", Canvas.At(270, 92), default);
        sign.LocalScale = new(0.93f, 0.93f, 1); // clear of the experience bar
        sign.AddImage(Art + "jackpot");
        var jackpot = sign.AddText("", TextStyles.Gold, 21, new(0, -1), new(150, 28)).Object.Add(new TextHelper { _prefix = "$" });
        var (spins, _, count) = feature.AddSpinsPanel(Art + "spins", new(270, 164), 1.3f, new(39, 2), size: 30);
        feature.Add<AphroditeStage>();
        // The helpers in the braces run in the order written and add their parts to the feature as
        // they go: tiers, start, pick, then prize. Moving a line changes the order of these
        // children too.
        feature.Add(new AphroditeFeatureGame
        {
            JackpotCounter = sign.Add(new JackpotCounterComponent { _JackPotText = jackpot }),
            SpinsInfo = spins,
            ReminingSpinstext = count,
            JackpotListInfo = AddTiers(feature, tiers),
            StartWindow = AddStart(feature),
            AphroditePickOneWindow = AddPick(feature),
            AphroditeJackpotPopup = AddPrize(feature),
        });
        return feature;
    }

    private static AphroditeJackpotListInfo AddTiers(SceneObject feature, List<AphroditeFeatureGameData.JackpotBetInfo> tiers)
    {
        var list = feature.AddCover("Tiers");
        list.AddImage("ui/glow", Canvas.At(270, 665), new(1000, 330)).Color = Rgba.Hex("#0A1C3C").Fade(0.8f);
        list.AddImage(Art + "s10", Canvas.At(270, 665), new(100));
        // The first half of the tiers fills the left column and the second half the right one:
        // with 8 tiers, index 5 stands at x = 421 and y = 632 + 34 * 1 = 666. This needs an even
        // count. With 7 the last would share the place of index 3, and a single tier would divide
        // by zero. An empty list gives no rows.
        var rows = tiers.Select((tier, index) => AddTier(list, tier.RequiredWildCount, new(index < tiers.Count / 2 ? 119 : 421, 632 + 34 * (index % (tiers.Count / 2))))).ToList();
        // The whole list starts hidden, rows included, and comes up when this layer is made
        // active.
        list.Active = false;
        return list.Add(new AphroditeJackpotListInfo { Jackpots = rows });
    }

    private static AphroditeJackpotListInfo.InfoHolder AddTier(SceneObject list, int wilds, Vector2 at)
    {
        var row = list.AddBox($"Tier{wilds}", Canvas.At(at.X, at.Y), default);
        row.LocalScale = new(0.98f, 0.98f, 1);
        row.AddImage(Art + "tier");
        var reached = row.AddImage(Art + "tier-reached").Object;
        row.AddText($"{wilds}", TextStyles.White, 21, new(-63, 0), new(34, 28));
        var share = row.AddText("", TextStyles.Cream, 21, new(25, 0), new(136, 28)).Object.Add(new TextHelper { _prefix = "$" });
        // Sits on the reached picture, so that switching it on makes the number of the share beat,
        // from 1.25 back to 1.
        reached.Add(new RungBeat { Number = share.Object });
        return new(reached, share);
    }

    private static AphroditeStartWindow AddStart(SceneObject feature)
    {
        var (windows, background) = feature.AddWindows(Rgba.Hex(Tint));
        var window = windows.AddWindow("AphroditeStart", raysAt: 330, Rays);
        window.AddImage(Art + "window-start", Canvas.At(270, 470));
        Effects.Twinkles(window.AddBox("Twinkles", Canvas.At(270, 330), default), new(420, 260), 3);
        var text = window.AddParagraph("The more pearls you get,\nthe bigger your jackpot share!", 25, Canvas.At(270, 588), new(400, 80));
        // The style is set after the paragraph is made, in place of the one it came with.
        text.Style = TextStyles.White;
        window.Add<RewardWindow>();
        return windows.Add(new AphroditeStartWindow { Background = background, Grows = true, Panel = window, StartPopupButton = window.AddClaim("START", 684) });
    }

    private static AphroditePickOneWindow AddPick(SceneObject feature)
    {
        var (windows, background) = feature.AddWindows(Rgba.Hex(Tint));
        var window = windows.AddWindow("AphroditePick", raysAt: 430, Rays);
        window.AddSprite(Art + "goddess", Canvas.At(270, 214), 1.18f);
        window.AddImage(Art + "window-pick", Canvas.At(270, 570));
        Effects.Twinkles(window.AddBox("Twinkles", Canvas.At(270, 230), default), new(400, 200), 2);
        var cards = window.AddCover("Cards");
        // A child of the same layer as the cards. PickedLight moves it to the chosen card, brings
        // it to the front and then puts the card over it. It also clears the alpha whenever the
        // window is enabled, so the colour set here starts unseen.
        var light = cards.AddImage("ui/glow", default, new(560, 700));
        (light.Material, light.Color) = (KitMaterials.Light, Rgba.Hex("#FFC24A"));
        // Makes the cards now and once, since the window must hold the same objects that stand on
        // the screen. Their middles are at x = 126, 270 and 414.
        var choices = Enumerable.Range(0, Cards).Select(card => AddCard(cards, card)).ToList();
        var won = window.AddText("", TextStyles.Gold, 40, Canvas.At(270, 722), new(400, 54));
        // As large as the screen, so a tap need not hit the words. The words are placed on its
        // face.
        var (next, face) = window.AddPlainButton("Continue", default, new(Screen.Width, Screen.Height));
        face.AddText("TAP TO START", TextStyles.White, 22, Canvas.At(270, 760), new(300, 30)).Object.Add<Swelling>();
        var pick = windows.Add(new AphroditePickOneWindow { Background = background, Grows = true, Panel = window, Choices = choices, ContinueButton = next, WonText = won });
        // Added last because it needs both the window component and the light.
        window.Add(new PickedLight { Window = pick, Light = light });
        return pick;
    }

    private static AphroditePickOneWindow.SpinSelector AddCard(SceneObject cards, int index)
    {
        var (button, place) = cards.AddPlainButton($"Card{index + 1}", Canvas.At(126 + 144 * index, 556), new(130, 190), OffLook.Late);
        // The first breath comes after 1 second plus the delay, at 1, 1.4 and 1.8 for the three
        // cards. A breath lasts 0.6 and is followed by a wait of 1.2, so each card repeats every
        // 1.8 seconds and the wave keeps its order.
        place.Add(new Breath { Delay = 0.4f * index, Seconds = 0.4f * Cards });
        // The fixed size needs a box of its own: Breath sets the scale of the place to 1 and moves
        // it from there, which would wipe out 0.95 on the same object.
        var scaled = place.AddBox("Size", default, default);
        scaled.LocalScale = new(0.95f, 0.95f, 1);
        var card = scaled.AddBox("Card", default, default);
        var back = card.AddImage(Art + "card-back");
        var info = card.AddBox("Face", default, default);
        var front = info.AddImage(Art + "card-front");
        var number = info.AddText("", TextStyles.Gold, 40, new(0, -60), new(100, 48));
        // Card holds back and face together, and info holds the front with its number, so the
        // window can handle the whole card or its face alone.
        return new(button, card, back, front, info, number);
    }
}
