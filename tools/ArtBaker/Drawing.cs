using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Velmarin.ArtBaker;

/// <summary>One SVG file with its entry in art.json.</summary>
internal sealed record Drawing(string File, string Svg, ArtEntry Entry, ulong Key)
{
    public string Name => Path.GetFileNameWithoutExtension(File);
    public int PixelWidth => (int)MathF.Round(Entry.Size[0] * Entry.Density);
    public int PixelHeight => (int)MathF.Round(Entry.Size[1] * Entry.Density);

    /// <summary>The drawings of a folder, by name. Each must stand in one of the folder's art*.json files, and the other way round.</summary>
    public static List<Drawing> ReadFolder(string folder, ulong drawingKey)
    {
        var entries = ReadEntries(folder);
        var drawings = new List<Drawing>();
        foreach (var file in Directory.GetFiles(folder, "*.svg").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (!entries.Remove(name, out var found))
                throw new ArtException(file, $"'{name}' has no entry in art.json beside it");

            var svg = System.IO.File.ReadAllText(file);
            var key = Hash($"{drawingKey}\n{name}\n{found.Text}\n{svg}");
            drawings.Add(new Drawing(file, svg, found.Entry, key));
        }

        foreach (var (name, (json, _, _)) in entries)
            throw new ArtException(json, $"'{name}' has no drawing {name}.svg");
        return drawings;
    }

    public static ulong Hash(string text) => BitConverter.ToUInt64(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    private static Dictionary<string, (string Json, string Text, ArtEntry Entry)> ReadEntries(string folder)
    {
        var entries = new Dictionary<string, (string, string, ArtEntry)>();
        foreach (var json in Directory.GetFiles(folder, "art*.json").Order(StringComparer.Ordinal))
        {
            try
            {
                using var document = JsonDocument.Parse(System.IO.File.ReadAllText(json));
                foreach (var item in document.RootElement.EnumerateObject())
                {
                    var entry = item.Value.Deserialize<ArtEntry>(ArtEntry.Json)!;
                    if (!entry.IsSound)
                        throw new ArtException(json, $"'{item.Name}' needs a size of two numbers above 0; slices have four numbers, pivots two");
                    if (!entries.TryAdd(item.Name, (json, item.Value.GetRawText(), entry)))
                        throw new ArtException(json, $"'{item.Name}' has two entries");
                }
            }
            catch (JsonException error)
            {
                throw new ArtException(json, error.Message);
            }
        }

        return entries;
    }
}

/// <summary>
/// What art.json says of a drawing: lengths in units, places from the upper left. Alone: it shows where the others of its folder don't,
/// and is loaded without them.
/// </summary>
internal sealed record ArtEntry(float[] Size, float Pad = 0, float[]? Slice = null, float[]? Pivot = null, float Density = 2, bool Alone = false)
{
    public static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web);

    public bool IsSound => Size is [> 0, > 0] && Slice is null or { Length: 4 } && Pivot is null or { Length: 2 } && Density > 0;
}

/// <summary>A fault in the art, with the file that has it.</summary>
internal sealed class ArtException(string file, string message) : Exception(message)
{
    public string File => file;
}
