/*
 * Checks that the game's sounds can be loaded, decoded and found by their ids. One test goes over
 * the sound resources themselves; the other over ids, both those in the groups of the
 * SoundModelNew template and those held as string constants in the game's code.
 */
using System.Reflection;
using Velmarin.Game.Sounds;

namespace Velmarin.Content.Tests;

public sealed class SoundCatalogueTests
{
    [Fact]
    public void Every_sound_can_be_decoded_and_is_as_long_as_its_list_says()
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        var resources = driver.World.Resources;
        // Path and id must lead to the same object, not to two copies.
        Assert.Same(resources.Load<Sound>("Sound/button-click"), resources.Load<Sound>("802121d8-83df-4d74-aca7-caeffc51bb90"));

        var sounds = resources.LoadAll<Sound>("Sound");
        Assert.True(sounds.Count > 100);
        // Decoding is spread over threads, so a failed check arrives inside an AggregateException.
        Parallel.ForEach(sounds, sound =>
        {
            var seconds = sound.Samples.Frames / (double)Sound.Rate;
            // Loop points count frames, so the length is turned into frames too. A looped sound is
            // not held to its listed seconds.
            if (sound.LoopEnd > 0)
                Assert.True(sound.LoopStart < sound.LoopEnd && sound.LoopEnd < seconds * Sound.Rate, sound.Name);
            else
                Assert.True(Math.Abs(seconds - sound.Seconds) < 0.1, $"{sound.Name}: {seconds}");
        });
    }

    [Fact]
    public void Every_sound_that_the_game_names_is_defined_and_has_its_file()
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        var model = driver.World.Resources.Load<Template>("LoadGame/SoundModelNew")!.Create<SoundModelNew>();
        Assert.All(model.Data.AudioGroups.SelectMany(group => group.Audios), audio => Assert.NotNull(model.GetAudioClip(audio)));

        // The game's code knows sounds by such ids; machines and popups name theirs in templates, which other tests play.
        var named = typeof(SoundModelNew).Assembly.GetTypes()
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(field => field.IsLiteral && field.GetRawConstantValue() is string text && Guid.TryParse(text, out _))
            .Select(field => (string)field.GetRawConstantValue()!)
            .ToList();
        // Assert.All passes on an empty list, so this makes sure that the search found ids at all.
        Assert.True(named.Count > 5);
        Assert.All(named, id => Assert.NotNull(model.GetAudio(id)));
    }
}
