/*
 * Follows the VIP programme from a purchase to the tier window, its reward and the lobby's tables.
 * Spend makes a purchase known without the store, and VipService works out the tier from it. A new
 * tier brings two windows in turn, the celebration and the reward, and the coins come when the
 * second is collected; the tests leave them by tap or back key, press twice, or end the game in
 * between.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>What a player sees of the VIP programme, and the rewards of new tiers.</summary>
public sealed class VipTests
{
    private static VipService Vip => VipService.Instance!;

    [Theory]
    [InlineData("Tap")]
    [InlineData("Back")]
    public void Each_new_tier_is_celebrated_and_paid_once(string way)
    {
        using var game = new LobbyGame(24);
        var due = ProfileHelper.GetSoftCurrency();
        // The purchase jumps two tiers at once, yet each must get its own celebration and payment,
        // hence the loop over indexes 1 and 2.
        Spend(29.5); // two tiers up
        for (var tier = 1; tier <= 2; tier++)
        {
            game.Driver.WaitFor("VipTierUp");
            game.Driver.RunSeconds(4.5);
            Assert.Contains(Vip.VipTiers[tier].Name.ToUpperInvariant(), game.Driver.Texts());
            Press("VipTierUp/Panel/Claim");
            // Asked before Collect, while this tier's reward is still the unclaimed one.
            due += Vip.GetNewTierReward();
            game.Driver.RunSeconds(3);
            // Keeps the button itself, so that it can be clicked again after the first press has
            // begun to close its window. The second click must pay nothing.
            var collect = game.Driver.Object("VipReward/Panel/Collect").Get<Button>()!;
            Press("VipReward/Panel/Collect");
            collect.Click(); // once more, as an impatient player does
            Assert.Equal(due, ProfileHelper.GetSoftCurrency());
        }

        game.Driver.RunSeconds(6);
        Assert.Equal((due, false), (ProfileHelper.GetSoftCurrency(), Vip.CanClaimNewTierReward()));
        Assert.Empty(ScreenHolder.Instance.openedPopups);

        void Press(string button) => _ = way == "Tap" ? game.Driver.Tap(button) : game.Driver.Back();
    }

    [Fact]
    public void A_reward_that_was_not_taken_waits_for_the_next_start()
    {
        using var folder = new TestFolder();
        long due;
        using (var game = new LobbyGame(24, folder: folder))
        {
            Spend(5);
            // The reward is added to the expected sum already, though the first game ends without
            // collecting it.
            due = ProfileHelper.GetSoftCurrency() + Vip.GetNewTierReward();
            game.Driver.WaitFor("VipTierUp");
            game.Driver.RunSeconds(1.1).Back().RunSeconds(1); // the reward is open, not yet collected
            // Writes the state while the reward window is open. The tier must still count as
            // unclaimed there, so that the second game celebrates it from the start and pays it
            // once.
            game.Driver.World.Storage.Flush();
        }

        using var again = new LobbyGame(24, folder: folder);
        again.Driver.WaitFor("VipTierUp");
        again.Driver.RunSeconds(1).Back().RunSeconds(1).Back().RunSeconds(1.1);
        Assert.Equal((due, 1), (ProfileHelper.GetSoftCurrency(), LobbyGame.Profile.VipServiceData!.LastClaimedIndex));
    }

    [Fact]
    public void The_button_of_the_lobby_leads_to_the_own_tier_and_to_all_tiers()
    {
        using var game = new LobbyGame(24);
        Spend(12);
        ShopBonus.Collected(); // the first time a hint leads to it
        // Marks the first tier's reward as taken, so its celebration doesn't cover the lobby
        // button.
        LobbyGame.Profile.VipServiceData!.LastClaimedIndex = 1;
        game.Driver.Tap("Lobby/VipButton").RunSeconds(1.5);
        // The purchase of 12 gives 120 points, ten for each unit of price. 120 of 250 is also the
        // 0.48 that the table's progress bar must show.
        Assert.Contains("120/250", game.Driver.Texts());

        game.Driver.Tap("VipProfile/Panel/AllTiers").RunSeconds(1.5);
        var table = game.Driver.Object("VipTable").Get<VipTableScreenView>()!;
        Assert.Equal(0.48f, table.Progress.ProgressValue.FillAmount, 3);
        Assert.Equal(["+5%", "+2%", "+10%", "10M", "+3%"], table.subModules.Where(cell => cell.IsSelected).Select(cell => cell.ValueText.Text));
        Assert.True(LobbyGame.Profile.VipServiceData.LastOpenVipTablePopupTicks > 0);

        // The table opens the shop and the shop asks for the table again. Three back keys must
        // then clear the stack: profile, table and shop, with no second table.
        game.Driver.Tap("VipTable/Panel/GoToShop").RunSeconds(1.5).Tap("Shop/Panel/VipTier").RunSeconds(1);
        Assert.NotNull(game.Driver.Find("VipTable"));
        for (var i = 0; i < 3; i++) // each is open once, however often it was called
            game.Driver.Back().RunSeconds(0.5);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
        // A large purchase changes the tier while the lobby stands there, and its badge has to
        // take the new icon without being reopened.
        Spend(5_000);
        Assert.Equal("vip/tier-8-diamond", Vip.GetCurrentTier().Icon);
        Assert.Same(game.Driver.World.Resources.Sprite(Vip.GetCurrentTier().Icon), MainMenuScreenView.Instance!.VipBadge.Sprite);
    }

    /// <summary>
    /// The purchase is in the profile's list before the message goes out, so that those who listen
    /// find it when they count. No coins are given.
    /// </summary>
    private static void Spend(double price)
    {
        var bought = new BoughtGameProductVO { BasePrice = price };
        LobbyGame.Profile.ProductsOwnedList.Add(bought);
        Messages<BoughtGameProductVO>.Publish(ChannelID.IAP_PURCHASE, bought);
    }
}
