/*
 * Produces table rows about city buildings by running the city rules instead of only reading
 * definitions. For the price list, each building gets a world of its own, in which it is repaired
 * or bought and then upgraded until the rules refuse. The starting city is read directly from the
 * factory after its Init. Both public methods hand out lazy sequences over shared static game
 * state, so their rows are worked out while the caller enumerates them.
 */
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Commands;

/// <summary>The rows about the city. What a building brings depends on the gems spent before, so each is played.</summary>
internal static class CityTables
{
    /// <summary>Each building, level by level, for a player who buys nothing else.</summary>
    public static IEnumerable<object?[]> Buildings()
    {
        BuildingFactory.Init(StartingCity.DEFAULT_CITY);
        // Read once, before Play sets levels of its own. A building that unlocks at level 12 is
        // played at 12 for a level 1 player, and at 20 for a level 20 player.
        var level = ProfileHelper.GetPlayerLevel();
        return BuildingFactory.GetDefinitions<BuildingDefinition>().SelectMany(definition => Play(definition._BuildingDefinitionId, Math.Max(level, definition._UnlockOnPlayerLevel)));
    }

    /// <summary>What a new player finds.</summary>
    public static IEnumerable<object?[]> Start()
    {
        BuildingFactory.Init(StartingCity.DEFAULT_CITY);
        return BuildingFactory.GetBuildingVo().Select(building =>
        {
            // Price and income are filled in only for ruins; a building that already stands leaves
            // both cells empty.
            var definition = BuildingFactory.GetDefinition<BuildingDefinition>(building.BuildingDefinitionId)!;
            return new object?[]
            {
                building.UniqId, definition._Tittle, building.LayerIndex, building.LocalPositionX,
                building.IsDestoroyed ? definition.GetBuildingPrice().CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1) : null,
                building.IsDestoroyed ? CityHelper.GetIncomeInShop(definition, daily: false) : null,
            };
        });
    }

    private static List<object?[]> Play(string id, int playerLevel)
    {
        // A world for each building keeps the gems spent on one from changing the income of the
        // next. The rows are collected in a list because they must be complete before this world
        // is disposed.
        using var world = new World(WorldSeams.Quiet());
        var profile = PlayerProfile.Current;
        (profile.PlayerLevel, profile.ExtraCurrency1) = (playerLevel, long.MaxValue);
        TimeManager.Init(profile.TimeManagerState, null);
        BuildingFactory.Init(StartingCity.DEFAULT_CITY);

        var definition = BuildingFactory.GetDefinition<BuildingDefinition>(id)!;
        var building = BuildingFactory.GetVO<BuildingVO>(CityHelper.GetFirstUniqId(id) ?? "");
        // Taken before the building is touched, since the first row shows it whether the building
        // is repaired or bought.
        var price = definition.GetBuildingPrice();
        // A ruin in the starting city is restored through an upgrade. Anything else, a missing
        // building included, is bought and then accepted.
        if (building is { IsDestoroyed: true })
        {
            CityRules.TryToUpgradeBuilding(building.UniqId);
        }
        else
        {
            building = CityRules.BuyBuilding(id);
            CityRules.BuildingAccepted();
        }

        var rows = new List<object?[]>();
        do
        {
            rows.Add(
            [
                id, definition._Tittle, definition._UnlockOnPlayerLevel, building.CurrentBuildingLevel, price.CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1),
                definition.IsDecoration ? null : CityHelper.GetIncomeBuilding(building.UniqId, daily: false).Income,
            ]);
            // Asked for before the loop condition raises the level, so that the next row pairs the
            // new level with what it cost. After the last level the refused upgrade ends the loop
            // and this price is dropped.
            price = definition.GetBuildingUpgradePrice(building.CurrentBuildingLevel);
        }
        while (CityRules.TryToUpgradeBuilding(building.UniqId));

        return rows;
    }
}
