using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>Offers coins by the highest balance that the player ever had.</summary>
[ScreenViewPath("SpecialOffer/BestDealPopup")]
public sealed class BestDealView : ScreenView;
