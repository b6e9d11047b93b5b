namespace Velmarin.Platform;

/// <summary>Something drawn. Order within a sort group: Order, then far to near, then tree order.</summary>
public abstract class Graphic : Component
{
    private Material? own;

    /// <summary>Always multiplies in, whatever the material is.</summary>
    public Rgba Color { get; set; } = Rgba.White;

    /// <summary>None: the default of its kind. Shared by reference.</summary>
    public Material? Material { get; set; }
    public int Order { get; set; }

    /// <summary>The pointer stops here and reaches nothing behind.</summary>
    public bool StopsPointer { get; set; }

    /// <summary>A copy of the material for this graphic alone, made once and freed with it.</summary>
    public Material OwnMaterial()
    {
        if (own is not null && ReferenceEquals(Material, own))
            return own;
        own?.Dispose();
        own = Material?.Copy() ?? new Material(Shader.Default.Name);
        Material = own;
        return own;
    }

    /// <summary>What it takes its picture from, to be loaded before it shows.</summary>
    protected internal virtual Texture? ShownTexture => null;

    /// <summary>Adds the quads of this graphic to the list, in world units.</summary>
    protected internal abstract void Draw(DrawList list);

    protected override void HandleDestroyed()
    {
        own?.Dispose();
        base.HandleDestroyed();
    }

    /// <summary>False when nothing of it could be seen; with a material of its own even a clear colour may show.</summary>
    private protected bool HasColor => Color.A > 0 || Material is not null;

    /// <summary>Adds a rectangle of the object's plane with the given part of the texture, unless it cannot be seen.</summary>
    private protected void AddRect(DrawList list, Texture? texture, RectF area, RectF uv, RectF? spriteUv = null, float finer = 0)
    {
        ref readonly var matrix = ref Object.WorldMatrix;
        var start = Vector2.Transform(new Vector2(area.X, area.Y), matrix);
        var right = new Vector2(matrix.M11, matrix.M12) * area.Width;
        var up = new Vector2(matrix.M21, matrix.M22) * area.Height;
        AddQuad(list, texture, start, right, up, uv, Color, spriteUv, finer);
    }

    /// <summary>Adds a part of the texture between two edges that leave its lower left corner, unless it cannot be seen.</summary>
    private protected void AddQuad(DrawList list, Texture? texture, Vector2 start, Vector2 right, Vector2 up, RectF uv, Rgba tint, RectF? spriteUv, float finer = 0)
    {
        if (!list.CanSee(start, start + right, start + right + up, start + up))
            return;
        DrawList.Fill(list.Quad(texture, Material, spriteUv), start, right, up, uv, tint.ToVector(), finer);
    }
}

/// <summary>Draws its subtree as one piece at its own place in the group around it.</summary>
public sealed class SortGroup : Component
{
    public int Order { get; set; }
}

/// <summary>Cuts its subtree, pointer hits too, to the object's rectangle: axis-parallel, inside the clips around it.</summary>
public sealed class ClipRect : Component;
