/*
 * Drives SpecialOfferManager through moments of the game and checks which popups open, which
 * pauses and countdowns start, and when an offer ends. The table test runs in three steps: Prepare
 * builds the player from words, Tell reports the moment, and the driver's clock runs until a
 * delayed popup has opened. The other tests follow longer paths, such as closing one popup after
 * another, moving between screens, or paying late. OfferRun supplies the screens, and much of the
 * state lies in shared statics that Prepare changes directly.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Rules.Tests.Store;

/// <summary>Which popup answers a moment of the game, and what stays away for how long after it.</summary>
public sealed class OfferTests : IDisposable
{
    /// <summary>
    /// Durations in hours as Timers prints them: the offer and its group pause for 12, while the
    /// countdown of 0.5 is the half hour in which the offer stays open to the player.
    /// </summary>
    private const string Special = "specialOffer 12, group 1 12, countdown specialOffer 0.5";
    /// <summary>
    /// Put in place of the event's own popup path, which is known only once an event is announced.
    /// </summary>
    private const string Event = "the day's event";

    private readonly OfferRun run = new();

    private static SpecialOfferManager Offers => OfferRun.Offers;
    private static UserProfileVo Profile => PlayerProfile.Current;
    private Driver Driver => run.Driver;

    public void Dispose() => run.Dispose();

    // The pauses in hours. An offer of a group keeps the others of the group away.
    [Theory]
    [InlineData("start", "young", ScreenPaths.WelcomeBonus, "")]
    [InlineData("start", "young, wheel, event", Event, "")]
    [InlineData("start", "young, wheel", ScreenPaths.SpecialOffer, Special)]
    [InlineData("start", "", ScreenPaths.SpecialOffer, Special)]
    [InlineData("start", "event", Event, "")]
    [InlineData("start", "live event", "live", "liveOp_timer_ 2")]
    [InlineData("start", "live event, wheel", ScreenPaths.SpecialOffer, Special)]
    [InlineData("start", "young, vip", ScreenPaths.VipTierUp, "")]
    [InlineData("start", "young, update", ScreenPaths.WelcomeBonus, "")]
    [InlineData("start", "update, event", ScreenPaths.UpdateVersion, "")]
    [InlineData("start", "update reward, vip", ScreenPaths.UpdateReward, "")]
    [InlineData("start", "tutorial", "", "")]
    [InlineData("start", "machine", "", "")]
    [InlineData("focus", "event", "", "")]
    [InlineData("focus", "update reward", ScreenPaths.UpdateReward, "")]
    [InlineData("lobby", "young", "", "")]
    [InlineData("lobby", "event", Event, "")]
    [InlineData("lobby", "vip, event", ScreenPaths.VipTierUp, "")]
    [InlineData("lobby", "owed wheel, event", ScreenPaths.DealOfFun, "")]
    [InlineData("new event", "event", Event, "")]
    [InlineData("new event", "event, machine", "", "")]
    [InlineData("no credits", "lucky", ScreenPaths.DealOfFun, "dealOfFun 12, group 1 12, countdown dealOfFun 0.5")]
    [InlineData("no credits", "", ScreenPaths.SpecialOffer, Special)]
    [InlineData("no credits", "was rich, lucky", ScreenPaths.BestDeal, "")]
    [InlineData("no credits", "books, lucky", ScreenPaths.Books, "booksOffer 12, group 2 12, countdown booksOffer 0.5")]
    [InlineData("no credits", "books", ScreenPaths.BooksV2, "booksOfferV2 12, group 2 12, countdown booksOfferV2 0.5")]
    [InlineData("no credits", "devil, lucky", ScreenPaths.Devil, "")]
    [InlineData("no credits", "devil", ScreenPaths.DevilGold, "")]
    [InlineData("no credits", "angel", ScreenPaths.AngelBox, "")]
    [InlineData("no credits", "update reward", ScreenPaths.UpdateReward, "")]
    [InlineData("piggy", "", "", "")]
    [InlineData("piggy", "full piggy", ScreenPaths.PiggyFull, "piggyFull 0.17, group 3 0.17")]
    [InlineData("respin", "", ScreenPaths.LuckyWheel, "")]
    [InlineData("shop", "lucky", ScreenPaths.DealOfFun, "dealOfFun 12, group 1 12, countdown dealOfFun 0.5")]
    [InlineData("city", "young, lucky", "", "")]
    [InlineData("city", "lucky", ScreenPaths.Building, "buildingOffer 48, group 4 48, countdown buildingOffer 0.08")]
    [InlineData("city", "", ScreenPaths.Gems, "gemsOffer 48, group 4 48, countdown gemsOffer 0.08")]
    public void A_moment_opens_one_popup_and_pauses_others(string moment, string player, string popup, string timers)
    {
        Prepare(moment, player);
        Tell(moment);
        // Popups on entering a screen come with a delay: a city offer hasn't opened after half a
        // second, but has after 1.2.
        Driver.RunSeconds(1.2);
        // Joining all popups makes a second one fail too, as it would read "first, second". An
        // empty text means that none opened.
        Assert.Equal(popup, string.Join(", ", run.Shown.Select(shown => shown == Offers.AnnouncedEvent?.StartPopupID ? Event : shown)));
        Assert.Equal(timers, OfferRun.Timers());
    }

    [Fact]
    public void An_empty_player_who_buys_nothing_always_ends_at_the_free_coins()
    {
        run.Draw(isLucky: false);
        var last = "";
        for (var time = 0; time < 4; time++)
        {
            run.Shown.Clear();
            run.HasPromo = time == 1;
            Offers.ActionNoCredits();
            // Ends when closing brings no further popup; the limit of five keeps an endless chain
            // from hanging the test.
            for (var popup = 0; popup < 5 && run.IsPopupOpen; popup++)
            {
                run.Close(last = run.Shown[^1]);
                Driver.RunSeconds(0.2);
            }

            Assert.Equal(time == 1 ? 3 : 2, run.Shown.Count);
            Assert.Equal(ScreenPaths.FreeCoins, last);
            // Outlasts the countdown of 30 minutes, so the offer isn't shown again as a running
            // one, but four rounds stay well inside the pause of 12 hours.
            Driver.Skip(TimeSpan.FromMinutes(31)).RunSeconds(1);
        }

        Offers.ActionNoCredits();
        Assert.Equal(ScreenPaths.Choose3, run.Shown[^1]); // the others pause
        // Added while the popup is still open: the balance counts at closing, and with coins in
        // hand the chain stops here.
        ProfileHelper.AddSoftCurrency(1_000, CurrencyDispatcher.DEFAULT);
        run.Close(ScreenPaths.Choose3);
        Driver.RunSeconds(0.2);
        Assert.Equal(ScreenPaths.Choose3, run.Shown[^1]); // he got coins meanwhile
    }

    [Fact]
    public void What_comes_by_itself_waits_until_the_player_has_come_to_rest()
    {
        // Three hindrances take turns: an open popup, turning reels, and at last only the machine
        // screen. Each gets 3 seconds, more than the delay of a popup.
        Prepare("start", "event");
        run.IsPopupOpen = true;
        Offers.ActionStartApplication();
        Offers.ActionEnterToMainScreen(); // takes nothing away
        Driver.RunSeconds(3);
        run.Screen = ScreenPaths.Machine;
        run.IsPopupOpen = false;
        run.AreReelsTurning = true;
        Driver.RunSeconds(3);
        run.AreReelsTurning = false;
        Driver.RunSeconds(3);
        Assert.Empty(run.Shown);
        Assert.NotNull(GameEventService.Instance!.GetUnannouncedEvent()); // it isn't lost by ending here

        run.Screen = ScreenPaths.Lobby;
        Offers.ActionEnterToMainScreen();
        Driver.RunSeconds(1);
        Assert.Equal(Offers.AnnouncedEvent!.StartPopupID, Assert.Single(run.Shown));
        Assert.Null(GameEventService.Instance.GetUnannouncedEvent());
    }

    [Fact]
    public void A_city_offer_that_was_left_before_it_opened_uses_up_nothing()
    {
        Prepare("city", "lucky, event");
        Offers.ActionEnterToCityScreen();
        // Half a second is shorter than the delay, so the city offer is still waiting when the
        // player leaves.
        Driver.RunSeconds(0.5);
        run.Screen = ScreenPaths.Lobby;
        Offers.ActionEnterToMainScreen(); // which has its own to tell
        Driver.RunSeconds(1.2);
        // The empty timers show that the abandoned offer started neither its own pause nor its
        // group's.
        Assert.Equal((Offers.AnnouncedEvent!.StartPopupID, ""), (Assert.Single(run.Shown), OfferRun.Timers()));
        run.Close(run.Shown[0]);

        run.Screen = ScreenPaths.City;
        // Earlier steps may have used up lucky draws; with a missed chance the gems offer would
        // come and not the building.
        run.Draw(isLucky: true);
        Offers.ActionEnterToCityScreen();
        Driver.RunSeconds(1.2);
        Assert.Equal(ScreenPaths.Building, run.Shown[^1]);
    }

    [Fact]
    public void An_offer_that_came_by_chance_pauses_whatever_is_drawn_next()
    {
        // Only the first draw is met. Had the pause depended on a second draw, it would be missing
        // here.
        run.Draw(isLucky: true, draws: 1);
        Offers.ActionShopClose();
        Assert.Equal(ScreenPaths.DealOfFun, run.Shown[^1]);
        Assert.StartsWith("dealOfFun 12, group 1 12", OfferRun.Timers());
    }

    [Fact]
    public void A_return_to_a_machine_is_greeted_in_the_lobby()
    {
        // Entering the lobby alone shows a young player nothing, so the welcome must come from the
        // start on the machine, which is held back until then.
        Prepare("start", "young, machine");
        Offers.ActionStartApplication();
        Driver.RunSeconds(5);
        run.Screen = ScreenPaths.Lobby;
        Offers.ActionEnterToMainScreen();
        Driver.RunSeconds(1.1);
        Assert.Equal(ScreenPaths.WelcomeBonus, Assert.Single(run.Shown));
    }

    [Fact]
    public void A_running_offer_stays_within_reach_until_it_ends_or_is_bought()
    {
        run.Draw(isLucky: false);
        var announced = 0;
        Offers.SIGNAL_NEW_TIME_OFFER_AFTER_CLOSE_POPUP.Add(() => announced++);
        Offers.ActionNoCredits();
        Assert.Equal((true, ScreenPaths.SpecialOffer), (Offers.IsRunning("specialOffer"), run.Shown[^1]));
        // Closing all popups ends the chain, where closing only this one would lead on to the free
        // coins; the signal comes once all the same.
        run.Close(ScreenPaths.SpecialOffer, all: true);
        Driver.RunSeconds(0.3);
        Assert.Equal((1, 1), (announced, run.Shown.Count)); // all popups went: none follows

        Assert.True(Offers.ShowOfferIfRuning());
        run.Close(ScreenPaths.SpecialOffer);
        Offers.ActionNoCredits(); // again, though it pauses
        // Opened by the first lack of credits, by ShowOfferIfRuning and by the second lack; only
        // the first counts as an impression.
        Assert.Equal(3, run.Shown.Count(popup => popup == ScreenPaths.SpecialOffer));
        Assert.Equal(1, Profile.SpecialOffers.Find(offer => offer._SpecialOfferId == "specialOffer")!._Impresions);
        run.Close(ScreenPaths.SpecialOffer, all: true);

        run.Screen = ScreenPaths.City;
        Assert.False(Offers.ShowOfferIfRuning());
        run.Screen = ScreenPaths.Lobby;
        var product = PurchaseHelper.GetActualSpecialOfferProducts(ProductCategoryIds.CATEGORY_OFFER_SPECIAL)[0].GameProductId;
        var isBought = false;
        Offers.BuySpecialOffer(product, "specialOffer", null, (_, success) => isBought = success);
        Driver.RunSeconds(3);
        Assert.True(isBought);
        Assert.False(Offers.ShowOfferIfRuning());
        Assert.Equal("n/a", Offers.GetTimeLeftTimeOffer("gemsOffer"));
    }

    /// <summary>Three offers sell the same products.</summary>
    [Theory]
    [InlineData("booksOffer", false)]
    [InlineData("specialOffer", false)]
    [InlineData("specialOffer", true)]
    public void A_purchase_ends_its_own_offer_alone(string bought, bool isLate)
    {
        string[] offers = ["specialOffer", "booksOffer", "booksOfferV2"];
        // The countdowns are created directly: booksOffer and booksOfferV2 share a group, so
        // opening one would keep the other away.
        foreach (var offer in offers)
            TimeManager.Instance.CreateTimer(SpecialOfferManager.SPECIAL_OFFER_TIMER_ID + offer, 1800);
        var product = PurchaseHelper.GetActualSpecialOfferProducts(ProductCategoryIds.CATEGORY_OFFER_SPECIAL)[0];
        var store = Driver.World.Outside.StandIns!.Store;
        // A silent store leaves the purchase unanswered, so the test can deliver the answer itself
        // after the client has given up.
        store.Mood = isLate ? Mood.Silent : Mood.Succeed;
        Offers.BuySpecialOffer(product.GameProductId, bought, null, null);
        Driver.RunSeconds(3);
        if (isLate)
        {
            Offers.BuySpecialOffer(product.GameProductId, "booksOffer", null, null); // while the store is asked nothing else is bought
            StoreClient.Instance.GiveUp();
            store.Completed!(new Purchase(product.PurchaseProductId, product.GameProductId, "late", ""));
        }

        // The late answer names only the product, which all three offers sell; it must still end
        // the offer that was first asked for.
        Assert.Equal(offers.Where(offer => offer != bought), offers.Where(Offers.IsRunning));
    }

    /// <summary>Whoever asked for it, and however late it was paid.</summary>
    [Fact]
    public void A_deal_of_fun_is_over_once_its_spin_was_bought()
    {
        run.Draw(isLucky: true);
        Offers.ActionShopClose();
        Assert.True(Offers.IsRunning("dealOfFun"));
        // Bought without naming an offer, so the end of the deal has to follow from the product.
        StoreClient.Instance.BuyProductById(PurchaseHelper.GetActualDealOfFunProducts()[0].GameProductId, null, null);
        // Stops as soon as the offer is seen to be over, so the stored profile read next must
        // already lack the timer.
        Driver.RunUntil(() => !Offers.IsRunning("dealOfFun"), atMost: 3);
        Assert.DoesNotContain(PlayerProfile.Read()!.TimeManagerState.RunningTimers, timer => timer.Id == SpecialOfferManager.SPECIAL_OFFER_TIMER_ID + "dealOfFun"); // a kill doesn't bring it back
    }

    [Fact]
    public void The_third_best_deal_that_is_left_starts_the_highest_balance_anew()
    {
        // A best deal starts no pause, so it can open three times without time passing.
        Prepare("no credits", "was rich, lucky");
        for (var time = 1; time <= 3; time++)
        {
            Assert.NotEqual(0, Profile.CreditBestDealMaxAchieved);
            Offers.ActionNoCredits();
            Assert.Equal(ScreenPaths.BestDeal, run.Shown[^1]);
            run.Close(ScreenPaths.BestDeal, all: true);
        }

        Assert.Equal(0, Profile.CreditBestDealMaxAchieved);
    }

    /// <summary>Its popup may close, and the balance begin anew, while the player still pays.</summary>
    [Fact]
    public void A_best_deal_brings_what_it_showed_however_long_the_payment_lasts()
    {
        Prepare("no credits", "was rich, lucky");
        // Two impressions are behind him, so closing this third one resets the highest balance in
        // the middle of the payment.
        Profile.SpecialOffers.Find(offer => offer._SpecialOfferId == "bestDeal")!._Impresions = 2;
        Offers.ActionNoCredits();
        var deal = PurchaseHelper.GetActualOfferBestDealProducts()[0];
        // Taken before the reset, as the amount granted must be the one shown with the old
        // balance.
        var (coins, shown) = (Profile.SoftCurrency, PurchaseHelper.GetCreditsValueByGameProductId(deal));
        Offers.BuySpecialOffer(deal.GameProductId, "bestDeal", null, null);
        run.Close(ScreenPaths.BestDeal, all: true);
        Assert.Equal(0, Profile.CreditBestDealMaxAchieved);
        Driver.RunSeconds(3);
        Assert.Equal(coins + shown, Profile.SoftCurrency);
    }

    private void Prepare(string moment, string player)
    {
        // The text is searched for words, and one may lie within another: "owed wheel" also
        // readies the free wheel, and "update reward" contains "update", which is why HasUpdate
        // excludes it.
        run.Draw(player.Contains("lucky"));
        run.Screen = moment == "city" ? ScreenPaths.City : player.Contains("machine") ? ScreenPaths.Machine : ScreenPaths.Lobby;
        run.IsTutorialRunning = player.Contains("tutorial");
        run.HasUpdateReward = player.Contains("update reward");
        run.HasUpdate = player.Contains("update") && !run.HasUpdateReward;
        // The levels lie on both sides of a limit: at 15 a start shows the welcome bonus and the
        // city nothing, at 17 both show offers.
        Profile.PlayerLevel = player.Contains("young") ? 15 : 17;
        if (player.Contains("wheel"))
            LuckySpin.SetReady();
        if (player.Contains("owed wheel"))
            Profile.OwedPurchases.Add(GameProductIds.OFFER_DEAL_OF_FUN_1);
        // The limit is looked up for level 17, the level of a player who isn't young; change both
        // together.
        if (player.Contains("was rich"))
            Profile.CreditBestDealMaxAchieved = 40 * LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(17, AllDefinitions.Economy.GeBestDealCreditsLimitIntervals());
        if (player.Contains("full piggy"))
            Profile.CreditsInPiggyBank = long.MaxValue / 2;
        if (player.Contains("vip"))
        {
            Profile.ProductsOwnedList.Add(new BoughtGameProductVO { BasePrice = 100 });
            VipService.Instance!.RecountAndSetStats();
        }

        foreach (var (name, slotId) in new[] { ("books", "SlotDefBooks"), ("devil", "SlotDefDevilNew"), ("angel", "SlotDefAngelNew") })
        {
            if (player.Contains(name))
                EconomyRun.OpenMachine(slotId);
        }

        // Tested before "event", which "live event" contains too; otherwise the day's event would
        // be started instead.
        if (player.Contains("live event"))
        {
            LiveOpsService.Instance.EventStartPopupID = "live";
            ProfileHelper.AddSoftCurrency(1_000_000_000, CurrencyDispatcher.DEFAULT);
        }
        else if (player.Contains("event"))
        {
            run.IsPopupOpen = true; // else it is told at once
            GameEventService.Instance!.Debug_NextEvent();
            run.IsPopupOpen = false;
        }
    }

    /// <summary>
    /// Turns the moment's word into the call or message that stands for it. A word without a case
    /// does nothing, so a new moment needs one here.
    /// </summary>
    private void Tell(string moment)
    {
        switch (moment)
        {
            case "start":
                Offers.ActionStartApplication();
                break;
            case "focus":
                Offers.ActionFocusedApplication();
                break;
            case "lobby":
                Offers.ActionEnterToMainScreen();
                break;
            case "city":
                Offers.ActionEnterToCityScreen();
                break;
            case "new event":
                Messages.Publish(ChannelID.NEW_GAME_EVENT);
                break;
            case "no credits":
                Offers.ActionNoCredits();
                break;
            case "shop":
                Offers.ActionShopClose();
                break;
            case "respin":
                Offers.ActionRespinButttonClick();
                break;
            case "piggy":
                // The return value says whether the bank was full, and it is checked with a full
                // and with an unfilled piggy.
                Assert.Equal(PiggyBankHelper.IsPiggyBankFull(), Offers.ActionPigyFull());
                break;
        }
    }
}
