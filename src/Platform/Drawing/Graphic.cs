namespace Velmarin.Platform;

/// <summary>Something drawn. Order within a sort group: Order, then far to near, then tree order.</summary>
public abstract class Graphic : Component
{
    public Rgba Color { get; set; } = Rgba.White;

    /// <summary>None: the default of its kind. Shared by reference.</summary>
    public Material? Material { get; set; }
    public int Order { get; set; }

    /// <summary>The pointer stops here and reaches nothing behind.</summary>
    public bool StopsPointer { get; set; }

    /// <summary>A copy of the material for this graphic alone, made once and freed with it.</summary>
    public Material OwnMaterial() => throw new NotImplementedException();

    /// <summary>Adds the quads of this graphic to the list, in world units.</summary>
    protected internal abstract void Draw(DrawList list);
}

/// <summary>One corner of a quad.</summary>
[System.Runtime.InteropServices.StructLayout(System.Runtime.InteropServices.LayoutKind.Sequential)]
public record struct Vertex(Vector2 Position, Vector2 Uv, Vector4 Color);

/// <summary>Takes the quads of one frame in drawing order; a headless world reads them back.</summary>
public sealed class DrawList
{
    /// <summary>Four corners to fill, in order around the quad. Texture none = plain white.</summary>
    public Span<Vertex> Quad(Texture? texture, Material? material = null) => throw new NotImplementedException();

    /// <summary>Pixels of the picture per unit at present.</summary>
    public float PixelsPerUnit => throw new NotImplementedException();
}

public sealed class SpriteGraphic : Graphic
{
    public Sprite? Sprite { get; set; }
    protected internal override void Draw(DrawList list) => throw new NotImplementedException();
}

public enum ImageMode { Simple, Sliced, Filled }

public enum FillMethod { Horizontal, Vertical, Radial }

/// <summary>Fills its object's rectangle with a sprite, or with plain colour without one.</summary>
public sealed class ImageGraphic : Graphic
{
    public Sprite? Sprite { get; set; }
    public ImageMode Mode { get; set; }
    public FillMethod FillMethod { get; set; }

    /// <summary>0 to 1.</summary>
    public float FillAmount { get; set; } = 1;
    public bool KeepAspect { get; set; }
    public void UseNativeSize() => throw new NotImplementedException();
    protected internal override void Draw(DrawList list) => throw new NotImplementedException();
}

public sealed class TextureGraphic : Graphic
{
    public Texture? Texture { get; set; }
    public Vector2 Offset { get; set; }
    public Vector2 Tiling { get; set; } = Vector2.One;
    protected internal override void Draw(DrawList list) => throw new NotImplementedException();
}

public sealed class LineGraphic : Graphic
{
    public List<Vector2> Points { get; } = [];
    public float Width { get; set; } = 1;
    public Rgba StartColor { get; set; } = Rgba.White;
    public Rgba EndColor { get; set; } = Rgba.White;

    /// <summary>Points are in world units, not the object's.</summary>
    public bool InWorld { get; set; }
    protected internal override void Draw(DrawList list) => throw new NotImplementedException();
}

public sealed class MeshData
{
    public List<Vector2> Points { get; } = [];
    public List<Vector2> Uvs { get; } = [];
    public List<Rgba> Colors { get; } = [];
    public List<int> Indices { get; } = [];

    /// <summary>Call it after writing to the lists.</summary>
    public void Changed() => Version++;
    public int Version { get; private set; }
}

public sealed class MeshGraphic : Graphic
{
    public MeshData Mesh { get; set; } = new();
    public Texture? Texture { get; set; }
    protected internal override void Draw(DrawList list) => throw new NotImplementedException();
}

/// <summary>Draws its subtree as one piece at its own place in the group around it.</summary>
public sealed class SortGroup : Component
{
    public int Order { get; set; }
}

/// <summary>Cuts its subtree, pointer hits too, to the object's rectangle.</summary>
public sealed class ClipRect : Component;
