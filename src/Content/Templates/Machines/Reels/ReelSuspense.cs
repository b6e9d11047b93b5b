using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>
/// Three rare symbols are worth waiting for: each one that may still lead there rings higher and jumps, and after two the
/// reels that run light up.
/// </summary>
public sealed class ReelSuspense : Component
{
    private const string Suspense = "anticipation";
    private const int Wanted = 3;
    private const int WorthASound = 2; // one reel alone stops too soon

    private int stopped;
    private int found;
    private bool isWaiting;

    public required MasterEngine Engine { get; init; }
    public required int RareSymbol { get; init; }

    /// <summary>One for each reel.</summary>
    public required SceneObject[] Lights { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Engine.OnSpinStart.Add(Begin);
        foreach (var reel in Engine.Cylinders)
            reel.SignalLanded.Add(ReelStopped);
    }

    protected override void HandleDisabled()
    {
        SoundModelNew.Instance?.StopSfx(Suspense);
        base.HandleDisabled();
    }

    private void Begin(MasterEngine.SpinType type) => stopped = found = 0;

    // Hurried reels may stop in any order.
    private void ReelStopped(DefaultCylinder reel)
    {
        stopped++;
        for (var i = 1; i < reel._valecItems.Count - 1; i++)
        {
            if (reel._valecItems[i].Type == RareSymbol && ++found + Lights.Length - stopped >= Wanted)
                Greet(reel._valecItems[i]);
        }

        var waits = stopped < Lights.Length && found == Wanted - 1;
        var isHurried = Engine.Cylinders[^1] is { IsFinnishingRotation: true } or { IsMoving: false };
        if (waits && !isWaiting && !isHurried && Lights.Length - stopped >= WorthASound)
            SoundModelNew.Instance?.Play(Suspense);
        isWaiting = waits;
        for (var i = 0; i < Lights.Length; i++)
            Lights[i].Active = waits && Engine.Cylinders[i].IsMoving;
    }

    private void Greet(DefaultCylinderItem cell)
    {
        SoundModelNew.Instance?.Play($"reel-stop-scatter-{Math.Min(found, Wanted)}");
        cell.DefaultImage.Object.ScaleTo(1.22f, 0.12f).Loops(2, backAndForth: true).Id(MasterEngine.TweensId);
    }
}
