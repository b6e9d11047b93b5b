namespace Velmarin.Platform;

/// <summary>Something that can be destroyed and then only reads as gone.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

/// <summary>A named object of the scene tree with its components.</summary>
public sealed partial class SceneObject : IDestroyable
{
    /// <summary>Makes a detached object: no hooks run until it joins the scene.</summary>
    public SceneObject(string name) => throw new NotImplementedException();

    public string Name { get; set; }
    public string Tag { get; set; }

    /// <summary>The object's own flag.</summary>
    public bool Active { get; set; }

    /// <summary>Own and all parents' flags, and joined to the scene.</summary>
    public bool ActiveInScene => throw new NotImplementedException();
    public SceneObject? Parent => throw new NotImplementedException();
    public SceneObject Root => throw new NotImplementedException();

    /// <summary>A view of the moment: copy it before re-parenting in a loop.</summary>
    public ReadOnlySpan<SceneObject> Children => throw new NotImplementedException();
    public void SetParent(SceneObject? parent, bool keepWorld = false) => throw new NotImplementedException();

    /// <summary>The first sibling is drawn first, the last stands in front.</summary>
    public int SiblingIndex { get; set; }
    public void ToBack() => throw new NotImplementedException();
    public void ToFront() => throw new NotImplementedException();

    public T Add<T>(T component)
        where T : Component => throw new NotImplementedException();

    public T Add<T>()
        where T : Component, new() => Add(new T());

    public T? Get<T>()
        where T : class => throw new NotImplementedException();

    public T? GetInChildren<T>(bool inactiveToo = false)
        where T : class => throw new NotImplementedException();

    public T? GetInParents<T>()
        where T : class => throw new NotImplementedException();

    public void GetAll<T>(List<T> into, bool inactiveToo = false)
        where T : class => throw new NotImplementedException();

    /// <summary>A child by its path of names, as "Panel/Border".</summary>
    public SceneObject? Find(string path) => throw new NotImplementedException();
    public void Destroy(float after = 0) => throw new NotImplementedException();
    public bool IsDestroyed => throw new NotImplementedException();

    internal ReadOnlySpan<Component> Components => throw new NotImplementedException();

    /// <summary>Makes a child with local values at zero; for builders.</summary>
    public SceneObject Child(string name) => throw new NotImplementedException();
}

/// <summary>The live tree.</summary>
public sealed class Scene
{
    /// <summary>A live object at once.</summary>
    public SceneObject Create(string name, SceneObject? parent = null) => throw new NotImplementedException();

    /// <summary>Joins a detached tree.</summary>
    public SceneObject Join(SceneObject tree, SceneObject? parent = null) => throw new NotImplementedException();
    public ReadOnlySpan<SceneObject> Roots => throw new NotImplementedException();

    // Queries find active ones only.
    public T? FindFirst<T>()
        where T : class => throw new NotImplementedException();

    public void FindAll<T>(List<T> into)
        where T : class => throw new NotImplementedException();

    public SceneObject? FindByName(string name) => throw new NotImplementedException();
    public SceneObject? FindByTag(string tag) => throw new NotImplementedException();
}

public static class Destroyables
{
    /// <summary>True for none and for any destroyed <see cref="IDestroyable"/>, false for plain records.</summary>
    public static bool IsNullOrDestroyed([System.Diagnostics.CodeAnalysis.NotNullWhen(false)] object? thing) =>
        thing is null || thing is IDestroyable { IsDestroyed: true };
}
