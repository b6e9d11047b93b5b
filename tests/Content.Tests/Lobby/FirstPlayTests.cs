/*
 * Starts the whole game on a temporary data folder and plays a new player's first sessions by
 * tapping named objects. Start builds a world and waits for the bootstrap; StartInLobby skips the
 * consent and the guided first spin. Tap waits for an object to arrive, and PlayUntil keeps
 * pressing whatever leads on until something happens or time runs out. The tests then read the
 * profile, the open popups and the machine, which are shared static state of the running game, so
 * a machine must be entered before Machine is used.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>A new player's way, tapped through the real screens: nothing on it may hold the player up.</summary>
public sealed class FirstPlayTests : IDisposable
{
    /// <summary>
    /// Shared by the drivers one test starts, so a second start finds what the first one saved.
    /// </summary>
    private readonly TestFolder folder = new();

    private static UserProfileVo Profile => PlayerProfile.Current;
    private static MasterEngine Machine => MasterEngine.Instance!;

    public void Dispose() => folder.Dispose();

    [Fact]
    public void The_first_steps_lead_from_consent_through_a_level_up_to_free_spins()
    {
        using var driver = Start();
        Tap(driver, "Consent/Panel/Accept");
        driver.WaitFor("SelectGame");
        // The back key must not end the guidance: the next line still finds SelectGame to tap.
        driver.Back();
        Tap(driver, "SelectGame/ClickAbleArea");
        driver.WaitFor("FirstSpin");
        Assert.Equal(SlotsFactory.SlotDefBooks, LevelScreenView.Instance!._CurrentSlotsDefinition!._SlotId);
        Tap(driver, "FirstSpin/ClickAbleArea");
        driver.Run(2);
        Assert.True(Machine.IsSpinning);
        Assert.True(Profile.TutorialFirstSpin);

        // The milestones are awaited in the order they must come: the third spin, the win window,
        // the level-up window, then the free spins and their end. A step that never comes fails in
        // PlayUntil.
        PlayUntil(driver, () => ProfileHelper.GetTotalSpins() == 3);
        PlayUntil(driver, () => IsOpen<WinCelebrationView>());
        PlayUntil(driver, () => IsOpen<LevelUpPopupView>());
        Assert.Equal(2, Profile.PlayerLevel);
        PlayUntil(driver, () => Machine.IsFeatureSpin, atMost: 3000);
        // Both conditions are needed: the feature may be over while the machine is still busy with
        // its last win.
        PlayUntil(driver, () => !Machine.IsFeatureSpin && !Machine.IsBusy());
    }

    [Fact]
    public void Hasty_taps_on_the_lobby_open_nothing_beside_the_consent()
    {
        using var driver = Start();
        // The machines are tapped before the consent window has arrived, when the lobby could
        // still react.
        driver.Tap("running-tiger").Tap("mystic-book").Back().WaitFor("Consent");
        driver.RunSeconds(1);
        Assert.Single(ScreenHolder.Instance.openedPopups);
        Assert.Equal(ScreenPaths.Lobby, ScreenHolder.Instance.currentScreenItem!.GetPathId());
        Tap(driver, "Consent/Panel/Accept");
        driver.WaitFor("SelectGame");
    }

    [Fact]
    public void Who_leaves_before_the_first_spin_is_led_again()
    {
        using (var driver = Start())
        {
            Tap(driver, "Consent/Panel/Close");
            Tap(driver, "SelectGame/ClickAbleArea");
            driver.WaitFor("FirstSpin");
            // Quits in the middle of the guidance and runs one more frame to carry it out, before
            // the second start reads the same folder.
            driver.World.Quit();
            driver.Run();
        }

        using var again = Start();
        // The consent was answered in the first run, so the second begins with choosing a game.
        Tap(again, "SelectGame/ClickAbleArea");
        again.WaitFor("FirstSpin");
        again.Type(Key.Space);
        again.RunUntil(() => Machine.IsSpinning);
    }

    /// <summary>Claimed twice, left with the back key, and closed by something else.</summary>
    [Theory, InlineData("Collect"), InlineData("Back"), InlineData("Closed")]
    public void A_level_up_pays_once(string way)
    {
        using var driver = StartInLobby();
        // Gives the exact experience that level 1 needs, so one level is gained and
        // LastLevelUpInfo holds its reward.
        ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(1), "Books");
        var reward = ProfileHelper.LastLevelUpInfo.LevelUpReward;
        // The reward is not in the balance yet; it is due once the window is left, whichever way
        // that happens.
        var due = ProfileHelper.GetSoftCurrency() + reward;
        ScreenHolder.Instance.ShowScreen<LevelUpPopupView>();
        driver.RunSeconds(2);
        Assert.Contains(StringHelper.FormatCurrency(reward, prefix: false), driver.Texts());

        // The second round meets a window that has already been left and must not pay again.
        for (var i = 0; i < 2; i++)
        {
            if (way == "Collect")
                driver.Tap(way);
            else if (way == "Back")
                driver.Back();
            else
                ScreenHolder.Instance.CloseAllPopups();
        }

        // Checked before more time passes, so the payment may not wait for an animation. The
        // unpaid reward must be 0 too, or it would still count as owed.
        Assert.Equal((due, 0), (ProfileHelper.GetSoftCurrency(), Profile.UnpaidLevelUpReward));
        driver.RunSeconds(3);
        Assert.Equal(due, ProfileHelper.GetSoftCurrency());
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }

    [Fact]
    public void Automatic_spins_take_the_reward_by_themselves()
    {
        using var driver = StartInLobby();
        driver.Tap("mystic-book").RunUntil(() => MasterEngine.Instance is { State: SpinState.Start });
        Machine.StartAutoSpin();
        // The window must open within 200 seconds of spinning and close within 12 without a tap.
        // By then the automatic spins are off.
        driver.RunUntil(IsOpen<LevelUpPopupView>, atMost: 200).RunUntil(() => !IsOpen<LevelUpPopupView>(), atMost: 12);
        Assert.Equal((0, false), (Profile.UnpaidLevelUpReward, Machine.IsAutoSpin));
    }

    [Fact]
    public void A_player_without_coins_finds_enough_to_play_on()
    {
        using var driver = StartInLobby();
        driver.Tap("mystic-book").RunUntil(() => MasterEngine.Instance is { State: SpinState.Start });
        // Takes away the exact balance, which leaves 0 whatever the player started with.
        ProfileHelper.AddSoftCurrency(-ProfileHelper.GetSoftCurrency());
        driver.Tap("Spin");
        Tap(driver, "FreeCoins/Panel/Collect");
        Tap(driver, "Lobby/FreeCoins");
        // The balance was 0, so it equals AdvertCoins only when the gift has been paid once and in
        // full.
        driver.RunUntil(() => ProfileHelper.GetSoftCurrency() == GiftBook.AdvertCoins).RunSeconds(1);
        driver.Tap("mystic-book").RunUntil(() => MasterEngine.Instance is { State: SpinState.Start }).Tap("Spin").Run(2);
        Assert.True(Machine.IsSpinning);
    }

    [Fact]
    public void An_empty_player_who_has_had_the_free_coins_repairs_his_bank()
    {
        using var driver = StartInLobby();
        // Uses up the free wheel spin first; with it at hand, the empty player would be sent to
        // the free coins instead of the repair.
        LuckySpin.Take();
        driver.Tap("mystic-book").RunUntil(() => MasterEngine.Instance is { State: SpinState.Start });
        ProfileHelper.AddSoftCurrency(-ProfileHelper.GetSoftCurrency());
        driver.Tap("Spin");
        Tap(driver, "RepairHint/Panel/City");
        // The balance is still 0 here, so the repair must go through without coins.
        Tap(driver, "Upgrade/Panel/Buy");
        driver.RunSeconds(1);
        Assert.False(BuildingFactory.GetVO<BuildingVO>(CityHelper.GetFirstUniqId("BuildingBank")!)!.IsDestoroyed);
    }

    /// <summary>The city's hint comes each time; then an offer, or from the second session on the way to the shop's gift.</summary>
    [Theory, InlineData(1), InlineData(2)]
    public void An_empty_player_meets_one_window_after_the_other(int session)
    {
        using var driver = StartInLobby();
        LuckySpin.Take();
        // The session number decides what follows the hint, so it is set before the first failed
        // spin.
        Profile.SessionCounter = session;
        driver.Tap("mystic-book").RunUntil(() => MasterEngine.Instance is { State: SpinState.Start });
        ProfileHelper.AddSoftCurrency(-ProfileHelper.GetSoftCurrency());
        for (var i = 0; i < 2; i++)
        {
            driver.Tap("Spin").RunSeconds(1);
            // One window at a time: the offer or the guidance must wait until the hint is closed.
            Assert.Single(ScreenHolder.Instance.openedPopups);
            Assert.False(TutorialController.IsRunning);
            Tap(driver, "RepairHint/Panel/Close");
            driver.RunSeconds(1);
            // From the second session the guidance takes over after the hint, so there is no offer
            // to close and no second round.
            if (session > 1)
                break;
            Assert.Single(ScreenHolder.Instance.openedPopups);
            LobbyGame.LeavePopups(driver);
        }

        Assert.Empty(ScreenHolder.Instance.openedPopups);
        Assert.Equal(session > 1, TutorialController.IsRunning);
    }

    /// <summary>The first window too, whether it leads to the city or to the lobby; and only who can.</summary>
    [Theory, InlineData(0, "Lower your bet"), InlineData(-1, "free wheel spin"), InlineData(-1, "every 3 hours", false)]
    public void Too_few_coins_lead_to_the_nearest_help(long beyondSmallestBet, string help, bool hasWheel = true)
    {
        using var driver = Start(new StartOptions { Level = 30, IsQuiet = true });
        if (!hasWheel)
            LuckySpin.Take();
        driver.RunSeconds(1).Tap("mystic-book").RunUntil(() => MasterEngine.Instance is { State: SpinState.Start });
        // The highest bet is chosen so that a balance equal to the smallest bet is still too small
        // to spin, yet enough for a lower bet.
        Machine.SelectBet(ProfileHelper.BetInfo.MaxBet);
        // Sets the balance to the smallest bet plus the offset. If the smallest bet were 100 and
        // the player had 5,000, an offset of -1 would add -4,901 and leave 99.
        ProfileHelper.AddSoftCurrency(ProfileHelper.BetInfo.MinBet + beyondSmallestBet - ProfileHelper.GetSoftCurrency());
        driver.Tap("Spin").RunSeconds(1);
        Assert.Contains(help, string.Join(' ', driver.Texts()), StringComparison.Ordinal);

        ScreenHolder.Instance.CloseAllPopups();
        // Opened directly this time, without a failed spin; the advice to lower the bet may appear
        // only if the balance covers the smallest one.
        ScreenHolder.Instance.ShowScreen<CollectFreeCoinsView>();
        Assert.Equal(beyondSmallestBet == 0, driver.Run().Texts().Any(text => text.StartsWith("Lower your bet", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_new_level_leads_into_its_machine()
    {
        using var driver = StartInLobby();
        Profile.PlayerLevel = 10;
        // The last machine chosen is the Books one, so ending up in Sizzling proves that PlayNow
        // changed the choice.
        LevelScreenView.Instance!._CurrentSlotsDefinition = SlotsFactory.GetDefinition(SlotsFactory.SlotDefBooks);
        ScreenHolder.Instance.ShowScreen<LevelScreenView>();
        driver.RunSeconds(1);
        Assert.True(SpecialOfferManager.Instance.ActionLevelUpComplete(10, 10));

        driver.RunSeconds(1).Back(); // closes it
        Assert.Empty(ScreenHolder.Instance.openedPopups);
        // Offered a second time, since the first window was closed with the back key and led
        // nowhere.
        SpecialOfferManager.Instance.ActionLevelUpComplete(10, 10);
        Tap(driver, "PlayNow");
        driver.RunSeconds(1);
        Assert.Equal("Sizzling", Machine.SlotsDefinition._LevelPrefabId);
    }

    /// <summary>
    /// Looks through all open popups, not just the top one.
    /// </summary>
    private static bool IsOpen<T>() => ScreenHolder.Instance.openedPopups.Any(popup => popup.Screen is T);

    private static void Tap(Driver driver, string name)
    {
        driver.WaitFor(name);
        driver.RunSeconds(0.6).Tap(name); // it arrives first
    }

    /// <summary>Taps what leads on twice a second: the green button of a window, else the spin button.</summary>
    private static void PlayUntil(Driver driver, Func<bool> happened, double atMost = 120)
    {
        // Each round counts as half a second, or 30 frames, so 120 allows 240 presses. The
        // condition is also tested after each single frame, which catches a state that lasts only
        // briefly and stops the pressing at once.
        for (var left = atMost; !happened(); left -= 0.5)
        {
            Assert.True(left > 0, $"The player is held up:\n{driver.Tree()}");
            MachineGame.PressOn(driver, "Collect", "Claim", "PlayNow", "Later", "Spin");
            for (var i = 0; i < 30 && !happened(); i++)
                driver.Run();
        }
    }

    /// <summary>A player who has made the first spin.</summary>
    private Driver StartInLobby()
    {
        // Level 1 is set in the options, so the consent and first-spin guidance are not walked
        // through here.
        var driver = Start(new StartOptions { Level = 1, IsQuiet = true });
        driver.RunSeconds(1);
        return driver;
    }

    private Driver Start(StartOptions? options = null)
    {
        var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue, Data = folder.Folders });
        // The options must be in the world before the Game template is created, as creating it
        // begins the start-up.
        driver.World.Set(options ?? new StartOptions());
        driver.World.Resources.Load<Template>("Game")!.Create();
        // Returns only when the bootstrap is done, so callers may use the profile and the screens
        // right away.
        return driver.RunUntil(() => MainContextBootstrap.Instance is { IsBootstrapInicialized: true });
    }
}
