using K4os.Compression.LZ4;

namespace Velmarin.Platform;

/// <summary>
/// The baked pictures of one folder, shared by all worlds. A world's sprites and textures are made from the index alone;
/// a page is unpacked when one of its pictures is first drawn, and may be let go and unpacked again.
/// </summary>
internal sealed class ArtPack
{
    private const string Folder = "Art/"; // where the packs themselves stand in the catalogue
    private readonly string file;
    private readonly ArtIndex index;
    private readonly long[] starts;
    private readonly Task<PagePixels?>?[] ahead;

    private ArtPack(string file)
    {
        this.file = file;
        using var stream = File.OpenRead(file);
        index = ArtIndex.Read(stream);
        starts = new long[index.Pages.Count];
        ahead = new Task<PagePixels?>?[starts.Length];
        var start = stream.Position;
        for (var i = 0; i < starts.Length; i++)
        {
            starts[i] = start;
            start += index.Pages[i].Packed;
        }
    }

    /// <summary>Enters every picture of every pack below a folder as "pack/name": "ui/panel", "machines/books/s1".</summary>
    public static void AddAll(Catalogue catalogue, string folder)
    {
        foreach (var file in Directory.GetFiles(folder, "*.art", SearchOption.AllDirectories))
        {
            var pack = new ArtPack(file);
            var path = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            catalogue.Add(Folder + path, () => pack);
            foreach (var piece in pack.index.Pieces)
                catalogue.Add($"{path}/{piece.Name}", () => pack.Make(piece));
        }
    }

    /// <summary>Begins to unpack pages on workers, before there is a world: the first one to use them takes them over.</summary>
    public static void UnpackAhead(Catalogue catalogue, string path, IEnumerable<string> names)
    {
        var pack = (ArtPack)(catalogue.Find(Folder + path) ?? throw new KeyNotFoundException($"No art at {path}")).Make();
        foreach (var page in pack.index.Pieces.Where(piece => names.Contains(piece.Name)).Select(piece => piece.Page).Distinct())
            pack.ahead[page] ??= Task.Run(() => Texture.Load(pixels => pack.Unpack(page, pixels), pack.index.Pages[page].Width, pack.index.Pages[page].Height));
    }

    private Sprite Make(ArtPiece piece)
    {
        var texture = World.Current.Get<ArtTextures>().Page(this, piece.Page, index.Pages.Count);
        return new Sprite(
            texture,
            new RectF(piece.X, piece.Y, piece.Width, piece.Height),
            new Vector2(piece.PivotX, piece.PivotY),
            piece.Density,
            Packed: piece.Width < texture.Width || piece.Height < texture.Height)
        {
            Name = piece.Name,
            Pad = piece.Pad,
            Slice = new Vector4(piece.Slice),
        };
    }

    private Texture MakePage(int page)
    {
        var texture = Texture.Lazy(index.Pages[page].Width, index.Pages[page].Height, pixels => Unpack(page, pixels));
        if (World.Current.Graphics.HasWindow && Interlocked.Exchange(ref ahead[page], null) is { } unpacked)
            texture.Accept(unpacked.GetAwaiter().GetResult(), error: null);
        return texture;
    }

    private bool Unpack(int page, Span<byte> pixels)
    {
        var size = index.Pages[page].Packed;
        using var packed = new PagePixels(size);
        using var handle = File.OpenHandle(file);
        return RandomAccess.Read(handle, packed.Span, starts[page]) == size && LZ4Codec.Decode(packed.Span, pixels) == pixels.Length;
    }

    /// <summary>The pages that one world uses: all sprites of a page share its texture.</summary>
    private sealed class ArtTextures
    {
        private readonly Dictionary<ArtPack, Texture?[]> pages = [];

        public Texture Page(ArtPack pack, int page, int count)
        {
            if (!pages.TryGetValue(pack, out var textures))
                pages[pack] = textures = new Texture?[count];
            return textures[page] ??= pack.MakePage(page);
        }
    }
}
