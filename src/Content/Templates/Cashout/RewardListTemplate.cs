/*
 * Builds the cash-out list for one currency: the balance and the total cashed out on top, an order
 * for the whole balance below them, and a scrolling list of gifts. Build assembles the panel,
 * AddOrder makes the card of a running order with its own RewardOrderRow, and BuildRow makes one
 * gift. The rows are not placed here: RewardList receives a template that calls BuildRow, together
 * with the parent they belong under.
 */
using Velmarin.Game.Cashout;
using Velmarin.Rules.Cashout;

namespace Velmarin.Content;

/// <summary>Balance, the running order and the gifts to be had.</summary>
internal static class RewardListTemplate
{
    /// <summary>
    /// Shared by the row's own rectangle and its Upper box, so both keep the same size.
    /// </summary>
    private static readonly Vector2 RowSize = new(Panels.Inner, 76);

    public static SceneObject Build(CashoutCurrency currency, string title)
    {
        // Any currency other than PayPal takes the Amazon name here and the ruby card in the rows.
        var isPaypal = currency == CashoutCurrency.PayPal;
        var popup = Boxes.NewScreen(isPaypal ? "PaypalList" : "AmazonList");
        var panel = popup.AddPanel(title, 850, new(0, -25));
        panel.AddImage("rewards/wallet-card-violet", new(-138, 324), new(122, 80));
        panel.AddText("BALANCE", TextStyles.Caption, 18, new(6, 350));
        var cash = panel.AddText("", TextStyles.Gold, 40, new(6, 315), new(140, 52));
        panel.AddText("CASHED OUT", TextStyles.Caption, 18, new(142, 350));
        var total = panel.AddText("", TextStyles.Cream, 28, new(142, 315), new(112, 38));
        // The order card and the order button added further down lie over the same area, y 184 and
        // 195, so they are alternatives: RewardList gets both and can swap them.
        var order = AddOrder(panel);
        var list = panel.AddList("Gifts", new(8, 0), new(Panels.Inner + 16, 424), 8);
        panel.AddDemonstration(new(0, -374));
        // The initializer also creates children, in the order written, so moving its entries
        // changes the order of the panel's children.
        popup.Add(new RewardList
        {
            Panel = panel,
            CloseButton = panel.AddCloseButton(),
            Currency = currency,
            Cash = cash,
            MyCash = total,
            ScrollRect = list,
            Gifts = list.Object.Parent!,
            DetailItem24h = order,
            BtnOrder = panel.AddButton("Order", "ORDER THE WHOLE BALANCE", ButtonColor.Gold, new(0, 195), new(Panels.Inner, 68)),
            ItemTemplate = new Template("RewardRow", () => BuildRow(isPaypal)),
        });
        return popup;
    }

    private static RewardOrderRow AddOrder(SceneObject panel)
    {
        // Shrinks just the track picture, from 400 by 72 to about 302 by 54; the fill and the
        // checks are given in final sizes and must be adjusted by hand if this changes.
        const float Scale = 0.755f;
        var card = panel.AddCard("WholeOrder", new(0, 184), new(Panels.Inner + 16, 178), ruby: true);
        var track = card.AddImage("rewards/track-empty", new(0, 50), new Vector2(400, 72) * Scale).Object;
        var fill = track.AddImage("rewards/track-fill", new(0, 1), new(200, 18));
        fill.Mode = ImageMode.Filled;
        // This first check is not passed to RewardOrderRow, so it stays lit from the start of an
        // order; the middle and last ones are handed over to be switched.
        track.AddImage("rewards/track-done", new(-102, 1.5f), new(52));
        var middle = track.AddImage("rewards/track-done", new(0, 1.5f), new(52)).Object;
        var last = track.AddImage("rewards/track-done", new(102, 1.5f), new(52)).Object;
        var value = card.AddText("", TextStyles.Gold, 22, new(-152, 6), new(80, 30));
        return card.Add(new RewardOrderRow
        {
            BackProgress = fill,
            Check2 = middle,
            Check3 = last,
            Value = value,
            Timer = card.AddText("", TextStyles.White, 18, new(38, 6), new(300, 28)),
            MiddleStatus = card.AddParagraph("", 16, new(-62, -44), new(262, 58), TextStyles.White),
            BtnView = card.AddButton("Watch", "WATCH", ButtonColor.Blue, new(128, -42), new(114, 40)),
        });
    }

    /// <summary>
    /// Makes one gift with the parts for its different states all present; RewardRow gets a
    /// reference to each and decides what shows.
    /// </summary>
    private static SceneObject BuildRow(bool isPaypal)
    {
        var row = new SceneObject("Gift");
        row.AddRect().SetSize(RowSize.X, RowSize.Y);
        row.FillWith("ui/row");
        var upper = row.AddBox("Upper", default, RowSize);
        var glow = upper.AddBox("Redeemable", new(-40, 0), default);
        Effects.Glow(glow, Rgba.Hex("#FFC62E"), 0.6f, 0.3f, 0.6f);
        upper.AddImage(isPaypal ? "rewards/gift-card-emerald" : "rewards/gift-card-ruby", new(-139, 0), new(92, 61));
        var value = upper.AddText("", TextStyles.Gold, 28, new(-39, 0), new(92, 38));

        // Info groups what belongs to a gift still being earned, so hiding this one object takes
        // the bar, the texts and the watch button with it. Its button has the same place and size
        // as the redeem button below, and Done lies there too, so they would overlap if shown
        // together.
        var info = upper.AddBox("Info", default, default);
        var missing = info.AddText("", TextStyles.White, 15, new(0, -49), new(RowSize.X - 28, 22));
        var fill = info.AddBar("Progress", new(-40, -25), new(104, 20), "gold");
        var count = info.AddText("", TextStyles.White, 13, new(-40, -24.5f));
        var watch = info.AddButton("Watch", "WATCH", ButtonColor.Blue, new(98, 0), new(164, 54), "icons/advert-clapper");

        var done = upper.AddBox("Done", default, default);
        done.AddText("DELIVERED", TextStyles.Green, 21, new(76, 0), new(110, 30));
        done.AddImage("rewards/track-done", new(154, 0), new(56));
        row.Add(new RewardRow
        {
            Upper = upper,
            Value = value,
            Info = info,
            ProgressText = count,
            Progress = fill,
            BtnView = watch,
            Desc = missing,
            Done = done,
            Effect = glow,
            BtnRedeem = upper.AddButton("Redeem", "REDEEM", ButtonColor.Green, new(98, 0), new(164, 54)),
        });
        return row;
    }
}
