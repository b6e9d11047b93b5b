/*
 * Checks that a recount skips rows with a zero count: draws 0 to 2 give 2, draw 3 gives 4, then 0.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.Tests.Slots;

public sealed class WinExpectationTests
{
    [Fact]
    public void Rows_without_count_are_never_drawn()
    {
        var table = new WinExpectationVo(1, 10, [new(1, 0, 0), new(2, 3, 0), new(3, 0, 0), new(4, 1, 0)]);
        WinExpectationVo.RecountWinExpectationsList([table]);
        Assert.Equal([2f, 2, 2, 4, 0], Enumerable.Range(0, 5).Select(table.MultiplierOf));
    }
}
