/*
 * Picks the sounds of a cell from its AllSoundData and plays them. PlayAudio asks FindSound for
 * one entry, which tries the symbol itself before the entries for every symbol; the sound type
 * then decides whether one sound of that entry is played or the whole list. Without an entry, or
 * with an empty list, nothing is heard.
 */
using Velmarin.Game.Sounds;
using SoundType = Velmarin.Game.SlotEngine.CylinderItemSoundData.SoundType;

namespace Velmarin.Game.SlotEngine;

// What a cell plays.
public sealed partial class DefaultCylinderItem
{
    /// <param name="itemsCount">The cells of the win; for rising sounds the win's place among the spin's wins.</param>
    public void PlayAudio(int itemsCount, int symbolType, SoundType soundType, Action<AudioData>? onPlayed = null)
    {
        var isRising = soundType == SoundType.OnWinLineArrayIncremental;
        // Rising sounds are looked up as for one cell, because their itemsCount serves as an index
        // below.
        var sounds = FindSound(isRising ? 1 : itemsCount, symbolType, soundType)?.Sounds;
        if (sounds is not { Count: > 0 })
            return;
        if (isRising)
        {
            // Places past the end keep the last sound: with three sounds, places 0 to 3 play 0, 1,
            // 2, 2.
            Play(sounds[Math.Min(sounds.Count - 1, itemsCount)]);
        }
        else if (soundType == SoundType.NormalRandom)
        {
            Play(sounds[World.Current.EffectRandom.Int(0, sounds.Count)]);
        }
        else
        {
            foreach (var sound in sounds)
                Play(sound, onPlayed);
        }
    }

    private static void Play(SoundData sound, Action<AudioData>? onPlayed = null) => SoundModelNew.Instance?.Play(sound.Id, onPlayed);

    private CylinderItemSoundData? FindSound(int count, int symbol, SoundType type) =>
        FindOwnSound(count, symbol, type) ?? FindOwnSound(count, AllSymbolType, type);

    private CylinderItemSoundData? FindOwnSound(int count, int symbol, SoundType type)
    {
        CylinderItemSoundData? best = null;
        foreach (var entry in AllSoundData)
        {
            // The largest ItemsCount not above count wins, the later one of equals: with entries
            // for 3 and 5, a count of 4 takes the one for 3.
            if (entry.SymbolType == symbol && entry.Type == type && entry.ItemsCount <= count && (best is null || entry.ItemsCount >= best.ItemsCount))
                best = entry;
        }

        return best;
    }
}
