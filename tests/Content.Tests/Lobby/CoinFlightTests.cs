/*
 * Follows a reward from the balance, which changes at once, to the number in the top bar, which
 * the flying coins raise. The tests add currency with onlyRealCurrency, so the shown number stays
 * behind until EffectHelper's coins arrive. They then run frames and compare both numbers, the
 * count of coins and the callbacks. A LobbyGame has to be created first, because the effects and
 * the top bar are reached through it.
 */
using System.Numerics;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>The balance has a reward at once, the shown number follows coin by coin.</summary>
public sealed class CoinFlightTests
{
    private static readonly Vector3 Start = new(0, -300, 0);

    private static EffectHelper Effects => EffectHelper.Instance!;

    [Theory]
    [InlineData(0, 1)]
    [InlineData(-5, 1)]
    [InlineData(10, 1)]
    [InlineData(long.MaxValue, 26)]
    public void Coins_follow_the_amount(long amount, long coins)
    {
        using var game = new LobbyGame(10);
        // Nothing and negative amounts still give one coin, and the largest long gives 26 without
        // overflowing.
        Assert.Equal(coins, Effects.GetTotalCoins(amount));
        Assert.True(Effects.GetTotalCoins(100_000) < Effects.GetTotalCoins(1_000_000));
    }

    [Theory]
    [InlineData(100_003, -1)]
    [InlineData(10, 13)] // fewer coins than sprites: the last one carries all
    [InlineData(0, 0)]
    public void A_reward_is_paid_at_once_and_counted_up(long amount, long coins)
    {
        using var game = new LobbyGame(10);
        var (before, shown) = (ProfileHelper.GetSoftCurrency(), LobbyGame.ShownCoins);

        ProfileHelper.AddSoftCurrency(amount, onlyRealCurrency: true);
        Effects.FlyCoins(amount, Start, LobbyGame.TopBar.GetCoinPosition(), overrideCoinsCount: coins);
        // No frame has run yet: the balance already holds the amount while the top bar still shows
        // the old number.
        Assert.Equal((before + amount, shown), (ProfileHelper.GetSoftCurrency(), LobbyGame.ShownCoins));

        var last = shown;
        for (var i = 0; i < 240; i++)
        {
            game.Driver.Run();
            // The last number seen is the lower bound, so the count may pause but never fall back,
            // and it may not pass the new balance.
            Assert.InRange(LobbyGame.ShownCoins, last, before + amount);
            last = LobbyGame.ShownCoins;
        }

        Assert.Equal(before + amount, last);
        Assert.Equal(Vector3.One, LobbyGame.TopBar.Coins.CurrencyCoin.LocalScale);
        Assert.Empty(Effects.Object.Children.ToArray()); // all coins are back in the pool
    }

    [Fact]
    public void A_bet_shows_the_real_balance_and_late_coins_add_nothing()
    {
        using var game = new LobbyGame(10);
        var before = ProfileHelper.GetSoftCurrency();
        ProfileHelper.AddSoftCurrency(10_000, onlyRealCurrency: true);
        Effects.FlyToBalance(10_000, Start);

        // The bet is not marked as real only and has no animation time, so the top bar jumps to
        // the true balance: 10,000 won less 500 is 9,500 more than before, with the coins still in
        // the air.
        ProfileHelper.AddSoftCurrency(-500, CurrencyDispatcher.SLOT_SPIN, animationTime: 0);

        Assert.Equal(before + 9_500, LobbyGame.ShownCoins);
        game.Driver.RunSeconds(4);
        Assert.Equal(before + 9_500, LobbyGame.ShownCoins);
    }

    [Fact]
    public void A_stream_tells_when_its_last_coin_starts()
    {
        using var game = new LobbyGame(10);
        var landed = 0;
        Effects.Landed.Add(_ => landed++);
        ProfileHelper.AddSoftCurrency(100_000, onlyRealCurrency: true);
        var seconds = Effects.StreamCoins(100_000, Start, LobbyGame.TopBar.GetCoinPosition());

        // Coins start 0.18 seconds apart, so the time returned is their number times 0.18.
        Assert.Equal(Effects.GetTotalCoins(100_000) * 0.18f, seconds);
        game.Driver.RunSeconds(seconds - 0.05);
        // Landed coins plus those still under the effect object are the coins started so far.
        // Between 0.05 seconds before and 0.05 after the time returned, exactly one more may
        // start.
        var early = landed + Effects.Object.Children.Length;
        game.Driver.RunSeconds(0.1);
        Assert.Equal(early + 1, landed + Effects.Object.Children.Length);
        game.Driver.RunSeconds(3);
        Assert.Equal(ProfileHelper.GetSoftCurrency(), LobbyGame.ShownCoins);
    }

    [Theory]
    [InlineData(1_000, 3.5f, 20)]
    [InlineData(7, 3.5f, 20)] // the sum is reached by the last coin alone
    [InlineData(0, 0.5f, 3)]
    [InlineData(100, 0, 0)]
    public void Coins_between_two_counters_complete_once(long amount, float seconds, int coins)
    {
        using var game = new LobbyGame(10);
        var (landed, sum, completed) = (0, 0L, 0);

        Effects.ReplaceSoftCurrency(
            amount, seconds, randomType: true, Start, default,
            (total, share) => (landed, sum) = (landed + 1, total),
            () => completed++);
        game.Driver.RunSeconds(7);

        // Without coins neither callback may come. An amount of 0 with three coins still lands
        // three times and completes once.
        Assert.Equal((coins, coins > 0 ? amount : 0, coins > 0 ? 1 : 0), (landed, sum, completed));
    }
}
