using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>What a jackpot wheel has given.</summary>
/// <param name="JackpotId">None for coins and free spins.</param>
public readonly record struct JackpotPrize(long Coins, int FreeSpins, string? JackpotId);

/// <summary>A full jackpot opens its wheel, and the wheel pays. What is due is written down with what it takes the place of.</summary>
public static class JackpotWheelPrizes
{
    /// <summary>What the player has collected on a machine. Its entry in the catalogue has made it.</summary>
    public static SizzlingJackpotCollectingVo Find(string slotId) =>
        PlayerProfile.Current.JackpotCollectings.Find(record => record.SlotId == slotId) ?? throw new KeyNotFoundException($"There is no record of {slotId}.");

    /// <summary>The first wheel of each jackpot on a machine has settled prizes.</summary>
    public static List<JackpotWheelDefinition> GetFields(JackpotSlot balance, int jackpot, bool isFirst) => (jackpot, isFirst) switch
    {
        (JackpotManazer.TYPE_MINOR, false) => balance.GetJackpotMinorDefinitionList(),
        (JackpotManazer.TYPE_MINOR, true) => balance.GetJackpotMinorDefinitionListTutorial(),
        (JackpotManazer.TYPE_MAJOR, false) => balance.GetJackpotMajorDefinitionList(),
        (JackpotManazer.TYPE_MAJOR, true) => balance.GetJackpotMajorDefinitionListTutorial(),
        (_, false) => balance.GetJackpotGrantDefinitionList(),
        (_, true) => balance.GetJackpotGrantDefinitionListTutorial(),
    };

    /// <summary>A spin's symbols have come. What they have filled is won, also when the game ends before it is shown.</summary>
    /// <param name="symbols">In the order of the jackpots.</param>
    public static void MarkFilled(SizzlingJackpotCollectingVo record, WinPrototypeVo outcome, ReadOnlySpan<int> symbols, long bet)
    {
        var (jackpots, tier) = (new JackpotSymbols(record.Jackpots, AllDefinitions.JackpotSlot), JackpotSymbols.GetTier(record.SlotId!, bet));
        for (var jackpot = 0; jackpot <= tier; jackpot++)
        {
            if (jackpots.IsFull(jackpot, tier) && outcome.SymbolTypes.Contains(symbols[jackpot]))
                jackpots.Get(jackpot).FilledAt = bet;
        }
    }

    /// <summary>Empties a full jackpot; from now on its wheel is owed, also over a restart.</summary>
    public static void Open(SizzlingJackpotCollectingVo record, int jackpot, long bet)
    {
        new JackpotSymbols(record.Jackpots, AllDefinitions.JackpotSlot).Break(jackpot, JackpotSymbols.GetTier(record.SlotId!, bet));
        (record.OwedWheel, record.OwedWheelBet) = (JackpotSymbols.Ids[jackpot], bet);
        PlayerProfile.Store();
    }

    /// <summary>The owed wheel turns to a field: that is its prize from now on, also over a restart.</summary>
    public static void Settle(SizzlingJackpotCollectingVo record, JackpotWheelDefinition field)
    {
        if (record.OwedWheel is null || record.OwedWheelField == field._Id)
            return; // it turns again, to the same field
        var (jackpot, bet) = (field._JackpotId, record.OwedWheelBet);
        record.OwedWheelField = field._Id;
        record.OwedWheelCoins = (long)(jackpot is null ? (double)field._BaseCreditsMultiplicator * bet : JackpotManazer.Instance.GetJackpot(jackpot, record.SlotId!, bet));
        PlayerProfile.Store();
    }

    /// <summary>Pays the field to which the owed wheel has turned, once. The caller lets the coins fly to the shown balance.</summary>
    public static JackpotPrize Pay(SizzlingJackpotCollectingVo record, JackpotWheelDefinition field)
    {
        if (record.OwedWheel is null)
            return default;
        Settle(record, field);
        var (jackpot, bet, coins) = (field._JackpotId, record.OwedWheelBet, record.OwedWheelCoins);
        (record.OwedWheel, record.OwedWheelBet, record.OwedWheelField, record.OwedWheelCoins) = (null, 0, 0, 0);
        record.FreeSpins += field._FreeSpin;
        if (field._FreeSpin > 0)
            record.LastBet = bet; // which they are played at
        if (jackpot is not null)
            JackpotManazer.Instance.JackpotWin(jackpot, record.SlotId!, withNotification: false); // the window of the win tells of it
        ProfileHelper.SettleCoins(coins, CurrencyDispatcher.JACKPOT);
        return new(coins, field._FreeSpin, jackpot);
    }

    /// <summary>A free spin of the wheel begins: it is used up before its win is known.</summary>
    public static void UseFreeSpin(SizzlingJackpotCollectingVo record)
    {
        record.FreeSpins--;
        PlayerProfile.Store();
    }
}
