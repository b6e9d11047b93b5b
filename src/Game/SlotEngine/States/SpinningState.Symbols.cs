/*
 * Chooses the symbols the reels show and those that pass by. SetupCylinders takes the final cells
 * from the prototype, draws the rest by chance, lets the feature game and then the collecting
 * change the set-ups, and hands them to the reels; ShowAnyLoser also puts a losing outcome
 * straight into the cells. The draws keep to the symbols allowed on a reel, and retry when a
 * OncePerColumn symbol would come too near its like.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotEngine;

// What the reels show: the outcome, and chance symbols that pass by.
public sealed partial class SpinningState
{
    private const int MostTries = 100; // with few symbols that fit, one of them may come twice after all
    private const int ChanceOfChange = 90;

    private readonly List<Symbol> candidates = [];
    /// <summary>
    /// The type that passed by last, on whichever reel, or -1 before the first one.
    /// </summary>
    private int prewRandomType = -1;

    private void ShowAnyLoser()
    {
        var losers = engine.SlotData.LosePrototypes;
        SetupCylinders(losers[World.Current.EffectRandom.Int(0, losers.Count)]);
        for (var i = 0; i < engine.Cylinders.Count; i++)
        {
            // Read after SetupCylinders, since a plug-in may have put another array in place. With
            // three rows the outcome goes into cells 1 to 3, between a chance symbol in cell 0 and
            // LastItem in the last cell.
            var (cells, setup) = (engine.Cylinders[i]._valecItems, cylindersSetup[i]);
            for (var row = 0; row < Rows; row++)
                cells[row + 1].SetType(setup.FinalItems[row].ItemType);
            cells[0].SetType(GetRandomType(i).Type);
            cells[^1].SetType(setup.LastItem.ItemType);
        }
    }

    /// <summary>Hands the reels an outcome with all that passes by before it; the plug-ins may change both.</summary>
    public void SetupCylinders(WinPrototypeVo prototype)
    {
        for (var reel = 0; reel < cylindersSetup.Length; reel++)
        {
            var setup = cylindersSetup[reel];
            setup.FinalItems.Clear();
            // SymbolTypes runs reel by reel: with three rows, reel 2 and row 1 are at 2 * 3 + 1 =
            // 7. The final cells must be complete before the draws below, which are checked
            // against them.
            for (var row = 0; row < Rows; row++)
                setup.FinalItems.Add(new(prototype.SymbolTypes[reel * Rows + row]));
            setup.LastItem = new(GetRandomLastType(reel));

            setup.RotateItems.Clear();
            var timing = spinningSetup.CylindersSetup[reel];
            // Cells that pass in the reel's time, rounded up, and one more: at the usual 9 a
            // second the first reel needs 0.6 * 9 = 5.4, so 7, and the third 10.8, so 12. Upward
            // speeds are negative, hence Abs.
            var total = (int)MathF.Ceiling(timing.Duration(reel) * Math.Abs(timing.Speed)) + 1;
            for (var i = 0; i < total; i++)
                setup.RotateItems.Add(GetRandomRotatedType(reel, setup, total));
        }

        if (featureGame is not null)
            cylindersSetup = featureGame.SolveCylinderSetups(cylindersSetup);
        // Works on what the feature game returned, so its changes come on top.
        if (collecting is not null)
            cylindersSetup = collecting.SolveCylinderSetup(cylindersSetup);
        for (var reel = 0; reel < engine.Cylinders.Count; reel++)
        {
            engine.Cylinders[reel].SetRotateItems(cylindersSetup[reel].RotateItems);
            engine.Cylinders[reel].SetFinalItems(cylindersSetup[reel].FinalItems, cylindersSetup[reel].LastItem);
        }
    }

    private Symbol GetRandomType(int reel)
    {
        candidates.Clear();
        foreach (var symbol in engine.GraphicSo.Symbols.Data)
        {
            if (symbol.IncludeInColumns[reel])
                candidates.Add(symbol);
        }

        // Needs at least one symbol that is allowed on the reel.
        return candidates[World.Current.EffectRandom.Int(0, candidates.Count)];
    }

    private int GetRandomLastType(int reel)
    {
        var finals = cylindersSetup[reel].FinalItems;
        var symbol = GetRandomType(reel);
        // The search starts at row 1, because row 0 is a full window away from the last cell and
        // not seen together with it.
        for (var tries = 0; tries < MostTries && symbol.Rule == ESymbolRule.OncePerColumn && Stands(finals, symbol.Type, 1, finals.Count); tries++)
            symbol = GetRandomType(reel);
        return symbol.Type;
    }

    private DefaultCylinder.CylinderItemSetting GetRandomRotatedType(int reel, CylinderSetup setup, int total)
    {
        // Of the numbers 0 to 99, those from 90 on repeat the last symbol, one time in ten; the
        // repeat still has to pass IsTooNear.
        var repeats = prewRandomType >= 0 && World.Current.EffectRandom.Int(0, 100) >= ChanceOfChange;
        var symbol = repeats ? engine.GetSymbol(prewRandomType) : GetRandomType(reel);
        for (var tries = 0; tries < MostTries && IsTooNear(symbol, reel, setup, total); tries++)
            symbol = GetRandomType(reel);
        prewRandomType = symbol.Type;
        return new(symbol.Type);
    }

    /// <summary>Whether a symbol that comes once on a reel would be seen together with another one of its kind.</summary>
    private bool IsTooNear(Symbol symbol, int reel, CylinderSetup setup, int total)
    {
        if (symbol.Rule != ESymbolRule.OncePerColumn)
            return false;
        var next = setup.RotateItems.Count;
        // The first passing cells follow those already on the reel: with three rows, the first is
        // compared with cells 0 to 2, the third with cell 2, the fourth with none.
        for (var place = next - Rows; place < 0; place++)
        {
            if (engine.Cylinders[reel]._valecItems[Rows + place].Type == symbol.Type)
                return true;
        }

        // Looks back over the last Rows passing cells and, near the end, ahead to the final ones
        // within the same distance. With three rows and a total of 7, place 4 is checked against
        // the first final cell and place 6 against all three.
        return Stands(setup.RotateItems, symbol.Type, Math.Max(0, next - Rows), next)
            || (next >= total - Rows && Stands(setup.FinalItems, symbol.Type, 0, Math.Min(next + Rows - total + 1, setup.FinalItems.Count)));
    }

    private static bool Stands(List<DefaultCylinder.CylinderItemSetting> items, int symbol, int from, int end)
    {
        // The end is exclusive, and an empty range finds nothing, so the first draw on a cleared
        // list is fine.
        for (var i = from; i < end; i++)
        {
            if (items[i].ItemType == symbol)
                return true;
        }

        return false;
    }
}
