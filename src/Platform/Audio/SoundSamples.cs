using SoundFlow.Backends.MiniAudio;
using SoundFlow.Interfaces;
using SoundFlow.Structs;

namespace Velmarin.Platform;

/// <summary>An effect decoded to memory, with the neighbours that its first and last frames need when the pitch is changed.</summary>
internal sealed class SoundSamples
{
    internal static readonly AudioFormat Format = new() { Format = SoundFlow.Enums.SampleFormat.F32, Channels = 2, Layout = AudioFormat.GetLayoutFromChannels(2), SampleRate = Sound.Rate };

    private const int Before = 1, After = 3; // two neighbours, and one for a position rounded up

    private readonly short[] values; // left and right in turn

    private SoundSamples(short[] values, int frames) => (this.values, Frames) = (values, frames);

    public int Frames { get; }

    public static SoundSamples Decode(Sound sound)
    {
        using var decoder = OpenDecoder(sound);
        if (decoder is null)
            return new SoundSamples([], 0);

        // PERF: room for all at once, as the copies of a growing list would stay in memory for long.
        var all = new short[(int)(sound.Seconds * Sound.Rate * 2) + 1024];
        var count = Before * 2;
        var part = new float[8192];
        for (int read; (read = decoder.Decode(part)) > 0;)
        {
            if (count + read + After * 2 > all.Length)
                Array.Resize(ref all, Math.Max(all.Length * 2, count + read + After * 2));
            foreach (var value in part.AsSpan(0, read))
                all[count++] = (short)(Math.Clamp(value, -1, 1) * short.MaxValue);
        }

        var frames = count / 2 - Before;
        if (frames == 0)
            return new SoundSamples([], 0);
        all.AsSpan(count).Clear();
        if (sound.Loop)
        {
            for (var i = 0; i < Before * 2; i++)
                all[i] = all[frames * 2 + i];
            for (var i = 0; i < After * 2; i++)
                all[(Before + frames) * 2 + i] = all[Math.Min(Before * 2 + i, (Before + frames + After) * 2 - 1)];
        }

        return new SoundSamples(all, frames);
    }

    /// <summary>A decoder for the sound's file; none when there is no file or none that can be read.</summary>
    public static ISoundDecoder? OpenDecoder(Sound sound)
    {
        if (sound.File?.Invoke() is not { Length: > 4 } bytes)
            return null;
        var kind = bytes.Span[..4] switch
        {
            [(byte)'f', (byte)'L', (byte)'a', (byte)'C'] => "flac",
            [(byte)'R', (byte)'I', (byte)'F', (byte)'F'] => "wav",
            _ => "mp3",
        };
        try
        {
            return new MiniAudioCodecFactory().CreateDecoder(new MemoryStream(bytes.ToArray()), kind, SoundSamples.Format);
        }
        catch (MiniaudioException)
        {
            return null;
        }
    }

    /// <summary>Adds frames to a block while the gain moves by a step each; answers the position reached.</summary>
    public double Mix(Span<float> block, double position, double pitch, float gain, float step)
    {
        // PERF: the position is a local, and a cubic through four neighbours is written out.
        for (var i = 0; i < block.Length; i += 2)
        {
            var frame = (int)position;
            var t = (float)(position - frame);
            var near = values.AsSpan(frame * 2, 8);
            gain += step;
            block[i] += Between(near[0], near[2], near[4], near[6], t) * gain;
            block[i + 1] += Between(near[1], near[3], near[5], near[7], t) * gain;
            position += pitch;
        }

        return position;
    }

    private static float Between(float a, float b, float c, float d, float t) =>
        (b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)))) / short.MaxValue;
}
