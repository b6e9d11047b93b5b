using System.Numerics;
using System.Text;

namespace Velmarin.Tests;

/// <summary>Plays a world without a window: runs frames, moves the clock, taps by object name, reads the screen. Any error in the log that was not expected fails the test.</summary>
public sealed class Driver : IDisposable
{
    private readonly List<string> expected = [];
    private readonly ManualTime time = new();

    /// <summary>A quiet world, changed as the test needs it.</summary>
    public Driver(Func<WorldSeams, WorldSeams>? change = null)
    {
        var seams = WorldSeams.Quiet() with { Time = time };
        World = new World(change?.Invoke(seams) ?? seams);
    }

    public World World { get; }

    /// <summary>Called with each frame that has run.</summary>
    public Action? AfterFrame { get; set; }

    /// <summary>The wall clock in UTC; running frames moves it too.</summary>
    public DateTime Now
    {
        get => time.UtcNow;
        set => time.UtcNow = value;
    }

    /// <summary>Over an hour at the usual pace. A test that waits for what never comes fails then by itself; a longer one asks for more.</summary>
    public int FramesLeft { get; set; } = 250_000;

    public Driver Run(int frames = 1, double delta = 1 / 60.0)
    {
        for (var i = 0; i < frames; i++)
        {
            if (--FramesLeft < 0)
                Assert.Fail($"This goes on for ever. There are:\n{Tree()}");
            time.Advance(TimeSpan.FromSeconds(delta));
            World.Frame(delta);
            AfterFrame?.Invoke();
            CheckErrors();
        }

        return this;
    }

    /// <summary>Whole frames until the time has passed.</summary>
    public Driver RunSeconds(double seconds) => Run((int)Math.Ceiling(seconds * 60 - 1e-6));

    /// <summary>Runs until something holds; fails after a while of game time.</summary>
    public Driver RunUntil(Func<bool> holds, double atMost = 30)
    {
        for (var left = atMost * 60; !holds(); left--)
        {
            Assert.True(left > 0, $"It did not happen within {atMost} s.");
            Run();
        }

        return this;
    }

    /// <summary>Runs until an object of that name is there and, if it is a control, can be used: many unlock late on purpose.</summary>
    public SceneObject WaitFor(string name, double atMost = 30)
    {
        for (var left = atMost * 60; left > 0; left--)
        {
            if (Find(name) is { } found && found.Get<Widget>() is null or { ActiveAndEnabled: true, Interactable: true })
                return found;
            Run();
        }

        throw new InvalidOperationException($"No {name} to use within {atMost} s. There are:\n{Tree()}");
    }

    /// <summary>The wall clock jumps on, then one frame runs.</summary>
    public Driver Skip(TimeSpan span)
    {
        time.Advance(span);
        return Run();
    }

    /// <summary>The first active object of that name, or the end of its path: "Shop/Close".</summary>
    public SceneObject Object(string name) => Find(name) ?? throw new InvalidOperationException($"No active object {name}. There are:\n{Tree()}");

    public SceneObject? Find(string name) => World.Scene.FindByPath(name);

    /// <summary>Taps the middle of an object through the real input record, and runs the frames of press and release.</summary>
    public Driver Tap(string name) => Tap(Object(name));

    public Driver Tap(SceneObject target) => Tap(target.Middle);

    public Driver Tap(Vector2 world) => Press(world).Run().Release(world).Run();

    public Driver Press(Vector2 world) => Feed(new(InputKind.Move, world)).Feed(new(InputKind.Press, world));

    public Driver Release(Vector2 world) => Feed(new(InputKind.Move, world)).Feed(new(InputKind.Release, world));

    /// <summary>Presses, moves in even steps of one frame each, and releases.</summary>
    public Driver Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Press(from).Run();
        for (var i = 1; i <= frames; i++)
            Feed(new(InputKind.Move, Vector2.Lerp(from, to, i / (float)frames))).Run();
        return Release(to).Run();
    }

    /// <summary>The back key.</summary>
    public Driver Back() => Type(Key.Back);

    /// <summary>Presses a key and lets it go, a frame each.</summary>
    public Driver Type(Key key) => Feed(new(InputKind.KeyDown, Key: key)).Run().Feed(new(InputKind.KeyUp, Key: key)).Run();

    public Driver Feed(in InputEvent e)
    {
        World.Input.Feed(e);
        return this;
    }

    /// <summary>The text of the first active label on or below an object.</summary>
    public string Text(string name) => Object(name).GetInChildren<Label>()?.Text ?? throw new InvalidOperationException($"{name} has no active label.");

    /// <summary>All texts on the screen, in tree order.</summary>
    public IReadOnlyList<string> Texts()
    {
        var labels = new List<Label>();
        World.Scene.FindAll(labels);
        return [.. labels.Where(label => label.Enabled && label.Text.Length > 0).Select(label => label.Text)];
    }

    /// <summary>The active objects with their components, for messages.</summary>
    public string Tree()
    {
        var text = new StringBuilder();
        Write(World.Scene.Roots, 0);
        return text.ToString();

        void Write(ReadOnlySpan<SceneObject> among, int level)
        {
            foreach (var item in among)
            {
                if (!item.ActiveInScene)
                    continue;
                text.Append(' ', level * 2).AppendLine(item.Name);
                Write(item.Children, level + 1);
            }
        }
    }

    /// <summary>An error holding this text is no failure, now and later.</summary>
    public Driver Expect(string partOfError)
    {
        expected.Add(partOfError);
        return this;
    }

    public void Dispose()
    {
        World.Dispose();
        CheckErrors();
    }

    private void CheckErrors()
    {
        if (World.Log.ErrorCount == 0)
            return;
        var errors = World.Log.Errors;
        World.Log.ClearErrors(); // told once
        var unexpected = errors.Where(error => !expected.Any(part => error.Contains(part, StringComparison.Ordinal))).ToList();
        if (unexpected.Count > 0)
            Assert.Fail($"{unexpected.Count} unexpected errors:\n{string.Join('\n', unexpected)}");
    }
}
