using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>The draws that machines with free spins share.</summary>
internal static class FreeSpinDraws
{
    /// <summary>A row by its chance; the data check proves that they sum to 1.</summary>
    public static T Pick<T>(this RandomSource random, List<T> rows, Func<T, float> chance)
    {
        var draw = random.Value();
        foreach (var row in rows)
        {
            draw -= chance(row);
            if (draw < 0)
                return row;
        }

        return rows.FindLast(row => chance(row) > 0)!; // the draw was 1
    }

    /// <summary>An outcome that starts the free spins with exactly so many bonus symbols; none when none is stored.</summary>
    public static WinPrototypeVo? PickStart(this RandomSource random, WinPrototypes.SlotData data, float multiplier, int symbol, int count)
    {
        var starts = data.WinPrototypes.FindAll(outcome =>
            WinMultiplier.Same(outcome.BetWinMultiplier, multiplier) && outcome.SymbolTypes.Count(cell => cell == symbol) == count);
        return starts.Count == 0 ? null : starts[random.Int(0, starts.Count)];
    }
}
