using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>What the templates know of a machine.</summary>
public interface IMachine
{
    /// <summary>The path of the list of all machines.</summary>
    const string ListPath = "Machines/All";

    /// <summary>In the order in which they open to the player.</summary>
    static IReadOnlyList<IMachine> All => World.Current.Resources.Load<IReadOnlyList<IMachine>>(ListPath)!;

    string DataId { get; }
    Vector2IntSer Size { get; }
    ELinesDefinitions Lines { get; }
    IReadOnlyList<TileLook> Tiles { get; }
    MachineLook Look { get; }

    List<SymbolPayTable> CreatePayTable();
    List<Symbol> CreateSymbols();
    FeatureGameData CreateFeatureGame();
}
