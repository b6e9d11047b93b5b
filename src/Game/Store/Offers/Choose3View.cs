using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>Offers three products side by side.</summary>
[ScreenViewPath("SpecialOffer/Choose3Popup")]
public sealed class Choose3View : ScreenView;
