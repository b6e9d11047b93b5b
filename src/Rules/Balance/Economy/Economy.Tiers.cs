/*
 * Holds three threshold tables, each built on first use and then kept: gems of the offer by level,
 * city status by gems spent, and city look by status. Gem amounts are scaled by ECO_MULTIPLIER,
 * levels and statuses are not, so the scaled column differs from table to table.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Balance;

// Tier tables: a row, as (from, value), counts up to the next one.
public partial class Economy
{
    /// <summary>
    /// Has no forced rebuild, unlike the two below, so it keeps its first amounts as long as this
    /// object lives.
    /// </summary>
    private List<ProbabilityItem<long>>? gemOffer;
    private List<ProbabilityItem<int>>? cityStatus, cityLayout;

    /// <summary>Gems of the gem offer, by player level.</summary>
    public virtual List<ProbabilityItem<long>> EXTRA_CURRENCY_OFFER_CURRENCY_BY_LEVEL => gemOffer ??=
    [
        new(1, 3_000 * ECO_MULTIPLIER),
        new(100, 3_500 * ECO_MULTIPLIER),
        new(150, 4_000 * ECO_MULTIPLIER),
        new(200, 6_000 * ECO_MULTIPLIER),
        new(300, 10_000 * ECO_MULTIPLIER),
        new(400, 15_000 * ECO_MULTIPLIER),
        new(500, 20_000 * ECO_MULTIPLIER),
        new(600, 27_000 * ECO_MULTIPLIER),
        new(700, 35_000 * ECO_MULTIPLIER),
        new(800, 42_000 * ECO_MULTIPLIER),
        new(900, 50_000 * ECO_MULTIPLIER),
    ];

    /// <summary>The city's status, by the gems spent on it.</summary>
    public List<ProbabilityItem<int>> GetCityStatusInterval(bool forceRegen = false)
    {
        if (cityStatus is not null && !forceRegen)
            return cityStatus;
        // The row from 0 gives a city without any spent gems status 1.
        List<ProbabilityItem<int>> rows =
        [
            new(0, 1), new(100, 2), new(400, 3), new(850, 4), new(1_500, 5),
            new(2_300, 6), new(3_500, 7), new(5_000, 8), new(7_500, 9), new(11_000, 10),
            new(15_000, 11), new(20_000, 12), new(28_000, 13), new(37_000, 14), new(48_000, 15),
            new(60_000, 16), new(75_000, 17), new(92_000, 18), new(114_000, 19), new(130_000, 20),
            new(158_000, 21), new(200_000, 22), new(275_000, 23), new(370_000, 24), new(500_000, 25),
        ];
        // Here Probability holds the lower bound in gems, and it alone is scaled: the row (100, 2)
        // means status 2 from 10,000 gems on.
        return cityStatus = rows.ConvertAll(row => new ProbabilityItem<int>(row.Probability * ECO_MULTIPLIER, row.Value));
    }

    /// <summary>Which look the city's status has.</summary>
    public List<ProbabilityItem<int>> GetCityStatusLayoutIndex(bool forceRegen = false) => cityLayout = forceRegen || cityLayout is null
        ? [new(0, 0), new(4, 1), new(7, 2), new(10, 3), new(13, 4), new(16, 5), new(19, 6), new(22, 7)]
        : cityLayout;
}
