using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Velmarin.Rules.Tests;

/// <summary>The folders of a project stand in an order: what is below knows nothing of what is above.</summary>
public sealed partial class FolderOrderTests
{
    // Types whose names are words for other things too.
    private static readonly string[] Ambiguous = ["Clip", "Key", "Particles", "Stack"];

    [Theory]
    [InlineData("Platform")]
    [InlineData("Rules")]
    [InlineData("Game")]
    [InlineData("Content")]
    [InlineData("Desktop")]
    public void No_folders_use_each_other_in_a_circle(string project)
    {
        var source = Path.Combine(Path.GetDirectoryName(Here())!, "..", "..", "src", project);
        var folders = Directory.GetDirectories(source).Except([Path.Combine(source, "World")]) // joins all parts of the platform, and each may ask it
            .Append(source).Select(folder => new Folder(project, folder, isTop: folder == source)).Where(folder => folder.HasCode).ToList();
        var uses = (
            from folder in folders
            from other in folders
            where other != folder
            let files = folder.FilesThatUse(other)
            where files.Count > 0
            select (From: folder, To: other, Files: files)).ToList();
        Assert.NotEmpty(uses);

        // Who uses no other, or is used by none, is in no circle.
        while (uses.RemoveAll(use => uses.TrueForAll(next => next.From != use.To) || uses.TrueForAll(before => before.To != use.From)) > 0)
        {
        }

        var ties = uses.OrderBy(use => use.Files.Count).Select(use => $"{use.From.Name} -> {use.To.Name}: {string.Join(", ", use.Files)}");
        Assert.True(uses.Count == 0, $"Folders of {project} use each other in a circle:\n{string.Join('\n', ties)}");
    }

    private static string Here([CallerFilePath] string path = "") => path;

    [GeneratedRegex(@"^(?:public|internal) .*?\b(?:class|record|struct|enum|interface) (?:struct )?(\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration();

    // Comments, texts, and members of something else.
    [GeneratedRegex(@"//.*|""(?:\\.|[^""\\\n])*""|\.\s*\w+")]
    private static partial Regex NoType();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    private sealed class Folder
    {
        private readonly List<Source> files;
        private readonly string space;
        private readonly HashSet<string> types;
        private readonly List<string> marks;

        public Folder(string project, string path, bool isTop)
        {
            Name = Path.GetFileName(path);
            files = [.. Directory.GetFiles(path, "*.cs", isTop ? SearchOption.TopDirectoryOnly : SearchOption.AllDirectories).Select(file => new Source(Path.GetFileName(file), File.ReadAllText(file)))];
            types = [.. files.SelectMany(file => Declaration().Matches(file.Text)).Select(match => match.Groups[1].Value).Except(Ambiguous)];

            // Unused usings fail the build, so they tell what a file needs; a few names are qualified where they stand.
            marks = [$"{project}.{Name};", $"{project}.{Name}.", .. files.Select(file => $"{Name}.{file.Name.Split('.')[0]}").Distinct()];

            // Some folders share one namespace: there the types themselves tell, as for what stands at the project's top.
            space = isTop || project is "Platform" or "Content" ? $"Velmarin.{project}" : $"Velmarin.{project}.{Name}";
            Assert.All(files.Where(file => file.Name is not "Program.cs" and not "Usings.cs"), file => Assert.Contains($"\nnamespace {space};", "\n" + file.Text));
        }

        public string Name { get; }
        public bool HasCode => files.Count > 0;

        public List<string> FilesThatUse(Folder other) =>
            [.. files.Where(file => $"{space}.".StartsWith($"{other.space}.", StringComparison.Ordinal) ? file.Words.Overlaps(other.types) : other.marks.Exists(mark => file.Text.Contains(mark, StringComparison.Ordinal))).Select(file => file.Name)];
    }

    private sealed record Source(string Name, string Text)
    {
        public HashSet<string> Words { get => field ??= [.. Word().Matches(NoType().Replace(Text, "")).Select(match => match.Value)]; }
    }
}
