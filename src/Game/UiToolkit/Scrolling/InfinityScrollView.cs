namespace Velmarin.Game.UiToolkit;

/// <summary>
/// A long list of rows of one height, of which only those in sight exist: a row that leaves at one end shows the next one at
/// the other.
/// </summary>
public sealed class InfinityScrollView : Component
{
    private readonly List<SceneObject> listItem = [];
    private readonly List<int> shown = []; // the index that each row shows; -1 for none

    /// <summary>Its content grows downwards from the upper edge.</summary>
    public required ScrollView scrollRect { get; init; }
    public required Template itemTemplate { get; init; }

    /// <summary>The height of a row and the gap to the next one.</summary>
    public required float itemSize { get; init; }

    /// <summary>How many rows are made: those that fit, and one more.</summary>
    public required int itemGenerate { get; init; }

    public int totalNumberItem { get; private set; }

    /// <summary>A row shows another index now; whoever knows the data fills it.</summary>
    public Signal<SceneObject, int> Reloaded { get; } = new();

    /// <summary>How far the list is scrolled down.</summary>
    public float Offset => content.AnchoredPosition.Y;

    private LayoutRect content => scrollRect.Content.Rect!;

    /// <summary>Makes a list of so many rows, which keeps its place as far as it can.</summary>
    public void Setup(int numberItem)
    {
        totalNumberItem = Math.Max(0, numberItem);
        content.SetSize(content.Width, itemSize * totalNumberItem);
        content.AnchoredPosition = content.AnchoredPosition with { Y = Clamp(Offset) };
        while (listItem.Count < Math.Min(itemGenerate, totalNumberItem))
        {
            listItem.Add(itemTemplate.Create(scrollRect.Content));
            shown.Add(-1);
        }

        for (var i = 0; i < shown.Count; i++)
            shown[i] = -1;
        Refresh();
    }

    /// <summary>The first row in sight; -1 in an empty list.</summary>
    public int GetCurrentIndex() => Math.Min(Math.Max(0, (int)(Offset / itemSize)), totalNumberItem - 1);

    /// <summary>None for a row that isn't in sight.</summary>
    public T? GetItem<T>(int index)
        where T : class => listItem.Count > 0 && index >= 0 && shown[index % listItem.Count] == index ? listItem[index % listItem.Count].Get<T>() : null;

    /// <summary>Moves until the row stands at the upper edge, or the list is at its end.</summary>
    public void SlideTo(int toIndex, float animationTime)
    {
        DeInit();
        scrollRect.StopMovement();
        content.AnchoredTo(content.AnchoredPosition with { Y = Clamp(toIndex * itemSize) }, animationTime).Ease(Ease.InOutCubic).Target(content);
    }

    /// <summary>Ends a running slide.</summary>
    public void DeInit() => Tweens.Kill(content);

    protected override void StepLate()
    {
        base.StepLate();
        if (scrollRect.Velocity != Vector2.Zero)
            DeInit(); // the player's hand counts
        Refresh();
    }

    private void Refresh()
    {
        var first = GetCurrentIndex();
        if (first < 0)
            first = 0;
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
            row.Rect!.AnchoredPosition = new(0, -itemSize * (i + 0.5f));
            row.Active = true;
            Reloaded.Dispatch(row, i);
        }
    }

    private float Clamp(float offset) => Math.Clamp(offset, 0, Math.Max(0, itemSize * totalNumberItem - scrollRect.Object.Rect!.Height));
}
