using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>A machine's own sounds for each reel that comes to rest.</summary>
public sealed class ReelSounds : Component
{
    private const double Together = 0.15; // seconds
    private const int MostTogether = 2; // a little fuller than one

    private int stopped;
    private int together;
    private double lastStop;

    public required MasterEngine Engine { get; init; }
    public required string Start { get; init; }

    /// <summary>One for each reel, in order.</summary>
    public required string[] Stops { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Engine.OnSpinStart.Add(Begin);
        Engine.OnCylinderStop.Add(ReelStopped);
    }

    private void Begin(MasterEngine.SpinType type)
    {
        stopped = 0;
        SoundModelNew.Instance?.Play(Start);
    }

    // Hurried reels land as one.
    private void ReelStopped(bool isLast)
    {
        var time = World.Current.Clock.Time;
        together = time - lastStop < Together ? together + 1 : 1;
        lastStop = time;
        if (together <= MostTogether)
            SoundModelNew.Instance?.Play(Stops[Math.Min(stopped, Stops.Length - 1)]);
        stopped++;
    }
}
