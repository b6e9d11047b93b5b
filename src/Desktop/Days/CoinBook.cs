using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Days;

/// <summary>Follows every coin and gem over many runs of the game: each change has a source, and their sum is what the player owns.</summary>
internal sealed class CoinBook
{
    /// <summary>What a crash undid: the bet of a spin whose outcome wasn't known yet comes back, and its gems go.</summary>
    private const string Undone = "UNDONE_BY_A_CRASH";

    /// <summary>What the start pays of the last run.</summary>
    private const string Owed = "OWED_BY_THE_LAST_RUN";

    private long coins, gems;
    private (long Coins, long Gems) beforeSpin;
    private long owed;
    private bool isCrashed;

    /// <summary>Sums by source, over all days.</summary>
    public SortedDictionary<string, (long Coins, long Gems)> Sources { get; } = [];
    public List<string> Faults { get; } = [];

    private static UserProfileVo Profile => PlayerProfile.Current;

    public long Sum(params ReadOnlySpan<string> sources)
    {
        var sum = 0L;
        foreach (var source in sources)
            sum += Sources.GetValueOrDefault(source).Coins;
        return sum;
    }

    /// <summary>A new run has loaded the profile: it must be what the last one left.</summary>
    public void Open(string when)
    {
        var (isCoins, isGems) = (Profile.SoftCurrency, (long)Profile.ExtraCurrency1);
        if (Sources.Count == 0)
            Note("START", isCoins, isGems);
        else if (isCoins == coins + owed && isGems == gems)
            Note(Owed, owed, 0);
        else if (isCrashed && isCoins == beforeSpin.Coins && isGems == beforeSpin.Gems)
            Note(Undone, isCoins - coins, isGems - gems);
        else
            Fault($"{when}: {coins:N0} coins and {gems:N0} gems were left and {owed:N0} coins owed, but the next start has {isCoins:N0} and {isGems:N0}");
        (coins, gems, isCrashed) = (isCoins, isGems, false);

        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add((change, source, _, _) => NoteCoins(change, source));
        ProfileHelper.SIGNAL_EXTRA_CURRENCY_CHANGE.Add((currency, change, _) => NoteGems(currency, (long)change));
        PiggyBankHelper.SIGNAL_BROKEN.Add((inside, _) =>
        {
            Note(CurrencyDispatcher.SHOP_CREDITS, -inside, 0);
            Note("PIGGY_BANK", inside, 0);
        });
    }

    /// <summary>To be called when the machine is about to charge a spin.</summary>
    public void BeginSpin() => beforeSpin = (coins, gems);

    /// <summary>The sum of all changes must be the balance.</summary>
    public void Check(string when)
    {
        if (coins == Profile.SoftCurrency && gems == (long)Profile.ExtraCurrency1)
            return;
        Fault($"{when}: {Profile.SoftCurrency - coins:N0} coins and {Profile.ExtraCurrency1 - gems:N0} gems came from nowhere");
        (coins, gems) = (Profile.SoftCurrency, (long)Profile.ExtraCurrency1);
    }

    /// <summary>The run ends, in order or not. What it still owes comes with the next start.</summary>
    public void Close(string when, long unpaidWin, bool crash)
    {
        Check(when);
        owed = unpaidWin + Profile.UnpaidLevelUpReward + Profile.UnpaidWheelWins;
        isCrashed = crash;
    }

    public void Fault(string text) => Faults.Add(text);

    private void NoteCoins(long change, string source)
    {
        if (change == 0)
            return;
        coins += change;
        if (source == CurrencyDispatcher.SHOP_CREDITS)
            beforeSpin.Coins += change; // a purchase outlives the spin that it came in
        Note(source.Length == 0 ? "LOST_TO_THE_DEVIL" : source, change, 0);
        if (source == CurrencyDispatcher.DEFAULT)
            Fault($"{change:N0} coins without a source");
    }

    private void NoteGems(int currency, long change)
    {
        if (currency != CurrencyID.EXTRA_CURRENCY_1 || change == 0)
            return;
        gems += change;
        Note(change < 0 ? "CITY_BUILDINGS" : MasterEngine.Instance is not null ? CurrencyDispatcher.SLOT_SPIN : "OTHER_GEMS", 0, change);
    }

    private void Note(string source, long coinChange, long gemChange)
    {
        var sum = Sources.GetValueOrDefault(source);
        Sources[source] = (sum.Coins + coinChange, sum.Gems + gemChange);
    }
}
