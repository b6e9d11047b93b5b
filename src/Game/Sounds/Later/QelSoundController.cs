using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Sounds;

/// <summary>The reward layer's interface sounds, which follow its own switch.</summary>
public static class QelSoundController
{
    public static void PlayButtonSound() => Play("Sound/button-click");

    private static void Play(string path)
    {
        if (QelDataManager.Instance.IsSound && World.Current.Resources.Load<Sound>(path) is { } sound)
            World.Current.Audio.Play(sound, new SoundOptions { Volume = 1 });
    }
}
