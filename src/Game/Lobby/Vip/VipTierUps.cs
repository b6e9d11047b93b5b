using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.TopBar;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Lobby;

/// <summary>Opens the celebration of a reached VIP tier as soon as nothing else is open: the reward of a tier never waits unseen.</summary>
public sealed class VipTierUps
{
    private const float Pause = 0.4f;

    private TimeoutElement? next;

    private VipTierUps()
    {
        var screens = ScreenHolder.Instance;
        Vip.SIGNAL_TIER_UP.Add(ShowAfter);
        Messages.Subscribe(ChannelID.VIP_TIER_CHANGED, Look);
        screens.SIGNAL_CLOSE_POPUP.Add((_, _) => Look());
        screens.SIGNAL_SCREEN_CHANGED.Add(_ => Look());
    }

    private static VipService Vip => VipService.Instance!;

    public static void Init() => _ = new VipTierUps();

    private void Look()
    {
        if (Vip.CanClaimNewTierReward())
            ShowAfter(Pause);
    }

    private void ShowAfter(float seconds)
    {
        next?.Remove();
        next = CallBackManager.Instance.AddCallBack(seconds, Show);
    }

    // Whatever is in the way calls again when it goes.
    private void Show()
    {
        var isFree = ScreenHolder.Instance.openedPopups.Count == 0 && !TutorialController.IsRunning
            && MasterEngine.Instance is not { IsSpinning: true };
        if (!isFree || !Vip.CanClaimNewTierReward())
            return;
        if (EffectHelper.Instance is { IsFlying: true })
            ShowAfter(Pause); // coins would cross the window
        else
            ScreenHolder.Instance.ShowScreen<VipTierUpScreenView>(view => view.SetParams(Vip));
    }
}
