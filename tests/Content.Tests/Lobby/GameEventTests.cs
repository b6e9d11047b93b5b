/*
 * Steps through the day's events in a running lobby and checks what their popups and the testers'
 * menu show. xUnit builds the class anew for each test, so each one starts its own level 24 game
 * and disposes of it. The static properties read the running game's singletons, so they hold only
 * while that game is alive.
 */
using Velmarin.Game.App;
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Player;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>What the player is told of the day's event.</summary>
public sealed class GameEventTests : IDisposable
{
    private readonly LobbyGame game = new(24);

    private static GameEventService Events => MainContextBootstrap.Instance.Services.Get<GameEventService>();
    /// <summary>
    /// Looked up again at each read, so after a step to the next event it already gives the new
    /// one.
    /// </summary>
    private static GameEventDefinition Running => Events.GetActiveEvent()!.EventDefinition;
    private Driver Driver => game.Driver;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_event_has_a_popup_with_its_caption_and_a_countdown()
    {
        for (var i = 0; i < 4; i++)
        {
            Events.Debug_NextEvent();
            // Leaves only the popup shown next, so the last check of the round speaks of that one
            // alone.
            ScreenHolder.Instance.CloseAllPopups();
            ScreenHolder.Instance.ShowScreen(Running.StartPopupID);
            Driver.RunSeconds(1);
            var texts = Driver.Texts();
            Assert.All(Running.Description.Split('\n'), line => Assert.Contains(line, texts));
            // The countdown is known by its form alone, as in "12m 5s".
            Assert.Contains(texts, text => text.EndsWith('s') && text.Contains("m ", StringComparison.Ordinal));
            Driver.Tap("Go").RunSeconds(0.5);
            Assert.Empty(ScreenHolder.Instance.openedPopups);
        }
    }

    [Fact]
    public void The_testers_menu_appears_with_its_switch_and_moves_the_calendars()
    {
        Assert.Null(Driver.Find("DebugMenu"));
        GameModel.Instance.SetDebugMode(!GameModel.Instance.IsDebugMode());
        Driver.Run(2).Tap("Debug").Run(2);
        var (mini, live) = (Running.EventID, LiveOpsService.Instance.GetCurrentEventInfo(Driver.Now).Index);
        Driver.Tap("MINI EVENT/Next").Run().Tap("LIVE EVENT/Next").Run();
        Assert.NotEqual((mini, live), (Running.EventID, LiveOpsService.Instance.GetCurrentEventInfo(Driver.Now).Index));

        var input = Driver.Object("LIVE EVENT/Minutes").Get<InputField>()!;
        // 90 minutes are read back as 90 / 60 = 1.5 hours.
        input.Text = "90";
        Driver.Tap("LIVE EVENT/Set").Run();
        Assert.Equal(1.5f, LiveOpsService.Instance.DebugDuration);
        // A text that is no number is reported, and the 1.5 set before stays.
        input.Text = "soon";
        Driver.Expect("Invalid input = soon").Tap("LIVE EVENT/Set").Run();
        Assert.Equal(1.5f, LiveOpsService.Instance.DebugDuration);

        GameModel.Instance.SetDebugMode(!GameModel.Instance.IsDebugMode());
        Assert.Null(Driver.Find("Debug"));
    }
}
