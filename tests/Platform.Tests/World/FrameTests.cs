/*
 * Pins the order of the phases within a frame and how game time follows real time. The driver runs
 * frames of a given length; recorders, routines and callbacks write into one list, which is
 * compared whole, so a missing, extra or misplaced call fails. A first frame is run and its notes
 * are cleared where the start of a component would get in the way. Counter serves the tests on
 * time scale, long frames and allocations, which compare numbers instead.
 */
namespace Velmarin.Platform.Tests;

public sealed class FrameTests
{
    [Fact]
    public void One_frame_goes_through_all_phases_in_order()
    {
        using var driver = new Driver();
        var notes = new List<string>();
        var host = driver.World.Scene.Create("Host");
        var part = host.Add(new Recorder("-", notes) { NotesSteps = true });
        driver.Run();
        notes.Clear();

        // An answer delivered from within an answer has to wait for the next frame; otherwise
        // answers that deliver others could keep one frame from ending.
        driver.World.Jobs.Deliver(() =>
        {
            notes.Add("answer");
            driver.World.Jobs.Deliver(() => notes.Add("next answer"));
        });
        part.Invoke(() => notes.Add("invoke"), 0);
        host.LocalXTo(5, 1).OnStep(() => notes.Add("tween"));
        part.Run(Routine());
        // Destroying the host takes effect in this very frame, so its routine, which waits for the
        // end of the frame, is never resumed.
        part.On["late"] = () => host.Destroy();
        // A fixed step is 0.02 s long, so this frame holds exactly one.
        driver.Run(delta: 0.02);
        Assert.Equal(
            ["answer", "- fixed", "- before", "- step", "- after", "invoke", "tween", "routine", "- late", "- disabled", "- destroyed"], notes);
        notes.Clear();
        driver.Run();
        // Neither the tween nor the routine of the destroyed host may show up any more.
        Assert.Equal(["next answer"], notes);

        IEnumerator<Wait> Routine()
        {
            yield return Wait.Frame;
            notes.Add("routine");
            yield return Wait.EndOfFrame;
            notes.Add("its host is gone");
        }
    }

    [Fact]
    public void Routines_may_wait_for_the_drawing_and_for_fixed_steps()
    {
        using var driver = new Driver();
        var notes = new List<string>();
        var part = driver.World.Scene.Create("Host").Add(new Recorder("-", notes) { NotesSteps = true });
        // A frame of no length lets the component start without using up time for a fixed step.
        driver.Run(delta: 0);
        notes.Clear();
        part.Run(Routine());
        // 0.04 s hold two fixed steps. The routine goes on after each of them, and not twice after
        // the last.
        driver.Run(delta: 0.04);
        Assert.Equal(["- fixed", "moved", "- fixed", "moved", "- before", "- step", "- after", "- late", "drawn"], notes);

        IEnumerator<Wait> Routine()
        {
            for (var i = 0; i < 2; i++)
            {
                yield return Wait.FixedStep;
                notes.Add("moved");
            }

            yield return Wait.EndOfFrame;
            notes.Add("drawn");
        }
    }

    [Fact]
    public void Minimising_pauses_and_steps_go_on()
    {
        using var driver = new Driver();
        var notes = new List<string>();
        driver.World.Scene.Create("Host").Add(new Recorder("-", notes)).On["late"] = () => notes.Add("late");
        driver.Run();
        notes.Clear();
        // Losing the focus as well must not pause a second time. The focus isn't given back below,
        // yet the game resumes, so minimising alone decides.
        driver.Feed(new(InputKind.Minimised, On: true)).Feed(new(InputKind.Focus, On: false)).Run();
        driver.Feed(new(InputKind.Minimised, On: false)).Run();
        Assert.Equal(["- paused", "late", "- resumed", "late"], notes);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(5)]
    public void The_scale_rules_all_game_time(double scale)
    {
        using var driver = new Driver();
        var part = driver.World.Scene.Create("Host").Add(new Counter());
        driver.World.Clock.Scale = scale;
        var invoked = 0;
        part.Invoke(() => invoked++, 0.1f, 0.1f);
        var (waited, real) = (0, 0);
        part.Run(Count(() => waited++, Wait.Seconds(0.1)));
        // With frames of 0.01 s this falls between the ninth and the tenth, so rounding in the sum
        // can't move the end by a frame. That makes exactly 10 waits in 100 frames.
        part.Run(Count(() => real++, Wait.RealSeconds(0.095)));
        part.Object.LocalXTo(100, 10).Ease(Ease.Linear);
        // One real second, and so as many game seconds as the scale says.
        driver.Run(100, 0.01);

        // Steps come once a frame whatever the scale, even at 0, where game time stands still.
        Assert.Equal(100, part.Steps);
        Assert.Equal(scale, part.Time, 6);
        Assert.Equal(50 * scale, part.FixedSteps, 1.0);
        Assert.Equal(10 * scale, invoked, 1.0);
        // 100 in 10 s is 10 per second. At fivefold speed one frame moves it by 0.5, which the
        // tolerance covers.
        Assert.Equal(10 * scale, part.Object.LocalPosition.X, 0.6);
        // A wait ends in a frame: 0.1 s are 2 frames at fivefold speed.
        Assert.Equal(10 * scale, waited, 1.0);
        Assert.Equal(10, real);

        static IEnumerator<Wait> Count(Action count, Wait wait)
        {
            while (true)
            {
                yield return wait;
                count();
            }
        }
    }

    [Fact]
    public void A_long_frame_moves_game_time_by_a_tenth()
    {
        using var driver = new Driver();
        var part = driver.World.Scene.Create("Host").Add(new Counter());
        driver.Run(1, 3);
        var clock = driver.World.Clock;
        Assert.Equal((0.1, 0.1, 3.0, 3.0), (clock.Time, clock.Delta, clock.RealTime, clock.RealDelta));
        // 3 s are cut to 0.1 s of game time, which holds 5 fixed steps of 0.02 s.
        Assert.Equal(5, part.FixedSteps);
        clock.Scale = 5;
        Assert.Equal(0.1, clock.Delta); // counts from the next frame
        driver.Run(1, 3);
        // The cut comes before the scale: 0.1 * 5 = 0.5. That would be 25 fixed steps, but 10 are
        // run, which makes 15 with the 5 before.
        Assert.Equal(0.5, clock.Delta);
        Assert.Equal(15, part.FixedSteps); // at most 10 in a frame
        Assert.Throws<ArgumentOutOfRangeException>(() => clock.Scale = double.NaN);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        using var driver = new Driver();
        var root = driver.World.Scene.Create("Root");
        for (var i = 0; i < 200; i++)
        {
            var part = root.Child("Part").Add(new Counter());
            part.Object.AddRect().Fill();
            part.Run(Endless());
            part.Invoke(part.Tick, 0, 0.01f);
        }

        // Frames outside the measurement let lists grow to their size, so that the count below is
        // of the steady state.
        driver.Run(100);
        var world = driver.World;
        Assert.Equal(0, Allocations.In(() =>
        {
            for (var i = 0; i < 100; i++)
            {
                // Turning the root changes the world matrices of its 200 children, so that work is
                // measured too.
                root.LocalAngle = i;
                world.Frame(1 / 60.0);
            }
        }));

        static IEnumerator<Wait> Endless()
        {
            while (true)
                yield return Wait.Frame;
        }
    }

    private sealed class Counter : Component
    {
        public int Steps { get; private set; }
        public int FixedSteps { get; private set; }
        public double Time { get; private set; }
        public int Ticks { get; private set; }
        public void Tick() => Ticks++;
        protected override void StepFixed() => FixedSteps++;

        protected override void Step()
        {
            Steps++;
            Time += World.Current.Clock.Delta;
            // Reading the matrix makes sure it is worked out in each frame.
            _ = Object.WorldMatrix;
        }
    }
}
