/*
 * Checks two coin flights, a burst that then heads for its goal and a wave laid over a straight
 * way. Init starts the flight, and the tests run frames and read the arrivals or the position.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Tests.Lobby;

public sealed class CoinMotionTests
{
    [Theory]
    [InlineData(600)]
    [InlineData(60)] // it flies past the goal during the burst
    public void A_burst_coin_arrives_once_after_its_burst(float distance)
    {
        using var driver = new Driver();
        var coin = driver.World.Scene.Create("Coin").Add<MoveFromCircle>();
        coin.Object.Add<PoolableItemGO>();
        var arrivals = 0;
        coin.SIGNAL_COMPLETED.Add(() => arrivals++);
        coin.Init(default, new(distance, 0, 0), 1);

        driver.Run(19); // the shortest burst lasts 20 frames
        Assert.Equal(0, arrivals);
        // The ten extra frames would let a second arrival show.
        driver.RunUntil(() => arrivals > 0, atMost: 2).Run(10);

        Assert.Equal(1, arrivals);
        Assert.True(coin.Object.IsDestroyed); // without a pool
    }

    [Theory]
    [InlineData(MoveWithSine.Sideways, 0.25f, 1)]
    [InlineData(MoveWithSine.Sideways, 0.75f, -1)]
    [InlineData(MoveWithSine.Sagging, 0.5f, -1)]
    public void A_wave_lies_over_the_straight_way(int type, float part, int side)
    {
        using var driver = new Driver();
        var coin = driver.World.Scene.Create("Coin").Add<MoveWithSine>();
        // The offset is measured across the flight: along X for the upward way, along Y for the
        // level one.
        var isUpwards = type == MoveWithSine.Sideways;
        coin.Init(default, isUpwards ? new(0, 1000, 0) : new(1000, 0, 0), 1, type);
        Assert.Equal(default, coin.Object.Position);

        var (way, offset) = (0f, 0f);
        while (way < part * 1000)
        {
            driver.Run();
            var place = coin.Object.Position;
            (way, offset) = isUpwards ? (place.Y, place.X) : (place.X, place.Y);
        }

        // Multiplying by the side lets one range serve both signs. Sideways swings to one side and
        // then the other, while Sagging hangs below the way at its middle.
        Assert.InRange(offset * side, 38, 60);
    }
}
