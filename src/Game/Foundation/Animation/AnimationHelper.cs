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
}
