namespace Velmarin.Platform;

/// <summary>The listeners of one signal: changes copy the array, so a running dispatch keeps its own.</summary>
internal struct ListenerList<T>
    where T : Delegate
{
    private Listener[]? items;

    public readonly int Count => items?.Length ?? 0;

    public readonly ReadOnlySpan<Listener> Begin() => items;

    public void Add(T call, bool once)
    {
        ArgumentNullException.ThrowIfNull(call);
        items ??= [];
        if (IndexOf(call) < 0)
            items = [.. items, new Listener(call, once)];
    }

    public void Remove(T call)
    {
        var index = IndexOf(call);
        if (index >= 0)
            items = [.. items![..index], .. items[(index + 1)..]];
    }

    public void Clear() => items = null;

    /// <summary>A once-listener goes before it is called, so it may add itself again.</summary>
    public void Calling(in Listener listener)
    {
        if (listener.Once)
            Remove(listener.Call);
    }

    private readonly int IndexOf(T call)
    {
        for (var i = 0; i < Count; i++)
        {
            if (items![i].Call.Equals(call))
                return i;
        }

        return -1;
    }

    public readonly record struct Listener(T Call, bool Once);
}
