using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Store;

/// <summary>
/// Hears of the moments at which a prompt may open. The first steps of a new player have the first say; what they leave
/// goes to the offers.
/// </summary>
public sealed class GameActionListenerManager
{
    private readonly SpecialOfferManager specialOfferManager = SpecialOfferManager.Instance;
    private readonly TutorialManager tutorialManager = TutorialManager.Instance;

    public GameActionListenerManager() => ScreenHolder.Instance.SIGNAL_SCREEN_CHANGED.Add(OnScreenChange);

    public static GameActionListenerManager Instance => World.Current.Get<GameActionListenerManager>();

    public void ActionStartApplication()
    {
        if (IsFree(tutorialManager.ActionStartApplication()))
            specialOfferManager.ActionStartApplication();
    }

    /// <summary>The player comes back after a long while without having left the game.</summary>
    public void ActionStartApplicationVirtual()
    {
        AnalyticsWrapper.TrackSessionStartVirtual();
        ActionStartApplication();
    }

    /// <summary>The window has the focus again.</summary>
    public void ActionFocusedApplication()
    {
        if (IsFree(TutorialController.IsRunning))
            specialOfferManager.ActionFocusedApplication();
    }

    /// <summary>The coins are too few for a spin.</summary>
    public void ActionNoCredits()
    {
        AnalyticsWrapper.TrackActionNoCredits();
        AnalyticsWrapper.TrackSpinEnd("action_no_credit");
        if (IsFree(tutorialManager.ActionNoCredit()))
            ScreenHolder.Instance.DoNext(specialOfferManager.ActionNoCredits);
    }

    /// <summary>The piggy bank is full; answers whether its offer has opened.</summary>
    public bool ActionPigyFull() => IsFree(TutorialController.IsRunning) && specialOfferManager.ActionPigyFull();

    /// <summary>A new level's reward was taken; answers whether it opens a machine, which is shown then.</summary>
    public bool ActionLevelUpComplete(int firstLevel, int lastLevel) =>
        IsFree(TutorialController.IsRunning) && specialOfferManager.ActionLevelUpComplete(firstLevel, lastLevel);

    /// <summary>The lucky wheel is to turn before its free spin is back.</summary>
    public void ActionRespinButttonClick()
    {
        if (IsFree(TutorialController.IsRunning))
            specialOfferManager.ActionRespinButttonClick();
    }

    public void ActionEnterToMainScreen()
    {
        if (IsFree(tutorialManager.ActionEnterToMainScreen()))
            specialOfferManager.ActionEnterToMainScreen();
    }

    public void ActionEnterToCityScreen()
    {
        if (IsFree(tutorialManager.ActionEnterToCityScreen()))
            specialOfferManager.ActionEnterToCityScreen();
    }

    /// <summary>No offer opens here.</summary>
    public void ActionEnterToSlotScreen() => IsFree(tutorialManager.ActionEnterToSlotScreen());

    /// <summary>The coin shop was left. Nothing tells of it at present.</summary>
    public void ActionShopClose()
    {
        if (IsFree(TutorialController.IsRunning))
            specialOfferManager.ActionShopClose();
    }

    private bool IsFree(bool isTaken)
    {
        if (isTaken)
            specialOfferManager.ClearAllWaitActions();
        return !isTaken;
    }

    private void OnScreenChange(ScreenItem screen)
    {
        if (screen.Screen!.IsArriving)
            return;
        if (screen.GetPathId() == ScreenPaths.City)
            ActionEnterToCityScreen();
        else if (screen.GetPathId() == ScreenPaths.Lobby)
            ActionEnterToMainScreen();
        else if (screen.GetPathId() == ScreenPaths.Machine)
            ActionEnterToSlotScreen();
    }
}
