namespace Velmarin.Platform;

/// <summary>Triangles in the object's plane: three indices each. Missing uvs are 0, missing colours white.</summary>
public sealed class MeshData
{
    public List<Vector2> Points { get; } = [];
    public List<Vector2> Uvs { get; } = [];
    public List<Rgba> Colors { get; } = [];
    public List<int> Indices { get; } = [];

    /// <summary>Adds a rectangle: its corners counterclockwise from the lower left one. Uvs and colours are the caller's.</summary>
    public void AddQuad(Vector2 from, Vector2 size)
    {
        var first = Points.Count;
        Points.AddRange([from, from + size with { Y = 0 }, from + size, from + size with { X = 0 }]);
        Indices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
    }

    /// <summary>Call it after writing to the lists.</summary>
    public void Changed() => Version++;
    public int Version { get; private set; }
}

/// <summary>Draws triangles with one texture.</summary>
public sealed class MeshGraphic : Graphic
{
    public MeshData Mesh { get; set; } = new();
    public Texture? Texture { get; set; }

    protected internal override void Draw(DrawList list)
    {
        if (!HasColor)
            return;
        ref readonly var matrix = ref Object.WorldMatrix;
        for (var i = 0; i + 2 < Mesh.Indices.Count; i += 3)
        {
            var corners = list.Quad(Texture, Material);
            corners[0] = At(Mesh.Indices[i], matrix);
            corners[1] = At(Mesh.Indices[i + 1], matrix);
            corners[2] = corners[3] = At(Mesh.Indices[i + 2], matrix);
        }
    }

    private Vertex At(int index, in Matrix3x2 matrix) => new(
        Vector2.Transform(Mesh.Points[index], matrix),
        index < Mesh.Uvs.Count ? Mesh.Uvs[index] : default,
        (index < Mesh.Colors.Count ? Mesh.Colors[index] * Color : Color).ToVector());
}
