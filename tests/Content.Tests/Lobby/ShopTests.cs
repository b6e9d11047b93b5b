/*
 * Plays the coin shop from the lobby: purchases, cancelled and silent ones, and the daily bonus
 * with the hint that leads to it. Taps go through the Driver to a fresh game per test, and the
 * results are read from the profile, from the open popups and from the numbers on screen. The
 * profile is paid at once while the shown numbers follow later, so CoinsInShop and ShownCoins can
 * differ from SoftCurrency until the animation ends. Tests of purchases mostly enter by OpenShop,
 * which keeps the hint away; tests of the hint tap the shop button themselves.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.Store;
using Velmarin.Game.TopBar;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;
using static Velmarin.Content.Tests.Lobby.LobbyGame;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>A player in the coin shop, with an impatient finger.</summary>
public sealed class ShopTests : IDisposable
{
    private readonly LobbyGame game = new(level: 64);
    /// <summary>
    /// Field initialisers run in the order they are written, so this must stay below the game: it
    /// reads the profile which that game has loaded.
    /// </summary>
    private readonly long start = Profile.SoftCurrency;

    private Driver Driver => game.Driver;

    /// <summary>In the shop's head.</summary>
    private long CoinsInShop => Driver.Object("Balance").Get<CurrencyPanelAnimator>()!._VirtualCurrencyText._currentNumber;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Collect")]
    [InlineData("the back key")]
    public void Buying_pays_celebrates_and_leads_back(string leave)
    {
        OpenShop();
        Assert.NotNull(Driver.Find("NoAdverts"));
        // The tap on another pack's card follows at once and must not change the choice; the coins
        // checked below are those of SHOP_ITEM_2.
        Driver.Tap("Pack2/Buy").Tap("Pack5/Card").WaitFor("PurchaseDialog");
        Driver.RunSeconds(1).Tap("PurchaseDialog/Panel/Buy").WaitFor("PurchaseReward");
        var coins = PurchaseHelper.GetCreditsValueByGameProductId(GameProductIds.SHOP_ITEM_2);
        Assert.Equal((start + coins, 1), (Profile.SoftCurrency, Profile.ProductsOwnedList.Count));
        Assert.Null(Driver.Find("NoAdverts"));

        Driver.RunSeconds(3);
        Assert.Contains($"{coins:#,##0}", Driver.Texts());
        if (leave == "Collect")
            Driver.Tap("PurchaseReward/Panel/Collect");
        else
            Driver.Back();
        Driver.WaitFor("VipTierUp"); // the first purchase brings the second tier, whose reward is half of this pack
        // The first back key leads from the tier window to its reward, the second collects that;
        // the last seconds let the shown coins catch up.
        Driver.RunSeconds(1).Back().RunSeconds(1).Back().RunSeconds(3);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
        // A pack of 1,000,000 adds 1,500,000 in all: the pack itself and half of it for the new
        // tier. Profile and display must agree in the end.
        Assert.Equal((start + coins * 3 / 2, start + coins * 3 / 2), (Profile.SoftCurrency, ShownCoins));
    }

    [Fact]
    public void A_double_tap_opens_the_shop_and_buys_nothing()
    {
        ShopBonus.Collected(); // no hint covers the packs then
        // The place is remembered before the shop opens, so the second tap lands on whatever the
        // shop has put there.
        var place = Driver.Object("BuyCoins").Middle;
        Driver.Tap(place).Run(3).Tap(place).RunSeconds(1.5);
        Assert.True(Assert.Single(ScreenHolder.Instance.openedPopups).IsScreen<ShopPopupView>());
        Assert.Null(Driver.Find("PurchaseDialog"));
    }

    [Fact]
    public void A_pack_never_promises_nothing_while_its_coins_still_come()
    {
        OpenShop();
        var pack = Driver.Object("Pack4").Get<ShopItemScript>()!;
        // The condition is evaluated again and again while the game runs, so the assertion inside
        // it watches the whole animation and not just its end.
        Driver.RunUntil(() =>
        {
            Assert.False(pack.Total.ActiveInScene && pack.TotalText.Text!.Text == "0");
            return pack.coinsAnimation.Finished.ActiveInScene;
        });
        Assert.Equal($"{PurchaseHelper.GetCreditsValueByGameProductId(GameProductIds.SHOP_ITEM_4):#,##0}", pack.TotalText.Text!.Text);
    }

    [Fact]
    public void A_silent_store_is_told_and_locks_nothing()
    {
        OpenShop();
        var standIns = Driver.World.Outside.StandIns!;
        standIns.Store.Mood = Mood.Silent;
        // Brackets the moment of the message: nothing may be said 14 seconds after the tap, and by
        // 17 seconds the text must be there.
        Driver.Tap("Pack1/Buy").RunSeconds(14);
        Assert.Null(Driver.Find("Notice"));
        Driver.RunSeconds(3);
        Assert.Contains("The store doesn't answer. What you paid for will arrive by itself.", Driver.Texts());

        // The same pack is tried again to show that the unanswered attempt left no lock. The
        // dialog then stays open for 20 seconds, longer than the silent store was given, and the
        // purchase must still go through once.
        standIns.Store.Mood = Mood.Succeed;
        Driver.Tap("Pack1/Buy").WaitFor("PurchaseDialog");
        Driver.RunSeconds(20); // the player thinks
        Driver.Tap("PurchaseDialog/Panel/Buy").WaitFor("PurchaseReward");
        Assert.Single(Profile.ProductsOwnedList);
    }

    [Fact]
    public void Nothing_told_of_a_cancelled_purchase_lies_over_the_thanks_for_the_next()
    {
        OpenShop();
        foreach (var answer in new[] { "Cancel", "Cancel", "Buy" })
        {
            Driver.Tap("Pack1/Buy").WaitFor("PurchaseDialog");
            Driver.RunSeconds(0.5).Tap("PurchaseDialog/Panel/" + answer).RunSeconds(0.5);
            // After "Cancel" both sides are false, so a notice has to be there; after "Buy" both
            // are true, so none may be.
            Assert.Equal(answer == "Buy", Driver.Find("Notice") is null);
        }

        Driver.RunSeconds(1);
        Assert.Null(Driver.Find("Notice")); // the second one waited
        Assert.NotNull(Driver.Find("PurchaseReward"));
    }

    [Fact]
    public void The_shop_may_be_left_while_the_store_works()
    {
        OpenShop();
        // Starts the purchase directly and without callbacks, then closes the shop before the
        // dialog is answered. The coins must arrive with no shop open to receive them.
        PurchaseScript.Instance!.BuyProductById(GameProductIds.SHOP_ITEM_1, null, null);
        ScreenHolder.Instance.CloseAllPopups();
        Driver.RunSeconds(1).Tap("PurchaseDialog/Panel/Buy").WaitFor("PurchaseReward");
        Driver.RunSeconds(1).Back().RunSeconds(1);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
        Assert.True(Profile.SoftCurrency > start);
    }

    [Fact]
    public void The_daily_bonus_pays_once_in_twenty_hours()
    {
        var bonus = ShopBonus.Coins;
        Driver.Tap("BuyCoins").WaitFor("ShopBonus"); // the first time a hint leads to it
        Driver.Back().RunSeconds(1).Tap("ShopBonus/ClickAbleArea");
        // Profile and counter change with the tap, while the number in the shop's head still
        // stands at the start.
        Assert.Equal((start + bonus, 1), (Profile.SoftCurrency, Profile.ShopBonusCollected));
        Assert.Equal(start, CoinsInShop); // its coins still fly
        Assert.False(TutorialController.IsRunning);
        Assert.NotNull(Driver.Find("Pack5/Texts/Total")); // the packs stood unfolded below the hint, and stay
        Driver.RunSeconds(5);
        Assert.Equal((start + bonus, start + bonus), (CoinsInShop, ShownCoins));

        // The six minutes between the two waits make the border sharp: the few seconds played in
        // between cannot carry 19.9 hours over 20.
        Wait(19.9);
        Assert.Null(Driver.Find("CollectBonus"));
        Wait(0.1);
        var place = Driver.Object("CollectBonus").Middle;
        // Three quick taps on the bonus may raise the counter just from 1 to 2 and pay one more
        // bonus.
        Driver.Tap(place).Tap(place).Tap("DailyBonus").RunSeconds(2);
        Assert.Equal((start + 2 * bonus, 2), (Profile.SoftCurrency, Profile.ShopBonusCollected));
    }

    [Fact]
    public void The_bonus_hint_keeps_out_of_a_purchase_and_goes_with_the_shop()
    {
        // At 0.4 seconds the purchase gets ahead of the hint. After the cancel the hint must not
        // start late either.
        Driver.Tap("BuyCoins").RunSeconds(0.4).Tap("Pack1/Buy").WaitFor("PurchaseDialog");
        Driver.RunSeconds(1).Tap("PurchaseDialog/Panel/Cancel").RunSeconds(1);
        Assert.False(TutorialController.IsRunning);
        ScreenHolder.Instance.CloseAllPopups();
        Driver.RunSeconds(8); // the notice has gone

        Driver.Tap("BuyCoins").WaitFor("ShopBonus");
        // Another popup over the shop has to hide the hint, and the back key has to bring it back.
        ScreenHolder.Instance.ShowScreen(ScreenPaths.ExitGame);
        Driver.RunSeconds(1);
        Assert.Null(Driver.Find("ShopBonus"));
        Driver.Back().RunSeconds(1).Object("ShopBonus");
        ScreenHolder.Instance.CloseAllPopups();
        Driver.RunSeconds(1);
        Assert.Null(Driver.Find("ShopBonus"));
        // A hint that is cut off by closing the shop must not leave the tutorial running or the
        // back key disabled.
        Assert.Equal((false, false), (TutorialController.IsRunning, ScreenHolder.Instance.m_DisableBackButton));
    }

    /// <summary>The player was away, and is back.</summary>
    private void Wait(double hours)
    {
        // The driver's clock moves first, then the time manager is told the new time, then two
        // seconds let the shop react.
        Driver.Skip(TimeSpan.FromHours(hours));
        TimeManager.Instance.SynchServerTime(Driver.Now);
        Driver.RunSeconds(2);
    }

    /// <summary>
    /// The bonus counts as collected before the tap, since the hint would otherwise cover the
    /// packs. Tests that need the bonus or its hint must not come in this way.
    /// </summary>
    private void OpenShop()
    {
        ShopBonus.Collected(); // no hint leads to it then
        Driver.Tap("BuyCoins").RunSeconds(1);
    }
}
