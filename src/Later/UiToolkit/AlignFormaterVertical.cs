using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.UiToolkit;

/// <summary>Lines its items up in a column. To be called after a visibility or a size has changed.</summary>
public sealed class AlignFormaterVertical : Formater
{
    /// <summary>0 left, 1 in the middle, 2 right.</summary>
    public int _AlignHorizontal { get; set; } = 1;

    /// <summary>0 above, 1 in the middle, 2 below; with any other number the items stay where they are.</summary>
    public int _AlignVertical { get; set; } = 1;

    /// <summary>Answers the column's height.</summary>
    public float RefreshPosition()
    {
        var height = GetHeight();
        if (_AlignVertical is >= 0 and <= 2)
            Align((height - Room.Height) * _AlignVertical / 2);
        return height;
    }

    /// <summary>Takes the children as they stand now, from the highest to the lowest.</summary>
    public void AutoSelect() => _Transforms = [.. Object.Children.ToArray().OrderByDescending(child => child.LocalPosition.Y)];

    public float GetHeight()
    {
        var (height, count) = (0f, 0);
        foreach (var item in Items)
        {
            if (!IsShown(item))
                continue;
            height += HeightOf(item);
            count++;
        }

        return height + _Space * Math.Max(0, count - 1);
    }

    /// <summary>Places the items from a distance to the upper edge on, which is negative below it.</summary>
    public void Align(float pointerStartY)
    {
        var room = Room;
        foreach (var item in Items)
        {
            if (!IsShown(item))
                continue;
            var size = item.Rect?.Size ?? default;
            var x = _AlignHorizontal switch
            {
                0 => size.X / 2,
                1 => room.Width / 2,
                2 => room.Width - size.X / 2,
                _ => 0,
            };
            var y = pointerStartY - size.Y / 2 - (item.Get<MarginVertical>()?._Top ?? 0);
            item.LocalPosition = item.LocalPosition with { X = room.X + x + _ShiftX, Y = room.Top + y + _ShiftY };
            pointerStartY -= HeightOf(item) + _Space;
        }
    }

    private protected override void Place() => RefreshPosition();

    private static float HeightOf(SceneObject item) =>
        (item.Rect?.Height ?? 0) + (item.Get<MarginVertical>() is { } margin ? margin._Top + margin._Bottom : 0);
}

/// <summary>Free room above and below one item of a column.</summary>
public sealed class MarginVertical : Component
{
    public float _Top { get; init; }
    public float _Bottom { get; init; }
}
