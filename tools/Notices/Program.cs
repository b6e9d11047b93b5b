// Writes the licences of all that a published copy holds of others: Notices LIST-OF-FILES NOTICES-FILE.
// The list names each file where its package has it. A package brings its own texts; for one that only names its licence they stand in Texts.
using System.Reflection;
using System.Text;
using Velmarin.Notices;

var packages = File.ReadLines(args[0])
    .DistinctBy(Path.GetDirectoryName)
    .Select(Package.Around)
    .OfType<Package>()
    .DistinctBy(package => package.Folder)
    .OrderBy(package => package.Name, StringComparer.OrdinalIgnoreCase)
    .ToList();

// Many packages share a text: it stands there once, below all their names.
var notices = new List<(string Text, List<string> Names)>();
var failed = false;
foreach (var package in packages)
{
    var texts = Find(package).ToList();
    if (texts.Count == 0)
    {
        Console.WriteLine($"{package.Folder} : error NOTICES: {package.Name} brings no licence, and tools/Notices has no text for '{package.Licence}'");
        failed = true;
    }

    foreach (var text in texts)
    {
        var notice = notices.Find(known => known.Text == text);
        if (notice.Names is null)
            notices.Add(notice = (text, []));
        notice.Names.Add($"{package.Name} {package.Version}");
    }
}

if (failed)
    return 1;

var all = new StringBuilder("This game contains the work of others. These are their licences and notices.\n");
foreach (var (text, names) in notices)
    all.Append($"\n{new string('=', 80)}\n{string.Join('\n', names)}\n{new string('=', 80)}\n\n{text}\n");
File.WriteAllText(args[1], all.ToString());
return 0;

static IEnumerable<string> Find(Package package)
{
    string[] beginnings = ["LICENSE", "LICENCE", "COPYING", "NOTICE"];
    var files = Directory.GetFiles(package.Folder).Order(StringComparer.Ordinal).ToLookup(file =>
        beginnings.Any(word => Path.GetFileName(file).StartsWith(word, StringComparison.OrdinalIgnoreCase)));
    var own = files[true].Select(Read).ToList();

    // One has a licence, but only at the end of a link.
    var licence = package.Name == "K4os.Compression.LZ4" ? "MIT" : package.Licence;
    if (own.Count == 0 && Text(licence) is { } standard)
        own.Add($"{package.Copyright}\n\n{standard}");
    var inside = package.Name switch
    {
        "K4os.Compression.LZ4" => Text("LZ4"),
        "ppy.SDL3-CS" => Text("SDL"),
        _ => null,
    };
    if (inside is not null)
        own.Add(inside);
    return own.Count == 0 ? own : own.Concat(files[false].Where(file => file.Contains("THIRD-PARTY", StringComparison.OrdinalIgnoreCase)).Select(Read));
}

static string Read(string file) => File.ReadAllText(file).ReplaceLineEndings("\n").Trim();

static string? Text(string name)
{
    using var text = Assembly.GetExecutingAssembly().GetManifestResourceStream(name);
    return text is null ? null : new StreamReader(text).ReadToEnd().Trim();
}
