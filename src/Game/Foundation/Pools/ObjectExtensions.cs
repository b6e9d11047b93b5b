using System.Diagnostics.CodeAnalysis;

namespace Velmarin.Game.Foundation;

/// <summary>Destroys safely and searches scene trees.</summary>
public static class ObjectExtensions
{
    /// <summary>True for none and for what is destroyed, false for plain records.</summary>
    public static bool IsNullOrDestroyed([NotNullWhen(false)] this object? thing) => Destroyables.IsNullOrDestroyed(thing);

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
}
