/*
 * Stages the piggy bank in the top bar, in its popups and while it breaks, and the event popups
 * beside it. Fill puts a pig of a given product into the current profile and tops it up; Wake,
 * Open and RushWhenFull call it once the lobby is there. Break runs Open first and goes on from
 * its popup.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Store;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>The piggy bank: in the top bar, full, and how it breaks; and what is better today.</summary>
internal static class PiggyShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("top-bar-piggy", stage => Wake(stage, isFull: false)),
        At("top-bar-piggy-full", stage => Wake(stage, isFull: true)),
        At("piggy-full", stage => Open<PigyFullPopupView>(stage, GameProductIds.PIGGY_BANK_BREAK3)),
        At("piggy-clay", stage => Open<PigyFullPopupView>(stage, GameProductIds.PIGGY_BANK_BREAK1)),
        At("piggy-empty", stage => Open<PigyEmptyPopupView>(stage, GameProductIds.PIGGY_BANK_BREAK2)),
        At("piggy-break", stage => Break(stage, GameProductIds.PIGGY_BANK_BREAK3, 1.75)),
        At("piggy-break-royal", stage => Break(stage, GameProductIds.PIGGY_BANK_BREAK4, 1.15)),
        At("piggy-broken", stage => Break(stage, GameProductIds.PIGGY_BANK_BREAK3, 6.5)),
        At("event-piggy", stage => stage.Show<PiggyDoubleCollectEventPopup>(1.2)),
        At("event-gems", stage => stage.Show<GemBoosterEventPopup>(1.2)),
        At("event-fill", stage => stage.Show<PiggyFasterFillEventPopup>(1.2)),
        At("event-fill-full", RushWhenFull),
        At("event-experience", stage => stage.Show<XPBoosterEventPopup>(1.2)),
        At("event-discount", stage => stage.Show<BuildingDiscountEventPopup>(1.2)),
        At("event-income", stage => stage.Show<BuildingProductionBoosterEventPopup>(1.2)),
    ];

    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(44);

    /// <summary>A pig of some size that holds as much as it can.</summary>
    internal static void Fill(string product)
    {
        var profile = PlayerProfile.Current;
        // First throws when no definition has this product id, so a wrong id cannot go on with the
        // previous pig.
        profile.CurrentPiggydefinition = AllDefinitions.InAppPurchases.GetPiggyDefinitions().First(size => size.GameProductId == product);
        // The result is dropped; the call counts only for what it does to the profile. The loop
        // then offers the pig its own content again and again, so the steps grow with it, but it
        // needs a start above zero: an empty pig would be offered 0 each time.
        PiggyBankHelper.GetCreditsInPiggy(isPurchase: false);
        while (!PiggyBankHelper.IsPiggyBankFull())
            PiggyBankHelper.AddCreditsToPiggy(profile.CreditsInPiggyBank);
    }

    private static IEnumerator<Wait> Wake(Stage stage, bool isFull)
    {
        yield return stage.Appears("Lobby");
        LobbyShots.MakeRich();
        yield return Wait.Seconds(1);
        stage.Record(2);
        // Set before credits come in, so that the fill below finds the count at the threshold.
        PlayerProfile.Current.CreditsInPiggyBankCount = PiggyTopListaComponent.FillsToWake;
        if (isFull)
            Fill(GameProductIds.PIGGY_BANK_BREAK1);
        else
            PiggyBankHelper.AddCreditsToPiggy(10_000);
        // The still is taken this soon after the fill, while a recording runs on to its full two
        // seconds.
        yield return Wait.Seconds(0.25);
    }

    private static IEnumerator<Wait> Open<T>(Stage stage, string product)
        where T : PiggyPopupView
    {
        yield return stage.Appears("Lobby");
        Fill(product);
        stage.Record(2);
        // Show lets a second pass in the lobby before it opens the popup. The two seconds of
        // recording therefore hold one of lobby and one of popup, and the still comes 1.6 seconds
        // after the opening.
        yield return Wait.For(stage.Run(stage.Show<T>(1.6)));
    }

    private static IEnumerator<Wait> RushWhenFull(Stage stage)
    {
        yield return stage.Appears("Lobby");
        Fill(GameProductIds.PIGGY_BANK_BREAK1);
        yield return Wait.For(stage.Run(stage.Show<PiggyFasterFillEventPopup>(1.2)));
    }

    private static IEnumerator<Wait> Break(Stage stage, string product, double seconds)
    {
        yield return Wait.For(stage.Run(Open<PigyFullPopupView>(stage, product)));
        yield return stage.Tap("Free");
        // Tap throws when its object is not active, so this wait has to last until the advert
        // offers its Close.
        yield return Wait.Seconds(5.5);
        // Drops the pictures that Open began, so the sheet starts with the closing of the advert.
        // The still depends on the caller's seconds: 1.15 and 1.75 fall within these 3.4, and 6.5
        // lies well after them.
        stage.Record(3.4);
        yield return stage.Tap("AdvertCard/Close");
        yield return Wait.Seconds(seconds);
    }
}
