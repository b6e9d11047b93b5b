namespace Velmarin.Rules.Foundation;

/// <summary>
/// The game's message bus: whoever subscribed to a channel is called at once, in order of subscribing. Only what was
/// published with the same payload types arrives. Subscribe method groups: an equal callback counts once.
/// </summary>
public static class Messages
{
    private static Dictionary<int, Signal> messages => World.Current.Get<State>().Channels;

    public static void Subscribe(int channel, Action callback)
    {
        if (!messages.TryGetValue(channel, out var signal))
            messages[channel] = signal = new();
        signal.Add(callback);
    }

    public static void Unsubscribe(int channel, Action callback)
    {
        if (messages.TryGetValue(channel, out var signal))
            signal.Remove(callback);
    }

    public static void Publish(int channel)
    {
        if (messages.TryGetValue(channel, out var signal))
            signal.Dispatch();
    }

    private sealed class State
    {
        public Dictionary<int, Signal> Channels { get; } = [];
    }
}

/// <summary>Messages with one value.</summary>
public static class Messages<T>
{
    private static Dictionary<int, Signal<T>> messages => World.Current.Get<State>().Channels;

    public static void Subscribe(int channel, Action<T> callback)
    {
        if (!messages.TryGetValue(channel, out var signal))
            messages[channel] = signal = new();
        signal.Add(callback);
    }

    public static void Unsubscribe(int channel, Action<T> callback)
    {
        if (messages.TryGetValue(channel, out var signal))
            signal.Remove(callback);
    }

    public static void Publish(int channel, T value)
    {
        if (messages.TryGetValue(channel, out var signal))
            signal.Dispatch(value);
    }

    private sealed class State
    {
        public Dictionary<int, Signal<T>> Channels { get; } = [];
    }
}
