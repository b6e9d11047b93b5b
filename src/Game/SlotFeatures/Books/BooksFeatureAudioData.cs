using Velmarin.Game.SlotEngine;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The sounds of the book feature.</summary>
public sealed class BooksFeatureAudioData : FeatureAudioData
{
    /// <summary>The book shows another symbol.</summary>
    public SoundId BookSymbolRoll = new();

    /// <summary>A cell turns into the growing symbol.</summary>
    public SoundId FeatSymbolCink = new();
    public SoundId FeatureGameStart = new();
}
