using Velmarin.Game.SlotEngine;

namespace Velmarin.Content.Tests.Machines;

public sealed class MachineMotionTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });
    private readonly MasterEngine engine;

    public MachineMotionTests()
    {
        engine = MachineStand.Open("Sizzling");
        driver.Run(5);
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Reels_land_in_an_even_rhythm()
    {
        var landings = new List<long>();
        engine.OnCylinderStop.Add(_ => landings.Add(World.Current.Clock.FrameNumber));
        engine.SpinButtonClick();
        driver.RunUntil(() => landings.Count == 5);
        Assert.All(landings.Zip(landings.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 17, 19));
    }

    [Fact]
    public void The_shade_goes_with_the_plates_of_the_winners()
    {
        var shade = engine.Object.GetInChildren<WinShade>()!.Shade;
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [1, 4, 2, 6, 1, 2, 1, 5, 3, 3, 7, 4, 8, 6, 2] }; // three in a line
        engine.SpinButtonClick();
        driver.RunUntil(() => shade.Color.A > 0.3f);
        driver.RunUntil(() => !engine.IsCountingWin);
        Assert.Equal(0, shade.Color.A);
    }
}
