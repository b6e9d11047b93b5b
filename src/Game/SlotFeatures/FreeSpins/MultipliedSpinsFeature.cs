using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Free spins that pay by the pay table, perhaps several times as much.</summary>
public abstract class MultipliedSpinsFeature : FreeSpinsFeature
{
    private readonly List<WinLineVo> winLines = [];
    private Queue<WinPrototypeVo> spins = [];

    public override int SpinsLeft => spins.Count;

    protected override int BonusSymbol => Data.BonusSymbolType;

    private MultipliedSpinsGameData Data => (MultipliedSpinsGameData)engine.SlotData.FeatureGameData;
    private float Factor => Data.WinFactor;

    public override WinPrototypeVo? GetPrototype() => spins.TryDequeue(out var next) ? next : null;

    protected override WinPrototypeVo? Draw(float multiplier)
    {
        var start = MultipliedSpins.Start(engine.SlotData, multiplier, World.Current.Random, out var drawn);
        spins = new(drawn);
        return start;
    }

    protected override long CountRest() => MultipliedSpins.Worth(spins, Factor, engine.Bet);

    protected override IEnumerator<Wait> ShowWin()
    {
        engine.CountWins(winLines);
        foreach (var line in winLines)
        {
            line._betWinMultiplier *= Factor;
            line._jokerMultiplier = Factor; // the cells show it
        }

        engine.Book.Promise(CountRest()); // the lines take its place
        return AddWins(winLines);
    }
}

/// <summary>Every win of the free spins counts twice.</summary>
public sealed class DeepSeaFeatureGame : MultipliedSpinsFeature;

public sealed class JewelleryNewFeatureGame : MultipliedSpinsFeature;
