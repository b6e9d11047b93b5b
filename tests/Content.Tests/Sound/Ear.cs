namespace Velmarin.Content.Tests;

/// <summary>Sits in front of a game and listens: to every sound that starts, and to how loud it all is.</summary>
internal sealed class Ear
{
    private const int Frame = Sound.Rate / 60;

    private readonly float[] buffer = new float[Frame * 2];
    private readonly HashSet<long> known = [];
    private readonly List<float> heard = [];
    private int frame;

    /// <summary>The world plays through it.</summary>
    public AudioMixer Mixer { get; } = AudioMixer.ForListener();

    /// <summary>What has started since the last <see cref="Forget"/>, with the number of its frame.</summary>
    public List<(int Frame, string Sound)> Starts { get; } = [];

    /// <summary>Where the music is, in seconds; none plays when negative.</summary>
    public double Place => Mixer.Voices.FirstOrDefault(voice => voice.IsMusic && voice.State == VoiceState.Playing && !voice.Stopping)?.Stream?.Place / (double)Sound.Rate ?? -1;

    public Ear ListenTo(Driver driver)
    {
        driver.AfterFrame = Listen;
        return this;
    }

    public void Forget()
    {
        Starts.Clear();
        heard.Clear();
    }

    /// <summary>In LUFS, over all that was heard since the last <see cref="Forget"/>.</summary>
    public double Loudness => LoudnessMeter.Measure(heard);

    private void Listen()
    {
        frame++;
        foreach (var voice in Mixer.Voices)
        {
            if (voice.Sound is { } sound && known.Add(voice.Order))
                Starts.Add((frame, sound.Name));
        }

        Mixer.Renderer.Render(buffer);
        heard.AddRange(buffer);
    }
}
