/*
 * Checks that a promoted game is held back once it reaches its impression limit and returns ten
 * sessions later. The settings come from the ServerModel in the scene, the counters from the
 * profile.
 */
using Velmarin.Game.Services;
using Velmarin.Rules.Player;
using Velmarin.Rules.Services;

namespace Velmarin.Game.Tests.Services;

public sealed class CrossPromoTests
{
    [Fact]
    public void A_game_shown_to_its_limit_makes_room_for_some_sessions()
    {
        using var driver = new Driver();
        var config = driver.World.Scene.Create("Context").Add<ServerModel>().CurrentServerConfig;
        var profile = PlayerProfile.Current;
        var item = new ServerCrossPromoItemVO { PackageName = "other", MaxImpressions = 2 };
        config.CrossPromoItems.Add(item);
        profile.SessionCounter = 5;

        Assert.False(CrossPromo.Instance.CanShowCrossPromo()); // switched off
        config.CrossPromoEnabled = true;
        var app = CrossPromo.Instance.TryToGetNewCrossPromo()!;
        CrossPromo.TrackShowCross(app);
        Assert.True(CrossPromo.Instance.CanShowCrossPromo());
        // The second showing reaches MaxImpressions, so the current session, 5, is stored as the
        // start of the pause.
        CrossPromo.TrackShowCross(app);
        Assert.Equal(5, profile.CrossPromoLastEndSession);

        // Session 14 is only 9 after the stored one; 15 makes it 10 and ends the pause.
        profile.SessionCounter = 14;
        Assert.False(CrossPromo.Instance.CanShowCrossPromo());
        profile.SessionCounter = 15;
        Assert.True(CrossPromo.Instance.CanShowCrossPromo());
    }
}
