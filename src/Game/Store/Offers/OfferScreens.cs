/*
 * Lets SpecialOfferManager ask about screens, popups and the open machine, and open windows,
 * through IOfferScreens instead of reaching for them itself. Init ties both directions: it hands
 * over this adapter and then passes each closed popup's path back to the manager.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.SystemPopups;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Store;

/// <summary>Joins the offers with the screens.</summary>
public sealed class OfferScreens : IOfferScreens
{
    private OfferScreens()
    {
    }

    public string? Screen => ScreenHolder.Instance?.currentScreenItem?.GetPathId();
    public bool IsTutorialRunning => TutorialController.IsRunning;
    public bool IsPopupOpen => ScreenHolder.Instance.openedPopups.Count > 0;
    /// <summary>
    /// Without an open machine the comparison with null gives false, so the reels count as standing
    /// still.
    /// </summary>
    public bool AreReelsTurning => IOpenMachine.Instance?.IsBusy() == true;

    /// <summary>
    /// Meant for a single call at start-up, since each call adds one more handler for closed
    /// popups.
    /// </summary>
    public static void Init()
    {
        var offers = SpecialOfferManager.Instance;
        offers.Screens = new OfferScreens();
        ScreenHolder.Instance.SIGNAL_CLOSE_POPUP.Add((popup, closeAll) => offers.ClosePopUp(popup.GetPathId(), closeAll));
    }

    /// <summary>
    /// Answered by loading the template itself; one that can't be loaded counts as missing.
    /// </summary>
    public bool Exists(string path) => World.Current.Resources.Load<Template>(path) is not null;

    public void Show(string path) => ScreenHolder.Instance.ShowScreen(path);

    /// <summary>
    /// The view behind this path has to implement IMachinesView, or the cast throws.
    /// </summary>
    public void ShowNewMachines(List<SlotsDefinition> machines) =>
        ScreenHolder.Instance.ShowScreen(ScreenPaths.NewMachine, view => ((IMachinesView)view).SetParams(machines));

    public void StopAutoSpin() => IOpenMachine.Instance?.StopAutoSpin();

    public bool CanShowCrossPromo() => CrossPromo.Instance.CanShowCrossPromo();

    public bool TryToGetPromoReward() => CrossPromo.TryToGetReward();

    public bool TryToShowUpdate() => UpdateMediator.Instance.TryToShowUpdateVersionWindow();

    public bool TryToShowUpdateReward() => UpdateMediator.Instance.TryToShowRewardFromUpdate();

    public bool IsJokerFriendFree() => ServerModel.Instance.CurrentServerConfig.JokerFriendFreeActivation;
}
