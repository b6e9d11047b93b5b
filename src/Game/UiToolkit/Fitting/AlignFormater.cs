namespace Velmarin.Game.UiToolkit;

/// <summary>
/// Lines its children up in a row about its middle, texts by the width of what they show: an icon stands right beside a short
/// number. To be called after a text or a visibility has changed.
/// </summary>
public sealed class AlignFormater : Component
{
    /// <summary>Between neighbours.</summary>
    public float _Space { get; init; } = 8;

    public void RefreshPosition()
    {
        var width = -_Space;
        foreach (var child in Object.Children)
            width += child.Active ? GetWidth(child) + _Space : 0;
        var x = -width / 2;
        foreach (var child in Object.Children)
        {
            if (!child.Active)
                continue;
            var own = GetWidth(child);
            child.LocalPosition = child.LocalPosition with { X = x + own / 2 };
            x += own + _Space;
        }
    }

    private static float GetWidth(SceneObject child)
    {
        var width = child.Rect?.Width ?? 0;
        return child.Get<Label>() is { } label ? MathF.Min(label.TextWidth, width > 0 ? width : float.MaxValue) : width;
    }
}
