namespace Velmarin.Game.Foundation;

/// <summary>Keeps objects that are no longer shown, by the template they were made from. Its own object is inactive, so they sleep.</summary>
public sealed class ObjectPoolGO : Component
{
    private readonly Dictionary<string, Queue<PoolableItemGO>> m_poolDict = [];

    /// <summary>None before the pool is made.</summary>
    public static ObjectPoolGO? Instance => World.Current.Peek<ObjectPoolGO>();

    /// <summary>Whether an idle object of the template is there.</summary>
    public bool _hasType(string type)
    {
        var idle = IdleOf(type);
        while (idle.TryPeek(out var next) && next.IsDestroyed)
            idle.Dequeue();
        return idle.Count > 0;
    }

    /// <summary>Takes out the object that came back first; ask <see cref="_hasType"/> before.</summary>
    public PoolableItemGO _pop(string type)
    {
        var item = IdleOf(type).Dequeue();
        item.IsIdle = false;
        return item;
    }

    /// <summary>An object that is here already stays as it is.</summary>
    public void _push(PoolableItemGO item)
    {
        if (item.IsIdle)
            return;
        item.IsIdle = true;
        IdleOf(item._itemType).Enqueue(item);
        item.Object.SetParent(Object);
        item.Object.Position = Vector3.Zero;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Object.Active = false;
    }

    private Queue<PoolableItemGO> IdleOf(string type)
    {
        if (!m_poolDict.TryGetValue(type, out var idle))
            m_poolDict[type] = idle = new();
        return idle;
    }
}

/// <summary>Marks an object that goes back to the pool.</summary>
public sealed class PoolableItemGO : Component
{
    /// <summary>The path of its template; empty for an object that no factory made.</summary>
    public string _itemType = "";

    internal bool IsIdle { get; set; }

    public void _init(string itemType) => _itemType = itemType;

    /// <summary>Gives the object back. Without a pool, or without a template, it is destroyed.</summary>
    public void _destroy()
    {
        if (IsDestroyed)
            return;
        if (ObjectPoolGO.Instance is { } pool && _itemType.Length > 0)
            pool._push(this);
        else
            Object.Destroy();
    }
}

/// <summary>Hands out pooled objects, or new ones when none is idle.</summary>
public static class ObjectFactoryGO
{
    /// <summary>The caller puts it under a parent of its own, where it wakes up. None when there is no such template.</summary>
    public static SceneObject? _getNewObject(string path)
    {
        if (ObjectPoolGO.Instance is { } pool && pool._hasType(path))
            return pool._pop(path).Object;
        if (LoadResourcesCache.Instance.LoadAndInit(path) is { } made)
        {
            made.Get<PoolableItemGO>()?._init(path);
            return made;
        }

        World.Current.Log.Warning("resource can not be laoded prefabID:" + path);
        return null;
    }
}
