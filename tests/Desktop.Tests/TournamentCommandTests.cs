/*
 * Runs the tournament command into a string and checks that its output depends on the seed alone
 * and has a plausible number of lines.
 */
using Velmarin.Desktop.Commands;

namespace Velmarin.Desktop.Tests;

public sealed class TournamentCommandTests
{
    [Theory]
    [InlineData("SlotDefSocialJunior", 1, 34, 104)]
    [InlineData("SlotDefSocialGrandmaster", 3, 4, 4)]
    public void The_same_seed_gives_the_same_table(string type, int times, int fewest, int most)
    {
        var (first, again, other) = (Play(5), Play(5), Play(6));
        Assert.Equal(first, again);
        // A seed that was ignored would pass the check above, but not this one.
        Assert.NotEqual(first, other);
        Assert.InRange(first.Length, fewest - 2, most);

        string[] Play(ulong seed)
        {
            var output = new StringWriter();
            TournamentCommand.Run(output, type, times, bet: null, steps: false, seed);
            return output.ToString().TrimEnd().Split('\n');
        }
    }
}
