using Velmarin.Game.Dialogs;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>Buys products for the screens. What the player has to know about it is told in a notice.</summary>
public sealed class PurchaseScript : Component
{
    /// <summary>How long the store may be silent before the player is told.</summary>
    private const double Patience = 15;
    private const string NoticeTitle = "Purchase";

    private double waited;

    /// <summary>None before it is made.</summary>
    public static PurchaseScript? Instance => World.Current.Peek<PurchaseScript>();

    private static StoreClient Client => StoreClient.Instance;

    /// <summary>
    /// Sells a product of the game. The callback gets its id, and whether it was paid and granted; no view may lock itself until
    /// then, for a purchase that can't begin calls nobody.
    /// </summary>
    public void BuyProductById(string gameProductId, VipModificator? modifier, Action<string, bool>? callback) =>
        Client.BuyProductById(gameProductId, modifier, callback);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        Client.SIGNAL_TROUBLE.Add(Tell);
        PurchaseHelper.SIGNAL_PURCHASE_REWARD.Add(ShowReward);
        Client.SIGNAL_PURCHASE_FAILED.Add(AnalyticsWrapper.TrackPurchaseFailed);
        Client.SIGNAL_OPENING.Add(AnalyticsWrapper.TrackPurchaseInicialized);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Client.Open();
    }

    protected override void Step()
    {
        base.Step();
        waited = Client.IsBuying && !PurchaseDialogView.IsOpen ? waited + World.Current.Clock.RealDelta : 0;
        if (waited > Patience)
            Client.GiveUp();
    }

    /// <summary>The thanks for a purchase. Whatever was told of the one before would lie over them.</summary>
    public static void ShowReward(PurchaseReward reward)
    {
        NoticeView.TakeBack(NoticeTitle);
        if (reward.Gems > 0)
            Show<PurchaseExtraCurrencyRewardPopupView>(view => view.SetParams(reward.Gems));
        else
            Show<PurchaseRewardPopupView>(view => view.SetParams(reward.Coins, reward.Vip, ""));

        void Show<T>(Action<T> setAmount)
            where T : RewardPopupView => ScreenHolder.Instance.ShowScreen<T>(view =>
        {
            setAmount(view);
            view.SetProduct(reward.Product);
        });
    }

    private static void Tell(PurchaseTrouble trouble) => NoticeView.Tell(NoticeTitle, trouble switch
    {
        PurchaseTrouble.Cancelled => "Cancelled. Nothing was charged.",
        PurchaseTrouble.Declined => "The payment was declined. Nothing was charged.",
        PurchaseTrouble.Unavailable => "This isn't for sale right now. Nothing was charged.",
        PurchaseTrouble.Pending => "The payment is being checked. What you bought will arrive by itself.",
        PurchaseTrouble.Closed => "The store isn't open yet. Please try again in a moment.",
        PurchaseTrouble.Silent => "The store doesn't answer. What you paid for will arrive by itself.",
        _ => "It didn't go through. Nothing was charged.",
    });
}
