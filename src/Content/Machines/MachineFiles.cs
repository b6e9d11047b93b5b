/*
 * Serves the outcome lists embedded in the assembly as files, and loads the four lists of one
 * machine. Paths cuts the common prefix off the resource names and Read puts it back, so a path
 * from one fits the other. Load takes its bytes from whatever IAssetFiles it is given.
 */
using System.Reflection;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>The outcome lists that the program carries: "Books/WinData" and so on.</summary>
public sealed class MachineFiles : IAssetFiles
{
    private const string Prefix = "machines/";
    private readonly Assembly assembly = typeof(MachineFiles).Assembly;

    public IEnumerable<string> Paths =>
        assembly.GetManifestResourceNames().Where(name => name.StartsWith(Prefix, StringComparison.Ordinal)).Select(name => name[Prefix.Length..]);

    public ReadOnlyMemory<byte>? Read(string path)
    {
        using var stream = assembly.GetManifestResourceStream(Prefix + path);
        // A missing resource gives null rather than an exception; Load hands that on to
        // OutcomeFile.Read together with the path.
        if (stream is null)
            return null;
        // One array takes the whole resource. ReadExactly goes on until it is full, where a plain
        // Read may return fewer bytes.
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <exception cref="InvalidDataException">A list is missing or damaged; the text names it.</exception>
    public static MachineOutcomes Load(string dataId, IAssetFiles files)
    {
        return new(List(WinPrototypes.WinData), List(WinPrototypes.LoseData), List(WinPrototypes.WinDataToLoad), List(WinPrototypes.LoseDataToLoad));

        List<WinPrototypeVo> List(string name)
        {
            var path = $"{dataId}/{name}";
            return OutcomeFile.Read(path, files.Read(path));
        }
    }
}
