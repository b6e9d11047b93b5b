/*
 * Three components that show parts of the foundation at work, and the coin that the last of them
 * throws. ClipCount starts its clip anew at each end, RealTimeCounts measures one count at two
 * clock scales, and CoinPoolFountain gets coins by PoolCoin.Path and hands them back once they
 * have fallen. The clock belongs to the world, so RealTimeCounts changes the speed for whatever
 * else runs on it.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Content;

/// <summary>Plays a clip again and again and counts its ends.</summary>
internal sealed class ClipCount : Component
{
    private int ends;

    public required AnimationBasic Animation { get; init; }
    public required Label Label { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Show();
        // This only answers an end and starts the clip anew; the first play has to be started
        // elsewhere, or the count stays at 0.
        Animation.SIGNAL_ANIMATION_COMPLETED += (_, _) =>
        {
            ends++;
            Show();
            Animation.PlayOnIndexForce();
        };
    }

    private void Show() => Label.Text = ends == 1 ? "ended once" : $"ended {ends} times";
}

/// <summary>Counts two numbers in turn, one at the usual speed of the game and one at five times that.</summary>
internal sealed class RealTimeCounts : Component
{
    private const float CountSeconds = 2;
    private const float RestSeconds = 0.5f;

    public required (TextHelper Number, Label Seconds) Normal { get; init; }
    public required (TextHelper Number, Label Seconds) Fast { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Run(Count());
    }

    protected override void HandleDisabled()
    {
        // Being disabled during the fast turn leaves the scale at 5, and the clock outlives this
        // component, so the scale is put back here too.
        World.Current.Clock.Scale = 1;
        base.HandleDisabled();
    }

    private IEnumerator<Wait> Count()
    {
        var clock = World.Current.Clock;
        while (true)
        {
            foreach (var (part, scale) in new[] { (Normal, 1), (Fast, 5) })
            {
                clock.Scale = scale;
                yield return Wait.Frame; // the scale counts from here on
                var start = clock.RealTime;
                // Declared inside the loop, so each turn has its own flag; AddOnce keeps handlers
                // of earlier turns from piling up on the signal.
                var isOver = false;
                part.Number.SetNumber(0);
                part.Number.SIGNAL_ANIMATION_TEXT_COMPLETED.AddOnce(() => isOver = true);
                part.Number.SetNumberWithAnimation(1_000_000, CountSeconds);
                yield return Wait.Until(() => isOver);
                // Taken from real time, which the scale does not stretch: a count of 2 s that
                // follows the scaled clock shows about 0.4 s at scale 5.
                part.Seconds.Text = $"Time x {scale}: {clock.RealTime - start:0.0} s";
                clock.Scale = 1;
                yield return Wait.RealSeconds(RestSeconds);
            }
        }
    }
}

/// <summary>Throws up coins from the pool and says how many had to be made.</summary>
internal sealed class CoinPoolFountain : Component
{
    private const float Gravity = -420;
    private const float Interval = 0.06f;
    private readonly List<(SceneObject Object, Vector2 Speed)> flying = [];
    private float wait;
    private int created;
    private int reused;

    public required SceneObject Coins { get; init; }
    public required Label Label { get; init; }

    protected override void Step()
    {
        var delta = (float)World.Current.Clock.Delta;
        // Backwards, because Move may remove the entry at i; forwards, the entry that slips into
        // its place would be skipped.
        for (var i = flying.Count - 1; i >= 0; i--)
            Move(i, delta);
        // The remainder carries over, so the rate holds at any frame length: from 0, a delta of
        // 0.15 throws at -0.15, -0.09 and -0.03 and leaves 0.03 to wait.
        for (wait -= delta; wait <= 0; wait += Interval)
            Throw();
    }

    private void Move(int index, float delta)
    {
        var (coin, speed) = flying[index];
        coin.LocalPosition += new Vector3(speed * delta, 0);
        flying[index] = (coin, speed + new Vector2(0, Gravity * delta));
        // Coins start at height 0 with an upward speed, so only a falling coin gets below it.
        if (coin.LocalPosition.Y >= 0)
            return;
        coin.Get<PoolableItemGO>()!._destroy();
        // The entry must go together with the coin, else a coin used again would be moved by two
        // entries.
        flying.RemoveAt(index);
    }

    private void Throw()
    {
        // Asked before the coin is taken, since taking it may empty the pool.
        if (ObjectPoolGO.Instance!._hasType(PoolCoin.Path))
            reused++;
        else
            created++;
        var coin = ObjectFactoryGO._getNewObject(PoolCoin.Path)!;
        coin.SetParent(Coins);
        // A used coin may still have the place where it fell; below 0 it would be given back at
        // its next move.
        coin.LocalPosition = Vector3.Zero;
        var random = World.Current.EffectRandom;
        flying.Add((coin, new(random.Float(-170, 170), random.Float(250, 350))));
        Label.Text = $"{created} made, {reused} used again";
    }
}

/// <summary>A coin that goes back to the pool.</summary>
public static class PoolCoin
{
    public const string Path = "Gallery/PoolCoin";

    public static SceneObject Build()
    {
        var coin = new SceneObject("Coin") { LocalScale = new(0.16f, 0.16f, 1) };
        coin.Add(new SpriteGraphic { Sprite = World.Current.Resources.Sprite("icons/coin") });
        coin.Add<PoolableItemGO>();
        return coin;
    }
}
