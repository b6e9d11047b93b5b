/*
 * Checks the strip mesh that StrivelRenderer builds from a list of points, and what stays visible
 * when the component is off. The first test pins vertices, triangles and texture coordinates; the
 * second compares a static line with an ordinary one.
 */
using System.Numerics;
using Velmarin.Content;
using Velmarin.Later.UiToolkit;

namespace Velmarin.Later.Tests.UiToolkit;

public sealed class LineTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_line_is_a_strip_with_the_texture_along_it(bool inWorld)
    {
        var on = driver.World.Scene.Create("Line");
        on.LocalPosition = new(100, 0, 0);
        // The object stands at x = 100, so world points starting there and local points starting
        // at 0 must give the same mesh.
        var from = inWorld ? 100 : 0;
        var line = on.Add(new StrivelRenderer
        {
            useWorldSpace = inWorld,
            points = [new() { pos = new(from, 0) }, new() { pos = new(from + 10, 0) }, new() { pos = new(from + 10, 10) }],
        });
        driver.Run();

        var mesh = on.Get<MeshGraphic>()!.Mesh;
        // The strip reaches 1 to either side of the line. At the corner the pair lies on the
        // diagonal, 0.707 off in x and y, and appears twice, once per segment: 8 vertices for
        // three points.
        Vector2[] expected = [new(0, 1), new(0, -1), new(9.293f, 0.707f), new(10.707f, -0.707f), new(9.293f, 0.707f), new(10.707f, -0.707f), new(9, 10), new(11, 10)];
        Assert.All(expected.Zip(mesh.Points), pair => Assert.Equal(0, Vector2.Distance(pair.First, pair.Second), 0.001f));
        Assert.Equal([0, 2, 1, 2, 3, 1, 4, 6, 5, 6, 7, 5], mesh.Indices);
        // The first coordinate is the length walked so far, 0, 10 and 20; the second tells the two
        // sides apart.
        Assert.Equal([new(0, 1), new(0, 0), new(10, 1), new(10, 0), new(10, 1), new(10, 0), new(20, 1), new(20, 0)], mesh.Uvs);

        // One point makes no line, and the mesh keeps its former 8 vertices.
        line.points.RemoveRange(1, 2);
        driver.Run();
        Assert.Equal(8, mesh.Points.Count);
    }

    [Fact]
    public void A_static_line_stays_seen_and_another_goes_when_it_is_turned_off()
    {
        var lines = new[] { true, false }.Select(isStatic => driver.World.Scene.Create("Line").Add(new StrivelRenderer { isStatic = isStatic })).ToList();
        driver.Run();
        // The static line has switched itself off after the run, yet its mesh renderer must stay
        // on. Switching off the other one must hide its mesh too.
        Assert.Equal([false, true], lines.Select(line => line.Enabled));
        lines[1].Enabled = false;

        Assert.Equal([true, false], lines.Select(line => line.GetMeshRenderer().Enabled));
        Assert.Same(lines[0].GetMeshRenderer().Material, lines[1].GetMeshRenderer().Material);
    }
}
