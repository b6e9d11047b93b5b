namespace Velmarin.Platform;

/// <summary>The live tree. Queries find active objects only.</summary>
public sealed partial class Scene
{
    private readonly Log log;
    private readonly SiblingList roots = new();

    internal Scene(Log log)
    {
        this.log = log;
        steps = MakeSteps();
    }

    /// <summary>A live object at once.</summary>
    public SceneObject Create(string name, SceneObject? parent = null) => Join(new SceneObject(name), parent);

    /// <summary>Joins a detached tree; its local values stay.</summary>
    public SceneObject Join(SceneObject tree, SceneObject? parent = null)
    {
        tree.Place(parent, parent is null ? this : parent.Scene);
        return tree;
    }

    public ReadOnlySpan<SceneObject> Roots => roots.Living;

    /// <summary>Changes whenever the set or the order of active components may have changed.</summary>
    internal int TreeVersion { get; set; }

    internal SiblingList RootList => roots;

    public T? FindFirst<T>()
        where T : class
    {
        foreach (var root in Roots)
        {
            if (root.GetInChildren<T>() is { } found)
                return found;
        }

        return null;
    }

    public void FindAll<T>(List<T> into)
        where T : class
    {
        foreach (var root in Roots)
            root.GetAll(into);
    }

    public SceneObject? FindByName(string name) => Find(Roots, name, static (o, name) => o.Name == name);

    /// <summary>The first active object of that name, or at the end of such a path of names: "Shop/Close".</summary>
    public SceneObject? FindByPath(string path) => Find(Roots, path.Split('/'), EndsWith);

    private static SceneObject? Find<T>(ReadOnlySpan<SceneObject> among, T text, Func<SceneObject, T, bool> fits)
    {
        foreach (var item in among)
        {
            if (!item.ActiveInScene)
                continue;
            if (fits(item, text))
                return item;
            if (Find(item.Children, text, fits) is { } found)
                return found;
        }

        return null;
    }

    private static bool EndsWith(SceneObject item, string[] names)
    {
        var place = item;
        for (var i = names.Length - 1; i >= 0; i--, place = place.Parent)
        {
            if (place?.Name != names[i])
                return false;
        }

        return true;
    }
}
