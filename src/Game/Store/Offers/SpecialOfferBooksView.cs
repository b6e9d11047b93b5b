using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>The first offer in the book machine.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferBooksPopup")]
public sealed class SpecialOfferBooksView : ScreenView;
