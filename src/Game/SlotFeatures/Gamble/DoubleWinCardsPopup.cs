using Velmarin.Game.App;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Doubles a win, or loses it, on the colour of a card.</summary>
[ScreenViewPath("DoubleWinCardsPopup")]
public sealed class DoubleWinCardsPopup : ScreenView;
