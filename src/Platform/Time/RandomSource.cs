namespace Velmarin.Platform;

/// <summary>A seeded generator: the same seed gives the same run, on every machine.</summary>
public sealed class RandomSource
{
    private ulong state0;
    private ulong state1;

    public RandomSource(ulong seed) => Reseed(seed);

    public void Reseed(ulong seed)
    {
        state0 = Mix(ref seed);
        state1 = Mix(ref seed);
        if ((state0 | state1) == 0)
            state1 = 1;
    }

    /// <summary>From min up to but without the end; equal bounds answer that bound.</summary>
    public int Int(int min, int endExclusive)
    {
        if (endExclusive == min)
            return min;
        ArgumentOutOfRangeException.ThrowIfLessThan(endExclusive, min);
        var range = (uint)((long)endExclusive - min);
        return (int)(min + (long)(((Next() >> 32) * range) >> 32));
    }

    /// <summary>Both ends included.</summary>
    public float Float(float min, float max) => min + (max - min) * Value();

    /// <summary>From 0 to 1, both included.</summary>
    public float Value() => (Next() >> 40) / (float)0xFFFFFF;

    /// <summary>From 0 up to but without 1, in full precision.</summary>
    public double Double() => (Next() >> 11) * (1.0 / (1ul << 53));

    /// <summary>Puts the places from the start up to but without the end into any order.</summary>
    public void Shuffle<T>(IList<T> list, int start, int end)
    {
        for (var i = start; i < end; i++)
        {
            var j = Int(i, end);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    public void Shuffle<T>(IList<T> list) => Shuffle(list, 0, list.Count);

    public Vector2 InCircle()
    {
        var (sin, cos) = MathF.SinCos(Value() * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(Value());
    }

    /// <summary>64 random bits.</summary>
    public ulong Next()
    {
        var (a, b) = (state0, state1);
        var result = BitOperations.RotateLeft(a + b, 17) + a;
        b ^= a;
        state0 = BitOperations.RotateLeft(a, 49) ^ b ^ (b << 21);
        state1 = BitOperations.RotateLeft(b, 28);
        return result;
    }

    private static ulong Mix(ref ulong seed)
    {
        var z = seed += 0x9E3779B97F4A7C15;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
