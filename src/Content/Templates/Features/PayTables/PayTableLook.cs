using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>A machine's pay table: what it pays stands in the table, all else here.</summary>
public sealed record PayTableLook(MachineTheme Theme, Func<SceneObject, PayTable> MakeTable, params PayCard[] Cards)
{
    /// <summary>What the player has to know, below the pays.</summary>
    public required string Rules { get; init; }

    /// <summary>A symbol that the rules speak of; 0 = none.</summary>
    public int RulesSymbol { get; init; }

    /// <summary>Drawn as small grids; none where every path pays.</summary>
    public ELinesDefinitions Lines { get; init; }
    public int Rows { get; init; } = 3;

}
