/*
 * Runs two picture effects on one graphic and reads their progress at chosen moments. An effect
 * puts its material on the SpriteGraphic beside it and takes it away when destroyed. The second
 * effect is therefore added after the first has gone.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content.Tests;

public sealed class PictureEffectTests
{
    [Fact]
    public void Effects_run_in_time_and_leave_the_picture_as_it_was()
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        var item = driver.World.Scene.Create("Picture");
        var picture = item.Add<SpriteGraphic>();
        var water = item.Add(new WaterFxOld { _Brightness = 0.5f });
        water.SetBrightnesAnimation(1.5f, 2);
        driver.RunSeconds(0.5);
        // A quarter of the time has passed. An even pace would give 0.75; 0.88 fits a start that
        // is faster, as 0.5 + sin(π/8) = 0.883.
        Assert.Equal(0.88f, water._Brightness, 0.03f);
        Assert.Equal(WaterFxOld.Shader, picture.Material?.Shader);
        driver.RunSeconds(2);
        Assert.Equal(1.5f, water._Brightness);
        water.Destroy();
        driver.Run();
        Assert.Null(picture.Material);

        var fire = item.Add(new DissolveEdgeFxOld());
        fire.AnimateProgress(1, 0, time: 1, delay: 0.5f);
        driver.RunSeconds(0.4);
        // Still in the delay, with the start value already on the material. At 1 second, half of
        // the run that began at 0.5 is over.
        Assert.Equal(1, Progress());
        driver.RunSeconds(0.6);
        Assert.Equal(0.5f, Progress(), 0.05f);
        driver.RunSeconds(1);
        Assert.Equal(0, Progress());

        float Progress() => picture.Material!.GetFloat("_Progress");
    }
}
