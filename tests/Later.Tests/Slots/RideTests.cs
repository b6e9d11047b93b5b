/*
 * Checks which return rate three ride controllers aim at, and the reason they record. The test
 * writes sessions, payments and history into the current profile's ride account, calls
 * ActionBeforeSpin once, and reads ConditionForRTP and RTP from that same account.
 */
using Velmarin.Later.Slots;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Later.Tests.Slots;

public sealed class RideTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// In session 4 of NewEco, a history of 0.96 without payments gives rate 0 and the history
    /// limit as reason. With three payments and 0.92 the reason becomes payment and the rate 0.92.
    /// </summary>
    [Theory]
    [InlineData("NewEco", 2, 0, 0.9, 5, 0.94, "onboarding")]
    [InlineData("NewEco", 4, 0, 0.96, 5, 0, "rtp_history_limit")]
    [InlineData("NewEco", 4, 3, 0.92, 5, 0.92, ", payment")]
    [InlineData("OldEco", 3, 0, 0.9, 5, 0.93, "onboarding")]
    [InlineData("SuperRide", 2, 0, 0.85, 20, 0.9, "progress_boost", 0)]
    [InlineData("SuperRide", 4, 7, 0.85, 40, 0, ", payment")]
    public void Other_economies_aim_at_others(
        string economy, int session, int payments, double history, int level, double rtp, string condition, int days = 5)
    {
        RideControler ride = economy switch
        {
            "NewEco" => new RideControlerForNewEco(),
            "OldEco" => new RideControlerForOldEco(),
            _ => new RideControlerSuperRide(),
        };
        // GameSession is stored one below the row's session, so 2 is written as 1. Credit is 1000
        // with payments and 0 without.
        var account = PlayerProfile.Current.PlayerRideVO;
        TimeManager.Init(PlayerProfile.Current.TimeManagerState, null);
        (account.Stats.GameSession, account.Stats.DaysSinceFirstSession, account.Stats.RTPHistory) = (session - 1, days, [history]);
        (account.PaymentCountGlobal, account.CreditPayment, account.Stats.PlayerActivity) = (payments, payments > 0 ? 1000 : 0, 0);
        ride.ActionBeforeSpin(true, 100, 10_000, level, account);
        Assert.Equal((condition, rtp), (account.ConditionForRTP, Math.Round(account.RTP, 9)));
    }
}
