/*
 * Plays or stops sounds through SoundModelNew when the base class SoundTrigger calls Act. PlayMe
 * and StopMe are public too, and a direct call passes by the condition and the HasSound check.
 * Without a SoundModelNew instance nothing is played or stopped.
 */
using Velmarin.Game.Sounds;
using Velmarin.Later.Sounds;

namespace Velmarin.Later.Screens;

/// <summary>Plays its sounds when triggered: all, or one at random.</summary>
public sealed class PlaySound : SoundTrigger
{
    public enum EPlaySoundVariant
    {
        Normal = 0,
        NormalRandom = 1,
    }

    public EPlaySoundVariant PlayType { get; init; }
    public IReadOnlyList<PlaySoundData> Data { get; init; } = [];

    private protected override bool HasSound => Data.Count > 0;

    public void PlayMe()
    {
        // Drawing an index needs a filled list; HasSound sees to that for triggered calls, a
        // direct caller must do so himself.
        if (PlayType == EPlaySoundVariant.NormalRandom)
            Play(Data[World.Current.EffectRandom.Int(0, Data.Count)]);
        else
            Data.ToList().ForEach(Play);
    }

    private protected override void Act() => PlayMe();

    private static void Play(PlaySoundData data)
    {
        // Without Customize only the id counts, and other settings in Sound are ignored.
        if (data.Customize)
            SoundModelNew.Instance?.Play(data.Sound);
        else
            SoundModelNew.Instance?.Play(data.Sound.Id);
    }
}

/// <summary>A sound by its id, or as it is set up here.</summary>
public sealed class PlaySoundData
{
    public required AudioData Sound { get; init; }
    public bool Customize { get; init; }
}

/// <summary>Stops its sound when triggered.</summary>
public sealed class StopSound : SoundTrigger
{
    public AudioData? Audio { get; init; }

    private protected override bool HasSound => Audio is not null;

    /// <summary>
    /// A direct call needs Audio to be set.
    /// </summary>
    public void StopMe() => SoundModelNew.Instance?.StopAudio(Audio!);

    private protected override void Act() => StopMe();
}
