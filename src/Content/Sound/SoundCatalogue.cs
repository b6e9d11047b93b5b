using System.Text.Json;

namespace Velmarin.Content;

/// <summary>Makes all music and effects loadable: by file name, as "Sound/button-click", and by the id that the game's data uses.</summary>
public static class SoundCatalogue
{
    /// <summary>The folder holds the files, music.json and effects.json.</summary>
    public static void AddTo(Catalogue catalogue, string folder)
    {
        AddAll(catalogue, folder, "effects.json", ".flac", isMusic: false);
        AddAll(catalogue, folder, "music.json", ".mp3", isMusic: true);
    }

    private static void AddAll(Catalogue catalogue, string folder, string list, string ending, bool isMusic)
    {
        // A document, not a serializer: that one alone would take a tenth of the start.
        using var document = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, list)));
        foreach (var entry in document.RootElement.EnumerateObject())
        {
            var (values, file) = (entry.Value, Path.Combine(folder, entry.Name + ending));
            var sound = new Sound
            {
                Name = entry.Name,
                Seconds = values.GetProperty("seconds").GetSingle(),
                Volume = values.GetProperty("volume").GetSingle(),
                Loop = values.GetProperty("loop").GetBoolean(),
                IsMusic = isMusic,
                LoopStart = values.TryGetProperty("loop_start", out var start) ? start.GetInt64() : 0,
                LoopEnd = values.TryGetProperty("loop_end", out var end) ? end.GetInt64() : 0,
                File = () => File.Exists(file) ? File.ReadAllBytes(file) : null,
            };
            catalogue.Add($"Sound/{entry.Name}", () => sound);
            if (values.TryGetProperty("id", out var id))
                catalogue.Add(id.GetString()!, () => sound);
        }
    }
}
