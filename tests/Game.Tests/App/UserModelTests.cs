/*
 * Checks that a cleared profile stays deleted, by running two worlds one after the other on the
 * same folder.
 */
using Velmarin.Game.Player;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Tests.App;

public sealed class UserModelTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_deleted_player_is_not_written_any_more()
    {
        var driver = Start();
        ProfileHelper.AddSoftCurrency(1);
        driver.RunSeconds(2);
        UserModel.Instance.ClearProfile();
        // A change after the deletion, more time and an orderly quit each give the old profile a
        // chance to be written again.
        ProfileHelper.AddSoftCurrency(5);
        driver.RunSeconds(2);
        driver.World.Quit();
        driver.Run().Dispose();

        using var next = Start();
        // These are a new player's values; a surviving profile would show another balance or a
        // later session.
        Assert.Equal((200_000, 1), (PlayerProfile.Current.SoftCurrency, PlayerProfile.Current.SessionCounter));
    }

    private Driver Start()
    {
        var driver = new Driver(seams => seams with { Data = folder.Folders });
        driver.World.Scene.Create("Context").Add<UserModel>().Init();
        return driver;
    }
}
