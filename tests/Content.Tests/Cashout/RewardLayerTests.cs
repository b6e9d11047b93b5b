using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Cashout;
using Velmarin.Game.Screens;
using Velmarin.Game.Store;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Wallet;

namespace Velmarin.Tests;

/// <summary>The demonstration of play cash, with all answers of its service.</summary>
public sealed class RewardLayerTests
{
    private static readonly string[] Answers = ["chance", "direct", "advert", "paid", "declined", "silent", "failed"];
    private static readonly string[] Panels = ["PlayCash", "GiftCards", "DailyRewards", "Missions"];

    private static float Cash => CashoutCurrency.PayPal.Cash;

    private static CashoutController Controller => CashoutController.Instance;

    [Fact]
    public void Closed_it_leaves_no_trace()
    {
        using var game = new LobbyGame(44);
        Controller.PaypalReward("BigWinPP", () => Assert.Fail("paid"));
        Controller.ShowDailyLogin();
        game.Driver.RunSeconds(1);
        Assert.Null(Controller.Layer);
        Assert.Null(game.Driver.Find("RewardItems"));
        Assert.NotNull(game.Driver.Find("FreeCoins"));
    }

    [Fact]
    public void The_lobby_tells_news_and_marks_completed_days()
    {
        using var game = Open();
        var driver = game.Driver;
        driver.RunSeconds(1.2);
        var news = driver.Object("RewardItems").Get<RewardLobbyItems>()!;
        Assert.Matches(@"^\S+ cashouts 1000\$ at \d{1,2}:[1-5]\d$", news.ReminderText.Text);

        World.Current.Storage.Settings.Set("day1win", MissionDays.WinsNeeded);
        World.Current.Storage.Settings.Set("day1piggy", MissionDays.PiggiesNeeded(1));
        Assert.False(news.DaysCompleted[0].Active);
        Controller.UnlockMissionLevel(1);
        Assert.Equal([true, false, false], news.DaysCompleted.Select(day => day.Active));

        foreach (var button in (string[])["DailyRewards", "DailyMissions"])
        {
            driver.Tap(button).RunSeconds(1);
            Assert.True(CashoutController.GetBlockTouch());
            driver.Back().RunSeconds(1);
        }

        TesterCommands.All["rewardlayer"]("close");
        driver.RunSeconds(0.5);
        Assert.Null(driver.Find("DailyRewards"));
    }

    [Fact]
    public void Each_reward_is_paid_once_however_it_is_answered()
    {
        using var game = Open();
        var driver = game.Driver;
        var paid = 0;

        Answer("direct");
        Controller.PaypalReward("BigWinPP", () => paid++);
        Controller.AmazonReward("NewSlotAM", () => paid++); // waits
        driver.RunSeconds(1);
        Assert.Contains("Demonstration: no real payouts", driver.Texts());
        var collect = driver.Object("RewardPopup/Panel/Get");
        driver.Tap(collect).Tap(collect).RunSeconds(0.5);
        Assert.Equal(1, paid);
        var first = Cash;
        Assert.InRange(first, 0.05f, 0.6f);
        driver.RunSeconds(2);
        driver.Tap("RewardPopup/Panel/Get").RunSeconds(2);
        Assert.Equal((2, first), (paid, Cash));

        Answer("paid");
        Controller.PaypalReward("BigWinPP", () => paid++);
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
    public void A_balance_is_ordered_once_and_then_the_gifts_are_open()
    {
        using var game = Open();
        var driver = game.Driver;
        driver.World.Outside.RewardCash.Collect(new("PayPal", "", true, RewardPick.Direct, 12, ""));
        driver.Tap("PlayCash").RunSeconds(1).Tap("PayoutOrder/Panel/Cashout").RunSeconds(1);
        driver.Tap("Confirm").RunSeconds(0.2);
        Assert.Contains("PayPal account cannot be empty", driver.Texts());
        foreach (var field in (string[])["Account", "AccountAgain"])
            driver.Object("PayoutAccount/Panel/" + field).Get<InputField>()!.Text = " velma ";
        driver.Tap("Confirm").RunSeconds(1);
        Assert.Equal("velma", CashoutCurrency.PayPal.Account);

        var order = driver.Object("PayoutOrder/Panel/Cashout");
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
        while (!PiggyBankHelper.IsPiggyBankFull())
            PiggyBankHelper.AddCreditsToPiggy(LobbyGame.Profile.CreditsInPiggyBank);
        Answer(answer);
        ScreenHolder.Instance.ShowScreen<PigyFullPopupView>();
        driver.RunSeconds(1);
        var coins = ProfileHelper.GetSoftCurrency();
        driver.Tap("Free").RunSeconds(0.5);
        driver.WaitFor("AdvertCard/Close");
        driver.Run(2);
        Assert.True(ProfileHelper.GetSoftCurrency() > coins);
        coins = ProfileHelper.GetSoftCurrency();
        driver.Tap("AdvertCard/Close").RunSeconds(1);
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
        TesterCommands.All["rewardlayer"]("open");
        game.Driver.Run(5);
        Answer("direct");
        game.Plan(1, 4, 7, 6, 7, 2, 7, 5, 3, 3, 7, 1, 8, 6, 2);
        var coins = MachineGame.Coins;
        game.Engine.SpinButtonClick();
        game.Driver.RunSeconds(seconds);
        Controller.PaypalReward("FlyPP");
        game.Driver.RunSeconds(4);
        Answer("declined");
        game.Driver.RunUntil(() =>
        {
            foreach (var name in (string[])["RewardPopup/Panel/Get", "Panel/Collect"])
            {
                if (game.Driver.Find(name) is { } collect && collect.Get<Button>() is { Interactable: true })
                    game.Driver.Tap(collect);
            }

            if (game.Engine.StateIndex == 5 && !CashoutController.GetBlockTouch())
                game.Engine.SpinButtonClick();
            return game.Engine.StateIndex == 0 && !CashoutController.GetBlockTouch();
        });
        Assert.True(MachineGame.Coins > coins);
        game.Driver.RunSeconds(2);
        game.Engine.SpinButtonClick();
        game.Driver.Run(2);
        Assert.NotEqual(0, game.Engine.StateIndex);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_is_answered_and_tapped_the_lobby_stays_playable(ulong seed)
    {
        using var game = Open();
        var driver = game.Driver;
        var chance = new RandomSource(seed);
        for (var i = 0; i < 600; i++)
        {
            switch (chance.Int(0, 10))
            {
                case 0:
                    Answer(Answers[chance.Int(0, Answers.Length)]);
                    break;
                case 1:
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
            Assert.True(driver.Find("Lobby") is not null || CashoutController.GetBlockTouch(), $"An empty screen after step {i}");
        }

        Answer("declined");
        for (var i = 0; i < 20 && (CashoutController.GetBlockTouch() || driver.Find("AdvertCard") is not null); i++)
        {
            driver.Back().RunSeconds(6);
            if (driver.Find("AdvertCard/Close") is { } close)
                driver.Tap(close);
            driver.RunSeconds(1);
        }

        Assert.Empty(ScreenHolder.Instance.openedPopups);
        driver.Tap("sizzling").RunUntil(() => OpenMachine.Instance is not null);
    }

    private static LobbyGame Open()
    {
        var game = new LobbyGame(44);
        Assert.Equal("Reward layer: open", TesterCommands.All["rewardlayer"]("open"));
        game.Driver.RunSeconds(0.5);
        Assert.Null(game.Driver.Find("FreeCoins"));
        game.Driver.World.Storage.Secret.Set("PP_HELP", 1);
        return game;
    }

    private static void Answer(string answer) => Assert.Equal($"Reward answers: {answer}", TesterCommands.All["rewardlayer"](answer));

    /// <summary>Something of the layer, or of an advert over it.</summary>
    private static void TapAny(Driver driver, RandomSource chance)
    {
        var found = new List<Widget>();
        driver.World.Scene.FindAll(found);
        if (driver.Find("AdvertCard") is { } advert)
            found.RemoveAll(item => !IsBelow(item.Object, advert));
        else if (CashoutController.GetBlockTouch())
            found.RemoveAll(item => !IsBelow(item.Object, Controller.Layer!.Current!.Object));
        else
            found.RemoveAll(item => !Panels.Contains(item.Object.Name) && item.Object.Name != "GiftBox");
        found.RemoveAll(item => !item.Interactable);
        if (found.Count > 0)
            driver.Tap(found[chance.Int(0, found.Count)].Object);
    }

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
