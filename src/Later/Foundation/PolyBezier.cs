/*
 * Turns a Bezier curve into a list of waypoints once, when the component is created; later changes
 * to the curve or the distance don't move them. The search measures straight-line distance from
 * the last waypoint, first in coarse strides and then by halving. The debug drawing joins the
 * resulting points with red lines.
 */
namespace Velmarin.Later.Foundation;

/// <summary>Holds waypoints along a curve, each at least a distance from the one before.</summary>
public sealed class PolyBezier : Component
{
    private const float Stride = 0.001f;
    private const float Precision = 0.000001f;

    public bool _visualizeWaypointsInEditor;
    public float _minWaypointDistance = 1;
    public BezierComplex bezier = new();
    public float t;
    public List<Vector3> _waypoints = [];

    protected override void HandleCreated()
    {
        base.HandleCreated();
        FindWaypoints();
    }

    // Strides along the curve, then narrows down the place where the distance is reached.
    private void FindWaypoints()
    {
        var last = bezier.GetPointAtTime(0);
        _waypoints = [last];
        for (var time = 0f; time < 1 - Precision;)
        {
            var next = MathF.Min(time + Stride, 1 - Precision);
            if (!IsFar(next))
            {
                time = next;
                continue;
            }

            // Time stays too near and next stays far enough; ten halvings bring a full stride of
            // 0.001 below the precision.
            while (next - time > Precision)
            {
                var middle = (time + next) / 2;
                if (IsFar(middle))
                    next = middle;
                else
                    time = middle;
            }

            // Taking the far side keeps the minimum distance. A remainder shorter than that gets
            // no waypoint, so the curve's end may be missing.
            time = next;
            last = bezier.GetPointAtTime(time);
            _waypoints.Add(last);
        }

        bool IsFar(float at) => Vector3.Distance(last, bezier.GetPointAtTime(at)) >= _minWaypointDistance;
    }

    protected override void DrawDebug(DebugGui gui)
    {
        if (!_visualizeWaypointsInEditor)
            return;
        for (var i = 1; i < _waypoints.Count; i++)
            gui.Line(OnScreen(_waypoints[i - 1]), OnScreen(_waypoints[i]), new Rgba(1, 0, 0));

        // The origin is mid-screen and Y points up: on 800 by 600, (100, 50) lands at (500, 250).
        static Vector2 OnScreen(Vector3 point) => new(Screen.Width / 2f + point.X, Screen.Height / 2f - point.Y);
    }
}

/// <summary>Points that are set by hand.</summary>
public sealed class Polyline : Component
{
    public List<Vector3> nodes = [new(-3, 0, 0), new(3, 0, 0)];
}
