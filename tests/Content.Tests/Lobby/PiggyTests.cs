/*
 * Plays the piggy bank against a running lobby game: growing full, being offered, breaking after
 * an advert and paying out. Most tests call Fill to bring the bank to its limit, then move the
 * game on by taps and simulated time, and compare coins and fullness through Owned. The longest
 * test also copies the stored folder at named moments and later starts a new game from each copy,
 * so a payment must be right both on screen and on disk. SetDouble controls the booster that
 * doubles what the popup promises.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Store;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>The piggy bank from the top bar to its coins.</summary>
public sealed class PiggyTests
{
    /// <summary>
    /// Kill picks the name by the number of copies taken so far, so the order here must match the
    /// order of the Kill calls. A call added in the middle needs its name at the same place, and
    /// one more call than names runs past the end of the array.
    /// </summary>
    private static readonly string[] Moments = ["shown", "advert", "rewarded", "closed", "hammer", "burst", "reward", "collected"];

    /// <summary>The coins, and whether the full piggy still stands there.</summary>
    private static (long Coins, bool IsFull) Owned => (ProfileHelper.GetSoftCurrency(), PiggyBankHelper.IsPiggyBankFull());

    [Fact]
    public void A_piggy_that_has_grown_looks_full_no_more()
    {
        using var game = new LobbyGame(44);
        Fill();
        PiggyBankHelper.ActivateSleepingPig();
        Assert.True(LobbyGame.TopBar._PiggyTopListaComponent._PigyFullContainer.Active);
        // Skip moves the clock, SynchServerTime tells the game the new time, and the two seconds
        // let the top bar take notice. Without the middle step the game would not be told that
        // three days went by.
        game.Driver.Skip(TimeSpan.FromDays(3));
        TimeManager.Instance.SynchServerTime(game.Driver.Now);
        game.Driver.RunSeconds(2);
        Assert.False(PiggyBankHelper.IsPiggyBankFull());
        Assert.False(LobbyGame.TopBar._PiggyTopListaComponent._PigyFullContainer.Active);
    }

    /// <summary>In a machine, where nothing is stored between two spins.</summary>
    [Fact]
    public void A_full_piggy_breaks_after_an_advert_and_pays_what_it_showed_whenever_the_game_ends()
    {
        // Declared outside the using block because the copies must outlive the first game and its
        // folder: they are opened after both are disposed.
        var left = new List<(string Moment, TestFolder Folder, bool IsPaid)>();
        (long Coins, bool IsFull) full, broken;
        using (var folder = new TestFolder())
        using (var game = new LobbyGame(44, folder: folder))
        {
            var driver = game.Driver;
            // The doubling has to be on before the popup opens, since the popup's promise is
            // compared with twice the bank's credits.
            SetDouble(true);
            Fill();
            LobbyGame.TopBar._PiggyTopListaComponent.RefreshSkin();
            driver.Tap("sizzling").RunUntil(() => MasterEngine.Instance is not null).RunSeconds(1);
            driver.Tap("Piggy").RunSeconds(1);
            var view = (PigyFullPopupView)ScreenHolder.Instance.openedPopups[^1].Screen!;
            Assert.Equal(2 * LobbyGame.Profile.CreditsInPiggyBank, view.Promised);
            Assert.Contains($"{view.Promised:N0}", driver.Texts());
            full = Owned;
            // The expected end is fixed here, while the doubling still runs. With 1,000,000 in the
            // bank and 5,000,000 coins, Promised is 2,000,000 and the end is 7,000,000, even
            // though the event is switched off later during the advert.
            broken = (full.Coins + view.Promised, false);
            Kill(isPaid: false);

            driver.Tap("Free").RunSeconds(1);
            Kill(isPaid: false);
            SetDouble(false); // the event ends before the advert does
            driver.WaitFor("AdvertCard/Close");
            driver.Run(2);
            // From here on a restart must find the coins paid and the bank broken, though the
            // advert card still covers the screen and no hammer has fallen.
            Kill(isPaid: true);
            Assert.Null(driver.Find("PiggyCrash")); // it waits until it is seen

            driver.Tap("AdvertCard/Close").Run(2);
            Kill(isPaid: true);
            // Two presses of the back key in the middle of the hammer scene must not take it away.
            driver.RunSeconds(0.7).Back().Back();
            Assert.NotNull(driver.Find("PiggyCrash"));
            Kill(isPaid: true);
            driver.RunSeconds(1);
            Kill(isPaid: true);
            driver.WaitFor("PurchaseReward");
            driver.RunSeconds(3);
            Kill(isPaid: true);
            driver.Back().RunSeconds(0.5);
            Assert.Empty(ScreenHolder.Instance.openedPopups);
            Assert.Equal(broken, Owned);
            Kill(isPaid: true);

            // Flush brings pending writes to the folder before it is copied, and the running game
            // plays on untouched. The name is read before Add raises the count, so the first copy
            // gets index 0, "shown".
            void Kill(bool isPaid)
            {
                driver.World.Storage.Flush();
                left.Add((Moments[left.Count], folder.Copy(), isPaid));
            }
        }

        // Starts one game per copy. The first two copies expect the untouched, full bank and the
        // later six the paid, broken one; the moment is part of both tuples so that a failure
        // names it.
        foreach (var (moment, folder, isPaid) in left)
        {
            using (folder)
            using (new LobbyGame(44, folder: folder))
                Assert.Equal((moment, isPaid ? broken : full), (moment, Owned));
        }
    }

    [Fact]
    public void An_advert_that_is_not_watched_to_its_end_breaks_nothing()
    {
        using var game = new LobbyGame(44);
        Fill();
        var before = Owned;
        ScreenHolder.Instance.ShowScreen(ScreenPaths.PiggyFull);
        game.Driver.RunSeconds(1).Tap("Free").RunSeconds(1);
        // Destroying the card ends the advert without its Close button, so no reward may follow
        // and the offer has to stand there still.
        game.Driver.Object("AdvertCard").Destroy();
        game.Driver.RunSeconds(1);
        Assert.Equal(before, Owned);
        Assert.NotNull(game.Driver.Find("PiggyFull"));

        game.Driver.Tap("PiggyFull/Panel/Panel/Close").RunSeconds(0.5);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }

    [Fact]
    public void The_spin_that_fills_the_piggy_shows_it_and_the_machine_goes_on_after_it_broke()
    {
        using var game = new LobbyGame(44, isQuiet: false);
        var driver = game.Driver.RunSeconds(3);
        ScreenHolder.Instance.CloseAllPopups(); // what greets the player
        driver.RunSeconds(0.5);
        Fill();
        // Takes credits away in steps until the bank just stops being full, so at most 10,000 are
        // missing and the next spin's share closes the gap.
        while (PiggyBankHelper.IsPiggyBankFull())
            LobbyGame.Profile.CreditsInPiggyBank -= 10_000; // less than one spin's share
        ProfileHelper.AddSoftCurrency(50_000_000);
        driver.Tap("sizzling").RunUntil(() => MasterEngine.Instance is not null).RunSeconds(1);
        driver.Tap("Spin").WaitFor("PiggyFull/Panel/Panel/Free");
        driver.RunSeconds(1).Tap("Free").WaitFor("AdvertCard/Close");
        driver.Tap("AdvertCard/Close").RunUntil(() => driver.Find("AdvertCard") is null);
        Assert.IsType<PigyCrashView>(ScreenHolder.Instance.openedPopups[^1].Screen); // no glimpse of the window before
        driver.WaitFor("PurchaseReward");
        driver.Back().RunSeconds(1);
        Assert.Empty(ScreenHolder.Instance.openedPopups);

        // Counts the fills instead of the coins: one more spin has to add exactly one fill, which
        // shows that the machine takes spins and feeds the bank again.
        var before = LobbyGame.Profile.CreditsInPiggyBankCount;
        driver.Tap("Spin").RunSeconds(1);
        Assert.Equal(before + 1, LobbyGame.Profile.CreditsInPiggyBankCount);
    }

    [Fact]
    public void A_full_piggy_is_awake_in_the_next_run_though_no_spin_fills_it_any_more()
    {
        using var folder = new TestFolder();
        // This game ends right after Fill, whose last step stores the profile; the second game has
        // nothing but the folder to learn from that the piggy is awake.
        using (new LobbyGame(44, folder: folder))
            Fill();
        using var game = new LobbyGame(44, folder: folder);
        game.Driver.Tap("Piggy").WaitFor("PiggyFull", atMost: 2);
    }

    [Fact]
    public void Each_size_shows_its_own_pig_and_breaks_to_the_end()
    {
        using var game = new LobbyGame(44);
        for (var size = 0; size < 4; size++)
        {
            // Sizes count from 0 and product ids from 1, so size 0 takes PIGGY_BANK_BREAK1 and
            // size 3 takes PIGGY_BANK_BREAK4.
            LobbyGame.Profile.CurrentPiggydefinition = AllDefinitions.InAppPurchases.GetPiggyDefinitions().First(piggy => piggy.GameProductId == $"PIGGY_BANK_BREAK{size + 1}");
            ScreenHolder.Instance.ShowScreen(ScreenPaths.PiggyEmpty);
            game.Driver.Run();
            // Single fails when no pig or more than one is found, and otherwise returns the index
            // of the pig shown, which must be the size.
            Assert.Equal(size, Assert.Single(Enumerable.Range(0, 4), pig => game.Driver.Find($"PiggyEmpty/Panel/{PiggyShow.Pigs[pig]}") is not null));

            PiggyBankHelper.BreakPiggy(1_000);
            game.Driver.WaitFor("PurchaseReward", atMost: 5);
            Assert.Null(game.Driver.Find("PurchaseReward/Panel/Vip")); // no tier has added anything
            ScreenHolder.Instance.CloseAllPopups();
        }
    }

    /// <summary>
    /// Each round adds as much as the bank already holds, so 300 would grow to 600 and then 1,200;
    /// the loop can end only if the amount starts above zero. Afterwards the waiting flag is
    /// cleared and the fill count set to the waking number, and the profile is stored last so that
    /// a restart sees all of it.
    /// </summary>
    private static void Fill()
    {
        PiggyBankHelper.GetCreditsInPiggy(isPurchase: false);
        while (!PiggyBankHelper.IsPiggyBankFull())
            PiggyBankHelper.AddCreditsToPiggy(LobbyGame.Profile.CreditsInPiggyBank);
        PiggyBankHelper._isWaitingToShowOffer = false;
        LobbyGame.Profile.CreditsInPiggyBankCount = PiggyTopListaComponent.FillsToWake;
        Rules.Player.PlayerProfile.Store();
    }

    /// <summary>
    /// Asks again after each removal, because several such boosters may be registered, one by the
    /// game itself. After that there is either none, or exactly the one with factor 2.
    /// </summary>
    private static void SetDouble(bool isOn)
    {
        var boosters = ModificatorService.Instance!;
        while (boosters.Get<PiggyDoubleCollectModificator>() is { } running)
            boosters.UnRegister(running);
        if (isOn)
            boosters.Register(new PiggyDoubleCollectModificator(2));
    }
}
