/*
 * Plays the lucky wheel, the deal of fun and the joker's share, with the stress on who owns a win
 * at which moment. A win is noted in UnpaidWheelWins as soon as the spin is drawn and moves to the
 * coins when the win window is collected or closed. A paid spin that hasn't been had stays in
 * OwedPurchases and brings its wheel back. Buy, LeaveDealOfFun and Collect carry a test through
 * these stages in that order, while FieldUnderPointer reads the result off the wheel's angle.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;
using Velmarin.Game.SystemPopups;
using Velmarin.Game.Wheels;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>The lucky wheel, the bought one and the joker friend, played from the lobby.</summary>
public sealed class WheelTests : IDisposable
{
    private readonly LobbyGame game = new(level: 12);

    private static long Coins => ProfileHelper.GetSoftCurrency();
    private static UserProfileVo Profile => LobbyGame.Profile;
    private Driver Driver => game.Driver;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(ScreenPaths.Lobby)]
    [InlineData(ScreenPaths.City)]
    public void A_free_spin_pays_what_stands_under_the_pointer_and_comes_back(string screen)
    {
        ScreenHolder.Instance.ShowScreen(screen);
        Driver.RunSeconds(2);
        // The wheel may play its own music, so the track of the screen below is remembered and
        // must be back at the end.
        var (coins, music) = (Coins, SoundModelNew.Instance!.MusicAskedFor!.Id);
        var place = Driver.Object("FreeSpin").Middle;
        Driver.Tap(place).Run(3).Tap(place).RunSeconds(0.3); // the second tap isn't meant for SPIN, which lies there
        Assert.False(LuckySpin.IsReady()); // used up before the wheel turns
        var wheel = Driver.Object("LuckyWheelPopup").Get<LuckyWheelPopUpView>()!;
        Driver.Tap("Content/Spin").Back(); // too early: the press counts once the wheel stands there
        // Neither the back key pressed while the wheel rolls in nor this one during the turn may
        // close it.
        Driver.RunUntil(() => wheel._WheelEngine.m_isSpining, atMost: 2).Back().RunUntil(() => !wheel._WheelEngine.m_isSpining);

        var prize = ProfileHelper.GetIncomeCreditsLuckyWheelById(1, false); // where a new player's first spin stops
        Assert.Equal(prize, Profile.UnpaidWheelWins); // a kill before it is collected loses nothing
        // Three things have to agree: the field where the wheel stands, the win it announces and,
        // below, the text painted on the field.
        Assert.Equal((1, prize), (FieldUnderPointer(wheel._WheelEngine), wheel._WinCredits));
        Assert.Equal(StringHelper.FormatNumberToShortString(prize), wheel.Parts.FieldTexts[0].Text);
        Collect();
        Assert.Equal((coins + prize, 0, 1), (Coins, Profile.UnpaidWheelWins, Profile.SpinCollected));
        Assert.Empty(ScreenHolder.Instance.openedPopups);

        Assert.Equal(music, SoundModelNew.Instance.MusicAskedFor!.Id);
        // The wait is twenty hours from the spin, and less than a minute of it has gone.
        Assert.StartsWith("19:59:", Driver.Text("Respin"));
        Driver.Skip(TimeSpan.FromHours(20));
        TimeManager.Instance.SynchServerTime(Driver.Now); // as after a sleep
        Driver.RunSeconds(1);
        ScreenHolder.Instance.CloseAllPopups(); // the next day's event
        Assert.NotNull(Driver.Find("FreeSpin"));
    }

    [Fact]
    public void A_paid_spin_belongs_to_the_player_from_the_draw_on_and_the_joker_adds_his_part()
    {
        JokerFriend.Activate();
        // Uses up the free turn, so that the lobby offers the paid one and the button carries a
        // price.
        LuckySpin.Take();
        var coins = Coins;
        Driver.RunSeconds(0.1).Tap("Respin").RunSeconds(2);
        Assert.Contains("$", Driver.Text("Content/Spin"));
        Driver.Tap("Content/Spin").WaitFor("PurchaseDialog/Panel/Cancel");
        Driver.RunSeconds(1).Tap("PurchaseDialog/Panel/Cancel").RunSeconds(1);
        // After the cancel nothing is paid, nothing is owed and no turn is counted.
        Assert.Equal((coins, 0), (Coins + Profile.UnpaidWheelWins, Profile.SpinCollected));

        Buy();
        var prize = Profile.UnpaidWheelWins;
        Assert.Equal(ProfileHelper.GetIncomeCreditsLuckyWheelById(1, false), prize);
        // The draw settles the purchase: the debt is now the win and no longer a spin.
        Assert.Empty(Profile.OwedPurchases);
        Collect();
        // The joker's part, a fifth of the basic hourly income, is added on collecting and isn't
        // in the noted win. A win of 100,000 with an hourly income of 50,000 brings 110,000.
        Assert.Equal((coins + prize + ProfileHelper.GetIncomecHourlyCreditsBasic() / 5, 0), (Coins, Profile.UnpaidWheelWins));
    }

    [Fact]
    public void A_tier_that_is_reached_with_a_paid_spin_counts_for_it()
    {
        // One short of the first tier, so the price of the spin itself carries the player over the
        // border. Its 3 percent must already count for this draw: 100,000 becomes 103,000.
        Profile.ProductsOwnedList.Add(new() { BasePrice = VipService.Instance!.VipTiers[1].PriceCumulative - 1 });
        LuckySpin.Take();
        Driver.RunSeconds(0.1).Tap("Respin").RunSeconds(2);
        Buy();
        Assert.Equal((long)Math.Round(1.03 * ProfileHelper.GetIncomeCreditsLuckyWheelById(1, false)), Profile.UnpaidWheelWins);
    }

    [Fact]
    public void A_paid_wheel_can_be_left_while_it_rolls_in_and_an_early_press_buys_nothing_then()
    {
        LuckySpin.Take();
        // An early press is remembered until the wheel stands there, so leaving has to drop it
        // too. Otherwise the dialog would turn up within the next three seconds.
        Driver.RunSeconds(0.1).Tap("Respin").RunSeconds(0.5).Tap("Content/Spin").Back();
        Assert.Empty(ScreenHolder.Instance.openedPopups);
        Driver.RunSeconds(3);
        Assert.Null(Driver.Find("PurchaseDialog"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_deal_of_fun_that_was_left_after_its_spin_pays_and_closes_nothing_else(bool isWinClosedFromOutside)
    {
        var coins = Coins;
        var prize = LeaveDealOfFun();
        // Another window is opened before the win appears. Closing the win, by its button or by
        // force, must take away that window alone and leave the options open.
        ScreenHolder.Instance.ShowScreen<OptionsPopupView>();
        Driver.WaitFor("WheelWin");
        if (isWinClosedFromOutside)
            ScreenHolder.Instance.CloseLastPopup(forceClose: true);
        else
            Collect();

        Assert.Equal((coins + prize, 0), (Coins, Profile.UnpaidWheelWins));
        Assert.True(prize > 0 && Assert.Single(ScreenHolder.Instance.openedPopups).IsScreen<OptionsPopupView>());
    }

    [Theory]
    [InlineData(GameProductIds.LUCKY_WHEEL_RESPIN_1, "LuckyWheelPopup")]
    [InlineData(GameProductIds.OFFER_DEAL_OF_FUN_1, "DealOfFunPopup")]
    public void A_spin_that_was_paid_but_not_had_comes_in_the_lobby(string product, string popup)
    {
        // Puts the debt into the profile by hand, as if an earlier run had ended after the
        // payment, and then reports the entry to the lobby, which has to bring the matching wheel.
        Profile.OwedPurchases.Add(product);
        GameActionListenerManager.Instance.ActionEnterToMainScreen();
        Driver.WaitFor(popup);
        Driver.RunSeconds(2);
        Assert.DoesNotContain("$", Driver.Text("Content/Spin"));
        Driver.Tap("Content/Spin").Run(2);
        // The debt goes and the win is noted within the same short run, so the player is never
        // left without both.
        Assert.Empty(Profile.OwedPurchases);
        Assert.True(Profile.UnpaidWheelWins > 0);
        Assert.True(LuckySpin.IsReady()); // the free one is still there
    }

    [Fact]
    public void A_wheel_that_was_left_during_the_payment_comes_back_for_its_spin()
    {
        ScreenHolder.Instance.ShowScreen<DealOfFunPopUpView>();
        Driver.RunSeconds(1).Tap("Content/Spin").WaitFor("PurchaseDialog/Panel/Buy");
        // Closes the wheel while the store's dialog is still open. The payment must then bring the
        // wheel back by itself, with the purchase still owed and no price on the button.
        ScreenHolder.Instance.CloseAllPopups();
        Driver.RunSeconds(1).Tap("PurchaseDialog/Panel/Buy").WaitFor("DealOfFunPopup");
        Assert.Single(Profile.OwedPurchases);
        Assert.Equal("<size=50>SPIN</size>", Driver.Text("Content/Spin"));
    }

    /// <summary>The percentages are those of the tier's table.</summary>
    [Fact]
    public void A_gold_player_gets_his_bonus_with_a_pack_and_a_wheel()
    {
        Profile.ProductsOwnedList.Add(new() { BasePrice = 250 });
        // Comes after the purchase, because the recount has to include it. Taking its result as
        // claimed keeps the tier windows from covering the shop.
        Profile.VipServiceData!.LastClaimedIndex = VipService.Instance!.RecountAndSetStats();
        ShopBonus.Collected(); // no hint leads to it then
        var coins = Coins;
        // A pack gets 20 percent more and the wheel below 15: 1,000,000 coins become 1,200,000 or
        // 1,150,000.
        var pack = (long)Math.Round(1.2 * PurchaseHelper.GetCreditsValueByGameProductId(GameProductIds.SHOP_ITEM_2));
        Driver.Tap("BuyCoins").WaitFor("Pack2/Buy");
        Driver.RunSeconds(1).Tap("Pack2/Buy").WaitFor("PurchaseDialog/Panel/Buy");
        Driver.RunSeconds(1).Tap("PurchaseDialog/Panel/Buy").WaitFor("PurchaseReward");
        Assert.Equal(coins + pack, Coins);

        ScreenHolder.Instance.CloseAllPopups();
        coins = Coins;
        var prize = (long)Math.Round(1.15 * ProfileHelper.GetIncomeCreditsLuckyWheelById(1, false));
        Driver.RunSeconds(1).Tap("FreeSpin").RunSeconds(2).Tap("Content/Spin").WaitFor("WheelWin");
        Driver.RunSeconds(2);
        Assert.Contains($"${prize:#,##0}", Driver.Texts());
        Collect();
        Assert.Equal((coins + prize, 0), (Coins, Profile.UnpaidWheelWins));
    }

    [Fact]
    public void A_win_is_shown_and_paid_though_its_wheel_was_opened_anew()
    {
        var coins = Coins;
        var prize = LeaveDealOfFun();
        // Opens the same kind of wheel again before the win window has come. The fresh wheel must
        // neither swallow the win nor pay it twice.
        ScreenHolder.Instance.ShowScreen<DealOfFunPopUpView>();
        Collect();
        Assert.Equal((coins + prize, 0), (Coins, Profile.UnpaidWheelWins));
    }

    [Fact]
    public void A_free_wheel_that_is_closed_from_outside_gives_its_turn_back()
    {
        Driver.Tap("FreeSpin").RunSeconds(2);
        // Closed before SPIN was pressed, so the turn that was used up on opening is given back.
        // After a press, as below, the turn stays spent.
        ScreenHolder.Instance.CloseAllPopups();
        Assert.True(LuckySpin.IsReady());
        Driver.RunSeconds(1).Tap("FreeSpin").RunSeconds(2).Tap("Content/Spin").Run();
        ScreenHolder.Instance.CloseAllPopups();
        Assert.False(LuckySpin.IsReady()); // it turns
    }

    /// <summary>A player who looks and looks but doesn't buy is asked for less.</summary>
    [Fact]
    public void A_deal_of_fun_costs_what_its_own_show_makes_it_cost()
    {
        (Profile.PlayerPurchaseTier, Profile.ImpressionsToDecreasePurchaseTier, Profile.ImpressionBuySomethingCounter) = (20, 1, 1_000);
        // One impression is enough to lower the tier here, and showing the wheel is that
        // impression. The wheel must therefore choose its product after counting itself, or it
        // would ask the older price.
        var before = PurchaseHelper.GetActualDealOfFunProducts()[0].GameProductId;
        var wheel = ScreenHolder.Instance.ShowScreen<DealOfFunPopUpView>()!;
        Assert.NotEqual(before, wheel.m_GameProductId);
        Assert.Equal(PurchaseHelper.GetActualDealOfFunProducts()[0].GameProductId, wheel.m_GameProductId);
    }

    [Fact]
    public void Ten_thousand_turns_stop_on_the_told_field_and_as_often_as_the_weights_say()
    {
        var wheel = ScreenHolder.Instance.ShowScreen<DealOfFunPopUpView>()!._WheelEngine;
        // Removes the popup's own listener, so that no win window or payment follows the ten
        // thousand turns.
        wheel._SIGNAL_COMPLETED.Clear();
        var told = 0;
        wheel._SIGNAL_COMPLETED.Add(id => told = id);
        Driver.RunSeconds(3);
        // The wheel is taken out of the tree before the screen holder is switched off, as it would
        // otherwise be inactive along with it.
        wheel.Object.SetParent(null); // without the rest of the game
        ScreenHolder.Instance.Object.Active = false;
        Profile.SpinCollected = 4; // from here on all fields are alike
        Driver.FramesLeft = 1_000_000;

        // Ids run from 1 to 10, so index 0 stays empty and is skipped below.
        var counts = new int[11];
        for (var turn = 0; turn < 10_000; turn++)
        {
            wheel.Spin();
            // Large time steps keep the number of frames low; the wheel must stop exactly on its
            // field even so.
            while (wheel.m_isSpining)
                Driver.Run(delta: 0.7);
            Assert.Equal(told, FieldUnderPointer(wheel));
            counts[told]++;
        }

        // Ten equal fields in 10,000 turns give 1,000 each. The standard deviation is the root of
        // 10,000 * 0.1 * 0.9, which is 30, and five of them make 150.
        Assert.All(counts.Skip(1), count => Assert.InRange(count, 850, 1150)); // five standard deviations
    }

    /// <summary>
    /// Turns the wheel's angle back into a field number. With ten fields of 36 degrees, a local
    /// angle of -72 gives 72 * 10 / 360 = 2. At 350 degrees the rounding gives 10, and the
    /// remainder brings that back to field 0.
    /// </summary>
    private static int FieldUnderPointer(WheelEngine wheel)
    {
        var fields = wheel._Ids.Count;
        return wheel._Ids[(int)MathF.Round(Angles.To360(-wheel.BodyWheel.LocalAngle) * fields / 360) % fields];
    }

    /// <summary>
    /// Needs an open wheel and no win outstanding, since it runs until a win is noted and would
    /// otherwise return at once. The wheel still turns at that point.
    /// </summary>
    private void Buy()
    {
        Driver.Tap("Content/Spin").WaitFor("PurchaseDialog/Panel/Buy");
        Driver.RunSeconds(1).Tap("PurchaseDialog/Panel/Buy").RunUntil(() => Profile.UnpaidWheelWins > 0, atMost: 3);
    }

    /// <summary>Buys a spin and leaves the wheel as soon as it has stopped; answers what it owes.</summary>
    private long LeaveDealOfFun()
    {
        var wheel = ScreenHolder.Instance.ShowScreen<DealOfFunPopUpView>()!;
        Driver.RunSeconds(1);
        Buy();
        // Back comes right when the wheel stops, before its win window is shown, so the win stays
        // owed and the window has to follow by itself.
        Driver.RunUntil(() => !wheel._WheelEngine.m_isSpining).Back();
        return Profile.UnpaidWheelWins;
    }

    /// <summary>
    /// Waits for the window wherever it comes from, gives it two seconds to settle and runs once
    /// more after the tap, so that the coins are booked when a test reads them.
    /// </summary>
    private void Collect()
    {
        Driver.WaitFor("WheelWin");
        Driver.RunSeconds(2).Tap("WheelWin/Panel/Collect").Run();
    }
}
