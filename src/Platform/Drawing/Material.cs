/*
 * Holds the values, blend factors and keyword bits with which a shader is drawn. All value setters
 * but those for blending go through Write, which finds or adds an entry in a small array; getters
 * search the same array and fall back to a default. Blend and KeywordBits are kept apart because
 * the renderer reads them directly. The renderer stores the compiled variant in Program, and
 * Keyword clears it when the bits change.
 */
namespace Velmarin.Platform;

/// <summary>
/// A shader with values and keywords, shared by reference: a write is seen by all users. Blend factors are the
/// integers MySrcMode and MyDstMode: 0 zero, 1 one, 2 destination colour, 3 source colour, 5 source alpha, 10 one minus
/// source alpha.
/// </summary>
public sealed class Material : IDestroyable, IDisposable
{
    private static readonly ShaderValue SourceMode = "MySrcMode";
    private static readonly ShaderValue DestinationMode = "MyDstMode";
    private readonly bool isUnknown; // reported once; its values mean nothing then
    /// <summary>
    /// Only the first count entries are in use; the rest is room to grow. Each name has one entry
    /// at most, as Write searches before it adds.
    /// </summary>
    private Entry[] entries = [];
    private int count;

    public Material(string shader)
    {
        Shader = shader;
        var found = Shaders.Find(shader);
        if (found is null)
        {
            isUnknown = true;
            Shaders.Report($"There is no shader {shader}.");
        }

        // An unknown shader is replaced by the default one, so Source is set in either case and
        // the material can still be drawn.
        Source = found ?? Platform.Shader.Default;
        Blend = Source.Blend;
    }

    /// <summary>
    /// Program is not taken over, so the renderer looks it up when the copy is first drawn. Nor is
    /// IsDestroyed: the copy of a disposed material starts out alive.
    /// </summary>
    private Material(Material other)
    {
        (Shader, Source, isUnknown) = (other.Shader, other.Source, other.isUnknown);
        (Blend, KeywordBits, count) = (other.Blend, other.KeywordBits, other.count);
        // An array of its own keeps later writes to one material out of the other; the textures in
        // it remain the same objects.
        entries = other.entries.AsSpan(0, count).ToArray();
    }

    public string Shader { get; }
    public bool IsDestroyed { get; private set; }

    internal Shader Source { get; }
    internal (int Source, int Destination) Blend { get; private set; }
    internal ulong KeywordBits { get; private set; }

    /// <summary>The compiled variant, kept by the renderer until a keyword changes.</summary>
    internal ShaderProgram? Program { get; set; }

    public Material Copy() => new(this);

    /// <summary>A copy without values, which asks the driver for the same program.</summary>
    internal Material CopyKind() => new(this) { entries = [], count = 0 };

    public void Set(ShaderValue name, float value) => Write(name).Number = new Vector4(value, 0, 0, 0);

    /// <summary>
    /// The two blend names change Blend and make no entry. With Blend at (1, 10), setting MyDstMode
    /// to 1 gives (1, 1).
    /// </summary>
    public void Set(ShaderValue name, int value)
    {
        if (name != SourceMode && name != DestinationMode)
        {
            Write(name).Number = new Vector4(value, 0, 0, 0);
            return;
        }

        // These are the numbers that Renderer.Factor tells apart. Any other is reported and the
        // old factor stays.
        if (value is not (0 or 1 or 2 or 3 or 5 or 10))
        {
            Shaders.Report($"{value} is no blend number ({name} of {Shader}).");
            return;
        }

        Blend = name == SourceMode ? (value, Blend.Destination) : (Blend.Source, value);
    }

    public void Set(ShaderValue name, Vector4 value) => Write(name).Number = value;
    public void Set(ShaderValue name, Rgba value) => Write(name).Number = value.ToVector();
    public void Set(ShaderValue name, Texture? value) => Write(name).Texture = value;

    public float GetFloat(ShaderValue name) => GetVector(name).X;

    public int GetInt(ShaderValue name) =>
        name == SourceMode ? Blend.Source : name == DestinationMode ? Blend.Destination : (int)GetVector(name).X;

    public Vector4 GetVector(ShaderValue name)
    {
        var index = IndexOf(name);
        // The material's own entry comes first, then the shader's default for that input, then
        // zero.
        return index >= 0 ? entries[index].Number : Source.Inputs.TryGetValue(name.Id, out var input) ? input.Otherwise : default;
    }

    public Rgba GetColor(ShaderValue name)
    {
        var value = GetVector(name);
        return new Rgba(value.X, value.Y, value.Z, value.W);
    }

    public Texture? GetTexture(ShaderValue name) => IndexOf(name) is >= 0 and var index ? entries[index].Texture : null;

    /// <summary>May grow without bound: the layer keeps the fraction.</summary>
    public void SetOffset(ShaderValue texture, Vector2 offset) =>
        Write(texture).Offset = new Vector2(offset.X - MathF.Floor(offset.X), offset.Y - MathF.Floor(offset.Y));

    public void SetTiling(ShaderValue texture, Vector2 tiling) => Write(texture).Tiling = tiling;

    public void Keyword(string name, bool on)
    {
        var bit = Source.KeywordBit(name);
        if (bit == 0)
        {
            if (!isUnknown)
                Shaders.Report($"The shader {Shader} has no keyword {name}.");
            return;
        }

        // With bits 0101, switching 0010 on gives 0111; switching 0100 off gives 0001.
        var bits = on ? KeywordBits | bit : KeywordBits & ~bit;
        // Setting a keyword to what it already is keeps Program, so doing it every frame costs no
        // new lookup.
        if (bits == KeywordBits)
            return;
        KeywordBits = bits;
        Program = null;
    }

    /// <summary>
    /// A keyword that the shader lacks has bit 0, which makes this false.
    /// </summary>
    public bool HasKeyword(string name) => (KeywordBits & Source.KeywordBit(name)) != 0;

    /// <summary>Graphics that still have it are drawn with their default.</summary>
    public void Dispose() => IsDestroyed = true;

    /// <summary>Tiling and offset of a texture, as shaders read them.</summary>
    internal Vector4 PlaceOf(ShaderValue texture)
    {
        var index = IndexOf(texture);
        if (index < 0)
            return new Vector4(1, 1, 0, 0);
        ref var entry = ref entries[index];
        return new Vector4(entry.Tiling, entry.Offset.X, entry.Offset.Y);
    }

    private int IndexOf(ShaderValue name)
    {
        for (var i = 0; i < count; i++)
        {
            if (entries[i].Name == name)
                return i;
        }

        return -1;
    }

    /// <summary>
    /// The result points into the array, so use it before the next Write: growing moves the entries
    /// to a new array and the old reference would write to the abandoned one.
    /// </summary>
    private ref Entry Write(ShaderValue name)
    {
        var index = IndexOf(name);
        if (index >= 0)
            return ref entries[index];
        // This is reached only when the name is new here, so each unknown name is reported once
        // for a material. It is stored all the same and can be read back.
        if (!isUnknown && !Source.Inputs.ContainsKey(name.Id))
            Shaders.Report($"The shader {Shader} has no value {name}.");
        if (count == entries.Length)
            Array.Resize(ref entries, Math.Max(4, count * 2));
        // Tiling must be set to one, since a new struct has zero there and would shrink the
        // texture to a single point.
        entries[count] = new Entry { Name = name, Tiling = Vector2.One };
        return ref entries[count++];
    }

    private struct Entry
    {
        public ShaderValue Name;
        public Vector4 Number;
        public Texture? Texture;
        public Vector2 Offset;
        public Vector2 Tiling;
    }
}
