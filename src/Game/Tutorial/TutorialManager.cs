using Velmarin.Game.Screens;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Tutorial;

/// <summary>Decides whether the first steps take a moment of the game. Each action answers true when they do.</summary>
public sealed class TutorialManager
{
    private const float ConsentDelay = 0.1f;

    /// <summary>From this start of the game on an empty player is led to the shop.</summary>
    private const int ShopBonusSession = 2;

    private readonly TutorialController _controller = TutorialController.Instance!;

    public static TutorialManager Instance => World.Current.Get<TutorialManager>();

    private static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>The player has made the first spin.</summary>
    public static bool IsTutorialDone() => Profile.TutorialFirstSpin;

    /// <summary>A young player's free turn of the lucky wheel waits.</summary>
    public static bool IsTutorialSpinAvaiable() =>
        IsTutorialDone() && LuckySpin.IsReady() && ProfileHelper.GetPlayerLevel() <= AllDefinitions.Onboarding.ONBOARDING_COLLECT;

    public bool ActionStartApplication() => ActionEnterToMainScreen();

    public bool ActionEnterToMainScreen() => !TutorialController.IsRunning && ProcessMainScreen();

    public bool ActionEnterToSlotScreen() => !TutorialController.IsRunning && ProcessSlotScreen();

    public bool ActionEnterToCityScreen() => !TutorialController.IsRunning && ProcessCityScreen();

    /// <summary>The coins are too few for the bet.</summary>
    public bool ActionNoCredit() =>
        ScreenHolder.Instance.currentScreenItem is { } screen && screen.GetPathId() == ScreenPaths.Machine && ActionNoCreditsSlotScreen();

    /// <summary>Looks again at the screen that the player is on.</summary>
    public void RecallCurrentScreen()
    {
        if (ScreenHolder.Instance.currentScreenItem is not { } screen)
            return;
        if (screen.GetPathId() == ScreenPaths.Lobby)
            ActionEnterToMainScreen();
        else if (screen.GetPathId() == ScreenPaths.Machine)
            ActionEnterToSlotScreen();
    }

    private bool ProcessMainScreen()
    {
        if (!Profile.GDPRShown)
        {
            TutorialController.IsRunning = true;
            Hold(true); // a machine or a popup that the player opened meanwhile would lie with the consent
            CallBackManager.Instance.AddCallBack(ConsentDelay, () =>
            {
                Hold(false);
                ScreenHolder.Instance.ShowScreen<GDPRScreenView>(consent =>
                {
                    TutorialController.IsRunning = false;
                    consent.onCloseAction = () => ProcessMainScreen();
                });
            });
            return true;
        }

        if (IsTutorialDone())
            return false;
        _controller.ShowTutorialGameObject(TutorialController.SelectGame);
        return true;
    }

    private void Hold(bool isHeld)
    {
        ScreenHolder.Instance.DisableBackButton(_controller, isHeld);
        if (isHeld)
            World.Current.Input.Block(_controller);
        else
            World.Current.Input.Unblock(_controller);
    }

    private bool ProcessSlotScreen()
    {
        if (IsTutorialDone())
            return false;
        _controller.ShowTutorialGameObject(TutorialController.FirstSpin);
        return true;
    }

    private bool ProcessCityScreen()
    {
        if (!IsTutorialSpinAvaiable() || ScreenHolder.Instance.openedPopups.Count > 0) // one may have come while the city was made
            return false;
        _controller.ShowTutorialGameObject(TutorialController.SpinWheel);
        return true;
    }

    private bool ActionNoCreditsSlotScreen()
    {
        if (IsTutorialSpinAvaiable())
        {
            ScreenHolder.Instance.ShowScreen(ScreenPaths.FreeCoins);
            return true;
        }

        ScreenHolder.Instance.ShowScreen(ScreenPaths.RepairCity);
        if (!ShopBonus.IsReady() || Profile.ShopBonusCollected > 0 || Profile.SessionCounter < ShopBonusSession)
            return false;
        ScreenHolder.Instance.DoNext(() => _controller.ShowTutorialGameObject(TutorialController.FirstCollectShopBonus));
        return true;
    }
}
