namespace Velmarin.Platform;

/// <summary>Mixes all voices, in blocks of 10 ms, on whatever thread asks for sound. Gains move in straight lines over a block, so nothing clicks.</summary>
internal sealed class SoundRenderer(Voice[] voices)
{
    public const int Block = 441;
    private const float Ceiling = 0.97f;
    private const float Down = 0.1f, Up = 0.01f; // of a group's volume, in a block

    private readonly float[] stream = new float[Block * 2];
    private readonly Hall hall = new();
    private float[] mixed = new float[Block * 2];
    private float[] ready = new float[Block * 2];
    private float[] played = new float[Block * 2];
    private int offset = Block * 2; // of the next sample in played
    private float limit = 1, readyLimit = 1;
    private float effectsLevel = 1, musicLevel = 1;
    private double skipped;
    private int busy;
    private int calls;

    public volatile bool Muted;
    public volatile float MusicVolume = 0.8f;

    /// <summary>How often sound was asked for.</summary>
    public int Calls => Volatile.Read(ref calls);

    /// <summary>Fills a buffer of stereo samples.</summary>
    public void Render(Span<float> buffer)
    {
        Interlocked.Increment(ref calls);
        if (Interlocked.Exchange(ref busy, 1) == 1) // a device that woke up while the game moved the voices on
        {
            buffer.Clear();
            return;
        }

        while (buffer.Length > 0)
        {
            if (offset == played.Length)
                NextBlock();
            var count = Math.Min(buffer.Length, played.Length - offset);
            played.AsSpan(offset, count).CopyTo(buffer);
            offset += count;
            buffer = buffer[count..];
        }

        Volatile.Write(ref busy, 0);
    }

    /// <summary>Moves all voices on without a sound.</summary>
    public void Skip(double seconds)
    {
        if (Interlocked.Exchange(ref busy, 1) == 1)
            return;
        skipped += seconds * Sound.Rate;
        var frames = (long)skipped;
        skipped -= frames;
        foreach (var voice in voices)
        {
            if (voice.State == VoiceState.Playing && !Skip(voice, frames))
                voice.State = VoiceState.Ended;
        }

        Volatile.Write(ref busy, 0);
    }

    private static bool Skip(Voice voice, long frames)
    {
        MoveFade(voice, frames);
        if (voice.Stopping && voice.Fade <= 0)
            return false;
        if (voice.Stream is not null)
            return voice.Stream.Skip(frames);
        voice.Position += frames * voice.Pitch;
        if (voice.Position < voice.Length)
            return true;
        if (!voice.Loop || voice.Length < 1)
            return false;
        voice.Position %= voice.Length;
        return true;
    }

    private static void MoveFade(Voice voice, long frames)
    {
        var step = voice.FadeSeconds > 0 ? frames / (voice.FadeSeconds * Sound.Rate) : 1;
        voice.Fade = Math.Clamp(voice.Fade + (voice.Stopping ? -step : step), 0, 1);
    }

    private void NextBlock()
    {
        mixed.AsSpan().Clear();
        MoveLevels();
        foreach (var voice in voices)
        {
            if (voice.State == VoiceState.Playing && !Mix(voice))
                voice.State = VoiceState.Ended;
        }

        hall.AddTo(mixed, Muted);
        Limit();
        (played, ready, mixed) = (ready, mixed, played);
        offset = 0;
    }

    private bool Mix(Voice voice)
    {
        MoveFade(voice, Block);
        var target = Muted ? 0 : voice.Volume * Level(voice) * MathF.Sin(voice.Fade * MathF.PI / 2); // equal power in a cross-fade
        var gain = voice.IsNew ? target : voice.Gain; // a ramp would soften the attack
        var step = (target - gain) / Block;
        voice.Gain = target;
        voice.IsNew = false;
        var goesOn = voice.Stream is null ? MixSamples(voice, gain, step) : MixStream(voice.Stream, gain, step);
        return goesOn && !(voice.Stopping && voice.Fade <= 0);
    }

    private bool MixStream(MusicStream music, float gain, float step)
    {
        var goesOn = music.Read(stream);
        for (var i = 0; i < stream.Length; i += 2)
        {
            gain += step;
            mixed[i] += stream[i] * gain;
            mixed[i + 1] += stream[i + 1] * gain;
        }

        return goesOn;
    }

    private bool MixSamples(Voice voice, float gain, float step)
    {
        if (voice.Samples is not { } samples) // began when nobody listened
            return Skip(voice, Block);
        var block = voice.Reverb == Reverb.Off ? mixed : hall.Enter();
        var done = 0;
        while (done < Block)
        {
            var left = (int)Math.Ceiling((voice.Length - voice.Position) / voice.Pitch);
            var count = Math.Min(Block - done, left);
            if (count > 0)
                voice.Position = samples.Mix(block.AsSpan(done * 2, count * 2), voice.Position, voice.Pitch, gain + step * done, step);
            done += Math.Max(count, 0);
            if (voice.Position < voice.Length)
                continue;
            if (!voice.Loop || voice.Length < 1)
                return false;
            voice.Position %= voice.Length;
        }

        return true;
    }

    private float Level(Voice voice)
    {
        var own = voice.IsMusic ? MusicVolume : 1;
        if ((voice.Duck & voice.Group) != 0) // who turns its own group down stays as it is
            return own;
        return own * (voice.IsMusic ? musicLevel : effectsLevel);
    }

    // Each group moves towards the lowest volume asked for: there within 0.1 s, back without haste.
    private void MoveLevels()
    {
        var (effects, music) = (1f, 1f);
        foreach (var voice in voices)
        {
            if (voice.State != VoiceState.Playing || voice.Stopping || voice.Position > voice.Length * voice.DuckPart)
                continue;
            if ((voice.Duck & Duck.Effects) != 0)
                effects = Math.Min(effects, voice.DuckVolume);
            if ((voice.Duck & Duck.Music) != 0)
                music = Math.Min(music, voice.DuckVolume);
        }

        effectsLevel += Math.Clamp(effects - effectsLevel, -Down, Up);
        musicLevel += Math.Clamp(music - musicLevel, -Down, Up);
    }

    // One finished block is held back. Each knows its own limit and the next one's; sliding to the lower of both never lets a peak through.
    private void Limit()
    {
        var nextLimit = Ceiling / Math.Max(Peak(mixed), Ceiling);
        var target = Math.Min(Math.Min(readyLimit, nextLimit), limit + 0.02f); // recovers within half a second
        var step = (target - limit) / Block;
        for (var i = 0; i < ready.Length; i += 2)
        {
            limit += step;
            ready[i] *= limit;
            ready[i + 1] *= limit;
        }

        limit = target;
        readyLimit = nextLimit;
    }

    private static float Peak(ReadOnlySpan<float> block)
    {
        var peak = 0f;
        foreach (var value in block)
            peak = Math.Max(peak, Math.Abs(value));
        return peak;
    }
}
