/*
 * Turns the scene tree into one flat list of drawn and pressable components, each with the index
 * of its clip. Update walks the tree into groups of items when the tree's version differs, sorts
 * each group, and flattens them again from the root group if anything moved. Clip areas are worked
 * out afresh on each call, so Clip answers for the scene as it was at the last Update. Lists and
 * groups are reused between walks.
 */
namespace Velmarin.Platform;

/// <summary>Takes presses where its object's picture is seen.</summary>
internal interface IPressable;

/// <summary>One entry of the drawing order: a graphic, or what can be pressed.</summary>
internal readonly record struct Drawn(Component Item, int Clip);

/// <summary>
/// Everything active that is drawn or can be pressed, from the back to the front; for drawing and for the pointer alike.
/// The tree is walked only when its structure has changed, a group sorted only when it is found out of order.
/// </summary>
internal sealed class DrawOrder
{
    /// <summary>
    /// Entry 0 of the clips, for what lies in no ClipRect: it reaches from -1e6 to 1e6 on both
    /// axes.
    /// </summary>
    private static readonly RectF Everywhere = new(-1e6f, -1e6f, 2e6f, 2e6f);
    private static readonly Comparison<Item> InOrder = static (a, b) => a.CompareTo(b);
    private readonly List<Group> groups = [];
    private readonly List<Cut> clips = [];
    private Drawn[] drawn = new Drawn[256];
    private int drawnCount;
    private int groupCount;
    private int placeInTree;
    private int version = -1;

    /// <summary>The order as the scene is now.</summary>
    public ReadOnlySpan<Drawn> Update(Scene scene)
    {
        var changed = version != scene.TreeVersion;
        if (changed)
        {
            version = scene.TreeVersion;
            Walk(scene);
        }

        // Sort must run for each group even when a change is already known, as it also refreshes
        // the keys; a short-circuiting || would skip it.
        for (var i = 0; i < groupCount; i++)
            changed |= groups[i].Sort();
        if (changed)
        {
            drawnCount = 0;
            Flatten(groups[0]);
        }

        // Not tied to a change of the order, so a clip whose object only moves still follows.
        // Ascending order matters: Area reads the surrounding clip, which has a lower index and is
        // up to date by then.
        for (var i = 1; i < clips.Count; i++)
            clips[i] = clips[i] with { Area = Area(clips[i]) };
        // A view of the reused array: the next Update may overwrite it, so it isn't to be kept.
        return drawn.AsSpan(0, drawnCount);
    }

    /// <summary>A clip's rectangle in world units; 0 = none.</summary>
    public RectF Clip(int index) => clips[index].Area;

    private void Walk(Scene scene)
    {
        // Still the count of the previous walk; it is reset only after these groups are emptied.
        for (var i = 0; i < groupCount; i++)
            groups[i].Items.Clear();
        clips.Clear();
        clips.Add(new Cut(null, 0, Everywhere));
        (groupCount, placeInTree) = (0, 0);
        var all = NewGroup();
        foreach (var root in scene.Roots)
            Add(root, all, clip: 0);
    }

    private void Add(SceneObject thing, Group group, int clip)
    {
        if (!thing.Active || thing.IsDestroyed)
            return;
        var components = thing.Components;
        Graphic? front = null;
        // A first pass settles group and clip, so they hold for all the object's components,
        // whatever their sequence, and for its children. Both are parameters by value, so siblings
        // keep the outer ones.
        foreach (var component in components)
        {
            if (!component.Enabled || component.IsDestroyed)
                continue;
            switch (component)
            {
                case SortGroup inner:
                    var piece = NewGroup();
                    group.Items.Add(new Item(inner, thing, placeInTree++, clip, inner, null, piece));
                    group = piece;
                    break;
                case ClipRect:
                    clips.Add(new Cut(thing, clip, default));
                    clip = clips.Count - 1;
                    break;
                case Graphic graphic:
                    // With several graphics the last enabled one wins, and pressables take their
                    // order from it.
                    front = graphic;
                    break;
            }
        }

        foreach (var component in components)
        {
            if (!component.Enabled || component.IsDestroyed)
                continue;
            // Tested first, so a graphic that can also be pressed is entered once.
            if (component is Graphic graphic)
                group.Items.Add(new Item(component, thing, placeInTree++, clip, null, graphic, null));
            else if (component is IPressable)
                group.Items.Add(new Item(component, thing, placeInTree++, clip, null, front, null));
        }

        foreach (var child in thing.Children)
            Add(child, group, clip);
    }

    private Group NewGroup()
    {
        if (groupCount == groups.Count)
            groups.Add(new Group());
        return groups[groupCount++];
    }

    private void Flatten(Group group)
    {
        foreach (ref readonly var item in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(group.Items))
        {
            // A nested group is written out whole at its own place, so nothing from the group
            // around it can come between its leaves.
            if (item.Inner is { } inner)
            {
                Flatten(inner);
                continue;
            }

            if (drawnCount == drawn.Length)
                Array.Resize(ref drawn, drawnCount * 2);
            drawn[drawnCount++] = new Drawn(item.Component, item.Clip);
        }
    }

    private RectF Area(in Cut cut)
    {
        var around = clips[cut.Around].Area;
        if (cut.Object!.Rect is not { } rect)
            return around;
        var area = rect.Area;
        ref readonly var matrix = ref cut.Object.WorldMatrix;
        var a = Vector2.Transform(new Vector2(area.X, area.Y), matrix);
        var b = Vector2.Transform(new Vector2(area.Right, area.Y), matrix);
        var c = Vector2.Transform(new Vector2(area.Right, area.Top), matrix);
        var d = Vector2.Transform(new Vector2(area.X, area.Top), matrix);
        // The box around all four corners, as a turned rectangle isn't axis-parallel: a 2 by 2 one
        // turned by 45 degrees gives about 2.83 by 2.83.
        var least = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var size = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) - least;
        return new RectF(least.X, least.Y, size.X, size.Y).Cut(around);
    }

    /// <summary>A clip rectangle inside the one around it; parents come first in the list.</summary>
    private readonly record struct Cut(SceneObject? Object, int Around, RectF Area);

    /// <summary>A leaf, or a whole group drawn as one piece.</summary>
    private struct Item(Component component, SceneObject thing, int placeInTree, int clip, SortGroup? sortGroup, Graphic? graphic, Group? inner)
    {
        public readonly Component Component = component;
        public readonly int Clip = clip;
        public readonly Group? Inner = inner;
        private int order;
        private float depth;

        public void Refresh()
        {
            // A pressable without a graphic counts as 0. With one it ties on order and depth, and
            // its place in the tree decides.
            order = sortGroup?.Order ?? graphic?.Order ?? 0;
            depth = thing.Depth;
        }

        public readonly int CompareTo(in Item other)
        {
            if (order != other.order)
                return order < other.order ? -1 : 1;
            if (depth != other.depth)
                return depth > other.depth ? -1 : 1; // far ones first
            // Places are unique within a walk, so no two items tie and the unstable sort still
            // gives one definite result.
            return placeInTree.CompareTo(other.PlaceInTree);
        }

        private readonly int PlaceInTree => placeInTree;
    }

    private sealed class Group
    {
        public List<Item> Items { get; } = [];

        /// <summary>True when the order has changed.</summary>
        public bool Sort()
        {
            // A span gives references to the stored structs; through the list's indexer, Refresh
            // would change only a copy.
            var items = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(Items);
            var sorted = true;
            for (var i = 0; i < items.Length; i++)
            {
                items[i].Refresh();
                sorted &= i == 0 || items[i - 1].CompareTo(items[i]) < 0;
            }

            if (!sorted)
                items.Sort(InOrder);
            return !sorted;
        }
    }
}
