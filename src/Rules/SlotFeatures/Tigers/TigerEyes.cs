using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>The jackpot of a tigers machine: a part of each bet fills it, and the twentieth eye wins it.</summary>
public sealed class TigerEyes(TigersCollectingVo record)
{
    public const int Needed = 20;

    /// <summary>Of the spins that the machine's tables would decide.</summary>
    public const float Chance = 0.1f;
    private const int BetPart = 10;

    /// <summary>What the player has collected on a machine.</summary>
    public static TigersCollectingVo Find(string slotId) => PlayerProfile.Current.TigersCollectings.FindOrAdd(slotId);

    /// <summary>The jackpot is won; it waits to be paid, also over a restart.</summary>
    public bool IsWon => record.JackpotCounter >= Needed;

    /// <summary>An outcome that shows an eye; none leaves the spin to the machine's tables.</summary>
    public static WinPrototypeVo? Draw(WinPrototypes.SlotData data, RandomSource random)
    {
        if (random.Value() >= Chance)
            return null;
        var eyes = data.FindOutcomes(WinMultiplier.TigerEye);
        return eyes.Count > 0 ? eyes[random.Int(0, eyes.Count)] : null;
    }

    public void Grow(long bet) => record.Jackpot += bet / BetPart;

    /// <summary>Stored with its spin. One that comes while the jackpot waits is too many.</summary>
    public void Add()
    {
        if (!IsWon)
            record.JackpotCounter++;
        PlayerProfile.Store();
    }

    /// <summary>Pays the jackpot, once, and begins anew; answers the coins, which the caller lets fly to the shown balance.</summary>
    public long Pay()
    {
        if (!IsWon)
            return 0;
        var coins = record.Jackpot;
        (record.Jackpot, record.JackpotCounter) = (0, 0);
        ProfileHelper.SettleCoins(coins, CurrencyDispatcher.JACKPOT);
        return coins;
    }
}
