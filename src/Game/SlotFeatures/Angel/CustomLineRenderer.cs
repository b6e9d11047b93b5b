/*
 * Keeps a start and an end point and lays the picture between them. SetPositions takes the present
 * points as the origin of a new move, so a move can be redirected halfway without a jump, and Step
 * carries it on until the time is up.
 */
namespace Velmarin.Game.SlotFeatures;

/// <summary>Stretches a picture between two places of its parent, and moves both ends for themselves.</summary>
public sealed class CustomLineRenderer : Component
{
    private (Vector2 Start, Vector2 End) from;
    private (Vector2 Start, Vector2 End) to;
    private float current;
    private float total;

    public required LayoutRect Line { get; init; }
    public Vector2 _StartPosition { get; private set; }
    public Vector2 _EndPosition { get; private set; }

    /// <summary>From where the line is now; without a time at once.</summary>
    public void SetPositions(Vector2 start, Vector2 end, float time)
    {
        (from, to) = ((_StartPosition, _EndPosition), (start, end));
        (current, total) = (0, time);
        Refresh();
    }

    protected override void Step()
    {
        base.Step();
        if (current >= total)
            return;
        current += (float)World.Current.Clock.Delta;
        Refresh();
    }

    private void Refresh()
    {
        // The sine eases out: at half the time 0.71 of the way is done. A time of 0 takes the
        // first branch, which avoids dividing by zero, and an overshoot ends exactly at the
        // target.
        var part = current >= total ? 1 : MathF.Sin(current / total * MathF.PI / 2);
        (_StartPosition, _EndPosition) = (Vector2.Lerp(from.Start, to.Start, part), Vector2.Lerp(from.End, to.End, part));
        // From (0, 0) to (30, 40) the picture is 50 long, sits at (15, 20) and is turned by about
        // 53 degrees.
        var way = _EndPosition - _StartPosition;
        Line.SetSize(way.Length(), Line.Height);
        Line.Object.LocalPosition = new((_StartPosition + _EndPosition) / 2, 0);
        Line.Object.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }
}
