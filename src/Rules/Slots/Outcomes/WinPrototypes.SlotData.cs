namespace Velmarin.Rules.Slots;

// What is loaded of a machine.
public sealed partial class WinPrototypes
{
    /// <summary>One machine's data in memory.</summary>
    public sealed class SlotData
    {
        public SlotSettings SlotStettings = new();
        public FeatureGameData FeatureGameData = new();
        public CollectingData CollectingData = new();

        /// <summary>Also holds the outcomes that start the feature game, and other marked ones.</summary>
        public List<WinPrototypeVo> WinPrototypes = [];
        public List<WinPrototypeVo> LosePrototypes = [];

        /// <summary>The machine's brains; none when it has no tables.</summary>
        public List<WinExpectationVo>? WinExpectations;
        public List<SymbolPayTable>? SymbolPayTables;

        /// <summary>The win list's outcomes of a multiplier. On book machines those that start the feature are left out, whatever they pay.</summary>
        public List<WinPrototypeVo> FindOutcomes(float multiplier) =>
            WinPrototypes.FindAll(outcome => WinMultiplier.Same(outcome.BetWinMultiplier, multiplier) && !FeatureGameData.IsStart(outcome));

        /// <summary>What the grid of each outcome pays, in bets. Needs no world.</summary>
        public float[] CountWins(List<WinPrototypeVo> outcomes)
        {
            var counter = new GridCounter(SlotStettings.Size, SlotStettings.RemoveDuplicateWinLines);
            var lines = LineDefinitions.GetLineDefinition(SlotStettings.LineDefinition, SlotStettings.Size.x);
            var wins = new List<WinLineVo>();
            return [.. outcomes.Select(outcome =>
            {
                counter.CalculateWin(outcome, lines, SymbolPayTables!, wins);
                return wins.Sum(win => win._betWinMultiplier);
            })];
        }
    }
}
