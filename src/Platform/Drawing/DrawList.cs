using System.Runtime.InteropServices;

namespace Velmarin.Platform;

/// <summary>
/// One corner of a quad, in world units. Finer: how many levels finer the texture is read than its pixels on the screen ask for.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector2 Position, Vector2 Uv, Vector4 Color, float Finer = 0);

/// <summary>Quads that follow one another and are drawn with one call.</summary>
internal readonly record struct QuadRun(Texture? Texture, Material? Material, int Clip, RectF SpriteUv, int First)
{
    /// <summary>True when both need the same settings of the card.</summary>
    public bool IsLike(in QuadRun other) =>
        ReferenceEquals(Texture, other.Texture) && ReferenceEquals(Material, other.Material) && Clip == other.Clip && SpriteUv == other.SpriteUv;
}

/// <summary>Takes the quads of one frame in drawing order; a headless world reads them back.</summary>
public sealed class DrawList
{
    internal static readonly RectF WholeTexture = new(0, 0, 1, 1);
    private Vertex[] vertices = new Vertex[1024 * 4];
    private QuadRun[] runs = new QuadRun[64];
    private int runCount;

    /// <summary>Pixels of the picture per unit at present.</summary>
    public float PixelsPerUnit { get; internal set; } = 1;

    /// <summary>The part of the world that can be seen: the screen, cut by the clip of the graphic being drawn.</summary>
    public RectF Visible { get; private set; }

    internal int QuadCount { get; private set; }
    internal ReadOnlySpan<QuadRun> Runs => runs.AsSpan(0, runCount);
    internal ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, QuadCount * 4);
    internal int Clip { get; private set; }

    /// <summary>
    /// Four corners to fill, in order around the quad, before the next call. Texture none = plain white. SpriteUv is
    /// what shaders read as _TexcoordAtlas; none = the whole texture.
    /// </summary>
    public Span<Vertex> Quad(Texture? texture, Material? material = null, RectF? spriteUv = null)
    {
        var uv = material is { Source.UsesSpriteUv: true } && spriteUv is { } part ? part : WholeTexture;
        var run = new QuadRun(texture, material, Clip, uv, QuadCount);
        if (runCount == 0 || !run.IsLike(runs[runCount - 1]))
        {
            if (runCount == runs.Length)
                Array.Resize(ref runs, runCount * 2);
            runs[runCount++] = run;
        }

        if ((QuadCount + 1) * 4 > vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        var corners = vertices.AsSpan(QuadCount++ * 4, 4);
        corners.Clear();
        return corners;
    }

    /// <summary>Fills the corners of a quad: two edges leave its lower left one, and it shows a part of the texture.</summary>
    internal static void Fill(Span<Vertex> corners, Vector2 start, Vector2 right, Vector2 up, RectF uv, Vector4 color, float finer = 0)
    {
        corners[0] = new Vertex(start, new Vector2(uv.X, uv.Y), color, finer);
        corners[1] = new Vertex(start + right, new Vector2(uv.Right, uv.Y), color, finer);
        corners[2] = new Vertex(start + right + up, new Vector2(uv.Right, uv.Top), color, finer);
        corners[3] = new Vertex(start + up, new Vector2(uv.X, uv.Top), color, finer);
    }

    /// <summary>True when a quad with these corners could be seen.</summary>
    internal bool CanSee(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        var least = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var greatest = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return least.X < Visible.Right && greatest.X > Visible.X && least.Y < Visible.Top && greatest.Y > Visible.Y;
    }

    /// <summary>What the quads are drawn with.</summary>
    internal List<Texture> Textures()
    {
        var textures = new List<Texture>();
        foreach (var run in Runs)
        {
            if (run.Texture is not null)
                textures.Add(run.Texture);
        }

        return textures;
    }

    /// <summary>True when a picture's pixels aren't there yet.</summary>
    internal bool HasMissing()
    {
        foreach (var run in Runs)
        {
            if (run.Texture is { IsMissing: true })
                return true;
        }

        return false;
    }

    /// <summary>True when both draw the same, as far as their materials haven't changed.</summary>
    internal bool IsSame(DrawList other)
    {
        if (runCount != other.runCount || QuadCount != other.QuadCount)
            return false;
        for (var i = 0; i < runCount; i++)
        {
            if (runs[i].First != other.runs[i].First || !runs[i].IsLike(other.runs[i]))
                return false;
        }

        return MemoryMarshal.AsBytes(Vertices).SequenceEqual(MemoryMarshal.AsBytes(other.Vertices));
    }

    internal void Begin(float pixelsPerUnit)
    {
        QuadCount = 0;
        Array.Clear(runs, 0, runCount); // keeps no texture alive
        runCount = 0;
        PixelsPerUnit = pixelsPerUnit;
        SetClip(0, default);
    }

    internal void SetClip(int clip, RectF area)
    {
        Clip = clip;
        Visible = new RectF(-Screen.Width / 2, -Screen.Height / 2, Screen.Width, Screen.Height);
        if (clip != 0)
            Visible = Visible.Cut(area);
    }

    /// <summary>Forgets the quads that a failed graphic has added.</summary>
    internal void CutTo(int quadCount)
    {
        QuadCount = quadCount;
        while (runCount > 0 && runs[runCount - 1].First >= quadCount)
            runs[--runCount] = default;
    }
}
