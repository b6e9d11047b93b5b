namespace Velmarin.Platform;

/// <summary>The events of one stretch in the order in which they are met. Looks anew for each, as listeners may change the lists.</summary>
internal struct PassedEvents(ClipState state, ClipStretch stretch)
{
    private double reached = 0;
    private int index = stretch.WithStart ? -1 : int.MaxValue;

    public bool Next(out ClipEvent found, out double time)
    {
        var (nearest, nearestIndex) = (double.PositiveInfinity, -1);
        for (var i = 0; i < state.EventCount; i++)
        {
            var way = (At(i) - stretch.From) * stretch.Direction;
            var isLater = way > reached || (way == reached && i > index);
            if (isLater && way < nearest && (stretch.To - At(i)) * stretch.Direction >= 0)
                (nearest, nearestIndex) = (way, i);
        }
        if (nearestIndex < 0)
        {
            (found, time) = (default, 0);
            return false;
        }
        (reached, index) = (nearest, nearestIndex);
        (found, time) = (state.Event(nearestIndex), At(nearestIndex));
        return true;
    }

    private readonly double At(int i) => Math.Clamp(state.Event(i).Time, 0, state.Length);
}
