using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>The base of the popups that announce a mini event.</summary>
public abstract class GameEventStartPopup : ScreenView;
