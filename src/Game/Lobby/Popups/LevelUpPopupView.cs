using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>Celebrates a new level and pays its reward.</summary>
[ScreenViewPath("LevelUpPopup")]
public sealed class LevelUpPopupView : ScreenView;
