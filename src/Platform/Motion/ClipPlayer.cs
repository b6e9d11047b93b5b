namespace Velmarin.Platform;

/// <summary>
/// Plays clips on its object; with a start state it serves as an animator of named states.
/// The pose stands at once when a clip is played; time goes on from the next frame, and only while the player is active.
/// </summary>
public sealed class ClipPlayer : Component, IAnimatedComponent
{
    private readonly List<ClipState> states = [];
    private long startedIn;
    private int starts;

    /// <summary>The clip of an equal name is replaced.</summary>
    public void Add(Clip clip, string? name = null)
    {
        var state = new ClipState(clip, name ?? clip.Name);
        var index = states.FindIndex(old => old.Name == state.Name);
        if (index < 0)
            states.Add(state);
        else
            states[index] = state;
    }

    public ClipState? this[string name]
    {
        get
        {
            foreach (var state in states)
            {
                if (state.Name == name)
                    return state;
            }
            return null;
        }
    }

    /// <summary>All states, in order of adding.</summary>
    public IReadOnlyList<ClipState> States => states;

    /// <summary>Goes on from the state's time; without a name the start state or else the first clip. An unknown name is reported.</summary>
    public void Play(string? name = null)
    {
        name ??= StartState ?? (states.Count > 0 ? states[0].Name : "");
        if (this[name] is not { } state)
        {
            World.Current.Log.Error($"{Object.Path} has no clip {name}");
            return;
        }
        if (IsPlaying && state == Current)
            return;

        (Current, IsPlaying) = (state, true);
        startedIn = World.Current.Clock.FrameNumber;
        starts++;
        Pose(state);
    }

    /// <summary>Plays from time 0, also the clip that is playing.</summary>
    public void Restart(string name)
    {
        if (this[name] is { } state)
            state.Time = 0;
        IsPlaying = false;
        Play(name);
    }

    /// <summary>Leaves the pose; the clip's time reads 0 afterwards.</summary>
    public void Stop()
    {
        starts++;
        IsPlaying = false;
        if (Current is { } state)
            state.Time = 0;
    }

    public bool IsPlaying { get; private set; }

    /// <summary>The clip that plays or played last.</summary>
    public ClipState? Current { get; private set; }

    /// <summary>Restarts on every enabling.</summary>
    public string? StartState { get; set; }

    bool IAnimatedComponent.IsParticles => false;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (StartState is { } name)
            Restart(name);
    }

    void IAnimatedComponent.Animate(GameClock clock)
    {
        if (!IsPlaying || Current is not { } state || startedIn == clock.FrameNumber)
            return;

        var before = state.Cursor;
        var distance = Math.Abs(state.Speed) * clock.Delta;
        var left = distance;
        while (state.Cursor.Advance(ref left, Sign(state), state.Length, state.Wrap, out _))
        {
        }
        Pose(state);
        FirePassed(state, before, distance);
    }

    private static int Sign(ClipState state) => state.Speed < 0 ? -1 : 1;

    private void FirePassed(ClipState state, ClipCursor cursor, double distance)
    {
        var (started, changes) = (starts, state.Changes);
        var (sign, length, wrap) = (Sign(state), state.Length, state.Wrap);
        bool more;
        do
        {
            more = cursor.Advance(ref distance, sign, length, wrap, out var stretch);
            var ends = stretch.Arrives && wrap == WrapMode.Once;
            var passed = new PassedEvents(state, stretch);
            while (passed.Next(out var found, out var time))
            {
                if (ends && time == stretch.To)
                {
                    // Over before its last events: their listeners may play the same clip again.
                    End(state);
                    (ends, changes) = (false, state.Changes);
                }
                Fire(found, state);
                if (started != starts || changes != state.Changes || IsDestroyed)
                    return;
                if (!ActiveAndEnabled)
                {
                    if (IsPlaying)
                        state.Cursor = cursor with { Time = time }; // later events come when it goes on
                    return;
                }
            }
            if (ends)
                End(state);
        }
        while (more);
    }

    private void End(ClipState state)
    {
        IsPlaying = false;
        state.Time = 0;
    }

    private void Fire(in ClipEvent found, ClipState state)
    {
        try
        {
            found.Fire(Object);
        }
        catch (Exception error)
        {
            World.Current.Log.Report(error, this, $"event of clip {state.Name}");
        }
    }

    private void Pose(ClipState state)
    {
        var tracks = state.Clip.Tracks;
        var targets = state.Targets ??= Resolve(state);
        for (var i = 0; i < targets.Length; i++)
        {
            if (targets[i] is not { IsDestroyed: false } target)
                continue;
            try
            {
                tracks[i].Apply(target, state.Time);
            }
            catch (Exception error)
            {
                targets[i] = null; // reported once, not in every frame
                World.Current.Log.Report(error, this, $"clip {state.Name}, track {tracks[i].Path}");
            }
        }
    }

    private SceneObject?[] Resolve(ClipState state)
    {
        var targets = new SceneObject?[state.Clip.Tracks.Count];
        for (var i = 0; i < targets.Length; i++)
        {
            var path = state.Clip.Tracks[i].Path;
            targets[i] = path.Length == 0 ? Object : Object.Find(path);
            if (targets[i] is null)
                World.Current.Log.Error($"Clip {state.Name} moves {path}, which {Object.Path} does not have");
        }
        return targets;
    }
}
