using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>Points to another game of the house.</summary>
[ScreenViewPath("CrossPromoPopUp")]
public sealed class CrossPromoPopupView : ScreenView;
