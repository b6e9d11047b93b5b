namespace Velmarin.Game.UiToolkit;

public enum InfinityType { Vertical = 0, Horizontal = 1 }

public enum VerticalType { TopToBottom = 0, BottomToTop = 1 }

public enum HorizontalType { LeftToRight = 0, RigthToLeft = 1 }

/// <summary>
/// A long list of rows of one height, of which only those in sight exist: a row that leaves at one end shows the next one at
/// the other. Lists to the side have columns for rows.
/// </summary>
public sealed partial class InfinityScrollView : Component
{
    private readonly List<SceneObject> listItem = [];
    private readonly List<int> shown = []; // the index that each row shows; -1 for none
    private Tween sliding;

    /// <summary>Its content grows away from the edge where the list begins, and has its pivot there.</summary>
    public required ScrollView scrollRect { get; init; }
    public required Template itemTemplate { get; init; }

    /// <summary>The height of a row and the gap to the next one.</summary>
    public required float itemSize { get; init; }

    /// <summary>How many rows are made: those that fit, and one more.</summary>
    public required int itemGenerate { get; init; }
    public InfinityType scrollType { get; init; }
    public VerticalType verticalType { get; init; }
    public HorizontalType horizontalType { get; init; }

    /// <summary>Free room after the last row.</summary>
    public float extraContentLength { get; init; }

    /// <summary>Who scrolls beyond this row is pulled back to it; 0 lets him.</summary>
    public int lockIndex { get; set; }

    public int totalNumberItem { get; private set; }

    /// <summary>A row shows another index now; whoever knows the data fills it.</summary>
    public Signal<SceneObject, int> Reloaded { get; } = new();

    /// <summary>How far the list is scrolled.</summary>
    public float Offset => -Vector2.Dot(content.AnchoredPosition, Way);

    private LayoutRect content => scrollRect.Content.Rect!;

    /// <summary>Where the next row is.</summary>
    private Vector2 Way => (scrollType, verticalType, horizontalType) switch
    {
        (InfinityType.Vertical, VerticalType.TopToBottom, _) => -Vector2.UnitY,
        (InfinityType.Vertical, _, _) => Vector2.UnitY,
        (_, _, HorizontalType.LeftToRight) => Vector2.UnitX,
        _ => -Vector2.UnitX,
    };

    /// <summary>Makes a list of so many rows, which keeps its place as far as it can.</summary>
    public void Setup(int numberItem)
    {
        totalNumberItem = Math.Max(0, numberItem);
        SetLength(totalNumberItem);
        content.AnchoredPosition = PlaceAt(Offset);
        while (listItem.Count < Math.Min(itemGenerate, totalNumberItem))
        {
            listItem.Add(itemTemplate.Create(scrollRect.Content));
            shown.Add(-1);
            SetAnchors(listItem[^1]);
        }

        for (var i = 0; i < shown.Count; i++)
            shown[i] = -1;
        PlaceSkipped();
        Refresh();
    }

    /// <summary>The first row in sight; -1 in an empty list.</summary>
    public int GetCurrentIndex() => Math.Min(GetIndexRejectSkip(Math.Max(0, (int)(Offset / itemSize))), totalNumberItem - 1);

    /// <summary>Jumps there; a row that isn't in the list changes nothing.</summary>
    public void SetCurrentIndex(int index)
    {
        if (index < 0 || index >= totalNumberItem)
            return;
        DeInit();
        content.AnchoredPosition = PlaceOf(index);
        Refresh();
    }

    /// <summary>None for a row that isn't in sight.</summary>
    public T? GetItem<T>(int index)
        where T : class => listItem.Count > 0 && index >= 0 && shown[index % listItem.Count] == index ? listItem[index % listItem.Count].Get<T>() : null;

    /// <summary>
    /// Moves until the row stands at the edge where the list begins, or the list is at its end. Shift is in rows; the callback finds
    /// the rows filled.
    /// </summary>
    public void SlideTo(int toIndex, float animationTime, float shift = 0, Action? onCompleted = null)
    {
        DeInit();
        scrollRect.StopMovement();
        sliding = content.AnchoredTo(PlaceOf(toIndex, shift), animationTime).Ease(Ease.InOutCubic).Target(content).OnEnd(() =>
        {
            Refresh();
            onCompleted?.Invoke();
        });
    }

    /// <summary>Makes room for the rows up to this one, whatever their number is.</summary>
    public void SetLockIndex(int index) => SetLength(index + 1);

    /// <summary>Fills the first row in sight anew.</summary>
    public void ReloadCurrent()
    {
        if (GetCurrentIndex() is >= 0 and var index && shown[index % listItem.Count] == index)
            Reload(listItem[index % listItem.Count], index);
    }

    /// <summary>Ends a running slide.</summary>
    public void DeInit() => Tweens.Kill(content);

    protected override void StepLate()
    {
        base.StepLate();
        if (scrollRect.Velocity != Vector2.Zero)
            DeInit(); // the player's hand counts
        Refresh();
        if (lockIndex > 0 && GetCurrentIndex() > lockIndex && !sliding.IsAlive)
            SlideTo(lockIndex, 1);
    }

    private void Refresh()
    {
        var first = Math.Max(0, GetCurrentIndex());
        for (var i = first; i < first + listItem.Count; i++)
        {
            var (row, place) = (listItem[i % listItem.Count], i % listItem.Count);
            if (i >= totalNumberItem)
            {
                // Near the end a row may still show one above.
                if (shown[place] < 0)
                    row.Active = false;
                continue;
            }

            if (shown[place] == i)
                continue;
            shown[place] = i;
            row.Rect!.AnchoredPosition = PlaceInList(GetLocaltionWithSkip(i));
            row.Active = true;
            Reload(row, i);
        }
    }

    private void Reload(SceneObject row, int index)
    {
        row.Get<InfinityBaseItem>()?.Reload(this, index);
        Reloaded.Dispatch(row, index);
    }

    private void SetLength(int rows)
    {
        var length = itemSize * (rows + list_skip_Index.Count) + extraContentLength;
        if (scrollType == InfinityType.Vertical)
            content.SetSize(content.Width, length);
        else
            content.SetSize(length, content.Height);
    }

    private void SetAnchors(SceneObject row)
    {
        var (rect, edge) = (row.Rect!, new Vector2(0.5f) - Way / 2);
        if (scrollType == InfinityType.Vertical)
            (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { Y = edge.Y }, rect.AnchorMax with { Y = edge.Y });
        else
            (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { X = edge.X }, rect.AnchorMax with { X = edge.X });
    }

    private Vector2 PlaceInList(int slot) => Way * (itemSize * (slot + 0.5f));

    private Vector2 PlaceOf(int index, float shift = 0) => PlaceAt((GetLocaltionWithSkip(index) + shift) * itemSize);

    /// <summary>Where the content stands when the list is scrolled so far, within its ends.</summary>
    private Vector2 PlaceAt(float offset)
    {
        var (all, seen) = (content.Size, scrollRect.Object.Rect!.Size);
        var most = scrollType == InfinityType.Vertical ? all.Y - seen.Y : all.X - seen.X;
        var across = content.AnchoredPosition * (Vector2.One - Vector2.Abs(Way));
        return across - Way * Math.Clamp(offset, 0, Math.Max(0, most));
    }
}
