namespace Velmarin.Platform;

/// <summary>Actions to be called at a game time; they go on while their owner is inactive and end with its destruction.</summary>
internal sealed class Invokes
{
    private readonly List<Entry> entries = []; // the next due one last, equal ones in order of adding from the end
    private long frame;

    public void Add(IDestroyable owner, Action action, float after, float every)
    {
        ArgumentNullException.ThrowIfNull(action);
        Insert(new Entry(owner, action, World.Current.Clock.Time + Math.Max(0, after), every, frame));
    }

    public void Cancel(IDestroyable owner, Action action)
    {
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            if (entries[i].Owner == owner && entries[i].Action == action)
                entries.RemoveAt(i);
        }
    }

    /// <summary>Calls what is due, in order of time. What is added on the way waits for the next frame.</summary>
    public void Frame(double now)
    {
        frame++;
        now += GameClock.Hair;
        while (FindDue(now) is var index and >= 0)
        {
            var entry = entries[index];
            entries.RemoveAt(index);
            if (entry.Owner.IsDestroyed)
                continue;
            if (entry.Every > 0)
                Insert(entry with { Due = entry.Due + entry.Every });
            try
            {
                entry.Action();
            }
            catch (Exception error)
            {
                World.Current.Log.Report(error, $"Invoke of {entry.Action.Method.DeclaringType?.Name}.{entry.Action.Method.Name}");
            }
        }
    }

    private int FindDue(double now)
    {
        for (var i = entries.Count - 1; i >= 0 && entries[i].Due <= now; i--)
        {
            if (entries[i].Frame != frame)
                return i;
        }

        return -1;
    }

    private void Insert(in Entry entry)
    {
        var place = entries.Count;
        while (place > 0 && entries[place - 1].Due <= entry.Due)
            place--;
        entries.Insert(place, entry);
    }

    private readonly record struct Entry(IDestroyable Owner, Action Action, double Due, float Every, long Frame);
}
