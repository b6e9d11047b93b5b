using SoundFlow.Abstracts;
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Backends.MiniAudio.Devices;
using SoundFlow.Backends.MiniAudio.Enums;

namespace Velmarin.Platform;

/// <summary>Connects the renderer to the loudspeaker.</summary>
internal sealed class SoundOutput : IDisposable
{
    // The library's own names for these numbers are shifted by one.
    private const MiniAudioBackend Windows = 0, PulseAudio = (MiniAudioBackend)7, Alsa = (MiniAudioBackend)8;

    private readonly MiniAudioEngine engine;
    private readonly AudioPlaybackDevice device;

    private SoundOutput(MiniAudioBackend system, SoundRenderer renderer)
    {
        engine = new MiniAudioEngine([system]);
        try
        {
            var config = new MiniAudioDeviceConfig { PeriodSizeInFrames = SoundRenderer.Block };
            device = engine.InitializePlaybackDevice(null, SoundSamples.Format, config);
            device.MasterMixer.AddComponent(new Source(engine, renderer) { Volume = MathF.Sqrt(2) });
            device.MasterMixer.Volume = MathF.Sqrt(2); // each stage turns a centred sound down by 3 dB
            device.Start();
        }
        catch
        {
            engine.Dispose();
            throw;
        }
    }

    /// <summary>Takes up to 0.1 s; none on a machine without a loudspeaker.</summary>
    public static SoundOutput? TryOpen(SoundRenderer renderer)
    {
        var hasCard = Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any();
        MiniAudioBackend[] systems = OperatingSystem.IsWindows() ? [Windows] : hasCard ? [PulseAudio, Alsa] : [PulseAudio];
        foreach (var system in systems)
        {
            try
            {
                return new SoundOutput(system, renderer);
            }
            catch (Exception error) when (error is InvalidOperationException or MiniaudioException or DllNotFoundException)
            {
                // no device there
            }
        }

        return null;
    }

    public void Dispose()
    {
        device.Dispose();
        engine.Dispose();
    }

    private sealed class Source(AudioEngine engine, SoundRenderer renderer) : SoundComponent(engine, SoundSamples.Format)
    {
        protected override void GenerateAudio(Span<float> buffer, int channels) => renderer.Render(buffer);
    }
}
