namespace Velmarin.Rules.Slots;

/// <summary>One payline: its row on each reel, from reel 0.</summary>
public sealed class LineDefinitionVo(Rgba color, List<int> path)
{
    public Rgba Color = color;
    public List<int> Path = path;

    public LineDefinitionVo(List<int> path)
        : this(Rgba.Clear, path)
    {
    }
}

/// <summary>A payline set; the value is the number of its lines.</summary>
public enum ELinesDefinitions
{
    None = 0,
    Lines5 = 5,
    Lines10 = 10,
    Lines11 = 11,
    Lines20 = 20,
    Lines21 = 21,
    Lines27 = 27,
    Lines40 = 40,
    Lines81 = 81,
}
