/*
 * Each public method hands one fixed path to Play, which loads the file and sends it straight to
 * the mixer; the ids and group rules of SoundModelNew play no part.
 */
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Sounds;

/// <summary>The reward layer's interface sounds, which follow its own switch.</summary>
public static class QelSoundController
{
    public static void PlayButtonSound() => Play("Sound/button-click");
    public static void PlayPopup() => Play("Sound/popup-open");
    public static void PlayMoney() => Play("Sound/coin-pick");
    public static void PlayWow() => Play("Sound/gift");
    public static void PlayCompletedSound() => Play("Sound/item-collected");
    public static void PlayFillDotSound() => Play("Sound/coin-land-1");

    private static void Play(string path)
    {
        // With the switch off nothing is even loaded, and a file that isn't found is passed over
        // quietly.
        if (QelDataManager.Instance.IsSound && World.Current.Resources.Load<Sound>(path) is { } sound)
            World.Current.Audio.Play(sound, new SoundOptions { Volume = 1 });
    }
}
