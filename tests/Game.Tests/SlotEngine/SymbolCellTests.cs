/*
 * Checks which animation entry a DefaultCylinderItem picks for a winning line, and when its lights
 * go on. Make builds a cell in the driver's scene with the given entries. One test reads the
 * choice from the entry's Duration alone, the other runs frames and watches an object switch on
 * and off.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Slots;
using AnimType = Velmarin.Game.SlotEngine.CylinderItemAnimData.AnimType;

namespace Velmarin.Game.Tests.SlotEngine;

public sealed class SymbolCellTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    // A win of so many bets with a factor of wilds; the answer is the entry's duration.
    [Theory]
    [InlineData(5, 3, 1, 1)]
    [InlineData(5, 10, 1, 2)] // the greatest that isn't too great
    [InlineData(5, 10, 4, 3)] // made for that factor
    [InlineData(5, 10, 2, 9)] // none made for it: the entries for all symbols
    [InlineData(6, 10, 1, 9)]
    public void The_most_fitting_animation_counts(int symbol, float win, float joker, float expected)
    {
        // The PreAnim and Collecting entries are traps: their 9 lies closer to a win of 10 than 5
        // does, so a choice that ignored type or module would answer 7. Both entries without a
        // symbol last 9, one for the plain factor and one for a factor of 2.
        var cell = Make(
            new() { SymbolType = 5, Duration = 1 },
            new() { SymbolType = 5, WinMultiplier = 5, Duration = 2 },
            new() { SymbolType = 5, WinMultiplier = 20, Duration = 8 },
            new() { SymbolType = 5, JokerMultiplier = 4, Duration = 3 },
            new() { SymbolType = 5, AnimationType = AnimType.PreAnim, WinMultiplier = 9, Duration = 7 },
            new() { SymbolType = 5, Module = ModuleType.Collecting, WinMultiplier = 9, Duration = 7 },
            new() { Duration = 9 },
            new() { JokerMultiplier = 2, Duration = 9 });
        var line = new WinLineVo { _symbolType = symbol, _betWinMultiplier = win, _jokerMultiplier = joker, _winningPositions = [new(0, 0), new(1, 0), new(2, 0)] };
        // Each winning position adds 0.2 s to the entry's own time, as the cells start one after
        // another: three positions make 0.6, so an entry of 2 gives 2.6.
        Assert.Equal(expected + 3 * 0.2f, cell.GetAnimationDuration(line), 0.001f);
    }

    [Fact]
    public void Cells_of_a_line_light_up_one_after_another()
    {
        var light = new SceneObject("Light") { Active = false };
        var cell = Make(new CylinderItemAnimData { Animations = [new(light)] });
        light.SetParent(cell.Object);
        // Order 2 means a wait of 2 * 0.2 = 0.4 s, so the light is still off at 0.35 and on at
        // 0.45.
        cell.Animate(new WinLineVo { _betWinMultiplier = 1 }, itemOrder: 2, Rgba.White);
        driver.RunSeconds(0.35);
        Assert.False(light.Active);
        driver.RunSeconds(0.1);
        Assert.True(light.Active);
        // A reset has to undo both sides: the animation's object goes off and the plain symbol
        // shows again.
        cell.ResetAnimation();
        Assert.False(light.Active);
        Assert.True(cell.DefaultImage.Object.Active);
    }

    private DefaultCylinderItem Make(params CylinderItemAnimData[] animations)
    {
        var root = driver.World.Scene.Create("Cell");
        return root.Add(new DefaultCylinderItem { DefaultImage = root.Child("Symbol").Add<ImageGraphic>(), DefaultImages = [], AnimObjects = [.. animations] });
    }
}
