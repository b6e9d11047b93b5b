/*
 * Chooses the outcome of a spin that is about to begin. PickPrototype asks its sources in a fixed
 * order and takes the first answer that isn't null. The engine's drawn multiplier comes last, and
 * GetBrainPrototype has fallbacks for a multiplier that has no matching outcome.
 */
using System.Globalization;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotEngine;

// Who decides a spin's outcome: the first that has one.
public sealed partial class StartState
{
    private WinPrototypeVo PickPrototype()
    {
        RideHelper.RecountGameSessionBeforeSpin();
        // The order is the priority: a later source isn't even asked once an earlier one has
        // answered, so no multiplier is drawn then.
        return GetTestPrototype()
            ?? SlotIntroduction.Instance.GetPrototype(engine.Bet, engine.SlotsDefinition.SlotDataLevelPrefabId)
            ?? (featureGame is { IsActive: true } ? featureGame.GetPrototype() : null)
            ?? collecting?.GetPrototype()
            ?? GetBrainPrototype();
    }

    private WinPrototypeVo GetBrainPrototype()
    {
        var multiplier = engine.DrawMultiplier();
        // A negative multiplier calls for the start of a feature. If the feature has no outcome
        // for it, the spin goes on as a draw of 0.
        if (multiplier < 0)
        {
            if (featureGame?.GetStartPrototype(multiplier) is { } start)
                return start;
            World.Current.Log.Error("Feature game has no Prototype to start!\nMessage: featureGame?.GetStartPrototype(multiplier) is NULL");
            multiplier = 0;
        }

        if (engine.GetPrototypeByMultiplier(multiplier) is { } outcome)
            return outcome;
        World.Current.Log.Error("Wrong configuration: Look at WinPrototypes or Slot Editor");
        return WinPrototypes.Instance.GetRandomLoosePrototype(engine.SlotsDefinition.SlotDataLevelPrefabId);
    }

    /// <summary>What a developer has asked for; none in a normal run.</summary>
    private WinPrototypeVo? GetTestPrototype()
    {
        if (LevelEngineBoss.Instance is not { } boss)
            return null;
        var outcome = boss.WinPrototype;
        if (boss.TestZadelFeatureGame)
        {
            var wins = engine.SlotData.WinPrototypes;
            outcome = featureGame?.GetStartPrototype(WinMultiplier.FeatureStart) ?? wins[World.Current.Random.Int(0, wins.Count)];
        }

        // A requested multiplier replaces the outcome chosen above, a feature start included.
        if (!boss.TestZadelNasobok)
            return outcome;
        var multiplier = boss._testNasobok;
        var wanted = engine.SlotData.SlotStettings.WantedMulitpliers;
        if (!wanted.Contains(multiplier))
        {
            var known = string.Join(';', wanted.Select(win => win.ToString(CultureInfo.InvariantCulture)));
            World.Current.Log.Error($"{engine.SlotsDefinition._LevelPrefabId} nema taky nasoobok definovany! su definovane tieto:{known}");
            if (wanted.Count == 0)
                return outcome;
            // Takes the second listed multiplier, or the only one: with 0, 2 and 5 listed, a
            // request for 3 becomes 2.
            multiplier = wanted[Math.Min(1, wanted.Count - 1)];
        }

        return WinPrototypes.Instance.GetRandomByWinMultiplier(multiplier, engine.SlotsDefinition.SlotDataLevelPrefabId);
    }
}
