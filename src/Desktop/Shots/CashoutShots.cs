/*
 * Shows the windows of the play cash demonstration, each from the same starting point. Unlike
 * scripts made of many steps, a shot here is a plain action: Open readies the lobby, connects the
 * controller and gives a first amount, then calls the action, starts recording and waits. The
 * actions prepare rewards, sign-ins, missions or orders through the game's own classes and
 * settings, and then ask the controller to show the result.
 */
using Velmarin.Game.Cashout;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Foundation;

namespace Velmarin.Desktop.Shots;

/// <summary>The demonstration of play cash.</summary>
internal static class CashoutShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("reward-lobby", () => { }),
        At("reward-cash", () => Offer(RewardPick.NoPopup), 2.2),
        At("reward-card", () => Offer(RewardPick.Direct), 2.5),
        At("reward-advert", () => Offer(RewardPick.Advert), 2.5),
        At("daily-login", ShowLogin),
        At("missions", ShowMissions),
        At("missions-missed", ShowMissedDay),
        At("missions-done", ShowWithdrawn),
        At("reward-list", ShowList),
        At("gift-cards", () => Controller.ShowAmazon()),
        At("payout-account", () => Controller.ShowPayPalAccount(CashoutCurrency.PayPal, null)),
        At("payout-order", () => Controller.ShowOrder(CashoutCurrency.PayPal)),
        At("payout-order-open", ShowOpenOrder),
        At("payout-help", ShowFirstReward, 3),
    ];

    private static CashoutController Controller => CashoutController.Instance;

    private static Shot At(string name, Action show, double seconds = 1) => new Shot(name, stage => Open(stage, show, seconds)).AtLevel(44);

    private static IEnumerator<Wait> Open(Stage stage, Action show, double seconds)
    {
        yield return stage.Appears("Lobby");
        LobbyShots.MakeRich();
        // Has to be allowed before Connect; the reward items awaited next show that the connection
        // has taken effect.
        stage.World.Outside.StandIns!.RewardCash.IsAllowed = true;
        Controller.Connect(null);
        yield return stage.Appears("RewardItems");
        yield return Wait.Seconds(1.5);
        Give(CashoutCurrency.PayPal, 3.4f);
        show();
        // Shots with more than the default second get the longer value: reward-cash with 2.2
        // records with 5, missions with 1.5.
        stage.Record(seconds > 1 ? 5 : 1.5);
        yield return Wait.Seconds(seconds);
    }

    /// <summary>
    /// Hands the reward straight to the collecting side, without a popup that would have to be
    /// answered.
    /// </summary>
    private static void Give(CashoutCurrency currency, float amount) =>
        World.Current.Outside.RewardCash.Collect(new(currency.Name, "", true, RewardPick.Direct, amount, ""));

    private static void Offer(RewardPick pick)
    {
        World.Current.Outside.StandIns!.RewardCash.Pick = pick;
        Controller.PaypalReward("BigWinPP");
    }

    // Its collection leads to the explanation.
    private static void ShowFirstReward()
    {
        Offer(RewardPick.Direct);
        // Clicks 1.5 seconds later, when the popup must be the current one of the layer. As the
        // shot waits 3 seconds, about half of that is left for the explanation.
        CallBackManager.Instance.AddCallBack(1.5f, () => ((RewardPopup)Controller.Layer!.Current!).BtnDirectGet.Click());
    }

    private static void ShowLogin()
    {
        SignInDays.Check();
        SignInDays.Sign();
        Controller.ShowDailyLogin();
    }

    private static void ShowMissions()
    {
        MissionDays.Begin();
        MissionDays.SetMissionLevelDay(1);
        for (var i = 0; i < 3; i++)
        {
            MissionDays.SetMissionWinDay(1);
            MissionDays.SetMissionPiggyDay();
        }

        Controller.ShowDailyMission();
    }

    private static void ShowMissedDay()
    {
        // Moves the start two days back without fulfilling a mission, so the days gone by count as
        // missed.
        World.Current.Storage.Settings.Set("startdate", CashoutClock.Now.AddDays(-2).ToString("yyyy-MM-dd HH:mm:ss", null));
        Controller.ShowDailyMission();
    }

    private static void ShowWithdrawn()
    {
        // Days count from 1 up to and including Count. Wins and piggies are written as finished
        // totals, while the level goes through its method; all days must be complete before
        // Withdraw.
        for (var day = 1; day <= MissionDays.Count; day++)
        {
            MissionDays.SetMissionLevelDay(day);
            World.Current.Storage.Settings.Set($"day{day}win", MissionDays.WinsNeeded);
            World.Current.Storage.Settings.Set($"day{day}piggy", MissionDays.PiggiesNeeded(day));
        }

        MissionDays.Withdraw();
        Controller.ShowDailyMission();
    }

    private static void ShowOpenOrder()
    {
        Give(CashoutCurrency.PayPal, 9);
        CashoutCurrency.PayPal.Account = "velma@example.org";
        Controller.ShowOrder(CashoutCurrency.PayPal);
    }

    private static void ShowList()
    {
        var currency = CashoutCurrency.PayPal;
        Give(currency, 9);
        currency.Account = "velma@example.org";
        // The answer of CanOpen is dropped, but Load comes after it and its result is used without
        // a check, so keep this order.
        CashoutDataItem24h.CanOpen(currency);
        // The whole amount given so far: 3.4 from Open and 9 from above make 12.4. Whoever changes
        // one of these has to change the others.
        CashoutDataItem24h.Load(currency)!.BeginCashout(12.4f);
        CashoutDataItem.Load(currency, "$10").Begin(10, 8);
        for (var i = 0; i < 5; i++)
            CashoutOrders.IncreaseAdCount();
        Controller.ShowPaypal();
    }
}
