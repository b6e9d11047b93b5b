namespace Velmarin.Rules.Foundation;

/// <summary>
/// Remembers the coin balance and the win that a spin still has to credit, so that the next start can credit it when the
/// game stops in between. It lies among the settings, as the profile does: what one frame changes in both is stored whole or
/// not at all.
/// </summary>
public static class CrashProtection
{
    private const string SpinKey = "crs";

    /// <summary>
    /// The count of first spins lies with the win: whoever is paid has used them up. So does the machine whose free spin won,
    /// if it was one that it owed.
    /// </summary>
    public static void SaveSpin(long softCurrency, long currentWin, int firstSpins = 0, long besideSpins = 0, string? freeSpinOf = null, double gems = 0) =>
        Save(SpinKey, softCurrency, currentWin, firstSpins, besideSpins, freeSpinOf, gems);

    /// <summary>Whether a win is pending. An unreadable record counts as none.</summary>
    public static bool CheckSpin(out CurrencyData protectionData) => Check(SpinKey, out protectionData);

    public static void ClearSpin() => SaveSpin(0, 0);

    public static void Save(string key, long currency, long addValue, int firstSpins = 0, long besideSpins = 0, string? freeSpinOf = null, double gems = 0) =>
        SimpleLocalStorage.Set(key, new CurrencyData { c = currency, v = Math.Max(addValue, 0), n = firstSpins, b = besideSpins, f = freeSpinOf, g = gems });

    public static bool Check(string key, out CurrencyData protectionData)
    {
        protectionData = SimpleLocalStorage.Get<CurrencyData>(key);
        return protectionData.v > 0;
    }

    public struct CurrencyData
    {
        /// <summary>The balance without the win.</summary>
        public long c;

        /// <summary>The pending win.</summary>
        public long v;

        /// <summary>The device's first spins, the pending one included.</summary>
        public int n;

        /// <summary>What the balance holds beside the spins. If the profile knows another sum, the difference came later.</summary>
        public long b;

        /// <summary>The machine whose free spin has won; none for other spins.</summary>
        public string? f;

        /// <summary>The gems with those of the bet, which is paid too.</summary>
        public double g;
    }
}
