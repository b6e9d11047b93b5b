namespace Velmarin.Platform;

/// <summary>The renderer owns a voice only while it is playing; the game's thread owns it in every other state.</summary>
internal enum VoiceState { Free, Waiting, Playing, Ended }

/// <summary>One sound that plays. The game fills it and writes the state last; no queue, no lock.</summary>
internal sealed class Voice
{
    public volatile VoiceState State;

    // May change at any time.
    public volatile bool Stopping;
    public volatile float Volume;
    public volatile float FadeSeconds;

    // Written by the game before it plays.
    public Sound? Sound;
    public SoundSamples? Samples; // none when nobody listens
    public MusicStream? Stream;
    public bool IsMusic; // belongs to the music, not to the effects
    public bool Loop;
    public double Pitch;
    public Duck Duck;
    public float DuckVolume;
    public float DuckPart;
    public Reverb Reverb;
    public double Length; // in frames

    // The renderer's.
    public double Position;
    public float Gain;
    public float Fade;
    public bool IsNew;

    // The game's alone.
    public Action? OnEnd;
    public double StartTime;
    public int Generation = 1;
    public long Order;

    public Duck Group => IsMusic ? Duck.Music : Duck.Effects;
}
