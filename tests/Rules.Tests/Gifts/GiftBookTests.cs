/*
 * Checks that each gift in GiftBook is paid exactly once, even if the game dies right after the
 * payment. The table pairs the step that makes a gift due with the call that takes it. The main
 * test takes it in one EconomyRun while a listener throws, then opens a second run on the same
 * folder and looks at what was stored.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Rules.Tests.Gifts;

public sealed class GiftBookTests
{
    /// <summary>
    /// Prepare may be empty where a new profile already has the gift due. Take answers the coins
    /// paid, and 0 when nothing is due any more.
    /// </summary>
    private static readonly Dictionary<string, (Action Prepare, Func<long> Take)> Gifts = new()
    {
        ["level up"] = (() => ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(1), "Books"), () => GiftBook.TakeLevelUp()),
        ["shop bonus"] = (() => { }, GiftBook.TakeShopBonus),
        ["wheel"] = (() => WheelWins.Owe(500, new WheelMultiplierVipModificator(), isFree: false), () => GiftBook.TakeWheelWin(500)),
        ["hour"] = (() => { }, GiftBook.TakeHourReward),
        ["update"] = (() => PlayerProfile.Current.UpdateCanBeRewardedVersion = 0, () => GiftBook.TakeUpdateReward(hours: 2)),
        ["vip"] = (() => PlayerProfile.Current.ProductsOwnedList.Add(new() { BasePrice = 5 }), () =>
        {
            // Built inside Take, so the second run counts its status from the products in the
            // reloaded profile.
            var service = new VipService();
            service.RecountAndSetStats();
            return GiftBook.TakeVipReward(service);
        }),
    };

    public static TheoryData<string> Names => [.. Gifts.Keys];

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void An_advert_doubles_the_reward_of_a_level(bool isDoubled, int times)
    {
        using var run = new EconomyRun();
        Gifts["level up"].Prepare();
        var due = times * ProfileHelper.LastLevelUpInfo.LevelUpReward;
        var before = ProfileHelper.GetSoftCurrency();
        // Tuple items are evaluated from left to right, so the balance is read after the reward
        // was taken.
        Assert.Equal((due, before + due), (GiftBook.TakeLevelUp(isDoubled), ProfileHelper.GetSoftCurrency()));
    }

    /// <summary>A machine is open, so nothing else writes the profile.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void A_gift_is_paid_once_though_a_listener_fails_and_the_game_is_killed_right_after(string gift)
    {
        using var folder = new TestFolder();
        var (prepare, take) = Gifts[gift];
        long before, coins = 0;
        using (var run = new EconomyRun(folder))
        {
            before = ProfileHelper.GetSoftCurrency();
            prepare();
            PlayerProfile.AutoSave = false;
            // The listener notes the amount and then throws into the middle of the payment, so the
            // gift must be stored as taken together with its coins despite the exception.
            ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.AddOnce((change, _, _, _) =>
            {
                coins = change;
                throw new InvalidOperationException();
            });
            Assert.Throws<InvalidOperationException>(() => take());
            run.Driver.Run();
        }

        using (new EconomyRun(folder))
        {
            Assert.True(coins > 0);
            // The balance is read before the second take. It must hold the coins of the first, and
            // the second must bring 0.
            Assert.Equal((before + coins, 0), (ProfileHelper.GetSoftCurrency(), take()));
        }
    }
}
