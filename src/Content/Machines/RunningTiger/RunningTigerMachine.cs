/*
 * Defines the rules of the tiger machine and the outcomes it needs, and checks those outcomes once
 * they exist. Bins tells the generator what to search for, Annotate adds to each found grid what
 * the bonus games must know, and Check counts it all again on the finished lists. All three rest
 * on BonusWin, which pays a grid with one game's tigers turned wild, and on the small grid tests
 * that give 0 when a condition holds. The pay table and the bonus games are built once, in the
 * constructor, and shared by these methods.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Twenty lines over four rows, tiger eyes for a jackpot, and three bonus games in which tigers turn wild.</summary>
public sealed partial class RunningTigerMachine : Machine
{
    private const int Wild = 9;
    private const int Bonus = 10;
    /// <summary>
    /// The tigers are tested as a range, so their numbers must stay without gaps and agree with
    /// SpecialSymbols and the tiger of each game.
    /// </summary>
    private const int FirstTiger = 11;
    private const int LastTiger = 13;
    private const int BonusToStart = 3;

    /// <summary>
    /// BonusWin counts with these two. They repeat Size and Lines, because a field initializer
    /// can't read instance properties; change them together, or the bonus wins are counted on the
    /// wrong grid.
    /// </summary>
    private readonly List<LineDefinitionVo> lines = LineDefinitions.GetLineDefinition(ELinesDefinitions.Lines20, 5);
    private readonly GridCounter counter = new(new(5, 4), false);
    private readonly List<SymbolPayTable> payTable;
    private readonly TigersFeatureGameData games;

    public RunningTigerMachine()
    {
        payTable = CreatePayTable();
        // The cast needs CreateFeatureGame to go on returning the tiger type.
        games = (TigersFeatureGameData)CreateFeatureGame();
    }

    /// <summary>
    /// The first part of the path to each stored list, as in "TigersNew/" and the list's name. It
    /// differs from the class name, and a change would leave the lists unfound.
    /// </summary>
    public override string DataId => "TigersNew";
    public override Vector2IntSer Size => new(5, 4);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines20;
    public override int[] SpecialSymbols => [11, 12, 13];

    /// <summary>
    /// Each pair is a count and what it pays in bets. Symbols 6 to 8 pay from two on. The tigers
    /// have no prizes of their own, so a grid can pay nothing until they turn wild.
    /// </summary>
    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 0.5f), (4, 1), (5, 2)),
        Pays(2, (3, 0.5f), (4, 1), (5, 2)),
        Pays(3, (3, 0.5f), (4, 1), (5, 2)),
        Pays(4, (3, 1), (4, 2), (5, 3)),
        Pays(5, (3, 1), (4, 2), (5, 3)),
        Pays(6, (2, 1), (3, 2), (4, 3), (5, 4)),
        Pays(7, (2, 1), (3, 2.5f), (4, 4), (5, 6)),
        Pays(8, (2, 1), (3, 3), (4, 6), (5, 8)),
        new(Wild, ESymbolType.Wild),
        Scatter(Bonus, ESymbolType.Scatter),
        Scatter(11, ESymbolType.Scatter),
        Scatter(12, ESymbolType.Scatter),
        Scatter(13, ESymbolType.Scatter),
    ];

    /// <summary>
    /// The order follows the symbol numbers: the ninth is Wild, the tenth Bonus, then come the
    /// tigers from 11 to 13.
    /// </summary>
    public override List<Symbol> CreateSymbols() => Named(
        "J", "Q", "K", "A", "Lotus", "Parrot", "Monkey", "Elephant", "Wild", "(Bonus)", "(Orange tiger)", "(White tiger)", "(Black tiger)");

    public override List<WinExpectationVo> CreateOdds() => Odds.ForTwoBrains(
    [
        (0.5f, 2500, 2500), (1, 2500, 2500), (1.5f, 3750, 5000), (2, 3750, 5000), (3, 3750, 3000), (4, 3750, 3000),
        (5, 250, 100), (6, 250, 50), (9, 250, 50), (10, 250, 50), (12, 250, 50), (15, 250, 50),
        (20, 450, 50), (40, 50, 10), (60, 50, 5), (-1, 500, 500),
    ]);

    public override List<SlotsDefinition> CreateDefinitions() =>
    [
        new TigersSlotsDefinition(SlotsFactory.SlotDefTigers, DataId, "PayTableTigers", Icon("TigerIcon"), Icon("TigerIcon2"),
            "RUNNING TIGER", levelNeed: 40, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: true),
    ];

    /// <summary>Three roads to about 36 bets: many small wins, or few large ones.</summary>
    public override FeatureGameData CreateFeatureGame() => new TigersFeatureGameData
    {
        Type = EFeatureGameType.Tigers,
        FeatureSymbol = Bonus,
        GameTypes = [Game(12, 6, 3, 9, 11), Game(8, 4, 5, 13, 12), Game(5, 2, 12, 24, 13)],
    };

    public override CollectingData CreateCollecting() => new() { Type = ECollectingType.Tigers };

    // Its prices are small and its lines many.
    public override int MostWins(float win) => win <= 20 ? 6 : 20;

    public override IEnumerable<OutcomeBin> Bins()
    {
        // The bonus isn't among SpecialSymbols, so any bin may draw it. ManyBonuses keeps these
        // grids to two at most, since a third would promise free spins that the outcome doesn't
        // start.
        yield return Losers(400) with { Misses = ManyBonuses };
        // These go to the losing lists as well, but Annotate gives them parameters, which sets
        // them apart from the plain losers.
        yield return Losers(100) with { Name = "losers with tigers", Specials = SpecialSymbols, Misses = grid => ManyBonuses(grid) + NoTiger(grid) };
        foreach (var win in Wins())
            yield return new($"{win} bets") { Win = win, Count = Variety(win), Misses = ManyBonuses };

        // Win stays 0, so the lines pay nothing; the mark alone makes it a win. All 24 go into the
        // opening list.
        yield return new("bonus start") { Mark = WinMultiplier.FeatureStart, Count = 24, BaseOnly = true, Misses = MissingBonuses };
        // Half of the 40 go into the opening list, as do half of the paying ones below: 40 there,
        // where Check asks for 20.
        yield return new("tiger eye") { Mark = WinMultiplier.TigerEye, Count = 40, Specials = SpecialSymbols, Misses = grid => ManyBonuses(grid) + NoTiger(grid) };
        yield return new("paying tiger eye")
        {
            Win = 0.5f,
            Mark = WinMultiplier.TigerEye,
            Count = 40,
            Specials = SpecialSymbols,
            Misses = grid => ManyBonuses(grid) + NoTiger(grid),
        };

        // The spins that win in a bonus game pay nothing until its tigers are wild. Even steps over the band keep its mean.
        for (var i = 0; i < games.GameTypes.Count; i++)
        {
            // The lambda below keeps its own number for each game. Capturing i instead would let
            // bins that are collected first and used later all see its last value.
            var (number, game) = (i, games.GameTypes[i]);
            // Game 0 wins six times from a low band of 3 to 9 bets: a mean of 6, so 36 in all.
            // Four steps of 1.5 bets with 16 grids each make 64; the high band, 6 to 18, has two
            // steps of 6 with 8 each, so 16.
            foreach (var (from, to, steps, count) in new[]
            {
                (game.WantedMultiplayerEachLowMin, game.WantedMultiplayerEachLowMax, 4, 16),
                (game.WantedMultiplayerEachHeightMin, game.WantedMultiplayerEachHeightMax, 2, 8),
            })
            {
                for (var step = 0; step < steps; step++)
                {
                    // Neighbouring steps share their border, so a grid that pays exactly 4.5 fits
                    // both the second and the first; the generator still stores it only once.
                    var (least, most) = (from + (to - from) * step / steps, from + (to - from) * (step + 1) / steps);
                    // Mark 0 with Win 0 stores a win that pays nothing in the ordinary game. Only
                    // this game's tiger is allowed, so that the other two games get nothing from
                    // it.
                    yield return new($"bonus game {i}, {least} to {most} bets")
                    {
                        Mark = 0,
                        Count = count,
                        Specials = [.. game.FeatureItems],
                        BaseOnly = true,
                        Misses = grid => ManyBonuses(grid) + Outside(BonusWin(grid, number), least, most),
                    };
                }
            }
        }
    }

    public override void Annotate(WinPrototypeVo outcome, OutcomeBin bin)
    {
        // Stores the pay for each bonus game under the game's index. A grid made for game 0 may
        // hold 6 there and 0 for the others, whose tigers it doesn't show.
        if (bin.Mark == 0)
        {
            for (var game = 0; game < games.GameTypes.Count; game++)
                outcome.SetParameter(game, BonusWin(outcome.SymbolTypes, game));
        }
        else if (bin.IsLoser && NoTiger(outcome.SymbolTypes) == 0)
        {
            // The bonus games take their losing spins from those without a list: a tiger there could turn wild and win.
            outcome.EnsurePrametersInstance();
        }
    }

    public override ISimulatedFeature CreateSimulatedFeature(WinPrototypes.SlotData data) => new TigersSimulatedFeature(data);

    /// <summary>
    /// Runs as an iterator: each fault is reported as it is found, the search goes on, and nothing
    /// is checked until the caller enumerates the result.
    /// </summary>
    public override IEnumerable<string> Check(MachineOutcomes outcomes)
    {
        foreach (var (file, list) in outcomes.Files)
        {
            for (var i = 0; i < list.Count; i++)
            {
                var outcome = list[i];
                // Parameters tell the two kinds of loser apart, so a loser with a tiger must have
                // them, even if they hold nothing.
                if (!outcome.IsWin && outcome.Parameters is null && NoTiger(outcome.SymbolTypes) == 0)
                    yield return $"{file}, outcome {i}: a plain loser shows a tiger.";
                if (!outcome.IsWin || outcome.Parameters is null)
                    continue;
                for (var game = 0; game < games.GameTypes.Count; game++)
                {
                    // An exact comparison is possible because Annotate stored the result of this
                    // same sum. A changed pay table or changed tigers show up here as a
                    // difference.
                    if (outcome.GetParameter(game) != BonusWin(outcome.SymbolTypes, game))
                        yield return $"{file}, outcome {i}: pays {BonusWin(outcome.SymbolTypes, game)} bets in bonus game {game}, stored are {outcome.GetParameter(game)}.";
                }
            }
        }

        // Only the opening list is counted, as for the bonus games below, whose bins are all
        // BaseOnly.
        if (outcomes.WinData.Count(outcome => WinMultiplier.Same(outcome.BetWinMultiplier, WinMultiplier.TigerEye)) < 20)
            yield return "WinData: fewer than 20 outcomes show a tiger eye.";
        foreach (var outcome in outcomes.WinData)
        {
            if (WinMultiplier.Same(outcome.BetWinMultiplier, WinMultiplier.FeatureStart) && MissingBonuses(outcome.SymbolTypes) > 0)
                yield return "WinData: an outcome starts the bonus without showing it.";
        }

        for (var i = 0; i < games.GameTypes.Count; i++)
        {
            // The bands overlap: in game 0 a grid that pays 6 to 9 bets counts for both.
            var game = games.GameTypes[i];
            if (Count(i, game.WantedMultiplayerEachLowMin, game.WantedMultiplayerEachLowMax) < 40)
                yield return $"WinData: fewer than 40 outcomes for the low band of bonus game {i}.";
            if (Count(i, game.WantedMultiplayerEachHeightMin, game.WantedMultiplayerEachHeightMax) < 10)
                yield return $"WinData: fewer than 10 outcomes for the high band of bonus game {i}.";
        }

        // Grids of the other games hold 0 for this one, which lies below every band and so isn't
        // counted.
        int Count(int game, float least, float most) => outcomes.WinData.Count(outcome =>
            outcome.Parameters is not null && Outside(outcome.GetParameter(game), least, most) == 0);
    }

    /// <summary>The high band is twice the low one.</summary>
    private static TigersFeatureGameData.GameTypesData Game(int spins, int wins, float least, float most, int tiger) => new()
    {
        NumberOfSpins = spins,
        WinsCountLow = wins,
        WantedMultiplayerEachLowMin = least,
        WantedMultiplayerEachLowMax = most,
        WinsCountHeight = wins,
        WantedMultiplayerEachHeightMin = least * 2,
        WantedMultiplayerEachHeightMax = most * 2,
        FeatureItems = [tiger],
    };

    /// <summary>
    /// Up to two bonuses give 0, three give 1, four give 2. Like the tests below, it measures
    /// distance, which shows the search the way.
    /// </summary>
    private static float ManyBonuses(IReadOnlyList<int> grid) => Math.Max(0, grid.Count(symbol => symbol == Bonus) - (BonusToStart - 1));

    private static float MissingBonuses(IReadOnlyList<int> grid) => Math.Max(0, BonusToStart - grid.Count(symbol => symbol == Bonus));

    /// <summary>
    /// All or nothing: 1 without a tiger, 0 with one or more.
    /// </summary>
    private static float NoTiger(IReadOnlyList<int> grid) => grid.Any(symbol => symbol is >= FirstTiger and <= LastTiger) ? 0 : 1;

    /// <summary>
    /// For a band of 3 to 4.5, a value of 2 gives 1 and a value of 6 gives 1.5; the borders
    /// themselves are inside.
    /// </summary>
    private static float Outside(float value, float least, float most) => Math.Max(0, Math.Max(least - value, value - most));

    /// <summary>What a grid pays once the game's tigers are wild.</summary>
    private float BonusWin(IReadOnlyList<int> grid, int game)
    {
        // Works on a new grid, because the caller's own must keep its tigers. The other games'
        // tigers stay as they are, and ordinary line wins count too.
        var items = games.GameTypes[game].FeatureItems;
        var changed = new WinPrototypeVo { SymbolTypes = [.. grid.Select(symbol => items.Contains(symbol) ? Wild : symbol)] };
        var wins = new List<WinLineVo>();
        counter.CalculateWin(changed, lines, payTable, wins);
        return wins.Sum(win => win._betWinMultiplier);
    }
}
