using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>The offer in tournaments.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferSocialPopup")]
public sealed class SpecialOfferSocialView : ScreenView;
