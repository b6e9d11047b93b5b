/*
 * Checks how AlignFormaterVertical stacks the children of a rect and answers the height they take.
 * Make builds the parent with its items, and Shown picks the active ones in order.
 */
using System.Numerics;
using Velmarin.Later.UiToolkit;

namespace Velmarin.Later.Tests.UiToolkit;

public sealed class FormaterTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_column_answers_its_height()
    {
        var column = Make(new(200, 300), new(60, 100), new(60, 50));
        var formater = column.Add(new AlignFormaterVertical { _Space = 10, _AlignHorizontal = 2 });

        // Heights 100 + 50 and one gap of 10 make 160, centred from 80 to -80. The item centres
        // are 80 - 50 = 30 and -80 + 25 = -55; x is 100 - 30 = 70, at the right edge.
        Assert.Equal(160, formater.RefreshPosition());
        Assert.Equal([new(70, 30, 0), new(70, -55, 0)], Shown(column).Select(item => item.LocalPosition));
        formater._AlignVertical = 3;
        column.Children[0].Active = false;
        // The hidden item costs neither height nor gap. The other keeps its -55 instead of moving
        // to the centre at 0.
        Assert.Equal(50, formater.RefreshPosition());
        Assert.Equal(-55, column.Children[1].LocalPosition.Y);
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
