/*
 * Renders the mixer into buffers and measures the samples: tone, level, place in the music, clicks
 * and echo. TestSounds makes sounds whose samples are known beforehand, and its Listen takes the
 * place of a sound device. Rendering moves the sound on, while Frame does the mixer's work for
 * each frame, so tests call either or both as the case needs. Two tests also leave out the
 * rendering to act as a device that has gone away.
 */
namespace Velmarin.Platform.Tests;

/// <summary>What comes out of the mixer.</summary>
public sealed class HeardSoundTests : IDisposable
{
    /// <summary>
    /// One second counted in frames, the unit that Listen takes.
    /// </summary>
    private const int Second = Sound.Rate;
    private readonly AudioMixer mixer = AudioMixer.ForListener();

    public void Dispose() => mixer.Dispose();

    [Theory]
    [InlineData(1f, 440)]
    [InlineData(2f, 880)]
    public void Pitch_changes_the_tone(float pitch, int expected)
    {
        mixer.Play(TestSounds.Sine(440, 2.1f), new SoundOptions { Pitch = pitch });
        TestSounds.Listen(mixer, SoundRenderer.Block); // the limiter is one block behind
        // A tone rises through zero once in each period, so a second holds as many rises as its
        // hertz; the one more or less is for the cut at the ends. At pitch 2 the 2.1 seconds last
        // 1.05, still longer than the second counted.
        Assert.InRange(TestSounds.RisesThroughZero(TestSounds.Listen(mixer, Second)), expected - 1, expected + 1);
    }

    [Fact]
    public void The_lowest_ducking_counts_and_spares_its_own_sound()
    {
        mixer.MusicVolume = 1;
        mixer.PlayMusic(TestSounds.Sine(441, 9, 0.4f));
        Assert.Equal(0.4f, Level(), 0.01f);
        var quiet = mixer.Play(TestSounds.Silent(9), new SoundOptions { Duck = Duck.Music, DuckVolume = 0.25f });
        var quieter = mixer.Play(TestSounds.Silent(9), new SoundOptions { Duck = Duck.All, DuckVolume = 0.1f });
        // Only the lowest volume counts: 0.4 * 0.1 = 0.04. Multiplying both would give 0.01.
        Assert.Equal(0.04f, Level(), 0.002f);
        mixer.Stop(quieter);
        Assert.InRange(TestSounds.Peak(TestSounds.Listen(mixer, Second / 10)), 0.06f, 0.085f); // it comes back without haste
        // The other sound still ducks the music, so the level settles at 0.4 * 0.25 = 0.1 and not
        // at 0.4.
        Assert.Equal(0.1f, Level(), 0.005f);
        mixer.Stop(quiet);
        mixer.Play(TestSounds.Silent(2), new SoundOptions { Duck = Duck.Music, DuckVolume = 0.25f, DuckPart = 0.5f });
        Assert.Equal(0.1f, Level(), 0.005f);
        // Half of two seconds is ducked. With the 0.225 seconds that Level took, 1.725 have
        // passed: beyond the ducked part, but before the sound's end.
        TestSounds.Listen(mixer, 3 * Second / 2);
        Assert.Equal(0.4f, Level(), 0.01f); // it still rings out
        mixer.StopMusic();
        // Lets the music fade out entirely, so that the next level belongs to the effect alone.
        TestSounds.Listen(mixer, 2 * Second);

        mixer.Play(TestSounds.Sine(441, 9, 0.4f), new SoundOptions { Duck = Duck.Effects, DuckVolume = 0 });
        // The sound is an effect itself and would be silent if it ducked its own kind without
        // exception.
        Assert.Equal(0.4f, Level(), 0.01f);
        mixer.Muted = true;
        Assert.Equal(0, Level());

        float Level()
        {
            TestSounds.Listen(mixer, Second / 8); // reached in 0.1 s
            return TestSounds.Peak(TestSounds.Listen(mixer, Second / 10));
        }
    }

    [Fact]
    public void The_sum_never_exceeds_the_limit()
    {
        // The peaks could add up to 32 * 0.9 = 28.8, so the limiter has to work hard here.
        for (var i = 0; i < 32; i++)
            mixer.Play(TestSounds.Sine(200 + i * 13, 1, 0.9f), new SoundOptions());
        Assert.InRange(TestSounds.Peak(TestSounds.Listen(mixer, Second)), 0.9f, 0.9701f);
    }

    [Fact]
    public void Music_jumps_exactly_from_its_loop_end_to_its_start()
    {
        const int start = 5000, end = 25000;
        mixer.MusicVolume = 1;
        mixer.PlayMusic(TestSounds.Ramp(start, end));
        // The first block is dropped because the limiter delays all by one block; after that,
        // index and frame of the music agree.
        var heard = TestSounds.Listen(mixer, 70_000)[SoundRenderer.Block..];
        // Places on both sides of the jumps at 25,000, 45,000 and 65,000. Frame 26,000 must sound
        // like frame 6,000: 0.5 * 1,000 / 20,000 = 0.025. The first 5,000 frames are played once,
        // before the loop.
        foreach (var frame in new[] { 6_000, 24_000, 26_000, 44_000, 46_000, 66_000 })
            Assert.Equal(0.5 * ((frame - start) % (end - start)) / (end - start), heard[frame], 0.0005);
    }

    [Fact]
    public void Music_goes_on_where_it_was()
    {
        // Longer than all the theme played here, so the ramp does not begin again and each sample
        // stands for one place.
        const int round = 40 * Second;
        var (theme, other) = (TestSounds.Ramp(0, round), TestSounds.Silent(60));
        mixer.MusicVolume = 1;
        mixer.PlayMusic(theme);
        Assert.Equal(2, Place(), 0.05);

        mixer.PlayMusic(other);
        TestSounds.Listen(mixer, Second);
        mixer.PlayMusic(theme); // still fading out
        // The theme moves on while it fades: 2 + 1 + 2 = 5 seconds.
        Assert.Equal(5, Place(), 0.05);

        mixer.PlayMusic(other);
        TestSounds.Listen(mixer, 2 * Second); // over, and no frame has noticed
        mixer.PlayMusic(theme);
        // The fade takes about 1.5 seconds and the place stops with it: 5 + 1.5 + 2 = 8.5. The
        // same sum gives 12 further down, however long the other music has played.
        Assert.Equal(8.5, Place(), 0.1);

        mixer.PlayMusic(other);
        Place();
        mixer.PlayMusic(theme); // over for long
        Assert.Equal(12, Place(), 0.1);

        mixer.PlayMusic(other);
        mixer.PlayMusic(theme);
        var voice = mixer.Voices.Single(voice => voice.Sound == theme);
        (voice.State, voice.Fade) = (VoiceState.Ended, 0); // the renderer was just ending it
        Assert.Equal(14, Place(), 0.1);

        // Two seconds and a frame later, in seconds of the ramp.
        double Place()
        {
            mixer.Frame(0, 0.01);
            // Turns a sample of the ramp back into its place: the sample is 0.5 * frame / round,
            // so times 2 * round it is the frame, and divided by Second the seconds.
            return TestSounds.Listen(mixer, 2 * Second)[^1] * 2 * round / Second;
        }
    }

    [Fact]
    public void Stopping_and_damaged_files_do_not_click_or_throw()
    {
        var handle = mixer.Play(TestSounds.Sine(100, 5), new SoundOptions());
        TestSounds.Listen(mixer, Second / 7);
        mixer.Stop(handle);
        var heard = TestSounds.Listen(mixer, Second / 7);
        // At 100 Hz and level 0.5 neighbouring samples differ by at most about 0.007. A sound cut
        // off near its crest would jump by far more than 0.02.
        Assert.True(heard.Zip(heard.Skip(1)).Max(pair => Math.Abs(pair.First - pair.Second)) < 0.02f);
        Assert.Equal(0, heard[^1]);

        // A hundred zero bytes are no sound file. Both ways of playing must take it as silence.
        var damaged = new Sound { Name = "damaged", Seconds = 1, File = () => new byte[100] };
        mixer.Play(damaged, new SoundOptions());
        mixer.PlayMusic(damaged);
        Assert.Equal(0, TestSounds.Peak(TestSounds.Listen(mixer, Second / 10)));
    }

    [Fact]
    public void Only_what_asks_for_a_hall_rings_out()
    {
        var sound = TestSounds.Sine(441, 0.2f);
        mixer.Play(sound, new SoundOptions());
        var plain = TestSounds.Listen(mixer, Second);
        Assert.Equal(0, TestSounds.Peak(plain[(Second / 4)..]));

        mixer.Play(sound, new SoundOptions { Reverb = Reverb.Hall });
        var rings = TestSounds.Listen(mixer, Second);
        // The start must be the same to the bit: the hall adds its echo later and leaves the sound
        // itself as it is.
        Assert.Equal(plain[..1000], rings[..1000]);
        Assert.InRange(TestSounds.Peak(rings[(Second / 2)..]), 0.01f, 0.3f);
        TestSounds.Listen(mixer, 3 * Second);
        // The echo must die away to exact zero, not to a faint rest.
        Assert.Equal(0, TestSounds.Peak(TestSounds.Listen(mixer, Second)));
    }

    [Fact]
    public async Task A_lost_device_is_opened_again_until_one_answers()
    {
        const int away = 14;
        // One answer for each try to open the device. The calls of Opens and Search below use up
        // all twenty, in this order.
        var answers = new Queue<bool>([true, false, false, true, .. new bool[away], true, true]);
        using var player = new AudioMixer(heard: true) { Open = answers.Dequeue };
        await Opens(after: 0);
        // Listen plays the device that asks for sound. Ten seconds pass so, well over the three
        // after which a silent device is given up.
        for (var i = 0; i < 100; i++) // it plays
        {
            TestSounds.Listen(player, Second / 10);
            player.Frame(0, 0.1);
            Assert.Null(player.Opening);
        }

        await Opens(after: 3);
        await Opens(after: 3);
        await Opens(after: 3);
        player.Play(TestSounds.Sine(441, 1), new SoundOptions());
        Assert.Equal(0.5f, TestSounds.Peak(TestSounds.Listen(player, Second)), 0.01f);

        // Fourteen failures in a row stretch the wait to 30 seconds. The success after them sets
        // it back to 3, though again nobody listens.
        for (var i = 0; i < away; i++)
            await Search();
        await Opens(after: 30);
        await Opens(after: 3);

        async Task Opens(double after) => Assert.Equal(after, await Search(), 0.3);

        async Task<double> Search()
        {
            var seconds = 0.0;
            for (; player.Opening is null; seconds += 0.1)
                player.Frame(0, 0.1);
            // The opening runs beside the frames. The Frame after it takes in the answer and
            // clears Opening, so the next search starts from null.
            await player.Opening;
            player.Frame(0, 0.1);
            return seconds;
        }
    }

    [Fact]
    public void A_lost_device_does_not_hold_sounds_up()
    {
        var ended = false;
        mixer.Play(TestSounds.Sine(100, 1), new SoundOptions(), () => ended = true);
        TestSounds.Listen(mixer, Second / 2);
        // Half a second was rendered; the frames alone must bring the other half to its end.
        for (var i = 0; i < 100; i++)
            mixer.Frame(i * 0.01, 0.01);
        Assert.True(ended);
    }
}
