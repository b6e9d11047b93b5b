namespace Velmarin.Platform;

/// <summary>A sound or piece of music: 44,100 Hz, stereo. Times in seconds.</summary>
public sealed class Sound
{
    internal const int Rate = 44_100;

    private readonly Lock gate = new();
    private volatile SoundSamples? samples;

    public required string Name { get; init; }
    public float Seconds { get; init; }

    /// <summary>The loudness suggested for it.</summary>
    public float Volume { get; init; } = 1;

    /// <summary>Made to be repeated; whoever plays it decides.</summary>
    public bool Loop { get; init; }

    /// <summary>Music is decoded while it plays, everything else once.</summary>
    public bool IsMusic { get; init; }

    /// <summary>In sample frames; equal = no loop.</summary>
    public long LoopStart { get; init; }
    public long LoopEnd { get; init; }

    /// <summary>The file's bytes, from any thread.</summary>
    public Func<ReadOnlyMemory<byte>?>? File { get; init; }

    /// <summary>The decoded effect, from any thread; empty when there is no file or a damaged one.</summary>
    internal SoundSamples Samples
    {
        get
        {
            if (samples is not null)
                return samples;
            lock (gate)
                return samples ??= SoundSamples.Decode(this);
        }
    }
}
