/*
 * Checks how a piggy bank fills from bets, grows once it is full, and pays out exactly once. xUnit
 * builds the class anew for each case, so each starts with a fresh game and its own piggy. The
 * long test follows one piggy from its first coins through a full bank and a higher level to the
 * break that resets it.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using static Velmarin.Rules.Tests.Wallet.EconomyRun;

namespace Velmarin.Rules.Tests.Wallet;

public sealed class PiggyBankTests : IDisposable
{
    private readonly EconomyRun run = new();

    private static long Inside => PiggyBankHelper.GetCreditsInPiggy(isPurchase: false);

    public void Dispose() => run.Dispose();

    /// <summary>
    /// The share slides from 0.1 at 2 x 1,000 inside to 0.05 at 10 x 1,000. At 6,000, halfway, it
    /// is 0.075, and 500 x 0.075 = 37.5 gives 37. At 9,990 only 10 more fit.
    /// </summary>
    [Theory]
    [InlineData(2_000, 49)] // a hair below a tenth
    [InlineData(6_000, 37)]
    [InlineData(9_990, 10)] // the cap
    [InlineData(10_000, 0)]
    public void The_share_of_a_bet_falls_as_the_piggy_fills(long inside, long expected) =>
        Assert.Equal(expected, PiggyBankHelper.GetFill(new PiggyDefinition("", 1, 2, 10, 0.1f, 0.05f, 1), unit: 1_000, inside, bet: 500));

    [Fact]
    public void A_full_piggy_grows_when_it_has_rested_and_pays_all_when_it_breaks()
    {
        var start = Inside;
        ProfileHelper.AddSoftCurrency(start * 1_000);
        Spin(5_000);
        Assert.True(Inside > start);
        Spin(0); // a free spin lets no half-empty piggy rest
        Assert.False(TimeManager.Instance.IsExist(PiggyBankHelper.PIGGY_LEVEL_UP_TIMER_ID));

        while (!PiggyBankHelper.IsPiggyBankFull())
            ProfileHelper.AddSoftCurrency(-start, CurrencyDispatcher.SLOT_SPIN);
        Assert.True(PiggyBankHelper._isWaitingToShowOffer);
        var full = Inside;
        Spin(5_000);
        Assert.Equal(full, Inside);

        // 10 frames of 1,500 seconds make 15,000 seconds, or 4 hours 10 minutes.
        run.Driver.Run(frames: 10, delta: 1_500); // over four hours
        Assert.Equal(2, PiggyBankHelper.GetCurrentPiggyDefinition().PiggyLevel);
        Assert.False(PiggyBankHelper.IsPiggyBankFull());

        var coins = Profile.SoftCurrency;
        var told = 0;
        Messages.Subscribe(ChannelID.PIGGY_BREAK, () => told++);
        PiggyBankHelper.BreakPiggy(Inside);
        Assert.Equal((coins + full, 1), (Profile.SoftCurrency, told));
        Assert.Equal((start, 1), (Inside, PiggyBankHelper.GetCurrentPiggyDefinition().PiggyLevel));
    }

    [Fact]
    public void A_piggy_that_is_bought_while_its_advert_runs_is_paid_once()
    {
        var (coins, inside) = (Profile.SoftCurrency, PiggyBankHelper.Promise());
        // The purchase settles the promised sum, so the free break after it must add nothing.
        PiggyBankHelper.BreakPiggy(inside);
        PiggyBankHelper.BreakPiggyFree();
        Assert.Equal(coins + inside, Profile.SoftCurrency);
    }

    [Fact]
    public void An_impossible_piggy_is_replaced()
    {
        Profile.CurrentPiggydefinition = new PiggyDefinition("PIGGY_BANK_BREAK1", 1, 2, 0, 0, 0, 0);
        Assert.True(PiggyBankHelper.GetCurrentPiggyDefinition().IsDefinedCorrectly());
    }
}
