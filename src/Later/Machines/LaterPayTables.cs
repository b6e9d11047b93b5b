/*
 * Builds pay tables by template name; each entry is a function, so a table is made when it is
 * asked for. Pay makes entries for symbols with classic wins, Scatter makes one whose wins lie in
 * ScatterOccurances, and both leave it to Rows to turn a first count and a list of wins into rows.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Later.Machines;

/// <summary>What the machines to come pay, by the template of their pay table. A machine takes its own along into its folder.</summary>
public static class LaterPayTables
{
    public static IReadOnlyDictionary<string, Func<List<SymbolPayTable>>> All { get; } = new Dictionary<string, Func<List<SymbolPayTable>>>
    {
        ["PayTableBooks"] = Books,
        ["PayTableBooks6"] = Books6,
        ["PayTableGoldRoyal"] = GoldRoyal,
        ["PayTableJokerPlus2"] = JokerPlus2,
        ["PayTableJokerStrong"] = JokerStrong,
        ["PayTableHunters"] = Hunters,
    };

    // Aces and kings, the lower cards, falcon, scarab, pharaoh, sphinx and book: numbered as on the book machine.
    private static List<SymbolPayTable> Books() =>
    [
        .. Pay([1, 2], from: 3, 0.5f, 2, 5),
        .. Pay([3, 4, 5], from: 3, 0.5f, 1, 3),
        .. Pay([6, 7], from: 2, 0.5f, 1, 3, 10),
        .. Pay([8], from: 2, 1, 3, 10, 20),
        .. Pay([9], from: 2, 0.5f, 2, 5, 15),
        Scatter(10, ESymbolType.Scatter | ESymbolType.Wild, from: 3, 2, 20, 50),
    ];

    /// <summary>
    /// Numbers its symbols as Books does, but each list has one win more and so reaches 6 instead
    /// of 5: symbol 8 runs from 0.5 for two to 750 for six.
    /// </summary>
    private static List<SymbolPayTable> Books6() =>
    [
        .. Pay([1, 2], from: 3, 0.25f, 2, 7.5f, 37.5f),
        .. Pay([3, 4, 5], from: 3, 0.25f, 1.25f, 5, 25),
        .. Pay([6, 7], from: 2, 0.25f, 1.5f, 5, 37.5f, 100),
        .. Pay([8], from: 2, 0.5f, 5, 50, 250, 750),
        .. Pay([9], from: 2, 0.25f, 2, 20, 100, 250),
        Scatter(10, ESymbolType.Scatter | ESymbolType.Wild, from: 3, 1, 10, 100, 200),
    ];

    /// <summary>
    /// Two wins from 2 on cover two and three of a symbol: symbol 8 pays 20, then 30. The wild has
    /// no rows of its own.
    /// </summary>
    private static List<SymbolPayTable> GoldRoyal() =>
    [
        .. Pay([1, 2, 3, 4], from: 2, 1, 1.5f),
        .. Pay([5, 6], from: 2, 4, 6),
        .. Pay([7], from: 2, 6, 9),
        .. Pay([8], from: 2, 20, 30),
        new(9, ESymbolType.Wild),
    ];

    /// <summary>
    /// A separate list with the same content, so a change to GoldRoyal changes this table too.
    /// </summary>
    private static List<SymbolPayTable> JokerPlus2() => GoldRoyal();

    /// <summary>
    /// Symbol 1 is the only one here that pays from two on. The scatter isn't wild, unlike the one
    /// in the book tables.
    /// </summary>
    private static List<SymbolPayTable> JokerStrong() =>
    [
        .. Pay([1], from: 2, 1, 2, 5, 10),
        .. Pay([2, 3, 4], from: 3, 2, 5, 10),
        .. Pay([5, 6], from: 3, 5, 10, 20),
        .. Pay([7], from: 3, 10, 40, 100),
        Scatter(8, ESymbolType.Scatter, from: 3, 2, 10, 20),
        new(9, ESymbolType.Wild),
    ];

    /// <summary>
    /// Symbols 9 and 10 start at two and so need four wins to reach five; the other paying symbols
    /// start at three and need three. Wild and scatter have no rows.
    /// </summary>
    private static List<SymbolPayTable> Hunters() =>
    [
        .. Pay([1, 2, 3, 4], from: 3, 0.5f, 1, 2),
        .. Pay([5, 6], from: 3, 1, 2, 3),
        .. Pay([7], from: 3, 2, 3, 4),
        .. Pay([8], from: 3, 3, 5, 6),
        .. Pay([9], from: 2, 3, 4, 6, 8),
        .. Pay([10], from: 2, 5, 10, 15, 20),
        new(11, ESymbolType.Wild),
        new(12, ESymbolType.Scatter),
    ];

    /// <param name="from">So many of them pay the first win, one more the next.</param>
    private static IEnumerable<SymbolPayTable> Pay(int[] symbols, int from, params float[] wins) =>
        symbols.Select(symbol => new SymbolPayTable(symbol, ESymbolType.Classic) { ClassicOccurances = Rows(from, wins) });

    /// <summary>
    /// The caller gives the type, because the book is scatter and wild at once.
    /// </summary>
    private static SymbolPayTable Scatter(int symbol, ESymbolType type, int from, params float[] wins) =>
        new(symbol, type) { ScatterOccurances = Rows(from, wins) };

    /// <summary>
    /// A win's place sets its count: from 3, the wins 0.5, 2 and 5 belong to 3, 4 and 5 symbols.
    /// Dropping one in the middle moves the later ones down.
    /// </summary>
    private static List<SymbolPayTable.Occurance> Rows(int from, float[] wins) =>
        [.. wins.Select((win, index) => new SymbolPayTable.Occurance(from + index, win))];
}
