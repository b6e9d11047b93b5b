/*
 * Checks the four bands that RectView lays around a spot, and which taps the spot, the bands and
 * the objects below receive. The tests create the bands and the click area first and set the
 * rectangle afterwards.
 */
using System.Numerics;
using Velmarin.Game.Tutorial;

namespace Velmarin.Game.Tests.Lobby;

public sealed class RectViewTests
{
    /// <summary>
    /// The screen is 540 by 960 around a centre of 0, and a spot is given by its centre. In the
    /// second row it spans -50 to 150 across, so the right band runs from 150 to 270: 120 wide,
    /// centred at 210. The side bands are only as high as the spot.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 100, 50, "540x455 at 0,252.5", "540x455 at 0,-252.5", "220x50 at -160,0", "220x50 at 160,0")]
    [InlineData(50, -100, 200, 100, "540x530 at 0,215", "540x330 at 0,-315", "220x100 at -160,-100", "120x100 at 210,-100")]
    public void Bands_fill_the_screen_around_the_spot(float x, float y, float width, float height, string top, string bottom, string left, string right)
    {
        using var driver = new Driver();
        var view = driver.World.Scene.Create("Spot").Add<RectView>();
        view.CreateBackground();
        view.SetRectangle(new(x, y, width, height));
        Assert.Equal([top, bottom, left, right], new[] { view.Top, view.Bottom, view.Left, view.Right }.Select(Place));
    }

    [Fact]
    public void Only_taps_on_the_spot_count_and_none_reaches_what_lies_below()
    {
        using var driver = new Driver();
        var (taps, below) = (0, 0);
        var area = driver.World.Scene.Create("Below").Add(new ClickArea { Size = new(540, 960) });
        area.Pressed.Add(() => below++);
        var view = driver.World.Scene.Create("Spot").Add<RectView>();
        view.CreateBackground();
        view.CreateClickAbleArea();
        view.SetRectangle(new(0, 0, 100, 50));
        view.VIEW_PORT_CLICK.Add(() => taps++);
        driver.Run();

        // The spot reaches 50 to each side, so the first tap hits it and the second lands on the
        // right band, which swallows it.
        driver.Tap(new Vector2(40, 20)).Tap(new Vector2(60, 0));
        Assert.Equal((1, 0), (taps, below));

        // After the redraw without the block, the same tap goes through to the area below.
        view._MouseBlock = false;
        view.RedrawBackground();
        driver.Tap(new Vector2(60, 0));
        Assert.Equal((1, 1), (taps, below));
    }

    private static string Place(SceneObject? band) =>
        FormattableString.Invariant($"{band!.LocalScale.X}x{band.LocalScale.Y} at {band.LocalPosition.X},{band.LocalPosition.Y}");
}
