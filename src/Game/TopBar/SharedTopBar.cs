using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;

namespace Velmarin.Game.TopBar;

public static class SharedTopBar
{
    /// <summary>The lobby and the machine screen share the top bar. It is made on first use.</summary>
    public static ListaTopScript GetListTop(this ScreenHolder screens) =>
        ListaTopScript.Instace ?? LoadResourcesCache.Instance.LoadAndInit<ListaTopScript>("Prefabs/ListaTop")!;
}
