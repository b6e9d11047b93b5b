namespace Velmarin.Platform;

/// <summary>A sound or piece of music: 44,100 Hz, stereo. Times in seconds.</summary>
public sealed class Sound
{
    public required string Name { get; init; }
    public float Seconds { get; init; }

    /// <summary>The loudness suggested for it.</summary>
    public float Volume { get; init; } = 1;
    public bool Loop { get; init; }
    public bool IsMusic { get; init; }

    /// <summary>In sample frames; equal = no loop.</summary>
    public long LoopStart { get; init; }
    public long LoopEnd { get; init; }

    /// <summary>The file's bytes, from any thread.</summary>
    public Func<ReadOnlyMemory<byte>?>? File { get; init; }
}

/// <summary>The groups that a sound turns down while it plays.</summary>
public enum Duck { None = 0, Effects = 1, Music = 2, All = 3 }

public readonly record struct SoundOptions
{
    public SoundOptions() { }
    public bool Loop { get; init; }
    public float Delay { get; init; }
    public float Volume { get; init; } = 1;
    public float Pitch { get; init; } = 1;
    public Duck Duck { get; init; }
    public float DuckVolume { get; init; } = 1;
}

/// <summary>One play call; stopping an ended one stops nothing else.</summary>
public readonly record struct SoundHandle(int Voice, int Generation);

public sealed partial class AudioMixer : IDisposable
{
    /// <summary>Heard: opens the loudspeaker in the background; a machine without one plays silently and says so once.</summary>
    public AudioMixer(bool heard, Log? log = null) => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
    public SoundHandle Play(Sound clip, in SoundOptions options, Action? onEnd = null) => throw new NotImplementedException();
    public void Stop(SoundHandle handle) => throw new NotImplementedException();
    public void StopEffects() => throw new NotImplementedException();
    public bool IsPlaying(SoundHandle handle) => throw new NotImplementedException();
    public void PlayMusic(Sound clip, float volume = 1, Action? onEnd = null) => throw new NotImplementedException();
    public void StopMusic() => throw new NotImplementedException();
    public Sound? Music => throw new NotImplementedException();
    public float CrossFade { get; set; } = 1.5f;
    public float MusicVolume { get; set; } = 0.8f;
    public bool Muted { get; set; }

    /// <summary>Once a frame, before anything else: ended sounds report, delayed ones start.</summary>
    internal void Frame(double time, double realDelta) => throw new NotImplementedException();
}
