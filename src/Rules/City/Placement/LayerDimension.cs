namespace Velmarin.Rules.City;

/// <summary>The band of depths that one kind of object takes on a layer. Smaller is nearer: decorations stand before buildings.</summary>
public sealed class LayerDimension(LayerDimension.LayerID id, int index)
{
    public const float LAYER_ORDERING_STEP = 0.001f;
    private const float Margin = 0.25f;

    public enum LayerID
    {
        DECORATION = 0,
        BUILDING = 1,
    }

    public LayerID _LayerDimenstionId { get; } = id;
    public float _MinimumZ { get; } = 2 * index + Margin;
    public float _MaximumZ { get; } = 2 * (index + 1) - 1 - Margin;
}
