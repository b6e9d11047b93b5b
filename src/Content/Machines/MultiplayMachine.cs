/*
 * Holds the rules of a four-reel machine with 81 lines and multiplying jokers. Data id, size,
 * lines, pay table and symbol order equal those of MultiJokerMachine, so outcomes stored under
 * that id pay the same by either class; a change of prices in one alone would end that.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Every path over four reels pays; jokers multiply.</summary>
public sealed class MultiplayMachine : Machine
{
    private const int Joker = 8;

    public override string DataId => "Multiplay81";
    public override Vector2IntSer Size => new(4, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines81;

    // Three in a row stand on three of the 81 lines.
    public override bool RemoveDuplicateWinLines => true;

    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 1), (4, 4)),
        Pays(2, (3, 1), (4, 4)),
        Pays(3, (3, 1), (4, 4)),
        Pays(4, (3, 1), (4, 4)),
        Pays(5, (3, 4), (4, 40)),
        Pays(6, (3, 6), (4, 60)),
        Pays(7, (3, 16), (4, 160)),
        new(Joker, ESymbolType.Wild) { WildMulitpliers = Rows([(1, 2), (2, 4), (3, 8)]) },
    ];

    public override List<Symbol> CreateSymbols() =>
        Named("Cherry", "Lemon", "Orange", "Plum", "Grapes", "Melon", "Seven", "Joker");
}
