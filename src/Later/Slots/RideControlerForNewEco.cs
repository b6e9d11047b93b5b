/*
 * Replaces RideControler's choice of return rates: the usual rate, the rate of the first sessions
 * and the rate after payments. The first two are written into the PlayerRideVO together with a
 * text that names the reason, while the payment rate is returned to the caller. The second class
 * inherits all this and changes only the first sessions.
 */
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Later.Slots;

/// <summary>More generous returns, for an economy of larger bets.</summary>
public class RideControlerForNewEco : RideControler
{
    public RideControlerForNewEco() => (RTP_DEFAULT_TO_HISTORY, UPPER_LIMIT_FOR_AVGRTP) = (0.9, 0.97);

    protected override void SetConditionsForRTP(PlayerRideVO rideVo, int playerLevel, int definedProgress, bool payer, double avRTPn)
    {
        (rideVo.RTP, rideVo.ConditionForRTP) = (0.9, "");
        // A true answer ends the choice here, so the history check below cannot overwrite the
        // rate.
        if (BoostsReturn(rideVo, 0.96))
            return;
        // Steers against the average: 0.88 raises the rate to 0.95, 0.96 drops it to 0, and from
        // 0.9 up to and including 0.95 the rate stays as it stands.
        if (avRTPn < 0.9)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.95, "rtp_history_boost");
        else if (avRTPn > 0.95)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0, "rtp_history_limit");
    }

    protected override void OverrideRTPInOnboarding(PlayerRideVO rideVo, int playerLevel)
    {
        // Sessions 1, 2 and 3 get 0.95, 0.94 and 0.93; other sessions keep the rate they came
        // with.
        if (rideVo.Stats.GameSession is >= 1 and <= 3 and var session)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.96 - session * 0.01, "onboarding");
    }

    /// <summary>
    /// The floor falls with the number of payments while the cap stays at 0.98. A CloserToFull of
    /// 0.91 becomes 0.95 after the first payment, but stays 0.91 after the third.
    /// </summary>
    protected override double GetPaymentRTP(PlayerRideVO rideVo) => rideVo.PaymentCountGlobal switch
    {
        1 => Math.Min(0.98, Math.Max(0.95, CloserToFull(rideVo))),
        2 => Math.Min(0.98, Math.Max(0.93, CloserToFull(rideVo))),
        >= 3 => Math.Min(0.98, Math.Max(0.9, CloserToFull(rideVo))),
        _ => rideVo.RTP,
    };
}

/// <summary>The same with even first sessions.</summary>
public sealed class RideControlerForOldEco : RideControlerForNewEco
{
    protected override void OverrideRTPInOnboarding(PlayerRideVO rideVo, int playerLevel)
    {
        if (rideVo.Stats.GameSession is >= 1 and <= 3)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.93, "onboarding");
    }
}
