/*
 * Plays the event tile, an event message and the free spin offer inside a running lobby game. The
 * static shortcuts read the services and profile of that game, so they are valid only while it
 * lives. The test framework makes a new instance of the class for each test, which gives each its
 * own game, and Dispose ends it.
 */
using Velmarin.Content.Tests.Lobby;
using Velmarin.Game.App;
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Later.Lobby;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Later.Tests.Lobby;

public sealed class LaterLobbyTests : IDisposable
{
    private readonly LobbyGame game = new(24);

    private static GameEventService Events => MainContextBootstrap.Instance.Services.Get<GameEventService>();
    /// <summary>
    /// Looked up again at each use, so it follows Debug_NextEvent; it throws when no event is
    /// active.
    /// </summary>
    private static GameEventDefinition Running => Events.GetActiveEvent()!.EventDefinition;
    private static UserProfileVo Profile => LobbyGame.Profile;
    private Driver Driver => game.Driver;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_tile_follows_the_calendar_and_leads_to_the_piggy()
    {
        var tile = Driver.World.Resources.Load<Template>("Prefabs/GameEvent2x4")!.Create<MiniEventsGameItem>(Driver.Object("Lobby"));
        tile.Initialize(MainContextBootstrap.Instance.Services);
        tile.Object.ToFront();
        // The calendar is stepped at least once and the tile's text is compared at every stop. The
        // loop ends only at PiggyFasterFill, so that event must stay in the calendar.
        do
        {
            Events.Debug_NextEvent();
            ScreenHolder.Instance.CloseAllPopups(); // it is announced at once
            Assert.Equal(Running.Description, tile.Description.Text);
        }
        while (Running.EventID != "PiggyFasterFill");
        Driver.RunSeconds(0.5).Tap(tile.Object).RunSeconds(1);
        Assert.NotNull(Driver.Find("PiggyEmpty"));
    }

    [Fact]
    public void An_event_of_the_city_leads_to_its_bank()
    {
        Driver.World.Get<GameEventMessages>();
        // The event sent is whichever one is running; the channel is what names the production
        // booster.
        Messages<GameEventDefinition>.Publish(ChannelID.BUILDING_PRODUCTION_BOOSTER, Running);
        Driver.RunSeconds(1);
        Assert.Equal("BuildingBank-1", CityBuilderGameLogic.Instance!._CityBuilderScene.CurrentSelected?.UniqId);
    }

    [Fact]
    public void A_chosen_machine_opens_with_its_free_spins()
    {
        ScreenHolder.Instance.ShowScreen<SpecialOfferFreeSpins>();
        Driver.RunSeconds(1).Tap("Machine").RunUntil(() => MasterEngine.Instance is not null);
        // Single also fails when a second machine in the profile holds free spins, so the gift
        // must land on one machine.
        Assert.Equal(SpecialOfferFreeSpins.GetSpins(0), Profile.SlotsStats.Single(stats => stats.FreeSpinsData.Count > 0).FreeSpinsData.Count);
    }
}
