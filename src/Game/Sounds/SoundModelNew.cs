using Velmarin.Rules.Cashout;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Sounds;

/// <summary>Plays and stops all sounds and music by their ids, as the player's sound switch allows.</summary>
public sealed partial class SoundModelNew : Component
{
    private readonly Dictionary<string, Sound?> AudioCache = [];
    private readonly Dictionary<string, List<PlayingSourceVo>> GroupPlaying = [];

    /// <summary>Music that was asked for while the sound was off.</summary>
    private (AudioData Data, Action<AudioData>? OnPlayed)? silent;

    /// <summary>None before it is made.</summary>
    public static SoundModelNew? Instance => World.Current.Peek<SoundModelNew>();

    public required SoundDefinitionsSo Data { get; init; }

    /// <summary>The last piece of music that was asked for, heard or not.</summary>
    public AudioData? MusicAskedFor { get; private set; }

    private static AudioMixer Mixer => World.Current.Audio;

    /// <summary>Nothing for an empty id. The callback comes when the sound has ended, stopped or not.</summary>
    public void Play(string? audioId, Action<AudioData>? onPlayed = null)
    {
        if (!string.IsNullOrEmpty(audioId))
            Play(GetAudio(audioId) ?? new AudioData { Id = audioId }, onPlayed);
    }

    public void Play(AudioData? data, Action<AudioData>? onPlayed = null)
    {
        if (data is null || !Object.ActiveInScene)
            return;
        if (GetAudioGroup(data) is not { } group)
        {
            World.Current.Log.Error($"There is no sound {data.Id}.");
            return;
        }

        if (ReducedOptions(group))
            MusicAskedFor = data;
        if (!IsAudioEnabled())
        {
            if (ReducedOptions(group))
                silent = (data, onPlayed);
            return;
        }

        if (ReducedOptions(group))
        {
            var piece = group.Type == EAudioGroupType.Music ? data : AnyOf(group);
            if (GetAudioClip(piece) is { } music)
                Mixer.PlayMusic(music, data.Volume * music.Volume, onPlayed is null ? null : () => onPlayed(data));
        }
        else
        {
            PlayEffect(data, group, onPlayed);
        }
    }

    public void StopMusic()
    {
        silent = null;
        Mixer.StopMusic();
    }

    /// <summary>Stops the first playing effect of that id.</summary>
    public void StopSfx(string id)
    {
        if (Find(id) is { } playing)
            Mixer.Stop(playing.Source);
    }

    public void StopAllSfx()
    {
        foreach (var list in GroupPlaying.Values)
        {
            foreach (var playing in list)
                Mixer.Stop(playing.Source);
        }
    }

    /// <summary>Whether an effect plays; music is never known here.</summary>
    public bool IsPlaying(string audioId) => Find(audioId) is not null;
    public bool IsAnyPlaying(string groupId) => GroupPlaying.TryGetValue(groupId, out var list) && list.Count > 0;

    /// <summary>Playing effects of a group, or of all.</summary>
    public int CountPlaying(GroupSetup? group = null) =>
        GroupPlaying.Sum(pair => group is null || pair.Key == group.Id ? pair.Value.Count : 0);

    public bool IsAudioEnabled() => GameModel.Instance is { _GameState.IsAudioEnabled: true };

    /// <summary>Brings the mixer in line with the switch.</summary>
    public void CheckAudioEnabled()
    {
        if (GameModel.Instance is { } model)
            Mixer.Muted = !model._GameState.IsAudioEnabled;
    }

    /// <summary>The player turns the sound on or off. What plays goes on unheard; music that should have begun meanwhile does so now.</summary>
    public void SwitchAudio()
    {
        var state = GameModel.Instance._GameState;
        state.IsAudioEnabled = !state.IsAudioEnabled;
        GameModel.Instance.MarkChanged();
        QelDataManager.Instance.IsSound = state.IsAudioEnabled;
        CheckAudioEnabled();
        if (!state.IsAudioEnabled || silent is not { } music)
            return;
        silent = null;
        Play(music.Data, music.OnPlayed);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        if (Instance is null)
            World.Current.Set(this);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        CheckAudioEnabled();
        Play(SoundIds.LobbyMusic);
    }

    protected override void Step()
    {
        var delta = (float)World.Current.Clock.Delta;
        foreach (var list in GroupPlaying.Values)
        {
            foreach (var playing in list)
            {
                if (playing.TTL <= 0)
                    continue;
                playing.TTL -= delta;
                if (playing.TTL <= 0)
                    Mixer.Stop(playing.Source);
            }
        }
    }

    private void PlayEffect(AudioData data, GroupSetup group, Action<AudioData>? onPlayed)
    {
        if (!GroupPlaying.TryGetValue(group.Id, out var tracked))
            GroupPlaying[group.Id] = tracked = [];
        var frame = World.Current.Clock.FrameNumber;
        if (onPlayed is null && !data.Looping && tracked.Exists(other => other.Id == data.Id && other.Frame == frame && Mixer.IsPlaying(other.Source)))
            return; // twice in one frame is only louder
        if (data.CutType == EAudioCutType.CutMyself && tracked.Count > 0)
            return;
        if (data.CutType == EAudioCutType.CutOthers)
            tracked.ForEach(other => Mixer.Stop(other.Source));
        if (GetAudioClip(group.Type == EAudioGroupType.SfxRandom ? AnyOf(group) : data) is not { } clip)
            return;

        var playing = new PlayingSourceVo { Id = data.Id, Frame = frame, TTL = data.TTL > 0 ? data.TTL + data.Delay : 0 };
        tracked.Add(playing);
        var options = new SoundOptions
        {
            Loop = data.Looping,
            Delay = data.Delay,
            Volume = data.Volume * clip.Volume,
            Pitch = data.Pitch,
            Duck = group.Ducking,
            DuckVolume = group.DuckingVolume,
            DuckPart = group.DuckingPart,
            Reverb = data.Reverb,
        };
        playing.Source = Mixer.Play(clip, options, () =>
        {
            tracked.Remove(playing);
            onPlayed?.Invoke(data);
        });
    }

    private PlayingSourceVo? Find(string id)
    {
        foreach (var list in GroupPlaying.Values)
        {
            if (list.Find(playing => playing.Id == id) is { } found)
                return found;
        }

        return null;
    }

    private static AudioData AnyOf(GroupSetup group) => group.Audios[World.Current.EffectRandom.Int(0, group.Audios.Count)];
}
