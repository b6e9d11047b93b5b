/*
 * Holds what the jackpot machines share: grid, pay table, symbols, odds, collecting data, lobby
 * entries and look. A subclass gives the names of the symbols and passes its own ids, title and
 * art to Define and CreateLook. The symbol numbers 8 to 11 tie the parts together, as pay table,
 * symbols, collecting data and look all refer to them.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;
using static Velmarin.Rules.Slots.WinExpectationVo;

namespace Velmarin.Content;

/// <summary>The base of machines that collect symbols for three jackpots. Each comes in a small and a big size, which differ in their bets.</summary>
public abstract class JackpotMachine : Machine
{
    /// <summary>
    /// Named numbers the symbols from 1 in the order of Names, so these four must be the eighth to
    /// the eleventh name. Moving a name without its number would give its prices or jackpot to
    /// another symbol.
    /// </summary>
    protected const int Wild = 8;
    protected const int Minor = 9;
    protected const int Major = 10;
    protected const int Grand = 11;

    /// <summary>Opens the big size.</summary>
    private const int BigLevel = 60;

    /// <summary>
    /// Paired by position with the three lists of counts, each 19 long. Index 11, for example, is
    /// price 20, with a count of 300 for the minor jackpot, 280 for the other two and 800 for the
    /// feature game. A new price needs a count at the same place in all three.
    /// </summary>
    private static readonly float[] Prices = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 15, 20, 25, 30, 40, 50, 60, 100, 200];
    private static readonly int[] MinorCounts = [3500, 3500, 3000, 3000, 400, 200, 200, 200, 200, 220, 300, 300, 200, 160, 80, 80, 30, 20, 10];
    /// <summary>
    /// The closing 0 keeps the place of price 200, which therefore gets no count for the major and
    /// grand jackpots.
    /// </summary>
    private static readonly int[] OtherCounts = [3500, 3500, 3000, 3000, 400, 200, 200, 200, 200, 220, 300, 280, 180, 140, 80, 70, 30, 10, 0];
    private static readonly int[] FeatureCounts = [4000, 4000, 4000, 4000, 580, 300, 300, 400, 300, 350, 300, 800, 300, 200, 100, 40, 30, 20, 0];

    public override Vector2IntSer Size => new(5, 3);
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines5;

    // They come with the spin, beside what is stored.
    public override int[] SpecialSymbols => [Minor, Major, Grand];

    /// <summary>Of the first seven symbols, of the wild one and of the three jackpots'.</summary>
    protected abstract string[] Names { get; }

    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (2, 1), (3, 2), (4, 5), (5, 10)),
        Pays(2, (3, 2), (4, 5), (5, 10)),
        Pays(3, (3, 2), (4, 5), (5, 10)),
        Pays(4, (3, 2), (4, 5), (5, 10)),
        Pays(5, (3, 5), (4, 10), (5, 20)),
        Pays(6, (3, 5), (4, 10), (5, 20)),
        Pays(7, (3, 10), (4, 40), (5, 100)),
        Scatter(Wild, ESymbolType.Wild | ESymbolType.Scatter, (3, 2), (4, 10), (5, 20)),
        Scatter(Minor, ESymbolType.Scatter),
        Scatter(Major, ESymbolType.Scatter),
        Scatter(Grand, ESymbolType.Scatter),
    ];

    /// <summary>The running reels show jackpots only as the bet opens them.</summary>
    public override List<Symbol> CreateSymbols()
    {
        // Named opens all five reels to every symbol. For the jackpots each flag is turned to
        // false, while the list keeps one entry per reel, so that a reel's flag can still be found
        // by its index.
        var symbols = Named(Names);
        foreach (var jackpot in symbols.Where(symbol => SpecialSymbols.Contains(symbol.Type)))
            jackpot.IncludeInColumns = [.. jackpot.IncludeInColumns.Select(_ => false)];
        return symbols;
    }

    /// <summary>
    /// Major and grand share OtherCounts through the last arm. A brain added to the list lands
    /// there too unless it gets an arm of its own.
    /// </summary>
    public override List<WinExpectationVo> CreateOdds() => Odds.ForBrains(
        [WIN_EXPECTATION_BRAIN_JACKPOT_MINOR, WIN_EXPECTATION_BRAIN_JACKPOT_MAJOR, WIN_EXPECTATION_BRAIN_JACKPOT_GRAND, WIN_EXPECTATION_BRAIN_FEATURE_GAME],
        brain => Odds.Table(brain, Prices, brain switch
        {
            WIN_EXPECTATION_BRAIN_JACKPOT_MINOR => MinorCounts,
            WIN_EXPECTATION_BRAIN_FEATURE_GAME => FeatureCounts,
            _ => OtherCounts,
        }));

    public override CollectingData CreateCollecting() =>
        new SizzlingJackpotCollectingData { Type = ECollectingType.SizzlingJackpot, MinorSymbol = Minor, MajorSymbol = Major, GrandSymbol = Grand };

    public override ISimulatedFeature CreateSimulatedFeature(WinPrototypes.SlotData data) => new JackpotSimulation(Size);

    /// <summary>The tile of the small one tells the grand jackpot of the one that fits the player.</summary>
    protected List<SlotsDefinition> Define(string small, string big, string payTable, string title)
    {
        var display = new JackpotDisplayDef[] { new(small, JackpotManazer.JACKPOT_GRAND, 1), new(big, JackpotManazer.JACKPOT_GRAND, BigLevel) };
        return [Make(small, 1, ESlotCategory.Classic, display), Make(big, BigLevel, ESlotCategory.Jackpot)];

        // Both sizes carry the same DataId and pay table, and differ in id, level, category and
        // display. The display also decides _CanBeNew: only the small size gets one, so it is true
        // there and false for the big size.
        SizzlingJakcpotSlotsDefinition Make(string slotId, int level, ESlotCategory category, JackpotDisplayDef[]? display = null) =>
            new(slotId, DataId, payTable, Icon(DataId), Icon(DataId), title, level, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, category, canPromo: false, display)
            {
                _CanBeNew = display is not null,
            };
    }

    private static PayPrize TellWheel(int symbol, int jackpot)
    {
        // The two maxima are taken separately, so the most spins and the highest bets may come
        // from different fields; the text joins them with OR. The jackpot index is the place in
        // the list that CreateLook passes: 0 minor, 1 major, 2 grand.
        var fields = JackpotWheelPrizes.GetFields(new(), jackpot, isFirst: false);
        return new()
        {
            Picture = $"s{symbol}",
            Count = $"{fields.Max(field => field._FreeSpin)} SPINS OR",
            Bets = fields.Max(field => field._BaseCreditsMultiplicator),
        };
    }

    /// <summary>What both machines look alike in.</summary>
    /// <param name="winFaces">Symbols with another picture in a win.</param>
    protected MachineLook CreateLook(string art, params int[] winFaces) => new(this, art)
    {
        WinFaces = winFaces,
        NameAt = new(276, 100),
        NameGlowAt = new(270, 98),
        CrestAt = null, // the containers need its place
        Sounds = "jackpots",
        RareSymbol = Wild,
        FeatureGame = JackpotSpinsTemplate.Of(art),
        Collecting = JackpotCollectingTemplate.Of(art),
        PayTable = new(
            new PayCard(Wild) { Note = "Stands in for every symbol, and pays wherever it lands." },
            new PayCard(7) { IsWide = true, IsLit = winFaces.Contains(7) },
            new PayCard(5),
            new PayCard(6),
            new PayCard(1),
            new PayCard(2),
            new PayCard(3),
            new PayCard(4))
        {
            Name = ("name-large", 0.54f),
            Features = [new(
                "JACKPOTS",
                "These symbols fill three jackpots: the minor one at every bet, the major one from the second bet on, the grand one at the highest. A full jackpot opens its wheel. It pays a jackpot, or up to:",
                [.. ((int[])[Minor, Major, Grand]).Select(TellWheel)]) { Columns = 1 }],
        },
    };
}
