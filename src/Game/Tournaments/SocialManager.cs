/*
 * Owns the tournament logic, advances it each step and stands between it and the screen holder.
 * Through ISocialScreens the logic asks what is shown and opens screens; screen changes and closed
 * popups are reported back to it. HandleCreated sets up this link, and leaves it undone where
 * there is no ScreenHolder. Views, tiles and the machine feature reach the logic through Instance.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Tournaments;

/// <summary>Runs the tournaments, and joins them to the screens.</summary>
public sealed class SocialManager : Component, ISocialScreens
{
    private SocialDebugger? debugger;
    /// <summary>
    /// Claim of the result popup just closed, held from OnPopupClosed until LeaveResult runs, since
    /// the delayed call takes no argument.
    /// </summary>
    private TournamentClaim? closedResult;

    /// <summary>None before it is made.</summary>
    public static SocialManager? Instance => World.Current.Peek<SocialManager>();

    public SocialLogic Logic { get; private set; } = null!;

    int ISocialScreens.OpenPopups => Screens.openedPopups.Count;

    /// <summary>
    /// Null on any screen but the machine's, even if an engine exists at that moment.
    /// </summary>
    string? ISocialScreens.ShownMachine => Screens.currentScreenItem?.GetPathId() == ScreenPaths.Machine ? MasterEngine.Instance?.SlotsDefinition._SlotId : null;

    // In auto-spin and in a feature game the next spin begins by itself: nothing may open over it.
    bool ISocialScreens.IsIdle => !Screens.m_DisableBackButton
        && MasterEngine.Instance is null or { State: SpinState.Start, IsAutoSpin: false, IsFeatureSpin: false, Book.IsCharged: false };

    private static ScreenHolder Screens => ScreenHolder.Instance;

    void ISocialScreens.ShowSelection() => Screens.ShowScreen<SocialSelectionPopupView>();

    void ISocialScreens.ShowMachine(SlotsDefinition machine)
    {
        Screens.CloseAllPopups();
        Screens.ShowScreen<LevelScreenView>();
    }

    void ISocialScreens.ShowLobby() => Screens.ShowScreen<MainMenuScreenView>();

    void ISocialScreens.ShowResult(TournamentClaim claim) => Screens.ShowScreen<SocialWinPopupView>(view => view.SetParams(claim));

    protected override void HandleCreated()
    {
        base.HandleCreated();
        if (Screens is null)
            return; // seen by itself, without the game around it
        // Comes after the check above, so Instance isn't set by a manager that has no logic to
        // offer.
        World.Current.Set(this);
        Logic = new(this);
        Logic.Init();
        debugger = new(Logic);
        SocialEvents.ON_SELECTION_WANTED.Add(Logic.ShowSelection);
        Screens.SIGNAL_SCREEN_CHANGED.Add(OnScreenChanged);
        Screens.SIGNAL_CLOSE_POPUP.Add(OnPopupClosed);
    }

    protected override void Step()
    {
        base.Step();
        // Logic is still null where HandleCreated returned early, although its type doesn't say
        // so; the null check is needed.
        Logic?.Update();
    }

    protected override void DrawDebug(DebugGui gui) => debugger?.OnGui(gui);

    private void OnScreenChanged(ScreenItem screen)
    {
        if (screen.GetPathId() == ScreenPaths.Lobby)
            Logic.LobbyShown();
        else if (screen.GetPathId() == ScreenPaths.City)
            Logic.CityShown();
    }

    private void OnPopupClosed(ScreenItem popup, bool all)
    {
        // The selection is reported at once, a result only by way of LeaveResult. A result popup
        // that was never given a claim is passed over.
        if (popup.IsScreen<SocialSelectionPopupView>())
        {
            Logic.SelectionClosed();
        }
        else if (popup.Screen is SocialWinPopupView { Claim: { } claim })
        {
            closedResult = claim;
            Invoke(LeaveResult, 0); // once all popups are closed: the next ones are not among them
        }
    }

    private void LeaveResult()
    {
        // The field is cleared afterwards, so a further call without a new claim does nothing.
        if (closedResult is { } claim)
            Logic.ResultClosed(claim);
        closedResult = null;
    }
}
