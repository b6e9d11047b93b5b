using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Tutorial;

/// <summary>
/// Darkens the screen except for one rectangle, and tells when the player taps inside it. Its template lays it out with
/// the operations below.
/// </summary>
public sealed class RectView : Component
{
    private const float W = CanvasScalerCustom.DEFAULT_WIDTH;
    private const float H = CanvasScalerCustom.DEFAULT_HEIGHT;

    private readonly List<ImageGraphic> images = [];

    public SceneObject? Top { get; set; }
    public SceneObject? Bottom { get; set; }
    public SceneObject? Left { get; set; }
    public SceneObject? Right { get; set; }
    public SceneObject? _ClickAbleArea { get; set; }

    /// <summary>X and Y are its centre.</summary>
    public RectF _VisibleRect { get; private set; }

    /// <summary>A frame around the lit rectangle.</summary>
    public SceneObject? _ViewSelector { get; set; }

    /// <summary>The frame takes the rectangle's size too.</summary>
    public bool _ViewSelectorScaleMode { get; set; }
    public float _Alpha { get; set; } = 0.75f;

    /// <summary>The bands keep presses from what lies below.</summary>
    public bool _MouseBlock { get; set; } = true;

    /// <summary>The depth of all parts; smaller is nearer to the viewer.</summary>
    public float _ZLayerCollider { get; set; } = -99;

    /// <summary>The player tapped inside the rectangle.</summary>
    public Signal VIEW_PORT_CLICK { get; } = new();

    private Rgba Dark => Rgba.Black.Fade(_Alpha);

    public void SetRectangle(RectF visibleRect)
    {
        _VisibleRect = visibleRect;
        RedrawBackground();
    }

    public void CreateBackground()
    {
        foreach (var old in (ReadOnlySpan<SceneObject?>)[Top, Bottom, Left, Right])
            old?.Destroy();
        (Top, Bottom, Left, Right) = (Create("Top"), Create("Bottom"), Create("Left"), Create("Right"));
        RedrawBackground();
    }

    public void CreateClickAbleArea()
    {
        _ClickAbleArea?.Destroy();
        _ClickAbleArea = Object.Child("ClickAbleArea");
        _ClickAbleArea.Add(new ClickArea { Size = Vector2.One });
        RedrawBackground();
    }

    /// <summary>Places frame, click area and bands around the rectangle.</summary>
    public void RedrawBackground()
    {
        var (x, y, w, h) = (_VisibleRect.X, _VisibleRect.Y, _VisibleRect.Width, _VisibleRect.Height);
        if (_ViewSelector is not null)
            PlaceFrame(_ViewSelector);
        if (_ClickAbleArea is not null)
            Place(_ClickAbleArea, x, y, w, h);
        if (Top is null || Bottom is null || Left is null || Right is null)
        {
            World.Current.Log.Info("Pozor treba nasetovat TOP< RIGHT< BOTTOM< LEFT itemy");
            return;
        }

        foreach (var band in (ReadOnlySpan<SceneObject>)[Top, Bottom, Left, Right])
            SetSettings(band);
        var (top, bottom) = (H / 2 - y - h / 2, H / 2 + y - h / 2);
        var (left, right) = (W / 2 + x - w / 2, W / 2 - x - w / 2);
        Place(Top, 0, y + h / 2 + top / 2, W, top);
        Place(Bottom, 0, y - h / 2 - bottom / 2, W, bottom);
        Place(Left, x - w / 2 - left / 2, y, left, h);
        Place(Right, x + w / 2 + right / 2, y, right, h);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        if (_ClickAbleArea is not null)
            (_ClickAbleArea.Get<ClickableArea>() ?? _ClickAbleArea.Add<ClickableArea>()).CLICK.Add(VIEW_PORT_CLICK.Dispatch);
    }

    /// <summary>One unit square, scaled to the band's size.</summary>
    private SceneObject Create(string name)
    {
        var band = Object.Child(name);
        band.AddRect().SetSize(1, 1);
        band.Add<ImageGraphic>();
        return band;
    }

    private void SetSettings(SceneObject band)
    {
        if (band.Get<ImageGraphic>() is not { } image)
            return;
        image.StopsPointer = _MouseBlock;
        image.Color = Dark;
    }

    private void Place(SceneObject part, float x, float y, float width, float height)
    {
        part.LocalPosition = new(x, y, _ZLayerCollider);
        part.LocalScale = new(width, height, 1);
    }

    /// <summary>The frame's second picture, else its only one, takes the bands' colour.</summary>
    private void PlaceFrame(SceneObject frame)
    {
        frame.LocalPosition = new(_VisibleRect.X, _VisibleRect.Y, _ZLayerCollider);
        frame.GetAll(images, inactiveToo: true);
        var tinted = images.Count > 1 ? images[1] : images.FirstOrDefault();
        images.Clear();
        if (tinted is null)
            return;
        if (_ViewSelectorScaleMode)
        {
            frame.Rect?.SetSize(_VisibleRect.Width, _VisibleRect.Height);
            tinted.Object.Rect?.SetSize(_VisibleRect.Width, _VisibleRect.Height);
        }

        tinted.Color = Dark;
    }
}
