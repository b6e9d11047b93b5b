namespace Velmarin.Game.SlotEngine;

/// <summary>A machine's sounds, by their ids in the sound model. An empty id is silent.</summary>
public class MasterEngineAudioData
{
    public SoundId SoundtrackMusic = new();

    /// <summary>While a win waits to be collected.</summary>
    public SoundId CollectMusic = new();
    public SoundId CollectSound = new();

    /// <summary>Runs as long as the reels do.</summary>
    public SoundId SpinSound = new();

    /// <summary>One reel comes to rest.</summary>
    public SoundId SpinStopSound = new();

    /// <summary>Before the window of a big win.</summary>
    public SoundId BigWinPreAnim = new();

    public sealed class SoundId
    {
        public string Id = "";

        public static implicit operator SoundId(string id) => new() { Id = id };
    }
}

/// <summary>The sounds of a feature game; features add their own.</summary>
public class FeatureAudioData : MasterEngineAudioData;
