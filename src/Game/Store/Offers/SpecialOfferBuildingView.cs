using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>Offers a special building in the city.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferBuildingPopup")]
public sealed class SpecialOfferBuildingView : ScreenView;
