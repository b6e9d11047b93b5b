/*
 * Builds the windows that sell offers and registers them as screens. Most share one Build method:
 * a Look says which parts the window has, and Build gathers them in OfferParts and passes these to
 * a function that makes the view. That function may also add parts of its own to the window, which
 * it reaches as the parent of the buy button. The timer, old price and amount are null in
 * OfferParts when the Look leaves them out. The choice of three packs alone comes whole from
 * ChooseThreeTemplate.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Store;

namespace Velmarin.Content;

/// <summary>The offers: a picture of what they are, the time that is left, what they bring and what it costs.</summary>
public static class OfferTemplates
{
    private const float Height = 670;
    private const float HeadAt = 202;
    private const float TimeAt = 76;
    private const string Once = "A deal just for you"; // no clock runs

    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<SpecialOfferView>(() => Build(new("SPECIAL OFFER", "special"), parts => new SpecialOfferView { Panel = parts.Panel, Parts = parts }));
        catalogue.Screen<SpecialOfferBigView>(() => Build(new("BIG OFFER", "big"), parts => new SpecialOfferBigView
        {
            Panel = parts.Panel,
            Parts = parts,
            _OffInfoText = parts.BuyButton.Object.Parent!.AddSaleStar("", new(196, -128)),
        }));
        catalogue.Screen<SpecialOfferBooksView>(() => Build(Books, parts => new SpecialOfferBooksView { Panel = parts.Panel, Parts = parts }));
        catalogue.Screen<SpecialOfferBooksV2View>(() => Build(Books, parts => new SpecialOfferBooksV2View { Panel = parts.Panel, Parts = parts }));
        catalogue.Screen<SpecialOfferDevilGoldView>(() => Build(
            new("DEVIL'S GOLD", "devil-gold", HasTime: false, Note: Once), parts => new SpecialOfferDevilGoldView { Panel = parts.Panel, Parts = parts }));
        catalogue.Screen<SpecialOfferSocialView>(() => Build(
            new("TOURNAMENT OFFER", "tournament", HasTime: false, HasOldPrice: false, Note: Once), parts => new SpecialOfferSocialView { Panel = parts.Panel, Parts = parts }));
        catalogue.Screen<SpecialOfferGemsView>(() => Build(
            new("GEM OFFER", "gems", Icon: "icons/gem"), parts => new SpecialOfferGemsView { Panel = parts.Panel, Parts = parts }));
        catalogue.Screen<BestDealView>(BuildBestDeal);
        catalogue.Screen<Choose3View>(ChooseThreeTemplate.Build);
        catalogue.Screen<SpecialOfferDevilView>(BuildDevil);
        catalogue.Screen<SpecialOfferAngelBoxView>(BuildMysteryBox);
        catalogue.Screen<SpecialOfferJokerFriendView>(BuildJokerFriend);
    }

    /// <summary>
    /// Shared by both book offers, which therefore look alike and have the same popup name; only
    /// their views differ.
    /// </summary>
    private static Look Books => new("BOOK OFFER", "book", HasOldPrice: false);

    /// <summary>The common window. What stands in it besides is added to <see cref="SceneObject.Parent"/> of the buy button.</summary>
    internal static SceneObject Build(Look look, Func<OfferParts, OfferView> makeView)
    {
        var popup = Boxes.NewScreen(look.Name);
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, 298), default), "ui/rays-burst", 2.6f, 0.5f);
        var panel = popup.AddCover("Panel");
        var window = panel.AddPanel("", Height, new(0, -20), crest: false);
        var head = window.AddImage("offers/" + look.Head, new(0, HeadAt));
        Effects.Twinkles(window.AddBox("Twinkles", new(0, HeadAt), default), new(380, 180), 3);
        window.AddRibbon(look.Title, new(0, Height / 2 + 6), 340);

        // Stays null without an icon. Offers that show their sum in another way pass an empty icon
        // and put their own parts in this place.
        Label? amount = null;
        if (look.Icon.Length > 0)
        {
            var frame = window.AddImage("celebrations/amount-frame", new(0, -4), new(430, 98)).Object;
            frame.AddImage(look.Icon, new(-154, 0), new(52));
            amount = frame.AddText("", look.Icon == "icons/gem" ? TextStyles.Cyan : TextStyles.Gold, 46, new(28, 0), new(306, 62));
        }

        var buy = window.AddBuyButton("Buy", "", new(0, -172), new(Panels.Inner, 92));
        buy.CallEachTime();
        // The points stand at -94 to leave the right side to the old price at 94; without an old
        // price they move to the middle.
        var parts = new OfferParts
        {
            Panel = panel,
            Head = head,
            CloseButton = window.AddCloseButton(),
            BuyButton = buy,
            _PriceText = buy.Text(),
            VipPointsText = window.AddText("", TextStyles.White, 25, new(look.HasOldPrice ? -94 : 0, -84), new(170, 34)),
            _CoinInfoText = amount,
            _PriceBeforeText = look.HasOldPrice ? AddOldPrice(window) : null,
            _TimerText = look.HasTime ? AddTime(window) : null,
        };
        // Offers that put a text of their own at this height, near -256, pass an empty note, or
        // the two would lie over each other.
        if (look.Note.Length > 0)
            window.AddText(look.Note, TextStyles.Quiet, 20, new(0, -256), new(Panels.Inner, 28));
        // The view is made only now, when the common window is complete, so whatever its function
        // adds lies over the common parts.
        popup.Add(makeView(parts));
        return popup;
    }

    private static Label AddTime(SceneObject window)
    {
        var frame = window.AddImage("offers/countdown", new(0, TimeAt)).Object;
        return frame.AddText("", TextStyles.Cream, 25, new(20, 1), new(120, 34));
    }

    /// <summary>
    /// Returns the label alone; the red stroke is added after it and so crosses whatever price is
    /// written there.
    /// </summary>
    private static Label AddOldPrice(SceneObject window)
    {
        var old = window.AddBox("OldPrice", new(94, -84), new(130, 40));
        var text = old.AddText("", TextStyles.White, 36, default, new(120, 46));
        var stroke = old.AddImage("ui/white", default, new(104, 3));
        stroke.Color = Rgba.Hex("#FF4F4F");
        stroke.Object.LocalAngle = 14;
        return text;
    }

    /// <summary>
    /// The note is empty because the paragraph takes its place. The icon keeps its default, so this
    /// offer still has the common amount.
    /// </summary>
    private static SceneObject BuildBestDeal() => Build(new("BEST DEAL", "best-deal", HasTime: false, HasOldPrice: false, Note: ""), parts =>
    {
        var window = parts.BuyButton.Object.Parent!;
        var text = window.AddParagraph("", 20, new(0, -264), new(Panels.Inner, 92), TextStyles.Written);
        return new BestDealView { Panel = parts.Panel, Parts = parts, _CoinDescriptionInfoText = text };
    });

    /// <summary>
    /// Shows a range instead of one sum, the least on the left and the most on the right of "TO".
    /// With the empty icon the common amount is left out, and this frame stands in its place.
    /// </summary>
    private static SceneObject BuildDevil() => Build(new("DEVIL'S OFFER", "devil", HasTime: false, HasOldPrice: false, Icon: "", Note: "The devil decides how many"), parts =>
    {
        var window = parts.BuyButton.Object.Parent!;
        var frame = window.AddImage("celebrations/amount-frame", new(0, 6), new(430, 108)).Object;
        frame.AddText("TO", TextStyles.Caption, 18, default, new(40, 24));
        return new SpecialOfferDevilView
        {
            Panel = parts.Panel,
            Parts = parts,
            _CoinInfoMinText = frame.AddText("", TextStyles.Cream, 30, new(-102, 0), new(160, 44)),
            _CoinInfoMaxText = frame.AddText("", TextStyles.Fire, 34, new(104, 0), new(164, 48)),
        };
    });

    /// <summary>
    /// Sells better terms instead of a sum, so two rows of gifts take the place of the amount, and
    /// the duration that of the note.
    /// </summary>
    private static SceneObject BuildJokerFriend() => Build(new("JOKER FRIEND", "joker-happy", HasTime: false, HasOldPrice: false, Icon: "", Note: ""), parts =>
    {
        var window = parts.BuyButton.Object.Parent!;
        return new SpecialOfferJokerFriendView
        {
            Panel = parts.Panel,
            Parts = parts,
            _SpeedInfoText = AddGift(window, "icons/clock", "WAIT FOR A FREE SPIN", 58),
            _MultiplierInfoText = AddGift(window, "icons/coin-pile", "COINS AT THE WHEEL", 4),
            _DurationInfoText = window.AddText("", TextStyles.Gold, 26, new(0, -256), new(Panels.Inner, 36)),
        };
    });

    private static Label AddGift(SceneObject window, string icon, string name, float y)
    {
        // Rows are 50 high. The heights 58 and 4 become 50 and -4, which leaves 4 units between
        // the two rows.
        var row = window.AddBox("Gift", new(0, y - 8), new(Panels.Inner, 50));
        row.FillWith("ui/row");
        row.AddImage(icon, new(-172, 0), new(38));
        row.AddText(name, TextStyles.Caption, 19, new(-52, 0), new(190, 28), TextAnchor.MiddleLeft);
        return row.AddText("", TextStyles.Gold, 25, new(114, 0), new(150, 36));
    }

    private static SceneObject BuildMysteryBox()
    {
        var look = new Look("MYSTERY BOX", "mystery-closed", HasTime: false, HasOldPrice: false, Icon: "", Note: "");
        return Build(look, parts =>
        {
            var window = parts.BuyButton.Object.Parent!;
            string[] pictures = ["offers/mystery-closed", "offers/mystery-opening", "offers/mystery-open"];
            // One picture for each state of the box, all in the same place and in the order
            // closed, opening, open, so the view can show them in turn.
            var boxes = Array.ConvertAll(pictures, picture => window.AddImage(picture, new(0, HeadAt)).Object);
            // The boxes were added after the common ribbon and close button and would cover them,
            // so the title is laid on top once more and the close button brought to the front.
            window.AddRibbon(look.Title, new(0, Height / 2 + 6), 340);
            parts.CloseButton.Object.ToFront();
            var frame = window.AddImage("celebrations/amount-frame", new(0, -14), new(430, 78)).Object;
            // Holds the three texts in one object, so they can be hidden together once the content
            // is known.
            var riddle = window.AddBox("Riddle", default, default);
            riddle.AddText("What's inside?", TextStyles.White, 28, new(0, 54), new(Panels.Inner, 38));
            riddle.AddText("?  ?  ?", TextStyles.Gold, 40, new(0, -14), new(360, 54));
            riddle.AddText("Buy it to find out", TextStyles.Quiet, 20, new(0, -256), new(Panels.Inner, 28));
            var amount = frame.AddText("", TextStyles.Gold, 40, default, new(360, 54)).Object.Add(new TextHelper { _prefix = "$" });
            amount.TryToInicialize();
            amount.Object.Add<LandingNumber>();
            // Starts 40 above the upper edge, so the coins fall in from outside. It hangs on the
            // panel, not the window, and thus isn't bound to the window's place.
            var coins = parts.Panel.AddBox("Coins", Canvas.At(270, -40), default);
            Effects.CoinRain(coins);
            // The collect button has the same place and size as the buy button, so only one of
            // them should show at a time.
            return new SpecialOfferAngelBoxView
            {
                Panel = parts.Panel,
                Parts = parts,
                Boxes = boxes,
                _CoinInfoText = amount,
                CoinsFall = coins,
                Riddle = riddle,
                CollectButton = window.AddButton("Collect", "COLLECT", ButtonColor.Green, new(0, -172), new(Panels.Inner, 92)),
            };
        });
    }

    /// <summary>What differs from offer to offer.</summary>
    /// <param name="Title">Also the popup's name.</param>
    /// <param name="Head">Its picture.</param>
    /// <param name="Icon">Before the amount; empty: no amount.</param>
    internal sealed record Look(
        string Title, string Head, bool HasTime = true, bool HasOldPrice = true, string Icon = "icons/coin", string Note = "Yours until the clock runs out")
    {
        /// <summary>
        /// Splits at spaces and apostrophes, drops pieces of one letter or none, and keeps a
        /// capital only at the start of each word. "DEVIL'S GOLD" gives DEVIL, S and GOLD, and so
        /// DevilGold. A new title thus also changes the popup's name.
        /// </summary>
        public string Name => string.Concat(Title.Split(' ', '\'').Select(word => word.Length > 1 ? word[..1] + word[1..].ToLowerInvariant() : ""));
    }
}
