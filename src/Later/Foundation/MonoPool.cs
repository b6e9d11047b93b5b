namespace Velmarin.Later.Foundation;

/// <summary>Keeps inactive objects of one template and hands out the one that has rested longest.</summary>
public class MonoPool<T> : Component
    where T : Component
{
    private readonly Queue<T> _pool = [];

    public required Template Template { get; init; }
    public int InitPoolSize { get; init; }

    public T Get(SceneObject parent) => Get(parent, SetupAction);

    public T Get(SceneObject parent, Action<T> iniFunction)
    {
        if (!_pool.TryDequeue(out var item))
            item = Make();
        item.Object.SetParent(parent);
        iniFunction(item);
        item.Object.Active = true;
        return item;
    }

    public void Release(T item) => Release(item, CelanutAction);

    public void Release(T item, Action<T> celanupAction)
    {
        if (item.IsDestroyed || _pool.Contains(item))
            return;
        item.Object.Active = false;
        celanupAction(item);
        item.Object.SetParent(Object);
        _pool.Enqueue(item);
    }

    /// <summary>The same for any object; one of another kind is left alone.</summary>
    public void Release(object item, Action<T> celanupAction)
    {
        if (item is T own)
            Release(own, celanupAction);
    }

    /// <summary>Runs when an object comes back.</summary>
    protected virtual void CelanutAction(T item)
    {
    }

    /// <summary>Runs before an object is shown.</summary>
    protected virtual void SetupAction(T item)
    {
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        for (var i = 0; i < InitPoolSize; i++)
            _pool.Enqueue(Make());
    }

    private T Make()
    {
        var made = Template.Build();
        made.Active = false;
        made.SetParent(Object);
        return made.Get<T>() ?? throw new InvalidOperationException($"{Template.Path} has no {typeof(T).Name}.");
    }
}
