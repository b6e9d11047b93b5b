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

    /// <summary>A symbol is lit for another reason than a win.</summary>
    public bool IsForced { get; set; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Engine.OnCountingEnd.Add(Clear);
    }

    protected override void Step()
    {
        base.Step();
        var alpha = Shade.Color.A;
        if (alpha < Darkness && (IsForced || Engine is { IsCountingWin: true, TotalWinMultiplier: > 0 }))
            Shade.Color = Shade.Color.Fade(MathF.Min(Darkness, alpha + Speed * (float)World.Current.Clock.Delta));
        else if (alpha > 0 && !IsForced && !Engine.IsCountingWin)
            Shade.Color = Shade.Color.Fade(MathF.Max(0, alpha - Speed * (float)World.Current.Clock.Delta));
    }

    // At once, as the winners' plates: else those would stand in the dark.
    private void Clear() => Shade.Color = Shade.Color.Fade(0);
}
