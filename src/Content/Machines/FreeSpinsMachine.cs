using System.Globalization;

namespace Velmarin.Content;

/// <summary>The base of machines whose bonus symbols bring free spins.</summary>
public abstract class FreeSpinsMachine : BonusSymbolMachine
{
    /// <summary>What three, four and five bonus symbols start, for the pay table.</summary>
    protected static string TellStarts(IEnumerable<int> freeSpins) =>
        string.Format(CultureInfo.InvariantCulture, "Three start {0} free spins, four start {1}, and five {2}.", [.. freeSpins.Cast<object>()]);

    /// <summary>A fault when chances don't sum to 1.</summary>
    protected static IEnumerable<string> CheckSum(string name, IEnumerable<float> chances)
    {
        if (chances.Sum() is var sum && MathF.Abs(sum - 1) > 0.0001f)
            yield return $"{name}: the chances sum to {sum}.";
    }
}
