using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tournaments;

/// <summary>
/// Pays the prize of a tournament once. The profile remembers with the coins that they were paid, as the tournament's own
/// file is written later.
/// </summary>
internal static class TournamentPrize
{
    public static bool IsPaid(string type) => SocialHelper.FindHistory(type)?.IsPrizePaid == true;

    /// <summary>A new tournament of the type begins.</summary>
    public static void Forget(string type)
    {
        if (!IsPaid(type))
            return;
        SocialHelper.FindHistory(type)!.IsPrizePaid = false;
        PlayerProfile.MarkChanged();
    }

    public static void Pay(string type, long coins)
    {
        var profile = PlayerProfile.Current;
        if (SocialHelper.FindHistory(type) is not { } history)
            profile.SocialHistory.Add(history = new() { TournamentType = type });
        history.IsPrizePaid = true;
        ProfileHelper.SettleCoins(coins, CurrencyDispatcher.TOURNAMENT);
    }
}
