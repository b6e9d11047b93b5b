using System.Runtime.InteropServices;
using SoundFlow.Abstracts;
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Backends.MiniAudio.Devices;
using SoundFlow.Backends.MiniAudio.Enums;

namespace Velmarin.Platform;

/// <summary>Connects the renderer to the loudspeaker.</summary>
internal sealed class SoundOutput(SoundRenderer renderer) : IDisposable
{
    // The library's own names for these numbers are shifted by one.
    private const MiniAudioBackend Windows = 0, PulseAudio = (MiniAudioBackend)7, Alsa = (MiniAudioBackend)8;

    private MiniAudioBackend[] systems = Systems();
    private MiniAudioEngine? engine;
    private AudioPlaybackDevice? device;

    /// <summary>
    /// Takes up to 0.1 s; false on a machine without a loudspeaker. Again in place of a device that was lost: then through the
    /// same sound system alone, as another would take the card from its server.
    /// </summary>
    public bool Open()
    {
        Dispose();
        foreach (var system in systems)
        {
            try
            {
                if (system == PulseAudio)
                {
                    if (!PulseServer.Answers())
                        continue;
                    systems = [system]; // from now on the card is the server's
                }

                // Kept from here on: ALSA would load it anew in each search. Each load takes 3 of the process's 1,024 thread keys
                // for good, and crashes once none is left.
                if (system == Alsa)
                    NativeLibrary.TryLoad("libjack.so.0", out _);
                Open(system);
                systems = [system];
                return true;
            }
            catch (Exception error) when (error is InvalidOperationException or MiniaudioException or DllNotFoundException)
            {
                Dispose(); // no device there
            }
        }

        return false;
    }

    public void Dispose()
    {
        device?.Dispose();
        engine?.Dispose();
        (device, engine) = (null, null);
    }

    private static MiniAudioBackend[] Systems()
    {
        if (OperatingSystem.IsWindows())
            return [Windows];
        var hasCard = Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any();
        return hasCard ? [PulseAudio, Alsa] : [PulseAudio];
    }

    private void Open(MiniAudioBackend system)
    {
        engine = new MiniAudioEngine([system]);
        // PulseAudio's whole buffer is one period: on a busy machine 10 ms of it have holes, and 30 ms have none. A click is
        // heard sooner when the server asks for as much as it wants, not for whole periods.
        var config = system == PulseAudio
            ? new MiniAudioDeviceConfig { PeriodSizeInFrames = 3 * SoundRenderer.Block, NoFixedSizedCallback = true, Pulse = new() { StreamNamePlayback = "Music and effects" } }
            : new MiniAudioDeviceConfig { PeriodSizeInFrames = SoundRenderer.Block };
        device = engine.InitializePlaybackDevice(null, SoundSamples.Format, config);
        device.MasterMixer.AddComponent(new Source(engine, renderer) { Volume = MathF.Sqrt(2) });
        device.MasterMixer.Volume = MathF.Sqrt(2); // each stage turns a centred sound down by 3 dB
        device.Start();
    }

    private sealed class Source(AudioEngine engine, SoundRenderer renderer) : SoundComponent(engine, SoundSamples.Format)
    {
        protected override void GenerateAudio(Span<float> buffer, int channels) => renderer.Render(buffer);
    }
}
