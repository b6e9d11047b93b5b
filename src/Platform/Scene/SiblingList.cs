namespace Velmarin.Platform;

/// <summary>Objects side by side. A span taken before some of them were destroyed stays as it was.</summary>
internal sealed class SiblingList
{
    private SceneObject[] items = [];
    private int count;
    private bool hasDestroyed;

    public ReadOnlySpan<SceneObject> Living
    {
        get
        {
            if (hasDestroyed)
                DropDestroyed();
            return items.AsSpan(0, count);
        }
    }

    /// <summary>With those destroyed since the last look.</summary>
    public ReadOnlySpan<SceneObject> All => items.AsSpan(0, count);

    public void Add(SceneObject item)
    {
        if (count == items.Length)
            Array.Resize(ref items, Math.Max(4, count * 2));
        items[count++] = item;
    }

    public void Remove(SceneObject item)
    {
        var index = Array.IndexOf(items, item, 0, count);
        if (index < 0)
            return;
        Array.Copy(items, index + 1, items, index, count - index - 1);
        items[--count] = null!;
    }

    public int IndexOf(SceneObject item) => Living.IndexOf(item);

    public void Move(SceneObject item, int index)
    {
        var from = IndexOf(item);
        index = Math.Clamp(index, 0, count - 1);
        if (from < index)
            Array.Copy(items, from + 1, items, from, index - from);
        else
            Array.Copy(items, index, items, index + 1, from - index);
        items[index] = item;
    }

    /// <summary>One of them was destroyed: it goes at the next look.</summary>
    public void NoteDestroyed() => hasDestroyed = true;

    // Into a new array: whoever is walking over the old one goes on undisturbed.
    private void DropDestroyed()
    {
        hasDestroyed = false;
        var living = new SceneObject[items.Length];
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            if (!items[i].IsDestroyed)
                living[kept++] = items[i];
        }

        (items, count) = (living, kept);
    }
}
