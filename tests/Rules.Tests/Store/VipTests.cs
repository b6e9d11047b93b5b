/*
 * Checks how the prices a player has paid add up to a tier, how a tier's value changes and
 * displays coin amounts, and how tier rewards are claimed one after another. The calculations take
 * a small tier built by the Tier helper, or only a number. The tests of spending go through
 * VipRun, which starts a VipService beside a ModificatorService and announces purchases as
 * messages. Profile and service meet in the global player profile, so the run has to be created
 * before a test fills or reads it.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.Store;

/// <summary>Tiers follow from what was spent; no reward of a tier is lost or given twice.</summary>
public sealed class VipTests
{
    /// <summary>
    /// Halves go to the even neighbour and not always up: 3 x 1.5 = 4.5 gives 4, while 5 x 1.5 =
    /// 7.5 gives 8.
    /// </summary>
    [Theory]
    [InlineData(1.15, 1_000, 1_150)]
    [InlineData(1.5, 3, 4)] // 4.5
    [InlineData(1.5, 5, 8)] // 7.5
    [InlineData(null, 7, 7)] // the tier has nothing for it
    public void A_bonus_rounds_halves_to_the_even_coin(double? value, long credits, long expected)
    {
        using var driver = new Driver();
        var shop = new ShopVipModificator { CurrentTier = Tier(VipModuleType.Shop, value) };
        var counted = credits;
        shop.Calculate(ref counted);
        // Three ways to one result have to agree: Calculate changes its argument in place,
        // CalculateReturn hands back the total, CalculateBonusOnly just the difference. For 5
        // coins at 1.5 that is 8, 8 and 3.
        Assert.Equal((expected, expected, expected - credits), (counted, shop.CalculateReturn(credits), shop.CalculateBonusOnly(credits)));
    }

    /// <summary>
    /// The inverse of the bonus: 1,200 coins that already contain a factor of 1.2 go back to 1,200
    /// / 1.2 = 1,000.
    /// </summary>
    [Fact]
    public void The_amount_before_the_bonus_comes_back() =>
        Assert.Equal(1_000, new ShopVipModificator { CurrentTier = Tier(VipModuleType.Shop, 1.2) }.GetBaseCreditsFromTotal(1_200));

    /// <summary>
    /// The factor less one, in percent: 1.125 is 12.5, which rounds to the even 12. The modificator
    /// has no current tier here, because DisplayValueUI works from the tier passed to it.
    /// </summary>
    [Theory]
    [InlineData(1.1, "+10%")]
    [InlineData(1.125, "+12%")]
    [InlineData(2.0, "+100%")]
    [InlineData(null, "+0%")]
    public void A_bonus_shows_in_whole_percent(double? value, string expected) =>
        Assert.Equal(expected, new ShopVipModificator().DisplayValueUI(Tier(VipModuleType.Shop, value)));

    /// <summary>
    /// Amounts under 1,000, negative ones too, stay as they are. Above that the text has at most
    /// one decimal, halves to even: 1.25 gives 1.2 and 1.35 gives 1.4. The unit is chosen before
    /// rounding, so 999,999 becomes 1000K and not 1M. The whole number is rounded by itself: 2.5
    /// gives 2.
    /// </summary>
    [Theory]
    [InlineData(-5, -5, "-5")]
    [InlineData(999, 999, "999")]
    [InlineData(1_000, 1, "1K")]
    [InlineData(1_250, 1, "1.2K")]
    [InlineData(1_350, 1, "1.4K")]
    [InlineData(999_999, 1_000, "1000K")]
    [InlineData(2_500_000, 2, "2.5M")]
    [InlineData(1_000_000_000_000, 1, "1T")]
    public void Coins_in_short(long cash, long whole, string expected)
    {
        var shown = OneTimeVipModificator.CashShort(cash);
        Assert.Equal((whole, expected), (shown.FinalValueLong, shown.FinalValueString));
    }

    /// <summary>
    /// The price is rounded to a whole number first, halves to even, and then counts ten points for
    /// each: 2.5 becomes 2 and gives 20, 4.99 becomes 5 and gives 50.
    /// </summary>
    [Theory]
    [InlineData(0.5, 0)]
    [InlineData(1.5, 20)]
    [InlineData(2.5, 20)]
    [InlineData(4.99, 50)]
    public void Points_of_a_price(double price, double expected)
    {
        new VipPointsModificator().Convert(ref price);
        Assert.Equal(expected, price);
    }

    /// <summary>
    /// The rows sit on the edges of tiers: 4 is still Pearl and 5 is Coral, 24 is still Coral and
    /// 25 is Bronze.
    /// </summary>
    [Theory]
    [InlineData(0, "Pearl")]
    [InlineData(4, "Pearl", 3.99)]
    [InlineData(5, "Coral", 4.99)]
    [InlineData(6, "Coral", 0.49, 4.99)] // each price rounded up
    [InlineData(24, "Coral", 4.0, 20.0)]
    [InlineData(25, "Bronze", 4.99, 20.0)]
    [InlineData(2_999, "Ruby", 2_999.0)]
    [InlineData(9_000, "Diamond", 9_000.0)]
    public void The_tier_rises_and_falls_with_what_was_spent(int spent, string tier, params double[] prices)
    {
        using var run = new VipRun();
        // Starts from a spend of 300 at tier index 4, so that most rows have to bring the total
        // and the tier down again. A recount that only added to the old total would fail here.
        EconomyRun.Profile.ProductsOwnedList = [new() { BasePrice = 300 }];
        Assert.Equal((4, 300), (run.Vip.RecountAndSetStats(), run.Vip.TotalSpend));

        EconomyRun.Profile.ProductsOwnedList = [.. prices.Select(price => new BoughtGameProductVO { BasePrice = price })];
        var index = run.Vip.RecountAndSetStats();
        Assert.Equal((index, index), (run.Vip.SelectedTierIndex, run.Vip.GetVipStatusIndex()));
        Assert.Equal((spent, tier), (run.Vip.TotalSpend, run.Vip.GetCurrentTier().Name));
        // The modificators must hold the very object that the service has chosen, or bonuses would
        // go on with the tier from before the recount.
        Assert.All(run.Vip.BonusModificators, bonus => Assert.Same(run.Vip.GetCurrentTier(), bonus.CurrentTier));
        // At the top there is nothing further, and GetNextTier answers with the current tier
        // itself.
        Assert.Equal(tier == "Diamond", run.Vip.GetNextTier() == run.Vip.GetCurrentTier());
    }

    [Fact]
    public void Rewards_of_tiers_wait_through_later_purchases_and_are_taken_one_by_one()
    {
        using var run = new VipRun();
        var changes = 0;
        Messages.Subscribe(ChannelID.VIP_TIER_CHANGED, () => changes++);

        // Rounded up, the three purchases bring the total to 20, 30 and 32. Coral begins at 5 and
        // Bronze at 25, so only the first two publish a change.
        run.Buy(19.99);
        run.Buy(9.99); // Coral, then Bronze
        run.Buy(1.99); // no new tier
        Assert.Equal((2, true, "Coral"), (changes, run.Vip.CanClaimNewTierReward(), run.Vip.GetTierAfterClaim().Name));

        run.Vip.ClaimNewTierReward();
        // After the first claim GetTierToClaimReward names the tier just reached, Coral, and
        // GetTierAfterClaim the one that the next claim leads to.
        Assert.Equal((true, "Coral", "Bronze"), (run.Vip.CanClaimNewTierReward(), run.Vip.GetTierToClaimReward().Name, run.Vip.GetTierAfterClaim().Name));
        run.Vip.ClaimNewTierReward();
        Assert.False(run.Vip.CanClaimNewTierReward());

        run.Buy(5_000);
        // More claims than there are tiers left: from Bronze at index 2 five are enough to reach
        // index 7, and the others must change nothing.
        for (var i = 0; i < 9; i++)
            run.Vip.ClaimNewTierReward();
        Assert.Equal((7, false, "Diamond"), (EconomyRun.Profile.VipServiceData!.LastClaimedIndex, run.Vip.CanClaimNewTierReward(), run.Vip.GetTierAfterClaim().Name));
    }

    [Fact]
    public void A_new_level_pays_the_bonus_of_the_tier_also_after_a_crash()
    {
        using var run = new VipRun();
        run.Buy(300);
        ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(EconomyRun.Profile.PlayerLevel), "Books");
        // The tier reached with 300 multiplies the reward by 1.4; the cast drops any fraction of a
        // coin.
        var due = (long)(ProfileHelper.LastLevelUpInfo.LevelUpReward * 1.4);
        // The reward is only noted in the profile so far. That it is above zero keeps the
        // comparison of balances below from passing with nothing paid.
        Assert.Equal((true, due), (due > 0, EconomyRun.Profile.UnpaidLevelUpReward));

        var before = EconomyRun.Profile.SoftCurrency;
        // Stands for the next start after a crash: it finds the noted amount and pays it.
        PlayerStart.CheckCrashProtection();
        Assert.Equal(before + due, EconomyRun.Profile.SoftCurrency);
    }

    /// <summary>
    /// The own tier stands in the middle of the five, so the strip begins two before it: 3 gives 1
    /// and 7 gives 5. It never begins below 0.
    /// </summary>
    [Theory]
    [InlineData(10, 0, 0)]
    [InlineData(10, 3, 1)]
    [InlineData(10, 7, 5)]
    [InlineData(8, 5, 3)]
    [InlineData(3, 2, 0)] // fewer tiers than places
    public void A_strip_of_five_shows_the_own_tier(int tiers, int own, int first) =>
        Assert.Equal(first, VipService.GetFirstTierOfStrip(5, tiers, own));

    /// <summary>
    /// No value gives a tier with an empty list, not one with a value of zero, which is how a tier
    /// without a bonus for the module looks.
    /// </summary>
    private static VipTier Tier(VipModuleType module, double? value) =>
        new() { Icon = "", Name = "", PriceCumulative = 0, Values = value is { } given ? [new(module, given)] : [] };

    private sealed class VipRun : IDisposable, IGameContext
    {
        /// <summary>
        /// Initialisers run in the order they are written and before the constructor's body, so the
        /// economy and its profile exist before the VipService does.
        /// </summary>
        private readonly EconomyRun economy = new();

        public VipRun()
        {
            Services = new ServiceManager(this);
            Services.Initialize([new ModificatorService(), Vip]);
        }

        public VipService Vip { get; } = new();
        public IServiceManager Services { get; }

        public void Buy(double basePrice)
        {
            var bought = new BoughtGameProductVO { BasePrice = basePrice };
            // The purchase enters the list before the message goes out, because the total is
            // counted from the list and a listener that recounts at once has to find it there.
            EconomyRun.Profile.ProductsOwnedList.Add(bought);
            Messages<BoughtGameProductVO>.Publish(ChannelID.IAP_PURCHASE, bought);
        }

        public void Dispose() => economy.Dispose();
    }
}
