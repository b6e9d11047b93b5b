namespace Velmarin.Later.Foundation;

/// <summary>Places the children of its object on a grid when told to.</summary>
public sealed class AlignHelper : Component
{
    public bool _Enabled;

    /// <summary>Puts the first row's middle at the start.</summary>
    public bool _CenterX;

    /// <summary>Items of a row; 0 makes a single row, -1 a single column.</summary>
    public int _ItemsWidth = 1;
    public float _SpaceWidth;
    public float _SpaceHeight;
    public float _StartX;
    public float _StartY;

    /// <summary>Children that stay where they are.</summary>
    public List<SceneObject> _IgnoreListTransforms { get; init; } = [];

    public void RefreshPosition()
    {
        if (!_Enabled)
            return;
        List<SceneObject> items = [.. Object.Children];
        items.RemoveAll(_IgnoreListTransforms.Contains);
        var start = _StartX + (_CenterX ? _SpaceWidth * (1 - Math.Min(items.Count, _ItemsWidth)) / 2 : 0);
        for (var i = 0; i < items.Count; i++)
        {
            var (column, row) = _ItemsWidth switch
            {
                0 => (i, 0),
                -1 => (0, -i),
                _ => (i % _ItemsWidth, i / _ItemsWidth),
            };
            items[i].LocalPosition = new(start + _SpaceWidth * column, _StartY + _SpaceHeight * row, 0);
        }
    }
}
