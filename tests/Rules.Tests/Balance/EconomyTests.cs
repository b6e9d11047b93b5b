/*
 * Checks the lists of Economy that do not depend on a level: bets of a machine, popups for wins
 * and the city's status. xUnit makes a new instance of the class for each case, so the lists one
 * case has built never reach another.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Balance;

public sealed class EconomyTests
{
    private readonly Economy economy = new();

    [Theory]
    [InlineData("SlotDefBooks", 30, 5_000, 5_000)] // without a table of its own
    [InlineData("SlotDefSocialJunior", 6, 100_000, 150_000)]
    [InlineData("SlotDefDevilNew", 7, 666_666, 66_666_666)]
    [InlineData("SlotDefAztecJackpotBigNew", 2, 5_000_000_000, 50_000_000_000)]
    [InlineData("SlotDefAngelNew", 9, 2_500_000, 250_000_000)]
    public void Each_machine_has_its_bets(string slotId, int rows, long min, long max)
    {
        // Checks only the number of rows and the first row, not the rest of the table.
        var bets = economy.GetBetsConfigList(slotId);
        Assert.Equal((rows, new BetsConfigVo(1, min, max)), (bets.Count, bets[0]));
    }

    /// <summary>
    /// Each limit belongs to the greater popup: 9 bets show none, 10 show BigWin, 20 already
    /// MegaWin.
    /// </summary>
    [Theory]
    [InlineData(-1, null)]
    [InlineData(9, null)]
    [InlineData(10, ScreenPaths.BigWin)]
    [InlineData(19, ScreenPaths.BigWin)]
    [InlineData(20, ScreenPaths.MegaWin)]
    [InlineData(39, ScreenPaths.MegaWin)]
    [InlineData(40, ScreenPaths.HugeWin)]
    [InlineData(5_000, ScreenPaths.HugeWin)]
    public void Greater_wins_get_greater_popups(int bets, string? popup) => Assert.Equal(popup, economy.GetWinPopup(typeof(EconomyTests), bets));

    [Theory]
    [InlineData(9_999, 1)]
    [InlineData(10_000, 2)]
    [InlineData(50_000_000, 25)]
    [InlineData(1e12, 25)]
    public void Spent_gems_raise_the_citys_status(double gems, int status) =>
        Assert.Equal(status, IntervalHelper.GetBaseValue(gems, economy.GetCityStatusInterval()));

    [Fact]
    public void Lists_are_built_once()
    {
        Assert.Same(economy.GetShopProgressIntervals(), economy.GetShopProgressIntervals());
        // A machine without its own table gets the very list kept under "default", so changing
        // that list would change it for both.
        Assert.Same(economy.GetBetsConfigList("default"), economy.GetBetsConfigList("SlotDefBooks"));
        Assert.NotSame(economy.GetShopProgressIntervals(), economy.GetShopProgressIntervals(forceRegen: true));
    }
}
