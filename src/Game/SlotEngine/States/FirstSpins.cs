namespace Velmarin.Game.SlotEngine;

/// <summary>Counts the first spins on this device, and makes three of them win.</summary>
public sealed class FirstSpins
{
    public const string Key = "SPIN_tutorialCount";
    private const int Counted = 6;
    private const int Seven = 7;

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

    /// <summary>The outcome as this spin plays it. What is stored stays as it is: other spins draw it again.</summary>
    public WinPrototypeVo Rewrite(WinPrototypeVo outcome, int reels, int rows)
    {
        if (Count is not (1 or 3 or 5))
            return outcome;
        var changed = outcome.Clone();
        for (var reel = 0; reel < reels; reel++)
        {
            for (var row = 0; row < rows; row++)
            {
                var index = reel * rows + row;
                changed.SymbolTypes[index] = Symbol(changed.SymbolTypes[index], reel, row);
            }
        }

        return changed;
    }

    private int Symbol(int symbol, int reel, int row) => (Count, row) switch
    {
        (1, 1) => 1,
        (5, 1) => 2,
        (3, 1) => reel < 4 ? Seven : reel + 1,
        (3, _) when symbol == Seven => reel + 1,
        _ => symbol,
    };
}
