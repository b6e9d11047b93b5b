namespace Velmarin.Game.Sounds;

// What the definitions hold, and the sounds behind them.
public sealed partial class SoundModelNew
{
    public AudioData? GetAudio(string audioId) =>
        Data.AudioGroups.SelectMany(group => group.Audios).FirstOrDefault(audio => audio.Id == audioId);

    /// <summary>The first group that holds an entry with the same id.</summary>
    public GroupSetup? GetAudioGroup(AudioData data) =>
        Data.AudioGroups.FirstOrDefault(group => group.Audios.Any(audio => audio.Id == data.Id));

    public List<string> GetAudioIds() => [.. Data.AudioGroups.SelectMany(GetAudioIds)];
    public List<string> GetAudioIds(GroupSetup group) => [.. group.Audios.Select(audio => audio.Id)];
    public bool ReducedOptions(GroupSetup group) => group.Type is EAudioGroupType.Music or EAudioGroupType.MusicRandom;

    /// <summary>Looked up once; a missing one stays missing.</summary>
    public Sound? GetAudioClip(AudioData data)
    {
        if (AudioCache.TryGetValue(data.Id, out var clip))
            return clip;
        AudioCache[data.Id] = clip = PreloadAudio(data);
        if (clip is null)
            World.Current.Log.Error($"The sound {data.Id} has no file {data.AudioUrl}.");
        return clip;
    }

    /// <summary>A random sound of the group with that name.</summary>
    public Sound? GetClipOfGroup(string name) =>
        Data.AudioGroups.FirstOrDefault(group => group.Name == name) is { Audios.Count: > 0 } group ? GetAudioClip(AnyOf(group)) : null;

    public Sound? PreloadAudio(AudioData data) => data.Audio ?? (data.AudioUrl.Length > 0 ? World.Current.Resources.Load<Sound>(data.AudioUrl) : null);
}
