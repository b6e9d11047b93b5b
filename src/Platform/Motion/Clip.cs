namespace Velmarin.Platform;

public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>Cubic Hermite through its keys, clamped outside them.</summary>
public sealed class Curve
{
    public Curve(params IReadOnlyList<CurveKey> keys) => throw new NotImplementedException();
    public static Curve Linear(float from, float to) => throw new NotImplementedException();
    public IReadOnlyList<CurveKey> Keys => throw new NotImplementedException();
    public float Evaluate(float t) => throw new NotImplementedException();
}

public enum WrapMode { Once, Loop, PingPong, Hold }

public readonly record struct ClipEvent(float Time, Action<SceneObject> Fire);

/// <summary>Moves one property of the object or of a child by path, resolved at the first play.</summary>
public sealed class Track
{
    public string Path { get; init; } = "";

    /// <summary>Sets the property at a time of the clip.</summary>
    public required Action<SceneObject, float> Apply { get; init; }

    public static Track LocalPosition(string path, Curve? x = null, Curve? y = null, Curve? z = null) => throw new NotImplementedException();
    public static Track Angle(string path, Curve angle) => throw new NotImplementedException();
    public static Track Scale(string path, Curve x, Curve? y = null) => throw new NotImplementedException();
    public static Track Color(string path, params IReadOnlyList<(float Time, Rgba Color)> keys) => throw new NotImplementedException();
    public static Track Alpha(string path, Curve alpha) => throw new NotImplementedException();
    public static Track Fill(string path, Curve amount) => throw new NotImplementedException();
    public static Track Active(string path, params IReadOnlyList<(float Time, bool Active)> keys) => throw new NotImplementedException();
    public static Track Sprite(string path, params IReadOnlyList<(float Time, Sprite Sprite)> keys) => throw new NotImplementedException();
}

/// <summary>A shared motion. Wrap mode and events for one user are set on the state, never here.</summary>
public sealed class Clip
{
    public required string Name { get; init; }
    public required float Length { get; init; }
    public WrapMode Wrap { get; init; }
    public List<Track> Tracks { get; init; } = [];
    public List<ClipEvent> Events { get; init; } = [];
}

public sealed class ClipState
{
    public Clip Clip => throw new NotImplementedException();
    public float Time { get; set; }
    public float NormalizedTime { get; set; }
    public float Speed { get; set; } = 1;
    public float Length => throw new NotImplementedException();
    public WrapMode Wrap { get; set; }
    public List<ClipEvent> Events { get; } = [];
}

/// <summary>Plays clips on its object; with a start state it serves as an animator of named states.</summary>
public sealed class ClipPlayer : Component
{
    public void Add(Clip clip, string? name = null) => throw new NotImplementedException();
    public ClipState? this[string name] => throw new NotImplementedException();
    public void Play(string? name = null) => throw new NotImplementedException();
    public void Restart(string name) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();
    public ClipState? Current => throw new NotImplementedException();

    /// <summary>Restarts on every enabling.</summary>
    public string? StartState { get; set; }
}
