/*
 * Works out what jackpot symbols add to a spin's win, in bets. Start has to come first, as it sets
 * the tier, the symbol counts and the wheels that AddToSpin uses. AddToSpin then draws symbols for
 * each jackpot the tier opens, and a jackpot that becomes full is broken and its wheel spun.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>Jackpot symbols, wheels and their free spins, played without reels.</summary>
public sealed class JackpotSimulation(Vector2IntSer size) : ISimulatedFeature
{
    private readonly JackpotSlot balance = new JackpotSlot().Init();
    private readonly List<JackpotWheelDefinition>[] wheels = new List<JackpotWheelDefinition>[JackpotSymbols.Count];
    private JackpotSymbols symbols = null!;
    private WinExpectationVo brain = null!;
    private int tier;

    public void Start(WinExpectationVo brain)
    {
        this.brain = brain;
        // The distance from the minor brain type, so the type after it gives 1 and opens jackpots
        // 0 and 1. Types outside the range fall to the nearest tier.
        tier = Math.Clamp(brain.BrainType - WinExpectationVo.WIN_EXPECTATION_BRAIN_JACKPOT_MINOR, 0, JackpotSymbols.Count - 1);
        symbols = new([.. JackpotSymbols.Ids.Select(id => new SizzlingJackpotCollectingVo.Item { JackpotId = id })], balance);
        for (var jackpot = 0; jackpot < wheels.Length; jackpot++)
            wheels[jackpot] = JackpotWheelPrizes.GetFields(balance, jackpot, isFirst: false);
    }

    public double AddToSpin(RandomSource random)
    {
        var (cells, win) = (size.x * size.y, 0.0);
        symbols.CountSpin(tier);
        for (var jackpot = 0; jackpot <= tier; jackpot++)
        {
            if (symbols.Draw(jackpot, tier, cells, cells, random) == 0 || !symbols.IsFull(jackpot, tier))
                continue;
            symbols.Break(jackpot, tier);
            win += Spin(wheels[jackpot], random);
        }

        return win;
    }

    public FeatureRun Play(RandomSource random) => default; // no spin starts one

    private double Spin(List<JackpotWheelDefinition> wheel, RandomSource random)
    {
        var field = wheel[random.Int(0, wheel.Count)];
        // The position in Ids serves as the jackpot type that picks the multipliers.
        if (field._JackpotId is { } jackpot)
            return JackpotManazer.DrawWorth(Array.IndexOf(JackpotSymbols.Ids, jackpot), tier, random);
        double win = field._BaseCreditsMultiplicator;
        // Each free spin adds one random sample of the brain, and the same sample may come again.
        for (var spin = 0; spin < field._FreeSpin; spin++)
            win += brain.MultiplierOf(random.Int(0, brain.SampleCount));
        return win;
    }
}
