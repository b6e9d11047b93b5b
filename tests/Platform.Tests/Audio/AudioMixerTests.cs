/*
 * Drives an unheard AudioMixer by frames alone and checks when sounds end, which of them give way
 * and how music is replaced. Play gives each sound a callback that adds its name to ends, and Run
 * moves the shared time on in steps of 0.01 seconds. The order and count of names in ends are
 * therefore the record that the tests read.
 */
namespace Velmarin.Platform.Tests;

/// <summary>Handles, delays and end reports, in a world where nobody listens.</summary>
public sealed class AudioMixerTests : IDisposable
{
    private readonly AudioMixer mixer = new(heard: false);
    private readonly List<string> ends = [];
    private double time;

    public void Dispose() => mixer.Dispose();

    [Fact]
    public void Ends_come_once_at_their_usual_times_and_in_a_later_frame()
    {
        Play("whole", 1);
        Play("fast", 1, new SoundOptions { Pitch = 2 });
        Play("late", 1, new SoundOptions { Delay = 0.7f });
        var loop = Play("loop", 0.1f, new SoundOptions { Loop = true });
        // Expected ends: "fast" at 1 / 2 = 0.5 seconds, "whole" at 1, "late" at 0.7 + 1 = 1.7. The
        // looks are at 0.45, 0.55, 1.05 and 1.85, and the loop does not end by itself.
        Run(0.45);
        Assert.Empty(ends);
        Run(0.1);
        Assert.Equal(["fast"], ends);
        Run(0.5);
        Assert.Equal(["fast", "whole"], ends);
        Run(0.8);
        Assert.Equal(["fast", "whole", "late"], ends);

        mixer.Stop(loop);
        Assert.False(mixer.IsPlaying(loop));
        Assert.Equal(3, ends.Count); // never from inside the call
        Run(0.1);
        Assert.Equal("loop", ends[^1]);
        Assert.Equal(4, ends.Count);
    }

    [Fact]
    public void An_old_handle_stops_nothing_else()
    {
        var first = Play("first", 0.1f);
        Run(0.2);
        var second = Play("second", 1);
        // The new sound has taken the same voice, so a handle must hold more than the voice for
        // the old one to be refused.
        Assert.Equal(first.Voice, second.Voice);
        mixer.Stop(first);
        mixer.Stop(default);
        Assert.True(mixer.IsPlaying(second));
    }

    [Fact]
    public void The_oldest_effect_that_does_not_loop_gives_way()
    {
        var loop = Play("loop", 1, new SoundOptions { Loop = true });
        // With the loop these are 33 sounds, one more than can play together. The loop is older
        // than "0" but is spared.
        var handles = Enumerable.Range(0, 32).Select(i => Play($"{i}", 10)).ToList();
        Assert.True(mixer.IsPlaying(loop));
        Assert.False(mixer.IsPlaying(handles[0]));
        Assert.True(mixer.IsPlaying(handles[1]));
        Run(0.05);
        Assert.Equal(["0"], ends);

        for (var i = 0; i < 100; i++) // more than can fade out at once
            Play("burst", 10);
        Run(0.05);
        Assert.Equal(1 + 100, ends.Count); // 16 gave way, 84 were not heard
        // The 1 taken off is "0", which ended before the burst.
        Assert.Equal(16, ends.Count(end => end != "burst") - 1);
    }

    [Fact]
    public void The_same_music_goes_on_and_another_replaces_it()
    {
        var (lobby, city) = (TestSounds.Ramp(0, 44100), TestSounds.Ramp(0, 44100));
        mixer.PlayMusic(lobby, 1, () => ends.Add("lobby"));
        Run(5);
        mixer.PlayMusic(lobby, 0.5f, () => ends.Add("lobby again"));
        Run(0.1);
        Assert.Equal(["lobby"], ends);
        mixer.PlayMusic(city);
        Assert.Same(city, mixer.Music);
        // The replaced music reports its end only when it has faded out, between 1.4 and 1.6
        // seconds after the change, while Music names the new one at once.
        Run(1.4);
        Assert.Single(ends);
        Run(0.2);
        Assert.Equal(["lobby", "lobby again"], ends);
        mixer.StopMusic();
        Assert.Null(mixer.Music);
    }

    private SoundHandle Play(string name, float seconds, SoundOptions? options = null) =>
        mixer.Play(TestSounds.Silent(seconds), options ?? new SoundOptions(), () => ends.Add(name));

    private void Run(double seconds)
    {
        // The small amount taken off keeps rounding in the summed time from adding a frame:
        // Run(0.1) is ten frames.
        for (var end = time + seconds - 1e-6; time < end;)
            mixer.Frame(time += 0.01, 0.01);
    }
}
