using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Tests.Wallet;

namespace Velmarin.Rules.Tests.Store;

/// <summary>A player before the open store, who buys what he is asked about.</summary>
internal sealed class StoreRun : IDisposable
{
    private readonly EconomyRun run;

    public StoreRun(TestFolder? folder = null)
    {
        run = new(folder);
        Client.SIGNAL_TROUBLE.Add(trouble => Told.Add($"{trouble}"));
        Client.Open();
        Driver.Run(3); // open, and what is owed from before is delivered
    }

    public Driver Driver => run.Driver;
    public LocalStore Store => Driver.World.Outside.StandIns!.Store;
    public List<string> Told { get; } = [];
    public static StoreClient Client => StoreClient.Instance;
    public static UserProfileVo Profile => PlayerProfile.Current;

    public void Buy(string product, VipModificator? vip = null)
    {
        Client.BuyProductById(product, vip, (id, success) => Told.Add($"{id} {success}"));
        Driver.Run(3);
    }

    public void Dispose() => run.Dispose();
}
