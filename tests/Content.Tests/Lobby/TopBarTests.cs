/*
 * Covers the lobby's top bar: the strip for level-ups, the badge of a booster, the button of a
 * timed offer, and the back key during a spin. The tests change the state directly through the
 * profile, services, messages or timers, then run the game for exact spans and compare the state
 * with what the bar shows. Those spans are tied to the animations and timers, so changing one of
 * these lengths means checking the waits here.
 */
using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Lobby;

public sealed class TopBarTests
{
    [Fact]
    public void Quiet_level_ups_are_paid_once_also_in_quick_succession()
    {
        using var game = new LobbyGame(10);
        var driver = game.Driver;
        var due = ProfileHelper.GetSoftCurrency();
        for (var i = 0; i < 2; i++)
        {
            ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(LobbyGame.Profile.PlayerLevel), "Books");
            // Read straight after the level-up, since it tells of the last one and the next round
            // brings another.
            due += ProfileHelper.LastLevelUpInfo.LevelUpReward;
            LobbyGame.TopBar.AnimateLevelUpReward();
            // With 0.3 seconds between them the second reward meets the strip in motion. Both have
            // to be paid and shown, and nothing may stay owed.
            driver.RunSeconds(0.3); // the strip still slides when the second one comes
        }

        driver.RunSeconds(8);

        Assert.Equal((due, due, 0), (ProfileHelper.GetSoftCurrency(), LobbyGame.ShownCoins, LobbyGame.Profile.UnpaidLevelUpReward));
        // A further call without a debt must not bring the strip out again.
        LobbyGame.TopBar.AnimateLevelUpReward(); // nothing is owed any more
        Assert.False(LobbyGame.TopBar.LevelUpInfo.Active);
    }

    [Fact]
    public void A_badge_shows_while_its_booster_is_on()
    {
        using var game = new LobbyGame(10);
        var boosters = MainContextBootstrap.Instance.Services.Get<ModificatorService>();
        // A booster that already runs would light the badge, so it is taken out to start from a
        // dark one.
        if (boosters.Get<GemBoosterModificator>() is { } running)
            boosters.UnRegister(running);
        var badge = LobbyGame.TopBar.ExtraCurrencyEventIcon.Badge;
        var booster = new GemBoosterModificator(2);
        Assert.False(badge.Active);

        boosters.Register(booster);
        Assert.True(badge.Active);
        // Samples the nod twice: enlarged at 0.45 seconds, back at its normal size about a second
        // later.
        game.Driver.RunSeconds(0.45);
        Assert.InRange(badge.LocalScale.X, 1.2f, 1.4f); // it nods as it appears
        game.Driver.RunSeconds(1);
        Assert.Equal(1, badge.LocalScale.X, 0.01);
        // The end of any booster is told on this same channel, so the badge has to look at which
        // one ended before it goes out.
        Messages<IModificator>.Publish(ChannelID.END_MODIFICATOR, new PiggyFasterFillModificator(2)); // another one
        Assert.True(badge.Active);
        boosters.UnRegister(booster);
        Assert.False(badge.Active);
    }

    [Fact]
    public void A_running_offer_stands_in_the_bar_until_it_ends()
    {
        using var game = new LobbyGame(10);
        var driver = game.Driver;
        var button = LobbyGame.TopBar.specialOfferComponent;
        Assert.Null(driver.Find("Offer"));

        // The offer and its timer have to exist before the signal is sent, as the signal makes the
        // bar show them.
        LobbyGame.Profile.SpecialOffers.Add(new() { _SpecialOfferId = "specialOffer" });
        TimeManager.Instance.CreateTimer(SpecialOfferManager.SPECIAL_OFFER_TIMER_ID + "specialOffer", 62);
        SpecialOfferManager.Instance.SIGNAL_NEW_TIME_OFFER_AFTER_CLOSE_POPUP.Dispatch();
        // At first the hint explains the button and the glow is off; seven seconds later they have
        // changed places.
        Assert.Equal((true, false, 1), (button.offerButton.Object.Active, button.aletGlow.Active, LobbyGame.Profile.TutorialListaTopStep));
        Assert.True(LobbyGame.TopBar._TutorialInfo.Active);

        driver.RunSeconds(7);
        Assert.Equal((true, false), (button.aletGlow.Active, LobbyGame.TopBar._TutorialInfo.Active));
        // 7 and 57 seconds make 64, just past the timer's 62, so the button must be gone.
        driver.RunSeconds(57);
        Assert.Null(driver.Find("Offer"));
    }

    [Fact]
    public void Back_during_a_spin_stays_in_the_machine()
    {
        using var game = new LobbyGame(44);
        var driver = game.Driver;
        driver.Tap("sizzling").RunUntil(() => MasterEngine.Instance is not null).RunSeconds(0.5);
        driver.Tap("Spin").RunSeconds(0.2);
        var machine = LevelScreenView.Instance!.CurrentLevelEngine!;
        Assert.True(machine.IsSpinning);

        driver.Back().RunSeconds(0.2);

        // The same instance shows more than a machine being open: it was neither left nor built
        // anew.
        Assert.Same(machine, LevelScreenView.Instance!.CurrentLevelEngine);
    }
}
