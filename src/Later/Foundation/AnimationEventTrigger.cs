/*
 * Passes the values of clip events on through signals, one for each type of value. The type of the
 * argument picks the overload of OnAnimationEvent and with it the signal, and HandOn does the
 * rest.
 */
namespace Velmarin.Later.Foundation;

/// <summary>Hands the values of clip events on to whoever listens.</summary>
public sealed class AnimationEventTrigger : Component
{
    public Signal<int> _IntCallback { get; } = new();
    public Signal<string> _StringCallback { get; } = new();
    public Signal<float> _FloatCallback { get; } = new();
    public Signal<ClipEvent> _AnEventCallback { get; } = new();

    public void OnAnimationEvent(int value) => HandOn("int", value, _IntCallback);
    public void OnAnimationEvent(string value) => HandOn("string", value, _StringCallback);
    public void OnAnimationEvent(float value) => HandOn("float", value, _FloatCallback);
    public void OnAnimationEvent(ClipEvent value) => HandOn("event", value, _AnEventCallback);

    private static void HandOn<T>(string kind, T value, Signal<T> listeners)
    {
        // Logged first, so the value is on record even when a listener throws.
        Log.Debug(kind, value);
        listeners.Dispatch(value);
    }
}
