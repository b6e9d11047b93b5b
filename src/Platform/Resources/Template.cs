namespace Velmarin.Platform;

/// <summary>Builds a detached tree and joins it to the scene. Live objects are never copied.</summary>
public sealed class Template
{
    private readonly Func<SceneObject> build;

    /// <summary>For repeated rows and cells; those with a place of their own stand in the catalogue.</summary>
    public Template(string path, Func<SceneObject> build) => (Path, this.build) = (path, build);

    public string Path { get; }

    /// <summary>At the scene's root, or under a parent with local values kept.</summary>
    public SceneObject Create(SceneObject? parent = null) => World.Current.Scene.Join(Build(), parent);

    /// <summary>Answers the component of that kind on the new object.</summary>
    public T Create<T>(SceneObject? parent = null)
        where T : Component
    {
        var tree = Build();
        var wanted = tree.Get<T>() ?? tree.GetInChildren<T>(inactiveToo: true) ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}.");
        World.Current.Scene.Join(tree, parent);
        return wanted;
    }

    /// <summary>The tree before it joins: fields can still be set.</summary>
    public SceneObject Build() => build();
}
