using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>What spins and duels do to the devil's lives and jackpot. It moves no coins of the player.</summary>
public sealed class DevilSums(DevilFeatureGameVo record, DevilSlot balance, RandomSource random)
{
    /// <summary>A devil without lives or jackpot gets what he begins with.</summary>
    public void Begin(long minBet)
    {
        if (record.HPCurrent <= 0)
            record.HPCurrent = balance.DEVIL_SLOT_DEVIL_HP_MAX;
        if (record.Jackpot <= 0)
            record.Jackpot = (long)(balance.DEVIL_JACKPOT_START_CREDIT_MINBET_MULTIPLICATOR * minBet);
    }

    public void AddSpin(long bet)
    {
        record.TotalBetCoins += bet;
        record.Jackpot += GetCoinstoJackpotFromBet(bet);
    }

    /// <summary>The share of a bet that goes into the jackpot: the more lives, the more.</summary>
    public long GetCoinstoJackpotFromBet(long bet)
    {
        float most = balance.DEVIL_SLOT_DEVIL_HP_MAX;
        var (share, spread) = (balance.DEVIL_KOEF_Z_BETU_DO_JACKPOTU, balance.DEVIL_KOEF_NELINEARNEHO_ZBIERANIA);
        var part = 2 * share * ((1 - spread) / (1 - most)) * record.HPCurrent + (share * spread + share * (most / (1 - most) * (1 - spread) * -2));
        return (long)MathF.Round(part * bet);
    }

    /// <summary>What a lost duel asks for: it keeps a part of all bets, widely spread while the devil is strong.</summary>
    public long GetBankrotCreditsFromBet(long bet, long minBet)
    {
        var (least, most) = ((long)(balance.DEVIL_MIN_BANKROT_BET_MULTIPLIER * bet), (long)(balance.DEVIL_MAX_BANKROT_BET_MULTIPLIER * bet));
        var toJackpot = balance.DEVIL_KOEF_Z_BANKROTU_DO_JACKPOTU;
        var middle = (balance.DEVIL_RTP_ROZDIEL - balance.DEVIL_KOEF_Z_BETU_DO_JACKPOTU) / (toJackpot + 1) * record.TotalBetCoins
            - toJackpot / (toJackpot + 1) * record.TotalBankrotCoins;
        var step = (balance.DEVIL_ROZPTYL_BANKROTU - 1) / MathF.Max(1, balance.DEVIL_SLOT_DEVIL_HP_MAX - 1);
        var spread = step * record.HPCurrent + (1 - step);
        var from = Math.Clamp((long)(middle * (2 - spread)), least, most);
        var to = Math.Clamp((long)(middle * spread), least, most);
        var drawn = from == to ? to : Math.Min(from, to) + (long)(random.Next() % (ulong)Math.Abs(to - from));
        return minBet * (long)MathF.Round((float)drawn / minBet);
    }

    /// <summary>Never more than there is.</summary>
    public static long GetTaken(long asked, long coins) => Math.Clamp(asked, 0, Math.Max(0, coins));

    /// <summary>The devil takes coins; a part of them goes into the jackpot.</summary>
    public DevilLoss Lose(long asked, long coins)
    {
        record.TotalBankrotCoins += asked;
        var taken = GetTaken(asked, coins);
        var loss = new DevilLoss(taken, (long)(balance.DEVIL_KOEF_Z_BANKROTU_DO_JACKPOTU * taken), record.Jackpot);
        record.Jackpot += loss.ToJackpot;
        return loss;
    }

    /// <summary>The devil loses a life. With the last one he begins anew: answers the jackpot, which the caller pays; else 0.</summary>
    public long Win()
    {
        if (--record.HPCurrent > 0)
            return 0;
        var jackpot = record.Jackpot;
        (record.TotalBankrotCoins, record.TotalBetCoins, record.Jackpot) = (0, 0, 0);
        record.HPCurrent = balance.DEVIL_SLOT_DEVIL_HP_MAX;
        return jackpot;
    }
}

/// <summary>What a lost duel has cost, and the jackpot before it grew by its part.</summary>
public readonly record struct DevilLoss(long Taken, long ToJackpot, long JackpotBefore);
