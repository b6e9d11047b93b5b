using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>Tells that bets earn double gems.</summary>
[ScreenViewPath("Prefabs/Events/GemBoosterEventPopup")]
public sealed class GemBoosterEventPopup : GameEventStartPopup;
