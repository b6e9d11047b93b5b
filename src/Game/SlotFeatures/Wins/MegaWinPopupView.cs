using Velmarin.Game.App;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Celebrates a win of 20 bets and more.</summary>
[ScreenViewPath("MegaWinPopup")]
public sealed class MegaWinPopupView : ScreenView;
