/*
 * Changes the operators' configuration while a lobby game runs and checks what the player gets to
 * see of it. GiveConfiguration writes the new text to the backend, takes the focus away and gives
 * it back, then waits until the model holds version 77. After that the tests trigger the game's
 * own actions, such as its start or a lack of credits, and walk through the screens that follow.
 * One test lets the backend fail to show that the configuration at hand stays.
 */
using Velmarin.Content.Tests.Lobby;
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Store;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Services;

/// <summary>What the operators change reaches a game that is running already.</summary>
public sealed class ServerConfigurationTests : IDisposable
{
    /// <summary>
    /// Of the two promoted items, the first begins at session 9 and the second may be shown once.
    /// In session 2 it is therefore the second that appears, and one showing uses it up.
    /// </summary>
    private const string Configuration =
        """
        {"Version":77,"UpdateRequiredVersion":30000,"UpdateReward":3,"JokerFriendFreeActivation":true,"CrossPromoEnabled":true,"CrossPromoItems":[
            {"PackageName":"later","StartFromSession":9},
            {"PackageName":"other","Reward":50000,"Priority":4,"MaxImpressions":1}]}
        """;

    private readonly LobbyGame game = new(level: 25);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_configuration_comes_when_the_player_returns()
    {
        var driver = game.Driver;
        // The game starts with a version of its own, so 77 can only come from the backend.
        Assert.Equal(12, ServerModel.Instance.CurrentServerConfig.Version);
        GiveConfiguration();

        GameActionListenerManager.Instance.ActionStartApplicationVirtual();
        driver.WaitFor("Update");
        Assert.Contains("UPDATE", string.Join(' ', driver.Texts()), StringComparison.OrdinalIgnoreCase);
        driver.Back().RunSeconds(1);

        // Below 9, which keeps the first promoted item out.
        LobbyGame.Profile.SessionCounter = 2;
        GameActionListenerManager.Instance.ActionStartApplicationVirtual();
        driver.WaitFor("JokerFriendGift");
        driver.Back().RunSeconds(1);

        TimeManager.Instance.CreateTimer("SpecialOfferTimeGroupID_1", 3600); // no wheel for sale
        GameActionListenerManager.Instance.ActionNoCredits();
        driver.WaitFor("ChooseThree");
        // Going back leads on to the next offer: from the choice to the promotion, and from there
        // to the free coins.
        driver.Back().WaitFor("CrossPromotion");
        Assert.Contains("50,000", driver.Texts());
        Assert.Equal(LobbyGame.Profile.SessionCounter, LobbyGame.Profile.CrossPromoLastEndSession); // shown to its limit
        driver.Back().WaitFor("FreeCoins/Panel");
    }

    [Fact]
    public void An_update_pays_its_reward_once()
    {
        var (driver, profile) = (game.Driver, LobbyGame.Profile);
        GiveConfiguration();
        // The configured 3 stands for hours of basic income. Both numbers are read before the
        // claim, as the reward changes the balance.
        var (before, reward) = (profile.SoftCurrency, 3 * ProfileHelper.GetIncomecHourlyCreditsBasic());
        profile.UpdateCanBeRewardedVersion = SettingsConstats.APP_VERSION; // asked for by an older version

        GameActionListenerManager.Instance.ActionStartApplicationVirtual();
        driver.RunSeconds(5);
        var claim = ((UpdateRewardScreenView)ScreenHolder.Instance.GetScreenById<UpdateRewardScreenView>()!.Screen!).ClaimButton;
        claim.Click();
        // The second click comes before any frame has passed, so the button must refuse it at once
        // rather than when the screen has closed.
        claim.Click();

        // With a reward of zero the comparison below would prove nothing.
        Assert.True(reward > 0);
        Assert.Equal(before + reward, profile.SoftCurrency);
    }

    [Fact]
    public void A_lost_connection_leaves_the_present_one()
    {
        // Version 77 has to be in place first; the failure is switched on after it.
        GiveConfiguration();
        game.Driver.World.Outside.StandIns!.Backend.Mood = Mood.Fail;
        game.Driver.Expect("FirebaseScript/FetchComplete/ error: No connection");

        FirebaseScript.Instance!.FetchData();
        game.Driver.RunSeconds(0.5);

        Assert.Equal(77, ServerModel.Instance.CurrentServerConfig.Version);
    }

    private void GiveConfiguration()
    {
        var driver = game.Driver;
        driver.World.Outside.Backend.Write("config/server_config", Configuration, _ => { });
        // Leaving for a moment and coming back is what makes the game fetch again. Waiting for the
        // version, not for a fixed time, lets the tests go on as soon as it is there.
        driver.Feed(new(InputKind.Focus, On: false)).RunSeconds(0.2);
        driver.Feed(new(InputKind.Focus, On: true)).RunUntil(() => ServerModel.Instance.CurrentServerConfig.Version == 77);
    }
}
