using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;

namespace Velmarin.Game.Cashout;

/// <summary>The reward layer, closed unless a setting opens it, and the adverts that reward.</summary>
public sealed class CashoutController
{
    private Action? rewarded;
    private Action? closed;
    private bool isAdvertOpen;

    public static CashoutController Instance => World.Current.Get<CashoutController>();

    /// <summary>Asks the reward service for its state, once a run.</summary>
    public void Startup()
    {
    }

    /// <summary>A panel of the layer lies under the pointer.</summary>
    public static bool GetBlockTouch() => false;

    /// <summary>Offers the reward of a game event; queued while another one shows. Nothing while the layer is closed.</summary>
    public void PaypalReward(string eventName, Action? callback = null)
    {
    }

    /// <summary>The same in the other currency.</summary>
    public void AmazonReward(string eventName, Action? callback = null)
    {
    }

    /// <summary>Asks for a rating, at the latest when the layer's panel closes.</summary>
    public void PushRating() => ScreenHolder.Instance.ShowScreen(ScreenPaths.RateUs);

    /// <summary>
    /// Shows an advert that calls the first action once it has been watched, and the second when the screen is free again.
    /// False when there is none: then nothing is called.
    /// </summary>
    public bool ShowRewardAd(Action callback, Action? onClosed = null)
    {
        var adverts = World.Current.Outside.Adverts;
        if (!adverts.IsReady(AdvertKind.Rewarded))
            return false;
        (rewarded, closed, isAdvertOpen) = (callback, onClosed, true);
        adverts.Happened = OnAdvert;
        adverts.Show(AdvertKind.Rewarded, "ZONE_REWARD");
        return true;
    }

    /// <summary>Calls it at once, or as soon as the advert over the screen is gone.</summary>
    public void WhenScreenIsFree(Action action)
    {
        if (isAdvertOpen)
            closed += action;
        else
            action();
    }

    /// <summary>A great win counts for the mission of that day. Nothing while the layer is closed.</summary>
    public void AddMissionDayWin(int value)
    {
    }

    /// <summary>The same for a broken piggy bank.</summary>
    public void AddMissionDayPiggy()
    {
    }

    private void OnAdvert(AdvertKind kind, AdvertEvent what)
    {
        if (kind != AdvertKind.Rewarded)
            return;
        switch (what)
        {
            case AdvertEvent.Rewarded:
                Call(ref rewarded);
                break;
            case AdvertEvent.Closed or AdvertEvent.Failed:
                (rewarded, isAdvertOpen) = (null, false);
                Call(ref closed);
                break;
        }
    }

    private static void Call(ref Action? action)
    {
        var known = action;
        action = null;
        known?.Invoke();
    }
}
