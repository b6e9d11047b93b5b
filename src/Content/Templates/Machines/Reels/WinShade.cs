using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>Darkens the reels while wins are shown; what wins stands in front of it.</summary>
public sealed class WinShade : Component
{
    /// <summary>Above cells at rest, below paylines.</summary>
    public const int Order = 500;
    private const float Darkness = 0.38f;
    private const float Speed = 3; // a second

    public required MasterEngine Engine { get; init; }
    public required Graphic Shade { get; init; }

    protected override void Step()
    {
        base.Step();
        var wanted = Engine is { IsCountingWin: true, TotalWinMultiplier: > 0 } ? Darkness : 0;
        var alpha = Shade.Color.A;
        if (alpha == wanted)
            return;
        var step = Speed * (float)World.Current.Clock.Delta;
        Shade.Color = Shade.Color.Fade(alpha + Math.Clamp(wanted - alpha, -step, step));
    }
}
