/*
 * Sets the return to player that a ride aims at, with a label for the condition that chose it.
 * SetConditionsForRTP starts from 0.85 and lets the first matching case replace it,
 * OverrideRTPInOnboarding puts its own values in for the first three sessions, and GetPaymentRTP
 * derives a value for paying players from the ride's RTP.
 */
namespace Velmarin.Game.SlotEngine;

/// <summary>The returns aimed at: more for those who come back, and less after generous sessions.</summary>
public sealed class RideControlerForCity : RideControler
{
    public RideControlerForCity() => ONBOADING_FAKE_CREDIT = 0;

    protected override void SetConditionsForRTP(PlayerRideVO rideVo, int playerLevel, int definedProgress, bool payer, double avRTPn)
    {
        var stats = rideVo.Stats;
        (rideVo.RTP, rideVo.ConditionForRTP) = (0.85, "");
        // The order decides: without payments, each sixth session gets 0.95 even when avRTPn is
        // above 0.93.
        if (rideVo.PaymentCountGlobal == 0 && stats.GameSession % 6 == 0)
        {
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.95, "non-payers_boost");
        }
        else if (stats.RetentionDelay >= 1 && stats.RetentionDelayAction && stats.PlayerActivity > stats.PlayerActivityLastWeek)
        {
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.95, "retention_delay_boost");
            // Used up, so the boost does not come again until the flag is set anew.
            stats.RetentionDelayAction = false;
        }
        else if (avRTPn < 0.82)
        {
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.9, "rtp_history_boost");
        }
        else if (avRTPn > 0.93)
        {
            (rideVo.RTP, rideVo.ConditionForRTP) = (0, "rtp_history_limit");
        }
    }

    protected override void OverrideRTPInOnboarding(PlayerRideVO rideVo, int playerLevel)
    {
        // In the third session level 16 is the border: 0.85 from there on, 0.9 below.
        if (rideVo.Stats.GameSession is 1 or 2 || (rideVo.Stats.GameSession == 3 && playerLevel >= 16))
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.85, "onboarding");
        else if (rideVo.Stats.GameSession == 3)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.9, "level_15_boost");
    }

    protected override double GetPaymentRTP(PlayerRideVO rideVo)
    {
        // Takes a fifth off the distance to 1, then applies the limits: 0.85 becomes 0.88, which
        // one or two payments raise to 0.93 and three or more leave alone.
        var closer = 1 - 0.8 * (1 - rideVo.RTP);
        return rideVo.PaymentCountGlobal switch
        {
            1 or 2 => Math.Min(0.98, Math.Max(0.93, closer)),
            >= 3 => Math.Min(0.98, Math.Max(0.85, closer)),
            _ => rideVo.RTP,
        };
    }
}
