using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

public sealed class BooksFeatureGameData : FeatureGameData
{
    /// <summary>The first one is the book, whose count marks the outcomes that start the feature.</summary>
    public FeatureSymbol[] FeatureSymbols = [];

    public override bool HasStarts => true;

    public override bool IsStart(WinPrototypeVo outcome) =>
        BooksFeatureGameUtils.IsStartingPrototype(outcome, FeatureSymbols[0].Type, FeatureSymbols[0].MinOccurance);

    public override WinPrototypeVo? PickStart(WinPrototypes.SlotData data, RandomSource random, out float target) =>
        BooksFeatureStart.Pick(data, random, out target);
}

/// <summary>So many cells of a symbol start the feature.</summary>
public sealed class FeatureSymbol
{
    public int Type;
    public int MinOccurance;
}
