namespace Velmarin.Rules.Slots;

/// <summary>The running machine's win counting. <see cref="Init"/> comes right before each evaluation.</summary>
public static class WinCounter
{
    public static void Init(Vector2IntSer size, bool removeDuplicateWinLines) =>
        World.Current.Get<State>().Counter = new(size, removeDuplicateWinLines);

    /// <summary>Fills the caller's list with the wins of an outcome, in bets.</summary>
    public static void CalculateWin(
        WinPrototypeVo winPrototype, List<LineDefinitionVo> lines, List<SymbolPayTable> paytable, List<WinLineVo> vyherneKombinacie) =>
        World.Current.Get<State>().Counter.CalculateWin(winPrototype, lines, paytable, vyherneKombinacie);

    /// <summary>Prices a line whose symbol and cells are known.</summary>
    public static void CountLineMultiplier(
        WinLineVo winLine, List<SymbolPayTable> payTables, List<(int Symbol, int Count)>? jokerCounts = null) =>
        World.Current.Get<State>().Counter.CountLineMultiplier(winLine, payTables, jokerCounts);

    private sealed class State
    {
        public GridCounter Counter = new(default, false);
    }
}
