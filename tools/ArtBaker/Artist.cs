using SkiaSharp;
using Svg.Skia;

namespace Velmarin.ArtBaker;

/// <summary>Draws an SVG text into premultiplied RGBA, lowest row first.</summary>
internal static class Artist
{
    public static byte[] Draw(Drawing drawing)
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(drawing.Svg) ?? throw new ArtException(drawing.File, "This is no SVG drawing");
        var info = new SKImageInfo(drawing.PixelWidth, drawing.PixelHeight, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(info.Width / drawing.Entry.Size[0], info.Height / drawing.Entry.Size[1]);
        canvas.DrawPicture(picture);
        canvas.Flush();
        return Flip(bitmap.Bytes, info.RowBytes);
    }

    // Textures begin with the lowest row. Drawing upside down instead would turn some filters wrong.
    private static byte[] Flip(byte[] pixels, int rowBytes)
    {
        var flipped = new byte[pixels.Length];
        for (var at = 0; at < pixels.Length; at += rowBytes)
            pixels.AsSpan(at, rowBytes).CopyTo(flipped.AsSpan(pixels.Length - at - rowBytes));
        return flipped;
    }
}
