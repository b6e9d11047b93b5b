/*
 * Bakes the drawings "icon" and "icon-small" into one icon file with a picture for each length in
 * Sides. Write renders and encodes the pictures before it opens the output, because the table at
 * the file's front holds their lengths and offsets. Table and pictures both follow the order of
 * Sides, which is what pairs them.
 */
using SkiaSharp;

namespace Velmarin.ArtBaker;

/// <summary>Writes the program's icon in all sizes into one file, as Windows wants it.</summary>
internal static class Icon
{
    private const int FirstLarge = 48; // below, the small drawing is clearer
    private static readonly int[] Sides = [16, 24, 32, 48, 64, 128, 256];

    public static void Write(string folder, string file)
    {
        var drawings = Drawing.ReadFolder(folder, 0).ToDictionary(drawing => drawing.Name);
        var pictures = Sides.Select(side => ToPng(drawings[side < FirstLarge ? "icon-small" : "icon"], side)).ToList();
        var half = file + ".half"; // renamed when whole, as packs are
        using (var writer = new BinaryWriter(File.Create(half)))
            Write(writer, pictures);
        File.Move(half, file, overwrite: true);
    }

    private static void Write(BinaryWriter writer, List<byte[]> pictures)
    {
        writer.Write([0, 0, 1, 0, (byte)Sides.Length, 0]);
        // The first picture lies behind a header of 6 bytes and 16 bytes for each side: with seven
        // sides, at 118.
        var start = 6 + 16 * Sides.Length;
        foreach (var (side, picture) in Sides.Zip(pictures))
        {
            writer.Write([(byte)side, (byte)side, 0, 0, 1, 0, 32, 0]); // a side of 256 is written as 0
            writer.Write(picture.Length);
            writer.Write(start);
            start += picture.Length;
        }

        foreach (var picture in pictures)
            writer.Write(picture);
    }

    private static byte[] ToPng(Drawing drawing, int side)
    {
        var info = new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul);
        // Density is pixels per unit: 16 pixels for a drawing 64 wide is 0.25. The height follows
        // from the same density, so the drawing must be square to fill info.
        var lowestFirst = Artist.Draw(drawing with { Entry = drawing.Entry with { Density = side / drawing.Entry.Size[0] } });
        // Draw answers the lowest row first and an image begins with the highest, so whole rows
        // are reversed.
        using var image = SKImage.FromPixelCopy(info, [.. lowestFirst.Chunk(info.RowBytes).Reverse().SelectMany(row => row)]);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
