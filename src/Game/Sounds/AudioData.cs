namespace Velmarin.Game.Sounds;

/// <summary>What an entry does to the sounds of its own group.</summary>
public enum EAudioCutType
{
    None = 0,
    CutOthers = 1,
    CutMyself = 2,
}

/// <summary>One sound of the definitions.</summary>
public sealed class AudioData
{
    /// <summary>Code plays it by this id.</summary>
    public string Id { get; set; } = "";
    public string Name { get; set; } = "";

    /// <summary>None: loaded from <see cref="AudioUrl"/>.</summary>
    public Sound? Audio { get; set; }
    public string AudioUrl { get; set; } = "";
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;

    /// <summary>Seconds before an effect starts.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds after which an effect is stopped; 0 = never.</summary>
    public float TTL { get; set; }

    /// <summary>Effects only: music always loops.</summary>
    public bool Looping { get; set; }

    /// <summary>Effects only.</summary>
    public Reverb Reverb { get; set; }
    public EAudioCutType CutType { get; set; }
}
