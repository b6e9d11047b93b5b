using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>
/// The reward layer, closed unless a setting opens it, and the adverts that reward. While it is closed nothing of it is made.
/// </summary>
public sealed partial class CashoutController
{
    private bool isStarted;

    public static CashoutController Instance => World.Current.Get<CashoutController>();

    public static bool IsOpen => Client.Status == RewardStatus.Open;

    /// <summary>The reward service has answered, or was closed: what belongs to the layer appears or goes.</summary>
    public Signal VexoChecked { get; } = new();

    /// <summary>A reward was collected.</summary>
    public Signal CashChanged { get; } = new();

    /// <summary>What the layer shows; none while it is closed.</summary>
    public CashoutLayer? Layer
    {
        get => field.IsNullOrDestroyed() ? null : field;
        private set;
    }

    private static IRewardCash Client => World.Current.Outside.RewardCash;

    /// <summary>Asks for the service's state, once a run.</summary>
    public void Startup()
    {
        if (isStarted)
            return;
        isStarted = true;
        World.Current.Outside.Adverts.RemoveBanner();
        World.Current.Outside.Adverts.Attributed = Connect;
    }

    /// <summary>Asks the service anew; for testers, who have changed the setting.</summary>
    public void Connect(Attribution? attribution)
    {
        var desktop = World.Current.Outside.Desktop;
        Client.Open(new(desktop.DeviceId, desktop.AppVersion, attribution), VexoInitSuccess, VexoInitFail);
    }

    private void VexoInitSuccess()
    {
        if (!IsOpen)
            return;
        Client.ServerTime(SuccessCall, FailCall);
        CashoutDataItem24h.CanOpen(CashoutCurrency.PayPal);
        CashoutDataItem24h.CanOpen(CashoutCurrency.Amazon);
        MakeLayer();
        PendingPayout.Recover(() => Layer?.Refresh());
        VexoChecked.Dispatch();
    }

    private void VexoInitFail(string message)
    {
        pendingPaypalRewards.Clear();
        pendingAmazonRewards.Clear();
        Layer?.Leave();
        VexoChecked.Dispatch();
    }

    private void SuccessCall(long milliseconds)
    {
        CashoutClock.Instance.Set(milliseconds);
        OnlineTime.Instance.Begin();
        Layer?.Refresh();
    }

    private static void FailCall() => CashoutClock.Instance.Set(0);

    /// <summary>Over all screens, below the loading overlay and the flights of coins.</summary>
    private CashoutLayer MakeLayer()
    {
        if (Layer is { } made)
            return made;
        var screens = ScreenHolder.Instance.Object;
        var layer = LoadResourcesCache.Instance.LoadAndInit<CashoutLayer>(CashoutLayer.Path, screens.Parent)!;
        layer.Object.SiblingIndex = screens.SiblingIndex + 1;
        return Layer = layer;
    }
}
