/*
 * Turns changes of the tree's active flags into hook calls. Create, Enter and Leave compare those
 * flags with the marks kept on each component, so a repeated call does nothing. Enter also fills
 * the step lists and the queue for RunFirstActivations, while EndLater queues destroyed items for
 * RunEndHooks. An exception from a hook is logged, and the walk goes on with the next component.
 */
namespace Velmarin.Platform;

// How components come to life, take part in frames and end.
public sealed partial class Scene
{
    private readonly Stack<List<Component>> spareLists = new();
    /// <summary>
    /// Can hold a component twice if it was disabled and enabled again before the run; its Started
    /// mark keeps the hook single.
    /// </summary>
    private readonly List<Component> firstActive = [];
    private readonly List<IDestroyable> ending = [];
    private readonly StepList[] steps;
    /// <summary>
    /// Differs from the initial TreeVersion of 0, so the first layout run sorts.
    /// </summary>
    private int layoutVersion = -1;

    /// <summary>The object's flags say that it is active now: creation hooks of all below it, then enabling ones.</summary>
    internal void Activate(SceneObject top)
    {
        TreeVersion++;
        var joining = Rent();
        top.SetActiveInScene(true, joining);
        // A full pass before any Enter: an enabling hook finds the whole branch created. Both
        // passes check each component anew, as an earlier hook may have switched it off or
        // destroyed it.
        foreach (var component in joining)
            Create(component);
        foreach (var component in joining)
            Enter(component);
        Return(joining);
    }

    internal void Deactivate(SceneObject top)
    {
        TreeVersion++;
        var leaving = Rent();
        top.SetActiveInScene(false, leaving);
        foreach (var component in leaving)
            Leave(component);
        Return(leaving);
    }

    internal void Create(Component component)
    {
        if (component.Created || component.IsDestroyed || !component.Object.ActiveInScene)
            return;
        // Marked before the call, so a hook that throws or leads back here can't run it twice.
        component.Created = true;
        Call(component, Hook.Created);
    }

    internal void Enter(Component component)
    {
        if (component.Entered || !component.Created || !component.ActiveAndEnabled)
            return;
        TreeVersion++;
        component.Entered = true;
        component.Stamp++;
        var kinds = (int)StepKindsOf.Get(component);
        // Bit i selects steps[i]: kinds 5 (binary 101) adds to steps[0] and steps[2], then the
        // loop ends as no bits remain.
        for (var i = 0; kinds != 0; i++, kinds >>= 1)
        {
            if ((kinds & 1) != 0)
                steps[i].Add(component);
        }

        if (!component.Started)
            firstActive.Add(component);
        Call(component, Hook.Enabled);
    }

    internal void Leave(Component component)
    {
        // Acts only once the flags are already off, so clear them before calling.
        if (!component.Entered || component.ActiveAndEnabled)
            return;
        TreeVersion++;
        component.Entered = false;
        component.Stamp++;
        Call(component, Hook.Disabled);
    }

    /// <summary>The end hooks of a destroyed object or component run at the end of the frame.</summary>
    internal void EndLater(IDestroyable item)
    {
        TreeVersion++;
        ending.Add(item);
    }

    internal void RunFirstActivations()
    {
        // The list may grow on the way.
        for (var i = 0; i < firstActive.Count; i++)
        {
            var component = firstActive[i];
            if (component.Started || !component.ActiveAndEnabled)
                continue; // comes again with its next enabling
            component.Started = true;
            Call(component, Hook.FirstActive);
        }

        firstActive.Clear();
    }

    /// <summary>
    /// Takes a single flag: 4 has two trailing zeros and runs steps[2]. Zero would give 32, beyond
    /// the array.
    /// </summary>
    internal void RunSteps(StepKinds kind) => steps[BitOperations.TrailingZeroCount((int)kind)].Run(World.Current.Clock);

    internal void RunLayout()
    {
        if (layoutVersion != TreeVersion)
        {
            layoutVersion = TreeVersion;
            steps[BitOperations.TrailingZeroCount((int)StepKinds.Layout)].SortByLevel();
        }

        RunSteps(StepKinds.Layout);
    }

    internal void RunEndHooks()
    {
        if (ending.Count == 0)
            return;
        var components = Rent();
        // By index, since a hook may destroy more; what it adds is handled in this same run.
        for (var i = 0; i < ending.Count; i++)
        {
            components.Clear();
            // RemoveComponent has already taken it off its owner, so CollectAll wouldn't find it.
            if (ending[i] is Component alone)
                components.Add(alone);
            else
                ((SceneObject)ending[i]).CollectAll(components);
            foreach (var component in components)
                Leave(component);
            foreach (var component in components)
            {
                // An item can be met twice, as when a child and then its parent are destroyed in
                // one frame. Those never created get no end hook.
                if (component.Ended || !component.Created)
                    continue;
                component.Ended = true;
                Call(component, Hook.Destroyed);
            }
        }

        ending.Clear();
        Return(components);
    }

    internal void TellFocus(bool focused) => Tell(Hook.Focus, focused);
    internal void TellPause(bool paused) => Tell(Hook.Pause, paused);
    internal void TellQuit() => Tell(Hook.Quit, false);

    internal void DrawDebug(DebugGui gui)
    {
        var components = Rent();
        FindAll(components);
        foreach (var component in components)
        {
            try
            {
                if (component.ActiveAndEnabled)
                    component.CallDebug(gui);
            }
            catch (Exception error)
            {
                log.Report(error, component, nameof(DrawDebug));
            }
        }

        Return(components);
    }

    private void Tell(Hook hook, bool on)
    {
        var components = Rent();
        FindAll(components);
        foreach (var component in components)
        {
            // Asked at its turn, because an earlier hook may have disabled it since the list was
            // filled.
            if (component.ActiveAndEnabled)
                Call(component, hook, on);
        }

        Return(components);
    }

    private void Call(Component component, Hook hook, bool on = false)
    {
        try
        {
            component.Call(hook, on);
        }
        catch (Exception error)
        {
            log.Report(error, component, hook.ToString());
        }
    }

    // Hooks may start such walks of their own, so one list is not enough.
    private List<Component> Rent() => spareLists.TryPop(out var list) ? list : [];

    private void Return(List<Component> list)
    {
        // Emptied here because Rent hands lists out as they are; the caller must be done walking
        // it.
        list.Clear();
        spareLists.Push(list);
    }

    private StepList[] MakeSteps()
    {
        // One list per flag from 1 to 128. The constructor must set log first, as each list
        // receives it.
        var lists = new StepList[8];
        for (var i = 0; i < lists.Length; i++)
            lists[i] = new StepList((StepKinds)(1 << i), log);
        return lists;
    }
}
