namespace Velmarin.Game.Foundation;

/// <summary>Loads assets by resource path, each path once a run, and makes scene objects from templates.</summary>
public sealed class LoadResourcesCache
{
    public static LoadResourcesCache Instance => World.Current.Get<LoadResourcesCache>();

    /// <summary>None when nothing is there; asked as another type than it is, a path is an error.</summary>
    public T? Load<T>(string path)
        where T : class => World.Current.Resources.Load<T>(path);

    /// <summary>A new object of the template, at the scene's root or under a parent.</summary>
    public SceneObject? LoadAndInit(string path, SceneObject? parent = null) => Load<Template>(path)?.Create(parent);

    /// <summary>The same, answering its component.</summary>
    public T? LoadAndInit<T>(string path, SceneObject? parent = null)
        where T : Component => Load<Template>(path)?.Create<T>(parent);
}
