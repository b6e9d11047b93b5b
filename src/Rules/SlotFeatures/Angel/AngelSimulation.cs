/*
 * Plays the angel collection without a player: AddToSpin draws an outcome, marks its winning lines
 * in a private record and returns what fills up. Start must come first, as it supplies the odds
 * and empties the record.
 */
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>Collects the lines of simulated spins: full symbols and jackpots, in bets.</summary>
public sealed class AngelSimulation(WinPrototypes.SlotData data) : ISimulatedFeature
{
    private const long MinBet = 10_000;
    /// <summary>
    /// The jackpot is paid in whole smallest bets, so here in tenths of a bet.
    /// </summary>
    private const long Bet = 10 * MinBet;

    /// <summary>
    /// Winning lines per multiplier, kept because evaluating the outcomes is repeated work.
    /// </summary>
    private readonly Dictionary<float, (int Symbol, int Line)[][]> wins = [];
    private AngelCollectingVo record = new();
    private WinExpectationVo? brain;

    public void Start(WinExpectationVo brain) => (this.brain, record) = (brain, new());

    /// <summary>Draws a spin of its own: in the long run they win the same lines.</summary>
    public double AddToSpin(RandomSource random)
    {
        var lines = new AngelLines(record, new());
        lines.AddSpin(Bet);
        var row = brain!.RowOf(random.Int(0, brain.SampleCount));
        // A losing draw marks nothing, but its bet has already raised the jackpot.
        if (row < 0 || brain.MultiplierChanceList[row].Multiplier <= 0)
            return 0;
        var outcomes = FindWins(brain.MultiplierChanceList[row].Multiplier);
        foreach (var (symbol, line) in outcomes[random.Int(0, outcomes.Length)])
            lines.Mark(symbol, line);
        // TakeFull must run first, as it lights the symbols that TakeJackpot counts. A jackpot of
        // 250,000 coins adds 2.5 bets.
        return lines.TakeFull().Sum(AngelLines.GetReward) + (double)(lines.TakeJackpot(MinBet) ?? 0) / Bet;
    }

    public FeatureRun Play(RandomSource random) => default;

    private (int Symbol, int Line)[][] FindWins(float multiplier)
    {
        if (wins.TryGetValue(multiplier, out var known))
            return known;
        var settings = data.SlotStettings;
        var counter = new GridCounter(settings.Size, settings.RemoveDuplicateWinLines);
        var lines = LineDefinitions.GetLineDefinition(settings.LineDefinition, settings.Size.x);
        return wins[multiplier] = [.. data.FindOutcomes(multiplier).Select(outcome =>
        {
            var found = new List<WinLineVo>();
            counter.CalculateWin(outcome, lines, data.SymbolPayTables!, found);
            return found.Select(win => (win._symbolType, win._lineNumber)).ToArray();
        })];
    }
}
