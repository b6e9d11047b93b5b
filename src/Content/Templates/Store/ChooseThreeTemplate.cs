/*
 * Builds the window that offers three packs at once. Build sets the heading and calls AddPack for
 * each entry of Packs, which draws a card and returns its button and labels as a Choice. All
 * choices go to the Choose3View in the order of Packs. Coins, points and prices are left empty
 * here.
 */
using Velmarin.Game.Store;

namespace Velmarin.Content;

/// <summary>Three packs below each other, the best one in ruby.</summary>
internal static class ChooseThreeTemplate
{
    /// <summary>
    /// The order counts: it sets the place from top to bottom and the index of the choice, and the
    /// last entry gets the ruby card.
    /// </summary>
    private static readonly (string Name, string Title, string Picture, ButtonColor Price)[] Packs =
    [
        ("Starter", "STARTER", "shop/coins-2", ButtonColor.Gold),
        ("Popular", "POPULAR", "shop/coins-3", ButtonColor.Green),
        ("Best", "BEST OFFER", "shop/coins-5", ButtonColor.Gold),
    ];

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("ChooseThree");
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, 130), default), "celebrations/rays-gold", 2.4f, 0.4f);
        var panel = popup.AddCover("Panel");
        panel.AddText("CHOOSE YOUR", TextStyles.White, 34, Canvas.At(270, 60), new(340, 44));
        panel.AddText("SPECIAL DEAL", TextStyles.GoldName, 58, Canvas.At(270, 110), new(400, 74));
        var choices = new Choose3View.Choice[Packs.Length];
        for (var i = 0; i < Packs.Length; i++)
            choices[i] = AddPack(panel, i);
        popup.Add(new Choose3View
        {
            Panel = panel,
            CloseButton = panel.AddRoundButton("Close", "icons/close-glyph", ButtonColor.Red, Canvas.At(500, 46), 58),
            Choices = choices,
            MoreCoinButton = panel.AddButton("MoreCoins", "MORE COINS", ButtonColor.Violet, Canvas.At(270, 886), new(260, 62)),
        });
        return popup;
    }

    private static Choose3View.Choice AddPack(SceneObject panel, int index)
    {
        var (name, title, picture, color) = Packs[index];
        // Cards stand 226 apart and are 214 high, so 12 units stay free between them: their
        // middles lie at 272, 498 and 724 from the upper edge.
        var (card, face) = panel.AddPlainButton(name, Canvas.At(270, 272 + 226 * index), new(514, 214));
        var plate = face.AddCard("Card", default, new(514, 214), ruby: index == 2);
        plate.AddImage(picture, new(-148, -2), new(196));
        Effects.Twinkles(plate.AddBox("Twinkles", new(-148, 0), default), new(150, 130), 2);
        plate.AddText(title, TextStyles.White, 28, new(100, 66), new(260, 38));
        var coins = plate.AddText("", TextStyles.Gold, 40, new(100, 22), new(276, 54));
        var points = plate.AddText("", TextStyles.Caption, 20, new(12, -44), new(92, 28));
        // Named after its pack, as in BuyStarter, so the three buy buttons can be told apart.
        var buy = plate.AddBuyButton("Buy" + name, "", new(150, -44), new(166, 70), color: color);
        return new()
        {
            Card = card,
            BuyButton = buy,
            PriceText = buy.Text(),
            CoinInfoText = coins,
            VipPointsText = points,
        };
    }
}
