using Velmarin.Game.Foundation;

namespace Velmarin.Content;

/// <summary>Coins that carry rewards to the top bar, and what else sparkles there.</summary>
public static class FlyingCoins
{
    private const float Size = 46;

    /// <summary>A turning coin for the pool, with the motion that brings it to its goal.</summary>
    public static SceneObject Build<TMotion>()
        where TMotion : Component, new()
    {
        var coin = new SceneObject("Coin");
        coin.AddRect();
        var picture = coin.AddImage("icons/coin", default, new(Size));
        picture.Object.Add(new TurningCoin { Picture = picture });
        coin.Add<TMotion>();
        coin.Add<PoolableItemGO>();
        return coin;
    }

    public static SceneObject BuildRain()
    {
        var rain = new SceneObject("CoinsFall");
        Effects.CoinRain(rain).WhenDone = WhenDone.Destroy;
        return rain;
    }

    public static SceneObject BuildSparks()
    {
        var sparks = new SceneObject("Sparks");
        Effects.Sparks(sparks).WhenDone = WhenDone.Destroy;
        return sparks;
    }
}

/// <summary>Turns a coin once in 0.4 s, each beginning with another side.</summary>
public sealed class TurningCoin : Component
{
    private const float FramesPerSecond = 20;
    private static readonly string[] Paths = [.. Enumerable.Range(0, 8).Select(side => $"icons/coin-turn-{side}")];
    private readonly Sprite[] sides = [.. Paths.Select(World.Current.Resources.Sprite)];
    private double time;

    public required ImageGraphic Picture { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        time = World.Current.EffectRandom.Value();
    }

    protected override void Step()
    {
        base.Step();
        time += World.Current.Clock.Delta;
        Picture.Sprite = sides[(int)(time * FramesPerSecond) % sides.Length];
    }
}
