namespace Velmarin.Platform;

/// <summary>A place in a clip. Leg is -1 on a ping-pong's way back; armed: events at exactly this time are still to come.</summary>
internal record struct ClipCursor(double Time, int Leg, bool Armed)
{
    // Sums of frame times never meet the end exactly.
    private const double Tolerance = 1e-5;

    /// <summary>
    /// Goes one straight way, at most up to an end of the clip, and takes it off the distance. False when nothing is left to go.
    /// </summary>
    public bool Advance(ref double distance, int sign, double length, WrapMode wrap, out ClipStretch stretch)
    {
        var direction = sign * Leg;
        var limit = direction > 0 ? length : 0;
        if (Time == limit && !Armed && distance > 0)
        {
            if (wrap == WrapMode.Loop && length > 0)
                (Time, Armed) = (length - limit, true);
            else if (wrap == WrapMode.PingPong && length > 0)
                (Leg, direction, limit) = (-Leg, -direction, length - limit);
        }

        var room = Math.Abs(limit - Time);
        var arrives = distance + Tolerance >= room;
        var to = arrives ? limit : Time + direction * distance;
        stretch = new(Time, to, direction, Armed, arrives);
        (Time, Armed) = (to, false);
        distance = arrives && wrap is WrapMode.Loop or WrapMode.PingPong && length > 0 ? Math.Max(0, distance - room) : 0;
        return distance > 0;
    }
}

/// <summary>A straight way through a clip; its start counts only when armed.</summary>
internal readonly record struct ClipStretch(double From, double To, int Direction, bool WithStart, bool Arrives);
