/*
 * Runs before each spin through ActionBeforeSpin, which either opens a session with StartSession
 * or moves it on with ContinueSession, and then lets SetLimits compare the balance with three
 * curves. Nearly all state lives in the PlayerRideVO, so each call builds on what the previous
 * spin left there; only the chosen brain stays in this object. The session's return fixes how many
 * spins the coins should last, and the share of those spins already used is the position on the
 * curves. The virtual policy methods supply the return.
 */
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Slots;

/// <summary>Accounts for each spin in the player's ride record and sets the return that a session aims at. No outcome depends on it.</summary>
public partial class RideControler
{
    /// <summary>The return that an empty history begins with.</summary>
    public double RTP_DEFAULT_TO_HISTORY = 0.85;
    /// <summary>
    /// At level 1 a session's starting credit counts as at least this much.
    /// </summary>
    public long ONBOADING_FAKE_CREDIT = 5000;

    /// <summary>Past returns count as no more than this.</summary>
    protected double UPPER_LIMIT_FOR_AVGRTP = 0.95;
    /// <summary>
    /// Together with the upper limit this keeps 1 - return between 0.05 and 1, so GetAvgRTP can't
    /// divide by zero.
    /// </summary>
    private const double LOWER_LIMIT_FOR_AVGRTP = 0;

    /// <summary>Smaller bets than this part of the balance don't count.</summary>
    private const double LeastBet = 0.01;

    private int m_SelectedBrain;

    /// <summary>Set while a stored free spin starts: its bet says nothing about the player.</summary>
    public bool DisableRide { get; set; }

    /// <summary>The brain that the balance would ask for; the real choice follows fixed rules.</summary>
    public int GetBrain() => m_SelectedBrain;

    public virtual void ActionBeforeSpin(bool newGameSession, long bet, long creditBeforeSpin, int playerLevel, PlayerRideVO rideVo)
    {
        // The cast matters: whole-number division would give 0 for any bet below the balance.
        var relative = (double)bet / creditBeforeSpin;
        if (rideVo.Stats.RTPHistory.Count == 0)
            rideVo.Stats.RTPHistory.Add(RTP_DEFAULT_TO_HISTORY);
        if (newGameSession)
            StartSession(relative, bet, creditBeforeSpin, playerLevel, rideVo);
        else
            ContinueSession(relative, bet, creditBeforeSpin, rideVo);

        // Has to follow StartSession, which clears this history.
        UserSpinCreditHistory.AddCreditBeforeSpin(creditBeforeSpin);
        // Stays the answer when the bet is too small, the ride is disabled or the balance lies
        // within its limits.
        m_SelectedBrain = WinExpectationVo.BRAIN_B100;
        if (rideVo.BetRelative >= LeastBet && !DisableRide)
            SetLimits(playerLevel, rideVo);
        // Both amounts are used up by now; left standing, they would be counted again at the next
        // spin.
        rideVo.CreditFree = 0;
        rideVo.CreditPayment = 0;
        PlayerProfile.MarkChanged();
    }

    /// <summary>The mean return of past sessions, weighted by how long each makes the coins last. Needs a history.</summary>
    public double GetAvgRTP(PlayerRideVO rideVo)
    {
        var history = rideVo.Stats.RTPHistory;
        // Averages the spins that a coin lasts, 1 / (1 - return), and turns the mean back into a
        // return. For 0.5 and 0.9 that is 2 and 10, so 1 - 2 / 12 = 0.83, where a plain mean gives
        // 0.7.
        return 1 - history.Count / history.Sum(rtp => 1 / (1 - Math.Clamp(rtp, LOWER_LIMIT_FOR_AVGRTP, UPPER_LIMIT_FOR_AVGRTP)));
    }

    /// <summary>What a bet of this part of the balance returns at least.</summary>
    public static double GetMinimalRTP(double betRelative) => betRelative switch
    {
        > 0.2 => 0,
        >= LeastBet => 0.631578947368421 - 3.1578947368421053 * betRelative,
        _ => 0.6,
    };

    /// <summary>The height of a quadratic curve at a place; x0 must be 0. Beyond the curve's reach the answer is no number.</summary>
    public static double Besier(double spinIndexRate, double x0, double x1, double x2, double y0, double y1, double y2)
    {
        // With x0 = 0 the curve's x is a * t² + 2 * x1 * t; the root below solves this for t. When
        // x2 is twice x1 the square term vanishes, and 0.01 avoids the division by zero.
        var a = x2 - 2 * x1;
        if (a == 0)
            a = 0.01;
        var t = (Math.Sqrt(4 * x1 * x1 + 4 * a * spinIndexRate) - 2 * x1) / (2 * a);
        return (1 - t) * (1 - t) * y0 + 2 * t * (1 - t) * y1 + t * t * y2;
    }

    private void StartSession(double relative, long bet, long credit, int playerLevel, PlayerRideVO ride)
    {
        UserSpinCreditHistory.Clear();
        var stats = ride.Stats;
        // -1 means that no return was measured: a session of a single spin adds nothing to the
        // history. The last ten are kept, and this must happen before GetAvgRTP reads them.
        if (ride.RealRTP != -1)
        {
            stats.RTPHistory.Add(ride.RealRTP);
            if (stats.RTPHistory.Count > 10)
                stats.RTPHistory.RemoveAt(0);
            ride.RealRTP = -1;
        }

        stats.GameSession++;
        ride.SuperRide = false;
        ride.LimitExtreme = -0.5;
        ride.LimitLower = -1;
        ride.LimitUpper = 0;
        ride.SpinIndexReal = 1;
        ride.CreditPaymentSum = 0;
        ride.CreditFreeSum = 0;
        ride.PaymentCount = 0;
        ride.CreditExtra.Clear();
        ride.CreditBalance = 0;
        ride.BetSumExceptLast = 0;
        ride.SpinCountIncomeSum = 0;
        ride.CreditMax = Math.Max(0, credit);

        // The level expected by now: ten days at full activity give 55, at half activity 40.
        var progress = (int)Math.Floor(2 * stats.PlayerActivity * stats.PlayerActivity * stats.DaysSinceFirstSession + 35);
        var payer = PlayerProfile.Current.ProductsOwnedList.Count > 0;
        // Later steps win: onboarding replaces the policy's return, a payment adjusts that, and a
        // test overrides everything. The return must be final before SpinsFor uses it below.
        SetConditionsForRTP(ride, playerLevel, progress, payer, GetAvgRTP(ride));
        OverrideRTPInOnboarding(ride, playerLevel);
        CountPayment(ride);
        if (SlotLogTest.Instace is { IsTestRTP: true } test)
            ride.RTP = test.TestRTP;

        ride.CreditStart = playerLevel == 1 ? Math.Max(credit, ONBOADING_FAKE_CREDIT) : credit;
        ride.CreditStartTotal = ride.CreditStart;
        ride.BetPrevious = bet;
        ride.BetRelative = relative;
        ride.SpinIndex = relative >= LeastBet ? 1 : 0;
        ride.BetRelativeSum = ride.BetRelativeAvg = relative >= LeastBet ? relative : 0;
        ride.SpinCountTeor = SpinsFor(relative, ride);
        ride.SpinIndexRate = ride.SpinIndex / ride.SpinCountTeor;
        ride.SpinIndexCorr = 1;
    }

    private void ContinueSession(double relative, long bet, long credit, PlayerRideVO ride)
    {
        ride.SpinIndexReal++;
        ride.CreditMax = Math.Max(ride.CreditMax, credit);
        var added = ride.CreditPayment + ride.CreditFree;
        // Uses the progress of the previous spin. With a quarter used, 1000 at the start and 500
        // added, the new base is 750 + 500 = 1250; it never shrinks while progress is below 1.
        if (added >= 1)
        {
            ride.CreditStartTotal = ride.SpinIndexRate < 1
                ? Math.Max((long)((1 - ride.SpinIndexRate) * ride.CreditStartTotal + added), ride.CreditStartTotal)
                : added;
        }

        // The bet about to be played has no result in the balance yet, so only earlier bets are
        // summed. A start of 1000, bets of 100 and a balance of 980 give 1 - 20 / 100 = 0.8.
        ride.BetSumExceptLast += ride.BetPrevious;
        ride.BetPrevious = bet;
        ride.RealRTP = 1 - (double)(ride.CreditStart + ride.CreditFreeSum + ride.CreditPaymentSum - credit) / ride.BetSumExceptLast;
        ride.BetRelative = relative;
        if (relative >= LeastBet)
            CountSpin(relative, bet, credit, added, ride);
        else
            ride.SpinIndexCorr = Math.Min(ride.SpinIndexCorr, ride.SpinCountTeor) + 1;

        ride.SpinIndexRate = ride.SpinIndexCorr / ride.SpinCountTeor;
        if (ride.SpinIndexRate > 1)
            ride.LimitUpgradeEver = false;
        // Comes after the spin is counted, so a changed return reaches SetLimits now but SpinsFor
        // only at the next counted spin.
        CountPayment(ride);
    }

    /// <summary>Moves the progress on; coins that came in make the session longer.</summary>
    private static void CountSpin(double relative, long bet, long credit, long added, PlayerRideVO ride)
    {
        var before = ride.SpinCountTeor;
        ride.BetRelativeSum += relative;
        ride.SpinIndex++;
        ride.BetRelativeAvg = ride.BetRelativeSum / ride.SpinIndex;
        ride.SpinCountTeor = SpinsFor(ride.BetRelativeAvg, ride);
        // The spins that the added coins pay for: 500 coins at a bet of 10 and a return of 0.85
        // give 50 / 0.15 = 333.
        var income = (double)added / bet / (1 - EffectiveRTP(ride.BetRelativeAvg, ride));
        ride.SpinCountIncomeSum += income;
        ride.CreditBalance = (double)(credit - ride.CreditStartTotal) / ride.CreditStartTotal;

        // The cap lets progress pass the expected end by one spin at most. The caller divides by
        // the new SpinCountTeor, so the rate becomes next / (before + income), or next / before
        // when the session has outlasted its length with a good return (above 0.88 for an aim of
        // 0.85).
        var next = Math.Min(ride.SpinIndexCorr, before) + 1;
        if (ride.SpinIndex <= 1)
            ride.SpinIndexCorr = 1;
        else if (ride.SpinCountTeor <= ride.SpinIndex && ride.RealRTP > 1 - 0.8 * (1 - ride.RTP))
            ride.SpinIndexCorr = ride.SpinCountTeor * next / before;
        else
            ride.SpinIndexCorr = ride.SpinCountTeor * next / (before + income);
    }

    private void CountPayment(PlayerRideVO ride)
    {
        if (ride.CreditPayment < 1)
            return;
        ride.RTP = GetPaymentRTP(ride);
        ride.ConditionForRTP += ", payment";
    }

    /// <summary>Limits of the balance at this point of the session, and the brain that they would ask for.</summary>
    private void SetLimits(int playerLevel, PlayerRideVO ride)
    {
        // A lower return narrows the band: an average bet of 0.02 starts the upper limit at 0.53
        // for 0.85, but at 0.08 for 0. Both outer curves end at -1 when the rate reaches 1.
        var k = ride.BetRelativeAvg / (1 - ride.RTP);
        var rate = ride.SpinIndexRate;
        ride.LimitLower = AtLeast(Besier(rate, 0, 0.25, 1, -1, 4 * k, -1));
        ride.LimitUpper = AtLeast(Besier(rate, 0, 0.35, 1, 4 * k, 20 * k, -1));
        ride.LimitExtreme = AtLeast(Besier(rate, 0, 0.4, 0.7, -0.6, -0.6, -1));
        if (ride.SuperRide)
            MoveSuperLimits(ride);

        // The extreme limit can lie above the lower one: at the start they are -0.6 and -1. The
        // second branch catches a balance between them.
        var balance = ride.CreditBalance;
        if (balance < ride.LimitLower)
            m_SelectedBrain = balance < ride.LimitExtreme || playerLevel < 10 ? WinExpectationVo.BRAIN_B400 : WinExpectationVo.BRAIN_B200;
        else if (balance < ride.LimitExtreme)
            m_SelectedBrain = WinExpectationVo.BRAIN_B400;
        else if (balance > ride.LimitUpper)
            m_SelectedBrain = WinExpectationVo.BRAIN_B50;

        // What is no number stays so: it then holds nobody back.
        static double AtLeast(double limit) => limit < -1 ? -1 : limit;
    }

    private static void MoveSuperLimits(PlayerRideVO ride)
    {
        // The curves are drawn anew at each spin, so the flags carry a move over to later ones.
        // Each block works with limits that the blocks before it may have moved. This one holds
        // the upper limit down until the balance has fallen to the lower one.
        if (ride.CreditBalance >= ride.LimitUpper || ride.LimitDowngrade)
        {
            ride.LimitDowngrade = ride.LimitDowngradeEver = true;
            ride.LimitUpgrade = ride.LimitMegaUpgrade = false;
            ride.LimitUpper = ride.LimitLower;
            if (ride.CreditBalance <= ride.LimitLower)
                ride.LimitDowngrade = false;
        }

        if ((ride.CreditBalance <= ride.LimitLower && ride.LimitUpgradeEver) || ride.LimitUpgrade)
        {
            ride.LimitUpgrade = true;
            ride.LimitLower = ride.LimitUpper;
        }

        if ((ride.SpinIndexRate > 0.5 && !ride.LimitDowngradeEver) || ride.LimitMegaUpgrade)
        {
            ride.LimitMegaUpgrade = true;
            ride.LimitExtreme = ride.LimitUpper;
        }
    }

    /// <summary>
    /// The session's return may be 0; the floor then applies, falling from 0.6 at a bet of 0.01 to
    /// 0 at 0.2.
    /// </summary>
    private static double EffectiveRTP(double relative, PlayerRideVO ride) => Math.Max(GetMinimalRTP(relative), ride.RTP);

    /// <summary>
    /// A bet of 0.02 at a return of 0.85 lasts 1 / 0.15 / 0.02 = 333 spins.
    /// </summary>
    private static double SpinsFor(double relative, PlayerRideVO ride) => 1 / (1 - EffectiveRTP(relative, ride)) / relative;
}
