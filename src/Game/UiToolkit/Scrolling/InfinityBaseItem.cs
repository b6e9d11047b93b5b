/*
 * Remembers the list and index that the scroll view last handed to a row through Reload.
 */
namespace Velmarin.Game.UiToolkit;

/// <summary>A row of an <see cref="InfinityScrollView"/> that fills itself.</summary>
public abstract class InfinityBaseItem : Component
{
    public int Index { get; private set; } = int.MinValue;
    protected InfinityScrollView? infinityScrollView { get; private set; }

    public InfinityScrollView? GetInfinityScrollView() => infinityScrollView;

    /// <summary>
    /// An override that skips the base leaves both at their old values.
    /// </summary>
    public virtual void Reload(InfinityScrollView infinity, int _index) => (infinityScrollView, Index) = (infinity, _index);

    public virtual void SelfReload()
    {
    }
}
