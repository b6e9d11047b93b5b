using System.Runtime.CompilerServices;

namespace Velmarin.Rules.Tests;

/// <summary>The folders of a project stand in an order: what is below knows nothing of what is above.</summary>
public sealed class FolderOrderTests
{
    [Theory]
    [InlineData("Rules")]
    [InlineData("Game")]
    public void No_folders_use_each_other_in_a_circle(string project)
    {
        var source = Path.Combine(Path.GetDirectoryName(Here())!, "..", "..", "src", project);
        var folders = Directory.GetDirectories(source).Select(folder => new Folder(project, folder)).ToList();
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

    private sealed class Folder
    {
        private readonly List<(string Name, string Text)> files;
        private readonly List<string> marks;

        public Folder(string project, string path)
        {
            Name = Path.GetFileName(path);
            files = [.. Directory.GetFiles(path, "*.cs", SearchOption.AllDirectories).Select(file => (Path.GetFileName(file), File.ReadAllText(file)))];

            // Unused usings fail the build, so they tell what a file needs; a few names are qualified where they stand.
            marks = [$"{project}.{Name};", $"{project}.{Name}.", .. files.Select(file => $"{Name}.{file.Name.Split('.')[0]}").Distinct()];
            Assert.All(files, file => Assert.Contains($"\nnamespace Velmarin.{project}.{Name};", "\n" + file.Text));
        }

        public string Name { get; }

        public List<string> FilesThatUse(Folder other) =>
            [.. files.Where(file => other.marks.Exists(mark => file.Text.Contains(mark, StringComparison.Ordinal))).Select(file => file.Name)];
    }
}
