using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Velmarin.Platform;

// What hangs on the run: found by its class.
public sealed partial class World
{
    private static readonly object Making = new();
    private static int slotCount;
    private object?[] slots = new object?[64];

    /// <summary>Plain state or a manager of this run, made on first access.</summary>
    public T Get<T>()
        where T : class, new()
    {
        var index = Slot<T>.Index;
        return index < slots.Length && slots[index] is T value ? value : Make<T>(index);
    }

    /// <summary>What <see cref="Set{T}"/> stored; none before, and none once it is destroyed.</summary>
    public T? Peek<T>()
        where T : class
    {
        var index = Slot<T>.Index;
        return index < slots.Length && slots[index] is T value && value is not IDestroyable { IsDestroyed: true } ? value : null;
    }

    /// <summary>A scene singleton records itself in HandleCreated.</summary>
    public void Set<T>(T? value)
        where T : class => SlotAt(Slot<T>.Index) = value;

    [MethodImpl(MethodImplOptions.NoInlining)]
    private T Make<T>(int index)
        where T : class, new()
    {
        if (SlotAt(index) == Making)
            throw new InvalidOperationException($"{typeof(T).Name} asks for itself while it is being made.");
        SlotAt(index) = Making;
        T? value = null;
        try
        {
            return value = new T();
        }
        catch (TargetInvocationException error) when (error.InnerException is not null)
        {
            ExceptionDispatchInfo.Throw(error.InnerException); // new T() wraps what the constructor threw
            throw;
        }
        finally
        {
            SlotAt(index) = value;
        }
    }

    private ref object? SlotAt(int index)
    {
        if (index >= slots.Length)
            Array.Resize(ref slots, Math.Max(index + 1, slots.Length * 2));
        return ref slots[index];
    }

    // A number fixed per type: no dictionary, no lock.
    private static class Slot<T>
    {
        public static readonly int Index = Interlocked.Increment(ref slotCount) - 1;
    }
}
