/*
 * Links the free spins of a machine to its own table of wins instead of the line odds. A derived
 * class builds its game data with Spins and WinsOfSpins and returns it from CreateFeatureGame;
 * starts and checks are then read from that data.
 */
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>The base of machines whose free spins pay by the pay table: a table of their own says what they win.</summary>
public abstract class MultipliedSpinsMachine : FreeSpinsMachine
{
    protected override IEnumerable<int> Starts => Game.BonusSpins.Select(option => option.BonusCount);

    /// <summary>
    /// Built anew at each read, so changes to the returned object are lost. The cast throws if
    /// CreateFeatureGame returns another type.
    /// </summary>
    protected MultipliedSpinsGameData Game => (MultipliedSpinsGameData)CreateFeatureGame();

    public override ISimulatedFeature CreateSimulatedFeature(WinPrototypes.SlotData data) => new MultipliedSpinsSimulation(data);

    /// <summary>
    /// A multiplier of 0 needs no winning outcome and is skipped; every other one must have its
    /// match in WinData, or free spins could draw a win that no grid shows.
    /// </summary>
    public override IEnumerable<string> Check(MachineOutcomes outcomes) =>
    [
        .. base.Check(outcomes),
        .. CheckSum("Free spins", Game.BonusSpins.Select(option => option.PercentageChance)),
        .. CheckSum("Wins of free spins", Game.MultiplierChances.Select(row => row.PercentageChance)),
        .. Game.MultiplierChances
            .Where(row => row.Multiplier > 0 && !outcomes.WinData.Exists(outcome => WinMultiplier.Same(outcome.BetWinMultiplier, row.Multiplier)))
            .Select(row => $"WinData: no outcome for free spins that win {row.Multiplier} bets."),
    ];

    protected static List<MultipliedSpinsGameData.BonusSpinsDef> Spins(params (int Bonuses, int FreeSpins, float Chance)[] rows) =>
        [.. rows.Select(row => new MultipliedSpinsGameData.BonusSpinsDef { BonusCount = row.Bonuses, FreeSpins = row.FreeSpins, PercentageChance = row.Chance })];

    protected static List<MultipliedSpinsGameData.MultiplierChance> WinsOfSpins(params (float Win, float Chance)[] rows) =>
        [.. rows.Select(row => new MultipliedSpinsGameData.MultiplierChance { Multiplier = row.Win, PercentageChance = row.Chance })];
}
