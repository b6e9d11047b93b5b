namespace Velmarin.Game.UiToolkit;

/// <summary>
/// Lines its items up in a row, texts by the width of what they show if asked to: an icon then stands right beside a short number.
/// To be called after a text or a visibility has changed.
/// </summary>
public sealed class AlignFormater : Formater
{
    /// <summary>Measures texts; none counts for more than its rectangle.</summary>
    public bool _DynamicText { get; init; }

    /// <summary>Puts all items at one height, <see cref="Formater._ShiftY"/> from the upper edge.</summary>
    public bool _CenterAlign { get; init; }

    /// <summary>0 left, 1 in the middle, 2 right; with any other number the items stay where they are.</summary>
    public int _Align { get; set; } = 1;

    public void RefreshPosition()
    {
        var count = 0;
        foreach (var item in Items)
            count += IsShown(item) ? 1 : 0;
        var left = Room.Width - GetTotalWidth() - _Space * (count - 1);
        if (_Align is >= 0 and <= 2)
            Align(left * _Align / 2);
    }

    /// <summary>With margins, without the gaps between.</summary>
    public float GetTotalWidth()
    {
        var width = 0f;
        foreach (var item in Items)
        {
            if (IsShown(item))
                width += GetWidth(item) + (item.Get<MarginFormater>() is { } margin ? margin._Left + margin._Right : 0);
        }

        return width;
    }

    /// <summary>Places the items from a distance to the left edge on.</summary>
    public void Align(float pointerStart)
    {
        var room = Room;
        foreach (var item in Items)
        {
            if (!IsShown(item))
                continue;
            var (width, full) = (GetWidth(item), item.Rect?.Width ?? 0);
            var margin = item.Get<MarginFormater>();
            var left = margin?._Left ?? 0;
            var middle = Measured(item) is not { } text ? left + full / 2 : ((int)text.Anchor % 3) switch
            {
                0 => left + full / 2,
                1 => left + width / 2,
                _ => width - full / 2 - left,
            };
            var place = item.LocalPosition with { X = room.X + pointerStart + middle + _ShiftX };
            item.LocalPosition = _CenterAlign ? place with { Y = room.Top + _ShiftY } : place;
            pointerStart += left + width + (margin?._Right ?? 0) + _Space;
        }
    }

    private protected override void Place() => RefreshPosition();

    private Label? Measured(SceneObject item) =>
        _DynamicText && item.Get<DynamicTextFormater>() is null or { _DynamicTextSize: true } ? item.Get<Label>() : null;

    private float GetWidth(SceneObject item)
    {
        var width = item.Rect?.Width ?? 0;
        return Measured(item) is { } text && (width == 0 || text.TextWidth < width) ? text.TextWidth : width;
    }
}
