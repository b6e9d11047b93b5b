using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotEngine;

public enum LineColorsType
{
    Single = 1,
    Manual = 2,
}

/// <summary>A machine's colours for its paylines.</summary>
public sealed class LinesColors
{
    /// <summary>The payline set that they were made for.</summary>
    public ELinesDefinitions Definiton;

    /// <summary>How the colours were chosen.</summary>
    public LineColorsType Type = LineColorsType.Manual;

    /// <summary>One for each line.</summary>
    public Rgba[] Value = [];
}
