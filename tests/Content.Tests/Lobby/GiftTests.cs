/*
 * Checks when the welcome bonus opens and pays, and how the answer to the stars popup is counted.
 * The constructor starts a quiet level 15 game on a bare driver and waits for the lobby, and each
 * test gets a game of its own. The tests then raise the application start by hand through the
 * listener manager and let time run, so that a welcome has its chance to open.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Store;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>The welcome of players who come back, and the question for stars.</summary>
public sealed class GiftTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });

    public GiftTests()
    {
        driver.World.Set(new StartOptions { IsQuiet = true, Level = 15 });
        driver.World.Resources.Load<Template>(GameTemplate.Path)!.Create();
        driver.WaitFor("Lobby");
        TimeManager.Instance.CreateTimer("LuckySpinTimerId", 3600); // else the free wheel greets
    }

    private static UserProfileVo Profile => PlayerProfile.Current;

    public void Dispose() => driver.Dispose();

    [Fact]
    public void The_welcome_pays_once_an_opening_and_six_times_in_all()
    {
        // Taken before the first start: seven starts follow, but only six bonuses are added, so
        // the last one must pay nothing.
        var due = ProfileHelper.GetSoftCurrency() + 6 * AllDefinitions.Onboarding.WELCOME_BONUS;
        for (var start = 0; start < 7; start++)
        {
            GameActionListenerManager.Instance.ActionStartApplication();
            driver.RunSeconds(2.5);
            // Starts 0, 2, 4 and 6 are left with the back key, 1, 3 and 5 with the button, so both
            // ways have to pay. The seventh start, where no Collect button is due, falls to the
            // back key.
            if (start % 2 == 0)
                driver.Back().Back();
            else
                driver.Tap("WelcomeBonus/Panel/Panel/Collect");
            ScreenHolder.Instance.CloseAllPopups(); // the second back key asks about leaving
        }

        Assert.Equal((due, 6), (ProfileHelper.GetSoftCurrency(), Profile.WelcomeBonusCollected));
    }

    [Fact]
    public void The_welcome_stays_out_of_a_machine_that_was_opened_before_it_came()
    {
        GameActionListenerManager.Instance.ActionStartApplication();
        // The machine must be there within half a second, before the welcome opens. The 2.5
        // seconds after it are the wait in which the welcome comes in the test above.
        driver.Tap("mystic-book").RunUntil(() => MasterEngine.Instance is not null, atMost: 0.5).RunSeconds(2.5);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }

    [Fact]
    public void The_welcome_never_comes_between_the_reels_after_a_long_absence()
    {
        driver.RunSeconds(2);
        // Clears what the lobby opened by itself, so a popup found at the end can only have come
        // later.
        ScreenHolder.Instance.CloseAllPopups();
        driver.Tap("mystic-book").RunUntil(() => MasterEngine.Instance is not null).RunSeconds(1);
        GameActionListenerManager.Instance.ActionStartApplicationVirtual();
        driver.RunSeconds(2.5);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }

    /// <summary>
    /// Four or five stars with Submit are a rating, and three are a refusal. Later and Close refuse
    /// even with five stars lit.
    /// </summary>
    [Theory]
    [InlineData(null, "Submit", 1, 0)] // all stars are lit from the start
    [InlineData("Star4", "Submit", 1, 0)]
    [InlineData("Star3", "Submit", 0, 1)]
    [InlineData("Star5", "Later", 0, 1)]
    [InlineData("Star5", "Close", 0, 1)]
    public void Many_stars_count_as_a_rating(string? star, string button, int ratings, int refusals)
    {
        ScreenHolder.Instance.ShowScreen<RateUsPopupView>();
        driver.RunSeconds(1);
        if (star is not null)
            driver.Tap("RateUs/Panel/" + star);
        driver.Tap("RateUs/Panel/" + button).RunSeconds(1);
        // A fresh profile is expected to hold zero in both counters, so the pair shows that
        // exactly one of them moved.
        Assert.Equal((ratings, refusals), (Profile.RateUsDialogRated, Profile.RateUsDialogShowCount));
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }
}
