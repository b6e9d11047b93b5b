using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.SystemPopups;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Store;

/// <summary>Answers the game's moments with gifts and announcements, at most one at a time.</summary>
public sealed partial class SpecialOfferManager
{
    private const float StartDelay = 1;
    private const int WelcomeGifts = 5;
    private const int WelcomeLevel = 15;

    private readonly List<TimeoutElement> _waitingActions = [];

    public static SpecialOfferManager Instance => World.Current.Get<SpecialOfferManager>();

    private static UserProfileVo Profile => UserModel.Instance.UserProfileVo;

    /// <summary>
    /// Pays an update's reward. Young players who come back are welcomed with a gift, unless the free wheel waits for them.
    /// Nothing comes between the reels.
    /// </summary>
    public void ActionStartApplication()
    {
        if (TutorialController.IsRunning || ScreenHolder.Instance.currentScreenItem?.GetPathId() == ScreenPaths.Machine)
            return;
        if (UpdateMediator.Instance.TryToShowRewardFromUpdate())
            ShowScreen(ScreenHolder.GetPathId<UpdateRewardScreenView>(), StartDelay);
        else if (!LuckySpin.IsReady() && Profile.WelcomeBonusCollected <= WelcomeGifts && Profile.PlayerLevel <= WelcomeLevel)
            ShowScreen(ScreenPaths.WelcomeBonus, StartDelay);
        else if (UpdateMediator.Instance.TryToShowUpdateVersionWindow())
            ShowScreen(UpdateVersionPopupView.Path, StartDelay);
        else if (CanGiveJokerFriend())
            ShowScreen(ScreenPaths.JokerFriendFree, StartDelay);
    }

    public void ActionFocusedApplication()
    {
    }

    public void ActionRespinButttonClick() => ShowScreen(ScreenPaths.LuckyWheel, 0);

    /// <summary>A wheel that was paid while nobody looked, or in an earlier run, is brought.</summary>
    public void ActionEnterToMainScreen()
    {
        if (WheelWins.FindOwedDealOfFun() is not null)
            ShowScreen(ScreenPaths.DealOfFun, StartDelay);
        else if (PurchaseHelper.IsPurchaseOwed(GameProductIds.LUCKY_WHEEL_RESPIN_1))
            ShowScreen(ScreenPaths.LuckyWheel, StartDelay);
    }

    /// <summary>The lobby's free coins help on; once in a run another game of the house is shown before them.</summary>
    public void ActionNoCredits()
    {
        var promotion = CrossPromo.Instance.CanShowCrossPromo() ? CrossPromo.Instance.GetActiveLocalPromo() : null;
        ShowScreen(promotion is { Impressions: 0 } ? ScreenPaths.CrossPromo : ScreenPaths.FreeCoins, 0);
    }

    public bool ActionPigyFull() => false;

    /// <summary>Shows the machines that the new level opens; answers whether there are any.</summary>
    public bool ActionLevelUpComplete(int firstLevel, int lastLevel)
    {
        if (SlotsFactory.OpenMachine is not { } machine)
            return false;
        OpenMachine.Instance?.StopAutoSpin();
        var opened = SlotsFactory.GetUnlockSlotByLevelAndSlot(machine._SlotId, Profile.PlayerLevel);
        if (opened.Count == 0)
            return false;
        ScreenHolder.Instance.ShowScreen(ScreenPaths.NewMachine, view => ((IMachinesView)view).SetParams(opened));
        return true;
    }

    /// <summary>Shows a popup now or after a delay; one that still waits never opens then.</summary>
    public void ShowScreen(string path, float delay)
    {
        ClearAllWaitActions();
        if (delay <= 0)
            ScreenHolder.Instance.ShowScreen(path);
        else
            _waitingActions.Add(CallBackManager.Instance.AddCallBack(delay, () => ScreenHolder.Instance.ShowScreen(path)));
    }

    public void ClearAllWaitActions()
    {
        foreach (var waiting in _waitingActions)
            waiting.Remove();
        _waitingActions.Clear();
    }

    // The server allows him as a gift: once, and to who never called him.
    private static bool CanGiveJokerFriend() =>
        ServerModel.Instance.CurrentServerConfig.JokerFriendFreeActivation && Profile is { JokerFriendFreeActivations: 0, SessionCounter: > 1 } && !JokerFriend.IsActive
        && !Profile.ProductsOwnedList.Exists(bought => bought.GameProductId == GameProductIds.OFFER_JOCKER_FRIEND_1);
}
