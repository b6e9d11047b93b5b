using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>A machine's own sounds for each reel that comes to rest.</summary>
public sealed class ReelSounds : Component
{
    private int stopped;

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

    private void ReelStopped(bool isLast) => SoundModelNew.Instance?.Play(Stops[Math.Min(stopped++, Stops.Length - 1)]);
}
