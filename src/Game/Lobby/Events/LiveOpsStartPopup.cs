/*
 * Drops an event's announcement in and offers two ways out: the close button, or the main button,
 * which closes all popups and opens the machine that the game state names for the event. A
 * subclass can override the click to lead elsewhere.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Lobby;

/// <summary>Announces an event; its button leads to the event's machine.</summary>
public abstract class LiveOpsStartPopup : PopupView
{
    public required Button m_Button { get; init; }
    public required Button m_CloseButton { get; init; }

    public override void FadeIn()
    {
        Panel.DropIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        m_Button.OnClick(this, OnButtonClicked);
        CloseOn(m_CloseButton);
    }

    protected virtual void OnButtonClicked()
    {
        ScreenHolder.Instance.CloseAllPopups();
        // An id without a definition opens nothing; the popups are closed all the same.
        if (SlotsFactory.GetDefinition(GameModel.Instance._GameState.LiveOps.SlotID) is { } machine)
            SlotGameItem.OpenSlot(machine._SlotId);
    }
}
