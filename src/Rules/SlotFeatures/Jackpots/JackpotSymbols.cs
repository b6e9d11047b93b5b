using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>
/// The symbols that fill a machine's three jackpots. The bet opens the minor one alone, the two smaller ones or all; the fuller a
/// jackpot is against the spins played for it, the rarer its symbols come. Needs no world: the simulator uses it too.
/// </summary>
/// <remarks>Jackpots, and the steps of the bet that open them, are counted alike: 0 minor, 1 major, 2 grand.</remarks>
public sealed class JackpotSymbols(List<SizzlingJackpotCollectingVo.Item> jackpots, JackpotSlot balance)
{
    public const int Count = 3;

    /// <summary>In the order of the numbers.</summary>
    public static readonly string[] Ids = [JackpotManazer.JACKPOT_MINOR, JackpotManazer.JACKPOT_MAJOR, JackpotManazer.JACKPOT_GRAND];

    /// <summary>A full jackpot in the measure of its counter, the part of it that a spin should bring, and what a symbol adds.</summary>
    public readonly record struct Fill(float Capacity, float PerSpin, float Symbol);

    /// <summary>How many jackpots a bet opens, less one.</summary>
    public static int GetTier(string slotId, long bet)
    {
        var row = AllDefinitions.Economy.GetBetsConfigList(slotId)[0];
        return bet == row.MinBet ? JackpotManazer.TYPE_MINOR : bet == row.MaxBet ? JackpotManazer.TYPE_MAJOR : JackpotManazer.TYPE_GRAND;
    }

    public SizzlingJackpotCollectingVo.Item Get(int jackpot)
    {
        foreach (var item in jackpots)
        {
            if (item.JackpotId == Ids[jackpot])
                return item;
        }

        throw new KeyNotFoundException($"The record holds no {Ids[jackpot]}.");
    }

    /// <summary>A jackpot that the bet doesn't open is measured as at the first bet that does.</summary>
    public Fill GetFill(int jackpot, int tier) => (jackpot, Math.Max(jackpot, tier)) switch
    {
        (0, 0) => new(balance.SIZZLING_JACKPOT_MINOR_CAPACITY_MIN_BET, balance.SIZZLING_JACKPOT_FGR_MIN_BET_MINOR, balance.SIZZLING_JACKPOT_MINOR_SYMBOL_ON_MIN_BET_SCALE),
        (0, 1) => new(balance.SIZZLING_JACKPOT_MINOR_CAPACITY_MID_BET, balance.SIZZLING_JACKPOT_FGR_MID_BET_MINOR, balance.SIZZLING_JACKPOT_MINOR_SYMBOL_ON_MID_BET_SCALE),
        (0, _) => new(balance.SIZZLING_JACKPOT_MINOR_CAPACITY_MAX_BET, balance.SIZZLING_JACKPOT_FGR_MAX_BET_MINOR, balance.SIZZLING_JACKPOT_MINOR_SYMBOL_ON_MAX_BET_SCALE),
        (1, 1) => new(balance.SIZZLING_JACKPOT_MAJOR_CAPACITY_MID_BET, balance.SIZZLING_JACKPOT_FGR_MID_BET_MAJOR, balance.SIZZLING_JACKPOT_MAJOR_SYMBOL_ON_MID_BET_SCALE),
        (1, _) => new(balance.SIZZLING_JACKPOT_MAJOR_CAPACITY_MAX_BET, balance.SIZZLING_JACKPOT_FGR_MAX_BET_MAJOR, balance.SIZZLING_JACKPOT_MAJOR_SYMBOL_ON_MAX_BET_SCALE),
        _ => new(balance.SIZZLING_JACKPOT_GRAND_CAPACITY_MAX_BET, balance.SIZZLING_JACKPOT_FGR_MAX_BET_GRAND, balance.SIZZLING_JACKPOT_GRAND_SYMBOL_ON_MAX_BET_SCALE),
    };

    /// <summary>A paid spin begins.</summary>
    public void CountSpin(int tier)
    {
        for (var jackpot = 0; jackpot <= tier; jackpot++)
            Get(jackpot).SpinIndexSiceLastJackpot++;
    }

    /// <summary>Puts the symbols of all open jackpots on free cells. They fill their jackpots at once.</summary>
    /// <param name="symbols">In the order of the jackpots.</param>
    public void Drop(WinPrototypeVo outcome, List<int> freeCells, int tier, ReadOnlySpan<int> symbols, RandomSource random)
    {
        var cells = freeCells.Count;
        for (var jackpot = 0; jackpot <= tier; jackpot++)
        {
            for (var left = Draw(jackpot, tier, cells, freeCells.Count, random); left > 0; left--)
            {
                var index = random.Int(0, freeCells.Count);
                outcome.SymbolTypes[freeCells[index]] = symbols[jackpot];
                freeCells.RemoveAt(index);
            }
        }
    }

    /// <summary>How many symbols of a jackpot a spin brings. Each one makes the next less likely.</summary>
    /// <param name="cells">Free cells before the first symbol of the spin.</param>
    /// <param name="room">Free cells now.</param>
    public int Draw(int jackpot, int tier, int cells, int room, RandomSource random)
    {
        var (item, drawn) = (Get(jackpot), 0);
        while (drawn < room && drawn < GetSymbolsToAddCount(jackpot, tier, cells, random))
        {
            item.Counter += GetFill(jackpot, tier).Symbol;
            drawn++;
        }

        return drawn;
    }

    public bool IsFull(int jackpot, int tier) => jackpot <= tier && Get(jackpot).Counter >= GetFill(jackpot, tier).Capacity;

    /// <summary>Empties a full jackpot. The grand one keeps what its last symbol brought too much.</summary>
    public void Break(int jackpot, int tier)
    {
        var (item, fill) = (Get(jackpot), GetFill(jackpot, tier));
        item.Counter = jackpot == JackpotManazer.TYPE_GRAND ? Math.Clamp(item.Counter - fill.Capacity, 0, fill.Symbol) : 0;
        item.TotalCollectedCount++;
        item.SpinIndexSiceLastJackpot = 0;
        item.FilledAt = 0;
    }

    /// <summary>The bet opens other jackpots than before: the spins counted for them follow from how full they are.</summary>
    public void ChangeTier(int before, int tier)
    {
        if (before == tier)
            return;
        Follow(JackpotManazer.TYPE_MINOR, tier);
        if (before == JackpotManazer.TYPE_GRAND || tier == JackpotManazer.TYPE_GRAND)
            Follow(JackpotManazer.TYPE_MAJOR, tier);
    }

    private void Follow(int jackpot, int tier)
    {
        var (item, fill) = (Get(jackpot), GetFill(jackpot, tier));
        item.SpinIndexSiceLastJackpot = (int)MathF.Round(item.Counter / fill.Capacity * (1 / fill.PerSpin));
    }

    private int GetSymbolsToAddCount(int jackpot, int tier, int cells, RandomSource random)
    {
        var (item, fill) = (Get(jackpot), GetFill(jackpot, tier));
        var chance = FGR2(fill.PerSpin, GetShift(jackpot), item.Counter, fill.Capacity, item.SpinIndexSiceLastJackpot) * fill.Capacity / fill.Symbol;
        var count = 0;
        for (var cell = 0; cell < cells; cell++)
            count += random.Value() <= chance / cells ? 1 : 0;
        return count;
    }

    /// <summary>The part of a jackpot that a spin brings now. One ahead of its time gets nothing.</summary>
    public float FGR2(float fgrDefined, float fgrShiftDefined, float currentCapacity, float maxCapacity, float currentSpinIndex)
    {
        const float Most = 0.999f;
        var filled = MathF.Min(currentCapacity / maxCapacity, Most);
        var played = MathF.Min(currentSpinIndex / (1 / fgrDefined), Most);
        var least = balance.SIZZLING_JACKPOT_BETA_NASOBIC_DOLNA_HRANICA_MIN;
        var beta = Math.Clamp((1 - filled) / (1 - played), least, balance.SIZZLING_JACKPOT_BETA_NASOBIC_HORNA_HRANICA_MAX);
        return beta <= least ? 0 : ((1 - fgrShiftDefined) * 2 * filled + fgrShiftDefined) * fgrDefined * beta;
    }

    private float GetShift(int jackpot) => jackpot switch
    {
        0 => balance.SIZZLING_JACKPOT_FGR_SHIFT_MINOR,
        1 => balance.SIZZLING_JACKPOT_FGR_SHIFT_MAJOR,
        _ => balance.SIZZLING_JACKPOT_FGR_SHIFT_GRAND,
    };
}
