/*
 * Plays through the box of a building with fireworks in a running city: the box opens without an
 * upgrade, a tap changes the beat, and loading the controller sends up rockets. The definition and
 * the stored beat are prepared first, because the box is chosen by the definition's type and
 * changes the stored object with the building's UniqId. The test keeps that object and reads the
 * changes from it.
 */
using System.Numerics;
using Velmarin.Content.Tests.Lobby;
using Velmarin.Game.City;
using Velmarin.Rules.City;

namespace Velmarin.Later.Tests.City;

public sealed class FireworksTests
{
    private const string Ruin = "BuildingBank/Container";

    [Fact]
    public void A_building_with_fireworks_has_a_box_for_their_beat()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        var bush = BuildingFactory.GetBuildingVo().Find(building => building.BuildingDefinitionId == "DecorBushInBloom")!;
        BuildingFactory.GetDefinition<BuildingDefinition>(bush.BuildingDefinitionId)!._InfoboxType = BuildingDefinition.InfoboxType.FIREWORKS;
        var beat = new FireworksBuildingVO { UniqId = bush.UniqId, BuildingDefinitionId = bush.BuildingDefinitionId, Synchronization = 4, TimeInterval = 5 };
        BuildingFactory.GetStorage()._FireworksBuildingVOs.Add(beat);

        driver.Tap(Ruin).Run().Tap(new Vector2(0, 300));
        CityBuilderGameLogic.Instance!.SelectBuilding(bush.UniqId); // a tap would mean the house behind it
        driver.RunSeconds(1);
        Assert.Null(driver.Find("InfoBox/Upgrade"));
        // Opening the box alone must leave the stored beat as it is.
        Assert.Equal((4, 5), (beat.Synchronization, beat.TimeInterval));
        // The tap lands 45 left of the middle of Speed, on its lowering side. It takes
        // TimeInterval from 5 to 3, and Synchronization comes down from 4 to 3 with it.
        driver.Tap(driver.Object("InfoBox/Speed").Middle - new Vector2(45, 0)).Run();
        Assert.Equal((3, 3), (beat.Synchronization, beat.TimeInterval));

        Assert.Null(driver.Find("Rocket"));
        // No rocket is there until the controller is loaded for this building; the first must show
        // within 1.2 s.
        BuildingDefinitionManazer.Instance.GetControler<FireworksControler>()!.Load(bush.UniqId);
        driver.RunSeconds(1.2);
        Assert.NotNull(driver.Find("Rocket"));
    }
}
