/*
 * Builds the coin shop from top to bottom: title and balance, the daily bonus, the VIP row, five
 * packs and the note on adverts. Build calls one helper for each larger part and gathers what they
 * return in ShopPopupView. Many texts start empty, and the scripts get references through which to
 * fill them. The balance is made before the bonus, because the bonus script holds on to it. A
 * pack's index, 0 for the cheapest, picks its goods and its place in the list, while on the screen
 * the order is reversed.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.TopBar;

namespace Velmarin.Content;

/// <summary>The coin shop: the free coins of the day on top, then the packs, the dearest first.</summary>
public static class ShopTemplate
{
    private const int Packs = 5;
    /// <summary>
    /// The middle of the topmost card. With a step of 122 and a height of 110 the cards lie 12
    /// apart, the last one centred at 822 and ending at 877, above the note on adverts, which
    /// starts at 898.
    /// </summary>
    private const float FirstPack = 334;
    private const float Step = 122;
    private const float CardWidth = 512;
    private const float CardHeight = 110;

    /// <summary>The middle of the free coins' card.</summary>
    internal static readonly Vector2 BonusAt = Canvas.At(270, 154);

    /// <summary>
    /// The pile is 108 wide, so it covers -241 to -133, which leaves 15 to the card's left edge at
    /// -256.
    /// </summary>
    private static readonly Vector2 PictureAt = new(-187, 1);

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("Shop");
        // The background takes the presses that miss the shop's controls, so they do not reach
        // what lies behind the popup.
        popup.AddImage("shop/background").StopsPointer = true;
        Effects.Bubbles(popup.Child("Bubbles"));
        var panel = popup.AddCover("Panel");
        panel.AddText("COIN SHOP", TextStyles.GoldName, 42, Canvas.At(270, 28), new(290, 54));
        var level = panel.AddLevelStar("1", Canvas.At(41, 41), 58);
        var balance = AddBalance(panel);
        var bonus = AddBonus(panel, balance);
        var (vipButton, vip) = panel.AddPlainButton("VipTier", Canvas.At(270, 235), new(514, 38));
        vip.FillWith("ui/row");
        var badge = vip.AddImage("vip/tier-1-pearl", new(-230, 3), new(56));
        var vipName = vip.AddText("", TextStyles.Cyan, 18, new(-118, 0), new(160, 26), TextAnchor.MiddleLeft);
        var vipBonus = vip.AddText("", TextStyles.Gold, 16.5f, new(118, 0), new(252, 26), TextAnchor.MiddleRight);

        // Filled from the end but indexed by pack, so items[0] is the cheapest whatever the order
        // of building.
        var items = new ShopItemScript[Packs];
        for (var i = Packs - 1; i >= 0; i--) // a badge hangs over the card above
            items[i] = AddPack(panel, i);

        var adverts = panel.AddBox("NoAdverts", Canvas.At(270, 918), new(360, 40));
        adverts.FillWith("ui/row");
        adverts.AddImage("icons/no-ads", new(-152, 0), new(36));
        adverts.AddText("No adverts unless you ask for one", TextStyles.Quiet, 18, new(18, 0), new(290, 26));
        popup.Add(new ShopPopupView
        {
            EnableRenderBackground = false,
            Panel = panel,
            CloseButton = panel.AddRoundButton("Close", "icons/close-glyph", ButtonColor.Red, Canvas.At(502, 40), 54),
            ShopItemList = items,
            LevelText = level,
            Balance = balance,
            VipButton = vipButton,
            VipBadge = badge,
            VipName = vipName,
            VipBonus = vipBonus,
            RemoveAdsInfo = adverts,
            DailyShopBonusButton = bonus,
        });
        return popup;
    }

    /// <summary>
    /// The animator gets the coin as well as the text; AddBonus passes the same animator on to the
    /// daily bonus.
    /// </summary>
    private static CurrencyPanelAnimator AddBalance(SceneObject panel)
    {
        var field = panel.AddWell("Balance", Canvas.At(270, 73), new(214, 32));
        var amount = field.AddText("", TextStyles.Cream, 23, new(10, 0.5f), new(158, 32));
        return field.Add(new CurrencyPanelAnimator
        {
            CurrencyCoin = field.AddImage("icons/coin", new(-100, 0), new(40)).Object,
            _VirtualCurrencyText = amount.Object.Add(new TextHelper { Text = amount }),
        });
    }

    /// <summary>
    /// Both states of the card are built at once, one cover over the other, and the script gets
    /// them as CollectContainer and WaitContainer. Neither is hidden here, so it is left to the
    /// script to show the right one.
    /// </summary>
    private static DailyShopBonusScript AddBonus(SceneObject panel, CurrencyPanelAnimator balance)
    {
        var card = panel.AddBox("DailyBonus", BonusAt, new(CardWidth, 112));
        card.FillWith("shop/card");
        var ready = card.AddCover("Ready");
        // The gift is a second way to collect: the script receives it beside the button.
        var (gift, shell) = ready.AddPlainButton("Gift", new(-174, 4), new(130, 112));
        Effects.Rays(shell.Child("Rays"), "ui/rays-burst", 0.4f, 0.7f);
        shell.AddImage("shop/bonus-shell-open", new(0, 6), new(122, 127));
        Effects.Twinkles(shell.Child("Twinkles"), new(90, 80), 3);
        ready.AddText("DAILY BONUS", TextStyles.White, 21, new(-10, 23), new(180, 30));
        ready.AddImage("icons/coin", new(-85, -14), new(38));
        var coins = ready.AddText("", TextStyles.Gold, 32, new(14, -14), new(148, 42));
        var collect = ready.AddButton("CollectBonus", "COLLECT", ButtonColor.Green, new(167, 0), new(142, 64));
        collect.CallEachTime();

        var waiting = card.AddCover("Waiting");
        waiting.AddImage("shop/bonus-shell-closed", new(-174, 2), new(104, 96));
        waiting.AddText("NEXT DAILY BONUS", TextStyles.Caption, 20, new(36, 22), new(250, 28));
        waiting.AddImage("icons/clock", new(-52, -14), new(38));
        var wait = waiting.AddText("", TextStyles.Cream, 32, new(52, -14), new(160, 42));
        // The sparks hang on the card and not in either cover, so they outlast a change from one
        // state to the other. Their place is the gift's, (-174, 4), which is also where the coins
        // start.
        var sparks = card.Child("Sparks");
        sparks.LocalPosition = new(-174, 4, 0);
        return card.Add(new DailyShopBonusScript
        {
            CollectButton = collect,
            CollectGiftButton = gift,
            CoinStartPosition = sparks,
            Balance = balance,
            CollectContainer = ready,
            WaitContainer = waiting,
            CoinsCollectText = coins,
            WaitText = wait,
            Particle = Effects.Sparks(sparks, 50),
        });
    }

    /// <summary>
    /// The index counts from the cheapest pack, and must be from 0 to 4 for the coin tables.
    /// </summary>
    private static ShopItemScript AddPack(SceneObject panel, int index)
    {
        var sprites = World.Current.Resources;
        // Turns the index round: pack 4 stands at 334, and pack 0 at 334 + 122 * 4 = 822.
        var row = panel.AddBox($"Pack{index + 1}", Canvas.At(270, FirstPack + Step * (Packs - 1 - index)), new(CardWidth, CardHeight));
        var plate = row.AddBox("Plate", default, new(CardWidth, CardHeight)).FillWith("shop/card");
        plate.StopsPointer = true;
        // The whole card is a button of its own, lying under the contents; the buy button is added
        // later and so takes the presses on its own area.
        var card = row.AddBox("Card", default, new(CardWidth, CardHeight)).Add<Button>();

        // The box has no size and just marks the middle of the pile. The script gets it as Pile,
        // apart from the animation that runs inside it.
        var picture = row.AddBox("Pile", PictureAt, default);
        var pile = CoinPiles.Add(picture, index);
        var texts = row.AddBox("Texts", new(-12, 0), default);
        var coins = texts.AddText("", TextStyles.Caption, 17, new(-50, 27), new(116, 24));
        var bonus = texts.AddText("", TextStyles.Green, 20, new(54, 27), new(78, 26));
        // Coin and sum share a holder, so they can be moved or scaled as one.
        var total = texts.AddBox("Total", default, default);
        var coin = total.AddImage("icons/coin", default, new(32)).Object;
        var amount = total.AddText("", TextStyles.Cream, 30, new(18, 0), new(184, 40)).Object.Add<TextHelper>();
        amount.TryToInicialize();
        amount.StartsEmpty = true;
        var points = texts.AddText("", TextStyles.Caption, 16, new(0, -25), new(120, 22));
        var buy = row.AddBuyButton("Buy", "", new(176, 0), new(124, 60), color: ButtonColor.Gold);
        // The script can change the plate between three pictures; the normal one is the picture
        // the plate was built with. The ribbons are made inside this initializer, after the rest
        // of the row, and so lie on top of it.
        return row.Add(new ShopItemScript
        {
            MainImage = plate,
            NormalSprite = sprites.Sprite("shop/card"),
            SelectedSprite = sprites.Sprite("shop/card-selected"),
            BestSprite = sprites.Sprite("shop/card-best"),
            CoinsText = coins,
            BonusText = bonus,
            Texts = texts,
            Total = total,
            TotalCoin = coin,
            TotalText = amount,
            VipPointsText = points,
            PriceText = buy.Text(),
            Card = card,
            Button = buy,
            Pile = picture,
            coinsAnimation = pile,
            BestDeal = AddRibbon(row, "shop/ribbon-best"),
            Popular = AddRibbon(row, "shop/ribbon-popular"),
        });
    }

    private static SceneObject AddRibbon(SceneObject row, string picture)
    {
        // The middle is 4 above the card's top edge at 55, so the ribbon juts into the gap and
        // over the card above. Both ribbons of a pack have this same place and would cover each
        // other if shown together.
        var ribbon = row.AddBox("Badge", new(-6, 59), default);
        ribbon.AddSprite(picture, scale: 0.68f);
        return ribbon;
    }
}
