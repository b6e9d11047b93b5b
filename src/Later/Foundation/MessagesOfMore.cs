/*
 * Passes messages of two, three or four values between callers that share only a channel number.
 * Subscribe makes a channel's signal on first use, Publish dispatches through it and Unsubscribe
 * takes a callback out again. The channels are looked up through the current world at every call,
 * so no static field holds them.
 */
namespace Velmarin.Later.Foundation;

/// <summary>Messages with two values.</summary>
public static class Messages<T, U>
{
    /// <summary>
    /// State is nested in the generic class, so each ordered pair of types has its own channels:
    /// channel 5 for int and string shares nothing with channel 5 for string and int.
    /// </summary>
    private static Dictionary<int, Signal<T, U>> messages => World.Current.Get<State>().Channels;

    public static void Subscribe(int channel, Action<T, U> callback)
    {
        if (!messages.TryGetValue(channel, out var signal))
            messages[channel] = signal = new();
        signal.Add(callback);
    }

    public static void Unsubscribe(int channel, Action<T, U> callback)
    {
        // An unknown channel is passed over. A known one keeps its entry even after its last
        // callback has gone.
        if (messages.TryGetValue(channel, out var signal))
            signal.Remove(callback);
    }

    public static void Publish(int channel, T first, U second)
    {
        // Without a signal the values are dropped, not kept for a later subscriber.
        if (messages.TryGetValue(channel, out var signal))
            signal.Dispatch(first, second);
    }

    private sealed class State
    {
        public Dictionary<int, Signal<T, U>> Channels { get; } = [];
    }
}

/// <summary>Messages with three values.</summary>
public static class Messages<T, U, V>
{
    private static Dictionary<int, Signal<T, U, V>> messages => World.Current.Get<State>().Channels;

    public static void Subscribe(int channel, Action<T, U, V> callback)
    {
        if (!messages.TryGetValue(channel, out var signal))
            messages[channel] = signal = new();
        signal.Add(callback);
    }

    public static void Unsubscribe(int channel, Action<T, U, V> callback)
    {
        if (messages.TryGetValue(channel, out var signal))
            signal.Remove(callback);
    }

    public static void Publish(int channel, T first, U second, V third)
    {
        if (messages.TryGetValue(channel, out var signal))
            signal.Dispatch(first, second, third);
    }

    private sealed class State
    {
        public Dictionary<int, Signal<T, U, V>> Channels { get; } = [];
    }
}

/// <summary>Messages with four values.</summary>
public static class Messages<T, U, V, W>
{
    private static Dictionary<int, Signal<T, U, V, W>> messages => World.Current.Get<State>().Channels;

    /// <summary>
    /// The type arguments must equal the publisher's: a callback subscribed under object isn't
    /// reached by a message published under string.
    /// </summary>
    public static void Subscribe(int channel, Action<T, U, V, W> callback)
    {
        if (!messages.TryGetValue(channel, out var signal))
            messages[channel] = signal = new();
        signal.Add(callback);
    }

    public static void Unsubscribe(int channel, Action<T, U, V, W> callback)
    {
        if (messages.TryGetValue(channel, out var signal))
            signal.Remove(callback);
    }

    public static void Publish(int channel, T first, U second, V third, W fourth)
    {
        if (messages.TryGetValue(channel, out var signal))
            signal.Dispatch(first, second, third, fourth);
    }

    private sealed class State
    {
        public Dictionary<int, Signal<T, U, V, W>> Channels { get; } = [];
    }
}
