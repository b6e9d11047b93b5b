namespace Velmarin.Content.Tests;

public sealed class SoundCatalogueTests
{
    [Fact]
    public void Every_sound_can_be_decoded_and_is_as_long_as_its_list_says()
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        var resources = driver.World.Resources;
        Assert.Same(resources.Load<Sound>("Sound/button-click"), resources.Load<Sound>("802121d8-83df-4d74-aca7-caeffc51bb90"));

        var sounds = resources.LoadAll<Sound>("Sound");
        Assert.True(sounds.Count > 100);
        Parallel.ForEach(sounds, sound =>
        {
            var seconds = sound.Samples.Frames / (double)Sound.Rate;
            if (sound.LoopEnd > 0)
                Assert.True(sound.LoopStart < sound.LoopEnd && sound.LoopEnd < seconds * Sound.Rate, sound.Name);
            else
                Assert.True(Math.Abs(seconds - sound.Seconds) < 0.1, $"{sound.Name}: {seconds}");
        });
    }
}
