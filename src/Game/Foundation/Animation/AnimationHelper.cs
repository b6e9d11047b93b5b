namespace Velmarin.Game.Foundation;

/// <summary>Plays clips by resource path on any object.</summary>
public static class AnimationHelper
{
    /// <summary>The first call gives the object a clip player; one that has a player already keeps its clips.</summary>
    public static void PlayAnimation(SceneObject item, string animationPath)
    {
        var name = "clipName_" + animationPath;
        if (item.Get<ClipPlayer>() is not { } player)
        {
            player = item.Add<ClipPlayer>();
            if (LoadResourcesCache.Instance.Load<Clip>("Animations/" + animationPath) is { } clip)
                player.Add(clip, name);
        }

        if (player[name] is not null)
            player.Play(name);
    }

    public static void PlayOnIndex(ClipPlayer player, int index)
    {
        if ((uint)index < (uint)player.States.Count)
            player.Play(player.States[index].Name);
    }
}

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
        Rules.Foundation.Log.Debug(kind, value);
        listeners.Dispatch(value);
    }
}
