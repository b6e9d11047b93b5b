using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Cashout;

// The adverts of the whole game, and what waits until the screen is free.
public sealed partial class CashoutController
{
    private Action? rewarded;
    private Action? closed;
    private bool isRatingAvailable;

    /// <summary>An advert covers the game.</summary>
    internal bool IsAdvertOpen { get; private set; }

    /// <summary>
    /// Shows an advert that calls the first action once it has been watched, and the second when the screen is free again.
    /// False when there is none: then nothing is called.
    /// </summary>
    public bool ShowRewardAd(Action? callback, Action? onClosed = null) => Show(AdvertKind.Rewarded, callback, onClosed);

    /// <summary>An advert between two views; false when there is none.</summary>
    public bool ShowInterAd(Action onClosed) => Show(AdvertKind.Interstitial, null, onClosed);

    /// <summary>Calls it at once, or as soon as nothing of adverts and rewards covers the screen.</summary>
    public void WhenScreenIsFree(Action action)
    {
        if (IsAdvertOpen)
            closed += () => WhenScreenIsFree(action);
        else if (Layer is { Current: not null } layer)
            layer.Left.AddOnce(() => WhenScreenIsFree(action));
        else
            action();
    }

    /// <summary>A panel of the layer covers the machine.</summary>
    public static bool GetBlockTouch() => Instance.Layer is { Current: not null };

    /// <summary>Asks for a rating, at the latest when the layer's panel closes.</summary>
    public void PushRating()
    {
        isRatingAvailable = GetBlockTouch();
        if (!isRatingAvailable)
            ScreenHolder.Instance.ShowScreen(ScreenPaths.RateUs);
    }

    internal void PopRating()
    {
        if (isRatingAvailable)
            PushRating();
    }

    private bool Show(AdvertKind kind, Action? callback, Action? onClosed)
    {
        var adverts = World.Current.Outside.Adverts;
        if (IsAdvertOpen || !adverts.IsReady(kind))
            return false;
        (rewarded, closed) = (callback, onClosed);
        adverts.Happened = OnAdvert;
        adverts.Show(kind, kind == AdvertKind.Rewarded ? "ZONE_REWARD" : "ZONE_DEFAULT");
        return true;
    }

    private void OnAdvert(AdvertKind kind, AdvertEvent what)
    {
        switch (what)
        {
            case AdvertEvent.Shown:
                IsAdvertOpen = true;
                break;
            case AdvertEvent.Rewarded:
                CountAdvert();
                Call(ref rewarded);
                break;
            case AdvertEvent.Closed or AdvertEvent.Failed:
                (rewarded, IsAdvertOpen) = (null, false);
                ShowNextReward(); // first, so that what waits for a free screen comes after it
                Call(ref closed);
                break;
        }
    }

    /// <summary>Every rewarded advert carries the open orders on, wherever it began.</summary>
    private static void CountAdvert()
    {
        if (!IsOpen)
            return;
        QelSoundController.PlayPopup();
        Client.CountAdvert();
        CashoutOrders.IncreaseAdCount();
        Instance.Layer?.Refresh();
    }

    private static void Call(ref Action? action)
    {
        var known = action;
        action = null;
        known?.Invoke();
    }
}
