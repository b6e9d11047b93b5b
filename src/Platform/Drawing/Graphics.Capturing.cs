namespace Velmarin.Platform;

// Each window that opens needs two pictures of what it covers. The second is smaller and made from the first, unless the scene has changed:
// drawing the scene costs more than all else then.
public sealed partial class Graphics
{
    private DrawList capturedQuads = new();
    private Texture? captured;

    /// <summary>The scene as it is in this moment, opaque. The caller disposes it.</summary>
    public Texture Capture(int width, int height)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(width, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(height, 1);
        if (isDrawing)
            throw new InvalidOperationException("A picture cannot be taken while one is being drawn.");
        World.Current.Scene.RunLayout();
        if (Renderer is null)
            return new Texture(this, width, height, data: null, Texture.Owner.Caller);
        var texture = Renderer.Textures.CreateTarget(width, height);
        try
        {
            Renderer.Textures.DrawInto(texture);
            Renderer.Clear();
            var place = new PicturePlace(0, 0, width, height);
            if (IsCaptured(width, height))
                Renderer.Draw(ListCaptured(), Order, place, seconds: 0, waitForTextures: true);
            else
                Draw(place, waitForTextures: true);
            Renderer.Gl.Flush(); // else it would only begin with the next frame's drawing
        }
        catch
        {
            Renderer.Textures.Delete(texture);
            throw;
        }
        finally
        {
            Renderer.Textures.DrawInto(null);
        }

        var picture = new Texture(this, width, height, data: null, Texture.Owner.Caller, handle: texture);
        if (captured is null)
            (captured, capturedQuads, list) = (picture, list, capturedQuads);
        return picture;
    }

    /// <summary>True while the scene still looks as it did when it was last captured in this frame, with as many pixels at least.</summary>
    private bool IsCaptured(int width, int height)
    {
        if (captured is { IsDestroyed: false } && captured.Width >= width && captured.Height >= height && ListQuads(capturedQuads.PixelsPerUnit).IsSame(capturedQuads))
            return true;
        ForgetCapture();
        return false;
    }

    private DrawList ListCaptured()
    {
        list.Begin(1);
        var screen = list.Visible;
        DrawList.Fill(list.Quad(captured), new(screen.X, screen.Y), new(screen.Width, 0), new(0, screen.Height), DrawList.WholeTexture, Vector4.One);
        return list;
    }

    private void ForgetCapture()
    {
        captured = null;
        capturedQuads.Begin(1); // keeps no texture alive
    }
}
