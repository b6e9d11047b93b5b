/*
 * Checks which profile survives when the server's copy meets the local one, and that a profile can
 * be written only under its own player. The first test hands the answer straight to UserModel; the
 * second goes through FirebaseScript, from write to read. Messages that the run will provoke are
 * named to the driver beforehand.
 */
using Velmarin.Content.Tests.Lobby;
using Velmarin.Game.Player;
using Velmarin.Later.Player;
using Velmarin.Rules.Player;

namespace Velmarin.Later.Tests.Player;

public sealed class ServerAccountTests
{
    /// <summary>
    /// The local version is 100. Version 99 loses, so the 200,000 coins stay; 99 with the force
    /// flag, or 1,000, brings in the server's 7.
    /// </summary>
    [Theory]
    [InlineData(99, false, 200_000)]
    [InlineData(99, true, 7)]
    [InlineData(1_000, false, 7)]
    public void The_newer_one_of_two_profiles_wins(long version, bool forced, long expected)
    {
        using var driver = new Driver();
        driver.World.Scene.Create("Context").Add<UserModel>().Init();
        driver.Expect("Instancia uz bola");
        driver.Expect("WithoutLoginButtonClick > 1");
        PlayerProfile.Current.Version = 100;
        UserModel.Instance.ReadUserProfileFromServerComplete(
            new(UserModel.Instance.GetCurrentUserId()) { Version = version, ForceOverrideVersion = forced, SoftCurrency = 7, SessionCounter = 9 });
        Assert.Equal(expected, PlayerProfile.Current.SoftCurrency);
    }

    [Fact]
    public void A_profile_is_kept_under_its_own_player_only()
    {
        using var game = new LobbyGame(24);
        var (client, driver) = (FirebaseScript.Instance!, game.Driver);
        var mine = UserModel.Instance.GetCurrentUserId();
        driver.Expect("userProfileVo.UserId != userId (other)").Expect("Not a path of the back end").Expect("WithoutLoginButtonClick > 1").Expect("Instancia uz bola");

        // The first write names two different players and the second has an id with path parts.
        // Both must be refused.
        client.WriteUserProfile("other", mine, "{\"SoftCurrency\":1}");
        client.WriteUserProfile("a/../b", "a/../b", "{\"SoftCurrency\":1}");
        // The huge version outranks the local one, so the profile read back is accepted. Its 4,711
        // coins show that it is the one written here.
        client.WriteUserProfile(mine, mine, SavedJson.Write(new UserProfileVo(mine) { Version = long.MaxValue / 2, SessionCounter = 9, SoftCurrency = 4_711 }));
        client.ReadUserProfile(mine, isFromCookie: false);
        driver.RunUntil(() => LobbyGame.Profile.SoftCurrency == 4_711);
    }
}
