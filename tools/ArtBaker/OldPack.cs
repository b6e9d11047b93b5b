/*
 * Reads an existing pack and hands out single pictures from it by key. The constructor reads the
 * index and prepares a lazy loader for each page, so a page is unpacked only when Find first needs
 * a picture on it. Find can run on several threads: Lazy unpacks a page once, and Unpack reads at
 * a given offset instead of moving the file's shared position. The file must stay open until the
 * last Find.
 */
using K4os.Compression.LZ4;
using Velmarin.Platform;

namespace Velmarin.ArtBaker;

/// <summary>The pack of an earlier bake: pictures that did not change are taken from it.</summary>
internal sealed class OldPack : IDisposable
{
    private readonly FileStream file;
    private readonly Dictionary<ulong, ArtPiece> pieces = [];
    private readonly Lazy<byte[]>[] pages;

    private OldPack(FileStream file)
    {
        this.file = file;
        Index = ArtIndex.Read(file);
        foreach (var piece in Index.Pieces)
            pieces[piece.Key] = piece;

        pages = new Lazy<byte[]>[Index.Pages.Count];
        // Packed pages follow the index without gaps, so offsets are running sums: after a first
        // page of 100 bytes, the second begins at start + 100.
        var start = file.Position;
        for (var i = 0; i < pages.Length; i++)
        {
            // Copied for each turn, because the loader runs later, when start has moved on.
            var (page, offset) = (Index.Pages[i], start);
            pages[i] = new Lazy<byte[]>(() => Unpack(page, offset));
            start += page.Packed;
        }
    }

    public ArtIndex Index { get; }

    /// <summary>None when there is no pack, or one that can't be used.</summary>
    public static OldPack? Open(string path)
    {
        if (!File.Exists(path))
            return null;

        var file = File.OpenRead(path);
        try
        {
            return new OldPack(file);
        }
        catch (Exception error) when (error is IOException or InvalidDataException) // also a pack of another version or a cut-off one
        {
            file.Dispose();
            return null;
        }
    }

    public byte[]? Find(ulong key)
    {
        if (!pieces.TryGetValue(key, out var piece))
            return null;

        var page = pages[piece.Page].Value;
        var picture = new byte[piece.Width * piece.Height * 4];
        for (var y = 0; y < piece.Height; y++)
        {
            // Four bytes a pixel: on a page 100 wide, the first row of a piece at 4, 4 begins at
            // (4 * 100 + 4) * 4 = 1616.
            var start = ((piece.Y + y) * Index.Pages[piece.Page].Width + piece.X) * 4;
            page.AsSpan(start, piece.Width * 4).CopyTo(picture.AsSpan(y * piece.Width * 4));
        }

        return picture;
    }

    public void Dispose() => file.Dispose();

    private byte[] Unpack(ArtPage page, long offset)
    {
        var packed = new byte[page.Packed];
        RandomAccess.Read(file.SafeFileHandle, packed, offset);
        var pixels = new byte[page.Width * page.Height * 4];
        LZ4Codec.Decode(packed, pixels);
        return pixels;
    }
}
