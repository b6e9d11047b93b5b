/*
 * Keeps callbacks and calls them in turn, in forms that hand over from zero to four values. Each
 * form is a thin shell over its own ListenerList, which holds the listeners and gives out those to
 * walk through; the loops here announce a listener to the list with Calling and then invoke it.
 * Dispatch lets a listener's exception out to its caller, while Raise, which only the forms with
 * no value or one have, logs it and goes on. Nothing is queued: the listeners have run when either
 * returns.
 */
namespace Velmarin.Platform;

/// <summary>
/// A list of listeners, called at once in order of adding. An equal listener is added once. A dispatch calls those
/// present when it began and allocates nothing. A failing listener ends the dispatch and reaches the dispatcher.
/// </summary>
public sealed class Signal
{
    /// <summary>
    /// Used without ever being assigned, so the list is a struct that lives in this field. Made
    /// readonly, its methods would work on a copy and could lose their changes.
    /// </summary>
    private ListenerList<Action> listeners;

    public int Count => listeners.Count;
    public void Add(Action a) => listeners.Add(a, once: false);
    public void AddOnce(Action a) => listeners.Add(a, once: true);
    public void Remove(Action a) => listeners.Remove(a);
    public void Clear() => listeners.Clear();

    /// <summary>Dispatches as an event of the layer itself: one listener's error is reported and stops no other.</summary>
    internal void Raise(Component source)
    {
        foreach (var listener in listeners.Begin())
        {
            // Told before the call and outside the try: the list knows of the call even when the
            // listener throws, and an error of the list itself is not caught.
            listeners.Calling(listener);
            try
            {
                listener.Call();
            }
            catch (Exception error)
            {
                // Caught inside the loop, so of three listeners with a failing second the third
                // still runs. The source serves only this report.
                World.Current.Log.Report(error, source, "listener");
            }
        }
    }

    public void Dispatch()
    {
        foreach (var listener in listeners.Begin())
        {
            listeners.Calling(listener);
            listener.Call();
        }
    }
}

public sealed class Signal<T>
{
    private ListenerList<Action<T>> listeners;

    public int Count => listeners.Count;
    public void Add(Action<T> a) => listeners.Add(a, once: false);
    public void AddOnce(Action<T> a) => listeners.Add(a, once: true);
    public void Remove(Action<T> a) => listeners.Remove(a);
    public void Clear() => listeners.Clear();

    /// <summary>Dispatches as an event of the layer itself: one listener's error is reported and stops no other.</summary>
    internal void Raise(T value, Component source)
    {
        foreach (var listener in listeners.Begin())
        {
            listeners.Calling(listener);
            try
            {
                // Each listener gets the same value; if it is a reference, later listeners see
                // what earlier ones changed in it.
                listener.Call(value);
            }
            catch (Exception error)
            {
                World.Current.Log.Report(error, source, "listener");
            }
        }
    }

    public void Dispatch(T value)
    {
        foreach (var listener in listeners.Begin())
        {
            listeners.Calling(listener);
            listener.Call(value);
        }
    }
}

/// <summary>
/// Without a Raise, a listener's error here always reaches the code that dispatches.
/// </summary>
public sealed class Signal<T1, T2>
{
    private ListenerList<Action<T1, T2>> listeners;

    public int Count => listeners.Count;
    public void Add(Action<T1, T2> a) => listeners.Add(a, once: false);
    public void AddOnce(Action<T1, T2> a) => listeners.Add(a, once: true);
    public void Remove(Action<T1, T2> a) => listeners.Remove(a);
    public void Clear() => listeners.Clear();

    public void Dispatch(T1 first, T2 second)
    {
        foreach (var listener in listeners.Begin())
        {
            listeners.Calling(listener);
            listener.Call(first, second);
        }
    }
}

public sealed class Signal<T1, T2, T3>
{
    private ListenerList<Action<T1, T2, T3>> listeners;

    public int Count => listeners.Count;
    public void Add(Action<T1, T2, T3> a) => listeners.Add(a, once: false);
    public void AddOnce(Action<T1, T2, T3> a) => listeners.Add(a, once: true);
    public void Remove(Action<T1, T2, T3> a) => listeners.Remove(a);
    public void Clear() => listeners.Clear();

    public void Dispatch(T1 first, T2 second, T3 third)
    {
        foreach (var listener in listeners.Begin())
        {
            listeners.Calling(listener);
            // No try around it: when the second of three listeners throws, the third is not
            // called.
            listener.Call(first, second, third);
        }
    }
}

public sealed class Signal<T1, T2, T3, T4>
{
    private ListenerList<Action<T1, T2, T3, T4>> listeners;

    public int Count => listeners.Count;
    public void Add(Action<T1, T2, T3, T4> a) => listeners.Add(a, once: false);
    public void AddOnce(Action<T1, T2, T3, T4> a) => listeners.Add(a, once: true);
    public void Remove(Action<T1, T2, T3, T4> a) => listeners.Remove(a);
    public void Clear() => listeners.Clear();

    /// <summary>
    /// The arguments are fixed when the dispatch starts; a listener that assigns its own parameters
    /// changes nothing for the next.
    /// </summary>
    public void Dispatch(T1 first, T2 second, T3 third, T4 fourth)
    {
        foreach (var listener in listeners.Begin())
        {
            listeners.Calling(listener);
            listener.Call(first, second, third, fourth);
        }
    }
}
