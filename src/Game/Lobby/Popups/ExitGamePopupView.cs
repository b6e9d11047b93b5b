using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>Asks whether to leave the game: the back key in the lobby.</summary>
[ScreenViewPath("ExitGamePopup")]
public sealed class ExitGamePopupView : ScreenView;
