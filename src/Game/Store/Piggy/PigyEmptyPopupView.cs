using System.Diagnostics.CodeAnalysis;
using Velmarin.Game.Screens;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Store;

/// <summary>The piggy bank while there is still room in it.</summary>
[ScreenViewPath(ScreenPaths.PiggyEmpty)]
[method: SetsRequiredMembers]
public sealed class PigyEmptyPopupView(PiggyPopupParts parts) : PiggyPopupView(parts);
