using Velmarin.Game.Foundation;

namespace Velmarin.Game.Definitions;

// Tier tables: a row counts from its threshold up to the next one.
public partial class Economy
{
    private List<ProbabilityItem<long>>? gemOffer;
    private List<ProbabilityItem<int>>? cityStatus, cityLayout;

    /// <summary>Gems of the gem offer, by player level.</summary>
    public virtual List<ProbabilityItem<long>> EXTRA_CURRENCY_OFFER_CURRENCY_BY_LEVEL => gemOffer ??=
    [
        .. new (int Level, long Gems)[]
        {
            (1, 3_000), (100, 3_500), (150, 4_000), (200, 6_000), (300, 10_000), (400, 15_000),
            (500, 20_000), (600, 27_000), (700, 35_000), (800, 42_000), (900, 50_000),
        }.Select(row => new ProbabilityItem<long>(row.Level, row.Gems * ECO_MULTIPLIER)),
    ];

    /// <summary>The city's status, by the gems spent on it.</summary>
    public List<ProbabilityItem<int>> GetCityStatusInterval(bool forceRegen = false)
    {
        if (cityStatus is not null && !forceRegen)
            return cityStatus;
        long[] gems =
        [
            0, 100, 400, 850, 1_500,
            2_300, 3_500, 5_000, 7_500, 11_000,
            15_000, 20_000, 28_000, 37_000, 48_000,
            60_000, 75_000, 92_000, 114_000, 130_000,
            158_000, 200_000, 275_000, 370_000, 500_000,
        ];
        return cityStatus = [.. gems.Select((spent, index) => new ProbabilityItem<int>(spent * ECO_MULTIPLIER, index + 1))];
    }

    /// <summary>Which look the city's status has.</summary>
    public List<ProbabilityItem<int>> GetCityStatusLayoutIndex(bool forceRegen = false) =>
        cityLayout = forceRegen || cityLayout is null ? [new(0, 0), new(4, 1), new(7, 2), new(10, 3), new(13, 4), new(16, 5), new(19, 6), new(22, 7)] : cityLayout;
}
