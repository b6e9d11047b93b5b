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

    public void OnAnimationEvent(int value) => _IntCallback.Dispatch(value);
    public void OnAnimationEvent(string value) => _StringCallback.Dispatch(value);
    public void OnAnimationEvent(float value) => _FloatCallback.Dispatch(value);
    public void OnAnimationEvent(ClipEvent value) => _AnEventCallback.Dispatch(value);
}
