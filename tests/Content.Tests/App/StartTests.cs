/*
 * Starts the real game content in a driver and follows it from the intro through the log in to the
 * lobby. Start only creates the game's root; each test then runs the frames or seconds it needs,
 * mostly counted from IntroSeconds. Around that road the tests check the order of the layers, the
 * curtain, the loading sign, a second log in, timers after a sleep and the sound ids.
 */
using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Content.Tests.App;

/// <summary>The road from the first frame to the lobby.</summary>
public sealed class StartTests
{
    /// <summary>
    /// The tests stop just before or just after this moment, so a change to the intro's length has
    /// to be followed here.
    /// </summary>
    private const double IntroSeconds = 3.3;

    [Fact]
    public void The_intro_leads_to_the_lobby_in_one_frame()
    {
        using var driver = Start();
        driver.RunSeconds(IntroSeconds - 0.05);
        Assert.NotNull(driver.Find("Intro"));
        // No user model before the intro ends: the log in belongs to the few frames that follow.
        Assert.Null(driver.World.Peek<UserModel>());

        // Five frames have to cover the 0.05 seconds that are left and the whole change to the
        // lobby.
        driver.Run(5);
        Assert.True(MainContextBootstrap.Instance.IsBootstrapInicialized);
        Assert.Null(driver.Find("Intro"));
        Assert.True(MainMenuScreenView.Instance!.IsOpened);
        Assert.False(ScreenHolder.Instance.PreloaderContailer!.Active);
        Assert.Equal("lobby", driver.World.Audio.Music?.Name);
        Assert.Equal(1, GameModel.Instance._GameState.SessionCounter);
    }

    [Fact]
    public void The_canvas_holds_its_layers_in_order()
    {
        using var driver = Start();
        driver.RunSeconds(IntroSeconds + 1);

        var layers = driver.World.Scene.FindByName("Canvas")!.Children.ToArray().Select(layer => layer.Name);

        // The comparison covers order as well as names, so a layer that is added, missing or
        // swapped fails.
        Assert.Equal(["ScreenHolder", "Preloader", "EffectHelper", "ObjectPoolGo", "Tutorial"], layers);
    }

    [Fact]
    public void A_popup_at_the_start_shows_the_lobby_behind_it_and_not_the_curtain()
    {
        using var driver = Start();
        driver.RunUntil(() => MainContextBootstrap.Instance.IsBootstrapInicialized);
        var curtain = driver.Object("Curtain").Get<ImageGraphic>()!;
        var wasHidden = false;
        // The curtain is hidden and shown again within the one ShowScreen call. Its state
        // afterwards would look as if nothing had happened, so the watcher notes the moment in
        // between.
        curtain.Object.Add(new Watcher { Hidden = () => wasHidden = true });

        ScreenHolder.Instance.ShowScreen<ExitGamePopupView>();

        Assert.True(wasHidden);
        Assert.True(curtain.Object.ActiveInScene);
    }

    [Fact]
    public void While_something_loads_taps_rest_at_once_and_the_sign_comes_late()
    {
        using var driver = Start();
        var accept = driver.WaitFor("Accept");

        ScreenHolder.Instance.ShowLoading();
        // The button is still there after the tap, so the tap was swallowed although no sign shows
        // yet; that one appears only after LongWait.
        driver.Tap(accept);
        Assert.True(accept.ActiveInScene);
        Assert.Null(driver.Find("Sign"));

        driver.RunSeconds(LoadingTemplates.LongWait);
        Assert.NotNull(driver.Find("Sign"));
    }

    [Fact]
    public void Another_log_in_keeps_the_services_and_the_screen()
    {
        using var driver = Start();
        driver.RunSeconds(IntroSeconds + 0.1);
        driver.Expect("count:2").Expect("TimeManager/Init"); // both say that it isn't the first time
        // Service, screen and time are taken before the second log in, to compare the same
        // instances and the clock with them afterwards.
        var vip = MainContextBootstrap.Instance.Services.Get<Rules.Store.VipService>();
        var screen = ScreenHolder.Instance.currentScreenItem;
        var time = TimeManager.Instance.GetCurrentTime();

        UserModel.Instance.LoginAnonymous();
        driver.Run(2);
        Assert.True(TimeManager.Instance.GetCurrentTime() > time); // the clock of the timers doesn't go back

        Assert.Same(vip, MainContextBootstrap.Instance.Services.Get<Rules.Store.VipService>());
        Assert.Same(screen, ScreenHolder.Instance.currentScreenItem);
        Assert.False(ScreenHolder.Instance.PreloaderContailer!.Active);
    }

    [Fact]
    public void Timers_catch_up_when_the_focus_returns_after_a_sleep()
    {
        using var driver = Start();
        driver.RunSeconds(IntroSeconds + 0.1);
        TimeManager.Instance.CreateTimer("Bonus", 3600);

        driver.Feed(new(InputKind.Focus, On: false)).Run();
        // Two hours pass on the clock against a timer of 3600 seconds, and the single frame with
        // the focus back must be enough to expire it.
        driver.Now += TimeSpan.FromHours(2); // the machine slept: no frame ran
        driver.Feed(new(InputKind.Focus, On: true)).Run();

        Assert.True(TimeManager.Instance.IsExpired("Bonus"));
    }

    [Fact]
    public void Every_sound_with_an_id_can_be_played_by_it()
    {
        using var driver = Start();
        driver.RunSeconds(IntroSeconds + 0.1);
        var model = SoundModelNew.Instance!;
        var ids = model.GetAudioIds();

        // Equal counts with and without Distinct mean that no id is given twice.
        Assert.Equal(ids.Count, ids.Distinct().Count());
        Assert.All(ids, id => Assert.NotNull(model.GetAudioClip(model.GetAudio(id)!)));
        // The other direction: a catalogue path that reads as a Guid is taken for a sound, so it
        // must be among the model's ids.
        Assert.All(GameContent.Catalogue.Paths.Where(path => Guid.TryParse(path, out _)), id => Assert.Contains(id, ids));
    }

    /// <summary>
    /// Sits on an object and reports when it is disabled, which a test can't see from outside once
    /// the object is enabled again.
    /// </summary>
    private sealed class Watcher : Component
    {
        public required Action Hidden { get; init; }
        protected override void HandleDisabled() => Hidden();
    }

    /// <summary>
    /// Runs no frame itself, so the intro is still at its beginning when a test gets the driver.
    /// The caller disposes it.
    /// </summary>
    private static Driver Start()
    {
        var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        driver.World.Resources.Load<Template>("Game")!.Create();
        return driver;
    }
}
