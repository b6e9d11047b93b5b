using Velmarin.Rules.Player;

namespace Velmarin.Rules.Slots;

// Which return a session aims at. Economies differ in these.
public partial class RideControler
{
    /// <summary>The session's return, by how the player does and has done.</summary>
    protected virtual void SetConditionsForRTP(PlayerRideVO rideVo, int playerLevel, int definedProgress, bool payer, double avRTPn)
    {
        (rideVo.RTP, rideVo.ConditionForRTP) = (0.85, "");
        if (BoostsReturn(rideVo, 0.93))
            return;
        if (playerLevel < definedProgress - 10)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.92, "progress_boost");
        else if (avRTPn < 0.82)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.9, "rtp_history_boost");
        else if (!payer && playerLevel > definedProgress + 20)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0, "progress_limit");
        else if (avRTPn > 0.93)
            (rideVo.RTP, rideVo.ConditionForRTP) = (0, "rtp_history_limit");
    }

    /// <summary>New players get their own.</summary>
    protected virtual void OverrideRTPInOnboarding(PlayerRideVO rideVo, int playerLevel)
    {
        if (IsNew(rideVo, playerLevel))
            (rideVo.RTP, rideVo.ConditionForRTP) = (0.85, "onboarding");
    }

    /// <summary>After a purchase.</summary>
    protected virtual double GetPaymentRTP(PlayerRideVO rideVo) => rideVo.PaymentCountGlobal switch
    {
        1 or 2 => Math.Min(0.95, Math.Max(0.93, CloserToFull(rideVo))),
        >= 3 => Math.Min(0.95, Math.Max(0.85, CloserToFull(rideVo))),
        _ => rideVo.RTP,
    };

    protected static bool IsNew(PlayerRideVO ride, int playerLevel) => playerLevel < 30 && ride.Stats.DaysSinceFirstSession <= 2;

    /// <summary>A fifth of what is lost comes back.</summary>
    protected static double CloserToFull(PlayerRideVO ride) => 1 - 0.8 * (1 - ride.RTP);

    /// <summary>Active players who come back after a pause get more, once.</summary>
    protected static bool BoostsReturn(PlayerRideVO ride, double rtp)
    {
        var stats = ride.Stats;
        if (stats.RetentionDelay < 1 || !stats.RetentionDelayAction || stats.PlayerActivity <= stats.PlayerActivityLastWeek)
            return false;
        (ride.RTP, ride.ConditionForRTP) = (rtp, "retention_delay_boost");
        stats.RetentionDelayAction = false;
        return true;
    }
}
