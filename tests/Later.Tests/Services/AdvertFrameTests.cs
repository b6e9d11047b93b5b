/*
 * Drives AdsFrame with dummy adverts inside a running lobby game: loading, showing, rewarding and
 * the banner switch. The constructor adds the frame to the game's scene, and the tests reach it
 * through AdsFrame.Instance. The "debugads" command brings in the dummies and their debug text. A
 * unit has to be loaded before it is shown, and is waited for again before its next show.
 */
using Velmarin.Content;
using Velmarin.Content.Tests.Lobby;
using Velmarin.Game.App;
using Velmarin.Game.Services;
using Velmarin.Later.Services;
using Velmarin.Later.SystemPopups;
using Velmarin.Rules.Balance;

namespace Velmarin.Later.Tests.Services;

/// <summary>The testers' view of adverts, with placeholders in the place of the networks.</summary>
public sealed class AdvertFrameTests : IDisposable
{
    private readonly LobbyGame game = new(level: 25);

    /// <summary>
    /// Needs the canvas of the running game; field initializers run before this body, so the game
    /// already exists.
    /// </summary>
    public AdvertFrameTests() => game.Driver.World.Scene.Create("Adverts").Add(new AdsFrame
    {
        Setup = new() { AdDummyPrefab = AdDummyTemplate.Path, AdCanvas = MainContextBootstrap.Instance.CanvasMain },
    });

    private static AdsFrame Adverts => AdsFrame.Instance!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Placeholders_load_show_and_reward_once()
    {
        var driver = game.Driver;
        driver.RunSeconds(20);
        Assert.Empty(Adverts.ActiveUnits); // nobody asked for it

        TesterCommands.All["debugads"]("");
        driver.RunSeconds(10).Tap(Canvas.At(34, 34)).Run(2);
        Assert.Contains("1 AdMob R dummy", driver.World.Debug.Texts);

        var rewards = 0;
        // With these adverts failing, the reward can only come through the frame's dummy.
        driver.World.Outside.StandIns!.Adverts.Mood = Mood.Fail; // the game's own adverts are out
        AdsController.ShowRewarded(() => rewards++);
        var unit = Adverts.ActiveUnits.Single(unit => unit is AdDummy && unit.Settings.Kind == EAdType.Rewarded);
        driver.RunUntil(() => unit.IsLoaded, atMost: 600);
        unit.Show(AdsController.ZONE_DEFAULT);
        // Closing just after the full duration earns the reward, so the counter goes from 0 to 1.
        driver.RunSeconds(AdsTester.REWARDED_DURATION + 0.1).Tap("[1]AdMob_Rewarded/Close").Run();
        Assert.Equal((1, false, 1), (rewards, unit.IsVisible, unit.Showed));
        Assert.True(Adverts.Helpers.IsInSaveZone(AdsFrame.SAFE_ZONE_TIMER_ID, AdsController.ZONE_DEFAULT));

        driver.RunUntil(() => unit.IsLoaded, atMost: 600);
        unit.Show(null);
        // Closed after a single Run, the second show still counts in Showed, but the reward stays
        // at 1.
        driver.Run().Tap("[1]AdMob_Rewarded/Close").Run(); // too early
        Assert.Equal((1, 2), (rewards, unit.Showed));

        // The same command a second time turns the debug view off, so its texts must vanish.
        TesterCommands.All["debugads"]("");
        driver.Run();
        Assert.Empty(driver.World.Debug.Texts);
    }

    [Fact]
    public void A_banner_shows_itself_until_it_is_switched_off()
    {
        var driver = game.Driver;
        // A player without a known country may only preload, so the banner would not appear
        // without this.
        LobbyGame.Profile.CountryCode = "FR";
        driver.RunSeconds(5); // none comes sooner
        // This only marks the banner as wanted. No Show call follows: the frame itself must bring
        // it up once a unit is loaded.
        Adverts.SwitchBanner();
        Assert.True(Adverts.BannerUsed);
        TesterCommands.All["debugads"]("");
        driver.RunUntil(() => Adverts.IsVisibleAny(EAdType.Banner), atMost: 600);
        Assert.InRange(Adverts.BannerSize(), 50, 60);

        // The same call toggles back, and must hide the visible banner at once, without another
        // Run.
        Adverts.SwitchBanner();
        Assert.Equal((false, false), (Adverts.BannerUsed, Adverts.IsVisibleAny(EAdType.Banner)));
    }
}
