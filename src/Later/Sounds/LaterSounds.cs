/*
 * Adds helpers that trigger a sound effect by hand, stop a sound by its data and ask about groups.
 * Stopping and the question about options look up the sound's group first, because the options are
 * a matter of the group.
 */
using Velmarin.Game.Sounds;

namespace Velmarin.Later.Sounds;

/// <summary>What nothing asks of the sounds yet.</summary>
public static class LaterSounds
{
    extension(SoundEffect effect)
    {
        public void Play()
        {
            effect.EventSound();
            effect.PlayOnEnable();
            effect.PlayOnDisable();
        }
    }

    extension(SoundModelNew sounds)
    {
        public void StopAudio(AudioData data)
        {
            // A sound without a group is left alone. With reduced options the music is stopped
            // without regard to the id; otherwise only the given id is stopped.
            if (sounds.GetAudioGroup(data) is not { } group)
                return;
            if (sounds.ReducedOptions(group))
                sounds.StopMusic();
            else
                sounds.StopSfx(data.Id);
        }

        // A group that is not among this model's own answers false, even if its id would match.
        public bool IsAnyPlaying(GroupSetup group) => sounds.Data.AudioGroups.Contains(group) && sounds.IsAnyPlaying(group.Id);
        public bool HasAnyAudio() => sounds.Data.AudioGroups is [{ Audios.Count: > 0 }, ..];

        /// <summary>Music knows fewer options than effects.</summary>
        public bool ReducedOptions(AudioData data) => sounds.GetAudioGroup(data) is { } group && sounds.ReducedOptions(group);
    }
}
