/*
 * Makes sounds in memory for the mixer tests and measures what the mixer gives back. Sine and Ramp
 * hand a formula for each sample to Wave, which writes a complete wave file when the mixer asks
 * for it; Listen, RisesThroughZero and Peak then turn the rendered output into numbers to compare.
 */
using System.Buffers.Binary;

namespace Velmarin.Platform.Tests;

internal static class TestSounds
{
    /// <summary>
    /// Has a length but no File, for tests that need only time or ducking.
    /// </summary>
    public static Sound Silent(float seconds) => new() { Name = "silent", Seconds = seconds };

    public static Sound Sine(double hertz, float seconds, float level = 0.5f) => new()
    {
        Name = $"{hertz} Hz",
        Seconds = seconds,
        File = () => Wave((int)(seconds * Sound.Rate), i => level * Math.Sin(i * hertz * Math.Tau / Sound.Rate)),
    };

    /// <summary>Music whose samples tell their place: each round rises from 0 to 0.5.</summary>
    public static Sound Ramp(int start, int end) => new()
    {
        Name = "ramp",
        Seconds = (end - start) / (float)Sound.Rate,
        IsMusic = true,
        LoopStart = start,
        LoopEnd = end,
        File = () => Wave(end + 1000, i => 0.5 * ((i - start + (end - start)) % (end - start)) / (end - start)),
    };

    /// <summary>Lets the mixer play into a buffer; left channel alone.</summary>
    public static float[] Listen(AudioMixer mixer, int frames)
    {
        var both = new float[frames * 2];
        mixer.Renderer.Render(both);
        // The buffer holds left and right in turn, so the even places are the left channel.
        return [.. both.Where((_, i) => i % 2 == 0)];
    }

    public static int RisesThroughZero(float[] samples) => samples.Zip(samples.Skip(1)).Count(pair => pair is ( < 0, >= 0));

    public static float Peak(IEnumerable<float> samples) => samples.Max(Math.Abs);

    /// <summary>
    /// The function gets the frame number and must stay within -1 and 1, the range that fits 16
    /// bits after scaling.
    /// </summary>
    private static ReadOnlyMemory<byte> Wave(int frames, Func<int, double> at)
    {
        // 44 bytes of header, then 4 for each frame: two channels of two bytes.
        var bytes = new byte[44 + frames * 4];
        "RIFF"u8.CopyTo(bytes);
        // The length in the header leaves out the first 8 bytes, the mark and the length itself.
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(4), bytes.Length - 8);
        "WAVEfmt "u8.CopyTo(bytes.AsSpan(8));
        byte[] format = [16, 0, 0, 0, 1, 0, 2, 0, 0x44, 0xAC, 0, 0, 0x10, 0xB1, 2, 0, 4, 0, 16, 0]; // 16 bit, stereo, 44,100 Hz
        format.CopyTo(bytes, 16);
        "data"u8.CopyTo(bytes.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(40), frames * 4);
        // Counts single samples; i / 2 gives left and right of a frame the same value.
        for (var i = 0; i < frames * 2; i++)
            BinaryPrimitives.WriteInt16LittleEndian(bytes.AsSpan(44 + i * 2), (short)(at(i / 2) * short.MaxValue));
        return bytes;
    }
}
