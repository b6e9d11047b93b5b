using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>The piggy bank is not full yet.</summary>
[ScreenViewPath("PiggyBankEmptyPopup")]
public sealed class PigyEmptyPopupView : ScreenView;
