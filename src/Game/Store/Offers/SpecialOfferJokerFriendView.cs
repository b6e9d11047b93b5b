using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>Offers the joker friend.</summary>
[ScreenViewPath("SpecialOffer/SpecialOfferJokerFriendPopup")]
public sealed class SpecialOfferJokerFriendView : ScreenView;
