/*
 * Checks the order in which PointsMove visits its points, by noting where the mover stands
 * whenever DIRECTION_CHANGE reports a change other than zero.
 */
using System.Numerics;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Tests.UiToolkit;

public sealed class PointsMoveTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// Set on point 0, it reports 50 first, not its starting place. Otherwise it goes from 30 to 0,
    /// then to index 2 at 100, and wraps round to 0 and 50.
    /// </summary>
    [Theory]
    [InlineData(true, 0, new[] { 50, 100, 0, 50 })]
    [InlineData(false, 2, new[] { 0, 100, 0, 50 })] // first to the first point, from wherever it is
    public void A_thing_goes_from_point_to_point(bool isSet, int start, int[] way)
    {
        var points = new[] { 0, 50, 100 }.Select(x => Create(x)).ToList();
        var mover = Create(30).Add(new PointsMove { _Positions = points, _Speed = 600, _Loop = true, _FistPositionSet = isSet, _IndexStart = start });
        var stops = new List<int>();
        mover.DIRECTION_CHANGE.Add((_, change) =>
        {
            if (change != Vector3.Zero)
                stops.Add((int)MathF.Round(mover.Object.Position.X));
        });
        driver.RunSeconds(2);

        // The loop goes on for the whole two seconds, so only the first four stops count.
        Assert.Equal(way, stops.Take(4));
    }

    private SceneObject Create(float x)
    {
        var item = driver.World.Scene.Create("Thing");
        item.LocalPosition = new(x, 0, 0);
        return item;
    }
}
