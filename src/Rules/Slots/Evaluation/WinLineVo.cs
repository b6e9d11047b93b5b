namespace Velmarin.Rules.Slots;

/// <summary>One counted win.</summary>
public sealed class WinLineVo
{
    public const int LINE_NUMBER_SCATTER = -1;

    /// <summary>The payline's number, or <see cref="LINE_NUMBER_SCATTER"/>.</summary>
    public int _lineNumber;

    /// <summary>x = reel, y = row.</summary>
    public List<Vector2IntSer> _winningPositions = [];
    public int _symbolType;
    public float _jokerMultiplier = 1;

    /// <summary>The win in bets.</summary>
    public float _betWinMultiplier;
}
