/*
 * Drives the profile, ride and brain code with set times, balances and histories, and checks the
 * sessions, days, target returns and brain types that follow. The driver exists before the
 * constructor reads the static instances, and the tests change the same profile that the code
 * works on. RideControler writes its condition and return into the ride record it is given. The
 * loose brain and the credit history keep state between calls, so the order of calls in their
 * tests matters.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.Slots;

/// <summary>Sessions, the ride record and the choice of the brain.</summary>
public sealed class SteeringTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly UserProfileVo profile;
    private readonly BrainScript brain;

    public SteeringTests()
    {
        brain = BrainScript.Instance;
        profile = PlayerProfile.Current;
        TimeManager.Init(profile.TimeManagerState, null);
    }

    private PlayerRideVO Ride => profile.PlayerRideVO;

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// A pause of 3,601 s ends even a fresh session. Above 1,800 s the age counts, pause included:
    /// 5,000 + 1,801 = 6,801 is too young, 5,400 + 1,801 = 7,201 is enough. At exactly 1,800 s even
    /// 9,000 s of play don't end it.
    /// </summary>
    [Theory]
    [InlineData(3600, 0, false)]
    [InlineData(3601, 0, true)]
    [InlineData(1801, 5000, false)] // the session is 6801 s old
    [InlineData(1801, 5400, true)]
    [InlineData(1800, 9000, false)]
    public void A_pause_ends_the_session(int pause, int played, bool expected)
    {
        RideHelper.RecountGameSessionBeforeSpin();
        Assert.True(Ride.Stats.NewGameSession);
        Ride.Stats.NewGameSession = false;
        // Steps of 200 s keep each gap below the limits, so the session ages without ending.
        for (var time = 0; time < played; time += 200)
        {
            driver.Now += TimeSpan.FromSeconds(200);
            RideHelper.RecountGameSessionBeforeSpin();
        }

        Assert.False(Ride.Stats.NewGameSession);
        driver.Now += TimeSpan.FromSeconds(pause);
        RideHelper.RecountGameSessionBeforeSpin();
        Assert.Equal(expected, Ride.Stats.NewGameSession);
        // The duration is set when the session ends and leaves out the pause.
        Assert.Equal(expected ? played : 0, Ride.SessionDuration);
    }

    [Fact]
    public void Days_are_counted_from_the_last_active_one()
    {
        var stats = new ActivityStatsVO();
        Play(0);
        Play(23);
        Assert.Equal("1 | 1 0 0 0", Text());
        Play(50); // one day skipped
        // Hour 50 is two days after hour 0, so one empty day lies between. The visit at hour 23
        // didn't move the start of the day: counted from there, only 27 hours have passed and no
        // day is skipped.
        Assert.Equal("1 0 1 | 2 1 1 2", Text());
        Assert.True(stats.RetentionDelayAction);
        Play(50 + 24 * 40);
        // This visit comes 40 days later, so 39 days were skipped, but the history is cut to 30
        // entries.
        Assert.Equal((30, 1u, 39L), (stats.DaysActivityHistory.Count, stats.DaysActivityHistory[^1], stats.RetentionDelay));

        // An unchanged time stamp adds no day. The seven entries before the newest hold five
        // active days, while the seven that include it hold six.
        stats.DaysActivityHistory = [1, 0, 0, 1, 1, 1, 1, 1, 1];
        RideHelper.UpdatePlayerActivity(stats, stats.LastTimeStampInSecond);
        Assert.Equal(5f / 7, stats.PlayerActivityLastWeek);

        void Play(int hour) => RideHelper.UpdatePlayerActivity(stats, 1_000_000 + hour * 3600);
        string Text() => $"{string.Join(' ', stats.DaysActivityHistory)} | {stats.DaysActive} {stats.DaysNonActive} {stats.RetentionDelay} {stats.DaysSinceFirstSession}";
    }

    /// <summary>
    /// A history of 0.99 still gives 0.95 in session 6 but 0 in session 7. With a purchase the
    /// boost for non-payers is gone.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0.85, 5, "onboarding", 0.85)]
    [InlineData(3, 0, 0.85, 15, "level_15_boost", 0.9)]
    [InlineData(3, 0, 0.85, 16, "onboarding", 0.85)]
    [InlineData(6, 0, 0.99, 5, "non-payers_boost", 0.95)]
    [InlineData(7, 0, 0.99, 5, "rtp_history_limit", 0)]
    [InlineData(7, 0, 0.5, 5, "rtp_history_boost", 0.9)]
    [InlineData(6, 1, 0.85, 5, "", 0.85)]
    public void Each_session_aims_at_a_return(int session, int payments, double history, int level, string condition, double rtp)
    {
        // One less, because ActionBeforeSpin counts the new session itself.
        Ride.Stats.GameSession = session - 1;
        Ride.Stats.RTPHistory = [history];
        Ride.PaymentCountGlobal = payments;
        brain.RideControler.ActionBeforeSpin(true, 100, 10_000, level, Ride);
        Assert.Equal((condition, rtp, session), (Ride.ConditionForRTP, Ride.RTP, Ride.Stats.GameSession));
    }

    /// <summary>
    /// At level 40 only the purchase counts: it lifts 0.85 to 0.93 and appends its name to an empty
    /// condition, hence the leading comma. The return is rounded, since such sums aren't exact in
    /// binary.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 0.85, 60, 0, "progress_limit")]
    [InlineData(4, 0, 0.85, 20, 0.92, "progress_boost")]
    [InlineData(4, 2, 0.85, 40, 0.93, ", payment")]
    [InlineData(1, 0, 0.85, 5, 0.85, "onboarding", 0)]
    public void A_purchase_and_the_progress_count_too(
        int session, int payments, double history, int level, double rtp, string condition, int days = 5)
    {
        (Ride.Stats.GameSession, Ride.Stats.DaysSinceFirstSession, Ride.Stats.RTPHistory) = (session - 1, days, [history]);
        (Ride.PaymentCountGlobal, Ride.CreditPayment, Ride.Stats.PlayerActivity) = (payments, payments > 0 ? 1000 : 0, 0);
        new RideControler().ActionBeforeSpin(true, 100, 10_000, level, Ride);
        Assert.Equal((condition, rtp), (Ride.ConditionForRTP, Math.Round(Ride.RTP, 9)));
    }

    [Fact]
    public void The_ride_accounts_for_bets_wins_and_purchases()
    {
        var ride = brain.RideControler;
        ride.ActionBeforeSpin(true, 1000, 10_000, 5, Ride);
        ride.ActionBeforeSpin(false, 1000, 9_500, 5, Ride); // the first spin gave half of its bet back
        Assert.Equal(0.5, Ride.RealRTP, 9);
        Assert.Equal((2, 2, 10_000L), (Ride.SpinIndex, Ride.SpinIndexReal, Ride.CreditStart));

        brain.TrackRealPaymentAddCredit(50_000);
        // The purchase is filed under the index of the coming spin, 3, and waits in CreditPayment
        // until that spin takes it up and sets it to 0.
        Assert.Equal((3, true, 50_000L), (Ride.CreditExtra[0].Index, Ride.CreditExtra[0].IsPayment, Ride.CreditPayment));
        ride.ActionBeforeSpin(false, 100, 58_500, 5, Ride); // less than a hundredth of the balance
        // So small a bet counts in SpinIndexReal only; SpinIndex stays at 2.
        Assert.Equal(("onboarding, payment", 2, 3, 0L), (Ride.ConditionForRTP, Ride.SpinIndex, Ride.SpinIndexReal, Ride.CreditPayment));
        Assert.Equal(0.93, Ride.RTP, 9);
        Assert.Equal([10_000, 9_500, 58_500], UserSpinCreditHistory.LoadCreditHistory().CreditHistory);
    }

    [Fact]
    public void The_last_coins_can_be_bet_and_stored()
    {
        brain.RideControler.ActionBeforeSpin(true, 5000, 0, 5, Ride);
        brain.RideControler.ActionBeforeSpin(false, 5000, 0, 5, Ride);
        // With a balance of 0 a ratio could become NaN or infinite, which a JSON number can't
        // hold.
        Assert.NotNull(SavedJson.Read<UserProfileVo>(SavedJson.Write(profile)));
    }

    [Fact]
    public void The_balance_at_the_end_gives_way_to_the_next_spin()
    {
        UserSpinCreditHistory.AddCreditBeforeSpin(1000);
        UserSpinCreditHistory.AddCreditBeforeSpin(900);
        profile.SoftCurrency = 1200;
        UserSpinCreditHistory.ActionSpinEnd();
        UserSpinCreditHistory.ActionSpinEnd();
        // Ending twice notes 1,200 once. The entry is provisional: the next spin puts its 1,500 in
        // that place, and the spin after it adds a new one.
        Assert.Equal([1000, 900, 1200], UserSpinCreditHistory.LoadCreditHistory().CreditHistory);
        UserSpinCreditHistory.AddCreditBeforeSpin(1500);
        UserSpinCreditHistory.AddCreditBeforeSpin(1400);
        Assert.Equal([1000, 900, 1500, 1400], UserSpinCreditHistory.LoadCreditHistory().CreditHistory);
    }

    [Fact]
    public void The_loose_brain_stays_on_until_the_coins_run_low()
    {
        const long maxBet = 3_000_000; // at level 35
        Assert.Equal(maxBet, ProfileHelper.GetMaxBetByPlayerLevel(35, "SlotDefBooks"));
        // Turning on takes 20 times the highest bet, staying on only 5 times. Once it is off
        // again, 19 times isn't enough to bring it back.
        Assert.False(Loose(maxBet * 20 - 1));
        Assert.True(Loose(maxBet * 20));
        Assert.True(Loose(maxBet * 5));
        Assert.False(Loose(maxBet * 5 - 1));
        Assert.False(Loose(maxBet * 19));
        Assert.False(Loose(long.MaxValue / 2, level: 30));
        profile.SpinsAfterPurchaseCounter = 1;
        Assert.False(Loose(maxBet * 20));

        bool Loose(long coins, int level = 35) => brain.IsRecomendingLooseBrain(0, "Books", level, coins);
    }

    [Theory]
    [InlineData(1_000_000, 4)]
    [InlineData(10_000_000, 5)]
    [InlineData(100_000_000, 6)]
    public void Jackpot_machines_choose_the_brain_by_the_bet(long bet, int expected)
    {
        // All three types are on offer, so the bet decides.
        WinPrototypes.Instance.SlotsData["SizzlingJackpotNew"] = new() { WinExpectations = [new(4, 1, []), new(5, 1, []), new(6, 1, [])] };
        brain.GetBrainTypeOldDefinition(bet, "SlotDefSizzlingJackpotSmallNew", "SizzlingJackpotNew", 0, 50);
        Assert.Equal(expected, brain.LastBrainType);
    }

    /// <summary>
    /// Levels 1000 and 2000 need the same amount, so the growth has stopped by then.
    /// </summary>
    [Theory]
    [InlineData(1, 25_000)]
    [InlineData(30, 80_000_000)]
    [InlineData(100, 2_000_000_000)]
    [InlineData(1000, 1_000_000_000_000)]
    [InlineData(2000, 1_000_000_000_000)]
    public void Levels_need_more_and_more_experience(int level, long needed) =>
        Assert.Equal(needed, ProfileHelper.GetExperienceNeedForNextLevel(level));
}
