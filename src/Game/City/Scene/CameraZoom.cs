namespace Velmarin.Game.City;

/// <summary>Two fingers on the city: how far they move apart brings it nearer.</summary>
public sealed class CameraZoom : Component
{
    /// <summary>The view's scale from afar and from near.</summary>
    public const float MIN_GLOBAL_ZOOM = 0.5f;
    public const float MAX_GLOBAL_ZOOM = 1;

    private const float _Speed = 0.0015f;

    private float? lastDistance; // none while they rest

    /// <summary>What this frame adds to the zoom.</summary>
    public float _ZoomDiff { get; private set; }
    public bool _IsZoomingInProgress { get; private set; }

    protected override void Step()
    {
        base.Step();
        var fingers = World.Current.Input.Fingers;
        _IsZoomingInProgress = fingers.Count > 1;
        float? distance = fingers is { Count: 2, HaveMoved: true } ? Vector2.Distance(fingers[0], fingers[1]) : null;
        _ZoomDiff = (distance - lastDistance) * _Speed ?? 0;
        lastDistance = distance;
    }
}
