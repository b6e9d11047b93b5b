using Velmarin.Game.App;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Celebrates a win of 40 bets and more.</summary>
[ScreenViewPath("HugeWinPopup")]
public sealed class HugeWinPopupView : ScreenView;
