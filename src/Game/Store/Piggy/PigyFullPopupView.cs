using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>The piggy bank is full.</summary>
[ScreenViewPath("PiggyBankFullPopup")]
public sealed class PigyFullPopupView : ScreenView;
