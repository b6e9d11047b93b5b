namespace Velmarin.Platform;

/// <summary>A named object of the scene tree with its components.</summary>
public sealed partial class SceneObject : IDestroyable
{
    private readonly SiblingList children = new();
    private Component[] components = []; // replaced on each change: a walk over it is never disturbed
    private SceneObject? parent;
    private bool active = true;

    /// <summary>Makes a detached object: no hooks run until it joins the scene.</summary>
    public SceneObject(string name) => Name = name;

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own flag; on when made.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            FollowActive();
        }
    }

    /// <summary>Own and all parents' flags, and joined to the scene.</summary>
    public bool ActiveInScene { get; private set; }

    public SceneObject? Parent => parent;

    /// <summary>The topmost object above it, or itself.</summary>
    public SceneObject Root => parent?.Root ?? this;

    /// <summary>A view of the moment: copy it before re-parenting in a loop.</summary>
    public ReadOnlySpan<SceneObject> Children => children.Living;

    /// <summary>None parents it to the scene itself. Local values are kept, or with keepWorld the place, angle and scale in the world.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = false)
    {
        if (parent != this.parent && !IsDestroyed)
            Place(parent, parent is null ? Scene : parent.Scene, keepWorld ? (Position, Angle, WorldScale) : null);
    }

    /// <summary>The first sibling is drawn first, the last stands in front.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (IsDestroyed || Siblings is not { } siblings)
                return;
            siblings.Move(this, value);
            if (Scene is not null)
                Scene.TreeVersion++;
        }
    }

    public void ToBack() => SiblingIndex = 0;
    public void ToFront() => SiblingIndex = int.MaxValue;

    /// <summary>Makes a child with local values at zero; for builders.</summary>
    public SceneObject Child(string name)
    {
        var child = new SceneObject(name);
        child.SetParent(this);
        return child;
    }

    /// <summary>Gone from now on, with all below it; end hooks run at the end of the frame. Twice does nothing.</summary>
    public void Destroy(float after = 0)
    {
        if (after > 0 && !IsDestroyed)
        {
            World.Current.Invokes.Add(this, () => Destroy(), after, every: 0);
            return;
        }

        if (IsDestroyed)
            return;
        var scene = Scene ?? World.CurrentOrNone?.Scene;
        MarkDestroyed();
        Siblings?.NoteDestroyed();
        scene?.EndLater(this);
    }

    /// <summary>The scene that it has joined, also while inactive.</summary>
    internal Scene? Scene { get; private set; }

    /// <summary>Its names from the root, for messages.</summary>
    internal string Path => parent is null ? Name : $"{parent.Path}/{Name}";

    /// <summary>How many parents are above it.</summary>
    internal int Level => parent is null ? 0 : parent.Level + 1;

    /// <summary>How many routines run on it.</summary>
    internal int RoutineCount { get; set; }

    private SiblingList? Siblings => parent?.children ?? Scene?.RootList;

    internal void Place(SceneObject? newParent, Scene? newScene, (Vector3 Position, float Angle, Vector3 Scale)? place = null)
    {
        for (var above = newParent; above is not null; above = above.parent)
        {
            if (above == this)
                throw new ArgumentException($"{Name} can't stand below itself.", nameof(newParent));
        }

        Siblings?.Remove(this);
        parent = newParent;
        if (Scene != newScene)
            SetScene(newScene);
        Siblings?.Add(this);
        if (Scene is not null)
            Scene.TreeVersion++;
        Moved();
        if (place is { } kept)
            (WorldScale, Angle, Position) = (kept.Scale, kept.Angle, kept.Position); // before any hook sees it
        if (newParent is { IsDestroyed: true })
            Destroy(); // it shares its parent's fate
        else
            FollowActive();
    }

    private void SetScene(Scene? scene)
    {
        if (Scene is not null && scene is null && ActiveInScene)
            Scene.Deactivate(this);
        Scene = scene;
        foreach (var child in Children)
            child.SetScene(scene);
    }

    // Brings hooks and steps in line with the flags.
    private void FollowActive()
    {
        var now = active && !IsDestroyed && Scene is not null && (parent is null || parent.ActiveInScene);
        if (now == ActiveInScene)
            return;
        if (now)
            Scene!.Activate(this);
        else
            Scene!.Deactivate(this);
    }

    /// <summary>Sets the flag here and below, and lists the components met, parents first.</summary>
    internal void SetActiveInScene(bool value, List<Component> met)
    {
        ActiveInScene = value;
        met.AddRange(components);
        if (!value && RoutineCount > 0)
            World.Current.Routines.StopAll(this);
        foreach (var child in Children)
        {
            if (child.active && child.ActiveInScene != value)
                child.SetActiveInScene(value, met);
        }
    }

    /// <summary>All components here and below, also destroyed ones.</summary>
    internal void CollectAll(List<Component> into)
    {
        into.AddRange(components);
        foreach (var child in children.All)
            child.CollectAll(into);
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        ActiveInScene = false;
        if (RoutineCount > 0)
            World.Current.Routines.StopAll(this);
        foreach (var component in components)
        {
            component.IsDestroyed = true;
            component.Stamp++;
        }

        foreach (var child in children.All)
            child.MarkDestroyed();
    }
}
