/*
 * Brings the static parts of the game to the state of a started one, step by step: driver and
 * clock, the stored or a new profile, definitions, timers, the first setup, and last the city.
 * Tests read the result through Profile and MyCity, which are static and so show the latest run.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Tests.City;

/// <summary>One run of the game for a player with a city. Disposing it is a crash: only what was saved stays.</summary>
internal sealed class CityRun : IDisposable
{
    public CityRun(TestFolder? folder = null, DateTime? now = null)
    {
        Driver = new(seams => seams with { Data = folder?.Folders });
        Driver.Now = now ?? Driver.Now;
        var profile = PlayerProfile.Read() ?? new UserProfileVo();
        profile.SessionCounter++;
        PlayerProfile.Current = profile;
        PlayerProfile.IsComplete = true;
        AllDefinitions.Init();
        TimeManager.Init(profile.TimeManagerState, null);
        TimeManager.Instance.SignalTimeManagerChanged.Add(PlayerProfile.MarkChanged);
        // A new profile counts 1 here. A player who was saved before comes with a higher counter
        // and is not set up again.
        if (profile.SessionCounter == 1)
            profile.FirstTimeSetup();
        CityRecord.Start();
    }

    public static UserProfileVo Profile => PlayerProfile.Current;
    public static CityBuilderStorageVO MyCity => BuildingFactory.GetStorage();

    public Driver Driver { get; }

    public static BuildingVO Building(string definitionId) => MyCity._BuildingVOs.First(building => building.BuildingDefinitionId == definitionId);

    public static string Buy(string definitionId)
    {
        var building = CityRules.BuyBuilding(definitionId);
        Assert.True(CityRules.BuildingAccepted());
        return building.UniqId;
    }

    public void Save()
    {
        PlayerProfile.Store();
        Driver.Run();
    }

    public void Dispose() => Driver.Dispose();
}
