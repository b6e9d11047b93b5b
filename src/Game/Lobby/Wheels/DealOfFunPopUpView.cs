using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>The paid wheel.</summary>
[ScreenViewPath("DealOfFunPopUp")]
public sealed class DealOfFunPopUpView : ScreenView;
