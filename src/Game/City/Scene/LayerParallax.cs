using Velmarin.Rules.City;

namespace Velmarin.Game.City;

/// <summary>A part of the city at one distance: it moves sideways as fast as that distance asks, and follows the zoom.</summary>
public class LayerParallax : Component
{
    /// <summary>1 = with the content, 0 = still.</summary>
    public float _MoveSpeed { get; init; } = 1;

    /// <summary>Scale and height are those on the screen, whatever the view's own scale is: for what lies far away.</summary>
    public bool _IgnoreRootScale { get; init; }

    // At the farthest zoom and at the nearest.
    public float EndScale { get; init; } = 1;
    public float StartScale { get; init; } = 1;
    public float EndY { get; init; }
    public float StartY { get; init; }

    internal void Move(float contentX) => Object.LocalPosition = Object.LocalPosition with { X = (_MoveSpeed - 1) * contentX };

    internal void Zoom(float zoom, float rootScale)
    {
        var by = _IgnoreRootScale ? rootScale : 1;
        var scale = float.Lerp(EndScale, StartScale, zoom) / by;
        Object.LocalScale = new(scale, scale, 1);
        Object.LocalPosition = Object.LocalPosition with { Y = float.Lerp(EndY, StartY, zoom) / by };
    }
}

/// <summary>A street. Its buildings stand on the layer's own line, nearer ones in front.</summary>
public sealed class LayerBuilding : LayerParallax
{
    /// <summary>The part that can be built on.</summary>
    public required Line Dimension { get; init; }
    public required RowLight Light { get; init; }
}
