namespace Velmarin.Platform;

/// <summary>What happens at a clip's end: it stops, begins anew, runs back, or stays on its last pose and goes on playing.</summary>
public enum WrapMode { Once, Loop, PingPong, Hold }

/// <summary>Called with the player's object. Times beyond the clip's length count as its end.</summary>
public readonly record struct ClipEvent(float Time, Action<SceneObject> Fire);

/// <summary>A shared motion. Wrap mode and events for one user are set on the state, never here.</summary>
public sealed class Clip
{
    public required string Name { get; init; }
    public required float Length { get; init; }
    public WrapMode Wrap { get; init; }
    public List<Track> Tracks { get; init; } = [];
    public List<ClipEvent> Events { get; init; } = [];
}
