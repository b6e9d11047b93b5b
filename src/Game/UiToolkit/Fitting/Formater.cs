using System.Runtime.InteropServices;
using Velmarin.Game.Foundation;

namespace Velmarin.Game.UiToolkit;

/// <summary>What rows and columns of changing content share. They are laid out at the start, when told to, and as the settings say.</summary>
public abstract class Formater : UpdateInEditor
{
    private float m_LastTime;

    /// <summary>In the order of the layout; none: all children as they stand in the tree.</summary>
    public List<SceneObject>? _Transforms { get; set; }

    /// <summary>Between neighbours that are shown.</summary>
    public float _Space { get; init; }
    public float _ShiftX { get; init; }
    public float _ShiftY { get; init; }

    /// <summary>Lays out again every so many seconds.</summary>
    public bool _AutoRefresh { get; init; }
    public float _RefreshTime { get; init; } = 1;
    public bool _RefreshOnEnable { get; init; }

    private protected ReadOnlySpan<SceneObject> Items => _Transforms is null ? Object.Children : CollectionsMarshal.AsSpan(_Transforms);

    /// <summary>What the layout is measured against; a point without a rectangle.</summary>
    private protected RectF Room => Object.Rect?.Area ?? default;

    private protected static bool IsShown(SceneObject item) => item is { Active: true, IsDestroyed: false };

    private protected abstract void Place();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Place();
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (_RefreshOnEnable)
            Place();
    }

    protected override void UpdateInternal()
    {
        if (!_AutoRefresh || m_LastTime > GetTime())
            return;
        m_LastTime = GetTime() + _RefreshTime;
        Place();
    }
}

/// <summary>Free room beside one item of a row.</summary>
public sealed class MarginFormater : Component
{
    public float _Left { get; init; }
    public float _Right { get; init; }
}

/// <summary>Keeps one text of a row from being measured, or lets it be.</summary>
public sealed class DynamicTextFormater : Component
{
    public bool _DynamicTextSize { get; set; } = true;
}
