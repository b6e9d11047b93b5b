namespace Velmarin.Game.App;

// What the definitions hold, and the sounds behind them.
public sealed partial class SoundModelNew
{
    public AudioData? GetAudio(string audioId)
    {
        foreach (var group in Data.AudioGroups)
        {
            foreach (var audio in group.Audios)
            {
                if (audio.Id == audioId)
                    return audio;
            }
        }

        return null;
    }

    /// <summary>The first group that holds an entry with the same id.</summary>
    public GroupSetup? GetAudioGroup(AudioData data)
    {
        foreach (var group in Data.AudioGroups)
        {
            foreach (var audio in group.Audios)
            {
                if (audio.Id == data.Id)
                    return group;
            }
        }

        return null;
    }

    public List<string> GetAudioIds() => [.. Data.AudioGroups.SelectMany(GetAudioIds)];
    public List<string> GetAudioIds(GroupSetup group) => [.. group.Audios.Select(audio => audio.Id)];
    public bool HasAnyAudio() => Data.AudioGroups is [{ Audios.Count: > 0 }, ..];

    /// <summary>Music knows fewer options than effects.</summary>
    public bool ReducedOptions(AudioData data) => GetAudioGroup(data) is { } group && ReducedOptions(group);
    public bool ReducedOptions(GroupSetup group) => group.Type is EAudioGroupType.Music or EAudioGroupType.MusicRandom;

    /// <summary>Looked up once; a missing one stays missing.</summary>
    public Sound? GetAudioClip(AudioData data)
    {
        if (!AudioCache.TryGetValue(data.Id, out var clip))
            AudioCache[data.Id] = clip = PreloadAudio(data);
        return clip;
    }

    public Sound? PreloadAudio(AudioData data) => data.Audio ?? (data.AudioUrl.Length > 0 ? World.Current.Resources.Load<Sound>(data.AudioUrl) : null);
}
