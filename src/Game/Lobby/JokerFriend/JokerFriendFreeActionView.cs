using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>Gives the joker friend for a while, free.</summary>
[ScreenViewPath("JokerFriendFreePopup")]
public sealed class JokerFriendFreeActionView : ScreenView;
