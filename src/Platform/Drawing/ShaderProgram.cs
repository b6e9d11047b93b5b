/*
 * Builds an OpenGL program from a shader and one set of keywords, then feeds it values for
 * drawing. The constructor links the program and sorts the shader's inputs once into textures,
 * placements and plain numbers, so that Apply only walks finished lists. Use must come before
 * Apply, because OpenGL writes uniforms to whichever program is current.
 */
using Silk.NET.OpenGL;

namespace Velmarin.Platform;

public sealed class ShaderException(string message) : Exception(message);

/// <summary>One compiled variant of a shader.</summary>
internal sealed class ShaderProgram : IDisposable
{
    /// <summary>
    /// Has no version line, as Link puts it in front. _View scales by xy, then shifts by zw: (2, 2,
    /// -1, -1) would map 0 to 1 onto the clip range -1 to 1.
    /// </summary>
    private const string VertexSource = """
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 corner;
        layout(location = 2) in vec4 tint;
        layout(location = 3) in float levels;
        uniform vec4 _View;
        out vec2 uv;
        out vec4 color;
        flat out float finer;
        void main()
        {
            gl_Position = vec4(position * _View.xy + _View.zw, 0.0, 1.0);
            uv = corner;
            color = tint;
            finer = levels;
        }
        """;

    private readonly GL gl;
    private readonly uint name;
    private readonly int view;
    private readonly int time;
    private readonly int spriteUv;
    private readonly List<(int Location, ShaderInput Input)> numbers = [];
    /// <summary>
    /// Location is that of the placement uniform, Texture the sampler it describes, which is the
    /// key for asking the material.
    /// </summary>
    private readonly List<(int Location, ShaderValue Texture)> places = [];
    private readonly List<ShaderValue> textures = [];

    /// <summary>
    /// Bit i of the keywords switches on the shader's Keywords[i].
    /// </summary>
    public ShaderProgram(GL gl, Shader shader, ulong keywords)
    {
        this.gl = gl;
        name = Link(gl, shader.Name, string.Join(' ', shader.KeywordsOf(keywords)), VertexSource, Shader.Prelude, shader.Source);
        view = gl.GetUniformLocation(name, "_View");
        time = gl.GetUniformLocation(name, "_TimeS");
        spriteUv = gl.GetUniformLocation(name, "_TexcoordAtlas");
        // The sampler units set in the loop go to the current program, so this has to come first.
        gl.UseProgram(name);
        foreach (var input in shader.Inputs.Values)
        {
            var location = gl.GetUniformLocation(name, input.GlslName);
            // A location is -1 when the linked program doesn't use the name. Time and sprite part
            // are left out because Use and Apply set them themselves; among the numbers they would
            // be overwritten.
            if (location < 0 || location == time || location == spriteUv)
                continue;
            if (input.GlslName == "_MainTex")
                gl.Uniform1(location, 0);
            else if (input.IsTexture)
                AddTexture(location, input);
            else if (PlacedTexture(shader, input) is { } texture)
                places.Add((location, texture));
            else
                numbers.Add((location, input));
        }
    }

    /// <summary>Further textures, from unit 1 on.</summary>
    public IReadOnlyList<ShaderValue> Textures => textures;

    /// <summary>Compiles and links; errors name the shader, its keywords and the source's own lines.</summary>
    public static uint Link(GL gl, string shader, string keywords, string vertex, string prelude, string fragment)
    {
        var defines = string.Concat(keywords.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(keyword => $"#define {keyword} 1\n"));
        var title = $"{shader} [{keywords}]";
        var program = gl.CreateProgram();
        // GLSL wants the version before all else, and the defines must precede the code that tests
        // them. The prelude has to end with a line break, since #line must begin a line; it
        // restarts the count for error messages.
        var parts = new[]
        {
            Compile(gl, title, ShaderType.VertexShader, $"#version 330\n{vertex}"),
            Compile(gl, title, ShaderType.FragmentShader, $"#version 330\n{defines}{prelude}#line 1\n{fragment}"),
        };
        foreach (var part in parts)
            gl.AttachShader(program, part);
        gl.LinkProgram(program);
        // An attached shader is only marked here; OpenGL frees it once the program no longer holds
        // it.
        foreach (var part in parts)
            gl.DeleteShader(part);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new ShaderException($"{title}: {gl.GetProgramInfoLog(program)}");
        return program;
    }

    /// <summary>Makes it current with this picture's view and time.</summary>
    public void Use(Vector4 viewScale, float seconds)
    {
        gl.UseProgram(name);
        gl.Uniform4(view, viewScale);
        if (time >= 0)
            gl.Uniform1(time, seconds);
    }

    /// <summary>Hands over all values, so none is left from the material before.</summary>
    public void Apply(Material? material, RectF sprite)
    {
        if (spriteUv >= 0)
            gl.Uniform4(spriteUv, sprite.X, sprite.Y, sprite.Width, sprite.Height);
        // Without a material the texture gets tiling 1 and offset 0, which leaves its coordinates
        // as they are.
        foreach (var (location, texture) in places)
            gl.Uniform4(location, material?.PlaceOf(texture) ?? new Vector4(1, 1, 0, 0));
        foreach (var (location, input) in numbers)
        {
            var value = material?.GetVector(input.Name) ?? input.Otherwise;
            switch (input.Type)
            {
                case "float": gl.Uniform1(location, value.X); break;
                // The cast cuts off the fraction, so 0.9 arrives as 0, which is false for a bool.
                case "int" or "bool": gl.Uniform1(location, (int)value.X); break;
                case "vec2": gl.Uniform2(location, value.X, value.Y); break;
                case "vec3": gl.Uniform3(location, value.X, value.Y, value.Z); break;
                default: gl.Uniform4(location, value); break;
            }
        }
    }

    public void Dispose() => gl.DeleteProgram(name);

    private static uint Compile(GL gl, string title, ShaderType type, string source)
    {
        var part = gl.CreateShader(type);
        gl.ShaderSource(part, source);
        gl.CompileShader(part);
        if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0)
            throw new ShaderException($"{title}, {type}: {gl.GetShaderInfoLog(part)}");
        return part;
    }

    /// <summary>
    /// A "_NoisePlace" belongs to "_Noise" only if the shader declares that as a sampler2D;
    /// otherwise the answer is null and the input is treated as a plain number.
    /// </summary>
    private static ShaderValue? PlacedTexture(Shader shader, ShaderInput input)
    {
        const string ending = "Place";
        if (!input.GlslName.EndsWith(ending, StringComparison.Ordinal))
            return null;
        var texture = ShaderValue.FromName(input.GlslName[..^ending.Length]);
        // The cast on null matters: a bare null could be converted as a string to a ShaderValue,
        // and FromName would fail on it.
        return shader.Inputs.TryGetValue(texture.Id, out var found) && found.IsTexture ? texture : (ShaderValue?)null;
    }

    private void AddTexture(int location, ShaderInput input)
    {
        textures.Add(input.Name);
        // The count is taken after adding, so the first texture gets unit 1 and Textures[i]
        // belongs on unit i + 1; unit 0 stays with _MainTex.
        gl.Uniform1(location, textures.Count);
    }
}
