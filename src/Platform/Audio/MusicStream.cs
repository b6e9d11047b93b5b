using SoundFlow.Interfaces;

namespace Velmarin.Platform;

/// <summary>Decodes a piece of music while it plays and jumps back at the loop's end. Until its file is open it is silent and stands still.</summary>
internal sealed class MusicStream(Sound sound, bool loop, bool openAtOnce, long from = 0) : IDisposable
{
    private const int FadeFrames = 220; // 5 ms across the jump

    private readonly Lock gate = new();
    private readonly float[] tail = new float[FadeFrames * 2];
    private readonly bool loop = loop && sound.LoopEnd > sound.LoopStart;
    private volatile ISoundDecoder? decoder;
    private volatile bool failed;
    private bool opening, disposed;
    private bool moved = from > 0;
    private int faded = FadeFrames;
    private long position = from;

    /// <summary>In sample frames from the file's beginning.</summary>
    public long Place => position;

    /// <summary>Fills the block; false at the end of the piece.</summary>
    public bool Read(Span<float> block)
    {
        block.Clear();
        if (decoder is null && !opening)
        {
            opening = true;
            if (openAtOnce)
                Open();
            else
                Task.Run(Open); // the whole file is read for its length
        }

        if (decoder is not { } source)
            return !failed;
        if (moved)
            source.Seek((int)position * 2); // counts samples, not frames
        moved = false;
        var jumps = 0;
        while (block.Length > 0)
        {
            var wanted = loop ? (int)Math.Min(block.Length / 2, sound.LoopEnd - position) : block.Length / 2;
            var count = source.Decode(block[..(wanted * 2)]) / 2;
            MixTail(block[..(count * 2)]);
            position += count;
            block = block[(count * 2)..];
            if (count == wanted && !(loop && position >= sound.LoopEnd))
                continue;
            if (!loop || ++jumps > 2) // the second: a file cut off before its loop
                return false;
            Jump(source);
        }

        return true;
    }

    /// <summary>Moves on unheard; false at the end of the piece.</summary>
    public bool Skip(long frames)
    {
        moved = true;
        faded = FadeFrames;
        position += frames;
        if (loop && position >= sound.LoopEnd)
            position = sound.LoopStart + (position - sound.LoopStart) % (sound.LoopEnd - sound.LoopStart);
        return loop || position < Math.Max(sound.LoopEnd, (long)(sound.Seconds * Sound.Rate));
    }

    public void Dispose()
    {
        lock (gate)
        {
            disposed = true;
            decoder?.Dispose();
        }
    }

    private void Open()
    {
        var opened = SoundSamples.OpenDecoder(sound);
        lock (gate)
        {
            if (disposed)
                opened?.Dispose();
            else if (opened is null)
                failed = true;
            else
                decoder = opened;
        }
    }

    private void Jump(ISoundDecoder source)
    {
        tail.AsSpan().Clear();
        source.Decode(tail); // what would have followed
        source.Seek((int)sound.LoopStart * 2);
        position = sound.LoopStart;
        faded = 0;
    }

    private void MixTail(Span<float> block)
    {
        for (var i = 0; i < block.Length && faded < FadeFrames; i += 2, faded++)
        {
            var share = faded / (float)FadeFrames;
            block[i] = block[i] * share + tail[faded * 2] * (1 - share);
            block[i + 1] = block[i + 1] * share + tail[faded * 2 + 1] * (1 - share);
        }
    }
}
