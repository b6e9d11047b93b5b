namespace Velmarin.Later.Foundation;

/// <summary>A plain object that a <see cref="PoolFactory{T}"/> hands out.</summary>
public abstract class PoolableItem
{
    public virtual bool InPool { get; set; }

    /// <summary>Runs when the object comes back.</summary>
    public virtual void Clean()
    {
    }
}

/// <summary>Hands out plain objects and grows in steps when all are in use.</summary>
public sealed class PoolFactory<T>
    where T : PoolableItem, new()
{
    // The first ones are handed out, those from the pointer on are idle.
    private readonly List<T> m_pool = [];
    private readonly int m_sizeAdd;
    private int m_pointer;

    public PoolFactory(int size, int addSize)
    {
        m_sizeAdd = Math.Max(addSize, 1);
        Grow(size);
    }

    public int Size => m_pool.Count;

    public T GetInstance()
    {
        if (m_pointer == m_pool.Count)
            Grow(m_sizeAdd);
        var item = m_pool[m_pointer++];
        item.InPool = false;
        return item;
    }

    /// <summary>An object that is here already stays as it is.</summary>
    public void SetToPool(T obj)
    {
        if (obj.InPool)
            return;
        obj.InPool = true;
        obj.Clean();
        m_pool[--m_pointer] = obj;
    }

    private void Grow(int by)
    {
        for (var i = 0; i < by; i++)
            m_pool.Add(new T { InPool = true });
    }
}
