using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>
/// Pays what an Aphrodite machine gives beside its spins: once, and stored together with what it takes the place of. The caller
/// lets the coins fly to the shown balance.
/// </summary>
public static class AphroditePrizes
{
    /// <summary>Collects a symbol; answers the coins of an item that it has filled.</summary>
    public static long Collect(AphroditeItems items, int symbol, long bet, RandomSource random)
    {
        var coins = (long)(items.Add(symbol, random) * bet);
        ProfileHelper.SettleCoins(coins, CurrencyDispatcher.JACKPOT);
        return coins;
    }

    /// <summary>The free spins are over: pays the share of the jackpot that their wilds have reached, and starts it anew.</summary>
    public static long PayJackpot(AphroditeCollectingVo record, List<AphroditeFeatureGameData.JackpotBetInfo> tiers)
    {
        if (record.OwedSpins is not { } spins)
            return 0;
        var coins = GetShare(tiers[GetTier(tiers, spins.Wilds)], record.SlotId!);
        record.OwedSpins = null;
        JackpotManazer.Instance.JackpotWin(JackpotManazer.JackpotAphrodite, record.SlotId!, withNotification: false);
        ProfileHelper.SettleCoins(coins, CurrencyDispatcher.JACKPOT);
        return coins;
    }

    /// <summary>The share of a jackpot is one of the highest bet, whatever the player's own.</summary>
    public static long GetShare(AphroditeFeatureGameData.JackpotBetInfo tier, string slotId) =>
        (long)(tier.JackpotPercentage * Math.Truncate(JackpotManazer.Instance.GetJackpot(JackpotManazer.JackpotAphrodite, slotId, GetMaxBet(slotId))));

    public static long GetMaxBet(string slotId) => ProfileHelper.GetBetListConfig(slotId)[^1];

    /// <summary>The tier whose number of wilds is nearest; of two equally near the lower one, which is reached.</summary>
    public static int GetTier(List<AphroditeFeatureGameData.JackpotBetInfo> tiers, int wilds)
    {
        var nearest = 0;
        for (var i = 1; i < tiers.Count; i++)
        {
            if (Math.Abs(tiers[i].RequiredWildCount - wilds) < Math.Abs(tiers[nearest].RequiredWildCount - wilds))
                nearest = i;
        }

        return nearest;
    }
}
