using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using static Velmarin.Rules.Tests.Store.StoreRun;

namespace Velmarin.Rules.Tests.Store;

/// <summary>What buying brings, and what the store may do meanwhile.</summary>
public sealed class PurchaseTests : IDisposable
{
    private const string Pack = GameProductIds.SHOP_ITEM_2;
    private readonly StoreRun run = new();
    private readonly long start = Profile.SoftCurrency;

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_grant_keeps_its_order()
    {
        // Read before buying, as the purchase itself raises the tier from 1 to 5, which prices can
        // follow.
        var (coins, price) = (PurchaseHelper.GetCreditsValueByGameProductId(Pack), PurchaseHelper.GetBasePriceDynamicByGameProductId(Pack));
        var steps = new List<string>();
        PurchaseHelper.SIGNAL_PURCHASE_REWARD.Add(reward => Note($"popup {reward.Coins == coins}"));
        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add((change, _, _, _) => Note($"coins {change == coins}"));
        Reports.Paid.Add(payment => Note($"report {payment.CoinsBefore == start}"));
        PurchaseHelper.SIGNAL_PURCHASE_SUCCESS.Add(() => Note("signal"));
        Messages<BoughtGameProductVO>.Subscribe(ChannelID.IAP_PURCHASE, bought => Note($"message {bought.PurchaseProductId} {bought.BasePrice == price}"));
        StoreRun.Client.BuyProductById(Pack, null, (_, _) => Note("callback"));
        run.Driver.Run(3);

        // Each with the purchases that the player has by then, and his tier.
        Assert.Equal(
            ["popup True 0 1", "coins True 0 1", "report True 1 1", "callback 1 5", "signal 1 5", "message shop_item_2 True 1 5"], steps);
        Assert.Equal(start + coins, Profile.SoftCurrency);
        Assert.Equal((200, 5, coins), (Profile.SpinsAfterPurchaseCounter, Profile.ImpressionsToDecreasePurchaseTier, Profile.PlayerRideVO.CreditPaymentSum));

        // Adds the state at the moment of each step: the popup and the coins come while no
        // purchase is listed yet, and the tier rises from 1 to 5 only between the report and the
        // callback.
        void Note(string step) => steps.Add($"{step} {Profile.ProductsOwnedList.Count} {Profile.PlayerPurchaseTier}");
    }

    [Fact]
    public void A_failing_listener_stops_nothing()
    {
        run.Driver.Expect("out of order");
        PurchaseHelper.SIGNAL_PURCHASE_REWARD.Add(_ => throw new InvalidOperationException("out of order"));
        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add((_, _, _, _) => throw new InvalidOperationException("out of order"));
        run.Buy(Pack);
        // Both listeners throw in the middle of the grant; the coins, the listed purchase and the
        // callback have to come nevertheless.
        Assert.Equal([$"{Pack} True"], run.Told);
        Assert.Equal((start + PurchaseHelper.GetCreditsValueByGameProductId(Pack), 1), (Profile.SoftCurrency, Profile.ProductsOwnedList.Count));
    }

    [Theory]
    [InlineData(Mood.Succeed, false, "Cancelled|SHOP_ITEM_2 False")]
    [InlineData(Mood.Refuse, true, "Declined|SHOP_ITEM_2 False")]
    [InlineData(Mood.Fail, true, "Failed|SHOP_ITEM_2 False")]
    [InlineData(Mood.Silent, true, "")]
    public void What_wasnt_paid_is_told_and_the_next_purchase_works(Mood mood, bool buys, string expected)
    {
        // With Buys off, the dialog ends the purchase whatever the store would answer, so even
        // Mood.Succeed gives Cancelled.
        run.Driver.World.Outside.StandIns!.Dialogs = new SetDialogs { Buys = buys };
        run.Store.Mood = mood;
        run.Buy(Pack);
        Assert.Equal((expected, start), (string.Join('|', run.Told), Profile.SoftCurrency));
        Assert.Equal(mood == Mood.Silent, StoreRun.Client.IsBuying);
        // Only a purchase that still waits can be given up, and that is told as Silent; after the
        // other moods no Silent appears.
        StoreRun.Client.GiveUp();
        Assert.Equal(mood == Mood.Silent, run.Told.Contains("Silent"));

        run.Driver.World.Outside.StandIns!.Dialogs = new SetDialogs();
        run.Store.Mood = Mood.Succeed;
        run.Buy(Pack);
        Assert.Equal($"{Pack} True", run.Told[^1]);
    }

    [Fact]
    public void A_second_wish_doesnt_change_what_is_being_paid()
    {
        StoreRun.Client.BuyProductById(GameProductIds.SHOP_ITEM_1, null, null);
        // No time passes between the two wishes, so the first is still being paid. The second is
        // dropped without even its callback, which leaves Told empty.
        run.Buy(GameProductIds.SHOP_ITEM_5);
        Assert.Equal([GameProductIds.SHOP_ITEM_1], Profile.ProductsOwnedList.Select(bought => bought.GameProductId));
        Assert.Empty(run.Told);
    }

    [Theory]
    [InlineData("SHOP_ITEM_2", "SHOP_ITEM_2", true)]
    [InlineData("SHOP_ITEM_2", "1;SHOP_ITEM_2", true)]
    [InlineData("golden_wheel2", "OFFER_DEVIL_1", true)] // one of several that are sold as this
    [InlineData("SHOP_ITEM_1", "SHOP_ITEM_5", false)] // paid less than that costs
    [InlineData("SHOP_ITEM_2", "1;2;SHOP_ITEM_2", false)]
    [InlineData("SHOP_ITEM_2", "", false)]
    public void A_late_purchase_is_granted_once_from_what_the_store_says(string sold, string payload, bool granted)
    {
        // The payload names the wanted product, alone or after one part and a semicolon;
        // "1;2;SHOP_ITEM_2" has a part too many and is refused, as is an empty one.
        run.Driver.Expect("unknown purchase");
        // The same transaction T1 comes twice. The second delivery is answered like the first but
        // mustn't add another purchase, so the count stays at 1; a refused one leaves it at 0.
        for (var delivery = 0; delivery < 2; delivery++)
            Assert.Equal(granted, run.Store.Completed!(new Purchase(sold, payload, "T1", "")));
        Assert.Equal((granted ? 1 : 0, granted), (Profile.ProductsOwnedList.Count, Profile.SoftCurrency > start));
    }

    [Fact]
    public void A_late_answer_leaves_the_present_purchase_alone()
    {
        run.Store.Mood = Mood.Silent;
        run.Buy(GameProductIds.SHOP_ITEM_1);
        // Both answers concern a product other than the one being paid, so the client goes on
        // waiting and tells nobody.
        run.Store.Completed!(new Purchase(Pack, Pack, "T1", ""));
        run.Store.Failed!(new Purchase(Pack, Pack, "", ""), StoreFailure.Declined);
        Assert.True(StoreRun.Client.IsBuying);
        Assert.Empty(run.Told);
        run.Store.Completed!(new Purchase(GameProductIds.SHOP_ITEM_1, GameProductIds.SHOP_ITEM_1, "T2", ""));
        Assert.Equal(["SHOP_ITEM_1 True"], run.Told);
    }

    [Fact]
    public void The_store_is_tried_until_it_opens()
    {
        using var driver = new Driver();
        var (client, told) = (StoreRun.Client, new List<string>());
        client.SIGNAL_OPENING.Add((info, attempts, _, reason) => told.Add($"{info} {attempts} {reason}"));
        driver.World.Outside.StandIns!.Store.Mood = Mood.Fail;
        // Before the store has opened there is no price from it, so the player's own base price is
        // shown in dollars with two decimals.
        Assert.Equal(FormattableString.Invariant($"${PurchaseHelper.GetBasePriceDynamicByGameProductId(Pack):0.00}"), PurchaseHelper.GetLocalizedPriceString("SHOP_ITEM_2"));
        client.Open();
        driver.RunSeconds(5);
        driver.World.Outside.StandIns.Store.Mood = Mood.Succeed;
        driver.Expect("Not initialized").RunSeconds(0);
        client.BuyProductById(Pack, null, null);
        Assert.False(client.IsBuying);
        driver.RunSeconds(30);
        // Each entry is info, attempts and reason; an empty reason leaves the space at the end.
        // The attempts show that the store opened on the second try.
        Assert.Equal(["tries 1 ", "failed 1 Unavailable", "tries 2 ", "success 2 ", "tries 2 "], told);
    }

    [Fact]
    public void What_a_buyer_gives_is_owed_until_he_gives_it()
    {
        run.Buy(GameProductIds.LUCKY_WHEEL_RESPIN_1);
        Assert.True(PurchaseHelper.IsPurchaseOwed(GameProductIds.LUCKY_WHEEL_RESPIN_1));
        Assert.True(PurchaseHelper.TakeOwedPurchase(GameProductIds.LUCKY_WHEEL_RESPIN_1));
        Assert.False(PurchaseHelper.TakeOwedPurchase(GameProductIds.LUCKY_WHEEL_RESPIN_1));
        Assert.Equal(start, Profile.SoftCurrency);
    }

    [Fact]
    public void A_mystery_box_holds_the_bonus_of_the_tier()
    {
        var box = PurchaseHelper.GetActualSpecialOfferProducts(ProductCategoryIds.CATEGORY_OFFER_ANGEL_BOX)[0];
        var vip = new ShopVipModificator { CurrentTier = VipTierTable.All[^1] };
        run.Buy(box.GameProductId, vip);
        var worth = PurchaseHelper.GetCreditsValueByGameProductId(box);
        // Without this, the next check would pass even if the tier gave no bonus at all.
        Assert.InRange(vip.CalculateReturn(worth), worth + 1, long.MaxValue);
        Assert.Equal(vip.CalculateReturn(worth), PurchaseHelper.OpenMysteryBox(box, vip));
        // Counted from the balance before buying: the purchase itself brings no coins, and opening
        // the box brings them once.
        Assert.Equal(start + vip.CalculateReturn(worth), Profile.SoftCurrency);
    }

    [Fact]
    public void A_gap_in_the_catalogue_is_told_by_who_meets_it_and_stops_nothing()
    {
        var told = new List<string>();
        run.Driver.Expect("musi");
        Reports.Failed.Add(told.Add);
        AllDefinitions.InAppPurchases.GetAllGameProducts().Clear();
        Assert.Empty(PurchaseHelper.GetActualShopProductList());
        Assert.Empty(PurchaseHelper.GetActualDealOfFunProducts());
        Assert.Empty(PurchaseHelper.GetActualPiggyProducts());
        Assert.Equal(
            [
                "Profilehelper/GetActualShopProductList/ error: Shop prodktuov musi byt zadefinovanych aspon 5 aby to spravne fungovalo",
                "Profilehelper/GetActualDealOfFunProducts/ error:Offer musi byt zadefinovany aspon 1 aby to spravne fungoval",
                "Profilehelper/GetActualPiggyProducts/ error:Piggy product  ProductCategoryIds.CATEGORY_PIGGY musi byt zadefinovany aspon 1 aby to spravne fungovalo",
            ],
            told);
    }

    [Theory]
    [InlineData(10, 20, ProductCategoryIds.CATEGORY_SHOP, 0, 20)]
    [InlineData(10, 20, ProductCategoryIds.CATEGORY_SHOP, 3, 20)]
    [InlineData(20, 5, ProductCategoryIds.CATEGORY_SHOP, 1, 14)]
    [InlineData(20, 5, ProductCategoryIds.CATEGORY_SHOP, 3, 15)]
    [InlineData(20, 19, ProductCategoryIds.CATEGORY_SHOP, 1, 19)]
    [InlineData(20, 5, ProductCategoryIds.CATEGORY_PIGGY, 3, 20)]
    [InlineData(20, 5, ProductCategoryIds.CATEGORY_OFFER_BEST_DEAL, 3, 20)]
    [InlineData(20, 20, ProductCategoryIds.CATEGORY_PIGGY, 3, 21)]
    [InlineData(20, 100, ProductCategoryIds.CATEGORY_RESPIN, 3, 20)]
    public void The_offered_price_follows_the_purchases(int before, int tier, string category, int lately, int after)
    {
        Profile.PlayerPurchaseTier = before;
        Profile.ImpressionBuySomethingCounter = 30;
        // With the counter at 30, purchases at 20 still count as recent and those at 19 don't.
        // Five old ones are there in each case to prove that they are left out.
        Profile.ProductsOwnedList.AddRange(Enumerable.Repeat(new BoughtGameProductVO { ImpressionBuySomethingNumber = 19 }, 5)); // too long ago
        Profile.ProductsOwnedList.AddRange(Enumerable.Repeat(new BoughtGameProductVO { ImpressionBuySomethingNumber = 20 }, lately));
        // A dearer shop purchase lifts the tier straight to its own (10 to 20), a cheaper one
        // lowers it partway (from 20, a 5 leads to 14 or 15), and a respin changes nothing. A
        // piggy of tier 5 leaves 20 as it is, while one of tier 20 makes it 21.
        PurchaseHelper.RefreshPurchaseTier(new("", "", category, tier, 1, 0));
        Assert.Equal(after, Profile.PlayerPurchaseTier);
    }
}
