/*
 * Compares the paths that LineDefinitions gives for a set and a reel count with paths written as
 * digits, one row number for each reel. Text joins the list into such a string, so a wrong row,
 * order or number of lines shows in one comparison. The sets with all combinations are checked by
 * their count and both ends, and unsupported requests by the log.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.Tests.Slots;

public sealed class LineDefinitionsTests
{
    /// <summary>
    /// The other widths follow from the five digits: three reels take the first three, so 21012
    /// becomes 210, and six reels double the middle one, so it becomes 210012.
    /// </summary>
    [Theory]
    [InlineData(ELinesDefinitions.Lines5, 5, "11111 22222 00000 21012 01210")]
    [InlineData(ELinesDefinitions.Lines5, 3, "111 222 000 210 012")]
    [InlineData(ELinesDefinitions.Lines10, 5, "11111 22222 00000 21012 01210 10001 12221 00122 22100 01112")]
    [InlineData(ELinesDefinitions.Lines10, 6, "111111 222222 000000 210012 012210 100001 122221 001122 221100 011112")]
    [InlineData(ELinesDefinitions.Lines11, 5, "11111 22222 00000 21012 01210 10001 12221 00122 22100 01112 21110")]
    [InlineData(ELinesDefinitions.Lines20, 5, "33333 33211 32223 32123 23332 23210 22222 22100 21112 21012 12321 12221 11233 11111 10123 10001"
        + " 01210 01110 00122 00000")]
    [InlineData(ELinesDefinitions.Lines21, 5, "11111 22222 00000 21012 01210 10001 12221 00122 22100 01112 21110 21112 01110 00112 22110 11122"
        + " 11100 22210 00012 01010 21212")]
    [InlineData(ELinesDefinitions.Lines40, 5, "11111 22222 00000 21012 01210 12221 10001 22100 00122 10121 12101 21112 01110 21212 01010 11211"
        + " 11011 22022 00200 20002 02220 10201 12021 20202 02020 02102 20120 20102 02120 01221 21001 22000"
        + " 00222 12010 10212 21210 01012 10022 22110 00112")]
    public void Each_set_holds_its_lines_in_order(ELinesDefinitions set, int reels, string lines) =>
        Assert.Equal(lines, Text(LineDefinitions.GetLineDefinition(set, reels)));

    /// <summary>
    /// Three rows on 3 reels give 3 x 3 x 3 = 27 paths, on 4 reels 81. Counting distinct paths
    /// keeps a duplicate from hiding a missing one.
    /// </summary>
    [Theory]
    [InlineData(ELinesDefinitions.Lines27, 3, 27, "222 221 220 212 211", "001 000")]
    [InlineData(ELinesDefinitions.Lines81, 4, 81, "2222 2221 2220 2212 2211", "0001 0000")]
    public void Full_sets_count_down_from_the_top_row(ELinesDefinitions set, int reels, int count, string start, string end)
    {
        var lines = LineDefinitions.GetLineDefinition(set, reels);
        Assert.Equal(count, lines.Select(line => string.Concat(line.Path)).Distinct().Count());
        Assert.StartsWith(start, Text(lines));
        Assert.EndsWith(end, Text(lines));
    }

    /// <summary>
    /// None logs nothing, while an unknown width or value logs one error. The caller gets an empty
    /// list in each case, not null or an exception.
    /// </summary>
    [Theory]
    [InlineData(ELinesDefinitions.None, 5, null)]
    [InlineData(ELinesDefinitions.Lines5, 4, "Unsupported Lines width")]
    [InlineData(ELinesDefinitions.Lines81, 5, "Unsupported Lines width")]
    [InlineData((ELinesDefinitions)7, 5, "Line defintion not supported -> 7")]
    public void What_no_set_supports_is_logged_and_gives_no_lines(ELinesDefinitions set, int reels, string? error)
    {
        using var world = new World(WorldSeams.Quiet());
        Assert.Empty(LineDefinitions.GetLineDefinition(set, reels));
        Assert.Equal(error is null ? [] : [error], world.Log.Errors);
    }

    private static string Text(List<LineDefinitionVo> lines) => string.Join(' ', lines.Select(line => string.Concat(line.Path)));
}
