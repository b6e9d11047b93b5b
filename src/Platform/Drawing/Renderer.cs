/*
 * Turns a DrawList into OpenGL calls. Draw sets the common state, uploads the vertices in portions
 * and walks through the runs; for each, Apply changes only what differs from the state noted in
 * the fields, and then the run's quads are drawn. Programs are compiled at first use by Find and
 * shared by all materials with the same shader and keywords. The fields that note the card's state
 * hold only within one Draw, which resets them at its start, since other code may use the same
 * context in between.
 */
using Silk.NET.OpenGL;

namespace Velmarin.Platform;

/// <summary>Draws a list of quads with OpenGL: one upload, one call for each run of equal state.</summary>
internal sealed unsafe class Renderer : IDisposable
{
    /// <summary>
    /// Four vertices a quad make 65536, so the last index is 16383 * 4 + 3 = 65535, the greatest
    /// that a ushort holds.
    /// </summary>
    private const int QuadsInBuffer = 16384; // indices have 16 bits
    private static readonly ShaderValue MainTexture = "_MainTex"; // a material's own serves graphics without a texture
    private readonly GL gl;
    private readonly uint array;
    private readonly uint buffer;
    private readonly uint indices;
    private readonly uint white;
    private readonly Dictionary<(Shader, ulong), ShaderProgram> programs = [];
    /// <summary>
    /// Serves quads without a living material and stands in for variants that do not compile.
    /// </summary>
    private readonly ShaderProgram plain;

    // What the card is set to within one Draw.
    private ShaderProgram? program;
    private Material? material;
    private RectF spriteUv;
    private (int, int) blend;
    private uint texture;
    /// <summary>
    /// The value of Textures.Binds when unit 0 was last checked. If it has moved, Apply binds the
    /// picture again even though its name is the same.
    /// </summary>
    private int binds;
    private int clip;

    // What lies behind a picture that mixes with it by its own formula; as large as the target needed it last.
    private uint behind;
    private (int Width, int Height) behindSize;

    public Renderer(GL gl)
    {
        this.gl = gl;
        Textures = new CardTextures(gl);
        // One white pixel for whatever has no texture: multiplying by it changes nothing.
        white = Textures.Create(1, 1, [255, 255, 255, 255]);
        array = gl.GenVertexArray();
        buffer = gl.GenBuffer();
        indices = gl.GenBuffer();
        // The vertex array must be bound first, because it records the index buffer and the parts
        // set below. That is why Draw need not set them again.
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, Corners(), BufferUsageARB.StaticDraw);
        // Parts of 2, 2, 4 and 1 floats start at floats 0, 2, 4 and 8. These numbers must follow
        // the fields of Vertex: a change there needs one here.
        AddPart(0, 2, 0);
        AddPart(1, 2, 2);
        AddPart(2, 4, 4);
        AddPart(3, 1, 8);
        // Nothing catches an error here: without the default shader no renderer is made.
        plain = Find(Shader.Default, 0);
    }

    public CardTextures Textures { get; }
    public GL Gl => gl;

    /// <summary>Draws into a rectangle of the bound target. Sets all state that it relies on.</summary>
    public void Draw(DrawList list, DrawOrder order, PicturePlace place, float seconds, bool waitForTextures)
    {
        gl.Viewport(place.X, place.Y, (uint)place.Width, (uint)place.Height);
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.Enable(EnableCap.Blend);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.DepthTest);
        gl.ColorMask(true, true, true, false); // window and captures stay opaque under every blend factor
        (program, material, blend, texture, clip) = (null, null, (-1, -1), 0, 0);
        var runs = list.Runs;
        // 20000 quads take two rounds: 0 to 16384 and 16384 to 20000.
        for (var first = 0; first < list.QuadCount; first += QuadsInBuffer)
        {
            var end = Math.Min(list.QuadCount, first + QuadsInBuffer);

            // New storage each time: no wait for the last frame.
            gl.BufferData(BufferTargetARB.ArrayBuffer, list.Vertices[(first * 4)..(end * 4)], BufferUsageARB.StreamDraw);
            for (var i = 0; i < runs.Length; i++)
            {
                // A run may cross the border of two rounds and is then drawn in pieces. One from
                // 16000 to 17000 gives 384 quads in the first round and 616 in the second, where
                // they begin at index 0, as the buffer holds only that round.
                var from = Math.Max(first, runs[i].First);
                var to = Math.Min(end, i + 1 < runs.Length ? runs[i + 1].First : list.QuadCount);
                // Quads whose texture is still loading are left out of this frame and do not hold
                // up the others.
                if (from < to && Apply(runs[i], order, place, seconds, waitForTextures))
                {
                    gl.DrawElements(
                        PrimitiveType.Triangles, (uint)(to - from) * 6, DrawElementsType.UnsignedShort, (void*)((from - first) * 6 * sizeof(ushort)));
                }
            }
        }

        gl.Disable(EnableCap.ScissorTest); // it would cut copying too
    }

    /// <summary>The compiled variant; a broken one is reported by throwing.</summary>
    public ShaderProgram Find(Shader shader, ulong keywords)
    {
        if (programs.TryGetValue((shader, keywords), out var found))
            return found;
        program = null; // compiling makes the new one current
        // A variant that throws is not stored, so asking for it again compiles it again.
        return programs[(shader, keywords)] = new ShaderProgram(gl, shader, keywords);
    }

    public void Clear()
    {
        gl.Disable(EnableCap.ScissorTest); // an error may have left it on
        // Draw leaves writing of alpha switched off, and the mask applies to clearing too: without
        // this line alpha would not become 1.
        gl.ColorMask(true, true, true, true);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    public void Dispose()
    {
        // The plain program came from Find as well, so it is among these.
        foreach (var item in programs.Values)
            item.Dispose();
        Textures.Dispose();
        gl.DeleteBuffer(buffer);
        gl.DeleteBuffer(indices);
        gl.DeleteVertexArray(array);
    }

    /// <summary>
    /// Two triangles for each quad, sharing the corners 0 and 2. Quad 1 gets 4, 5, 6, 4, 6, 7.
    /// </summary>
    private static ushort[] Corners()
    {
        var corners = new ushort[QuadsInBuffer * 6];
        for (var quad = 0; quad < QuadsInBuffer; quad++)
        {
            ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
            for (var i = 0; i < 6; i++)
                corners[quad * 6 + i] = (ushort)(quad * 4 + order[i]);
        }

        return corners;
    }

    /// <summary>
    /// The last arm is for 10; Material.Set lets no number through that is missing here.
    /// </summary>
    private static BlendingFactor Factor(int number) => number switch
    {
        0 => BlendingFactor.Zero,
        1 => BlendingFactor.One,
        2 => BlendingFactor.DstColor,
        3 => BlendingFactor.SrcColor,
        5 => BlendingFactor.SrcAlpha,
        _ => BlendingFactor.OneMinusSrcAlpha,
    };

    private void AddPart(uint index, int floats, int offset)
    {
        gl.EnableVertexAttribArray(index);
        gl.VertexAttribPointer(index, floats, VertexAttribPointerType.Float, false, (uint)sizeof(Vertex), (void*)(offset * sizeof(float)));
    }

    /// <summary>Changes what differs from the run before; false while its texture is on the way.</summary>
    private bool Apply(in QuadRun run, DrawOrder order, PicturePlace place, float seconds, bool wait)
    {
        var wanted = run.Material is { IsDestroyed: false } ? run.Material : null;
        // The run's own texture goes before the material's, and white serves if there is neither.
        // A name of 0 means that it is not loaded yet.
        var picture = (run.Texture ?? wanted?.GetTexture(MainTexture))?.Use(wait) ?? white;
        if (picture == 0)
            return false;
        // Copied anew for each such run, so that it contains the runs drawn just before. Quads
        // within one run do not see each other.
        if (wanted is { Source.UsesBehind: true })
            KeepBehind(place);
        var variant = wanted is null ? plain : wanted.Program ??= FindOrReport(wanted);
        if (variant != program)
        {
            // The scale takes world units to the card's -1 to 1: half of Screen.Width times 2 /
            // Screen.Width is 1. Forgetting the material makes the block below give its values to
            // the new program.
            variant.Use(new Vector4(2 / Screen.Width, 2 / Screen.Height, 0, 0), seconds);
            (program, material) = (variant, null);
            if (wanted is null)
                variant.Apply(null, run.SpriteUv);
        }

        if (wanted is not null && (wanted != material || run.SpriteUv != spriteUv))
        {
            // Leaving before the material is noted makes the next run with it try again.
            if (!BindTextures(variant, wanted, wait))
                return false;
            variant.Apply(wanted, run.SpriteUv);
            (material, spriteUv) = (wanted, run.SpriteUv);
        }

        var factors = wanted?.Blend ?? Shader.Default.Blend;
        if (factors != blend)
        {
            // Draw starts with (-1, -1), which no real pair equals, so the first run sets the
            // factors.
            gl.BlendFunc(Factor(factors.Item1), Factor(factors.Item2));
            blend = factors;
        }

        if (picture != texture || binds != Textures.Binds)
            Bind(0, texture = picture);
        binds = Textures.Binds;
        // Clip 0 means uncut, which matches the scissor test that Draw has switched off at its
        // start.
        if (run.Clip != clip)
            Cut(clip = run.Clip, order, place);
        return true;
    }

    private ShaderProgram FindOrReport(Material broken)
    {
        try
        {
            return Find(broken.Source, broken.KeywordBits);
        }
        catch (ShaderException error)
        {
            World.Current.Log.Error(error.Message);
            return plain; // kept by the material: one report each
        }
    }

    private bool BindTextures(ShaderProgram variant, Material from, bool wait)
    {
        // Unit 0 belongs to the run's picture, so the program's further textures start at unit 1,
        // in the order of its list.
        for (var i = 0; i < variant.Textures.Count; i++)
        {
            var name = variant.Textures[i] == Shader.Behind ? behind : from.GetTexture(variant.Textures[i])?.Use(wait) ?? white;
            if (name == 0)
                return false;
            Bind(i + 1, name);
        }

        return true;
    }

    private void KeepBehind(PicturePlace place)
    {
        // Measured from the corner of the target, not of the place: a place at X 100 that is 800
        // wide needs 900. The texture is made anew only when this size changes.
        var size = (place.X + place.Width, place.Y + place.Height);
        if (size != behindSize)
        {
            Textures.Delete(behind);
            (behind, behindSize) = (Textures.Create(size.Item1, size.Item2, []), size);
        }

        Textures.CopyDrawn(behind, place);
    }

    private void Bind(int unit, uint name)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, name);
    }

    private void Cut(int index, DrawOrder order, PicturePlace place)
    {
        if (index == 0)
        {
            gl.Disable(EnableCap.ScissorTest);
            return;
        }

        var area = order.Clip(index);
        var (scaleX, scaleY) = (place.Width / Screen.Width, place.Height / Screen.Height);
        // Clip areas are in world units around the middle of the screen. If 16 units cover 800
        // pixels, the scale is 50 and an edge at -4 lands on (-4 + 8) * 50 = 200. Each edge is
        // rounded by itself, so areas that share an edge meet without a gap.
        var left = (int)MathF.Round((area.X + Screen.Width / 2) * scaleX);
        var bottom = (int)MathF.Round((area.Y + Screen.Height / 2) * scaleY);
        var right = (int)MathF.Round((area.Right + Screen.Width / 2) * scaleX);
        var top = (int)MathF.Round((area.Top + Screen.Height / 2) * scaleY);
        gl.Enable(EnableCap.ScissorTest);
        // An area turned inside out becomes empty; cast to uint, a negative size would turn into a
        // huge one.
        gl.Scissor(place.X + left, place.Y + bottom, (uint)Math.Max(0, right - left), (uint)Math.Max(0, top - bottom));
    }
}
