namespace Velmarin.Content;

/// <summary>How long a line is shown that pays so many bets or more.</summary>
/// <param name="Delay">Seconds from one of its cells to the next.</param>
/// <param name="Duration">Seconds that it stays then.</param>
public readonly record struct WinPace(float Bets, float Delay, float Duration)
{
    /// <summary>The greatest first. The plates flash up with each line: more than three a second would hurt the eye.</summary>
    public static IReadOnlyList<WinPace> Usual { get; } = [new(10, 0.1f, 1.1f), new(3, 0.08f, 0.7f), new(1, 0.05f, 0.45f), new(0.5f, 0.04f, 0.33f), new(0, 0.03f, 0.28f)];
}
