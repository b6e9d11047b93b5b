namespace Velmarin.Rules.Foundation;

// Points along lines, outlines and paths.
public static partial class MathHelper
{
    public static Vector3 _pointOnLine(Vector3 LinePointA, Vector3 LinePointB, float t) =>
        new(LinePointA.X + (LinePointB.X - LinePointA.X) * t, LinePointA.Y + (LinePointB.Y - LinePointA.Y) * t, 0);

    /// <summary>The segments share t equally, whatever their lengths are.</summary>
    public static Vector3 _pointOnLineMultiLine(IReadOnlyList<Vector3> waypoints, float t)
    {
        if (t >= 1)
            return waypoints[^1];
        if (t <= 0)
            return waypoints[0];
        var along = (waypoints.Count - 1) * t;
        var segment = Math.Min((int)along, waypoints.Count - 2);
        return _pointOnLine(waypoints[segment], waypoints[segment + 1], along - segment);
    }

    /// <summary>A point running clockwise along a rectangle's outline from its upper left corner, at constant speed.</summary>
    public static Vector2 GetRectPosition(float width, float height, float t)
    {
        t = Modulo(t, 1);
        width = width == 0 ? 0.0001f : width;
        height = height == 0 ? 0.0001f : height;
        var horizontal = width / (2 * (width + height));
        var vertical = height / (2 * (width + height));
        if (t < horizontal)
            return new(width * t / horizontal, 0);
        if (t < horizontal + vertical)
            return new(width, -height * (t - horizontal) / vertical);
        if (t < 2 * horizontal + vertical)
            return new(width * (1 - (t - horizontal - vertical) / horizontal), -height);
        return new(0, -height * (1 - (t - 2 * horizontal - vertical) / vertical));
    }

    /// <summary>The same way round with a quarter of t for each edge.</summary>
    public static Vector2 GetRectPositionUniform(float width, float height, float t) => Modulo(t, 1) switch
    {
        < 0.25f and var a => new(4 * a * width, 0),
        < 0.5f and var a => new(width, -height * 4 * (a - 0.25f)),
        < 0.75f and var a => new((1 - 4 * (a - 0.5f)) * width, -height),
        var a => new(0, -height * (1 - 4 * (a - 0.75f))),
    };

    /// <summary>An ellipse from the top, clockwise.</summary>
    public static Vector2 GetCirclePosition(float xRange, float yRange, float t)
    {
        var (sin, cos) = MathF.SinCos(6.28f * t);
        return new(sin * xRange, cos * yRange);
    }

    /// <summary>
    /// The point at a fraction of a path's length. Beyond the ends it goes on straight, or comes round again when
    /// asked to. A length of -1 is measured.
    /// </summary>
    public static Vector3 GetLinePosition(IReadOnlyList<Vector3> path, float t, bool outTGoToStart, float lineLength)
    {
        if (lineLength == -1)
            lineLength = GetLineLength(path);
        if (path.Count == 0)
            return Vector3.Zero;
        if (lineLength == 0)
            return path[0];
        var distance = lineLength * t;
        if (outTGoToStart)
            distance = Modulo(distance, lineLength);
        var walked = 0f;
        for (var i = 0; i < path.Count - 1; i++)
        {
            var length = Vector3.Distance(path[i], path[i + 1]);
            if (distance <= walked + length || (distance >= lineLength && i == path.Count - 2))
                return length == 0 ? path[i] : path[i] + (path[i + 1] - path[i]) * ((distance - walked) / length);
            walked += length;
        }

        return path[^1];
    }

    public static float GetLineLength(IReadOnlyList<Vector3> path)
    {
        var length = 0f;
        for (var i = 1; i < path.Count; i++)
            length += Vector3.Distance(path[i - 1], path[i]);
        return length;
    }
}
