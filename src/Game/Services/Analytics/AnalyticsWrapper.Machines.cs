using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Services;

// Machines, their features, and the wheels.
public sealed partial class AnalyticsWrapper
{
    private const string TigersMachine = "SlotDefTigersNew";

    /// <summary>The jackpot wheel has stopped, and its coins are paid.</summary>
    /// <param name="wheelType">The popup's path.</param>
    /// <param name="jackpotId">"JackpotMinor", "JackpotMajor" or "JackpotGrand"; "price" for coins, "free_games" for free spins.</param>
    public static void TrackJackpotWon(string wheelType, string jackpotId, long winCredits, int freeSpins, string slotId)
    {
        var coins = ProfileHelper.GetSoftCurrency() - winCredits;
        Session.Spins.AddJackpot(coins, jackpotId, winCredits, freeSpins);
        Session.AllSpins.AddJackpot(coins, jackpotId, winCredits, freeSpins);

        var jackpots = PlayerProfile.Current.JackpotCollectings.Find(record => record.SlotId == slotId)?.Jackpots ?? [];
        var (minor, major, grand) = (Counter("JackpotMinor"), Counter("JackpotMajor"), Counter("JackpotGrand"));
        var balance = AllDefinitions.JackpotSlot;
        CustomChannelTrack(
            "jackpot_won",
            new EventValue("minor_min_bet_progress", minor / balance.SIZZLING_JACKPOT_MINOR_CAPACITY_MIN_BET),
            new EventValue("minor_mid_bet_progress", minor / balance.SIZZLING_JACKPOT_MINOR_CAPACITY_MID_BET),
            new EventValue("minor_max_bet_progress", minor / balance.SIZZLING_JACKPOT_MINOR_CAPACITY_MAX_BET),
            new EventValue("major_mid_bet_progress", major / balance.SIZZLING_JACKPOT_MAJOR_CAPACITY_MID_BET),
            new EventValue("major_max_bet_progress", major / balance.SIZZLING_JACKPOT_MAJOR_CAPACITY_MAX_BET),
            new EventValue("grand_max_bet_progress", grand / balance.SIZZLING_JACKPOT_GRAND_CAPACITY_MAX_BET),
            new EventValue("wheel_type", wheelType),
            new EventValue("jackpot_free_spins", freeSpins),
            new EventValue("jackpot_type", jackpotId),
            new EventValue("jackpot_coins_won", winCredits));

        float Counter(string id) => jackpots.Find(jackpot => jackpot.JackpotId == id)?.Counter ?? 0;
    }

    /// <summary>The coins are too few for a spin.</summary>
    public static void TrackActionNoCredits() => CustomChannelTrack(
        "action_no_credit",
        new EventValue("player_session_spins", ProfileHelper.GetTotalSpinsOnSession()),
        new EventValue("slot_progression", SlotsFactory.ChosenMachine?._SlotId == TigersMachine
            ? PlayerProfile.Current.TigersCollectings.Find(record => record.SlotId == TigersMachine)?.JackpotCounter ?? -1
            : -1));

    public static void TrackDoubleRewardMax(long reward) => CustomChannelTrack("double_reward_max", new EventValue("reward", reward));

    public static void TrackFeatureBooks(params ReadOnlySpan<EventValue> properties) => CustomChannelTrack("feature_game_books", properties);

    public static void TrackAngelJackpot(long coins) => CustomChannelTrack("angel_jackpot", new EventValue("jackpot_coins_won", coins));

    /// <param name="currentSymbol">The symbol just collected.</param>
    /// <param name="total">How many are collected.</param>
    /// <param name="symbols">For each of the eight symbols whether it is collected.</param>
    public static void TrackAngelSymbol(string currentSymbol, int total, params ReadOnlySpan<bool> symbols)
    {
        var values = new EventValue[symbols.Length + 2];
        values[0] = new("current", currentSymbol);
        values[1] = new("total", total);
        for (var i = 0; i < symbols.Length; i++)
            values[i + 2] = new($"symbol_{i + 1}", symbols[i] ? 1 : 0);
        CustomChannelTrack("angle_symbol", values);
    }

    public static void TrackDevilJackpot(long coins) => CustomChannelTrack("devil_jackpot", new EventValue("jackpot_coins_won", coins));

    /// <summary>A turn of the duel.</summary>
    public static void TrackDevilFeatureGame(int devilWins, int playerWins, string currentWinner, int devilLivesBefore) => CustomChannelTrack(
        "devil_feature_game",
        new EventValue("devil_wins", devilWins),
        new EventValue("player_wins", playerWins),
        new EventValue("current_winner", currentWinner),
        new EventValue("devil_lives_before", devilLivesBefore));

    /// <summary>A popup that offers to double a prize for an advert.</summary>
    public static void VideoRewarded(string wherePressed, float winMultiplier) =>
        CustomChannelTrack("video_rewarded", new EventValue("placement", wherePressed), new EventValue("win_multiplier", winMultiplier));

    /// <summary>The lucky wheel's free spin begins.</summary>
    public static void TrackSpin() => CustomChannelTrack("spin_bonus");

    /// <summary>It has stopped. After a paid spin call <see cref="AddPaidWheelWin"/>.</summary>
    public static void TrackSpinCompleted(long winCredits, int winId) =>
        CustomChannelTrack("spin_completed", new EventValue("win_credit", winCredits), new EventValue("win_id", winId));
}
