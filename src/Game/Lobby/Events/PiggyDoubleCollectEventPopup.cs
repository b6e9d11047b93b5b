using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>Tells that a broken piggy bank pays double.</summary>
[ScreenViewPath("Prefabs/Events/PiggyDoubleCollectEventPopup")]
public sealed class PiggyDoubleCollectEventPopup : GameEventStartPopup;
