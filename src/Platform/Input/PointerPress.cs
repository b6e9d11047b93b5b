namespace Velmarin.Platform;

/// <summary>One press from its beginning to its release: it belongs to its target until a scroll view takes it over.</summary>
internal struct PointerPress
{
    private const float TakeOverDistance = 10;
    private SceneObject? under;
    private Component? target;
    private int stamp;
    private Vector2 start;
    private ScrollView? scroll;

    public bool IsDown { get; private set; }

    public static PointerPress Begin(in PointerHit hit, Vector2 position)
    {
        var press = new PointerPress { IsDown = true, under = hit.Front?.Object, start = position, target = hit.Target, stamp = hit.Target?.Stamp ?? 0 };
        for (var parent = press.under; parent is not null; parent = parent.Parent)
            parent.Get<ScrollView>()?.StopMovement();
        return press;
    }

    // A target that was switched off since gets nothing more, even if it is on again.
    private readonly Component? Target => target is { ActiveAndEnabled: true } && target.Stamp == stamp ? target : null;

    /// <summary>Called once the press is stored: a listener may already look at it.</summary>
    public readonly void Tell()
    {
        if (Target is ClickArea area)
            area.Pressed.Raise(area);
        else if (Target is Widget { Interactable: true } widget)
            widget.PointerDown(start);
    }

    public void MoveTo(Vector2 position)
    {
        if (!IsDown)
            return;
        if (scroll is null)
            TakeOver(position);
        if (scroll is not null)
            scroll.DragTo(position);
        else if (Target is Widget { Interactable: true } widget)
            widget.PointerMoved(position);
    }

    public void End(Vector2 position)
    {
        if (!IsDown)
            return;
        IsDown = false;
        var (scrolled, ended) = (scroll, Target);
        this = default; // a listener that fails or looks at the press finds it over
        scrolled?.EndDrag();
        if (ended is ClickArea area)
            area.Released.Raise(area);
        else if (scrolled is null && ended is Widget { Interactable: true } widget)
            widget.PointerUp(position);
    }

    /// <summary>It ends without a result.</summary>
    public void Cancel()
    {
        var (scrolled, ended) = (scroll, Target);
        this = default;
        scrolled?.EndDrag();
        (ended as Widget)?.PointerLost();
    }

    private void TakeOver(Vector2 position)
    {
        var moved = Vector2.Abs(position - start);
        if (MathF.Max(moved.X, moved.Y) < TakeOverDistance || Target is Widget { KeepsDrags: true, Interactable: true })
            return;
        for (var parent = under; parent is not null; parent = parent.Parent)
        {
            if (parent.Get<ScrollView>() is not { ActiveAndEnabled: true, Interactable: true } view)
                continue;
            if (!(view.Horizontal && moved.X >= TakeOverDistance) && !(view.Vertical && moved.Y >= TakeOverDistance))
                continue;
            (Target as Widget)?.PointerLost();
            scroll = view;
            view.BeginDrag(position);
            return;
        }
    }
}
