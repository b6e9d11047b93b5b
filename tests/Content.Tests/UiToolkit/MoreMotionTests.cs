namespace Velmarin.Content.Tests.UiToolkit;

public sealed class MoreMotionTests
{
    [Theory]
    [InlineData(MoreMotionPage.Path)]
    [InlineData(LinesPage.Path)]
    public void What_moves_by_itself_allocates_nothing(string page)
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        driver.World.Resources.Load<Template>(page)!.Create();
        driver.RunSeconds(8);

        Assert.Equal(0, Allocations.InFrames(driver.World, 30));
    }
}
