using Velmarin.Game.App;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>
/// Three rare symbols are worth waiting for: each one that may still lead there rings higher and jumps, and after two the
/// reels that run light up.
/// </summary>
public sealed class ReelSuspense : Component
{
    private const string Loop = "anticipation-loop";
    private const int Wanted = 3;

    private int stopped;
    private int found;

    public required MasterEngine Engine { get; init; }
    public required int RareSymbol { get; init; }

    /// <summary>One for each reel.</summary>
    public required SceneObject[] Lights { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Engine.OnSpinStart.Add(Begin);
        Engine.OnCylinderStop.Add(ReelStopped);
    }

    protected override void HandleDisabled()
    {
        SoundModelNew.Instance?.StopSfx(Loop);
        base.HandleDisabled();
    }

    private void Begin(MasterEngine.SpinType type) => stopped = found = 0;

    private void ReelStopped(bool isLast)
    {
        var cells = Engine.Cylinders[Math.Min(stopped, Lights.Length - 1)]._valecItems;
        stopped++;
        for (var i = 1; i < cells.Count - 1; i++)
        {
            if (cells[i].Type == RareSymbol && ++found + Lights.Length - stopped >= Wanted)
                Greet(cells[i]);
        }

        var waits = !isLast && found == Wanted - 1;
        if (!waits)
            SoundModelNew.Instance?.StopSfx(Loop);
        else if (!Lights[stopped].Active)
            SoundModelNew.Instance?.Play(Loop);
        for (var reel = 0; reel < Lights.Length; reel++)
            Lights[reel].Active = waits && reel >= stopped;
    }

    private void Greet(DefaultCylinderItem cell)
    {
        SoundModelNew.Instance?.Play($"reel-stop-scatter-{Math.Min(found, Wanted)}");
        cell.DefaultImage.Object.ScaleTo(1.22f, 0.12f).Loops(2, backAndForth: true).Id(MasterEngine.TweensId);
    }
}
