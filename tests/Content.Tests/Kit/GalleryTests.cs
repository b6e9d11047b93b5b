/*
 * Turns the gallery's pages until one repeats, counts them, and checks that the graphics own as
 * many textures as before.
 */
namespace Velmarin.Content.Tests.Kit;

public sealed class GalleryTests
{
    [Fact]
    public void Its_pages_can_be_turned_all_around_and_leave_nothing_behind()
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        driver.World.Resources.Load<Template>(GalleryTemplate.Path)!.Create();
        var pages = new HashSet<string>();
        var textures = driver.World.Graphics.OwnedTextures;

        // Add returns false at the first known page, which ends the loop; a page with and without
        // its Sample counts as two.
        while (pages.Add(driver.Object("Page").Children[0].Name + (driver.Find("Sample") is null)))
            driver.Tap("Gallery/Next").RunSeconds(1);

        Assert.Equal(10, pages.Count);
        driver.Tap("Gallery/Next").RunSeconds(0.1);
        Assert.Equal(textures, driver.World.Graphics.OwnedTextures);
    }
}
