namespace Velmarin.Game.Sounds;

/// <summary>How the sounds of a group are played.</summary>
public enum EAudioGroupType
{
    Sfx = 0,

    /// <summary>Another sound of the group may stand in for the one asked for.</summary>
    SfxRandom = 1,
    Music = 2,
    MusicRandom = 3,
}

/// <summary>All sounds that code plays by id. An id that stands twice means the first.</summary>
public sealed class SoundDefinitionsSo
{
    public IReadOnlyList<GroupSetup> AudioGroups { get; init; } = [];
}

/// <summary>Sounds that are played alike; cut rules work within a group.</summary>
public sealed class GroupSetup
{
    public string Id { get; init; } = "";
    public string Name { get; init; } = "";
    public EAudioGroupType Type { get; init; }

    /// <summary>What is turned down while one of them plays.</summary>
    public Duck Ducking { get; init; }
    public float DuckingVolume { get; init; } = 1;

    /// <summary>For which part of its length.</summary>
    public float DuckingPart { get; init; } = 1;
    public IReadOnlyList<AudioData> Audios { get; init; } = [];
}

/// <summary>An effect that was started and whose end was not reported yet.</summary>
public sealed class PlayingSourceVo
{
    public required string Id { get; init; }
    public SoundHandle Source { get; set; }

    /// <summary>The frame in which it was started.</summary>
    public required long Frame { get; init; }

    /// <summary>Seconds left; 0 = no limit.</summary>
    public float TTL { get; set; }
}
