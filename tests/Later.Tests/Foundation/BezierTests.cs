/*
 * Checks BezierComplex: reading points along a chain of curves, and keeping nodes and handles
 * together while the chain is edited.
 */
using System.Numerics;
using Velmarin.Later.Foundation;

namespace Velmarin.Later.Tests.Foundation;

public sealed class BezierTests
{
    /// <summary>
    /// The control points are evenly spaced, 0 1 2 3 and then 3 5 7 9, so x grows steadily within a
    /// curve. handlesB leads out of a node and handlesA into it.
    /// </summary>
    private static readonly BezierComplex Line = new()
    {
        nodes = [default, new(3, 0, 0), new(9, 0, 0)],
        handlesA = [default, new(2, 0, 0), new(7, 0, 0)],
        handlesB = [new(1, 0, 0), new(5, 0, 0), default],
    };

    /// <summary>
    /// Each curve gets half of the time, whatever its length: 0.75 is the middle of the second, 3 +
    /// 6 / 2 = 6. Outside 0 to 1 the answer is the zero vector.
    /// </summary>
    [Theory]
    [InlineData(0.25, 1.5)]
    [InlineData(0.5, 3)]
    [InlineData(0.75, 6)]
    [InlineData(1, 9)]
    [InlineData(1.0001, 0)]
    [InlineData(-0.1, 0)]
    public void Points_of_the_chain(float t, float x) => Assert.Equal(x, Line.GetPointAtTime(t).X, 0.0001);

    [Fact]
    public void Handles_go_with_their_node()
    {
        using var driver = new Driver();
        var bezier = new BezierComplex();
        bezier.InsertNode(0, new(1, 0, 0), default, new(2, 0, 0));
        // Inserted at 0, this node pushes the earlier one and its handles to index 1.
        bezier.InsertNode(0, new(9, 0, 0), default, default);
        bezier.MoveNode(new(1, 5, 0), 1);
        Assert.Equal([new(0, 5, 0), new(1, 5, 0), new(2, 5, 0)], new[] { bezier.handlesA[1], bezier.nodes[1], bezier.handlesB[1] });
        bezier.DeleteNode(0);
        Assert.Equal(new Vector3(1, 5, 0), Assert.Single(bezier.nodes));
        driver.Expect("You are  trying to DELETE a node which does not exist. Max node index : 0 . Index wanted : 3");
        bezier.DeleteNode(3);
        driver.Run();
    }
}
