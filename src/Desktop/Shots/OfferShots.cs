/*
 * Scripts the shots of the offer windows, opened over a lobby with fixed balances. Open prepares
 * the profile and the timers and then shows the view given as its type argument. Ask goes on to
 * the purchase dialog, and BuySpecial and OpenBox confirm it there.
 */
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Game.Store;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;

namespace Velmarin.Desktop.Shots;

/// <summary>The offers as they open over the lobby.</summary>
internal static class OfferShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        At<SpecialOfferView>("offer-special"),
        At<SpecialOfferBigView>("offer-big"),
        At<SpecialOfferBooksView>("offer-books"),
        At<SpecialOfferGemsView>("offer-gems"),
        At<SpecialOfferDevilView>("offer-devil"),
        At<SpecialOfferDevilGoldView>("offer-devil-gold"),
        At<SpecialOfferSocialView>("offer-tournament"),
        At<SpecialOfferJokerFriendView>("offer-joker"),
        At<BestDealView>("offer-best-deal"),
        At<SpecialOfferBuildingView>("offer-building"),
        At<Choose3View>("offer-choose-three"),
        At<SpecialOfferAngelBoxView>("offer-mystery-box"),
        new Shot("offer-special-asked", stage => Ask<SpecialOfferView>(stage)).AtLevel(24),
        new Shot("offer-special-bought", BuySpecial).AtLevel(24),
        new Shot("offer-gems-asked", stage => Ask<SpecialOfferGemsView>(stage)).AtLevel(24),
        new Shot("offer-mystery-box-open", OpenBox).AtLevel(24),
        new Shot("offer-running", ShowRunning).AtLevel(24),
    ];

    /// <summary>
    /// The view type alone tells these shots apart; it is handed on to Open, which asks the screen
    /// holder for that type.
    /// </summary>
    private static Shot At<T>(string name)
        where T : ScreenView => new Shot(name, Open<T>).AtLevel(24);

    private static IEnumerator<Wait> Open<T>(Stage stage)
        where T : ScreenView
    {
        yield return stage.Appears("Lobby");
        LobbyShots.MakeRich();
        // The limit of the best deal is set from the interval for level 24, the level that all
        // these shots use; the two have to change together.
        PlayerProfile.Current.CreditBestDealMaxAchieved = 60 * LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(24, AllDefinitions.Economy.GeBestDealCreditsLimitIntervals());
        // Timers for all four offers are made whichever view is shown, so that one script serves
        // every type. The key is the shared prefix followed by the offer id, as in LobbyShots.
        foreach (var id in new[] { OfferIds.SPECIAL_OFFER, OfferIds.SPECIAL_OFFER_BIG, OfferIds.OFFER_BOOKS, OfferIds.OFFER_EXTRA_CURRENCY })
            TimeManager.Instance.CreateTimer(SpecialOfferManager.SPECIAL_OFFER_TIMER_ID + id, 1_634);
        yield return Wait.Seconds(1.5);
        stage.Record(2.5);
        // Comes after the timers and the profile are set, so the view finds them when it opens.
        ScreenHolder.Instance.ShowScreen<T>();
        yield return Wait.Seconds(2.5);
    }

    private static IEnumerator<Wait> Ask<T>(Stage stage)
        where T : ScreenView
    {
        yield return Wait.For(stage.Run(Open<T>(stage)));
        stage.Record(1.5);
        yield return stage.Tap("Panel/Buy");
        // The dialog's button ends in the same path as the offer's own, so the longer path is
        // needed to tell them apart. It also has to be there before BuySpecial or OpenBox taps it.
        yield return stage.Appears("PurchaseDialog/Panel/Buy");
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> BuySpecial(Stage stage)
    {
        yield return Wait.For(stage.Run(Ask<SpecialOfferView>(stage)));
        stage.Record(1.5);
        yield return stage.Tap("PurchaseDialog/Panel/Buy");
        yield return Wait.Seconds(3.2);
    }

    private static IEnumerator<Wait> OpenBox(Stage stage)
    {
        yield return Wait.For(stage.Run(Ask<SpecialOfferAngelBoxView>(stage)));
        yield return stage.Tap("PurchaseDialog/Panel/Buy");
        stage.Record(2);
        // Much longer than after an ordinary purchase, to let the box open and show what it holds.
        yield return Wait.Seconds(10.5);
    }

    private static IEnumerator<Wait> ShowRunning(Stage stage)
    {
        yield return Wait.For(stage.Run(Open<SpecialOfferView>(stage)));
        stage.Record(1);
        // Only the window is closed. The timer made in Open is kept, so the lobby then shows the
        // offer as running.
        yield return stage.Back();
        yield return Wait.Seconds(1);
    }
}
