/*
 * Builds the three popups of the cash-out: the order, the account form and the help page. Each
 * method lays out a panel from top to bottom, then adds one component that receives the controls
 * it has to fill or listen to. Texts built empty get their words from that component, not from
 * here. Each panel ends with the demonstration label.
 */
using Velmarin.Game.Cashout;
using Velmarin.Rules.Cashout;

namespace Velmarin.Content;

/// <summary>The order of a whole balance, the account for it, and what it is all about.</summary>
internal static class CashoutFormTemplates
{
    /// <summary>
    /// One layout serves both currencies: the currency sets the caption and goes on to
    /// CashoutOrder, while the card's picture is chosen by the caller and has to fit it.
    /// </summary>
    public static SceneObject BuildOrder(CashoutCurrency currency, string card)
    {
        var popup = Boxes.NewScreen("PayoutOrder");
        var panel = popup.AddPanel("CASH OUT", 680, new(0, -10));
        panel.AddText($"YOUR {currency.Name.ToUpperInvariant()} CASH", TextStyles.Caption, 20, new(0, 254));
        var cash = panel.AddText("", TextStyles.Gold, 64, new(0, 204), new(380, 80));
        panel.AddImage(card, new(0, 94), new(190, 126));
        var description = panel.AddParagraph("", 21, new(0, -4), new(Panels.Inner - 16, 58));

        var clock = panel.AddWell("Clock", new(0, -68), new(220, 50));
        clock.AddImage("icons/hourglass", new(-84, 0), new(42));
        var time = clock.AddText("", TextStyles.Cream, 28, new(16, 0), new(150, 38));

        // Stands at the same spot as the clock, 0, -68, so the two would overlap if both were
        // shown. CashoutOrder gets them as separate objects, Clock and Ready.
        var ready = panel.AddImage("rewards/track-done", new(0, -68), new(66)).Object;
        var account = panel.AddWell("Account", new(0, -132), new(Panels.Inner, 56));
        var name = account.AddText("", TextStyles.Written, 20, new(-52, 0), new(270, 30), TextAnchor.MiddleLeft);
        // The button covers 92 to 196 across, and the name beside it ends at -52 + 135 = 83. A
        // wider button or a longer name field has only 9 to spare.
        var change = account.AddButton("ChangeAccount", "CHANGE", ButtonColor.Violet, new(144, 0), new(104, 40));
        var order = panel.AddButton("Cashout", "CASH OUT", ButtonColor.Green, new(0, -208), new(Panels.Inner, 74));
        panel.AddDemonstration(new(0, -280));
        popup.Add(new CashoutOrder
        {
            Panel = panel,
            CloseButton = panel.AddCloseButton(),
            Currency = currency,
            Reward = cash,
            CardDescription = description,
            Clock = clock,
            Ready = ready,
            Countdown = time,
            Account = name,
            BtnAccount = change,
            AccountWord = change.Text(),
            BtnCashout = order,
        });
        return popup;
    }

    /// <summary>
    /// Takes no currency, unlike the order: a single account popup is registered, and its title is
    /// left empty for PaypalAccount to fill.
    /// </summary>
    public static SceneObject BuildAccount()
    {
        var popup = Boxes.NewScreen("PayoutAccount");
        var panel = popup.AddPanel("ACCOUNT", 620, new(0, -10));
        panel.AddImage("rewards/form-head", new(0, 186), new(Panels.Inner, 130));
        var title = panel.AddText("", TextStyles.Cream, 28, new(0, 96), new(Panels.Inner, 40));
        var account = panel.AddInput("Account", "Account", new(0, 40), Panels.Inner);
        // The second entry goes to PaypalAccount as AccountConfirm, next to the first, and the
        // line below it is kept free for the error.
        var again = panel.AddInput("AccountAgain", "Type it again", new(0, -30), Panels.Inner);
        var error = panel.AddText("", TextStyles.Rose, 20, new(0, -82), new(Panels.Inner, 30));
        panel.AddParagraph("Any name will do: it stays encrypted on this device.", 17, new(0, -112), new(Panels.Inner, 24));
        var confirm = panel.AddButton("Confirm", "CONFIRM", ButtonColor.Green, new(0, -172), new(Panels.Inner, 74));
        panel.AddDemonstration(new(0, -248));
        popup.Add(new PaypalAccount
        {
            Panel = panel,
            CloseButton = panel.AddCloseButton(),
            Title = title,
            Account = account,
            AccountConfirm = again,
            Error = error,
            BtnConfirm = confirm,
        });
        return popup;
    }

    public static SceneObject BuildHelp()
    {
        var popup = Boxes.NewScreen("PayoutHelp");
        var panel = popup.AddPanel("PLAY CASH", 560, new(0, -10));
        panel.AddImage("rewards/help", new(0, 126), new(306, 198));
        panel.AddText("Collect, order, enjoy!", TextStyles.Cream, 30, new(0, 2), new(Panels.Inner, 42));
        panel.AddParagraph("Big wins, new levels and daily visits earn you play cash. Order gifts with it, just for fun.", 20, new(0, -54), new(Panels.Inner - 20, 64));
        var show = panel.AddButton("ShowCash", "SHOW ME", ButtonColor.Green, new(0, -138), new(Panels.Inner, 74));
        panel.AddDemonstration(new(0, -216));
        // The close button is made inside the initializer, so it joins the panel after all its
        // other children, as in the other two popups.
        popup.Add(new CashoutHelp { Panel = panel, CloseButton = panel.AddCloseButton(), BtnShow = show });
        return popup;
    }
}
