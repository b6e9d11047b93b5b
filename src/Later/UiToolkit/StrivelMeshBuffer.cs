namespace Velmarin.Later.UiToolkit;

/// <summary>One point of a line with a width.</summary>
public sealed class StrivelPoint
{
    public Vector2 pos { get; set; }

    /// <summary>From the middle to each edge.</summary>
    public float width { get; set; } = 1;
    public Rgba color { get; set; } = Rgba.Hex("#808080");

    /// <summary>To the next point.</summary>
    public Vector2 dir { get; internal set; }

    /// <summary>Across the line, to its left edge.</summary>
    public Vector2 tangent { get; internal set; }
}

/// <summary>Builds the triangles of a line with a width. Fewer than two points leave them as they were.</summary>
public sealed class StrivelMeshBuffer
{
    public MeshData Mesh { get; } = new();

    /// <param name="space">Where the points are in the world's units: the object that draws them; else none.</param>
    /// <param name="straightTangent">Each corner halves its angle; else it leans towards the corner before it.</param>
    public void UpdateVertices(IReadOnlyList<StrivelPoint> points, SceneObject? space, bool straightTangent, float widthMultiplier)
    {
        if (points.Count < 2)
            return;
        SetTangents(points, straightTangent);
        Mesh.Points.Clear();
        Mesh.Indices.Clear();
        for (var i = 0; i + 1 < points.Count; i++)
        {
            var first = Mesh.Points.Count;
            AddEdges(points[i], space, widthMultiplier);
            AddEdges(points[i + 1], space, widthMultiplier);
            Mesh.Indices.Add(first);
            Mesh.Indices.Add(first + 2);
            Mesh.Indices.Add(first + 1);
            Mesh.Indices.Add(first + 2);
            Mesh.Indices.Add(first + 3);
            Mesh.Indices.Add(first + 1);
        }

        Mesh.Changed();
    }

    public void UpdateColors(IReadOnlyList<StrivelPoint> points, Rgba colorTint)
    {
        if (points.Count < 2)
            return;
        Mesh.Colors.Clear();
        for (var i = 0; i + 1 < points.Count; i++)
        {
            var (from, to) = (points[i].color * colorTint, points[i + 1].color * colorTint);
            Mesh.Colors.Add(from);
            Mesh.Colors.Add(from);
            Mesh.Colors.Add(to);
            Mesh.Colors.Add(to);
        }

        Mesh.Changed();
    }

    /// <summary>The texture begins anew with each unit of the line's length, divided by the tiling.</summary>
    public void UpdateUVs(IReadOnlyList<StrivelPoint> points, Vector2 offset, Vector2 tiling)
    {
        if (points.Count < 2)
            return;
        Mesh.Uvs.Clear();
        var length = 0f;
        for (var i = 0; i + 1 < points.Count; i++)
        {
            AddEnds(length);
            length += Vector2.Distance(points[i].pos, points[i + 1].pos);
            AddEnds(length);
        }

        Mesh.Changed();

        void AddEnds(float at)
        {
            Mesh.Uvs.Add((new Vector2(at, 1) + offset) * tiling);
            Mesh.Uvs.Add((new Vector2(at, 0) + offset) * tiling);
        }
    }

    private static void SetTangents(IReadOnlyList<StrivelPoint> points, bool isStraight)
    {
        for (var i = 0; i < points.Count; i++)
        {
            var point = points[i];
            point.dir = i + 1 < points.Count ? Unit(points[i + 1].pos - point.pos) : points[i - 1].dir;
            point.tangent = Across(point.dir);
            if (i > 0 && i + 1 < points.Count)
                point.tangent = Unit(isStraight ? Across(points[i - 1].dir + point.dir) : point.tangent + points[i - 1].tangent);
        }
    }

    private void AddEdges(StrivelPoint point, SceneObject? space, float widthMultiplier)
    {
        var side = point.tangent * (point.width * widthMultiplier);
        Add(point.pos + side);
        Add(point.pos - side);

        void Add(Vector2 place)
        {
            if (space?.ToLocal(new(place, 0)) is { } local)
                place = new(local.X, local.Y);
            Mesh.Points.Add(place);
        }
    }

    private static Vector2 Across(Vector2 way) => new(-way.Y, way.X);

    // Two points may lie on each other.
    private static Vector2 Unit(Vector2 way) => way == Vector2.Zero ? way : Vector2.Normalize(way);
}
