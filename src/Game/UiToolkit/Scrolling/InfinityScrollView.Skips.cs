namespace Velmarin.Game.UiToolkit;

// Things that stand between the rows and take the room of one each.
public sealed partial class InfinityScrollView
{
    /// <summary>The rows before which they stand, in order.</summary>
    public IReadOnlyList<int> list_skip_Index { get; init; } = [];

    /// <summary>One for each of these rows.</summary>
    public IReadOnlyList<SceneObject> list_skip_Object { get; init; } = [];

    /// <summary>The place of a row, counted in rows.</summary>
    public int GetLocaltionWithSkip(int index)
    {
        var place = index;
        for (var i = 0; i < list_skip_Index.Count; i++)
            place += list_skip_Index[i] <= index ? 1 : 0;
        return place;
    }

    /// <summary>The row at a place; where something else stands, the one before it.</summary>
    public int GetIndexRejectSkip(int location)
    {
        var index = location;
        for (var i = 0; i < list_skip_Index.Count; i++)
            index -= list_skip_Index[i] + i <= location ? 1 : 0;
        return Math.Max(0, index);
    }

    private void PlaceSkipped()
    {
        for (var i = 0; i < list_skip_Object.Count; i++)
        {
            var item = list_skip_Object[i];
            item.SetParent(scrollRect.Content);
            item.AddRect();
            SetAnchors(item);
            item.Rect!.AnchoredPosition = PlaceInList(i + Math.Min(list_skip_Index[i], totalNumberItem));
            item.Active = true;
        }
    }
}
