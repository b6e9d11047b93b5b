/*
 * Checks that the fill follows the bet's rank and not its size: 200 has index 1 of 0 to 3, hence 1
 * / 3.
 */
using Velmarin.Game.TopBar;

namespace Velmarin.Game.Tests.Lobby;

public sealed class GemBubbleTests
{
    [Theory]
    [InlineData(100, 0.25f)] // never quite empty
    [InlineData(200, 1 / 3f)]
    [InlineData(1000, 1)]
    [InlineData(5000, 1)] // beyond the level's bets
    public void A_bet_fills_the_gem_bubble_by_its_rank(long bet, float fill) =>
        Assert.Equal(fill, ExtraCurrencyInfoPanel.GetFill([100, 200, 500, 1000], bet));
}
