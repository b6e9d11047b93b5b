/*
 * Sets out the parts of the lobby and machine screens on one page, from the top bar down to the
 * spin button. Build fills them with fixed sample values and connects no actions. Parts placed
 * with Canvas.At stand on the page, while those inside a card are placed from the card's centre.
 * Where parts overlap, the lower one is added first.
 */
namespace Velmarin.Content;

/// <summary>The bars of lobby and machine with everything in them, panel, card and frames.</summary>
public static class BarsPage
{
    public const string Path = "Gallery/Bars";

    public static SceneObject Build()
    {
        var page = GalleryTemplate.NewPage("Bars");
        // Comes before the buttons and fields of the top bar, which lie on it.
        page.AddTopPlate();
        page.AddRoundButton("Menu", "icons/menu-glyph", ButtonColor.Violet, Canvas.At(511, 28));
        page.AddRoundButton("Previous", "icons/back-glyph", ButtonColor.Violet, Canvas.At(29, 28));
        page.AddCoinField("12,485,300");
        page.AddGemField("48,250");
        // The bar answers its three parts separately, so nothing here ties the fill to the text:
        // 0.63 and 63.00% have to be kept equal by hand.
        var (level, fill, percent) = page.AddLevelBar(Canvas.At(27, 88));
        (level.Text, fill.FillAmount, percent.Text) = ("24", 0.63f, "63.00%");
        page.AddRoundButton("Offer", "icons/gift", ButtonColor.Red, Canvas.At(410, TopBarTemplate.ButtonsY));
        // Shares the x of the offer button and sits 17 lower, over its lower part.
        page.AddTimeTag("04:32", Canvas.At(410, TopBarTemplate.ButtonsY + 17));
        page.AddRoundButton("Piggy", "icons/piggy", ButtonColor.Violet, Canvas.At(461, TopBarTemplate.ButtonsY));
        page.AddRoundButton("City", "icons/city-castle", ButtonColor.Blue, Canvas.At(512, TopBarTemplate.ButtonsY));
        // Overlaps the city button at its upper right, so it is added after it.
        page.AddBadge("3", Canvas.At(530, 75));
        page.AddSprite("lobby/house-name", Canvas.At(270, 98));

        // The picture stands 30 above the card's centre and the price 54 below it. The ruby card
        // repeats these places, which lets the two styles be compared.
        var card = page.AddCard("Card", Canvas.At(140, 252), new(232, 200));
        card.AddImage("icons/coin-pile", new(0, 30), new(92));
        card.AddPriceTag("Price", "icons/gem", "20,000", new(0, -54));
        var ruby = page.AddCard("Best", Canvas.At(400, 252), new(232, 200), ruby: true);
        ruby.AddImage("icons/gem-pile", new(0, 30), new(92));
        ruby.AddPriceTag("Price", "icons/coin", "1.5M", new(0, -54));
        ruby.AddSaleStar("−30%", new(86, -30));

        page.AddFrame(4, Canvas.At(56, 410), new(78, 60));
        page.AddFrame(5, Canvas.At(56, 484), new(78, 60));
        // These four share a size and stand 106 apart, at 162, 268, 374 and 480. Frames 4 and 5
        // are smaller and stacked at the left, so they are placed by hand.
        int[] frames = [6, 7, 8, 12];
        for (var i = 0; i < frames.Length; i++)
            page.AddFrame(frames[i], Canvas.At(162 + i * 106, 446), new(94, 136));
        page.AddRewardButton("Coins", "icons/coins-video", "FREE COINS", "+5,000", ButtonColor.Green, Canvas.At(102, 564));
        page.AddRewardButton("Gift", "icons/gift", "FREE GIFT", "+5,000", ButtonColor.Violet, Canvas.At(438, 564));
        page.AddImage("ui/win-field-sizzling", Canvas.At(270, 658), new(378, 82));
        // Has the same centre as the field behind it and is smaller on every side (330 by 74 in
        // 378 by 82), so the amount stays inside the border.
        page.AddText("$86,420", TextStyles.Gold, 60, Canvas.At(270, 658), new(330, 74));

        // The plate of the lower bar, again before what lies on it.
        page.AddBottomPlate();
        page.AddBetField("$500");
        page.AddRoundButton("Less", "icons/minus-glyph", ButtonColor.Violet, Canvas.At(50, 882), 70, OffLook.Dim);
        page.AddRoundButton("More", "icons/plus-glyph", ButtonColor.Violet, Canvas.At(134, 882), 70, OffLook.Dim);
        page.AddButton("MaxBet", "MAX BET", ButtonColor.Gold, Canvas.At(448, 803), new(156, 56), off: OffLook.Dim);
        page.AddRoundButton("Info", "icons/info-glyph", ButtonColor.Blue, Canvas.At(406, 882), 70, OffLook.Dim);
        // Only the socket is shown, without a button in it.
        page.AddSprite("ui/socket-double", Canvas.At(490, 882));
        page.AddSpinButton("Spin", Canvas.At(270, 848));
        return page;
    }
}
