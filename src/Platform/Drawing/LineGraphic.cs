namespace Velmarin.Platform;

/// <summary>A line through points, joined without gaps, its colour running from the start to the end.</summary>
public sealed class LineGraphic : Graphic
{
    private const float SharpestJoin = 2; // times half the width: sharper corners are cut there
    public List<Vector2> Points { get; } = [];
    public float Width { get; set; } = 1;
    public Rgba StartColor { get; set; } = Rgba.White;
    public Rgba EndColor { get; set; } = Rgba.White;

    /// <summary>The part that is drawn, from the start: 0 to 1.</summary>
    public float Shown { get; set; } = 1;

    /// <summary>Points are in world units, not the object's.</summary>
    public bool InWorld { get; set; }

    protected internal override void Draw(DrawList list)
    {
        if (Points.Count < 2 || !HasColor)
            return;
        var length = 0f;
        for (var i = 1; i < Points.Count; i++)
            length += Vector2.Distance(Points[i - 1], Points[i]);
        var end = length * Shown;
        if (end <= 0)
            return;
        var matrix = InWorld ? Matrix3x2.Identity : Object.WorldMatrix;
        var (passed, start) = (0f, 0);
        var side = Side(0);
        for (var i = 1; i < Points.Count; i++)
        {
            var step = Vector2.Distance(Points[start], Points[i]);
            if (step == 0)
                continue;
            var next = Side(i);
            var (left, right) = (Points[i] - next, Points[i] + next);
            if (passed + step > end)
            {
                var part = (end - passed) / step;
                (left, right) = (Vector2.Lerp(Points[start] - side, left, part), Vector2.Lerp(Points[start] + side, right, part));
            }

            var (from, to) = (passed / length, MathF.Min(passed + step, end) / length);
            var corners = list.Quad(null, Material);
            var (first, last) = ((Color * Rgba.Lerp(StartColor, EndColor, from)).ToVector(), (Color * Rgba.Lerp(StartColor, EndColor, to)).ToVector());
            corners[0] = new Vertex(Vector2.Transform(Points[start] - side, matrix), new Vector2(from, 0), first);
            corners[1] = new Vertex(Vector2.Transform(left, matrix), new Vector2(to, 0), last);
            corners[2] = new Vertex(Vector2.Transform(right, matrix), new Vector2(to, 1), last);
            corners[3] = new Vertex(Vector2.Transform(Points[start] + side, matrix), new Vector2(from, 1), first);
            (passed, start, side) = (passed + step, i, next);
            if (passed >= end)
                return;
        }
    }

    /// <summary>From a point to the line's left edge: across the one segment at the ends, along the join in between.</summary>
    private Vector2 Side(int index)
    {
        var before = Direction(index, -1);
        var after = Direction(index, 1);
        if (before == Vector2.Zero)
            before = after;
        if (after == Vector2.Zero)
            after = before;
        var across = new Vector2(-before.Y, before.X);
        var join = across + new Vector2(-after.Y, after.X);
        if (join.LengthSquared() < 1e-6f)
            return across * (Width / 2); // straight back
        join = Vector2.Normalize(join);
        return join * (Width / 2 * MathF.Min(SharpestJoin, 1 / MathF.Max(Vector2.Dot(join, across), 0.01f)));
    }

    /// <summary>Direction of travel on one side of a point, past points at the same place.</summary>
    private Vector2 Direction(int index, int step)
    {
        for (var i = index + step; i >= 0 && i < Points.Count; i += step)
        {
            var way = (Points[i] - Points[index]) * step;
            if (way != Vector2.Zero)
                return Vector2.Normalize(way);
        }

        return Vector2.Zero;
    }
}
