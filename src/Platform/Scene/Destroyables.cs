using System.Diagnostics.CodeAnalysis;

namespace Velmarin.Platform;

/// <summary>Something that can be destroyed and then only reads as gone.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

public static class Destroyables
{
    /// <summary>True for none and for any destroyed <see cref="IDestroyable"/>, false for plain records.</summary>
    public static bool IsNullOrDestroyed([NotNullWhen(false)] object? thing) =>
        thing is null || thing is IDestroyable { IsDestroyed: true };
}
