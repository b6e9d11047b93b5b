namespace Velmarin.Platform;

/// <summary>One clip as one player plays it.</summary>
public sealed class ClipState
{
    private ClipCursor cursor = new(0, 1, true);

    internal ClipState(Clip clip, string name) => (Clip, Name, Wrap) = (clip, name, clip.Wrap);

    public Clip Clip { get; }

    /// <summary>The name it was added under.</summary>
    public string Name { get; }

    /// <summary>Seconds into the clip, 0 to its length. Writing it arms the events at exactly that time again.</summary>
    public float Time
    {
        get => (float)cursor.Time;
        set
        {
            Cursor = new(Math.Clamp(value, 0, Length), 1, true);
            Changes++;
        }
    }

    /// <summary>0 to 1.</summary>
    public float NormalizedTime
    {
        get => Length > 0 ? Time / Length : 0;
        set => Time = value * Length;
    }

    /// <summary>1 = as made, 0 = stands still, below 0 = backwards.</summary>
    public float Speed { get; set; } = 1;
    public float Length => Clip.Length;
    public WrapMode Wrap { get; set; }

    /// <summary>Events of this player alone, besides the clip's own.</summary>
    public List<ClipEvent> Events { get; } = [];

    internal ref ClipCursor Cursor => ref cursor;

    /// <summary>Counts writes of the time, so that a listener's jump is noticed.</summary>
    internal int Changes { get; private set; }

    /// <summary>What the tracks move, resolved at the first play; none where a track is out of work.</summary>
    internal SceneObject?[]? Targets { get; set; }

    internal int EventCount => Clip.Events.Count + Events.Count;

    internal ClipEvent Event(int index) => index < Clip.Events.Count ? Clip.Events[index] : Events[index - Clip.Events.Count];
}
