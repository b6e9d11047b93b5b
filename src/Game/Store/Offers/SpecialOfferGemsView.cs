using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>Offers gems in the city.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferGemsPopup")]
public sealed class SpecialOfferGemsView : ScreenView;
