using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>Offers the mystery box of the angel machine.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferAngelBoxPopup")]
public sealed class SpecialOfferAngelBoxView : ScreenView;
