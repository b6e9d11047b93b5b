namespace Velmarin.Rules.Events;

/// <summary>
/// Events that follow each other for ever, without gaps. Each one owns the instants after its start up to its end. The
/// times are those of the timer clock: local ones.
/// </summary>
internal static class EventCalendar
{
    public static readonly DateTime Start = new(2018, 9, 6, 8, 0, 0);

    /// <summary>The event at a time; position -1 before the first one.</summary>
    /// <param name="hours">The lengths of the events in their order.</param>
    public static (int Index, DateTime Start, DateTime End) Find(DateTime now, IReadOnlyList<float> hours)
    {
        if (now <= Start)
            return (-1, Start, Start);
        var lengths = hours.Select(length => Math.Max(TimeSpan.FromHours(length).Ticks, 1)).ToArray();
        var sinceStart = now.Ticks - Start.Ticks - 1; // the last instant belongs to the event that ends
        var start = Start.AddTicks(sinceStart - sinceStart % lengths.Sum());
        var index = 0;
        while (start.AddTicks(lengths[index]) < now)
            start = start.AddTicks(lengths[index++]);
        return (index, start, start.AddTicks(lengths[index]));
    }
}
