using System.Globalization;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Services;

// Purchases, offers and the VIP programme.
public sealed partial class AnalyticsWrapper
{
    /// <summary>A granted purchase. The rules tell of it by <see cref="Reports.Paid"/>.</summary>
    public static void TrackRealPayment(RealPayment payment)
    {
        EventValue[] values =
        [
            new("payment_system", payment.PaymentSystem),
            new("purchase_token", payment.PurchaseToken),
            new("purchase_product_id", payment.PurchaseProductId),
            new("game_product_id", payment.GameProductId),
            new("currency", payment.Currency),
            new("grossAmount", payment.GrossAmount),
            new("base_cost", payment.BaseCost),
            new("player_credits_before", payment.CoinsBefore),
        ];
        Session.LastRealPaymentData = WithCommon([.. values, new("last_open_vip_table", SecondsSince(payment.LastOpenVipTablePopupTicks))]);
        TrackSpinEnd("real_payment");
        FirebaseTrack("real_payment", values);
    }

    /// <summary>The prize of a spin that was bought goes with the payment's other values into the next "buy" of an offer.</summary>
    public static void AddPaidWheelWin(long winCredits, int winId)
    {
        if (Session.LastRealPaymentData is { } payment)
            Session.LastRealPaymentData = Merge(payment, [new("win_credit", $"{winCredits}"), new("win_id", $"{winId}")]);
    }

    public static void TrackPurchaseFailed(string purchaseProductId, string gameProductId, string reason) => FirebaseTrack(
        "purchase_failed",
        new EventValue("purchase_product_id", purchaseProductId),
        new EventValue("game_product_id", gameProductId),
        new EventValue("failure_reason", reason));

    /// <summary>The store's set-up.</summary>
    /// <param name="info">"tries", "success" or "failed".</param>
    /// <param name="times">Attempts so far.</param>
    /// <param name="timeInfo">Seconds since it began.</param>
    /// <param name="extendedInfo">Why it failed, or nothing.</param>
    public static void TrackPurchaseInicialized(string info, int times, float timeInfo, string extendedInfo) => CustomChannelTrack(
        "purchase_script",
        new EventValue("info", info),
        new EventValue("times", times),
        new EventValue("time_info", timeInfo.ToString("n4", CultureInfo.InvariantCulture)),
        new EventValue("extended_info", extendedInfo));

    /// <summary>An offer's way to a purchase.</summary>
    /// <param name="popupId">The popup's class name.</param>
    /// <param name="gameProductId">The product that it offers.</param>
    /// <param name="type">"show", "click" or "buy"; a "buy" carries the last payment. Shown by itself, an offer adds a suffix.</param>
    public static void TrackOfferConversion(string popupId, string gameProductId, string type)
    {
        EventValue[] values = [new("popup_id", popupId), new("game_product_id", gameProductId), new("type", type)];
        CustomChannelTrack("offer_conversion", type == "buy" ? Merge(values, Session.LastRealPaymentData) : values);
    }

    /// <summary>The shop's daily bonus was taken.</summary>
    public static void TrackShopBonus() => CustomChannelTrack("shop_bonus");

    /// <summary>The table of VIP tiers was opened, and from where.</summary>
    public static void TrackVipOpenFromScreen(string screen) => CustomChannelTrack("vip_open", new EventValue("vip_from_screen", screen));

    /// <summary>The table of VIP tiers led to the shop.</summary>
    public static void TrackVipOpenShop() => CustomChannelTrack("vip_go_to_shop");

    /// <summary>The reward of a reached tier was taken.</summary>
    public static void TrackVipClaim(VipTier tier) =>
        CustomChannelTrack("vip_claimed", new EventValue("vip_status_claim", $"{VipService.Instance?.IndexOf(tier) ?? -1}"));

    private static string SecondsSince(long localTicks) =>
        localTicks < 0 ? "-1" : $"{(long)(World.Current.Clock.LocalNow - new DateTime(localTicks)).TotalSeconds}";
}
