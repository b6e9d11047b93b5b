/*
 * Walks through the coin shop: its bonus, its hints, a purchase with each answer, and the reward
 * popups. Open prepares the profile in the lobby and enters the shop, and Collect and Buy continue
 * from there. Hint enters it without that preparation, so the first-time hint can still come, and
 * Follow goes on from Hint. Each continuation starts its own recording, which replaces the one
 * before.
 */
using Velmarin.Game.Services;
using Velmarin.Game.Store;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>The coin shop, from the plus beside the coins to the reward of a purchase.</summary>
internal static class ShopShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("coin-shop", level: 64, stage => Open(stage, isBonusReady: false, spent: 830)),
        At("coin-shop-bonus", level: 64, stage => Open(stage, isBonusReady: true, spent: 0)),
        At("coin-shop-collecting", level: 64, Collect),
        At("coin-shop-hint", level: 12, Hint),
        At("coin-shop-hint-followed", level: 12, Follow),
        At("shop-hint", level: 12, ToShop),
        At("purchase-asked", level: 64, stage => Buy(stage, "")),
        At("purchase-cancelled", level: 64, stage => Buy(stage, "Cancel")),
        At("purchase-reward", level: 64, stage => Buy(stage, "Buy")),
        At("gem-reward", level: 64, stage => stage.Show<PurchaseExtraCurrencyRewardPopupView>(3.2, view => view.SetParams(300_000))),
        At("bonus-reward", level: 64, stage => stage.Show<NewEconomyBonusPopup>(3.2, view => view.SetParams(1_500_000, "A GIFT FOR YOU"))),
        At("update-reward", level: 64, Update),
    ];

    private static Shot At(string name, int level, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(level);

    private static IEnumerator<Wait> Open(Stage stage, bool isBonusReady, double spent)
    {
        yield return stage.Appears("Lobby");
        LobbyShots.MakeRich();
        ShopBonus.Collected(); // the first time a hint leads to it
        // Has to come after Collected: with the daily timer gone, the bonus counts as ready again.
        if (isBonusReady)
            TimeManager.Instance.RemoveTimer("DailyShopBonusTimerId");
        // With 0 the player has spent nothing, as in the two bonus scenarios; the others show a
        // shop for one who has spent 830.
        if (spent > 0)
            VipShots.Spend(spent);
        yield return Wait.Seconds(1.5);
        stage.Record(5);
        yield return stage.Tap("BuyCoins");
        // Longer than the five seconds of recording, so the sheet is full before the steps end or
        // a caller goes on.
        yield return Wait.Seconds(5.5);
    }

    private static IEnumerator<Wait> Collect(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage, isBonusReady: true, spent: 0)));
        stage.Record(2);
        yield return stage.Tap("CollectBonus");
        yield return Wait.Seconds(0.4);
    }

    private static IEnumerator<Wait> Update(Stage stage)
    {
        yield return stage.Appears("Lobby");
        // Show passes the screen no values, so the reward has to stand in the configuration before
        // it opens.
        ServerModel.Instance.CurrentServerConfig.UpdateReward = 2;
        yield return Wait.For(stage.Run(stage.Show<UpdateRewardScreenView>(3.2)));
    }

    /// <summary>
    /// Leaves out ShopBonus.Collected, which Open calls to be rid of the hint.
    /// </summary>
    private static IEnumerator<Wait> Hint(Stage stage)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(1.5);
        yield return stage.Tap("BuyCoins");
        yield return Wait.Seconds(2.5);
    }

    private static IEnumerator<Wait> Follow(Stage stage)
    {
        yield return Wait.For(stage.Run(Hint(stage)));
        stage.Record(2);
        yield return stage.Tap("ShopBonus/ClickAbleArea");
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> ToShop(Stage stage)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(1.5);
        // Asks the tutorial for its hint directly, so the steps need not bring about what would
        // normally lead to it.
        TutorialController.Instance!.ShowTutorialGameObject(TutorialController.FirstCollectShopBonus);
        yield return Wait.Seconds(2);
    }

    private static IEnumerator<Wait> Buy(Stage stage, string answer)
    {
        yield return Wait.For(stage.Run(Open(stage, isBonusReady: false, spent: 830)));
        yield return stage.Tap("Pack5/Buy");
        // The dialog has to be there before a button in it is tapped, since Tap throws for an
        // object it cannot find.
        yield return stage.Appears("PurchaseDialog");
        yield return Wait.Seconds(1);
        // An empty answer leaves the question open for the picture, and the recording remains the
        // one that Open made.
        if (answer.Length == 0)
            yield break;
        stage.Record(4);
        // The answer is the name of the button: "Cancel" taps PurchaseDialog/Panel/Cancel.
        yield return stage.Tap("PurchaseDialog/Panel/" + answer);
        // A purchase gets longer than a cancel, so that its reward can arrive.
        yield return Wait.Seconds(answer == "Buy" ? 3.2 : 1);
    }
}
