using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>Tells that the piggy bank fills faster.</summary>
[ScreenViewPath("Prefabs/Events/PiggyFasterFillEventPopup")]
public sealed class PiggyFasterFillEventPopup : GameEventStartPopup;
