using Velmarin.Game.App;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Player;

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
    public static long ShownCoins => TopBar.Coins._VirtualCurrencyText._currentNumber;

    public void Dispose() => Driver.Dispose();
}
