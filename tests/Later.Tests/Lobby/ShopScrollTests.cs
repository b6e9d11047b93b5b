/*
 * Checks the paging of ShopScrollScript on a list built by hand. Setting Normalized plays the part
 * of the player's release, and a second of running time lets the list settle before page and
 * position are read.
 */
using Velmarin.Later.Lobby;

namespace Velmarin.Later.Tests.Lobby;

/// <summary>Five pages of 100 units.</summary>
public sealed class ShopScrollTests
{
    /// <summary>
    /// Five pages have four steps between them, so page n rests at n / 4. Released at 0.6 the list
    /// stands at step 2.4 and goes back to 2; at 0.63 it stands at 2.52 and goes on to 3.
    /// </summary>
    [Theory]
    [InlineData(0.6f, 2)]
    [InlineData(0.63f, 3)]
    [InlineData(1f, 4)]
    public void A_released_list_stops_at_a_page(float released, int page)
    {
        using var driver = new Driver();
        var view = driver.World.Scene.Create("List");
        view.AddRect().SetSize(100, 50);
        var content = view.Child("Content");
        content.AddRect().SetSize(500, 50);
        var list = view.Add(new ScrollView { Content = content, Horizontal = true });
        var pages = view.Add(new ShopScrollScript
        {
            ScrollView = list,
            ScreenSize = 5,
            NextButton = view.Child("Next").Add<Button>(),
            PreviousButton = view.Child("Previous").Add<Button>(),
        });
        list.Normalized = new(released, 0);
        driver.RunSeconds(1);
        Assert.Equal((page, page / 4f), (pages.Page, MathF.Round(list.Normalized.X, 4)));

        pages.NextButton.Click();
        driver.RunSeconds(1);
        // The last page is 4: a click there changes nothing, and the button is hidden.
        var next = Math.Min(page + 1, 4);
        Assert.Equal((next, next < 4), (pages.Page, pages.NextButton.Object.Active));
    }
}
