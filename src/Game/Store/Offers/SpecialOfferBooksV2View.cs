using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>The second offer in the book machine.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferBooks2Popup")]
public sealed class SpecialOfferBooksV2View : ScreenView;
