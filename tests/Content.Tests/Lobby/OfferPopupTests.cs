/*
 * Buys the game's offers through their popups and checks that price, payment and goods agree. Each
 * test has its own level 24 lobby. Most open a popup directly or through the offer manager, note
 * the coins, confirm in the purchase dialog and compare the gain with the number that was shown.
 * Purchases whose popup was left before the payment are followed through the profile's list of
 * owed purchases, from which the lobby or the city brings them back.
 */
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Game.Store;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>Offers are bought through their popups.</summary>
public sealed class OfferPopupTests : IDisposable
{
    private readonly LobbyGame game = new(level: 24);

    /// <summary>
    /// Read anew each time, so a test must keep the old value in a local before it buys.
    /// </summary>
    private static long Coins => ProfileHelper.GetSoftCurrency();
    private static UserProfileVo Profile => LobbyGame.Profile;
    private Driver Driver => game.Driver;

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_offer_gives_what_it_shows_and_is_over_then()
    {
        SpecialOfferManager.Instance.CreateOffer("specialOffer", [], 0);
        Driver.RunSeconds(1.5);
        // Read before the purchase, since this number is the promise that the payment is held to.
        var shown = Number(Driver.Object("SpecialOffer").Get<SpecialOfferView>()!.Parts._CoinInfoText!.Text);
        var coins = Coins;
        Buy("Panel/Buy");
        Assert.Equal(coins + shown, Coins);
        Assert.False(SpecialOfferManager.Instance.IsRunning("specialOffer"));
        Driver.WaitFor("PurchaseReward");
        Driver.RunSeconds(5).Tap("PurchaseReward/Panel/Collect").RunSeconds(1);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_offer_closes_when_its_time_is_over_unless_it_is_being_bought(bool buys)
    {
        SpecialOfferManager.Instance.CreateOffer("specialOffer", [], 0);
        Driver.RunSeconds(1.5);
        if (buys)
            Driver.Tap("Panel/Buy").WaitFor("PurchaseDialog/Panel/Buy");
        // With the 1.5 seconds from before, about 29:51 have passed and the offer must still
        // stand. The next 15 seconds lead past 30 minutes, where it closes unless the purchase
        // dialog is open.
        Driver.Skip(TimeSpan.FromMinutes(29)).RunSeconds(50);
        Assert.NotNull(Driver.Find("SpecialOffer"));
        Driver.RunSeconds(15);
        Assert.Equal(buys, Driver.Find("SpecialOffer") is not null);
        if (!buys)
            return;
        // Once the purchase is cancelled nothing holds the expired offer any longer, so it goes
        // too.
        Driver.Tap("PurchaseDialog/Panel/Cancel").RunSeconds(2);
        Assert.Null(Driver.Find("SpecialOffer"));
    }

    /// <summary>Who saw many offers and bought none is asked for less, from this very show on.</summary>
    [Fact]
    public void An_offer_counts_its_own_show_before_it_names_its_price()
    {
        Profile.PlayerPurchaseTier = 20;
        var before = GetPrice();
        // The counter is at its limit and one show is left, so the show below is the one that
        // lowers the tier.
        Profile.ImpressionBuySomethingCounter = AllDefinitions.InAppPurchases.IMPRESSSIONS_PURCHASE_TIER_DECREASE;
        Profile.ImpressionsToDecreasePurchaseTier = 1;
        var offer = ScreenHolder.Instance.ShowScreen<SpecialOfferView>()!;
        Assert.NotEqual(before, GetPrice());
        // The price on the popup must be the lowered one, which it is only if the show was counted
        // before the text was set.
        Assert.Equal(GetPrice(), offer.Parts._PriceText.Text);

        static string GetPrice() => PurchaseHelper.GetLocalizedPriceStringByGameProcutId(
            PurchaseHelper.GetActualSpecialOfferProducts(ProductCategoryIds.CATEGORY_OFFER_SPECIAL)[0]).Price;
    }

    [Theory, InlineData(1), InlineData(12), InlineData(30)]
    public void A_discount_is_that_of_the_two_prices_beside_it(int purchaseTier)
    {
        Profile.PlayerPurchaseTier = purchaseTier;
        var offer = ScreenHolder.Instance.ShowScreen<SpecialOfferBigView>()!;
        var (now, before) = (Number(offer.Parts._PriceText.Text), Number(offer.Parts._PriceBeforeText!.Text));
        // Prices of 4.99 and 9.99 are read as 499 and 999: 100 * 499 / 999 is 49.9, rounded up to
        // 50, which gives "-50%". The decimal 100m keeps the division from dropping the fraction.
        Assert.Equal($"-{100 - Math.Ceiling(100m * now / before)}%", offer._OffInfoText.Text);
    }

    [Fact]
    public void The_best_deal_stays_until_it_was_seen()
    {
        Profile.CreditBestDealMaxAchieved = 60 * LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(24, AllDefinitions.Economy.GeBestDealCreditsLimitIntervals());
        ScreenHolder.Instance.ShowScreen<BestDealView>();
        // After 0.9 seconds neither the button nor the back key may work yet; at about 1.6 seconds
        // the back key closes the popup.
        Driver.RunSeconds(0.9).Tap("Panel/Buy").Back().RunSeconds(0.5); // whoever still taps for a spin buys nothing unseen
        Assert.IsType<BestDealView>(Assert.Single(ScreenHolder.Instance.openedPopups).Screen);
        Assert.Null(Driver.Find("PurchaseDialog"));
        Driver.RunSeconds(0.2).Back().RunSeconds(0.2);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }

    /// <summary>Each has a picture, and the amount that the player is asked about is the one that he gets.</summary>
    [Fact]
    public void The_question_before_a_purchase_tells_what_comes()
    {
        var vip = ModificatorService.Instance!.Get<ShopVipModificator>()!;
        // An owned product of this price lifts the player to a VIP tier. The check below makes
        // sure that the tier really adds something, so the amounts are compared with the bonus in
        // them.
        Profile.ProductsOwnedList.Add(new() { BasePrice = 250 });
        VipService.Instance!.RecountAndSetStats();
        Assert.True(vip.CalculateReturn(100) > 100);
        Profile.CreditBestDealMaxAchieved = 1_000_000;
        var counted = 0;
        foreach (var product in AllDefinitions.InAppPurchases.GetAllGameProducts())
        {
            var goods = Goods.Of(product, vip);
            Assert.NotNull(Driver.World.Resources.Sprite(goods.Picture));
            Assert.NotEmpty(goods.Text);
            // Only plain amounts such as "12,500" can be compared with what is paid.
            if (!goods.Text.All(letter => char.IsAsciiDigit(letter) || letter == ','))
                continue; // a name or a riddle
            // Coins and gems are added up, so one comparison serves products of either currency.
            var before = Coins + Profile.ExtraCurrency1;
            PurchaseHelper.ProcessValidPurchase(product, vip, null, "");
            // The product's id stands on both sides only so that a failure names the product.
            Assert.Equal((product.GameProductId, Number(goods.Text)), (product.GameProductId, Coins + Profile.ExtraCurrency1 - before));
            counted++;
        }

        // Guards against a test that skips nearly all products and so proves nothing.
        Assert.InRange(counted, 40, 200);
    }

    [Theory]
    [InlineData("Starter")]
    [InlineData("Best")]
    public void Each_of_three_packs_gives_its_own_coins(string pack)
    {
        var view = ScreenHolder.Instance.ShowScreen<Choose3View>()!;
        Driver.RunSeconds(1);
        // The packs are read by place: the starter is choice 0 and the best one choice 2.
        var shown = Number(view.Choices[pack == "Best" ? 2 : 0].CoinInfoText.Text);
        var coins = Coins;
        Buy("Buy" + pack);
        Assert.Equal(coins + shown, Coins);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_mystery_box_pays_at_once_also_when_it_was_left(bool stays)
    {
        ScreenHolder.Instance.ShowScreen<SpecialOfferAngelBoxView>();
        Driver.RunSeconds(1);
        var coins = Coins;
        Driver.Tap("Panel/Buy").WaitFor("PurchaseDialog/Panel/Buy");
        // The popup goes while the purchase dialog stays open, so the payment arrives with no box
        // to show it.
        if (!stays)
            ScreenHolder.Instance.CloseAllPopups();
        Driver.RunSeconds(1).Tap("PurchaseDialog/Panel/Buy").RunSeconds(2);
        // The prize is not known beforehand, so it is measured here and later compared with what
        // the box shows.
        var won = Coins - coins;
        Assert.True(won > 0);
        // Nothing may stay owed after the payout, or the lobby would bring the box again.
        Assert.Empty(Profile.OwedPurchases);
        if (!stays)
        {
            Driver.WaitFor("PurchaseReward");
            return;
        }

        Driver.Back().RunSeconds(8);
        Assert.Equal(won, Number(Driver.Object("MysteryBox").Get<SpecialOfferAngelBoxView>()!._CoinInfoText.Text!.Text));
        Driver.Tap("Panel/Collect").RunSeconds(1);
        // Collecting only closes the box; the coins came with the payment and must not come twice.
        Assert.Equal(coins + won, Coins);
        Assert.Null(Driver.Find("MysteryBox"));
    }

    /// <summary>As after a crash right behind the payment.</summary>
    [Fact]
    public void A_box_that_was_paid_in_an_earlier_run_comes_in_the_lobby()
    {
        var paid = AllDefinitions.InAppPurchases.GetAllGameProducts().Last(product => product.CategoryId == ProductCategoryIds.CATEGORY_OFFER_ANGEL_BOX);
        Profile.OwedPurchases.Add(paid.GameProductId);
        var coins = Coins;
        GameActionListenerManager.Instance.ActionEnterToMainScreen();
        Driver.WaitFor("MysteryBox");
        // The same button opens a box that is already paid, so no purchase dialog is awaited here.
        Driver.RunSeconds(1).Tap("Panel/Buy").RunSeconds(1);
        Assert.Empty(Profile.OwedPurchases);
        Assert.True(Coins > coins);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_bought_building_stands_in_the_city_and_costs_no_gems(bool stays)
    {
        LuckySpin.Take(); // else its hint comes first
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        Driver.RunSeconds(2);
        var gems = Profile.ExtraCurrency1;
        var before = CityHelper.GetCountInfo().TotalBuilings();
        ScreenHolder.Instance.ShowScreen<SpecialOfferBuildingView>();
        Driver.RunSeconds(1).Tap("Panel/Buy").WaitFor("PurchaseDialog/Panel/Buy");
        Driver.RunSeconds(1);
        // The player goes back to the lobby with the dialog still open, so the payment finds no
        // city to build in.
        if (!stays)
        {
            ScreenHolder.Instance.CloseAllPopups();
            ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
        }

        Driver.Tap("PurchaseDialog/Panel/Buy").RunSeconds(2);
        if (!stays)
        {
            // The building waits as owed, and on the return to the city its offer opens again,
            // where the button places it without another payment.
            Assert.Single(Profile.OwedPurchases);
            LobbyGame.LeavePopups(Driver); // a new VIP tier
            ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
            Driver.WaitFor("BuildingOffer");
            Driver.RunSeconds(1).Tap("Panel/Buy").RunSeconds(1);
        }

        // One building more and the same gems, whichever way was taken. The preview must be gone
        // as well.
        Assert.Equal((before + 1, gems), (CityHelper.GetCountInfo().TotalBuilings(), Profile.ExtraCurrency1));
        Assert.Empty(Profile.OwedPurchases);
        Assert.Null(CityRules.Preview);
    }

    [Fact]
    public void Each_paid_building_comes_as_itself()
    {
        LuckySpin.Take();
        // The order matters: the first entry, the airport, must come first, and only its own entry
        // may leave the list.
        Profile.OwedPurchases.AddRange([GameProductIds.OFFER_BUILDING_1, GameProductIds.OFFER_BUILDING_0]);
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        var offer = Driver.WaitFor("BuildingOffer").Get<SpecialOfferBuildingView>()!;
        Assert.Equal("airport", offer.Parts.Head.Sprite!.Name);
        Driver.RunSeconds(1).Tap("Panel/Buy").RunSeconds(1);
        Assert.Equal((1, 0), (CityHelper.GetCount("BuildingAirport"), CityHelper.GetCount("BuildingCastle")));
        Assert.Equal([GameProductIds.OFFER_BUILDING_0], Profile.OwedPurchases);
    }

    [Fact]
    public void A_bought_friend_comes_at_once()
    {
        ScreenHolder.Instance.ShowScreen<SpecialOfferJokerFriendView>();
        Driver.RunSeconds(1);
        Buy("Panel/Buy");
        Assert.True(JokerFriend.IsActive);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }

    /// <summary>
    /// The lower end is 10,000 / 1.2 = 8,333.3 without its fraction.
    /// </summary>
    [Fact]
    public void The_devils_range_follows_from_his_multiplier() =>
        Assert.Equal((8_333, 166_700), SpecialOfferDevilView.GetRange(10_000, 1.2));

    /// <summary>
    /// Leaves a second between the dialog's opening and its button, then two more for the goods to
    /// arrive. The button may be a path, as more than one popup can have a Buy.
    /// </summary>
    private void Buy(string button)
    {
        Driver.Tap(button).WaitFor("PurchaseDialog/Panel/Buy");
        Driver.RunSeconds(1).Tap("PurchaseDialog/Panel/Buy").RunSeconds(2);
    }

    /// <summary>
    /// Keeps the digits only: "12,500" gives 12500 and "$4.99" gives 499. A text without digits
    /// throws, which fails the test.
    /// </summary>
    private static long Number(string text) => long.Parse(string.Concat(text.Where(char.IsAsciiDigit)), System.Globalization.CultureInfo.InvariantCulture);
}
