namespace Velmarin.Platform;

/// <summary>Something that stays off while anybody keeps it off. Each owner lets go of its own lock only; a destroyed one holds none.</summary>
public sealed class Locks
{
    private readonly List<IDestroyable> owners = [];

    public bool IsHeld
    {
        get
        {
            for (var i = owners.Count - 1; i >= 0; i--)
            {
                if (owners[i].IsDestroyed)
                    owners.RemoveAt(i);
            }

            return owners.Count > 0;
        }
    }

    /// <summary>Takes or leaves the owner's lock; twice is as good as once.</summary>
    public void Set(IDestroyable owner, bool isHeld)
    {
        ArgumentNullException.ThrowIfNull(owner);
        owners.Remove(owner);
        if (isHeld)
            owners.Add(owner);
    }
}
