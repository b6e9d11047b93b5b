namespace Velmarin.Rules.Foundation;

/// <summary>The game's chance: ranges and weighted picks from generators of their own, plain picks and shuffles from the world's.</summary>
public static partial class Randomizer
{
    /// <summary>Decides spins and weighted picks.</summary>
    public static RandomSource Rand => State.Rand;

    private static RandomizerState State => World.Current.Get<RandomizerState>();
    private static RandomSource Common => World.Current.Random;

    /// <summary>Seeds the spin generator anew when forced; without it there is nothing to do.</summary>
    public static void TryInit(bool force)
    {
        if (force)
            Rand.Reseed(Common.Next());
    }

    public static int Range(int from, int to) => Rand.Int(from, to);

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value() => (float)Rand.Double();

    /// <summary>From min up to but without max.</summary>
    public static long LongRandom(long min, long max)
    {
        var distance = max - min;
        if (distance == 0)
            return max;
        return min + (long)(State.Random.Next() % (ulong)(distance < 0 ? -distance : distance));
    }

    public static double DoubleRandom(double minimum, double maximum) => minimum + (maximum - minimum) * State.Random.Double();

    /// <summary>A weighted pick; the probabilities must sum to 1 at two decimals.</summary>
    public static ProbabilityItem<T> RandomWithProbability<T>(params ProbabilityItem<T>[] items)
    {
        var total = 0.0;
        foreach (var item in items)
            total += item.Probability;
        var sum = Math.Round(total, 2);
        if (sum != 1)
            throw new ArgumentException($"Sum of Probabilities isn`t 1 != {sum}");
        return Pick(items, Value()) ?? Any(items);
    }

    /// <summary>The item that a draw falls on; none when the draw lies above the true sum.</summary>
    internal static ProbabilityItem<T>? Pick<T>(ProbabilityItem<T>[] items, float draw)
    {
        var before = 0.0;
        foreach (var item in items)
        {
            if (item.Probability >= draw - before)
                return item;
            before += item.Probability;
        }

        return null;
    }

    private static ProbabilityItem<T> Any<T>(ProbabilityItem<T>[] items)
    {
        var best = items[0];
        var bestKey = float.MaxValue;
        foreach (var item in items)
        {
            var key = Value();
            if (key < bestKey)
                (best, bestKey) = (item, key);
        }

        return best;
    }

    /// <summary>A point in the ring between the two radii, for effects.</summary>
    public static Vector2 OutsideCirclePos(float CircleRadius, float MaxDistance)
    {
        var random = World.Current.EffectRandom;
        var direction = random.InCircle();
        if (direction != Vector2.Zero)
            direction = Vector2.Normalize(direction);
        return direction * random.Float(CircleRadius, MaxDistance);
    }

    /// <summary>Three dice that show the amount together. Which ones they are decides nothing.</summary>
    public static List<int> Random3Split(int amount)
    {
        var random = World.Current.EffectRandom;
        amount = Math.Clamp(amount, 3, 18);
        for (var i = 0; i < 300; i++)
        {
            var (a, b, c) = (random.Int(1, 7), random.Int(1, 7), random.Int(1, 7));
            if (a + b + c == amount)
                return [a, b, c];
        }

        return SplitMax(amount, 3);
    }

    /// <summary>Parts as equal as whole numbers allow, the greater ones first.</summary>
    public static List<int> SplitMax(int amount, int count)
    {
        var parts = new List<int>(Math.Max(count, 0));
        for (var i = 0; i < count; i++)
            parts.Add(amount / count + (i < amount % count ? 1 : 0));
        return parts;
    }
}

/// <summary>The generators and the chances in time of one run.</summary>
internal sealed class RandomizerState
{
    public RandomSource Rand { get; } = World.Current.NewRandom("Randomizer.Rand");
    public RandomSource Random { get; } = World.Current.NewRandom("Randomizer.Random");
    public Dictionary<string, TimeObject> Chances { get; } = [];
}
