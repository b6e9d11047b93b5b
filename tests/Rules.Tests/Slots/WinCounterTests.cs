/*
 * Checks how GridCounter turns a grid, its lines and a pay table into wins: runs from the first
 * reel, wilds with factors, scatters and the removal of duplicates. Grids are written as letters,
 * one string for each reel, and Text shows a win as symbol, multiplier, wild factor and number of
 * cells. The last test goes through the static WinCounter, which gets its size from Init
 * beforehand.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.Tests.Slots;

public sealed class WinCounterTests
{
    /// <summary>
    /// The index of a letter is its symbol type: A is 1, S is 6, and an unlisted letter gives -1.
    /// </summary>
    private const string Symbols = "-ABCWVS";
    private static readonly List<LineDefinitionVo> OneLine = [new([0, 0, 0, 0, 0])];

    // C pays nothing; W and V are wild; S is a scatter; X in a grid is nothing at all.
    private static readonly List<SymbolPayTable> PayTable =
    [
        new(1, ESymbolType.Classic) { ClassicOccurances = [new(3, 5), new(4, 20)] },
        new(2, ESymbolType.Classic) { ClassicOccurances = [new(3, 2), new(5, 50)] },
        new(3, ESymbolType.Scatter),
        new(4, ESymbolType.Wild) { WildMulitpliers = [new(2, 2), new(3, 3)] },
        new(5, ESymbolType.Wild) { WildMulitpliers = [new(1, 3)] },
        new(6, ESymbolType.Scatter) { ScatterOccurances = [new(2, 1), new(3, 5)] },
    ];

    /// <summary>
    /// WWAAB: four A pay 20 and two W double it to 40. WWVAB: the factors 2 + 3 make 5, and 20 x 5
    /// = 100. WWWWW takes the 50 of B with factor 1.
    /// </summary>
    [Theory]
    [InlineData("WWAAB", "A 40 x2 4")]
    [InlineData("AWWAB", "A 40 x2 4")]
    [InlineData("WWWWW", "W 50 x1 5")] // all wild: the best last price
    [InlineData("WWWWB", "B 50 x1 5")] // four wilds match no factor
    [InlineData("AAWBB", "A 5 x1 3")]
    [InlineData("WWVAB", "A 100 x5 4")] // factors of different wilds add up
    [InlineData("VAABB", "A 15 x3 3")]
    [InlineData("AABBB", "")]
    [InlineData("BAAAA", "")] // runs begin on the first reel
    [InlineData("CCCCC", "")]
    [InlineData("SASCS", "S 5 x1 3")]
    [InlineData("SACCC", "")]
    public void A_line_pays_its_run(string line, string expected) => Assert.Equal(expected, Text(Count(new(5, 1), false, OneLine, line)));

    [Fact]
    public void The_wild_keeps_a_tie()
    {
        List<SymbolPayTable> payTable = [new(1, ESymbolType.Classic) { ClassicOccurances = [new(3, 5)] }, new(4, ESymbolType.Classic | ESymbolType.Wild) { ClassicOccurances = [new(2, 5)] }];
        var wins = new List<WinLineVo>();
        // W pays 5 for its own two cells, and A pays 5 for three cells with the wilds. The wild's
        // win is kept.
        new GridCounter(new(3, 1), false).CalculateWin(new() { SymbolTypes = [4, 4, 1] }, [new([0, 0, 0])], payTable, wins);
        Assert.Equal("W 5 x1 2", Text(wins));
    }

    [Fact]
    public void Scatters_need_no_line_and_list_all_cells()
    {
        // Four scatters are more than the table lists and pay like three. Positions are reel, then
        // row.
        var win = Assert.Single(Count(new(2, 3), false, [], "SAS", "SSB"));
        Assert.Equal((WinLineVo.LINE_NUMBER_SCATTER, 5f), (win._lineNumber, win._betWinMultiplier));
        Assert.Equal([new(0, 0), new(0, 2), new(1, 0), new(1, 1)], win._winningPositions);
    }

    [Theory]
    [InlineData(false, "0:3 1:4 2:3")]
    [InlineData(true, "1:4")] // longest first; the others begin it
    public void Duplicates_go_when_the_machine_asks(bool remove, string expected)
    {
        List<LineDefinitionVo> lines = [new([1, 1, 1, 1]), new([1, 1, 1, 0]), new([1, 1, 1, 1])];
        var wins = Count(new(4, 2), remove, lines, "BA", "BA", "BA", "AB");
        Assert.Equal(expected, string.Join(' ', wins.Select(win => $"{win._lineNumber}:{win._winningPositions.Count}")));
    }

    [Fact]
    public void The_running_machine_counts_with_its_last_size()
    {
        using var world = new World(WorldSeams.Quiet());
        // The list starts with an old entry, which must be gone after counting.
        var wins = new List<WinLineVo> { new() };
        WinCounter.Init(new(3, 1), false);
        WinCounter.CalculateWin(new() { SymbolTypes = [4, 4, 4] }, [new([0, 0, 0])], PayTable, wins);
        Assert.Equal("W 50 x1 3", Text(wins));
    }

    private static List<WinLineVo> Count(Vector2IntSer size, bool remove, List<LineDefinitionVo> lines, params string[] reels)
    {
        var wins = new List<WinLineVo>();
        // The reels are joined one after another, so a cell lies at reel * rows + row.
        var grid = new WinPrototypeVo { SymbolTypes = [.. string.Concat(reels).Select(symbol => Symbols.IndexOf(symbol))] };
        new GridCounter(size, remove).CalculateWin(grid, lines, PayTable, wins);
        return wins;
    }

    private static string Text(List<WinLineVo> wins) => string.Join(", ", wins.Select(win =>
        $"{Symbols[win._symbolType]} {win._betWinMultiplier} x{win._jokerMultiplier} {win._winningPositions.Count}"));
}
