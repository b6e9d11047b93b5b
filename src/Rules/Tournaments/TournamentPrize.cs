using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tournaments;

/// <summary>
/// Pays the prize of a tournament once. The profile counts with the coins how many were paid, as the tournament's own file is
/// written later, or not at all while the disk refuses it.
/// </summary>
internal static class TournamentPrize
{
    /// <summary>How many prizes of the type the player has got.</summary>
    public static int Count(string type) => SocialHelper.FindHistory(type) is { } history ? history.PaidPrizes + (history.IsPrizePaid ? 1 : 0) : 0;

    /// <summary>Its own prize was paid, or that of a later one.</summary>
    public static bool IsPaid(TournamentDataVo data) => Count(data.Type) > data.PrizesBefore;

    public static void Pay(TournamentDataVo data, long coins)
    {
        var profile = PlayerProfile.Current;
        if (SocialHelper.FindHistory(data.Type) is not { } history)
            profile.SocialHistory.Add(history = new() { TournamentType = data.Type });
        (history.PaidPrizes, history.IsPrizePaid) = (data.PrizesBefore + 1, false);
        ProfileHelper.SettleCoins(coins, CurrencyDispatcher.TOURNAMENT);
    }
}
