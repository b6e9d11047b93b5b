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
        ProfileHelper.AddSoftCurrency(5);
        driver.RunSeconds(2);
        driver.World.Quit();
        driver.Run().Dispose();

        using var next = Start();
        Assert.Equal((200_000, 1), (PlayerProfile.Current.SoftCurrency, PlayerProfile.Current.SessionCounter));
    }

    [Theory]
    [InlineData(99, false, 200_000)]
    [InlineData(99, true, 7)]
    [InlineData(1_000, false, 7)]
    public void The_newer_one_of_two_profiles_wins(long version, bool forced, long expected)
    {
        using var driver = Start().Expect("Instancia uz bola");
        driver.Expect("WithoutLoginButtonClick > 1");
        PlayerProfile.Current.Version = 100;
        UserModel.Instance.ReadUserProfileFromServerComplete(
            new(UserModel.Instance.GetCurrentUserId()) { Version = version, ForceOverrideVersion = forced, SoftCurrency = 7, SessionCounter = 9 });
        Assert.Equal(expected, PlayerProfile.Current.SoftCurrency);
    }

    private Driver Start()
    {
        var driver = new Driver(seams => seams with { Data = folder.Folders });
        driver.World.Scene.Create("Context").Add<UserModel>().Init();
        return driver;
    }
}
