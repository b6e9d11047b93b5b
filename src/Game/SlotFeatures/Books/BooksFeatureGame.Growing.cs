using Velmarin.Game.SlotEngine;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

// The chosen symbol grows over its reels and pays there.
public sealed partial class BooksFeatureGame
{
    private const float CellSeconds = 0.3f;

    private Vector2IntSer Size => engine.SlotData.SlotStettings.Size;

    /// <summary>Shows what the outcome's grid grows to; nothing when it is on too few reels to pay.</summary>
    private IEnumerator<Wait> FillFeatureWins()
    {
        if (BooksFeatureGameUtils.CreatePrototype(Size, engine.LastPrototype, _featureSymbol, grown) < m_SymbolMinOccurance)
            yield break;
        Play(Sounds.FeatSymbolCink); // once for all that turn together
        for (var reel = 0; reel < Size.x; reel++)
        {
            for (var row = Size.y - 1; row >= 0; row--)
            {
                if (ShowsSymbol(reel, row))
                    DoplnFeatureSymbol(engine.GetValecItemScript(new(reel, row)));
            }
        }

        yield return Wait.Seconds(CellSeconds);
        for (var reel = 0; reel < Size.x; reel++)
        {
            if (grown.SymbolTypes[reel * Size.y] != _featureSymbol)
                continue;
            for (var row = Size.y - 1; row >= 0; row--)
            {
                if (ShowsSymbol(reel, row))
                    continue;
                Play(Sounds.FeatSymbolCink);
                DoplnFeatureSymbol(engine.GetValecItemScript(new(reel, row)));
                yield return Wait.Seconds(CellSeconds);
            }

            OnReelGrown.Dispatch(reel);
        }

        yield return Wait.Seconds(CellSeconds); // the last reel flashes up before the shade comes
    }

    /// <summary>The growing symbol pays on all lines, also with gaps.</summary>
    private IEnumerator<Wait> SpocitajFeatureVyhru()
    {
        var outcome = engine.LastPrototype;
        winLines.Clear();
        if (BooksFeatureGameUtils.CreatePrototype(Size, outcome, _featureSymbol, grown) >= m_SymbolMinOccurance)
            BooksFeatureGameUtils.GetWinLines(Size, grown, _featureSymbol, engine.Lines, engine.SlotData.SymbolPayTables!, winLines);
        engine.Book.Promise(CountRest()); // the lines take its place
        return AddWins(winLines);
    }

    /// <summary>What the spins to come will pay.</summary>
    private long CountRest()
    {
        var bets = 0f;
        foreach (var outcome in sequence)
            bets += outcome.BetWinMultiplier + outcome.GetParameter(_featureSymbol);
        return BetShare.Coins(engine.Bet, bets);
    }

    private void DoplnFeatureSymbol(DefaultCylinderItem cell)
    {
        cell.SetType(_featureSymbol, ModuleType.FeatureGame);
        cell.SetIsDisabled(false, -1);
    }

    private void MarkGrowingSymbol()
    {
        foreach (var reel in engine.Cylinders)
        {
            foreach (var cell in reel._valecItems)
            {
                if (cell.Type == _featureSymbol)
                    cell.SetType(_featureSymbol, ModuleType.FeatureGame);
            }
        }
    }

    private bool ShowsSymbol(int reel, int row) => engine.LastPrototype.SymbolTypes[reel * Size.y + row] == _featureSymbol;
}
