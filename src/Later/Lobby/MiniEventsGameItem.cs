/*
 * Shows the active game event as a lobby tile with its icon, its description and a play button.
 * Initialize and HandleEnabled pull the active event from the service, and while the tile is
 * enabled the GAME_EVENT_ACTIVATED message pushes later ones. Both ways lead through
 * ProcessActiveEvent, which keeps the event that the play button publishes and the popup quotes.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Lobby;

/// <summary>The day's event as a tile among the machines. A tap leads to what it makes better. The lobby has no place for it.</summary>
public sealed class MiniEventsGameItem : SlotGameItem
{
    private GameEventService? m_GameEvents;
    /// <summary>
    /// Null until a first event arrives; until then the play button publishes nothing and the
    /// popup's text is left alone.
    /// </summary>
    private GameEventDefinition? m_GameEvent;

    public required Label Description { get; init; }
    public float ImageScale { get; init; } = 1;

    public override void Initialize(IServiceManager services)
    {
        base.Initialize(services);
        World.Current.Get<GameEventMessages>(); // answers the play button
        m_GameEvents = services.Get<GameEventService>();
        ProcessActiveEvent(m_GameEvents.GetActiveEvent()?.EventDefinition);
        _moreInfor.Active = false;
    }

    public void ProcessActiveEvent(GameEventDefinition? gameEvent)
    {
        // Without an active event the tile keeps the last one, with its icon, text and play
        // target.
        if (gameEvent is null)
            return;
        m_GameEvent = gameEvent;
        SetIcon(World.Current.Resources.Load<Sprite>(gameEvent.IconPath)!);
        Description.Text = gameEvent.Description;
    }

    public override void SetDefinition(SlotsDefinition def, bool predefined) => base.SetDefinition(def, predefined: true);

    public override void SetIcon(Sprite sp)
    {
        base.SetIcon(sp);
        _Icon.UseNativeSize();
        // Scales from the native size set just before, so repeated calls don't add up: at 0.5 a
        // sprite of 200 by 100 becomes 100 by 50 each time.
        _Icon.Object.Rect!.SetSize(_Icon.Object.Rect.Width * ImageScale, _Icon.Object.Rect.Height * ImageScale);
    }

    /// <summary>Tells the event's popup what it announces.</summary>
    public void PopUpOpened(ScreenView view)
    {
        if (view is GameEventStartPopup popup && m_GameEvent is not null)
            popup.SetText(m_GameEvent.Description);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Catches an event that became active while the tile was disabled and not subscribed.
        ProcessActiveEvent(m_GameEvents?.GetActiveEvent()?.EventDefinition);
        Messages<GameEventDefinition>.Subscribe(ChannelID.GAME_EVENT_ACTIVATED, ProcessActiveEvent);
    }

    protected override void HandleDisabled()
    {
        Messages<GameEventDefinition>.Unsubscribe(ChannelID.GAME_EVENT_ACTIVATED, ProcessActiveEvent);
        base.HandleDisabled();
    }

    protected override void OnPlayButtonClicked()
    {
        if (m_GameEvent is not null)
            Messages<GameEventDefinition>.Publish(m_GameEvent.MessageID, m_GameEvent);
    }

    protected override void OnMoreButtonCliccked()
    {
    }

    protected override void DrawPostProcess(bool showNeedLevel)
    {
    }
}
