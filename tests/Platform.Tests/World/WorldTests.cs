/*
 * Checks how long a World lives and what it owns: it is current only on its own thread, gives back
 * the world and culture before it when disposed, and ends with the frame in which Quit is called.
 * Tests open either a bare World with quiet seams or a Driver, which holds a World and runs its
 * frames. Both set World.Current, so the order in which they are disposed matters.
 */
using System.Globalization;

namespace Velmarin.Platform.Tests;

public sealed class WorldTests
{
    [Fact]
    public async Task Worlds_on_two_threads_share_nothing()
    {
        // Each thread waits here until the other has written its value too, so a Box shared by
        // both worlds would give the same number twice instead of 1 and 2.
        using var meeting = new Barrier(2);
        var values = await Task.WhenAll(Play(1), Play(2));
        Assert.Equal([1, 2], values);

        // LongRunning asks for a thread outside the pool, as both plays must run at once and block
        // at the barrier.
        Task<int> Play(int value) => Task.Factory.StartNew(
            () =>
            {
                Assert.Throws<InvalidOperationException>(() => World.Current);
                using var world = new World(WorldSeams.Quiet());
                World.Current.Get<Box>().Value = value;
                meeting.SignalAndWait();
                return World.Current.Get<Box>().Value;
            },
            CancellationToken.None,
            TaskCreationOptions.LongRunning,
            TaskScheduler.Default);
    }

    [Fact]
    public void A_world_gives_back_the_world_and_the_culture_before()
    {
        using var outer = new Driver();
        // German formatting groups thousands with a dot, so "1.000" shows the inner world's
        // culture at work and "1,000" shows it was put back.
        using (var inner = new World(WorldSeams.Quiet() with { Culture = new CultureInfo("de-DE") }))
        {
            Assert.Same(inner, World.Current);
            Assert.Equal("1.000", $"{1000:#,##0}");
        }

        Assert.Same(outer.World, World.Current);
        Assert.Equal("1,000", $"{1000:#,##0}");
    }

    [Fact]
    public void A_singleton_reads_as_none_before_it_is_made_and_once_destroyed()
    {
        using var driver = new Driver();
        var world = driver.World;
        Assert.Null(world.Peek<Single>());
        // Adding the component runs HandleCreated, which registers it through Set; Peek alone
        // makes nothing.
        var single = world.Scene.Create("Single").Add<Single>();
        Assert.Same(single, world.Peek<Single>());
        single.Object.Destroy();
        Assert.Null(world.Peek<Single>());
        Assert.Throws<InvalidOperationException>(() => world.Get<Endless>());
    }

    [Fact]
    public void Quitting_runs_the_hooks_of_active_components_at_the_end_of_the_frame()
    {
        using var driver = new Driver();
        var notes = new List<string>();
        var quitter = driver.World.Scene.Create("Quitter").Add(new Recorder("quitter", notes));
        var sleeper = driver.World.Scene.Create("Sleeper").Add(new Recorder("sleeper", notes));
        sleeper.Enabled = false;
        quitter.On["step"] = driver.World.Quit;
        quitter.On["late"] = () => notes.Add("late");
        // Drops the notes written while the recorders were created and disabled, leaving only
        // those of the quitting frame.
        notes.Clear();
        driver.Run();
        Assert.Equal(["quitter first", "quitter resumed", "late", "quitter quit"], notes);
        Assert.True(driver.World.HasEnded);
        Assert.Throws<InvalidOperationException>(() => driver.World.Frame(0));
    }

    [Fact]
    public void Quitting_in_mid_frame_stores_what_changed()
    {
        using var folder = new TestFolder();
        using (var driver = new Driver(seams => seams with { Data = folder.Folders }))
        {
            var part = driver.World.Scene.Create("Part").Add(new Recorder("part", []));
            // Quit comes before Set on purpose: the coins, and the value the quit hook writes
            // later still, must both reach the folder for the next driver to read.
            part.On["step"] = () =>
            {
                driver.World.Quit();
                driver.World.Storage.Settings.Set("coins", 5);
            };
            part.On["quit"] = () => driver.World.Storage.Settings.Set("left", 1);
            driver.Run();
        }

        using var next = new Driver(seams => seams with { Data = folder.Folders });
        Assert.Equal((5, 1), (next.World.Storage.Settings.Int("coins"), next.World.Storage.Settings.Int("left")));
    }

    [Fact]
    public void Named_generators_repeat_with_the_seed()
    {
        Assert.Equal(Draw(5, "reels"), Draw(5, "reels"));
        Assert.NotEqual(Draw(5, "reels"), Draw(5, "wheel"));
        Assert.NotEqual(Draw(5, "reels"), Draw(6, "reels"));

        static ulong Draw(ulong seed, string name)
        {
            using var world = new World(WorldSeams.Quiet() with { Seed = seed });
            return world.NewRandom(name).Next();
        }
    }

    private sealed class Box
    {
        public int Value { get; set; }
    }

    private sealed class Endless
    {
        /// <summary>
        /// Asks for itself while it is being made; Get must answer with an exception rather than
        /// recurse.
        /// </summary>
        public Endless() => World.Current.Get<Endless>();
    }

    private sealed class Single : Component
    {
        protected override void HandleCreated() => World.Current.Set(this);
    }
}
