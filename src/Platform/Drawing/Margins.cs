using Silk.NET.OpenGL;

namespace Velmarin.Platform;

/// <summary>Fills the window around the picture with the picture's own edges, which spread outwards: strongly blurred and darkened.</summary>
internal sealed class Margins(GL gl) : IDisposable
{
    // Halving again and again is the blur; the smooth curve below hides the last one's pixels.
    private static readonly (int Width, int Height)[] Sizes = [(270, 480), (135, 240), (68, 120), (34, 60), (17, 30), (8, 15)];

    private const string Vertex = """
        uniform vec4 _Area;
        out vec2 uv;
        void main()
        {
            vec2 corner = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
            gl_Position = vec4(corner * 2.0 - 1.0, 0.0, 1.0);
            uv = corner * _Area.xy + _Area.zw;
        }
        """;

    // A cubic B-spline out of four linear samples.
    private const string Fragment = """
        in vec2 uv;
        out vec4 result;
        uniform sampler2D _Small;
        void main()
        {
            vec2 size = vec2(textureSize(_Small, 0));
            vec2 edge = clamp(uv, 0.0, 1.0);
            vec2 at = (edge + (edge - uv) * 0.2) * size - 0.5; // mirrored and stretched
            vec2 f = fract(at);
            at -= f;
            vec2 w0 = (1.0 - f) * (1.0 - f) * (1.0 - f) / 6.0;
            vec2 w1 = (4.0 - 6.0 * f * f + 3.0 * f * f * f) / 6.0;
            vec2 w3 = f * f * f / 6.0;
            vec2 w2 = 1.0 - w0 - w1 - w3;
            vec2 low = w0 + w1;
            vec2 high = w2 + w3;
            vec2 a = (at - 0.5 + w1 / low) / size;
            vec2 b = (at + 1.5 + w3 / high) / size;
            vec3 c = (texture(_Small, a).rgb * low.x + texture(_Small, vec2(b.x, a.y)).rgb * high.x) * low.y
                + (texture(_Small, vec2(a.x, b.y)).rgb * low.x + texture(_Small, b).rgb * high.x) * high.y;
            c = max(mix(vec3(dot(c, vec3(1.0 / 3.0))), c, 1.4), 0.0); // blurring greys
            float light = max(c.r, max(c.g, c.b));
            result = vec4(c * 0.5 / (1.0 + 1.5 * light * light), 1.0); // what is bright must not draw the eye
        }
        """;

    private readonly uint[] textures = new uint[Sizes.Length];
    private readonly uint[] targets = new uint[Sizes.Length];
    private uint array;
    private uint program;
    private int area;

    public void Draw(PicturePlace place, int width, int height)
    {
        if (place.Width >= width && place.Height >= height)
            return;
        if (array == 0)
            Create();
        Shrink(place);
        gl.UseProgram(program);
        gl.BindVertexArray(array);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, textures[^1]);
        gl.Disable(EnableCap.Blend);
        gl.Viewport(0, 0, (uint)width, (uint)height);

        gl.Uniform4(area, (float)width / place.Width, (float)height / place.Height, -(float)place.X / place.Width, -(float)place.Y / place.Height);
        gl.Enable(EnableCap.ScissorTest);
        Fill(0, 0, place.X, height);
        Fill(place.X + place.Width, 0, width - place.X - place.Width, height);
        Fill(place.X, 0, place.Width, place.Y);
        Fill(place.X, place.Y + place.Height, place.Width, height - place.Y - place.Height);
        gl.Disable(EnableCap.ScissorTest);
    }

    public void Dispose()
    {
        if (array == 0)
            return;
        gl.DeleteFramebuffers(targets);
        gl.DeleteTextures(textures);
        gl.DeleteProgram(program);
        gl.DeleteVertexArray(array);
        array = 0;
    }

    private void Fill(int x, int y, int width, int height)
    {
        if (width <= 0 || height <= 0)
            return;
        gl.Scissor(x, y, (uint)width, (uint)height);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    private void Shrink(PicturePlace place)
    {
        var (x, y, right, top) = (place.X, place.Y, place.X + place.Width, place.Y + place.Height);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        for (var i = 0; i < Sizes.Length; i++)
        {
            var (width, height) = Sizes[i];
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, targets[i]);
            gl.BlitFramebuffer(x, y, right, top, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, targets[i]);
            (x, y, right, top) = (0, 0, width, height);
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    private unsafe void Create()
    {
        array = gl.GenVertexArray();
        program = ShaderProgram.Link(gl, "Margins", "", Vertex, "", Fragment);
        area = gl.GetUniformLocation(program, "_Area");
        gl.GenTextures(textures);
        gl.GenFramebuffers(targets);
        for (var i = 0; i < Sizes.Length; i++)
        {
            gl.ActiveTexture(TextureUnit.Texture0);
            gl.BindTexture(TextureTarget.Texture2D, textures[i]);
            gl.TexImage2D(
                TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)Sizes[i].Width, (uint)Sizes[i].Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, targets[i]);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, textures[i], 0);
        }
    }
}
