using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Services;

// How a player's spins went: one report when he stops spinning, one when his game session is over.
public sealed partial class AnalyticsWrapper
{
    private const float RideReportDelay = 10;

    /// <summary>Before the bet is charged. The first spin after a report begins a new stretch.</summary>
    public static void ReportSpinStart(long currentCoins, long bet, bool autoplay)
    {
        var session = Session;
        session.SlotType = SlotsFactory.ChosenMachine?._SlotId ?? session.SlotType;
        if (!session.IsSpinning)
        {
            session.IsSpinning = true;
            session.Spins = new()
            {
                coins_starting = currentCoins,
                coins_min = currentCoins,
                coins_max = currentCoins,
                last_spin = session.Spins.last_spin,
                last_spin_multiplier = session.Spins.last_spin_multiplier,
            };
        }

        session.Spins.AddStart(currentCoins, bet, autoplay);
        session.AllSpins.AddStart(currentCoins, bet, autoplay);
    }

    /// <param name="currentCoins">The balance without the win.</param>
    public static void ReportSpinEnd(long currentCoins, long coinsWin, float totalWinMultiplier, bool featureGame)
    {
        Session.Spins.AddEnd(currentCoins, coinsWin, totalWinMultiplier, featureGame);
        Session.AllSpins.AddEnd(currentCoins, coinsWin, totalWinMultiplier, featureGame);
    }

    /// <summary>A decided card of the double-up gamble; after it the prize stands at winDouble.</summary>
    public static void ReportRisk(long playerCurrency, long doubleCoins, long winDouble, int riskLevelAchieved)
    {
        Session.Spins.AddRisk(playerCurrency, doubleCoins, winDouble, riskLevelAchieved);
        Session.AllSpins.AddRisk(playerCurrency, doubleCoins, winDouble, riskLevelAchieved);
    }

    public static void ReportLevelUpReward(long levelUpReward)
    {
        var coins = ProfileHelper.GetSoftCurrency();
        Session.Spins.AddLevelUp(coins, levelUpReward);
        Session.AllSpins.AddLevelUp(coins, levelUpReward);
    }

    /// <summary>The player stops spinning, for whatever cause.</summary>
    public static void TrackSpinEnd(string endCause)
    {
        UserSpinCreditHistory.ActionSpinEnd();
        if (!Session.IsSpinning)
            return;
        Session.IsSpinning = false;
        CustomChannelTrack("spinning_end", Session.Spins.Report(endCause));
    }

    /// <summary>The player leaves the game. Without a spin his balance is the lowest of the run.</summary>
    public static void TrackSessionEnd()
    {
        if (Session.AllSpins.coins_min == long.MaxValue)
            Session.AllSpins.coins_min = ProfileHelper.GetSoftCurrency();
    }

    /// <summary>Sums up the game session that the ride record holds. Call it before the next one clears the record.</summary>
    public static void TrackGameSessionEnd()
    {
        var ride = PlayerProfile.Current.PlayerRideVO;
        var (history, extras) = (UserSpinCreditHistory.LoadCreditHistory(), SavedJson.Write(ride.CreditExtra));
        var trend = StatsSpinHistory.From(history.CreditHistory);
        EventValue[] values =
        [
            new("_NR_session_game_duration", ride.SessionDuration),
            new("_NR_spin_index", ride.SpinIndex),
            new("_NR_spin_index_real", ride.SpinIndexReal),
            new("_NR_spin_count_teor", ride.SpinCountTeor),
            new("_NR_RTP", ride.RTP),
            new("_NR_RTP_avg", BrainScript.Instance.RideControler.GetAvgRTP(ride)),
            new("_NR_realRTP", ride.RealRTP),
            new("_NR_condition_for_RTP", ride.ConditionForRTP),
            new("_NR_payment_count", ride.PaymentCount),
            new("_NR_credit_payment_sum", ride.CreditPaymentSum),
            new("_NR_credit_free_sum", ride.CreditFreeSum),
            new("_NR_start_credit", ride.CreditStart),
            new("_NR_avg_relative_bet", ride.BetRelativeAvg),
            new("_NR_max_credit", ride.CreditMax),
            new("_NR_stats_difference", trend.stats_difference),
            new("_NR_stats_linear_deviation", trend.stats_linear_deviation),
            new("_NR_stats_linear_standard_deviation", trend.stats_linear_standard_deviation),
        ];

        // A spin is starting: packing the history must not hold it up.
        World.Current.Jobs.Run(_ => (Balances: history.CompressedData, Extras: ZipHelper.Compress(extras, 9)), job => Send(values, job.Result));

        static void Send(EventValue[] values, (string Balances, string Extras) packed)
        {
            values = [.. values, new("_NR_data_length", packed.Balances.Length)];
            values = CustomChannelTrack("game_session_end", values);
            if (values.Length == 0)
                return;
            CallBackManager.Instance.AddCallBack(
                RideReportDelay, // the values stay those of the session's end
                () => World.Current.Outside.Analytics.Log(
                    "game_session_end_extended", [.. values, new("_NR_data_ride", $"{packed.Balances}extra_credit{packed.Extras}")]));
        }
    }
}
