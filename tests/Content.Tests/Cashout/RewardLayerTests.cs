/*
 * Drives the play cash layer in a running lobby or machine: a test sets the next answer of the
 * service by a code, asks for a reward through the controller, taps what appears, and then checks
 * balances, callbacks and whether touches are still blocked. Open and Answer prepare that state,
 * and GoOn, CloseEvent and TapAny move the game along whatever has opened. An answer is set before
 * the reward that is to receive it. The tests share the static controller and its balances, so
 * each works within one game that it disposes.
 */
using System.Globalization;
using Velmarin.Content.Tests.Lobby;
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Cashout;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Store;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Cashout;

/// <summary>The demonstration of play cash, with all answers of its service.</summary>
public sealed class RewardLayerTests
{
    /// <summary>
    /// The codes among which the random walk chooses; Answer checks that each one is acknowledged
    /// by its name.
    /// </summary>
    private static readonly string[] Answers = ["chance", "direct", "advert", "paid", "declined", "silent", "failed"];
    /// <summary>
    /// Names of the lobby objects that TapAny may tap while nothing covers the lobby, besides the
    /// GiftBox. Other buttons are left out, so that the walk does not wander off into a machine.
    /// </summary>
    private static readonly string[] Panels = ["PlayCash", "GiftCards", "DailyRewards", "Missions"];

    private static float Cash => CashoutCurrency.PayPal.Cash;

    private static CashoutController Controller => CashoutController.Instance;

    [Fact]
    public void Closed_it_leaves_no_trace()
    {
        // No code is run here, so the layer stays closed. The callback fails the test if it is
        // called at all, and FreeCoins, which Open expects to vanish, must still be there.
        using var game = new LobbyGame(44);
        Controller.PaypalReward("BigWinPP", () => Assert.Fail("paid"));
        Controller.ShowDailyLogin();
        game.Driver.RunSeconds(1);
        Assert.Null(Controller.Layer);
        Assert.Null(game.Driver.Find("RewardItems"));
        Assert.NotNull(game.Driver.Find("FreeCoins"));
    }

    /// <summary>The service fails, never answers, or is never asked because nobody knows where the player came from.</summary>
    [Theory]
    [InlineData(Mood.Fail, Mood.Succeed)]
    [InlineData(Mood.Silent, Mood.Succeed)]
    [InlineData(Mood.Succeed, Mood.Silent)]
    public void Without_its_service_the_game_goes_on_as_if_it_were_closed(Mood cash, Mood adverts)
    {
        // The run with the layer left closed is the measure: the other must show the same texts,
        // coins and experience, entry by entry.
        var closed = Play(_ => { });
        Assert.Equal(closed, Play(standIns =>
        {
            standIns.RewardCash.IsAllowed = true;
            (standIns.RewardCash.Mood, standIns.Adverts.Mood) = (cash, adverts);
        }));

        // Plays one fixed course and notes what a player could observe. A reward that is paid adds
        // "paid" to the list, which would set the two runs apart.
        static List<string> Play(Action<StandIns> setUp)
        {
            using var game = new LobbyGame(44, setUp: setUp);
            var driver = game.Driver;
            // Set after the start, so the mood given by setUp holds only while the game starts.
            // From here the advert behind FreeCoins must come in each run, or the tap on its Close
            // would find nothing.
            driver.World.Outside.StandIns!.Adverts.Mood = Mood.Succeed;
            List<string> seen = [.. driver.Texts()];
            Controller.PaypalReward("BigWinPP", () => seen.Add("paid"));
            Controller.ShowDailyLogin();
            driver.Tap("FreeCoins").WaitFor("AdvertCard/Close");
            driver.Run(2).Tap("AdvertCard/Close").RunSeconds(3);
            driver.Tap("sizzling").RunUntil(() => MasterEngine.Instance is { State: SpinState.Start }).RunSeconds(0.5);
            for (var spin = 0; spin < 3; spin++)
            {
                // The same planned symbols in each spin, so coins and experience cannot differ by
                // chance.
                LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [1, 4, 7, 6, 7, 2, 7, 5, 3, 3, 7, 1, 8, 6, 2] };
                MasterEngine.Instance!.SpinButtonClick();
                driver.Run(2).RunUntil(() => GoOn(driver));
                seen.Add($"{ProfileHelper.GetSoftCurrency()} {LobbyGame.Profile.ExpTotal}");
            }

            seen.AddRange(driver.Texts());
            Assert.Null(Controller.Layer);
            return seen;
        }
    }

    [Fact]
    public void The_first_play_cash_is_explained_once()
    {
        using var game = Open();
        var driver = game.Driver;
        // Open has marked the help as seen; without the mark the next reward has to explain
        // itself.
        driver.World.Storage.Secret.Delete("PP_HELP");
        Answer("direct");
        for (var i = 0; i < 2; i++)
        {
            Controller.PaypalReward("BigWinPP");
            driver.RunSeconds(1).Tap("RewardPopup/Panel/Get").RunSeconds(1);
            // Only the first pass may show the explanation. It is opened and left again before the
            // second reward, which then has to go without.
            Assert.Equal(i == 0, driver.Find("ShowCash") is not null);
            if (i == 0)
                driver.Tap("ShowCash").RunSeconds(1).Back().RunSeconds(1);
        }

        Assert.False(CashoutController.GetBlockTouch());
    }

    [Fact]
    public void Completed_missions_pay_once_also_without_a_popup()
    {
        using var game = Open();
        var driver = game.Driver;
        CashoutCurrency.PayPal.Account = "velma";
        // Fills in the wins and piggies that each day needs, so that all missions count as
        // completed before the panel is opened.
        for (var day = 1; day <= MissionDays.Count; day++)
        {
            MissionDays.SetMissionLevelDay(day);
            World.Current.Storage.Settings.Set($"day{day}win", MissionDays.WinsNeeded);
            World.Current.Storage.Settings.Set($"day{day}piggy", MissionDays.PiggiesNeeded(day));
        }

        driver.Tap("Missions").RunSeconds(1);
        Answer("declined");
        driver.Tap("Withdraw").RunSeconds(0.5);
        // A declined withdrawal must use nothing up: the balance stays 0 and the missions remain
        // open for the next try.
        Assert.Equal((0f, false), (Cash, MissionDays.IsWithdrawn));
        Answer("paid");
        // The button is kept as an object, since its state and its label are read after the
        // payment and it is tapped once more.
        var withdraw = driver.Object("Withdraw");
        driver.Tap(withdraw).RunSeconds(0.5);
        var paid = Cash;
        Assert.True(paid > 0);
        Assert.Equal((false, "0"), (withdraw.Get<Button>()!.Interactable, withdraw.GetInChildren<Label>()!.Text));
        driver.Tap(withdraw).RunSeconds(0.5);
        // The third tap hits a button that is no longer interactable, so the balance must not
        // grow.
        Assert.Equal(paid, Cash);
    }

    [Fact]
    public void Each_note_that_flies_to_the_balance_is_counted()
    {
        using var game = Open();
        Answer("paid");
        // Two rounds, because the counter must start afresh: if it went on from the first, the
        // second would end at 20 to 28 and not at 10 to 14.
        for (var time = 0; time < 2; time++)
        {
            Controller.PaypalReward("BigWinPP");
            var counter = Controller.Layer!.Cash.Collector._itemDisplayer;
            // Right after a reward is asked for, no note has arrived yet, so the badge must be
            // hidden, in the second round too.
            Assert.False(counter.Badge.Active);
            game.Driver.RunSeconds(3.9);
            Assert.InRange(int.Parse(counter._itemDisplay.Text, CultureInfo.InvariantCulture), 10, 14);
        }
    }

    [Fact]
    public void The_coins_of_the_hour_are_paid_once_and_seen()
    {
        using var game = Open();
        var driver = game.Driver;
        var coins = ProfileHelper.GetSoftCurrency();
        driver.Tap("DailyRewards").RunSeconds(1);
        var collect = driver.Object("HourReward/Collect");
        // Two taps on the same object, as by an impatient hand, may bring 10,000 only once.
        driver.Tap(collect).Tap(collect).RunSeconds(4);
        driver.Back().RunSeconds(2);
        // Compares the wallet and the number on the screen with the same sum, so a payment that
        // the lobby does not show fails as well.
        Assert.Equal((coins + 10_000, coins + 10_000), (ProfileHelper.GetSoftCurrency(), LobbyGame.ShownCoins));
    }

    [Fact]
    public void The_lobby_tells_news_and_marks_completed_days()
    {
        using var game = Open();
        var driver = game.Driver;
        driver.RunSeconds(1.2);
        var news = driver.Object("RewardItems").Get<RewardLobbyItems>()!;
        // The first digit of the minutes runs from 1 to 5: 9:10 and 23:59 match, 9:05 does not.
        Assert.Matches(@"^\S+ cashouts 1000\$ at \d{1,2}:[1-5]\d$", news.ReminderText.Text);

        World.Current.Storage.Settings.Set("day1win", MissionDays.WinsNeeded);
        World.Current.Storage.Settings.Set("day1piggy", MissionDays.PiggiesNeeded(1));
        // The settings alone do not change the mark; it appears with UnlockMissionLevel, and then
        // for the first day only.
        Assert.False(news.DaysCompleted[0].Active);
        Controller.UnlockMissionLevel(1);
        Assert.Equal([true, false, false], news.DaysCompleted.Select(day => day.Active));

        foreach (var button in (string[])["DailyRewards", "DailyMissions"])
        {
            driver.Tap(button).RunSeconds(1);
            Assert.True(CashoutController.GetBlockTouch());
            driver.Back().RunSeconds(1);
        }

        // Closing the layer while the lobby is shown must take its buttons away at once, without a
        // restart.
        RewardLayerCode.Run("close");
        driver.RunSeconds(0.5);
        Assert.Null(driver.Find("DailyRewards"));
    }

    [Fact]
    public void Each_reward_is_paid_once_however_it_is_answered()
    {
        using var game = Open();
        var driver = game.Driver;
        var paid = 0;

        // The count of payments runs through the whole test: 1 for the first popup, 2 for the one
        // that waited, 3 for the answer "paid", still 3 when declined, and 4 with the advert.
        Answer("direct");
        Controller.PaypalReward("BigWinPP", () => paid++);
        Controller.AmazonReward("NewSlotAM", () => paid++); // waits
        driver.RunSeconds(1);
        Assert.Contains("Demonstration: no real payouts", driver.Texts());
        var collect = driver.Object("RewardPopup/Panel/Get");
        // The second tap comes before the popup has gone and must not pay again; nor may it
        // collect the reward that waits, or the count would be 2.
        driver.Tap(collect).Tap(collect).RunSeconds(0.5);
        Assert.Equal(1, paid);
        var first = Cash;
        Assert.InRange(first, 0.05f, 0.6f);
        driver.RunSeconds(2);
        driver.Tap("RewardPopup/Panel/Get").RunSeconds(2);
        // The second reward calls back but leaves the PayPal balance alone, for it belongs to the
        // other currency.
        Assert.Equal((2, first), (paid, Cash));

        Answer("paid");
        Controller.PaypalReward("BigWinPP", () => paid++);
        // No time passes between asking and checking: "paid" calls back at once and "declined"
        // does not call back at all.
        Assert.Equal(3, paid);
        Answer("declined");
        Controller.PaypalReward("BigWinPP", () => paid++);
        Assert.Equal(3, paid);

        Answer("advert");
        Controller.PaypalReward("BigWinPP", () => paid++);
        driver.RunSeconds(1).Tap("GetWithAd").RunSeconds(0.5);
        driver.WaitFor("AdvertCard/Close");
        driver.Run(2);
        Assert.Equal(4, paid); // also if the game ends now
        driver.Tap("AdvertCard/Close").RunSeconds(1);
        Assert.False(CashoutController.GetBlockTouch());
        Assert.NotNull(driver.Find("Lobby"));
    }

    [Fact]
    public void An_advert_that_comes_at_last_pays_also_over_the_notice_that_there_is_none()
    {
        using var game = Open();
        var (driver, paid) = (game.Driver, 0);
        Answer("advert");
        var adverts = driver.World.Outside.StandIns!.Adverts;
        adverts.Mood = Mood.Fail;
        Controller.PaypalReward("BigWinPP", () => paid++);
        // The advert fails, and four seconds later the notice must be on the screen while the
        // reward is still unpaid.
        driver.RunSeconds(1).Tap("GetWithAd").RunSeconds(4);
        Assert.Contains("There is no video right now", string.Join(' ', driver.Texts()));
        adverts.Mood = Mood.Succeed;
        driver.RunSeconds(0.2).Tap("GetWithAd").WaitFor("AdvertCard/Close");
        driver.Run(2);
        // Paid while the advert is still open; the test never closes it.
        Assert.Equal(1, paid);
    }

    [Fact]
    public void A_declined_reward_covers_the_game_until_its_advert_has_gone()
    {
        using var game = Open();
        var driver = game.Driver;
        Answer("advert");
        Controller.PaypalReward("BigWinPP");
        // Going back does not spare the player the advert here: it comes all the same, and touches
        // must stay blocked beneath it until it is closed.
        driver.RunSeconds(1).Back().WaitFor("AdvertCard/Close");
        Assert.True(CashoutController.GetBlockTouch());
        driver.RunSeconds(1).Tap("AdvertCard/Close").RunSeconds(1);
        Assert.False(CashoutController.GetBlockTouch());
    }

    [Fact]
    public void A_balance_is_ordered_once_and_then_the_gifts_are_open()
    {
        using var game = Open();
        var driver = game.Driver;
        // Puts 12 on the balance without a popup; the same 12 must turn up in the stored order
        // below, while the balance falls to 0.
        driver.World.Outside.RewardCash.Collect(new("PayPal", "", true, RewardPick.Direct, 12, ""));
        driver.Tap("PlayCash").RunSeconds(1).Tap("PayoutOrder/Panel/Cashout").RunSeconds(1);
        driver.Tap("Confirm").RunSeconds(0.2);
        // Confirming with nothing typed must be refused, and the form has to stay open for the
        // typing that follows.
        Assert.Contains("PayPal account cannot be empty", driver.Texts());
        driver.Feed(new(InputKind.Text, Text: " velma ")).Type(Key.Tab); // the caret waits in the field
        driver.Feed(new(InputKind.Text, Text: " velma ")).Type(Key.Enter).RunSeconds(1);
        // Typed twice with a Tab between, and with blanks around it, the name must be stored once
        // and trimmed.
        Assert.Equal("velma", CashoutCurrency.PayPal.Account);

        var order = driver.Object("PayoutOrder/Panel/Cashout");
        // The second tap must not place another order or disturb the first, which keeps its value
        // of 12.
        driver.Tap(order).Tap(order).RunSeconds(1);
        Assert.Equal(0, Cash);
        Assert.Equal(12, CashoutDataItem24h.Load(CashoutCurrency.PayPal)!.Value);
        Assert.NotNull(driver.Find("PaypalList"));
        driver.Back().RunSeconds(1);
        Assert.NotNull(driver.Find("Lobby"));
    }

    [Theory]
    [InlineData("direct")]
    [InlineData("paid")]
    [InlineData("declined")]
    public void An_advert_breaks_the_piggy_whatever_the_service_answers(string answer)
    {
        using var game = Open();
        var driver = game.Driver;
        // Each pass adds what the bank already holds: 100 would become 200, then 400. The loop
        // therefore needs a bank that does not start empty.
        while (!PiggyBankHelper.IsPiggyBankFull())
            PiggyBankHelper.AddCreditsToPiggy(LobbyGame.Profile.CreditsInPiggyBank);
        Answer(answer);
        ScreenHolder.Instance.ShowScreen<PigyFullPopupView>();
        driver.RunSeconds(1);
        var coins = ProfileHelper.GetSoftCurrency();
        driver.Tap("Free").RunSeconds(0.5);
        driver.WaitFor("AdvertCard/Close");
        driver.Run(2);
        // The coins must arrive while the advert is still open. They are then read anew, and the
        // last check demands that closing it and breaking the piggy add nothing more.
        Assert.True(ProfileHelper.GetSoftCurrency() > coins);
        coins = ProfileHelper.GetSoftCurrency();
        driver.Tap("AdvertCard/Close").RunSeconds(1);
        // Only this answer opens a popup that has to be collected before the piggy breaks.
        if (answer == "direct")
            driver.Tap("RewardPopup/Panel/Get").RunSeconds(1);
        Assert.NotNull(driver.Find("PiggyCrash"));
        driver.WaitFor("PurchaseReward");
        Assert.Equal(coins, ProfileHelper.GetSoftCurrency());
    }

    /// <summary>Covered at any moment, a spin rests and then goes on to its end.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.9)]
    [InlineData(2.2)]
    public void A_covered_spin_goes_on(double seconds)
    {
        using var game = new MachineGame("sizzling");
        // Open() prepares a lobby, and this test plays in a machine, so the layer is opened here
        // and the help marked as seen further down.
        RewardLayerCode.Run("open");
        game.Driver.Run(5);
        Answer("direct");
        game.Plan(1, 4, 7, 6, 7, 2, 7, 5, 3, 3, 7, 1, 8, 6, 2);
        game.Driver.World.Storage.Secret.Set("PP_HELP", 1);
        var coins = MachineGame.Coins;
        game.Engine.SpinButtonClick();
        game.Driver.RunSeconds(seconds);
        // Covers the machine after 0.1, 0.9 or 2.2 seconds, and so at three different points of
        // the spin. It then stays covered for four seconds.
        Controller.PaypalReward("FlyPP");
        game.Driver.RunSeconds(4);
        // From now on rewards are refused, so that none opened by the spin itself holds up its
        // end.
        Answer("declined");
        game.Driver.RunUntil(() => GoOn(game.Driver));
        Assert.True(MachineGame.Coins > coins);
        game.Driver.RunSeconds(2);
        game.Engine.SpinButtonClick();
        game.Driver.Run(2);
        // A machine that merely looks at rest would ignore this click; leaving Start proves that
        // it can be played again.
        Assert.NotEqual(SpinState.Start, game.Engine.State);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_is_answered_and_tapped_the_lobby_stays_playable(ulong seed)
    {
        using var game = Open();
        var driver = game.Driver;
        // The walk is random but repeatable: a failing seed and step can be run again.
        var chance = new RandomSource(seed);
        for (var i = 0; i < 600; i++)
        {
            // The upper bound is left out, as with the array index below, so the numbers are 0 to
            // 9. A 4 while nothing blocks touches falls through to the default, which makes a tap
            // of six numbers in ten, or of five while a layer is open.
            switch (chance.Int(0, 10))
            {
                case 0:
                    Answer(Answers[chance.Int(0, Answers.Length)]);
                    break;
                case 1:
                    World.Current.Storage.Secret.Delete("PP_HELP"); // it is explained again
                    Controller.PaypalReward("BigWinPP");
                    break;
                case 2:
                    Controller.AmazonReward("NewSlotAM");
                    break;
                case 3:
                    driver.Skip(TimeSpan.FromHours(chance.Int(0, 30)));
                    break;
                case 4 when CashoutController.GetBlockTouch():
                    driver.Back();
                    break;
                default:
                    TapAny(driver, chance);
                    break;
            }

            driver.RunSeconds(chance.Float(0.05f, 0.7f));
            // After each step the player must have something to act on: the lobby, a layer or an
            // event.
            Assert.True(driver.Find("Lobby") is not null || CashoutController.GetBlockTouch() || IsEventOpen(), $"An empty screen after step {i}");
            CloseEvent(driver);
        }

        // Declining comes first, so that leaving one reward does not bring the next. The loop then
        // goes back and closes adverts until nothing is open; its limit of 20 turns an endless
        // chain into a failure below.
        Answer("declined");
        for (var i = 0; i < 20 && (CashoutController.GetBlockTouch() || driver.Find("AdvertCard") is not null); i++)
        {
            driver.Back().RunSeconds(6);
            if (driver.Find("AdvertCard/Close") is { } close)
                driver.Tap(close);
            driver.RunSeconds(1);
        }

        CloseEvent(driver);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
        // An empty list of popups is not enough: a machine must really open.
        driver.Tap("sizzling").RunUntil(() => MasterEngine.Instance is not null);
    }

    /// <summary>Collects whatever opens, until the machine rests.</summary>
    private static bool GoOn(Driver driver)
    {
        // Used as the condition of RunUntil, this presses at each check and does not just look. A
        // machine at rest under an open reward does not count as finished.
        MachineGame.PressOn(driver, "RewardPopup/Panel/Get", "Panel/Collect");
        return MasterEngine.Instance!.State == SpinState.Start && !CashoutController.GetBlockTouch();
    }

    /// <summary>The hours bring new events, which announce themselves.</summary>
    private static void CloseEvent(Driver driver)
    {
        // Under an open layer the event is left alone and closed after a later step, since closing
        // all popups would take the layer into account too.
        if (!CashoutController.GetBlockTouch() && IsEventOpen())
            ScreenHolder.Instance.CloseAllPopups();
        driver.Run();
    }

    private static bool IsEventOpen() => ScreenHolder.Instance.openedPopups.Any(popup => popup.Screen is GameEventStartPopup);

    /// <summary>
    /// Gives a lobby with the layer open and its help marked as seen, so that no explanation comes
    /// between a reward and its popup. Tests about the help delete the mark again. The caller
    /// disposes the game.
    /// </summary>
    private static LobbyGame Open()
    {
        var game = new LobbyGame(44);
        Assert.Equal("Reward layer: open", RewardLayerCode.Run("open"));
        game.Driver.RunSeconds(0.5);
        Assert.Null(game.Driver.Find("FreeCoins"));
        game.Driver.World.Storage.Secret.Set("PP_HELP", 1);
        return game;
    }

    /// <summary>
    /// The answer holds for the rewards that follow until another is set. A misspelt name fails
    /// here and not later in the test.
    /// </summary>
    private static void Answer(string answer) => Assert.Equal($"Reward answers: {answer}", RewardLayerCode.Run(answer));

    /// <summary>Something of the layer, or of an advert over it.</summary>
    private static void TapAny(Driver driver, RandomSource chance)
    {
        var found = new List<Widget>();
        driver.World.Scene.FindAll(found);
        // Asks for the topmost thing first: an advert lies over the layer, and the layer over the
        // lobby. In another order the walk would tap widgets that are covered.
        if (driver.Find("AdvertCard") is { } advert)
            found.RemoveAll(item => !IsBelow(item.Object, advert));
        else if (CashoutController.GetBlockTouch())
            found.RemoveAll(item => !IsBelow(item.Object, Controller.Layer!.Current!.Object));
        else
            found.RemoveAll(item => !Panels.Contains(item.Object.Name) && item.Object.Name != "GiftBox");
        found.RemoveAll(item => !item.Interactable);
        // With nothing to tap, the step passes without doing anything.
        if (found.Count > 0)
            driver.Tap(found[chance.Int(0, found.Count)].Object);
    }

    /// <summary>
    /// Climbs from the item to the root; the top itself counts as below itself, so a panel that can
    /// be tapped is kept.
    /// </summary>
    private static bool IsBelow(SceneObject item, SceneObject top)
    {
        for (var up = item; up is not null; up = up.Parent)
        {
            if (up == top)
                return true;
        }

        return false;
    }
}
