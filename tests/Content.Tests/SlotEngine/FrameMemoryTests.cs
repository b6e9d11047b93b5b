using Velmarin.Game.SlotEngine;

namespace Velmarin.Content.Tests.SlotEngine;

public sealed class FrameMemoryTests
{
    [Fact]
    public void Running_reels_and_a_shown_win_need_no_memory()
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        var engine = MachineStand.Open(MachineLooks.Sizzling);
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [1, 4, 7, 6, 7, 2, 7, 5, 3, 3, 7, 1, 8, 6, 2] };
        for (var spin = 0; spin < 3; spin++) // the first ones fill pools
        {
            engine.SpinButtonClick();
            driver.RunSeconds(0.2);
            var reels = MostInFrames(driver, 20);
            driver.RunUntil(() => driver.Find("Line") is not null).Run(50);
            var win = MostInFrames(driver, 10);
            if (spin == 2)
                Assert.Equal((0, 0), (reels, win));
            driver.RunUntil(() => engine.StateIndex == 5);
            engine.SpinButtonClick();
            driver.RunUntil(() => engine.StateIndex == 0);
        }
    }

    private static long MostInFrames(Driver driver, int frames)
    {
        var most = 0L;
        for (var i = 0; i < frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            driver.World.Frame(1 / 60.0);
            most = Math.Max(most, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return most;
    }
}
