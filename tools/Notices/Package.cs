/*
 * Finds the package that a file belongs to and reads its details from the package's own
 * description. Around climbs from the file's folder to the root and hands the nearest match to
 * FromNuGet or FromNpm. The caller drops the nulls and keeps one package for each Folder, where it
 * then looks for licence texts.
 */
using System.Text.Json;
using System.Xml.Linq;

namespace Velmarin.Notices;

/// <summary>A package that a shipped file comes from, with the licence it names.</summary>
internal sealed record Package(string Folder, string Name, string Version, string Copyright, string Licence)
{
    /// <summary>The package around a file; none for the game's own files.</summary>
    public static Package? Around(string file)
    {
        for (var folder = Path.GetDirectoryName(file); folder is not null; folder = Path.GetDirectoryName(folder))
        {
            if (Directory.EnumerateFiles(folder, "*.nuspec").FirstOrDefault() is { } nuspec)
                return FromNuGet(folder, nuspec);
            var json = Path.Combine(folder, "package.json");
            // A package.json outside node_modules doesn't end the search; the climb goes on.
            if (folder.Contains("node_modules", StringComparison.Ordinal) && File.Exists(json))
                return FromNpm(folder, json);
        }

        return null;
    }

    private static Package FromNuGet(string folder, string nuspec)
    {
        // Keyed by local name, so the XML namespace doesn't matter, and a missing element gives an
        // empty sequence instead of an exception.
        var entries = XDocument.Load(nuspec).Descendants().ToLookup(entry => entry.Name.LocalName, entry => entry.Value.Trim());
        var owner = entries["copyright"].Concat(entries["authors"]).First();
        return new Package(folder, entries["id"].First(), entries["version"].First(),
            owner.Contains("Copyright", StringComparison.OrdinalIgnoreCase) ? owner : $"Copyright {owner}", entries["license"].FirstOrDefault(""));
    }

    private static Package FromNpm(string folder, string json)
    {
        using var document = JsonDocument.Parse(File.ReadAllText(json));
        return new Package(folder, document.RootElement.GetProperty("name").GetString()!, document.RootElement.GetProperty("version").GetString()!, "", "");
    }
}
