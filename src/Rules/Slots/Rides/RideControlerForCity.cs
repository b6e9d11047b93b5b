/*
 * Replaces the policy steps that RideControler calls while it opens a session or counts a payment;
 * the accounting itself is inherited.
 */
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Slots;

/// <summary>The returns aimed at: more for those who come back, and less after generous sessions.</summary>
public sealed class RideControlerForCity : RideControler
{
    /// <summary>
    /// Without the floor, a level 1 session starts from the real balance.
    /// </summary>
    public RideControlerForCity() => ONBOADING_FAKE_CREDIT = 0;

    protected override void SetConditionsForRTP(PlayerRideVO rideVo, int playerLevel, int definedProgress, bool payer, double avRTPn)
    {
        (rideVo.RTP, rideVo.ConditionForRTP) = (0.85, "");
        // Sessions 6, 12 and so on. Checked first, so a pending boost for a pause isn't used up
        // here.
        if (rideVo.PaymentCountGlobal == 0 && rideVo.Stats.GameSession % 6 == 0)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.95, "non-payers_boost");
        else if (BoostsReturn(rideVo, 0.95))
            return;
        else if (avRTPn < 0.82)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.9, "rtp_history_boost");
        else if (avRTPn > 0.93)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0, "rtp_history_limit");
    }

    protected override void OverrideRTPInOnboarding(PlayerRideVO rideVo, int playerLevel)
    {
        // Runs after the conditions above and overwrites their result in the first three sessions.
        if (rideVo.Stats.GameSession is 1 or 2 || (rideVo.Stats.GameSession == 3 && playerLevel >= 16))
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.85, "onboarding");
        else if (rideVo.Stats.GameSession == 3)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.9, "level_15_boost");
    }

    protected override double GetPaymentRTP(PlayerRideVO rideVo)
    {
        // From 0.85 this gives 0.88, which the first two purchases lift to 0.93.
        var closer = CloserToFull(rideVo);
        return rideVo.PaymentCountGlobal switch
        {
            1 or 2 => Math.Min(0.98, Math.Max(0.93, closer)),
            >= 3 => Math.Min(0.98, Math.Max(0.85, closer)),
            _ => rideVo.RTP,
        };
    }
}
