namespace Velmarin.Content.Tests.SlotEngine;

[Collection(nameof(Velmarin.Tests.Alone))]
public sealed class FrameMemoryTests
{
    [Fact]
    public void Running_reels_and_a_shown_win_need_no_memory()
    {
        using var game = new MachineGame("sizzling");
        game.Plan(1, 3, 2, 1, 4, 3, 1, 5, 2, 2, 3, 4, 5, 2, 3);
        for (var spin = 0; spin < 3; spin++) // the first ones fill pools
        {
            game.Engine.SpinButtonClick();
            game.Driver.RunSeconds(0.2);
            var reels = MostInFrames(game.Driver, 20);
            game.Driver.RunUntil(() => game.Driver.Find("Line") is not null).Run(40);
            var win = MostInFrames(game.Driver, 10);
            if (spin == 2)
                Assert.Equal((0, 0), (reels, win));
            game.RunTo(state: 5);
            game.Engine.SpinButtonClick();
            game.RunTo(state: 0);
            game.Driver.RunSeconds(3); // coins fly for a while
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
