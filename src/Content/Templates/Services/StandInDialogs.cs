using Velmarin.Game.Dialogs;
using Velmarin.Game.Screens;
using Velmarin.Game.Store;
using Velmarin.Game.SystemPopups;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Store;

namespace Velmarin.Content;

/// <summary>The game's own screens for the local stand-ins of store, adverts and notices.</summary>
public sealed class StandInDialogs : IStandInDialogs
{
    private int adverts;

    /// <summary>Puts them into a new world. Real services bring their own dialogs, but notices and the last question are always ours.</summary>
    public static void AddTo(World world)
    {
        if (world.Outside.StandIns is { } standIns)
            standIns.Dialogs = new StandInDialogs();
        Load(NoticeTemplate.Path).Create();
        world.Closing = AskBeforeLoss;
    }

    public void ConfirmPurchase(StoreProduct product, string payload, Action<bool> answer)
    {
        ScreenHolder.Instance?.Blend();
        var dialog = Load(PurchaseDialogTemplate.Path).Create<PurchaseDialogView>();
        ScreenCurtain.Instance?.HangBehind(dialog.Panel);
        if (StoreClient.ReadPayload(payload) is var (sold, modifier))
            dialog.Object.GetInChildren<GoodsView>()!.Show(Goods.Of(sold, modifier));
        dialog.Ask(product, answer);
    }

    public void ShowAdvert(AdvertKind kind, string placement, Action<AdvertEvent> happened)
    {
        var machines = AdvertCardTemplate.Advertised;
        var machine = machines[adverts++ % machines.Count];
        ScreenHolder.Instance?.Blend();
        new Template(AdvertCardTemplate.Path, () => AdvertCardTemplate.Build(machine)).Create<AdvertCardView>().Show(kind, happened);
    }

    // Leaving loses nothing, but while the disk refuses to store: then the player is asked, once.
    private static bool AskBeforeLoss()
    {
        if (World.Current.Peek<ClosingDialogView>() is { } asked)
            return asked.TakeEcho();
        if (!World.Current.Storage.IsRefused || ScreenHolder.Instance?.openedPopups is [.., { Screen: ExitGamePopupView }])
            return false;
        ScreenHolder.Instance?.Blend();
        var dialog = Load(QuestionTemplates.ClosingPath).Create<ClosingDialogView>();
        ScreenCurtain.Instance?.HangBehind(dialog.Panel);
        return true;
    }

    private static Template Load(string path) => World.Current.Resources.Load<Template>(path)!;
}
