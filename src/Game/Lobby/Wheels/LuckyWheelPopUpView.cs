using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>The free wheel, and its paid respin.</summary>
[ScreenViewPath("LuckyWheelPopup")]
public sealed class LuckyWheelPopUpView : ScreenView;
