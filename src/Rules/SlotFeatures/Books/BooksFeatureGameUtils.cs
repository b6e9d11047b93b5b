using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>Finds the outcomes that start the book feature and counts what an expanding symbol pays.</summary>
public static class BooksFeatureGameUtils
{
    /// <summary>Reads the stored count of books: only for outcomes of book machines, which all carry it.</summary>
    public static bool IsStartingPrototype(WinPrototypeVo winPrototype, int featureSymbol, int minOccurance) =>
        winPrototype.GetParameter(featureSymbol) >= minOccurance;

    /// <summary>Fills the target with the source's grid, in which each reel that shows the symbol shows nothing else.</summary>
    /// <returns>The number of such reels.</returns>
    public static int CreatePrototype(Vector2IntSer size, WinPrototypeVo winPrototype, int featuredSymbol, WinPrototypeVo newPrototype)
    {
        newPrototype.BetWinMultiplier = 0;
        newPrototype.SymbolTypes.Clear();
        var expanded = 0;
        for (var reel = 0; reel < size.x; reel++)
        {
            var start = reel * size.y;
            var found = winPrototype.SymbolTypes.IndexOf(featuredSymbol, start, size.y) >= 0;
            expanded += found ? 1 : 0;
            for (var row = 0; row < size.y; row++)
                newPrototype.SymbolTypes.Add(found ? featuredSymbol : winPrototype.SymbolTypes[start + row]);
        }

        return expanded;
    }

    /// <summary>Fills the list with the lines that the symbol pays; its reels need not be neighbours.</summary>
    public static void GetWinLines(
        Vector2IntSer size,
        WinPrototypeVo prototype,
        int featuredSymbol,
        List<LineDefinitionVo> linesList,
        List<SymbolPayTable> payTable,
        List<WinLineVo> winLines)
    {
        winLines.Clear();
        var counter = new GridCounter(size, false);
        for (var i = 0; i < linesList.Count; i++)
        {
            var line = new WinLineVo { _lineNumber = i, _symbolType = featuredSymbol };
            for (var reel = 0; reel < size.x; reel++)
            {
                var row = linesList[i].Path[reel];
                if (prototype.SymbolTypes[row + size.y * reel] == featuredSymbol)
                    line._winningPositions.Add(new(reel, row));
            }

            counter.CountLineMultiplier(line, payTable, null);
            if (line._betWinMultiplier > 0)
                winLines.Add(line);
        }
    }
}
