using Velmarin.Game.App;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Shows what the chosen machine pays.</summary>
[ScreenViewPath("PayTablePopup")]
public sealed class PayTablePopupView : ScreenView;
