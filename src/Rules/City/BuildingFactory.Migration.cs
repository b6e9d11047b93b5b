using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.City;

// The first look at a player's city: its worth becomes his gems spent, which make the city's status.
public static partial class BuildingFactory
{
    private const long StarterCourse = 20;

    private static void MigrateNewEconomy()
    {
        var profile = PlayerProfile.Current;
        if (profile.CBMigration)
            return;
        var spent = 0L;
        foreach (var building in GetBuildingVo())
            spent = Migrate(building, spent);
        profile.ExtraCurrency1Spent = Math.Max(profile.ExtraCurrency1Spent, spent); // gems may have gone before there was a city
        profile.CBMigration = true;
    }

    /// <summary>Answers the gems spent so far, this building's included.</summary>
    private static long Migrate(BuildingVO building, long spent)
    {
        var definition = GetDefinition<BuildingDefinition>(building.BuildingDefinitionId)!;
        var income = GetVO<IncomeBuildingVO>(building.UniqId);
        var isStarter = definition._BuildingDestroyed is not null;
        var price = Gems(definition.GetBuildingPrice());
        var value = price;
        if (income is not null || !isStarter) // a ruin was never paid for
            spent += price;
        if (income is not null)
            income.CurrentIncome = price * (isStarter ? StarterCourse : CityHelper.GetAverageCourse(spent));

        for (var level = 1; level < building.CurrentBuildingLevel; level++)
        {
            var upgrade = Gems(definition.GetBuildingUpgradePrice(level));
            spent += upgrade;
            value += upgrade;
            if (income is not null)
                income.CurrentIncome += upgrade * CityHelper.GetAverageCourse(spent);
        }

        if (income is not null)
            income.CurrentIncome = (long)(MathHelper.RoundToSignificantDigits(income.CurrentIncome / 4, 2) * 4);
        building.SpentExtraCurrency = value;
        return spent;

        static long Gems(List<Currency> price) => price.CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1);
    }
}
