using Velmarin.Game.App;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>Two rare symbols stand, and a third may still come: the reels that run light up.</summary>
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
        var rows = Engine.SlotData.SlotStettings.Size.y;
        for (var row = 0; row < rows; row++)
        {
            if (Engine.LastPrototype.SymbolTypes[stopped * rows + row] == RareSymbol)
                found++;
        }

        stopped++;
        var waits = !isLast && found == Wanted - 1;
        if (waits && !Lights[stopped].Active)
            SoundModelNew.Instance?.Play(Loop);
        else if (!waits)
            SoundModelNew.Instance?.StopSfx(Loop);
        for (var reel = 0; reel < Lights.Length; reel++)
            Lights[reel].Active = waits && reel == stopped;
    }
}
