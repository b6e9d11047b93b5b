/*
 * Holds the rules of the goddess machine: symbols and prices, the odds of ordinary wins, the
 * gifts, the jackpot tiers and the three slots that are built on them. Gifts sets the order of the
 * bars, and the data for collecting has to follow it. Check compares the parts that must agree and
 * yields a line of text for each fault, so an empty result means that none was found.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Every path over four reels pays; gifts to collect fill four bars, which open free spins for a share of a great jackpot. It comes in three sizes.</summary>
public sealed partial class AphroditeMachine : Machine
{
    /// <summary>
    /// These numbers are places in CreateSymbols, counted from 1: Rose is the fourth name there.
    /// They also pick the pictures in the pay table, such as "s4", so names, prices and pictures
    /// must move together.
    /// </summary>
    private const int Rose = 4;
    private const int Dove = 5;
    private const int Mirror = 6;
    private const int Apple = 7;
    private const int Goddess = 9;
    private const int Pearl = 10;

    /// <summary>
    /// The levels go both into the slot definitions and into the jackpot display, which is why they
    /// are constants.
    /// </summary>
    private const int MegaLevel = 160;
    private const int HugeLevel = 300;
    private const int Level = 60;

    /// <summary>What is collected, in the order of the bars.</summary>
    public static IReadOnlyList<(int Symbol, string Name)> Gifts { get; } = [(Rose, "rose"), (Dove, "dove"), (Mirror, "mirror"), (Apple, "apple")];

    public override string DataId => "Aphrodite";
    public override Vector2IntSer Size => new(4, 3);
    /// <summary>
    /// Four reels of three cells give 3 × 3 × 3 × 3 = 81 paths.
    /// </summary>
    public override ELinesDefinitions Lines => ELinesDefinitions.Lines81;
    /// <summary>
    /// Paths that differ only on the fourth reel share their first three cells, so one row of three
    /// symbols lies on three paths.
    /// </summary>
    public override bool RemoveDuplicateWinLines => true;

    /// <summary>
    /// The pearl is wild and has no prices of its own.
    /// </summary>
    public override List<SymbolPayTable> CreatePayTable() =>
    [
        Pays(1, (3, 0.5f), (4, 1)),
        Pays(2, (3, 0.5f), (4, 1)),
        Pays(3, (3, 0.5f), (4, 1)),
        Pays(Rose, (3, 1), (4, 2)),
        Pays(Dove, (3, 1), (4, 2)),
        Pays(Mirror, (3, 2), (4, 4)),
        Pays(Apple, (3, 2), (4, 4)),
        Pays(8, (3, 3), (4, 6)),
        Pays(Goddess, (3, 5), (4, 10)),
        new(Pearl, ESymbolType.Wild),
    ];

    public override List<Symbol> CreateSymbols() => Named("Q", "K", "A", "Rose", "Dove", "Mirror", "Golden apple", "Shell", "Goddess", "Pearl");

    /// <summary>Collected gifts bring the rest.</summary>
    public override List<WinExpectationVo> CreateOdds()
    {
        // Both brains spread over the same wins. Some are no single price: 1.5 can come from 0.5 +
        // 1.
        float[] wins = [0.5f, 1, 1.5f, 2, 2.5f, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20, 25, 30, 40];
        return Odds.ForBrains(
            [WinExpectationVo.WIN_EXPECTATION_BRAIN_NORMAL, WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE],
            brain => Odds.Spread(brain, 20263, 0, wins, fall: 0.97));
    }

    /// <summary>
    /// A low bet brings few gifts, but its jackpot is that of the highest one; a high bet costs more ordinary wins, and brings
    /// full bars. Together each bet returns the same.
    /// </summary>
    public override CollectingData CreateCollecting() => new AphroditeCollectingData
    {
        Type = ECollectingType.Aphrodite,
        ChanceToDropPerCylinder = 0.0225f,
        ChanceToDisplayPerCylinder = 0.08f,
        SymbolDropChance = [Gift(Rose, 0.28f, 15), Gift(Dove, 0.26f, 20), Gift(Mirror, 0.24f, 30), Gift(Apple, 0.22f, 40)],
    };

    /// <summary>
    /// The chances sum to 1, as Check demands: 0.86 + 0.08 + 0.035 + 0.015 + 0.008 + 0.002.
    /// Weighted by them, the shares average 0.066 of the jackpot. Keep the tiers in rising order,
    /// because the pay table turns the list round to show the greatest first.
    /// </summary>
    public override FeatureGameData CreateFeatureGame() => new AphroditeFeatureGameData
    {
        Type = EFeatureGameType.Aphrodite,
        JackpotInfos =
        [
            Tier(3, 0.05, 0.86f, 5, 8),
            Tier(4, 0.1, 0.08f, 5, 8),
            Tier(5, 0.15, 0.035f, 8, 10),
            Tier(6, 0.25, 0.015f, 8, 10),
            Tier(8, 0.5, 0.008f, 10, 15),
            Tier(10, 1, 0.002f, 10, 15),
        ],
    };

    public override List<SlotsDefinition> CreateDefinitions()
    {
        // All three slots point to the same jackpot, each with its own level. Only the first
        // definition below gets this list; the other two pass none.
        var display = new JackpotDisplayDef[]
        {
            new(SlotsFactory.SlotDefAphrodite, JackpotManazer.JackpotAphrodite, Level),
            new(SlotsFactory.SlotDefAphroditeMega, JackpotManazer.JackpotAphrodite, MegaLevel),
            new(SlotsFactory.SlotDefAphroditeHuge, JackpotManazer.JackpotAphrodite, HugeLevel),
        };
        return
        [
            Make(SlotsFactory.SlotDefAphrodite, "", Level, ESlotCategory.Classic, canPromo: false, display),
            Make(SlotsFactory.SlotDefAphroditeMega, "Mega", MegaLevel, ESlotCategory.DontShow, canPromo: true),
            Make(SlotsFactory.SlotDefAphroditeHuge, "Huge", HugeLevel, ESlotCategory.DontShow, canPromo: true),
        ];
    }

    public override ISimulatedFeature CreateSimulatedFeature(WinPrototypes.SlotData data) => new AphroditeSimulation(data);

    /// <summary>
    /// An iterator: nothing is checked until the caller walks through the result.
    /// </summary>
    public override IEnumerable<string> Check(MachineOutcomes outcomes)
    {
        var (gifts, tiers) = (((AphroditeCollectingData)CreateCollecting()).SymbolDropChance, ((AphroditeFeatureGameData)CreateFeatureGame()).JackpotInfos);
        // The order counts as well as the symbols: with dove before rose in the drop chances, this
        // fails although the same four are there.
        if (!gifts.Select(gift => gift.SymbolType).SequenceEqual(Gifts.Select(gift => gift.Symbol)))
            yield return "Each symbol to collect needs a bar.";
        foreach (var (name, chances) in new[] { ("Gifts", gifts.Select(gift => gift.Chance)), ("Tiers", tiers.Select(tier => tier.Chance)) })
        {
            // Floats such as 0.28f are not exact, so a sum may be off by 0.0001. A sum of 0.999 is
            // reported.
            if (chances.Sum() is var sum && MathF.Abs(sum - 1) > 0.0001f)
                yield return $"{name}: the chances sum to {sum}.";
        }

        // The tiers offer 5, 8, 10 and 15 spins, four different numbers, so the template can have
        // four cards at most before this fails.
        if (tiers.SelectMany(tier => tier.SpinsCount).Distinct().Count() < AphroditeFeatureTemplate.Cards)
            yield return "The cards need different numbers of free spins.";
        // One losing outcome without parameters is enough.
        if (!outcomes.LoseData.Exists(outcome => outcome.Parameters is null))
            yield return "LoseData: no plain loser for the free spins.";
    }

    /// <summary>
    /// The prize is in bets, paid for a full bar.
    /// </summary>
    private static AphroditeCollectingData.SymbolChanceDef Gift(int symbol, float chance, double prize) =>
        new() { SymbolType = symbol, Chance = chance, BetMultiplierSymbolCollected = prize };

    /// <summary>
    /// The numbers after the chance become the list of spins, so a tier may name as many as it
    /// needs.
    /// </summary>
    private static AphroditeFeatureGameData.JackpotBetInfo Tier(int wilds, double share, float chance, params List<int> spins) =>
        new() { RequiredWildCount = wilds, JackpotPercentage = share, Chance = chance, SpinsCount = spins };

    /// <summary>
    /// The size only changes the small icon: "Mega" gives "AphroditeIConSmallMega", and an empty
    /// size the plain name. DataId and the pay table are the same for all three.
    /// </summary>
    private SlotsDefinition Make(string slotId, string size, int level, ESlotCategory category, bool canPromo, JackpotDisplayDef[]? display = null) =>
        new(slotId, DataId, "PayTableAphrodite", Icon("AphroditeIcon"), Icon("AphroditeIConSmall" + size),
            "Aphrodite", level, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, category, canPromo, display);
}
