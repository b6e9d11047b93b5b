/*
 * Checks the rules for currencies, bets, levels and income, with a fresh game for each case. The
 * constructor gives the player 100 of the first extra currency and then adds listeners that write
 * each signal into one list. Tests act through ProfileHelper or Currency and compare that list,
 * the profile, or both with the expected values. The list keeps the order of the signals, so a
 * wrong order fails too.
 */
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using static Velmarin.Rules.Tests.Wallet.EconomyRun;

namespace Velmarin.Rules.Tests.Wallet;

/// <summary>Currencies, levels, bets and income.</summary>
public sealed class ProfileHelperTests : IDisposable
{
    private readonly EconomyRun run = new();
    private readonly List<string> told = [];

    public ProfileHelperTests()
    {
        // Set straight on the profile before the listeners are added, so the list starts empty.
        Profile.ExtraCurrency1 = 100;
        ProfileHelper.SIGNAL_LEVEL_UP.Add(info => told.Add($"levels {string.Join(' ', info.Levels)}"));
        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add((change, source, _, _) => told.Add($"coins {change} {source}"));
        ProfileHelper.SIGNAL_EXTRA_CURRENCY_CHANGE.Add((id, change, balance) => told.Add($"currency {id} {change} {balance}"));
        ProfileHelper.SIGNAL_EXTRA_CURRENCY_1_SPENT.Add(() => told.Add("spent"));
    }

    public void Dispose() => run.Dispose();

    /// <summary>
    /// Currency 3 has no purse: its change is told with a balance of 0 and counts nothing as spent.
    /// Currency 2 may fall below zero, and in these cases only spending currency 1 raises the extra
    /// signal.
    /// </summary>
    [Theory]
    [InlineData(CurrencyID.EXTRA_CURRENCY_1, -30, "currency 1 -30 70|spent")]
    [InlineData(CurrencyID.EXTRA_CURRENCY_1, 30, "currency 1 30 130")]
    [InlineData(CurrencyID.EXTRA_CURRENCY_2, -30, "currency 2 -30 -30")]
    [InlineData(CurrencyID.CURRENCY_COINS, -30, "coins -30 DEFAULT")]
    [InlineData(3, -30, "currency 3 -30 0")]
    public void Listeners_hear_of_every_change(int currency, long change, string expected)
    {
        ProfileHelper.AddCurrencyById(currency, change);
        Assert.Equal(expected, string.Join('|', told));
        Assert.Equal(currency == 3 ? 0 : Math.Max(0, -change), ProfileHelper.GetCurrencyById(currency, spent: true));
    }

    /// <summary>
    /// Fractions are dropped: 99 brings 0 of currency 2 and 199 brings 1, and a change of 0 is
    /// still told. 5,000 brings 192 of currency 1 on top of the 100 held.
    /// </summary>
    [Theory]
    [InlineData(199, CurrencyID.EXTRA_CURRENCY_2, "currency 2 1 1")]
    [InlineData(99, CurrencyID.EXTRA_CURRENCY_2, "currency 2 0 0")]
    [InlineData(5_000, CurrencyID.EXTRA_CURRENCY_1, "currency 1 192 292")]
    [InlineData(5_000, CurrencyID.CURRENCY_COINS, "coins 0 DEFAULT")]
    public void A_bet_brings_a_share_of_the_machines_currency(long bet, int currency, string expected)
    {
        ProfileHelper.ConvertSoftCurrency(bet, currency);
        Assert.Equal([expected], told);
    }

    [Fact]
    public void Prices_of_several_currencies_are_paid_together()
    {
        List<Currency> price = [new(CurrencyID.EXTRA_CURRENCY_1, 100, false, 0), new(CurrencyID.CURRENCY_COINS, 50, false, 0)];
        Assert.True(Currency.CanBuy(price));
        // One unit of a currency with no balance is enough to refuse the whole price.
        Assert.False(Currency.CanBuy([.. price, new(3, 1, false, 0)]));
        Currency.Buy(price);
        Assert.Equal((0, 199_950), (Profile.ExtraCurrency1, Profile.SoftCurrency));

        // Equal currencies are summed first, 50 + 49 = 99, then 99 x 1.5 = 148.5 becomes 148;
        // likewise 7 x 1.5 = 10.5 becomes 10.
        var sum = price.CurrencyAdd([new(CurrencyID.CURRENCY_COINS, 49, true, 60), new(CurrencyID.EXTRA_CURRENCY_2, 7, false, 0)]).CurrencyMultiply(1.5);
        Assert.Equal([(1, 150), (0, 148), (2, 10)], sum.Select(part => (part._CurrencyId, part._Value)));
    }

    /// <summary>
    /// Level 1 takes 25,000 experience and level 2 takes 50,000, so 75,007 gives two levels and
    /// leaves 7. One signal names all the levels gained.
    /// </summary>
    [Theory]
    [InlineData(1, 24_999, 1, 24_999, "")]
    [InlineData(1, 25_000, 2, 0, "levels 2")]
    [InlineData(1, 75_007, 3, 7, "levels 2 3")]
    [InlineData(0, 25_000, 1, 0, "levels 1")] // a damaged profile
    [InlineData(5_000, 2_000_000_000_000, 5_002, 0, "levels 5001 5002")]
    public void Experience_becomes_levels(int level, long experience, int expectedLevel, long left, string expected)
    {
        Profile.PlayerLevel = level;
        ProfileHelper.AddExperience(experience, "");
        Assert.Equal((expectedLevel, left, experience), (Profile.PlayerLevel, Profile.ExpCurLevel, Profile.ExpTotal));
        Assert.Equal(expected, string.Join('|', told));
    }

    /// <summary>
    /// With no coins at level 60 the largest bet is still 500,000,000: an empty purse does not
    /// lower it.
    /// </summary>
    [Theory]
    [InlineData("SlotDefBooks", 1, 200_000, "5000 5000 5000")]
    [InlineData("SlotDefBooks", 20, 25_000_000, "5000 1000000 3000000")] // 2,000,000 covered ten times, and one more
    [InlineData("SlotDefBooks", 19, 25_000_000, "5000 500000 500000")]
    [InlineData("SlotDefAngelNew", 60, 0, "5000000 500000000 500000000")]
    public void Bets_follow_machine_level_and_coins(string machine, int level, long coins, string expected)
    {
        OpenMachine(machine);
        Profile.PlayerLevel = level;
        ProfileHelper.AddSoftCurrency(coins - Profile.SoftCurrency);
        var bets = ProfileHelper.BetInfo;
        Assert.Equal(expected, $"{bets.MinBet} {bets.MaxBet} {bets.MaxSuperBet}");
        Assert.Equal((bets.MinBet, bets.MaxBet), (bets.BetListByLevel[0], bets.BetListByLevel[^1]));
    }

    /// <summary>
    /// A last bet below the range gives the lowest bet and one above it the highest. Asking leaves
    /// the remembered bet as it is.
    /// </summary>
    [Theory]
    [InlineData(7, 5_000)]
    [InlineData(7_500, 7_500)]
    [InlineData(8_000, 7_500)] // no bet of this machine: the next lower one
    [InlineData(long.MaxValue, 100_000)]
    public void A_machine_opens_with_the_last_bet_if_it_can(long last, long expected)
    {
        OpenMachine("SlotDefSizzling");
        Profile.PlayerLevel = 10;
        GameModel.Instance._GameState.CurrentSelectedBet = last;
        Assert.Equal((expected, last), (ProfileHelper.GetLastUsedBet("SlotDefSizzling"), GameModel.Instance._GameState.CurrentSelectedBet));
    }

    [Fact]
    public void Income_follows_the_gems_spent()
    {
        Assert.Equal((250_000, 50_000), (ProfileHelper.GetIncomecHourlyCreditsBasic(), ProfileHelper.GetIncomecDailyBonussBasic()));
        // The player holds only 100, so this puts the balance below zero; income goes by what was
        // spent. The bonus of 0.5 turns the hourly 250,000 into 375,000.
        ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, -25_000);
        Assert.Equal(new(2, 0.5f, 25_000, 40_000), ProfileHelper.GetCityStatus());
        Assert.Equal(375_000, ProfileHelper.GetIncomecHourlyCreditsBasic());
        Assert.Equal(1_200_000, ProfileHelper.GetIncomeCreditsLuckyWheelById(1, forPreviousCityStatus: false));
        run.Driver.Expect("nemam definiciu kolesa");
        Assert.Equal(0, ProfileHelper.GetIncomeCreditsLuckyWheelById(11, forPreviousCityStatus: false));
    }

    [Fact]
    public void Offers_get_cheaper_when_nobody_buys()
    {
        Profile.PlayerPurchaseTier = 20;
        for (var i = 0; i < 10; i++)
            ProfileHelper.AddImpressionBuySomething();
        Assert.Equal(10, Profile.PlayerPurchaseTier); // 20, 14, 10
    }

    [Fact]
    public void Owed_free_spins_are_counted_down_and_collected()
    {
        // The second press finds no spin left and must leave none owed. Wins are still added up
        // after the last spin, 7 + 3 = 10, until they are collected.
        ProfileHelper.FreeSpinsSet("a", 1, bet: 5, totalWin: 0);
        ProfileHelper.FreeSpinsSpinPress("a");
        ProfileHelper.FreeSpinsSpinPress("a");
        Assert.False(ProfileHelper.FreeSpinsHasAny("a"));
        ProfileHelper.FreeSpinsAddWin("a", 7);
        Assert.Equal(10, ProfileHelper.FreeSpinsAddWin("a", 3));
        ProfileHelper.FreeSpinsCollectWin("a");
        Assert.Equal(0, ProfileHelper.FreeSpinsGetTotalWin("a"));
    }
}
