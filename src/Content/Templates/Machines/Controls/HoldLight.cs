using Velmarin.Game.SlotEngine;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Lights up what holding the spin button brings, the more the nearer it is.</summary>
public sealed class HoldLight : Component
{
    private const float From = 0.25f; // of the hold: a click is over before
    private const float FadeSeconds = 0.12f;
    private const float Growth = 0.16f;
    private static readonly Rgba Lit = Rgba.Hex("#FFE23C");

    private float light;

    public required SaveMouseDown Presses { get; init; }
    public required Label Hint { get; init; }

    protected override void Step()
    {
        base.Step();
        var canStart = MasterEngine.Instance is { State: SpinState.Start }; // a hold does nothing while the reels turn
        var aim = canStart ? Math.Clamp((Presses.HoldProgress - From) / (1 - From), 0, 1) : 0;
        var most = (float)World.Current.Clock.RealDelta / FadeSeconds;
        light += Math.Clamp(aim - light, -most, most);
        Hint.Color = Rgba.Lerp(Rgba.White, Lit, MathF.Min(light * 3, 1));
        var scale = 1 + Growth * light * light;
        Hint.Object.LocalScale = new(scale, scale, 1);
    }
}
