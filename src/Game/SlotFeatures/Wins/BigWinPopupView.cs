using Velmarin.Game.App;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Celebrates a win of 10 bets and more.</summary>
[ScreenViewPath("BigWinPopup")]
public sealed class BigWinPopupView : ScreenView;
