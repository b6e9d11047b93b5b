namespace Velmarin.Game.Foundation;

/// <summary>
/// Remembers the coin balance and the win that a spin still has to credit, so that the next start can credit it when the
/// game stops in between. Whoever restores stores the profile first and clears the record then.
/// </summary>
public static class CrashProtection
{
    private const string SpinFile = "crs";

    public static void SaveSpin(long softCurrency, long currentWin) => Save(SpinFile, softCurrency, currentWin);

    /// <summary>Whether a win is pending. An unreadable record counts as none.</summary>
    public static bool CheckSpin(out CurrencyData protectionData) => Check(SpinFile, out protectionData);

    public static void ClearSpin() => SaveSpin(0, 0);

    /// <summary>
    /// Coins that were bought while a win is pending: without them a restore would take them away. The profile's economy calls
    /// it for every purchase. False when no win is pending.
    /// </summary>
    public static bool AddPurchase(long coins)
    {
        if (!CheckSpin(out var data))
            return false;
        SaveSpin(data.c + coins, data.v);
        return true;
    }

    public static void Save(string file, long currency, long addValue) =>
        LocalStorage.Save(new CurrencyData { c = currency, v = Math.Max(addValue, 0) }, file);

    public static bool Check(string file, out CurrencyData protectionData)
    {
        protectionData = LocalStorage.Load<CurrencyData>(file);
        return protectionData.v > 0;
    }

    public struct CurrencyData
    {
        /// <summary>The balance without the win.</summary>
        public long c;

        /// <summary>The pending win.</summary>
        public long v;
    }
}
