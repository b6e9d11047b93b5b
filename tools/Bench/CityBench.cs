using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Bench;

/// <summary>What a full city adds to the start of the game.</summary>
internal static class CityBench
{
    private const double Limit = 20;

    public static IEnumerable<Figure> Take()
    {
        var time = Start();
        yield return new Figure("rules and record of a full city", $"{time:0.0} ms", $"{Limit} ms", time <= Limit);
    }

    private static double Start()
    {
        using var world = new World(WorldSeams.Quiet());
        (PlayerProfile.Current.SessionCounter, PlayerProfile.Current.PlayerLevel) = (2, 250);
        TimeManager.Init(PlayerProfile.Current.TimeManagerState, null);
        _ = AllDefinitions.Economy;
        PlayerProfile.Write();
        PlayerProfile.Read(); // as each start does before
        var city = string.Join(',', Enumerable.Range(0, 170).Select(i => $$"""{"UniqId":"{{i}}","BuildingDefinitionId":"BuildingBank","CurrentBuildingLevel":5,"RecountCourse":true}"""));
        world.Storage.Settings.Set("CityBuilderStorageVO", $$"""{"_BuildingVOs":[{{city}}]}""");

        var start = ThreadTime.Milliseconds;
        CityRecord.Start();
        return ThreadTime.Milliseconds - start;
    }
}
