using System.IO.Compression;
using System.Text;

namespace Velmarin.Rules.Foundation;

/// <summary>Packs data into short texts: a zlib stream as Base64.</summary>
public static class ZipHelper
{
    /// <summary>Levels go from 0 (none) to 9 (smallest).</summary>
    public static string Compress(string input, int compressLevel) => Compress(Encoding.UTF8.GetBytes(input), compressLevel);

    public static string Compress(byte[] input, int compressLevel)
    {
        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, new ZLibCompressionOptions { CompressionLevel = compressLevel }))
            zlib.Write(input);
        return Convert.ToBase64String(packed.ToArray());
    }

    public static string UncompressString(string input) => Encoding.UTF8.GetString(UncompressBytes(input));

    public static byte[] UncompressBytes(string input)
    {
        using var zlib = new ZLibStream(new MemoryStream(Convert.FromBase64String(input)), CompressionMode.Decompress);
        using var plain = new MemoryStream();
        zlib.CopyTo(plain);
        return plain.ToArray();
    }

    /// <summary>Reads whole values one after another; bytes that don't fill one are left out.</summary>
    public static List<T> ToListOf<T>(byte[] array, Func<byte[], int, T> bitConverter)
        where T : unmanaged
    {
        var size = System.Runtime.CompilerServices.Unsafe.SizeOf<T>();
        return [.. Enumerable.Range(0, array.Length / size).Select(i => bitConverter(array, i * size))];
    }
}
