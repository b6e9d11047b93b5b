/*
 * Pins down when components get their hooks as objects join, move, switch on and off and are
 * destroyed. Recorders write each hook into notes, and Expect compares that list and empties it,
 * so each check covers just what happened since the one before. Actions hung into a Recorder
 * change the tree in the middle of a walk, which is where the order rules are easiest to break.
 * Some effects come at once and others with the next frame, so the place of driver.Run among the
 * steps matters.
 */
namespace Velmarin.Platform.Tests;

public sealed class LifeTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly List<string> notes = [];

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_tree_joins_with_all_creations_first_and_leaves_parents_first()
    {
        var tree = Tree();
        Assert.Empty(notes); // detached: nothing runs

        // All components are created before the first is enabled, so an enabling hook can count on
        // its neighbours having been created.
        driver.World.Scene.Join(tree);
        Expect("a created", "b created", "c created", "a enabled", "b enabled", "c enabled");
        driver.Run();
        Expect("a first", "b first", "c first", "a resumed", "b resumed", "c resumed");

        tree.Active = false;
        Expect("a disabled", "b disabled", "c disabled");
        // Switching on again repeats the enabling but neither the creation nor the first
        // activation.
        tree.Active = true;
        Expect("a enabled", "b enabled", "c enabled");
        tree.Destroy();
        // Destroy runs no hook inside the call; they come with the next frame, all disablings
        // before the first destruction.
        Expect();
        driver.Run();
        Expect("a disabled", "b disabled", "c disabled", "a destroyed", "b destroyed", "c destroyed");
    }

    [Fact]
    public void An_object_under_an_inactive_parent_sleeps_until_it_is_moved()
    {
        var pool = driver.World.Scene.Create("Pool");
        pool.Active = false;
        var item = pool.Child("Item");
        var part = item.Add(new Recorder("item", notes));
        // Under an inactive parent the component has not even been created, so its first hooks
        // wait for the move out.
        Assert.False(part.ActiveAndEnabled);
        Expect();

        item.SetParent(null);
        Expect("item created", "item enabled");
        // Goes back to sleep before a frame has run, so the first activation is still owed and
        // comes after the last move below.
        item.SetParent(pool);
        Expect("item disabled");
        driver.Run();
        Expect(); // no first activation while it sleeps
        item.SetParent(driver.World.Scene.Create("Table"));
        Expect("item enabled");
        driver.Run();
        Expect("item first");
    }

    [Fact]
    public void Every_enabling_has_one_disabling_when_hooks_switch_things_off()
    {
        var tree = Tree();
        var parts = new List<Recorder>();
        tree.GetAll(parts, inactiveToo: true);
        // Switches the tree off while it is still being switched on. As b and c were never
        // enabled, they must not be told of a disabling either.
        parts[0].On["enabled"] = () => tree.Active = false; // before b and c had their turn
        driver.World.Scene.Join(tree);
        Expect("a created", "b created", "c created", "a enabled", "a disabled");

        parts[0].On.Clear();
        // Switches the tree on again halfway through switching off. a and b have left and are
        // enabled anew; c had not left, so it gets neither hook and stays enabled.
        parts[1].On["disabled"] = () => tree.Active = true; // a has left already, c not yet
        tree.Active = true;
        notes.Clear();
        tree.Active = false;
        Expect("a disabled", "b disabled", "a enabled", "b enabled");
        Assert.True(parts[2].ActiveAndEnabled);

        parts[1].On.Clear();
        parts[1].Enabled = false;
        // Setting the same value again does nothing: b notes one disabling, and the tree's
        // switching off then passes it by.
        parts[1].Enabled = false;
        tree.Active = false;
        Expect("b disabled", "a disabled", "c disabled");
    }

    [Fact]
    public void A_component_destroyed_in_a_step_is_skipped_at_once_and_still_has_its_fields()
    {
        var steps = 0;
        var host = driver.World.Scene.Create("Host");
        var first = host.Add(new Recorder("first", notes));
        var second = host.Child("Below").Add(new Recorder("second", notes));
        second.On["step"] = () => steps++;
        // The first was enabled before the second, so its step comes earlier in the frame and can
        // destroy the other before that one's turn.
        first.On["step"] = () =>
        {
            // Makes the action run once; the second frame would otherwise repeat it.
            first.On.Clear();
            host.Find("Below")?.Destroy();
            // At once the object is marked as destroyed and is gone from lookups and from the list
            // of children, but its fields can still be read and its destroying hook is still to
            // come.
            Assert.True(second.IsDestroyed);
            Assert.Null(host.Find("Below"));
            Assert.Equal(0, host.Children.Length);
            Assert.Equal("Below", second.Object.Name);
            Assert.DoesNotContain("second destroyed", notes);
        };
        driver.Run(2);
        Assert.Equal(0, steps);
        Assert.Equal(1, notes.Count(note => note == "second destroyed"));
    }

    [Fact]
    public void Steps_run_in_order_of_enabling_and_newcomers_wait_a_frame()
    {
        var order = "";
        var host = driver.World.Scene.Create("Host");
        var parts = Enumerable.Range(0, 4).Select(i => host.Add(new Recorder($"{i}", notes))).ToArray();
        for (var i = 0; i < 4; i++)
        {
            // A copy for each round: the closures would otherwise share i and all write 4.
            var name = $"{i}";
            parts[i].On["step"] = () => order += name;
        }

        var added = false;
        // Added to the existing action, so "2" is written before the changes are made.
        parts[2].On["step"] += () =>
        {
            if (added)
                return;
            added = true;
            host.Add(new Recorder("new", notes)).On["step"] = () => order += "n";
            parts[0].Enabled = false;
            // Switching off and on puts the first component at the end of the row, behind the
            // newcomer added just before. The next frame therefore gives 1, 2, 3, n, 0.
            parts[0].Enabled = true; // now the last
        };
        driver.Run();
        Assert.Equal("0123", order);
        order = "";
        driver.Run();
        Assert.Equal("123n0", order);
    }

    [Fact]
    public void Destroying_children_in_a_loop_misses_none()
    {
        var host = driver.World.Scene.Create("Host");
        for (var i = 0; i < 5; i++)
            host.Child($"{i}");
        // Each Destroy takes the child out of the list being walked, yet the loop must still reach
        // all five.
        foreach (var child in host.Children)
            child.Destroy();
        Assert.Equal(0, host.Children.Length);
        // Joins while the destroyed ones still await their frame; clearing them away must not take
        // it along.
        host.Child("New");
        driver.Run();
        Assert.Equal("New", Assert.Single(host.Children.ToArray()).Name);
    }

    [Fact]
    public void A_component_goes_alone_and_a_delayed_object_in_game_time()
    {
        var host = driver.World.Scene.Create("Host");
        var part = host.Add(new Recorder("part", notes));
        part.Destroy();
        // A second call has no effect: the last check finds one disabling and one destruction.
        // There is no "first" either, as no frame ran before the component went.
        part.Destroy();
        Assert.Null(host.Get<Recorder>());
        Assert.False(host.IsDestroyed);
        // The delay is counted in game time: 20 frames fall short of half a second, 31 reach it.
        host.Destroy(after: 0.5f);
        driver.Run(20);
        Assert.False(host.IsDestroyed);
        driver.Run(11);
        Assert.True(host.IsDestroyed);
        Expect("part created", "part enabled", "part disabled", "part destroyed");
    }

    [Fact]
    public void Siblings_are_found_and_ordered()
    {
        var host = driver.World.Scene.Create("Host");
        var (a, b, c) = (host.Child("A"), host.Child("B"), host.Child("C"));
        // The front is the end of the list and the back is its start, so A, B, C becomes C, B, A.
        a.ToFront();
        c.ToBack();
        Assert.Equal([c, b, a], host.Children.ToArray());
        a.SiblingIndex = 1;
        Assert.Equal([c, a, b], host.Children.ToArray());
        b.Child("Deep").Active = false;
        // Find follows a path through inactive objects, unlike the search by name below.
        b.Find("Deep")!.Child("End");
        Assert.Equal("End", host.Find("B/Deep/End")!.Name);
        Assert.Null(driver.World.Scene.FindByName("End")); // active ones only
        // An object can't be put under its own child, as that would close a circle.
        Assert.Throws<ArgumentException>(() => host.SetParent(b));
    }

    /// <summary>
    /// Builds a on the root and b and c on one child, outside the scene, so no hook runs until a
    /// test joins it.
    /// </summary>
    private SceneObject Tree()
    {
        var tree = new SceneObject("Tree");
        tree.Add(new Recorder("a", notes));
        var child = tree.Child("Child");
        child.Add(new Recorder("b", notes));
        child.Add(new Recorder("c", notes));
        return tree;
    }

    // What came since the last look.
    private void Expect(params string[] expected)
    {
        // Called without arguments, this asserts that nothing was noted.
        Assert.Equal(expected, notes);
        notes.Clear();
    }
}
