using System.Reflection;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>The outcome lists that the program carries: "Books/WinData" and so on.</summary>
public sealed class MachineFiles : IAssetFiles
{
    private static readonly string[] Names = [WinPrototypes.WinData, WinPrototypes.LoseData, WinPrototypes.WinDataToLoad, WinPrototypes.LoseDataToLoad];

    private readonly Assembly assembly = typeof(MachineFiles).Assembly;

    public IEnumerable<string> Paths => Machines.All.SelectMany(machine => Names.Select(name => $"{machine.DataId}/{name}"));

    /// <summary>Where the source keeps a list, below the folder of the machines; the program carries it under the same path.</summary>
    public static string PathOf(Machine machine, string name) => $"{machine.Name}/Data/{name}.bin";

    public ReadOnlyMemory<byte>? Read(string path)
    {
        if (path.Split('/') is not [var dataId, var name] || Machines.Find(dataId) is not { } machine)
            return null;
        using var stream = assembly.GetManifestResourceStream("machines/" + PathOf(machine, name));
        if (stream is null)
            return null;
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
