/*
 * Gives floats, doubles, longs, vectors and colours one common form, so that a single Lerp serves
 * them. Of turns a typed value into it and To turns it back; vectors and colours fill X, Y, Z and
 * W in order, and unused numbers stay 0. A long is kept twice, as a double in X for the arithmetic
 * and unchanged in Whole.
 */
using System.Runtime.CompilerServices;

namespace Velmarin.Platform;

/// <summary>Up to four numbers in motion. Whole keeps a 64-bit value exact where a double cannot.</summary>
internal readonly record struct TweenValue(double X, double Y = 0, double Z = 0, double W = 0, long? Whole = null)
{
    public static implicit operator TweenValue(Vector2 v) => new(v.X, v.Y);
    public static implicit operator TweenValue(Vector3 v) => new(v.X, v.Y, v.Z);
    public static implicit operator TweenValue(Rgba c) => new(c.R, c.G, c.B, c.A);

    public float Single => (float)X;
    public Vector2 Vector2 => new((float)X, (float)Y);
    public Vector3 Vector3 => new((float)X, (float)Y, (float)Z);
    public Rgba Rgba => new((float)X, (float)Y, (float)Z, (float)W);

    /// <summary>
    /// Whole is not carried over, so a sum of two longs comes back rounded from X.
    /// </summary>
    public static TweenValue operator +(in TweenValue a, in TweenValue b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z, a.W + b.W);

    /// <summary>Exactly one of the ends at 0 and 1; beyond them for eases that overshoot.</summary>
    public static TweenValue Lerp(in TweenValue from, in TweenValue to, double t)
    {
        // Returning the end itself keeps its Whole, which values in between lack. For an end of
        // 9007199254740993, X holds 9007199254740992, yet at t = 1 To gives the exact number.
        if (t == 0)
            return from;
        if (t == 1)
            return to;
        return new(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t, from.Z + (to.Z - from.Z) * t, from.W + (to.W - from.W) * t);
    }

    // Bit casts: each branch is settled when the method is compiled for T, and nothing is boxed.
    public static TweenValue Of<T>(T value)
        where T : struct
    {
        if (typeof(T) == typeof(float))
            return new(Unsafe.BitCast<T, float>(value));
        if (typeof(T) == typeof(double))
            return new(Unsafe.BitCast<T, double>(value));
        if (typeof(T) == typeof(long))
        {
            var whole = Unsafe.BitCast<T, long>(value);
            return new(whole, Whole: whole);
        }
        if (typeof(T) == typeof(Vector2))
            return Unsafe.BitCast<T, Vector2>(value);
        if (typeof(T) == typeof(Vector3))
            return Unsafe.BitCast<T, Vector3>(value);
        if (typeof(T) == typeof(Rgba))
            return Unsafe.BitCast<T, Rgba>(value);
        throw new NotSupportedException($"A tween cannot move a {typeof(T).Name}");
    }

    public T To<T>()
        where T : struct
    {
        if (typeof(T) == typeof(float))
            return Unsafe.BitCast<float, T>(Single);
        if (typeof(T) == typeof(double))
            return Unsafe.BitCast<double, T>(X);
        // Without Whole, X is rounded to the nearest whole number, halves to the even one: 2.5
        // gives 2.
        if (typeof(T) == typeof(long))
            return Unsafe.BitCast<long, T>(Whole ?? (long)Math.Round(X));
        if (typeof(T) == typeof(Vector2))
            return Unsafe.BitCast<Vector2, T>(Vector2);
        if (typeof(T) == typeof(Vector3))
            return Unsafe.BitCast<Vector3, T>(Vector3);
        // Taken as Rgba without a test: Of throws for types outside the six, and Tweens.To passes
        // the end value through it first.
        return Unsafe.BitCast<Rgba, T>(Rgba);
    }
}
