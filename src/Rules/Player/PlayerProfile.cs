using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Player;

/// <summary>The profile of the player at the machine, and the one way to store it.</summary>
public static class PlayerProfile
{
    private const string Key = "UserProfileVo";
    private const float REFRESH_SAVE_TIME = 1;

    public static UserProfileVo Current
    {
        get => Run.Profile;
        set => Run.Profile = value;
    }

    /// <summary>Nothing is written before the profile is complete.</summary>
    public static bool IsComplete
    {
        get => Run.IsComplete;
        set => (Run.IsComplete, Run.WrittenVersion) = (value, 0);
    }

    /// <summary>Off while a spin runs: its end writes instead, so that a crash gives back a bet without its win.</summary>
    public static bool AutoSave
    {
        get => Run.AutoSave;
        set => Run.AutoSave = value;
    }

    /// <summary>The profile is about to be written: what belongs to it is written now, and both are stored or neither.</summary>
    public static Signal Writing => Run.Writing;

    /// <summary>The stored profile; none when there is none. What is damaged of it comes from its copy.</summary>
    public static UserProfileVo? Read()
    {
        var profile = SimpleLocalStorage.Get<UserProfileVo>(Key);
        if (profile is not null)
            Mend(profile);
        return profile;
    }

    /// <summary>Tells that the profile was changed: it is written within a second, or at the end of the running spin.</summary>
    public static void MarkChanged() => Current.Version++;

    /// <summary>Writes the profile now: for what a kill may not undo, such as coins taken or granted.</summary>
    public static void Store()
    {
        MarkChanged();
        StoreChanges();
    }

    /// <summary>
    /// For changes that count together or not at all: whatever <see cref="Store"/> is called for among them, the profile is written
    /// after the last one. Within others that do, they count together with them.
    /// </summary>
    public static void StoreAsOne(Action changes)
    {
        if (Run.IsHeld)
        {
            changes();
            return;
        }

        Run.IsHeld = true;
        try
        {
            changes();
        }
        finally
        {
            Run.IsHeld = false;
            if (Run.IsWanted)
                StoreChanges();
        }
    }

    /// <summary>Writes changes once a second; for each frame.</summary>
    public static void StoreInTime()
    {
        Run.SaveTime -= (float)World.Current.Clock.Delta;
        if (Run.SaveTime <= 0 && AutoSave)
            StoreChanges();
    }

    /// <summary>Nothing is written any more in this run.</summary>
    public static void StopSaving() => Run.WrittenVersion = long.MaxValue;

    // Numbers that no play leads to, but a failing disk might. Nobody who was stored is new.
    private static void Mend(UserProfileVo profile)
    {
        profile.SessionCounter = Math.Clamp(profile.SessionCounter, 1, int.MaxValue - 1);
        profile.PlayerLevel = Math.Max(profile.PlayerLevel, 1);
        foreach (var stats in profile.SlotsStats)
            stats.Spins = Math.Clamp(stats.Spins, 0, int.MaxValue); // they are added up
    }

    private static void StoreChanges()
    {
        Run.IsWanted = Run.IsHeld;
        if (Run.IsHeld)
            return;
        Run.SaveTime = REFRESH_SAVE_TIME;
        if (!IsComplete || Current.Version <= Run.WrittenVersion)
            return;
        try
        {
            Writing.Dispatch();
        }
        finally
        {
            // Also when a listener fails: coins can't wait for it.
            SimpleLocalStorage.Set(Key, Current);
            Run.WrittenVersion = Current.Version;
        }
    }

    private static State Run => World.Current.Get<State>();

    private sealed class State
    {
        public UserProfileVo Profile { get; set; } = new();
        public bool IsComplete { get; set; }
        public long WrittenVersion { get; set; }
        public bool AutoSave { get; set; } = true;
        public float SaveTime { get; set; } = REFRESH_SAVE_TIME;
        public bool IsHeld { get; set; }
        public bool IsWanted { get; set; }
        public Signal Writing { get; } = new();
    }
}
