using System.Collections.Concurrent;
using System.Reflection;

namespace Velmarin.Platform;

/// <summary>The phases of a frame in which a component may take part.</summary>
[Flags]
internal enum StepKinds
{
    None = 0,
    Before = 1,
    Main = 2,
    After = 4,
    Late = 8,
    Fixed = 16,
    Clip = 32,
    Particles = 64,
    Layout = 128,
}

/// <summary>Which phases a class takes part in, looked up once per class.</summary>
internal static class StepKindsOf
{
    private static readonly ConcurrentDictionary<Type, StepKinds> Known = new();

    public static StepKinds Get(Component component)
    {
        var kinds = Known.GetOrAdd(component.GetType(), static type => Find(type));
        if (component is IAnimatedComponent animated)
            kinds |= animated.IsParticles ? StepKinds.Particles : StepKinds.Clip;
        return kinds;
    }

    private static StepKinds Find(Type type)
    {
        var kinds = typeof(ILayoutComponent).IsAssignableFrom(type) ? StepKinds.Layout : StepKinds.None;
        Add("StepBefore", StepKinds.Before);
        Add("Step", StepKinds.Main);
        Add("StepAfter", StepKinds.After);
        Add("StepLate", StepKinds.Late);
        Add("StepFixed", StepKinds.Fixed);
        return kinds;

        void Add(string name, StepKinds kind)
        {
            for (var level = type; level != typeof(Component); level = level!.BaseType)
            {
                // The exact override: a class may have a method of its own with the same name.
                var method = level!.GetMethod(
                    name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly, []);
                if (method is not null && method.GetBaseDefinition().DeclaringType == typeof(Component))
                {
                    kinds |= kind;
                    return;
                }
            }
        }
    }
}

/// <summary>The components of one phase, in the order in which they were enabled.</summary>
internal sealed class StepList(StepKinds kind, Log log)
{
    private Entry[] entries = new Entry[16];
    private int count;
    private bool running;

    public void Add(Component component)
    {
        if (count == entries.Length)
        {
            if (!running)
                Tidy(0, 0, count);
            if (count > entries.Length / 2)
                Array.Resize(ref entries, entries.Length * 2);
        }

        entries[count++] = new Entry(component, component.Stamp);
    }

    /// <summary>Those enabled meanwhile join in the next run, those that left are skipped at once. One's error stops no other.</summary>
    public void Run(GameClock clock)
    {
        if (count == 0)
            return;
        var last = count;
        var next = 0;
        var kept = 0;
        running = true;
        while (next < last)
        {
            try
            {
                while (next < last)
                {
                    var entry = entries[next++];
                    if (entry.Stamp != entry.Component.Stamp)
                        continue;
                    entries[kept++] = entry;
                    if (entry.Component.Started || kind == StepKinds.Layout) // a captured picture shows newcomers in place
                        entry.Component.CallStep(kind, clock);
                }
            }
            catch (Exception error)
            {
                log.Report(error, entries[kept - 1].Component, kind.ToString());
            }
        }

        running = false;
        Tidy(kept, last, count);
    }

    /// <summary>Parents before children, else as enabled.</summary>
    public void SortByLevel()
    {
        Tidy(0, 0, count);
        for (var i = 1; i < count; i++)
        {
            var entry = entries[i];
            var level = entry.Component.Object.Level;
            var place = i;
            for (; place > 0 && entries[place - 1].Component.Object.Level > level; place--)
                entries[place] = entries[place - 1];
            entries[place] = entry;
        }
    }

    // Moves the living ones of a range down and forgets the rest.
    private void Tidy(int kept, int from, int end)
    {
        if (kept == from && from == end)
            return;
        for (var i = from; i < end; i++)
        {
            if (entries[i].Stamp == entries[i].Component.Stamp)
                entries[kept++] = entries[i];
        }

        Array.Clear(entries, kept, count - kept);
        count = kept;
    }

    private readonly record struct Entry(Component Component, int Stamp);
}
