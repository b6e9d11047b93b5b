using SkiaSharp;

namespace Velmarin.Platform;

/// <summary>Premultiplied RGBA, four bytes a pixel, lowest row first.</summary>
public sealed record Pixels(int Width, int Height, byte[] Data)
{
    /// <summary>Reads a PNG, JPEG or WebP file, from any thread; none when it holds no picture.</summary>
    public static Pixels? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null)
            return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var rows = new byte[info.BytesSize];
        var result = codec.GetPixels(info, rows);
        return result is SKCodecResult.Success or SKCodecResult.IncompleteInput ? new Pixels(info.Width, info.Height, Flip(rows, info.RowBytes)) : null;
    }

    /// <summary>The picture as a PNG file.</summary>
    public byte[] ToPng()
    {
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var image = SKImage.FromPixelCopy(info, Flip(Data, info.RowBytes));
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private static byte[] Flip(byte[] rows, int rowBytes)
    {
        var flipped = new byte[rows.Length];
        for (var at = 0; at < rows.Length; at += rowBytes)
            rows.AsSpan(at, rowBytes).CopyTo(flipped.AsSpan(rows.Length - at - rowBytes));
        return flipped;
    }
}
