/*
 * Gives the rules of a fruit machine with five reels, three rows and five lines, where symbol
 * numbers tie the pay table to the names.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Fruits and sevens on five lines.</summary>
public sealed class SizzlingMachine : Machine
{
    private const int Star = 8;

    public override string DataId => "Sizzling";
    public override Vector2IntSer Size => new(5, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines5;

    /// <summary>
    /// Pairs are a count and its pay in bets: three lemons pay 4, and cherries alone pay for two.
    /// </summary>
    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (2, 1), (3, 4), (4, 10), (5, 40)),
        Pays(2, (3, 4), (4, 10), (5, 40)),
        Pays(3, (3, 4), (4, 10), (5, 40)),
        Pays(4, (3, 4), (4, 10), (5, 40)),
        Pays(5, (3, 10), (4, 40), (5, 100)),
        Pays(6, (3, 10), (4, 40), (5, 100)),
        Pays(7, (3, 20), (4, 200), (5, 1000)),
        Scatter(Star, ESymbolType.Scatter, (3, 2), (4, 10), (5, 50)),
    ];

    /// <summary>
    /// Listed by symbol number from 1, so the star must stay eighth.
    /// </summary>
    public override List<Symbol> CreateSymbols() =>
        Named("Cherry", "Lemon", "Orange", "Plum", "Grapes", "Melon", "Seven", "(Star)");
}
