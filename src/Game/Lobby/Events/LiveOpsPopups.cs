/*
 * Presents the start and the end of a live event, and lights its goals. The start popups take
 * their buttons and their closing from LiveOpsStartPopup; the social one adds a running prize,
 * which tournament events feed while it is enabled. The end popup refuses an ordinary closing and
 * leads to the lobby, where the scroller shows the event. LiveOpsProgress stands apart: it asks
 * IsLit about each light when it is enabled, and not in between.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Lobby;

[ScreenViewPath(LiveOpsItems.DevilPopup)]
public sealed class LiveOpsDevilPopup : LiveOpsStartPopup;

[ScreenViewPath(LiveOpsItems.AngelPopup)]
public sealed class LiveOpsAngelPopup : LiveOpsStartPopup;

/// <summary>Shows the highest prize that the tournaments have at present.</summary>
[ScreenViewPath(LiveOpsItems.SocialPopup)]
public sealed class LiveOpsSocialPopup : LiveOpsStartPopup
{
    private TopJackpot? jackpot;

    public required TextHelper m_JackpotText { get; init; }

    public override void Init()
    {
        base.Init();
        // A new counter starts at zero and takes the first running prize, whatever its size.
        jackpot = new(m_JackpotText, firstSeconds: 0.8f, seconds: 0.8f);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        SocialEvents.ON_TICK.Add(Update);
        SocialEvents.ON_TOURNAMENT_FINISHED.Add(Finish);
    }

    protected override void HandleDisabled()
    {
        // Mirrors HandleEnabled: a handler left behind would go on feeding a hidden popup.
        SocialEvents.ON_TICK.Remove(Update);
        SocialEvents.ON_TOURNAMENT_FINISHED.Remove(Finish);
        base.HandleDisabled();
    }

    /// <summary>
    /// The base is not called, so no machine opens: the selection of tournaments is asked for
    /// instead.
    /// </summary>
    protected override void OnButtonClicked()
    {
        ScreenHolder.Instance.CloseAllPopups();
        SocialEvents.ON_SELECTION_WANTED.Dispatch();
    }

    private void Update(TournamentController tournament) => jackpot?.Update(tournament);
    private void Finish(TournamentController tournament) => jackpot?.Finish(tournament);
}

/// <summary>The event is over: leads from its machine to the next one in the lobby.</summary>
[ScreenViewPath(LiveOpsItems.EndPopup)]
public sealed class LiveOpsEndPopup : PopupView
{
    public required Button m_Button { get; init; }

    public override bool CanClose() => false;
    /// <summary>
    /// Back presses the button, as CanClose refuses to let the popup simply go.
    /// </summary>
    public override void NavigationBackClicked() => m_Button.Click();

    public override void FadeIn()
    {
        Panel.DropIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        m_Button.OnClick(this, OnButtonClicked);
    }

    private static void OnButtonClicked()
    {
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
        // Comes after ShowScreen, as the scroller is reached through that screen's instance.
        MainMenuScreenView.Instance!._SlotGamesScroller.ShowEvent();
    }
}

/// <summary>Lights what the player has of an event's goals, each time it appears.</summary>
public sealed class LiveOpsProgress : Component
{
    public required SceneObject[] Lights { get; init; }
    public required Func<int, bool> IsLit { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        for (var i = 0; i < Lights.Length; i++)
            Lights[i].Active = IsLit(i);
    }
}
