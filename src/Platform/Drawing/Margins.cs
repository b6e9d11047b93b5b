/*
 * Covers what the picture leaves free of its window with up to four quads. Draw fills one reused
 * list at each call and hands it to the renderer with the whole window as the place. The material
 * is made when first needed and then kept.
 */
namespace Velmarin.Platform;

/// <summary>Fills the window around the picture with the shader <see cref="Shaders.Surroundings"/>; it stays black when the catalogue has none.</summary>
internal sealed class Margins(Renderer renderer, DrawOrder order)
{
    private readonly DrawList list = new();
    private Material? material;

    public void Draw(PicturePlace place, int width, int height)
    {
        if (place.Width >= width && place.Height >= height)
            return;
        material ??= new(Shaders.Find(Shaders.Surroundings)?.Name ?? Shader.Default.Name);
        var (right, top) = (place.X + place.Width, place.Y + place.Height);
        list.Begin(1);
        // Left and right take the full height, below and above only the width between them, so no
        // pixel is covered twice.
        Add(0, 0, place.X, height);
        Add(right, 0, width, height);
        Add(place.X, 0, right, place.Y);
        Add(place.X, top, right, height);
        renderer.Draw(list, order, new(0, 0, width, height), seconds: 0, waitForTextures: false);

        void Add(int left, int low, int end, int high)
        {
            if (left >= end || low >= high)
                return;
            var corners = list.Quad(null, material);
            corners[0] = At(left, low);
            corners[1] = At(end, low);
            corners[2] = At(end, high);
            corners[3] = At(left, high);
        }

        // The position is measured over the window but the uv over the picture, so uvs are world
        // units that run on past its edge.
        Vertex At(int x, int y) => new(new PicturePlace(0, 0, width, height).ToWorld(new(x, y)), place.ToWorld(new(x, y)), Rgba.Black.ToVector());
    }
}
