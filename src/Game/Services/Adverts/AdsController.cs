using Velmarin.Game.Cashout;
using Velmarin.Rules.Balance;

namespace Velmarin.Game.Services;

/// <summary>Shows adverts where the rules allow them.</summary>
public class AdsController : Component
{
    // Placements.
    public const string ZONE_DEFAULT = "ZONE_DEFAULT";
    public const string ZONE_BACKBUTTON = "ZONE_BACKBUTTON";
    public const string ZONE_EXITGAME = "ZONE_EXITGAME";

    /// <summary>None before it is made.</summary>
    public static AdsController? Instance => World.Current.Peek<AdsController>();

    /// <summary>Waits for the next advert that rewards.</summary>
    public Action? OnRewardedAction { get; private set; }

    /// <summary>Whether an advert may be offered: never, so buttons that double a reward stay hidden.</summary>
    public static bool CanShowAd(EAdType type) => false;

    /// <summary>Shows a rewarded advert when one is ready; the action runs once it has paid.</summary>
    public static void ShowRewarded(Action onRewardedAction)
    {
        if (!CashoutController.Instance.ShowRewardAd(onRewardedAction) && Instance is { } controller)
            controller.OnRewardedAction = onRewardedAction;
    }

    /// <summary>Asks for an advert between two screens. This game shows none there.</summary>
    public static void ShowIntersticial(string safeZone)
    {
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    /// <summary>An advert was watched to its end: what waits for it runs, once.</summary>
    protected void DispatchRewards()
    {
        var action = OnRewardedAction;
        OnRewardedAction = null;
        action?.Invoke();
    }
}
