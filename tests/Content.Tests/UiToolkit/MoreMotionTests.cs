/*
 * Checks that the page of self-moving things takes no memory per frame, once eight seconds have
 * let its start pass.
 */
namespace Velmarin.Content.Tests.UiToolkit;

public sealed class MoreMotionTests
{
    [Fact]
    public void What_moves_by_itself_allocates_nothing()
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        driver.World.Resources.Load<Template>(MoreMotionPage.Path)!.Create();
        driver.RunSeconds(8);

        Assert.Equal(0, Allocations.InFrames(driver.World, 30));
    }
}
