/*
 * Plays the purchase dialog, the adverts and a notice, some over the running game and some over
 * the bare page of BarsPage. Scenarios with a Template begin no game, so their steps add
 * StandInDialogs themselves before they ask for an advert or a notice. The others wait for the
 * lobby first.
 */
using Velmarin.Content;
using Velmarin.Game.Screens;
using Velmarin.Game.Store;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Balance;

namespace Velmarin.Desktop.Shots;

/// <summary>The dialogs of store and adverts, and a notice, over the game.</summary>
internal static class ServiceShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new Shot("purchase", Purchase).AtLevel(44),
        new("advert", stage => Advert(stage.World)) { Template = BarsPage.Path },
        new("advert-left-early", LeaveEarly) { Template = BarsPage.Path },
        new Shot("advert-opening", OpenAdvert).AtLevel(44),
        new Shot("notice-before-window", CoverNotice).AtLevel(44),
        new("notice", stage => Notice(stage.World)) { Template = BarsPage.Path },
    ];

    private static IEnumerator<Wait> Purchase(Stage stage)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(1);
        // The pig is filled before it is bought, so the purchase is asked for one that holds
        // credits. No step answers the dialog, and so it is still open in the picture.
        PiggyShots.Fill(GameProductIds.PIGGY_BANK_BREAK3);
        PurchaseScript.Instance!.BuyProductById(GameProductIds.PIGGY_BANK_BREAK3, modifier: null, callback: null);
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> Advert(World world)
    {
        StandInDialogs.AddTo(world);
        world.Outside.Adverts.Show(AdvertKind.Rewarded, "shots");
        yield return Wait.Seconds(2);
    }

    private static IEnumerator<Wait> OpenAdvert(Stage stage)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(1);
        // Started before the advert is asked for, so that the sheet has its opening from the first
        // picture.
        stage.Record(1);
        stage.World.Outside.Adverts.Show(AdvertKind.Rewarded, "shots");
        yield return Wait.Seconds(1);
    }

    /// <summary>What lies behind the window is blurred, without the notice.</summary>
    private static IEnumerator<Wait> CoverNotice(Stage stage)
    {
        yield return stage.Appears("Lobby");
        stage.World.Outside.Notifications.Schedule(1, 0.1, "Lucky Wheel", "Your free spin is ready. Come and turn the wheel!", "wheel");
        // The notice needs to be up before the options window opens, because the scenario is about
        // a window that comes while a notice is showing.
        yield return Wait.Seconds(1.5);
        // One second covers the half second in which the window opens and the half second after
        // the tap on the notice.
        stage.Record(1);
        ScreenHolder.Instance.ShowScreen<OptionsPopupView>();
        yield return Wait.Seconds(0.5);
        // Tap throws without an active Notice, so this step also proves that the notice has
        // outlived the opening of the window.
        yield return stage.Tap("Notice");
        yield return Wait.Seconds(0.5);
    }

    private static IEnumerator<Wait> LeaveEarly(Stage stage)
    {
        StandInDialogs.AddTo(stage.World);
        stage.World.Outside.Adverts.Show(AdvertKind.Interstitial, "shots");
        yield return Wait.Seconds(2);
        // Leaves the advert two seconds after it was asked for; the picture shows what follows
        // half a second later.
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
