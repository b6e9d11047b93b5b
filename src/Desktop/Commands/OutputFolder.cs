/*
 * Creates a command's folder and tries it with a file that deletes itself on closing, so that
 * failure shows before long work. The process number keeps simultaneous runs apart.
 */
namespace Velmarin.Desktop.Commands;

/// <summary>The folder that a command writes its files to.</summary>
internal static class OutputFolder
{
    public static string Make(string path)
    {
        try
        {
            Directory.CreateDirectory(path);
            File.Create(Path.Combine(path, $".writing-{Environment.ProcessId}"), 1, FileOptions.DeleteOnClose).Dispose();
            return path;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StartException($"Nothing can be written to {path}: {error.Message}");
        }
    }
}
