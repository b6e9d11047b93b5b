/*
 * Picks return rates for new players and by the number of payments, and marks the ride as a
 * SuperRide in the PlayerRideVO. The first override writes its rate into that object, the second
 * returns it.
 */
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Later.Slots;

/// <summary>Ups and downs that hold on: the limits of a session move once the balance has passed them.</summary>
public sealed class RideControlerSuperRide : RideControler
{
    protected override void OverrideRTPInOnboarding(PlayerRideVO rideVo, int playerLevel)
    {
        if (!IsNew(rideVo, playerLevel))
            return;
        rideVo.SuperRide = true;
        rideVo.RTP = rideVo.Stats.GameSession == 2 ? 0.9 : 0.85;
    }

    protected override double GetPaymentRTP(PlayerRideVO rideVo)
    {
        // Set even without payments, where the rate itself stays as it is.
        rideVo.SuperRide = true;
        // Null keeps the present rate and 0 is returned as it is; other values are floors under a
        // cap of 0.95. The fifth payment has the floor 0.85, so a CloserToFull of 0.8 gives 0.85.
        double? least = rideVo.PaymentCountGlobal switch
        {
            <= 0 => null,
            1 or 2 or 4 or 10 => 0.93,
            3 or 7 => 0,
            6 or 8 => 0.9,
            _ => 0.85,
        };
        return least switch
        {
            null => rideVo.RTP,
            0 => 0,
            { } floor => Math.Min(0.95, Math.Max(floor, CloserToFull(rideVo))),
        };
    }
}
