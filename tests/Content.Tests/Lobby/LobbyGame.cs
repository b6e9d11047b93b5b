using Velmarin.Game.App;
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wheels;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>The whole game in its lobby, for a player of some level.</summary>
internal sealed class LobbyGame : IDisposable
{
    public LobbyGame(int level, bool allMachines = false, TestFolder? folder = null, bool isQuiet = true, Action<StandIns>? setUp = null)
    {
        Driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue, Data = folder?.Folders ?? seams.Data });
        Driver.World.Set(new StartOptions { IsQuiet = isQuiet, Level = level, AllMachines = allMachines });
        StandInDialogs.AddTo(Driver.World);
        setUp?.Invoke(Driver.World.Outside.StandIns!);
        Driver.World.Resources.Load<Template>("Game")!.Create();
        Driver.RunUntil(() => MainContextBootstrap.Instance.IsBootstrapInicialized).RunSeconds(1);
    }

    public Driver Driver { get; }
    public static UserProfileVo Profile => PlayerProfile.Current;
    public static ListaTopScript TopBar => ListaTopScript.Instace!;
    /// <summary>
    /// The number on the top bar, which can lag behind the coins in the profile.
    /// </summary>
    public static long ShownCoins => TopBar.Coins._VirtualCurrencyText._currentNumber;

    /// <summary>The same in the city, where nothing lies over it.</summary>
    public static LobbyGame InCity(int level, bool isWheelReady = false, TestFolder? folder = null)
    {
        var game = new LobbyGame(level, folder: folder);
        // A running timer keeps the wheel from being ready.
        if (!isWheelReady)
            TimeManager.Instance.CreateTimer(LuckySpin.TimerId, 3_600);
        if (ScreenHolder.Instance.openedPopups.Count > 0)
            ScreenHolder.Instance.CloseAllPopups();
        game.Driver.Tap("Lower/City").RunSeconds(1.5);
        Assert.NotNull(CityBuilderGameLogic.Instance);
        return game;
    }

    /// <summary>Leaves one popup after another with the back key, until none is open.</summary>
    public static void LeavePopups(Driver driver)
    {
        // Twelve tries at most, so a popup that ignores the back key ends the loop instead of
        // hanging the test; it is then still open.
        for (var tries = 0; tries < 12 && ScreenHolder.Instance.openedPopups.Count > 0; tries++)
            driver.Back().RunSeconds(1);
    }

    public void Dispose() => Driver.Dispose();
}
