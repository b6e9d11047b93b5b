using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>The standard offer, for half an hour.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferPopup")]
public sealed class SpecialOfferView : ScreenView;
