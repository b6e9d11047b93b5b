/*
 * Checks how AlignFormater places the children of a row and how MarginFormater widens the room of
 * one child. Make builds a parent with sized children, and the formater is added last, when sizes,
 * margins and active flags are set. No frame runs before the positions are read.
 */
using System.Numerics;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Tests.UiToolkit;

public sealed class FormaterTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// The shown items take 100 + 50 + 100 and two gaps of 10, so 270 of 400. The first centre lies
    /// at 50 when aligned left, at 50 + 65 in the middle and at 50 + 130 on the right.
    /// </summary>
    [Theory]
    [InlineData(0, 50, 135, 220)]
    [InlineData(1, 115, 200, 285)]
    [InlineData(2, 180, 265, 350)]
    [InlineData(3, 0, 0, 0)] // stays
    public void A_row_is_aligned_within_its_room(int align, float first, float second, float third)
    {
        var row = Make(new(400, 40), new(100, 20), new(50, 20), new(70, 20), new(100, 20));
        // A hidden child takes neither width nor a gap, so the last item moves up to second + 85.
        row.Children[2].Active = false;
        row.Add(new AlignFormater { _Align = align, _Space = 10 });
        // Local positions count from the parent's middle, hence 200 less than from its left edge.
        var left = align > 2 ? 0 : -200;

        Assert.Equal([first + left, second + left, third + left], Shown(row).Select(item => item.LocalPosition.X));
    }

    [Fact]
    public void Margins_keep_neighbours_away()
    {
        var row = Make(new(400, 40), new(100, 20), new(100, 20));
        row.Children[1].Add(new MarginFormater { _Left = 20, _Right = 30 });
        row.Add(new AlignFormater { _Align = 0, _CenterAlign = true, _ShiftY = -15 });

        // The second item begins at -100, goes 20 further for its margin and has its centre 50
        // beyond that, at -30.
        Assert.Equal([new(-150, 5, 0), new(-30, 5, 0)], Shown(row).Select(item => item.LocalPosition));
    }

    private static List<SceneObject> Shown(SceneObject parent) => [.. parent.Children.ToArray().Where(item => item.Active)];

    private SceneObject Make(Vector2 size, params Vector2[] items)
    {
        var parent = driver.World.Scene.Create("Parent");
        parent.AddRect().SetSize(size.X, size.Y);
        foreach (var item in items)
            parent.Child("Item").AddRect().SetSize(item.X, item.Y);
        return parent;
    }
}
