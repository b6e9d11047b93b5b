using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Player;

/// <summary>The profile of the player at the machine, and the one way to store it.</summary>
public static class PlayerProfile
{
    private const string Key = "UserProfileVo";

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

    /// <summary>The stored profile; none when there is none. A damaged one is kept aside.</summary>
    public static UserProfileVo? Read() => SimpleLocalStorage.Get<UserProfileVo>(Key);

    /// <summary>Writes the profile if it changed.</summary>
    public static void Save()
    {
        if (IsComplete && Current.Version > Run.WrittenVersion)
            Write();
    }

    public static void Write()
    {
        SimpleLocalStorage.Set(Key, Current);
        Run.WrittenVersion = Current.Version;
    }

    /// <summary>Nothing is written any more in this run.</summary>
    public static void StopSaving() => Run.WrittenVersion = long.MaxValue;

    private static State Run => World.Current.Get<State>();

    private sealed class State
    {
        public UserProfileVo Profile { get; set; } = new();
        public bool IsComplete { get; set; }
        public long WrittenVersion { get; set; }
    }
}
