using System.Text.Json;

namespace Velmarin.Content;

/// <summary>Makes all music and effects loadable: by file name, as "Sound/button-click", and by the id that the game's data uses.</summary>
public static class SoundCatalogue
{
    /// <summary>The catalogue knows the files already.</summary>
    public static void AddTo(Catalogue catalogue)
    {
        AddAll(catalogue, "Sound/effects", isMusic: false);
        AddAll(catalogue, "Sound/music", isMusic: true);
    }

    private static void AddAll(Catalogue catalogue, string list, bool isMusic)
    {
        // A document, not a serializer: that one alone would take a tenth of the start.
        using var document = JsonDocument.Parse(catalogue.Bytes(list) ?? throw new StartException($"The list {list} is missing: build the game again."));
        foreach (var entry in document.RootElement.EnumerateObject())
        {
            var (values, path) = (entry.Value, $"Sound/{entry.Name}");
            var sound = new Sound
            {
                Name = entry.Name,
                Seconds = values.GetProperty("seconds").GetSingle(),
                Volume = values.GetProperty("volume").GetSingle(),
                Loop = values.GetProperty("loop").GetBoolean(),
                IsMusic = isMusic,
                LoopStart = values.TryGetProperty("loop_start", out var start) ? start.GetInt64() : 0,
                LoopEnd = values.TryGetProperty("loop_end", out var end) ? end.GetInt64() : 0,
                File = () => catalogue.Bytes(path),
            };
            catalogue.Add(path, () => sound);
            if (values.TryGetProperty("id", out var id))
                catalogue.Add(id.GetString()!, () => sound);
        }
    }
}
