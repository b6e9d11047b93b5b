using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>The standard offer at one price tier more.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferBigPopup")]
public sealed class SpecialOfferBigView : ScreenView;
