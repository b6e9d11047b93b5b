using Velmarin.Content;

namespace Velmarin.Desktop.Shots;

/// <summary>The dialogs of store and adverts, and a notice, over the game.</summary>
internal static class ServiceShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("purchase", stage => Purchase(stage.World)) { Template = BarsPage.Path },
        new("advert", stage => Advert(stage.World)) { Template = BarsPage.Path },
        new("advert-left-early", LeaveEarly) { Template = BarsPage.Path },
        new("notice", stage => Notice(stage.World)) { Template = BarsPage.Path },
    ];

    private static IEnumerator<Wait> Purchase(World world)
    {
        StandInDialogs.AddTo(world);
        var store = world.Outside.Store;
        store.Open([new("coins", 4.99)], _ => { });
        yield return Wait.Until(() => store.Find("coins") is not null);
        store.Buy("coins", "");
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> Advert(World world)
    {
        StandInDialogs.AddTo(world);
        world.Outside.Adverts.Show(AdvertKind.Rewarded, "shots");
        yield return Wait.Seconds(2);
    }

    private static IEnumerator<Wait> LeaveEarly(Stage stage)
    {
        StandInDialogs.AddTo(stage.World);
        stage.World.Outside.Adverts.Show(AdvertKind.Interstitial, "shots");
        yield return Wait.Seconds(2);
        yield return stage.Tap("AdvertCard/Continue");
        yield return Wait.Seconds(0.5);
    }

    private static IEnumerator<Wait> Notice(World world)
    {
        StandInDialogs.AddTo(world);
        world.Outside.Notifications.Schedule(1, 0.1, "Lucky Wheel", "Your free spin is ready. Come and turn the wheel!", "wheel");
        yield return Wait.Seconds(1.5f);
    }
}
