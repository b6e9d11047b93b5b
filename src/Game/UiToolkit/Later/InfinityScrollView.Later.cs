namespace Velmarin.Game.UiToolkit;

// Nothing asks for these at present.
public sealed partial class InfinityScrollView
{
    /// <summary>Makes room for the rows up to this one, whatever their number is.</summary>
    public void SetLockIndex(int index) => SetLength(index + 1);

    /// <summary>Fills the first row in sight anew.</summary>
    public void ReloadCurrent()
    {
        if (GetCurrentIndex() is >= 0 and var index && shown[index % listItem.Count] == index)
            Reload(listItem[index % listItem.Count], index);
    }

    /// <summary>Slides from another row on.</summary>
    public void SlideFrom(int fromIndex, int toIndex, float animationTime)
    {
        SetCurrentIndex(fromIndex);
        SlideTo(toIndex, animationTime);
    }
}
