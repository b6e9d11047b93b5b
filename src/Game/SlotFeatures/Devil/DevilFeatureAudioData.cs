using Velmarin.Game.SlotEngine;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The sounds of the duel.</summary>
public sealed class DevilFeatureAudioData : FeatureAudioData
{
    public SoundId DevilHit = new();
    public SoundId DevilKill = new();
    public SoundId DiceAnimation = new();

    /// <summary>A die touches the table.</summary>
    public SoundId DiceLanding = new();
    public SoundId DiceCount = new();
    public SoundId DiceDraw = new();
    public SoundId DiceLoose = new();
    public SoundId DiceWin = new();

    /// <summary>The devil laughs.</summary>
    public SoundId Hohoho = new();

    /// <summary>The duel begins.</summary>
    public SoundId FeatureGame = new();
}
