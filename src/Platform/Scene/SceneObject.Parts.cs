namespace Velmarin.Platform;

// The components of an object and how they are found.
public sealed partial class SceneObject
{
    /// <summary>On an active object the creation and enabling hooks run inside the call.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        if (component.Owner is not null)
            throw new InvalidOperationException($"{component.GetType().Name} is already on {component.Owner.Name}.");
        component.Owner = this;
        component.IsDestroyed |= IsDestroyed;
        components = [.. components, component];
        if (ActiveInScene)
        {
            Scene!.Create(component);
            Scene!.Enter(component);
        }

        return component;
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    /// <summary>The first component of a kind, also a disabled one.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T found && !component.IsDestroyed)
                return found;
        }

        return null;
    }

    /// <summary>The first of a kind here or below.</summary>
    public T? GetInChildren<T>(bool inactiveToo = false)
        where T : class
    {
        if (!inactiveToo && !Counts)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Children)
        {
            if (child.GetInChildren<T>(inactiveToo) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The nearest of a kind here or above.</summary>
    public T? GetInParents<T>()
        where T : class
    {
        for (var item = this; item is not null; item = item.parent)
        {
            if (item.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>All of a kind here and below: parent before children, siblings in order.</summary>
    public void GetAll<T>(List<T> into, bool inactiveToo = false)
        where T : class
    {
        if (!inactiveToo && !Counts)
            return;
        GetOwn(into);
        foreach (var child in Children)
            child.GetAll(into, inactiveToo);
    }

    /// <summary>All of a kind here alone, in order of adding.</summary>
    public void GetOwn<T>(List<T> into)
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T found && !component.IsDestroyed)
                into.Add(found);
        }
    }

    /// <summary>A child by its path of names, as "Panel/Border"; also an inactive one.</summary>
    public SceneObject? Find(string path)
    {
        var rest = path.AsSpan();
        var item = this;
        while (item is not null && !rest.IsEmpty)
        {
            var end = rest.IndexOf('/');
            var name = end < 0 ? rest : rest[..end];
            rest = end < 0 ? [] : rest[(end + 1)..];
            item = item.ChildNamed(name);
        }

        return item;
    }

    internal ReadOnlySpan<Component> Components => components;

    internal void RemoveComponent(Component component)
    {
        if (component.Owner != this)
            return;
        component.Stamp++;
        if (RoutineCount > 0)
            World.Current.Routines.StopAll(component);
        components = Array.FindAll(components, other => other != component);
        (Scene ?? World.CurrentOrNone?.Scene)?.EndLater(component);
    }

    // In a detached tree the own flags decide.
    private bool Counts => !IsDestroyed && (Scene is null ? active : ActiveInScene);

    private SceneObject? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in Children)
        {
            if (name.SequenceEqual(child.Name))
                return child;
        }

        return null;
    }
}
