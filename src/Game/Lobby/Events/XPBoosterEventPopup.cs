using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>Tells that bets earn double experience.</summary>
[ScreenViewPath("Prefabs/Events/XPBoosterEventPopup")]
public sealed class XPBoosterEventPopup : GameEventStartPopup;
