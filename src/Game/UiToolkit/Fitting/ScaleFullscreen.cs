namespace Velmarin.Game.UiToolkit;

/// <summary>Stretches its object's picture over the whole screen, whatever the picture's size is.</summary>
public abstract class ScaleFullscreen : Component
{
    /// <summary>Leaves the bands free that the screen fitter keeps at the top and the bottom.</summary>
    public bool EnabledCanvasShift { get; set; }

    /// <summary>Fits again in every frame.</summary>
    public bool AutoUpdate { get; set; } = true;

    public void Refresh()
    {
        if (!HasGraphic)
            return;
        var fitter = CanvasScalerCustom.Instance;
        var (top, bottom) = EnabledCanvasShift && fitter is not null ? (fitter._ShiftYTop, fitter._ShiftYBottom) : (0, 0);
        Fit(new Vector2(Screen.Width, Screen.Height - top - bottom));
        Object.LocalPosition = new Vector3(0, (bottom - top) / 2, 0);
    }

    private protected abstract bool HasGraphic { get; }

    private protected abstract void Fit(Vector2 size);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Refresh();
    }

    protected override void Step()
    {
        if (AutoUpdate)
            Refresh();
    }
}

/// <summary>For an <see cref="ImageGraphic"/>.</summary>
public sealed class ScaleImageFullscreen : ScaleFullscreen
{
    private protected override bool HasGraphic => Object.Get<ImageGraphic>() is not null;

    private protected override void Fit(Vector2 size)
    {
        Object.LocalScale = Vector3.One;
        (Object.Rect ?? Object.AddRect()).SetSize(size.X, size.Y);
    }
}

/// <summary>For a <see cref="SpriteGraphic"/>.</summary>
public sealed class ScaleSpriteFullscreen : ScaleFullscreen
{
    private protected override bool HasGraphic => Object.Get<SpriteGraphic>() is not null;

    private protected override void Fit(Vector2 size)
    {
        var own = Object.Get<SpriteGraphic>()?.Sprite?.Size ?? Vector2.One;
        Object.LocalScale = new Vector3(size / own, 1);
    }
}
