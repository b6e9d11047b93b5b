/*
 * Checks how the sound model starts, cuts, limits and silences sounds on a quiet world. The
 * constructor gives it a music group, an effects group with different cut types and a group with a
 * time limit, then runs a frame. Tests play sounds by id and read music from the world's Audio,
 * but effects from the model's own counts.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Tests.App;

public sealed class SoundModelTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly SoundModelNew model;

    public SoundModelTests()
    {
        model = driver.World.Scene.Create("Sounds").Add(new SoundModelNew
        {
            Data = new SoundDefinitionsSo
            {
                AudioGroups =
                [
                    new GroupSetup { Id = "music", Type = EAudioGroupType.Music, Audios = [Audio(SoundIds.LobbyMusic), Audio("theme")] },
                    new GroupSetup { Id = "effects", Audios = [Audio("plain"), Audio("other"), Audio("alone", EAudioCutType.CutMyself), Audio("loud", EAudioCutType.CutOthers)] },
                    new GroupSetup { Id = "short", Audios = [new AudioData { Id = "limited", Audio = Long, TTL = 2, Delay = 0.5f }] },
                ],
            },
        });
        // After this frame the lobby music is playing, which the music tests take as their
        // starting point.
        driver.Run();
    }

    /// <summary>
    /// Ten seconds is longer than any test here runs, so a sound that stops was cut or limited and
    /// did not simply run out.
    /// </summary>
    private static Sound Long => new() { Name = "long", Seconds = 10 };

    public void Dispose() => driver.Dispose();

    [Fact]
    public void The_music_begins_with_the_model_and_gives_way_to_another()
    {
        var lobby = driver.World.Audio.Music;
        model.Play("theme");

        Assert.NotNull(lobby);
        Assert.NotSame(lobby, driver.World.Audio.Music);
        Assert.False(model.IsPlaying("theme")); // only effects are known
    }

    [Theory]
    [InlineData("plain other", 2)]
    [InlineData("plain plain", 1)] // in one frame
    [InlineData("alone alone", 1)]
    [InlineData("plain alone", 1)]
    [InlineData("plain other loud", 1)]
    [InlineData("unknown", 0)]
    [InlineData("", 0)]
    public void Sounds_of_a_group_cut_each_other_as_they_say(string ids, int playing)
    {
        foreach (var id in ids.Split(' '))
            model.Play(id);
        // The count is read before a frame runs, because the driver clears the log after each one.
        // Expect then lets the one known error pass.
        Assert.Equal(ids == "unknown" ? 1 : 0, driver.World.Log.ErrorCount);
        driver.Expect("no sound unknown");
        driver.Run(2); // stopped ones report their end

        Assert.Equal(playing, model.CountPlaying());
    }

    [Fact]
    public void A_limited_sound_ends_after_its_delay_and_time()
    {
        AudioData? ended = null;
        model.Play("limited", audio => ended = audio);

        // The delay of 0.5 s and the limit of 2 s make 2.5 s: still playing at 2.4, ended at 2.6.
        // The delay counts as playing.
        driver.RunSeconds(2.4);
        Assert.True(model.IsPlaying("limited"));
        driver.RunSeconds(0.2);
        Assert.False(model.IsPlaying("limited"));
        Assert.Equal("limited", ended?.Id);
    }

    [Fact]
    public void The_switch_silences_everything_and_is_kept()
    {
        model.SwitchAudio();
        model.Play("plain");
        Assert.Equal((true, 0), (driver.World.Audio.Muted, model.CountPlaying()));
        driver.RunSeconds(1.1);
        // Reading the state again shows that the switch was stored and not only held by the model.
        GameModel.Instance.Init(); // as the next start reads it
        Assert.False(model.IsAudioEnabled());

        model.SwitchAudio();
        model.Play("plain");
        Assert.Equal((false, 1), (driver.World.Audio.Muted, model.CountPlaying()));
    }

    [Fact]
    public void Music_asked_for_in_silence_is_heard_with_the_switch()
    {
        var lobby = driver.World.Audio.Music;
        model.SwitchAudio();
        // In silence the request is only remembered: Audio.Music stays the lobby's until the
        // switch goes back on.
        model.Play("theme");
        Assert.Same(lobby, driver.World.Audio.Music);

        model.SwitchAudio();
        var theme = driver.World.Audio.Music;
        Assert.NotSame(lobby, theme);

        model.SwitchAudio();
        model.SwitchAudio();
        Assert.Same(theme, driver.World.Audio.Music); // does not begin anew
    }

    private static AudioData Audio(string id, EAudioCutType cut = EAudioCutType.None) =>
        new() { Id = id, Audio = new Sound { Name = id, Seconds = 10 }, CutType = cut };
}
