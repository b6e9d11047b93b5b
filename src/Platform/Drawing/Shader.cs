using System.Globalization;

namespace Velmarin.Platform;

/// <summary>
/// The fragment half of a shader in GLSL, shared by all worlds. The source writes `result` as a straight colour; it
/// finds `uv` and `color` of the quad, `_MainTex`, `_TimeS`, `_TexcoordAtlas` (the sprite's part of the texture: x, y,
/// width, height) and `vec4 Straight(sampler2D, vec2)`, which samples a texture as straight colour. Keywords are
/// `#define`d when on. A `vec4 NamePlace` beside a `sampler2D Name` gets that texture's tiling (xy) and offset (zw). A
/// `sampler2D _Behind` holds what was drawn before, pixel by pixel: `texelFetch(_Behind, ivec2(gl_FragCoord.xy), 0)`.
/// Graphics that follow one another with the same material count as one piece there.
/// </summary>
public sealed class Shader
{
    /// <summary>What every shader begins with.</summary>
    internal const string Prelude = """
        in vec2 uv;
        in vec4 color;
        flat in float finer;
        out vec4 result;
        uniform sampler2D _MainTex;
        uniform float _TimeS;
        uniform vec4 _TexcoordAtlas;
        vec4 Straight(sampler2D picture, vec2 at)
        {
            vec4 c = texture(picture, at, -finer);
            c.rgb /= max(c.a, 0.001);
            return c;
        }

        """;

    /// <summary>The texture that the renderer fills with what lies behind.</summary>
    internal static readonly ShaderValue Behind = "_Behind";

    private readonly Dictionary<int, ShaderInput> inputs = [];

    public Shader(string name, string source)
    {
        (Name, Source) = (name, source);
        AddInputs(Prelude);
        AddInputs(source);

        UsesSpriteUv = source.Contains("_TexcoordAtlas", StringComparison.Ordinal);
        UsesBehind = inputs.ContainsKey(Behind.Id);
    }

    /// <summary>What a graphic without a material is drawn with.</summary>
    public static Shader Default { get; } = new("Sprites/Default", "void main() { result = Straight(_MainTex, uv) * color; }");

    public string Name { get; }
    public string Source { get; }

    /// <summary>All keywords that a material may switch on, at most 64.</summary>
    public IReadOnlyList<string> Keywords { get; init; } = [];

    /// <summary>Blend numbers of materials that set none.</summary>
    public (int Source, int Destination) Blend { get; init; } = (5, 10);

    internal bool UsesSpriteUv { get; }
    internal bool UsesBehind { get; }
    internal IReadOnlyDictionary<int, ShaderInput> Inputs => inputs;

    internal ulong KeywordBit(string keyword)
    {
        for (var i = 0; i < Keywords.Count; i++)
        {
            if (Keywords[i] == keyword)
                return 1ul << i;
        }

        return 0;
    }

    internal IEnumerable<string> KeywordsOf(ulong bits) => Keywords.Where((_, i) => (bits & 1ul << i) != 0);

    // PERF: by hand, as regular expressions take a twentieth of a second before they find the first thing.
    private void AddInputs(ReadOnlySpan<char> text)
    {
        foreach (var line in text.EnumerateLines())
        {
            var rest = line.TrimStart();
            if (!rest.StartsWith("uniform ") || rest.IndexOf(';') is not (> 0 and var end))
                continue;
            var parts = rest["uniform ".Length..end].ToString().Split('=');
            var declared = parts[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var input = ShaderInput.Parse(declared[0], declared[1], parts is [_, var otherwise] ? otherwise : "");
            inputs[input.Name.Id] = input;
        }
    }
}

/// <summary>A value that a shader reads, with what it is when the material says nothing.</summary>
internal sealed record ShaderInput(ShaderValue Name, string Type, string GlslName, Vector4 Otherwise)
{
    public bool IsTexture => Type == "sampler2D";

    /// <summary>Otherwise is one number, or several as in "vec4(1, 1, 0, 0.5)"; one alone counts for all parts.</summary>
    public static ShaderInput Parse(string type, string name, ReadOnlySpan<char> otherwise)
    {
        Span<float> parts = stackalloc float[4];
        parts.Clear();
        var count = 0;
        otherwise = otherwise[(otherwise.IndexOf('(') + 1)..].TrimEnd(" )");
        while (!otherwise.IsEmpty && count < parts.Length)
        {
            var end = otherwise.IndexOf(',');
            var number = end < 0 ? otherwise : otherwise[..end];
            parts[count++] = float.Parse(number, CultureInfo.InvariantCulture);
            otherwise = end < 0 ? [] : otherwise[(end + 1)..];
        }

        if (count == 1)
            parts[1..].Fill(parts[0]);
        return new(name, type, name, new Vector4(parts));
    }
}

/// <summary>The register of shaders: part of the catalogue.</summary>
public static class Shaders
{
    /// <summary>The name of the shader that fills a window around the picture. Its `uv` are units from the picture's middle.</summary>
    public const string Surroundings = "Surroundings";

    private const string Folder = "Shaders/";

    /// <summary>Registers a shader under its name; once, at program start.</summary>
    public static void Shader(this Catalogue catalogue, Shader shader) => catalogue.Add(Folder + shader.Name, () => shader);

    /// <summary>The same for a shader that is rarely needed: it is read at its first use.</summary>
    public static void Shader(this Catalogue catalogue, string name, Func<Shader> build) => catalogue.Add(Folder + name, build);

    internal static Shader? Find(string name) =>
        name == Platform.Shader.Default.Name ? Platform.Shader.Default : World.Current.Resources.Load<Shader>(Folder + name);

    /// <summary>A wrong name in a material: an error with a window, where the default is drawn instead; without one it throws.</summary>
    internal static void Report(string text)
    {
        if (!World.Current.Graphics.HasWindow)
            throw new ArgumentException(text);
        World.Current.Log.Error(text);
    }
}
