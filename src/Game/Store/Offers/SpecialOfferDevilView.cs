using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>The offer in the devil machine.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferDevilPopup")]
public sealed class SpecialOfferDevilView : ScreenView;
