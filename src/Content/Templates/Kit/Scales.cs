namespace Velmarin.Content;

/// <summary>The house pattern: faint scallop scales over plates and panels.</summary>
public static class Scales
{
    /// <summary>Covers a rectangle around the parent's middle, leaving out what lies beyond its round corners.</summary>
    public static MeshGraphic AddScales(this SceneObject parent, Vector2 size, float corner = 24, float alpha = 0.11f)
    {
        var sprite = World.Current.Resources.Sprite("ui/scales");
        var mesh = new MeshData();
        var (cell, half) = (sprite.Size, size / 2);
        for (var y = -half.Y; y < half.Y; y += cell.Y)
        {
            for (var x = -half.X; x < half.X; x += cell.X)
            {
                // Whole cells in the middle, cut ones at the right and upper edge.
                var part = Vector2.Min(Vector2.One, (half - new Vector2(x, y)) / cell);
                if (IsInside(new Vector2(x, y) + cell * part / 2, half, corner))
                    AddCell(mesh, new(x, y), cell * part, sprite.Uv, part);
            }
        }

        mesh.Changed();
        return parent.Child("Scales").Add(new MeshGraphic { Mesh = mesh, Texture = sprite.Texture, Color = Rgba.White.Fade(alpha) });
    }

    private static void AddCell(MeshData mesh, Vector2 from, Vector2 size, RectF uv, Vector2 part)
    {
        mesh.AddQuad(from, size);
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(0, 0), new(1, 0), new(1, 1), new(0, 1)])
            mesh.Uvs.Add(new Vector2(uv.X, uv.Y) + corner * part * new Vector2(uv.Width, uv.Height));
    }

    private static bool IsInside(Vector2 middle, Vector2 half, float corner)
    {
        var beyond = Vector2.Max(Vector2.Abs(middle) - half + new Vector2(corner), Vector2.Zero);
        return beyond.Length() <= corner;
    }
}
