/*
 * Checks routines, which are iterators that yield waits, and delayed invokes, both run on behalf
 * of a component. A shared host with one Recorder is set up and taken through its first frame, so
 * a test starts from a settled scene. A routine runs at once up to its first wait and goes on as
 * the driver runs frames. What it does lands in notes, and Count serves as an endless routine that
 * shows when it is closed.
 */
namespace Velmarin.Platform.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly List<string> notes = [];
    private readonly SceneObject host;
    private readonly Component part;

    public RoutineTests()
    {
        host = driver.World.Scene.Create("Host");
        // The Recorder gets a list of its own that nobody reads, so notes holds just what the
        // routines and invokes write.
        part = host.Add(new Recorder("host", []));
        driver.Run();
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_nested_routine_loses_no_frame()
    {
        part.Run(Outer());
        Assert.Equal(["outer 1", "inner 1"], notes); // up to the first wait inside the call
        driver.Run();
        // One frame carries all of this: the inner routine ends, the outer goes on at once, and
        // the two conditions that already hold cost no further frame.
        Assert.Equal(["outer 1", "inner 1", "inner 2", "outer 2", "held"], notes);

        IEnumerator<Wait> Outer()
        {
            Note("outer");
            yield return Wait.For(part.Run(Inner()));
            Note("outer");
            yield return Wait.Until(() => true);
            yield return Wait.While(() => false);
            notes.Add("held");
        }

        IEnumerator<Wait> Inner()
        {
            Note("inner");
            yield return Wait.Frame;
            Note("inner");
        }

        // Numbers each word by its earlier entries, so the second "outer" is noted as "outer 2".
        void Note(string what) => notes.Add($"{what} {notes.Count(note => note.StartsWith(what, StringComparison.Ordinal)) + 1}");
    }

    [Fact]
    public void Switching_the_host_off_ends_its_routines_for_good()
    {
        var routine = part.Run(Count());
        part.Enabled = false; // the component's own flag does not matter
        driver.Run(2);
        // "1" is written inside Run and the two frames add "2" and "3".
        Assert.Equal(3, notes.Count);
        host.Active = false;
        // Switching the object on again does not revive the routine, which was closed when the
        // object went inactive.
        host.Active = true;
        driver.Run(2);
        Assert.Equal(["1", "2", "3", "closed"], notes);
        Assert.False(routine.IsRunning);

        host.Active = false;
        driver.Expect("is inactive and can't run");
        // On an inactive object Run reports an error and hands back a routine that isn't running,
        // rather than throwing.
        Assert.False(part.Run(Count()).IsRunning);
    }

    [Fact]
    public void Stopping_from_inside_runs_nothing_more()
    {
        Routine self = default;
        self = part.Run(Steps());
        driver.Run(3);
        Assert.Equal(["last", "closed"], notes);

        IEnumerator<Wait> Steps()
        {
            try
            {
                // Gives Run time to return, so that self is set before the routine uses it to stop
                // itself.
                yield return Wait.Frame;
                self.Stop();
                // Stopping twice is harmless. The code goes on to its next yield, so "last" is
                // still noted, and then the finally block runs once.
                self.Stop();
                notes.Add("last");
                yield return Wait.Frame;
                notes.Add("never");
            }
            finally
            {
                notes.Add("closed");
            }
        }
    }

    [Fact]
    public void An_outer_routine_goes_on_after_an_inner_error_or_stop()
    {
        driver.Expect("inner broke");
        // Kept outside the iterator so that the test can stop the inner routine while the outer
        // one waits for it.
        var inner = default(Routine);
        part.Run(Outer());
        driver.Run();
        Assert.Equal(["after error"], notes);
        inner.Stop();
        driver.Run();
        Assert.Equal(["after error", "after stop"], notes);

        IEnumerator<Wait> Outer()
        {
            // The error ends the inner routine and is reported, but it does not pass through the
            // wait into the outer one.
            yield return Wait.For(part.Run(Failing()));
            notes.Add("after error");
            yield return Wait.For(inner = part.Run(Count(quiet: true)));
            notes.Add("after stop");
        }

        static IEnumerator<Wait> Failing()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("inner broke");
        }
    }

    [Fact]
    public void Stopping_takes_along_what_only_the_stopped_one_waits_for()
    {
        var (own, shared) = (default(Routine), part.Run(Count(quiet: true)));
        var outer = part.Run(Outer(() => own = part.Run(Count())));
        var (first, second) = (part.Run(Outer(() => shared)), part.Run(Outer(() => shared)));
        outer.Stop();
        driver.Run(2);
        // The inner routine had noted "1" on starting. Stopping its sole waiter closed it, so the
        // two frames add nothing.
        Assert.Equal((false, "1 closed"), (own.IsRunning, string.Join(' ', notes)));

        first.Stop();
        // The second routine still waits for the shared one, so it lives on until that waiter is
        // stopped as well.
        Assert.True(shared.IsRunning);
        second.Stop();
        Assert.False(shared.IsRunning);

        Routine early = default;
        early = part.Run(Outer(() =>
        {
            // Stops the outer routine from within its own step, before it yields the wait for the
            // new inner one. The inner must end too, though its waiter had stopped before the wait
            // was handed over.
            early.Stop();
            return own = part.Run(Count(quiet: true));
        }, waitFirst: true));
        driver.Run(2);
        Assert.False(own.IsRunning);

        static IEnumerator<Wait> Outer(Func<Routine> inner, bool waitFirst = false)
        {
            // The extra frame lets the caller store the routine before inner() runs and uses it.
            if (waitFirst)
                yield return Wait.Frame;
            yield return Wait.For(inner());
        }
    }

    [Fact]
    public void An_endless_row_of_kept_conditions_is_reported_and_put_off()
    {
        driver.Expect("without a wait");
        var rounds = 0;
        part.Run(Steps());
        // Conditions that already hold are passed without a frame, so this loop would never
        // return. After about 1000 rounds it is reported and put off, and the next frame gives it
        // about 1000 more.
        Assert.InRange(rounds, 1000, 1002);
        driver.Run();
        Assert.InRange(rounds, 2000, 2004);

        IEnumerator<Wait> Steps()
        {
            while (true)
            {
                rounds++;
                yield return Wait.Until(() => true);
            }
        }
    }

    [Fact]
    public void Invokes_run_on_while_inactive_and_end_by_action_or_owner()
    {
        var other = driver.World.Scene.Create("Other").Add(new Recorder("other", []));
        part.Invoke(Late, 0.2f);
        part.Invoke(Soon, 0.1f);
        part.Invoke(Soon, 0.1f);
        part.Invoke(Never, 0.05f, 0.05f);
        other.Invoke(Never, 0.1f);
        // Each mention of Never makes a new delegate, but delegates with the same method and
        // target are equal, so the cancelling finds it. It reaches this component's invokes; the
        // other's goes with its destroyed object.
        part.CancelInvoke(Never);
        other.Object.Destroy();
        host.Active = false;
        driver.RunSeconds(0.3);
        // Ordered by the time they are due, not by the time they were asked for, and the same
        // action asked for twice runs twice.
        Assert.Equal(["soon", "soon", "late"], notes);

        void Soon() => notes.Add("soon");
        void Late() => notes.Add("late");
        void Never() => notes.Add("never");
    }

    [Fact]
    public void An_error_in_one_place_leaves_the_neighbours_alone()
    {
        driver.Expect("step broke").Expect("invoke broke");
        var steps = 0;
        ((Recorder)part).On["step"] = () => throw new InvalidOperationException("step broke");
        host.Add(new Recorder("next", [])).On["step"] = () => steps++;
        part.Invoke(() => throw new InvalidOperationException("invoke broke"), 0);
        part.Invoke(() => notes.Add("invoked"), 0);
        driver.Run(30);
        // The failing step neither stops its neighbour's 30 steps nor switches its own component
        // off, and the second invoke runs although the one before it threw.
        Assert.Equal((30, "invoked"), (steps, Assert.Single(notes)));
        Assert.True(part.Enabled);
    }

    /// <summary>
    /// Has no end of its own, so "closed" can only come from being stopped. With quiet it leaves
    /// notes untouched.
    /// </summary>
    private IEnumerator<Wait> Count(bool quiet = false)
    {
        try
        {
            for (var i = 1; ; i++)
            {
                if (!quiet)
                    notes.Add($"{i}");
                yield return Wait.Frame;
            }
        }
        finally
        {
            if (!quiet)
                notes.Add("closed");
        }
    }
}
