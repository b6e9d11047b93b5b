/*
 * Turns a folder of drawings into one pack file, and leaves the file alone when it is up to date.
 * Bake reads the drawings, lets Packer place them and compares keys and places with the old pack.
 * If they differ, each picture is copied from the old pack or drawn, then set into its page's
 * pixels by Place. The pages are then compressed and written behind an index. Drawings and places
 * share one numbering throughout, so neither list may be reordered on its own.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text;
using K4os.Compression.LZ4;
using Velmarin.Platform;

namespace Velmarin.ArtBaker;

/// <summary>Writes a folder's pack. What the old pack already has of a drawing is copied out of it.</summary>
internal static class Pack
{
    /// <summary>Answers how many pictures were drawn; none when the pack was right already.</summary>
    public static int? Bake(string folder, string file, ulong drawingKey)
    {
        var drawings = Drawing.ReadFolder(folder, drawingKey);
        var (pages, places) = Packer.Pack(drawings);
        using var old = OldPack.Open(file);
        // A key is hashed from the drawing's name, text, entry and what draws it, so a changed
        // picture shows here as a changed key. The order counts too; ReadFolder keeps it steady by
        // sorting.
        if (old is not null && old.Index.Pieces.Select(piece => (piece.Key, piece.Page, piece.X, piece.Y))
                .SequenceEqual(drawings.Select((drawing, i) => (drawing.Key, places[i].Page, places[i].X, places[i].Y))))
            return null;

        // New arrays are zero, so whatever no room covers stays transparent.
        var pixels = pages.ConvertAll(page => new byte[page.Width * page.Height * 4]);

        // One at a time from a shared queue, big ones first: their cost differs a thousandfold.
        var drawn = 0;
        var queue = Enumerable.Range(0, drawings.Count).OrderByDescending(i => drawings[i].Svg.Length);
        Parallel.ForEach(Partitioner.Create(queue, EnumerablePartitionerOptions.NoBuffering), i =>
        {
            var picture = old?.Find(drawings[i].Key);
            if (picture is null)
            {
                picture = Artist.Draw(drawings[i]);
                Interlocked.Increment(ref drawn);
            }

            // Threads may write to the same page at once without a lock, because the rooms on it
            // don't overlap.
            Place(picture, drawings[i].PixelWidth, drawings[i].PixelHeight, pixels[places[i].Page], pages[places[i].Page].Width, places[i]);
        });

        // All pages are squeezed before writing, because the index in front needs their packed
        // lengths.
        var packed = new byte[pages.Count][];
        Parallel.For(0, pages.Count, i => packed[i] = Squeeze(pixels[i]));
        Write(file, drawings, pages, places, packed);
        return drawn;
    }

    /// <summary>
    /// Copies a picture into its room and repeats its outermost pixels up to the room's edges. A
    /// picture 10 wide on a shelf has a room 16 wide: 4 pixels of its first colour, the picture,
    /// then 2 of its last. On a page of its own the room is the picture, and nothing is repeated.
    /// </summary>
    private static void Place(byte[] picture, int width, int height, byte[] page, int pageWidth, Place place)
    {
        var from = MemoryMarshal.Cast<byte, uint>(picture.AsSpan());
        var to = MemoryMarshal.Cast<byte, uint>(page.AsSpan());
        var (room, left) = (place.Room, place.X - place.Room.X);
        for (var y = room.Y; y < room.Y + room.Height; y++)
        {
            // Rows of the room below or above the picture are clamped to its first or last row,
            // which fills the corners as well.
            var row = from.Slice(Math.Clamp(y - place.Y, 0, height - 1) * width, width);
            var target = to.Slice(y * pageWidth + room.X, room.Width);
            target[..left].Fill(row[0]);
            row.CopyTo(target[left..]);
            target[(left + width)..].Fill(row[^1]);
        }
    }

    private static byte[] Squeeze(byte[] pixels)
    {
        var target = new byte[LZ4Codec.MaximumOutputSize(pixels.Length)];
        // The target has room for the worst case; Encode answers how many bytes it used, and the
        // rest is cut off.
        return target[..LZ4Codec.Encode(pixels, target, LZ4Level.L09_HC)];
    }

    private static void Write(string file, List<Drawing> drawings, List<Page> pages, Place[] places, byte[][] packed)
    {
        var index = new ArtIndex(
            [.. pages.Select((page, i) => new ArtPage(page.Width, page.Height, packed[i].Length))],
            [.. drawings.Select((drawing, i) => Describe(drawing, places[i]))]);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);

        // Renamed when whole: a bake that was cut off leaves the old pack. It is a new file, so a running game keeps its own.
        var half = file + ".half";
        using (var writer = new BinaryWriter(File.Create(half), Encoding.UTF8))
        {
            index.Write(writer);
            foreach (var page in packed)
                writer.Write(page);
        }

        File.Move(half, file, overwrite: true);
    }

    /// <summary>
    /// Turns the pivot from units counted from the upper left into fractions counted from the lower
    /// left: 25, 10 in a size of 100 by 50 becomes 0.25, 0.8. Without a pivot it is the middle.
    /// </summary>
    private static ArtPiece Describe(Drawing drawing, Place place)
    {
        var (size, pivot) = (drawing.Entry.Size, drawing.Entry.Pivot);
        return new ArtPiece(
            drawing.Name, drawing.Key, place.Page, place.X, place.Y, drawing.PixelWidth, drawing.PixelHeight,
            drawing.Entry.Density, drawing.Entry.Pad,
            pivot is null ? 0.5f : pivot[0] / size[0],
            pivot is null ? 0.5f : 1 - pivot[1] / size[1],
            drawing.Entry.Slice ?? [0, 0, 0, 0]);
    }
}
