using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.UiToolkit;

/// <summary>A row that shows one thing of a list.</summary>
public abstract class InfinityBaseItemGeneric<T> : InfinityBaseItem
    where T : class
{
    public required ScrolerObjectSetup<T> _SetupObject { get; init; }

    public override void Reload(InfinityScrollView infinity, int _index)
    {
        base.Reload(infinity, _index);
        SetUpItem(GetItem(_index));
    }

    /// <summary>None: the row has nothing to show.</summary>
    protected abstract void SetUpItem(T? item);

    protected virtual T? GetItem(int index) => _SetupObject.GetObject(index);
}

/// <summary>What the rows of a list show: without things of its own, all of a kind on and below its object.</summary>
public class ScrolerObjectSetup<T> : Component
    where T : class
{
    public List<T> _SetupObjects { get; init; } = [];

    public virtual T? GetObject(int index)
    {
        if (_SetupObjects.Count == 0)
            Object.GetAll(_SetupObjects);
        return index >= 0 && index < _SetupObjects.Count ? _SetupObjects[index] : null;
    }
}
