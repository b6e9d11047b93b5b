namespace Velmarin.Rules.Player;

/// <summary>Counts the first spins on this device: three of them win.</summary>
public sealed class FirstSpins
{
    public const string Key = "SPIN_tutorialCount";
    private const int Counted = 6;

    public static FirstSpins Instance => World.Current.Get<FirstSpins>();

    /// <summary>The n-th spin runs with n; from the seventh on it stays at 7.</summary>
    public int Count { get; private set; }

    public void Load() => Count = (int)World.Current.Storage.Settings.Int(Key);

    /// <summary>Stores that so many are over; what is stored never shrinks.</summary>
    public static void Pass(int count = Counted)
    {
        var settings = World.Current.Storage.Settings;
        if (settings.Int(Key) < count)
            settings.Set(Key, Math.Min(count, Counted));
    }

    public void CountSpin()
    {
        if (Count <= Counted)
            Count++;
    }

    public void Save()
    {
        if (Count > Counted)
            return;
        World.Current.Storage.Settings.Set(Key, Count);
        World.Current.Log.Warning($"{Key} = {Count}");
    }
}
