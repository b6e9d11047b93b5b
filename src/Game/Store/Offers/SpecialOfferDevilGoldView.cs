using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>The golden offer in the devil machine.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferDevilGoldPopup")]
public sealed class SpecialOfferDevilGoldView : ScreenView;
