namespace Velmarin.Platform;

/// <summary>The groups that a sound turns down while it plays.</summary>
[Flags]
public enum Duck { None = 0, Effects = 1, Music = 2, All = 3 }

/// <summary>The room that an effect rings out in, besides its own.</summary>
public enum Reverb { Off, Hall }

/// <summary>How an effect plays. Delay counts game time; pitch changes speed and pitch together (music keeps its own).</summary>
public readonly record struct SoundOptions
{
    public SoundOptions() { }
    public bool Loop { get; init; }
    public float Delay { get; init; }
    public float Volume { get; init; } = 1;
    public float Pitch { get; init; } = 1;
    public Duck Duck { get; init; }
    public float DuckVolume { get; init; } = 1;

    /// <summary>The part of the sound's length for which it turns others down; the rest rings out over them.</summary>
    public float DuckPart { get; init; } = 1;
    public Reverb Reverb { get; init; }
}

/// <summary>One play call; stopping an ended one stops nothing else.</summary>
public readonly record struct SoundHandle(int Voice, int Generation);

/// <summary>
/// Plays effects and music. Each end callback comes exactly once, at the start of a later frame, for stopped and displaced
/// sounds too. Without a loudspeaker everything takes its usual time, unheard, until there is one.
/// </summary>
public sealed class AudioMixer : IDisposable
{
    private const int MaxPlaying = 32;
    private const double DeviceIsLost = 0.25; // seconds without a question for sound
    private const double DeviceIsGone = 3; // its server ended, or the only loudspeaker was unplugged
    private const double LongestWait = 30; // for a loudspeaker that may never come: each search costs memory
    private const long LongPiece = 30 * Sound.Rate;

    private readonly Log? log;
    private readonly Voice[] voices = new Voice[48]; // the rest is for those fading out
    private readonly List<(Action Action, string Name)> ends = [], calls = [];
    private readonly Dictionary<Sound, long> places = []; // where pieces have ended
    private readonly List<Sound> unprepared = []; // as nobody listened
    private readonly bool openAtOnce;
    private readonly SoundOutput? output;
    private Task<bool>? opening;
    private int framesToOpening;
    private Voice? music;
    private double now, unasked, untried;
    private long order;
    private int lastCalls, failures;
    private bool listens;

    /// <summary>Heard: opens the loudspeaker in the background; a machine without one plays silently and says so once.</summary>
    public AudioMixer(bool heard, Log? log = null)
        : this(log, heard, openAtOnce: false)
    {
        if (!heard)
            return;
        output = new SoundOutput(Renderer);
        Open = output.Open;
        framesToOpening = 2; // the first picture comes before the first sound
    }

    private AudioMixer(Log? log, bool listens, bool openAtOnce)
    {
        (this.log, this.listens, this.openAtOnce) = (log, listens, openAtOnce);
        for (var i = 0; i < voices.Length; i++)
            voices[i] = new Voice();
        Renderer = new SoundRenderer(voices);
    }

    /// <summary>The piece that plays, unless it is fading out.</summary>
    public Sound? Music => music is { State: VoiceState.Playing, Stopping: false } ? music.Sound : null;

    /// <summary>Seconds from one piece of music to the next, and from the last to silence.</summary>
    public float CrossFade { get; set; } = 1.5f;

    public float MusicVolume
    {
        get => Renderer.MusicVolume;
        set => Renderer.MusicVolume = value;
    }

    /// <summary>Everything runs on in silence.</summary>
    public bool Muted
    {
        get => Renderer.Muted;
        set => Renderer.Muted = value;
    }

    /// <summary>Opens the loudspeaker, or opens it again; false when there is none. Never called twice at a time.</summary>
    internal Func<bool>? Open { get; init; }

    internal Task? Opening => opening;

    internal SoundRenderer Renderer { get; }
    internal IReadOnlyList<Voice> Voices => voices;

    /// <summary>Renders for whoever asks, without a device.</summary>
    internal static AudioMixer ForListener() => new(null, listens: true, openAtOnce: true);

    /// <summary>Decodes effects in the background, so that their first use is quick. Waits while nobody listens.</summary>
    public void Prepare(IEnumerable<Sound> sounds)
    {
        if (!listens && Open is null)
            return;
        var effects = sounds.Where(sound => !sound.IsMusic).ToArray();
        if (!listens)
        {
            unprepared.AddRange(effects);
            return;
        }

        Task.Run(() => Parallel.ForEach(effects, new ParallelOptions { MaxDegreeOfParallelism = 2 }, sound => _ = sound.Samples));
    }

    public SoundHandle Play(Sound clip, in SoundOptions options, Action? onEnd = null)
    {
        MakeRoom();
        var voice = Start(clip, options, isMusic: false, onEnd);
        return voice is null ? default : new SoundHandle(Array.IndexOf(voices, voice), voice.Generation);
    }

    public void Stop(SoundHandle handle)
    {
        if (Find(handle) is { } voice)
            Stop(voice, 0);
    }

    /// <summary>True from the play call on, during its delay too, until it ends or is stopped.</summary>
    public bool IsPlaying(SoundHandle handle) => Find(handle) is not null;

    /// <summary>
    /// Plays a piece in place of the one before, between its loop points for ever. One that still plays or fades out goes on
    /// without a cut; a loop of more than half a minute goes on where it was when it ended.
    /// </summary>
    public void PlayMusic(Sound clip, float volume = 1, Action? onEnd = null)
    {
        var voice = Array.Find(voices, voice => voice.IsMusic && voice.Sound == clip && (voice.State == VoiceState.Playing || HasFadedOut(voice)));
        if (voice is null || voice != music)
            StopMusic();
        if (voice is null)
        {
            music = Start(clip, new SoundOptions { Volume = volume, Loop = true }, isMusic: true, onEnd);
            return;
        }

        Report(voice.OnEnd, clip.Name);
        (voice.Volume, voice.OnEnd) = (volume, onEnd);
        (voice.FadeSeconds, voice.Stopping) = (CrossFade, false);
        if (voice.State == VoiceState.Ended)
            voice.State = VoiceState.Playing;
        music = voice; // the renderer may be ending it at this very moment: the next frame brings it back
    }

    public void StopMusic()
    {
        if (music is not null && IsOn(music))
            Stop(music, CrossFade);
        music = null;
    }

    public void Dispose()
    {
        // A sound system that hangs would hang us too.
        if (output is not null)
            Task.Run(async () =>
            {
                if (opening is not null)
                    await Task.WhenAny(opening);
                output.Dispose();
            }).Wait(300);
    }

    /// <summary>Once a frame, before anything else: ended sounds report, delayed ones start.</summary>
    internal void Frame(double time, double realDelta)
    {
        now = time;
        var isAsked = lastCalls != Renderer.Calls;
        lastCalls = Renderer.Calls;
        unasked = isAsked ? 0 : unasked + realDelta;
        untried = isAsked || opening is not null ? 0 : untried + realDelta;
        CheckDevice();
        if (!listens || unasked > DeviceIsLost)
            Renderer.Skip(realDelta);

        foreach (var voice in voices)
        {
            if (voice == music && HasFadedOut(voice))
                voice.State = VoiceState.Playing;
            else if (voice.State == VoiceState.Ended)
                Free(voice);
            else if (voice.State == VoiceState.Waiting && voice.StartTime <= now)
                voice.State = VoiceState.Playing;
        }

        calls.AddRange(ends); // a callback may play and stop sounds itself
        ends.Clear();
        foreach (var (action, name) in calls)
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                if (log is null)
                    throw;
                log.Report(error, $"end of the sound {name}");
            }
        }

        calls.Clear();
    }

    private static bool IsOn(Voice voice) => voice is { State: VoiceState.Waiting or VoiceState.Playing, Stopping: false };

    private static bool HasFadedOut(Voice voice) => voice is { State: VoiceState.Ended, Fade: <= 0 };

    private static void Stop(Voice voice, float fadeSeconds)
    {
        voice.FadeSeconds = fadeSeconds;
        voice.Stopping = true;
        if (voice.State == VoiceState.Waiting)
            voice.State = VoiceState.Ended;
    }

    private Voice? Find(SoundHandle handle) =>
        voices[handle.Voice] is { } voice && voice.Generation == handle.Generation && IsOn(voice) ? voice : null;

    // When all are used up, the oldest effect that does not loop gives way.
    private void MakeRoom()
    {
        var playing = 0;
        Voice? oldest = null;
        foreach (var voice in voices)
        {
            if (!IsOn(voice))
                continue;
            playing++;
            if (voice is { IsMusic: false, Loop: false } && (oldest is null || voice.Order < oldest.Order))
                oldest = voice;
        }

        if (playing >= MaxPlaying && oldest is not null && Array.Exists(voices, voice => voice.State == VoiceState.Free))
            Stop(oldest, 0);
    }

    private Voice? Start(Sound clip, in SoundOptions options, bool isMusic, Action? onEnd)
    {
        var voice = Array.Find(voices, voice => voice.State == VoiceState.Free);
        if (voice is null) // a burst: this one is not heard, but its end is reported
        {
            Report(onEnd, clip.Name);
            return null;
        }

        voice.Sound = clip;
        voice.Stream = clip.IsMusic || isMusic ? new MusicStream(clip, options.Loop, openAtOnce, isMusic ? places.GetValueOrDefault(clip) : 0) : null;
        voice.Samples = listens && voice.Stream is null ? Samples(clip) : null;
        voice.Length = voice.Samples?.Frames ?? clip.Seconds * (double)Sound.Rate;
        voice.IsMusic = isMusic;
        voice.Loop = options.Loop;
        voice.Pitch = float.IsFinite(options.Pitch) ? Math.Clamp(options.Pitch, 0.05f, 20) : 1;
        (voice.Duck, voice.DuckVolume, voice.DuckPart, voice.Volume) = (options.Duck, options.DuckVolume, options.DuckPart, options.Volume);
        (voice.Position, voice.Gain, voice.IsNew, voice.Stopping) = (0, 0, true, false);
        voice.Reverb = options.Reverb;
        voice.FadeSeconds = isMusic ? CrossFade : 0;
        voice.Fade = isMusic && Array.Exists(voices, other => other is { IsMusic: true, State: VoiceState.Playing }) ? 0 : 1;
        (voice.OnEnd, voice.Order, voice.StartTime) = (onEnd, order++, now + options.Delay);
        voice.State = options.Delay > 0 ? VoiceState.Waiting : VoiceState.Playing; // from here on it is the renderer's
        return voice;
    }

    private SoundSamples? Samples(Sound clip)
    {
        if (clip.Samples.Frames > 0)
            return clip.Samples;
        log?.Warning($"The sound {clip.Name} can't be decoded");
        return null;
    }

    private void Free(Voice voice)
    {
        Report(voice.OnEnd, voice.Sound!.Name);
        if (voice == music)
            music = null;
        if (voice is { IsMusic: true, Stream: { } stream, Sound: { } piece } && piece.LoopEnd - piece.LoopStart > LongPiece)
            places[piece] = stream.Place;
        voice.Stream?.Dispose();
        (voice.Stream, voice.Samples, voice.Sound, voice.OnEnd) = (null, null, null, null);
        voice.Generation++;
        voice.State = VoiceState.Free;
    }

    private void Report(Action? onEnd, string name)
    {
        if (onEnd is not null)
            ends.Add((onEnd, name));
    }

    private void CheckDevice()
    {
        var wait = Math.Clamp(Math.Pow(1.5, failures), DeviceIsGone, LongestWait);
        if (opening is { IsCompleted: true })
        {
            listens = opening is { IsCompletedSuccessfully: true, Result: true };
            opening = null;
            if (!listens && failures == 0)
                log?.Info("No loudspeaker was found: the game plays silently");
            failures = listens ? 0 : failures + 1;
            if (!listens || unprepared.Count == 0)
                return;
            Prepare(unprepared);
            unprepared.Clear();
        }
        else if (opening is null && Open is not null && (framesToOpening > 0 ? --framesToOpening == 0 : untried > wait))
        {
            opening = Task.Run(Open);
        }
    }
}
