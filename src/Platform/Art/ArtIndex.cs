using System.Text;

namespace Velmarin.Platform;

/// <summary>
/// What stands at the front of a pack of baked art: its pictures and where its pages lie.
/// A pack holds the pictures of one folder on pages of premultiplied RGBA, lowest row first, each packed with LZ4.
/// </summary>
internal sealed record ArtIndex(IReadOnlyList<ArtPage> Pages, IReadOnlyList<ArtPiece> Pieces)
{
    private const int Mark = 0x32545241; // "ART2"

    public void Write(BinaryWriter writer)
    {
        writer.Write(Mark);
        writer.Write(Pages.Count);
        foreach (var page in Pages)
        {
            writer.Write(page.Width);
            writer.Write(page.Height);
            writer.Write(page.Packed);
        }

        writer.Write(Pieces.Count);
        foreach (var piece in Pieces)
        {
            writer.Write(piece.Name);
            writer.Write(piece.Key);
            writer.Write(piece.Page);
            writer.Write(piece.X);
            writer.Write(piece.Y);
            writer.Write(piece.Width);
            writer.Write(piece.Height);
            writer.Write(piece.Density);
            writer.Write(piece.Pad);
            writer.Write(piece.PivotX);
            writer.Write(piece.PivotY);
            foreach (var cut in piece.Slice)
                writer.Write(cut);
        }
    }

    /// <summary>Leaves the stream at the first page. Fails with <see cref="InvalidDataException"/> on anything else than a pack.</summary>
    public static ArtIndex Read(BinaryReader reader)
    {
        if (reader.ReadInt32() != Mark)
            throw new InvalidDataException("This is no pack of baked art, or one of another version.");

        var pages = new ArtPage[reader.ReadInt32()];
        for (var i = 0; i < pages.Length; i++)
            pages[i] = new ArtPage(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());

        var pieces = new ArtPiece[reader.ReadInt32()];
        for (var i = 0; i < pieces.Length; i++)
            pieces[i] = ReadPiece(reader);
        return new ArtIndex(pages, pieces);
    }

    public static ArtIndex Read(Stream stream)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
        return Read(reader);
    }

    // Arguments are read in the order in which they are written here.
    private static ArtPiece ReadPiece(BinaryReader reader) => new(
        Name: reader.ReadString(),
        Key: reader.ReadUInt64(),
        Page: reader.ReadInt32(),
        X: reader.ReadInt32(),
        Y: reader.ReadInt32(),
        Width: reader.ReadInt32(),
        Height: reader.ReadInt32(),
        Density: reader.ReadSingle(),
        Pad: reader.ReadSingle(),
        PivotX: reader.ReadSingle(),
        PivotY: reader.ReadSingle(),
        Slice: [reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()]);
}

/// <summary>Size in pixels, and how many bytes the page takes in the file.</summary>
internal readonly record struct ArtPage(int Width, int Height, int Packed);

/// <summary>
/// One picture on a page: place in pixels from the lower left, density in pixels a unit, pivot as a part of the size
/// from the lower left, cuts (left, top, right, bottom) and padding in units. The key tells what it was drawn from.
/// </summary>
internal sealed record ArtPiece(
    string Name, ulong Key, int Page, int X, int Y, int Width, int Height,
    float Density, float Pad, float PivotX, float PivotY, float[] Slice);
