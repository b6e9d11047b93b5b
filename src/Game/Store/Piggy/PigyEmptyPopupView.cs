using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;

namespace Velmarin.Game.Store;

/// <summary>The piggy bank while there is still room in it.</summary>
[ScreenViewPath(ScreenPaths.PiggyEmpty)]
public sealed class PigyEmptyPopupView : PiggyPopupView
{
    public required Label _coinInfoTextNew { get; init; }
    protected override Label CoinText => _coinInfoTextNew;
}
