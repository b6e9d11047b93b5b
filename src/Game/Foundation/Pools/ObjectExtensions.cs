using System.Diagnostics.CodeAnalysis;

namespace Velmarin.Game.Foundation;

/// <summary>Destroys safely and searches scene trees.</summary>
public static class ObjectExtensions
{
    /// <summary>True for none and for what is destroyed, false for plain records.</summary>
    public static bool IsNullOrDestroyed([NotNullWhen(false)] this object? thing) => Destroyables.IsNullOrDestroyed(thing);

    /// <summary>Does nothing for what is missing or gone.</summary>
    public static void DestroySave(this SceneObject? thing)
    {
        if (!thing.IsNullOrDestroyed())
            thing.Destroy();
    }

    public static void DestroySave(this Component? thing)
    {
        if (!thing.IsNullOrDestroyed())
            thing.Destroy();
    }

    /// <summary>
    /// Everything of a kind under the topmost parent. That parent's own come again at the end, and more than once: who
    /// restarts them does so as often.
    /// </summary>
    public static List<T> GetComponentsInHierarchy<T>(this SceneObject item, bool includeInactive)
        where T : class
    {
        var top = item.Root;
        var own = new List<T>();
        top.GetOwn(own);
        var all = new List<T>();
        top.GetAll(all, includeInactive);
        return [.. own, .. all, .. own, .. own];
    }

    /// <summary>Everything of a kind on and below the object, then the object's own once more.</summary>
    public static List<T> GetComponentsWithChildren<T>(this SceneObject item, bool includeInactive)
        where T : class
    {
        var all = new List<T>();
        item.GetAll(all, includeInactive);
        if (item.Get<T>() is { } own)
            all.Add(own);
        return all;
    }
}
