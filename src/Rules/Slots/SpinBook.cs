using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Slots;

/// <summary>
/// The money of a spin, from the bet to the payment; the free spins of a feature game belong to the spin that started it.
/// Nothing else moves coins for a spin, or records what the next start has to pay should the game end before.
/// </summary>
public sealed class SpinBook
{
    private long lines; // what the outcome's lines are worth, before great wins are held down
    private long expected;
    private long promised;
    private string? freeSpinOf; // the machine that owed this spin
    private bool isPaid;

    /// <summary>What the next start would have to pay has changed.</summary>
    public Signal Recorded { get; } = new();

    /// <summary>Counted so far, or what the gamble made of it: the player collects it.</summary>
    public long Current { get; private set; }

    /// <summary>What was counted, whatever the gamble makes of it.</summary>
    public long Total { get; private set; }

    /// <summary>The same in bets.</summary>
    public float Multiplier { get; private set; }

    /// <summary>All that the player still has to get, whether it was shown yet or not.</summary>
    public long Unpaid => expected + promised + (isPaid ? 0 : Current);

    /// <summary>The player has given the bet, or an owed spin, and gets his spin for it.</summary>
    public bool IsCharged { get; private set; }

    /// <summary>Takes the bet; 0 for a free spin.</summary>
    public void Charge(long bet)
    {
        IsCharged = true;
        ProfileHelper.AddSoftCurrency(-bet, CurrencyDispatcher.SLOT_SPIN);
    }

    /// <summary>Uses up one of the free spins that the machine owes.</summary>
    public void UseOwedSpin(string slotId)
    {
        IsCharged = true;
        freeSpinOf = slotId;
        ProfileHelper.FreeSpinsSpinPress(slotId);
    }

    /// <summary>The outcome is known: its lines will pay so much once they are counted. 0 when a plug-in counts instead.</summary>
    public void Expect(long coins)
    {
        lines = coins;
        expected = GreatWins.Hold(coins);
        if (coins > 0)
            Record();
    }

    /// <summary>
    /// What a feature game that is decided in advance will still bring. More than before is recorded at once, less only with
    /// the win that takes its place.
    /// </summary>
    public void Promise(long coins)
    {
        var isMore = coins > promised;
        promised = coins;
        if (isMore)
            Record();
    }

    /// <summary>The lines are counted, in coins and in bets: they pay what was expected of them.</summary>
    public void CountLines(long coins, float bets) => Count(expected > 0 && coins == lines ? expected : GreatWins.Hold(coins), bets);

    /// <summary>Adds a win, in coins and in bets.</summary>
    public void Count(long coins, float bets)
    {
        expected = 0;
        Current += coins;
        Total = Current;
        Multiplier += bets;
        Record();
    }

    /// <summary>A guess is decided: the win is this prize now, 0 when it was wrong.</summary>
    public void Gamble(long prize)
    {
        Current = prize;
        Record();
    }

    /// <summary>An advert has raised the win.</summary>
    public void Raise(long win)
    {
        Current = Total = win;
        Record();
    }

    /// <summary>Pays the win, once; answers the coins, which the caller lets fly to the shown balance.</summary>
    public long Pay()
    {
        if (isPaid || Current <= 0)
            return 0;
        isPaid = true;
        expected = promised = 0;
        Credit(Current, freeSpinOf, coinsFly: true);
        return Current;
    }

    /// <summary>The spin is over, or its machine closes in the middle: what wasn't paid yet is paid without ceremony.</summary>
    public void Close()
    {
        var (rest, machine) = (Unpaid, freeSpinOf);
        Current = Total = expected = promised = 0;
        Multiplier = 0;
        IsCharged = isPaid = false;
        freeSpinOf = null;
        if (rest > 0)
            Credit(rest, machine, coinsFly: false);
        else
            CrashProtection.ClearSpin();
    }

    /// <summary>Writes down what is unpaid beside the present balance, with which the next start would begin.</summary>
    public void Record()
    {
        var profile = PlayerProfile.Current;
        CrashProtection.SaveSpin(profile.SoftCurrency, Unpaid, FirstSpins.Instance.Count, profile.CoinsBesideSpins, freeSpinOf, profile.ExtraCurrency1);
        if (Unpaid > 0)
            PlayerProfile.Store(); // else the next start would pay the win without the spin's experience, and owe a used free spin again
        Recorded.Dispatch();
    }

    private static void Credit(long coins, string? freeSpinOf, bool coinsFly)
    {
        if (freeSpinOf is not null)
            ProfileHelper.FreeSpinsAddWin(freeSpinOf, coins);
        PlayerProfile.Current.CoinsBesideSpins -= coins; // which the balance is about to count
        try
        {
            ProfileHelper.SettleCoins(coins, CurrencyDispatcher.SLOT_WIN, coinsFly);
        }
        finally
        {
            CrashProtection.ClearSpin(); // last: the next start would pay by it
        }
    }
}
