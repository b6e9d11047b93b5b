/*
 * Sets the rules of a slot with three reels and three rows, whose 27 paths pay for two or three
 * equal pictures out of eight.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Every path over three reels pays, from two equal pictures on.</summary>
public sealed class VampireMachine : Machine
{
    public override string DataId => "Vampire";
    public override Vector2IntSer Size => new(3, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines27;
    public override bool RemoveDuplicateWinLines => true;

    /// <summary>
    /// Three of a picture pay one and a half times its pair, from 0.5 and 0.75 up to 10 and 15.
    /// </summary>
    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (2, 0.5f), (3, 0.75f)),
        Pays(2, (2, 0.5f), (3, 0.75f)),
        Pays(3, (2, 0.5f), (3, 0.75f)),
        Pays(4, (2, 0.5f), (3, 0.75f)),
        Pays(5, (2, 2), (3, 3)),
        Pays(6, (2, 2), (3, 3)),
        Pays(7, (2, 3), (3, 4.5f)),
        Pays(8, (2, 10), (3, 15)),
    ];

    public override List<Symbol> CreateSymbols() =>
        Named("Bat", "Candle", "Rose", "Goblet", "Coffin", "Raven", "Countess", "Count");
}
